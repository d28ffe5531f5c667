/*
 * Answers requests about own goods that lie in no batch: their current stock, their past
 * stock-ins, and counts or losses to be recorded. Both lists are built from the books on each call
 * and differ in paging: the stock comes whole, the stock-ins by page. Only the search texts
 * outlive a call, in a map that all calls share.
 */
import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, hasPermission, type Routes } from '../call';
import { firstLetters } from '../common/firstLetters';
import { isWithin } from '../common/isWithin';
import { pageOf } from '../common/pageOf';
import { sumOf } from '../common/sumOf';
import type { Goods } from '../records';
import { countStock } from './countStock';
import { describeGoods } from './goodsRecords';
import { stockFields } from './stock';

const { sale_goods } = STALL_SALE_MANAGE_TYPE;

/** Large stalls have thousands of names, which hardly ever change. */
const searchTexts = new Map<string, string>();

/**
 * The name alone is the key, so a renamed product simply gets a new entry and nothing has to be
 * cleared. The text holds the name followed by its first letters, so a search can match either.
 */
function searchTextOf(name: string): string {
  const known = searchTexts.get(name) ?? `${name}${firstLetters(name)}`;
  searchTexts.set(name, known);
  return known;
}

/** Levels with one heap are one row. */
const rowsOf = (head: Goods): Goods[] => (head.grades.length > 0 && !head.uniteStock ? head.grades : [head]);

/** The own goods that lie in no batch. */
function listOwnStock(call: Call) {
  const { categoryId } = call.query;
  // Only the exact text 'false' hides disabled goods; without the setting they are shown.
  const showsDisabled = configuration(call).config.SHOW_DISABLED_PRODUCT_FALSE !== 'false';
  const fieldsOf = describeGoods(call);
  // Batch, closing and category are judged on the head, but disabling on each row after the levels
  // are spread. One disabled level can so disappear while its siblings stay.
  return booksOf(call)
    .goods.filter((head) => head.batchId === 0 && !head.closed)
    .filter((head) => categoryId === undefined || head.categoryId === Number(categoryId))
    .flatMap(rowsOf)
    .filter(({ disabled }) => !disabled || showsDisabled)
    .map((goods) => ({
      ...fieldsOf(goods),
      ...stockFields(goods),
      searchProductName: searchTextOf(goods.productName),
    }));
}

/** The stock-ins of own goods without a batch, the latest first. */
function listReceipts(call: Call) {
  const { startTime, endTime, supplierName } = call.body;
  const { stockIns, suppliers } = booksOf(call);
  // Without the right the cost is null, not 0, which would read as goods that cost nothing.
  const showsCosts = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  const rows = [...stockIns.values()]
    .filter(({ managerType }) => managerType === sale_goods)
    .filter(({ createTime }) => isWithin(createTime, startTime, endTime))
    .reverse()
    .sort((a, b) => b.createTime - a.createTime)
    .map(({ uuid, createTime, lines, fees }) => ({
      uuid,
      createTime,
      supplierNameList: [
        ...new Set(lines.map(({ supplierId }) => suppliers.get(supplierId)?.name ?? '无货主')),
      ],
      procurementCost: showsCosts
        ? sumOf([...lines, ...fees], ({ amount }: { amount: unknown }) => Number(amount))
        : null,
    }))
    .filter(
      ({ supplierNameList }) =>
        typeof supplierName !== 'string' ||
        supplierNameList.some((name) => name.toLowerCase().includes(supplierName.toLowerCase())),
    );
  // The supplier filter has run before this, so the total counts all matching rows and not just
  // those on the page: 45 matches stay 45 even if a page holds 20.
  return { pageList: pageOf(rows, call.body), totalSize: rows.length };
}

export const ownStockRoutes: Routes = {
  'GET saas stock/productList': { right: Permission.PERMISSION_BATCH_MANAGER, answer: listOwnStock },
  'POST saas storage/list': { right: Permission.PERMISSION_BATCH_MANAGER, answer: listReceipts },
  'POST saas stock/v782/takeStock': {
    right: Permission.PERMISSION_BATCHMANGEMENT_OPERATE,
    answer: (call) => countStock(call, 'takeStock'),
  },
  'POST saas stock/v782/lostStock': {
    right: Permission.PERMISSION_BATCHMANGEMENT_OPERATE,
    answer: (call) => countStock(call, 'lostStock'),
  },
};

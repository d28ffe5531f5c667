/*
 * Answers the requests about batches: listing them, ending or pausing their sale, choosing who may
 * sell from them and deleting their stock-in. Handlers that name a batch look it up with
 * `requireBatch`, check the input and then change the objects in the books directly, so checks
 * have to come before the first change. A request to end or delete what is already gone gets
 * `doneAlready` in place of an ordinary input error.
 */
import { STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, hasPermission, type Routes } from '../call';
import { pageOf } from '../common/pageOf';
import { sumOf } from '../common/sumOf';
import { allGoods } from '../goods/findGoods';
import { badInput, doneAlready } from '../protocol';
import type { Batch } from '../records';
import { closeBatch } from './closeBatch';
import { deleteStockIn } from './deleteStockIn';
import { listInvoicers } from './invoicers';

const SELLS_OWN_BATCH = '4';
const STOP_SALE = 6;
const START_SALE = 5;

/**
 * Ids come as text from the path or as they were sent in the body; `Number` makes both comparable.
 */
function requireBatch(call: Call, id: unknown): Batch {
  const batch = booksOf(call).batches.find((one) => one.id === Number(id));
  if (!batch) throw badInput('批次不存在');
  return batch;
}

/** What the goods of a batch have cost, with its fees. */
function costOf(call: Call, { uuid }: Batch): number {
  // A batch without a stock-in costs 0. Fee amounts are converted before they are added.
  const stockIn = booksOf(call).stockIns.get(uuid);
  return num.plus(
    sumOf(stockIn?.lines ?? [], ({ amount }) => amount),
    sumOf(stockIn?.fees ?? [], ({ amount }) => Number(amount)),
  );
}

function listBatches(call: Call) {
  const { supplierName = '', batchSaleType } = call.query;
  const { batches, stockIns } = booksOf(call);
  const showsCosts = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  // Without `batchSaleType` both kinds are listed. `4` keeps the stall's own batches, and any
  // other value keeps the rest. `filter` makes a new array, so sorting leaves the order in the
  // books as it was.
  const found = batches
    .filter(
      (batch) =>
        !batch.closed &&
        batch.supplierName.includes(supplierName) &&
        (batchSaleType === undefined ||
          (batch.saleType === STALL_SALE_METHOD.self_support) === (batchSaleType === SELLS_OWN_BATCH)),
    )
    .sort((a, b) => b.createTime - a.createTime);
  return {
    pageList: pageOf(found, call.query).map((batch) => ({
      id: batch.id,
      uuid: batch.uuid,
      supplierName: batch.supplierName,
      carNo: batch.carNo,
      createTime: batch.createTime,
      createUid: stockIns.get(batch.uuid)?.createUid,
      procurementCost: showsCosts ? costOf(call, batch) : 0,
    })),
  };
}

/**
 * Both values are segments of the path and therefore text, which is why the status is compared
 * with `'0'`.
 */
function sellOut(call: Call): void {
  const [id, status] = call.segments;
  const batch = requireBatch(call, id);
  if (status !== '0') throw badInput('批次状态不正确');
  if (batch.closed) throw doneAlready('批次已售罄');
  closeBatch(call, batch);
}

/** One goods of a batch, or all grades that share a stock: then only their head is named. */
function switchSale(call: Call): void {
  const { productId, headId, status } = call.body;
  if (status !== START_SALE && status !== STOP_SALE) throw badInput('货品状态不正确');
  const batch = requireBatch(call, call.body.batchId);
  // A given `productId` is matched with `batchItemId` and picks by that alone. Without it `headId`
  // picks the grades that share the head, and they are stopped or started together.
  const named = allGoods(booksOf(call)).filter(
    (goods) =>
      goods.batchId === batch.id &&
      (productId === undefined ? goods.headId === Number(headId) : goods.batchItemId === Number(productId)),
  );
  if (named.length === 0) throw badInput('货品不存在');
  for (const goods of named) goods.stopped = status === STOP_SALE;
}

function assignInvoicers(call: Call): void {
  const batch = requireBatch(call, call.body.batchId);
  const { personIds } = call.body;
  if (!Array.isArray(personIds)) throw badInput('缺少参数 personIds');
  // The same list that the app is offered to choose from, so an id from elsewhere is refused.
  const known = listInvoicers(call, batch).map(({ personId }) => personId);
  // With three people known, choosing two stores those two, while choosing all three stores
  // undefined, which stands for no restriction.
  const chosen = personIds.map(Number);
  if (chosen.some((id) => !known.includes(id))) throw badInput('人员不存在');
  // Whoever comes to the stall later may sell from it, too.
  batch.invoicers = chosen.length === known.length ? undefined : chosen;
}

/**
 * The `*` takes the rest of the path, whose parts reach the handler as `call.segments`: id and
 * status for the sale, the id alone for the people.
 */
export const batchRoutes: Routes = {
  'GET saas batch/v670/list': { right: Permission.PERMISSION_BATCH_MANAGER, answer: listBatches },
  'GET saas batch/firstChar/list': {
    right: Permission.PERMISSION_BATCH_MANAGER,
    // The set drops repeated characters, so two suppliers whose names begin alike give one entry.
    answer: (call) => [
      ...new Set(
        booksOf(call)
          .batches.filter(({ closed }) => !closed)
          .map(({ supplierName }) => supplierName.slice(0, 1)),
      ),
    ],
  },
  'PUT saas batch/status/update/*': { right: Permission.PERMISSION_CANCEL_SELL_OUT, answer: sellOut },
  'POST saas batch/product/status/update': {
    right: Permission.PERMISSION_BATCH_MANAGER,
    answer: switchSale,
  },
  'GET saas batch/assign/list/*': {
    right: Permission.PERMISSION_BATCH_MANAGER,
    answer: (call) => listInvoicers(call, requireBatch(call, call.segments[0])),
  },
  'POST main batchResource/assignInvoicer': {
    right: Permission.PERMISSION_BATCH_MANAGER,
    answer: assignInvoicers,
  },
  'POST saas storage/v790/delete': {
    right: Permission.PERMISSION_BATCHMANGEMENT_DELETE,
    // Looked up by the `uuid` of the stock-in. If it isn't in the books, the request counts as
    // done already, which also covers a repeated tap.
    answer: (call) => {
      const stockIn = booksOf(call).stockIns.get(String(call.body.uuid));
      if (!stockIn) throw doneAlready('入库单已被删除');
      deleteStockIn(call, stockIn);
    },
  },
};

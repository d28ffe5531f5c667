/*
 * Lists batches by their sale and settlement state, for callers with the right named in the route.
 * Each batch of the books is kept or dropped by supplier, turned into a row by `describe`,
 * filtered by state, sorted with the latest first and cut into a page. The books are only read.
 */
import { Permission } from '@/login/permissions/permissionKeys';
import type { Books } from '../books';
import { booksOf, type Call, type Routes } from '../call';
import { pageOf } from '../common/pageOf';
import type { Batch } from '../records';
import { hasStock } from './closeBatch';

/** A batch as the list of settlements has it. Its state is one of three: on sale, sold out or settled. */
function describe(books: Books, batch: Batch) {
  // A batch without a settlement, or with one that lacks `settledAt`, goes out as unsettled.
  const settledAt = books.batchSettlements.get(batch.id)?.settledAt;
  return {
    batchId: batch.id,
    supplierName: batch.supplierName,
    carNo: batch.carNo,
    salesStatus: batch.closed ? '0' : '1',
    settlementStatus: settledAt ? '1' : '0',
    createTime: batch.createTime,
    sellOutTime: batch.closed ? (batch.closedAt ?? batch.createTime) : null,
    settleTime: settledAt ?? null,
    stockFlag: !hasStock(books, batch),
  };
}

function listSettlements(call: Call) {
  const books = booksOf(call);
  const { supplierName = '', supplierPersonId, saleStatus, settlementStatus } = call.body;
  /** Each list shows another time. */
  const timeOf = (row: ReturnType<typeof describe>): number =>
    (settlementStatus === '1' && row.settleTime) || (saleStatus === '0' && row.sellOutTime) || row.createTime;
  // `saleStatus` finds unsettled batches only: one that is sold out and settled is missing under
  // `saleStatus` '0' and turns up under `settlementStatus` '1'.
  const found = books.batches
    .filter(
      (batch) =>
        batch.supplierName.includes(String(supplierName)) &&
        (supplierPersonId === undefined || batch.supplierId === Number(supplierPersonId)),
    )
    .map((batch) => describe(books, batch))
    .filter(
      (row) =>
        (settlementStatus === undefined || row.settlementStatus === settlementStatus) &&
        (saleStatus === undefined || (row.settlementStatus === '0' && row.salesStatus === saleStatus)),
    )
    .sort((a, b) => timeOf(b) - timeOf(a));
  // `totalSize` counts what was found before paging.
  return { pageList: pageOf(found, call.body), totalSize: found.length };
}

export const settlementRoutes: Routes = {
  'POST saas batchSettlement/list': {
    right: Permission.PERMISSION_SETTLEMENT_BILL_MANAGER,
    answer: listSettlements,
  },
};

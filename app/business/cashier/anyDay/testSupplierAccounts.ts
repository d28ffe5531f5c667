import { apiService } from '@/core/api/apiService';
import { STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import type { Books } from '../../../../backend/books';
import { feesOwed } from '../../../../backend/stock/feesOwed';
import { hasMovedGoods } from '../../../../backend/stock/soldStock';

// How the stall stands with its suppliers, worked out from the documents alone.

/** What the stall keeps of each sale on consignment, unless it has agreed on something else. */
const COMMISSION = 0.08;
const PER_PIECE = 0.5;

const sum = (amounts: readonly unknown[]): number => num.sum(amounts.map(Number));

/** What the supplier of a truck gets: for what it has sold, less what the stall keeps, or what it was bought for. */
export function payableFor(books: Books, batchId: number): number {
  const batch = books.batches.find(({ id }) => id === batchId);
  const stockIn = batch && books.stockIns.get(batch.uuid);
  if (!stockIn) throw new Error(`No truck ${batchId}`);
  const fees = feesOwed(books, stockIn, batch.supplierId);
  if (batch.saleType === STALL_SALE_METHOD.self_support)
    return num.plus(fees, boughtIn(books, batch.uuid, batch.supplierId));
  const lines = [...books.orders.values()]
    .filter(hasMovedGoods)
    .flatMap(({ isReturn, calculationItemList }) =>
      calculationItemList
        .filter((line) => Number(line.batchId) === batchId)
        .map(({ goodsAmount, saleNumber }) => ({ goodsAmount, saleNumber, sign: isReturn ? -1 : 1 })),
    );
  const sales = sum(lines.map(({ goodsAmount, sign }) => num.times(goodsAmount, sign)));
  const pieces = sum(lines.map(({ saleNumber, sign }) => num.times(saleNumber, sign)));
  const commission = num.round(num.times(sales, COMMISSION), 2);
  return num.plus(num.minus(sales, commission, num.times(pieces, PER_PIECE)), fees);
}

/** What own goods were bought for, without those that went back. */
function boughtIn({ stockIns, supplierReturns }: Books, uuid: string, supplierId: number): number {
  const lines = stockIns.get(uuid)?.lines.filter((line) => line.supplierId === supplierId) ?? [];
  const back = supplierReturns.filter((one) => one.uuid === uuid && one.supplierId === supplierId);
  return num.minus(sum(lines.map(({ amount }) => amount)), sum(back.map(({ amount }) => amount)));
}

/** What is open for all that a supplier has brought. */
function owedTo(books: Books, supplierId: number): number {
  const brought = [...books.stockIns.values()].filter(({ lines }) =>
    lines.some((line) => line.supplierId === supplierId),
  );
  const uuids = brought.map(({ uuid }) => uuid);
  const due = brought.map((stockIn) =>
    stockIn.batchId > 0
      ? payableFor(books, stockIn.batchId)
      : num.plus(feesOwed(books, stockIn, supplierId), boughtIn(books, stockIn.uuid, supplierId)),
  );
  const paid = books.supplierPayments
    .filter((payment) => payment.supplierId === supplierId)
    .flatMap(({ parts }) => parts.filter(({ uuid }) => uuids.includes(uuid)));
  return num.minus(sum(due), sum(paid.map(({ amount }) => amount)));
}

/** Whoever has the stall as a customer, too, gets money that is an expense of the shift: each payment once. */
function findExpenseFaults({ suppliers, supplierPayments, moneyEntries }: Books): string[] {
  return [...suppliers.values()].flatMap(({ personId, name, transferGoods }) => {
    const parts = supplierPayments
      .filter(({ supplierId }) => supplierId === personId)
      .flatMap((one) => one.parts);
    const paid = transferGoods ? sum(parts.map(({ amount }) => amount)) : 0;
    const expenses = [...moneyEntries.values()].filter((entry) => entry.name === `付款给${name}`);
    const spent = sum(expenses.map(({ amount, isIncome }) => (isIncome ? -amount : amount)));
    return paid === spent ? [] : [`${name} got ${paid}, and the shifts have spent ${spent}`];
  });
}

async function findDebtFaults(books: Books): Promise<string[]> {
  const list = await apiService.fetchSupplierListV630({});
  if (list.code !== 200) return [`The suppliers' list says ${list.msg}`];
  return list.data.supplierList.flatMap(({ personId, name, noPaidAmount }) => {
    const owed = owedTo(books, Number(personId));
    return Number(noPaidAmount ?? 0) === owed ? [] : [`${name} is owed ${noPaidAmount}, not ${owed}`];
  });
}

/** In the evening, when every answer comes: what the suppliers' list says is open, and what the shifts have spent. */
export const findSupplierFaults = async (books: Books): Promise<string[]> => [
  ...findExpenseFaults(books),
  ...(await findDebtFaults(books)),
];

import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { bookMoney, unbookMoney } from '../shifts/moneyEntries';
import type { SupplierPayment } from './supplierBooks';

export const paidWith = ({ parts }: Pick<SupplierPayment, 'parts'>): number =>
  sumOf(parts, ({ amount }) => amount);

/** Money for a supplier. What some of them get is an expense of the shift. */
export function paySupplier(call: Call, given: Omit<SupplierPayment, 'id' | 'time' | 'createUid'>): void {
  const books = booksOf(call);
  const id = ++books.issuedIds;
  const { supplierId, payMethod } = given;
  books.supplierPayments.push({ ...given, id, time: call.now, createUid: call.session.personId });
  const supplier = books.suppliers.get(supplierId);
  const amount = paidWith(given);
  if (!supplier?.transferGoods || amount === 0) return;
  bookMoney(call, {
    id,
    // He may have got too much before.
    isIncome: amount < 0,
    amount: Math.abs(amount),
    payMethod,
    name: `付款给${supplier.name}`,
    batchId: 0,
    remark: '',
    imgs: [],
    idempotentToken: '',
  });
}

/** He gives back what the settlement of a batch has brought him. */
export function takeSettlementBack(call: Call, uuid: string): void {
  const books = booksOf(call);
  const isTakenBack = ({ isSettlement, parts }: SupplierPayment) =>
    isSettlement === true && parts.some((part) => part.uuid === uuid);
  for (const { id } of books.supplierPayments.filter(isTakenBack)) unbookMoney(call, id);
  books.supplierPayments = books.supplierPayments.filter((payment) => !isTakenBack(payment));
}

import { num } from '@/core/num';
import type { Books } from '../books';
import { booksOf, type Call, runsMinimalEdition } from '../call';
import { sumOf } from '../common/sumOf';
import { openDebt } from '../credit/accounts';
import type { Order, PayMethodAmount, SettledDebt } from '../records';
import { PRESTORE } from './settlement';

// What the change of an order has to know, and to keep, of the order that it changes.

/** What has lowered the order's debt since its checkout: repayments, baskets and returned goods. */
export function laterPayments(books: Books, orderNo: string): { time: number; part: SettledDebt }[] {
  const checkouts = [...books.orders.values()].flatMap(({ checkout }) => checkout ?? []);
  return [...checkouts, ...books.repayments.values()].flatMap(({ time, settled }) =>
    settled.filter((part) => part.orderNo === orderNo).map((part) => ({ time, part })),
  );
}

/** How much has come in for an order that was put on credit. */
export const repaidAmount = (books: Books, order: Order): number =>
  order.checkout && !order.cancelTime ? num.minus(order.checkout.creditAmount, openDebt(books, order)) : 0;

/** A part was paid, or something has come in since the checkout. */
export const hasPaymentRecords = (books: Books, order: Order): boolean =>
  repaidAmount(books, order) > 0 ||
  (openDebt(books, order) > 0 && (order.checkout?.payMethodAmountList.length ?? 0) > 0);

/** Baskets have come back with the checkout, or something went to the buyer's balance. */
const hasMovedAccount = ({ checkout }: Order): boolean =>
  checkout !== undefined && (checkout.basketVoList.length > 0 || checkout.prestoreAmount > 0);

/**
 * Whether a change leaves the earlier payments as they are, as something was repaid. The phone minimal edition can't
 * send them again: there they stay as soon as a part was paid, or anything that it knows nothing of.
 */
export function keepsPayments(call: Call, order: Order): boolean {
  const books = booksOf(call);
  if (!runsMinimalEdition(call)) return repaidAmount(books, order) > 0;
  return hasPaymentRecords(books, order) || hasMovedAccount(order);
}

/** Void returns don't count. */
export const isReturned = (books: Books, orderNo: string): boolean =>
  [...books.orders.values()].some(
    (other) => other.isReturn && other.checkout && !other.cancelTime && other.originOrderNo === orderNo,
  );

/** Why an order can't be changed. One that nobody has paid for can, unless it waits to change another one. */
export function findObstacle(books: Books, order: Order): string | undefined {
  const { replacedBy, cancelTime, isReturn, isSlip, orderNo, checkout, originOrderNo } = order;
  if (replacedBy) return '订单已改单，请查看改单后的订单';
  if (cancelTime) return '订单已作废';
  if (isReturn) return '退货单不能改单';
  if (isSlip) return '历史赊欠没有货品，不能按订单改单';
  if (!checkout && originOrderNo !== '') return '改单未完成，请从原订单重新改单';
  return isReturned(books, orderNo) ? '订单已有退货，不能改单' : undefined;
}

interface PaymentRecord {
  createTime: number;
  discountAmount: number;
  overchargeAmount: number;
  payMethodList: PayMethodAmount[];
}

/** Everything that was paid for the order up to now. */
function paymentRecords(books: Books, { checkout, orderNo }: Order): PaymentRecord[] {
  const later = laterPayments(books, orderNo).map(({ time, part }) => ({
    ...part,
    time,
    overchargeAmount: 0,
  }));
  return [...(checkout ? [checkout] : []), ...later]
    .map(({ time, discountAmount, overchargeAmount, payMethodAmountList }) => ({
      createTime: time,
      discountAmount,
      overchargeAmount,
      payMethodList: payMethodAmountList,
    }))
    .filter(
      (record) => record.payMethodList.length > 0 || record.discountAmount + record.overchargeAmount > 0,
    );
}

const worthOf = ({ discountAmount, overchargeAmount, payMethodList }: PaymentRecord): number =>
  num.minus(
    num.plus(
      discountAmount,
      sumOf(payMethodList, ({ amount }) => amount),
    ),
    overchargeAmount,
  );

/** By how much the order's payments have lowered what is owed for it. */
export const paidSoFar = (books: Books, order: Order): number => sumOf(paymentRecords(books, order), worthOf);

/**
 * What the pay screen needs to know of the earlier checkout. As a rule it is undone and the order paid anew. Once
 * something was repaid, all payments stay, and only what is owed changes.
 */
export function earlierCheckout(call: Call, order: Order, nextBuyerUid: number) {
  const books = booksOf(call);
  const { checkout, buyerUid } = order;
  const records = paymentRecords(books, order);
  const staysPaid = keepsPayments(call, order);
  // Another buyer's balance and debt have nothing to do with what this order has moved.
  const account = checkout && buyerUid === nextBuyerUid ? checkout : undefined;
  return {
    ...(staysPaid ? undefined : { modifyFlag: true }),
    modifyPaymentAmount: paidSoFar(books, order),
    modifyRepayTrackVOS: staysPaid ? records : [],
    modifyBasketRecordVOS: checkout?.basketVoList ?? [],
    modifyCreditAmount: account ? openDebt(books, order) : 0,
    modifyPrestoreAmount: sumOf(account?.payMethodAmountList ?? [], ({ payMethod, amount }) =>
      payMethod === PRESTORE ? amount : 0,
    ),
    modifyBasketPrestoreAmount: account?.prestoreAmount ?? 0,
  };
}

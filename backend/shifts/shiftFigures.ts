import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { findCreditDocument, isDebtFromBefore } from '../credit/creditSlips';
import { receiptsOf, repaidAmount, spentOf } from '../orders/settlement';
import type { PayMethodAmount, SettledDebt, SettledOrder } from '../records';
import { orderValue } from '../statistics/periodBooks';
import type { ShiftDocument, ShiftEntry } from './Shift';

/**
 * What has come in is what was sold, less what was put on credit and spent, plus what was repaid and other income:
 * `paymentAmount` = `orderSaleAmount` - `creditAmount` + `hisRepayAmount` + `todayRepayAmount` - `expendAmount` +
 * `otherIncomeAmount`. It holds for each document, and so for every sum of shifts.
 */
const NOTHING = {
  /** Its parts follow after the repayments. */
  orderSaleAmount: 0,
  /** As it was given: later repayments don't lower it. */
  creditAmount: 0,
  /** For debts of earlier days. */
  hisRepayAmount: 0,
  todayRepayAmount: 0,
  expendAmount: 0,
  otherIncomeAmount: 0,
  paymentAmount: 0,
  goodsAmount: 0,
  goodsExtraAmount: 0,
  billFee: 0,
  tradeFee: 0,
  packFee: 0,
  discountAmount: 0,
  overchargeAmount: 0,
  chargeOrderFree: 0,
  basketAmount: 0,
  noteAmount: 0,
  /** What the stall pays for its orders; in no other figure. */
  tricycleFee: 0,
};
export type ShiftFigures = typeof NOTHING;

/** When the stall's day began in which something has happened. */
export type StartOfDay = (time: number) => number;

/** The money that a document has brought, by pay method; below 0 for what was paid out. */
export function moneyOf(document: ShiftDocument): PayMethodAmount[] {
  if (!('isIncome' in document)) return receiptsOf('uuid' in document ? document : document.checkout);
  const { payMethod, amount, isIncome } = document;
  return [{ payMethod, amount: isIncome ? amount : -amount }];
}

/** Whether a debt is from before the day on which it was repaid. */
export function isEarlierDebt(books: Books, { orderNo }: SettledDebt, startOfDay: number): boolean {
  const document = findCreditDocument(books, orderNo);
  return document === undefined || isDebtFromBefore(document, startOfDay);
}

/** What goods that came back were sold for is taken off again. */
function saleFigures(order: SettledOrder): Partial<ShiftFigures> {
  const { isReturn, isSlip, checkout, orderSaleAmount } = order;
  const sale = { orderSaleAmount: orderValue(order), creditAmount: checkout.creditAmount };
  if (isSlip) return { ...sale, noteAmount: orderSaleAmount };
  const signed = (amount: number) => num.times(isReturn ? -1 : 1, amount);
  return {
    ...sale,
    goodsAmount: signed(order.orderGoodsAmount),
    billFee: signed(order.orderBillFee),
    tradeFee: signed(order.orderTradeFee),
    packFee: signed(order.orderPackFee),
    [order.sellerPaysOrderFee ? 'tricycleFee' : 'chargeOrderFree']: signed(order.chargeOrderFee),
    basketAmount: signed(order.orderDepositAmount),
    discountAmount: isReturn ? 0 : checkout.discountAmount,
    overchargeAmount: checkout.overchargeAmount,
  };
}

function figuresOf(books: Books, document: ShiftDocument, startOfDay: StartOfDay): Partial<ShiftFigures> {
  const paymentAmount = sumOf(moneyOf(document), ({ amount }) => amount);
  if ('isIncome' in document) {
    const { isIncome, amount } = document;
    return { paymentAmount, [isIncome ? 'otherIncomeAmount' : 'expendAmount']: amount };
  }
  const settlement = 'uuid' in document ? document : document.checkout;
  const today = startOfDay(settlement.time);
  const repaid = (isEarlier: boolean) =>
    sumOf(
      settlement.settled.filter((debt) => isEarlierDebt(books, debt, today) === isEarlier),
      repaidAmount,
    );
  return {
    paymentAmount,
    hisRepayAmount: repaid(true),
    todayRepayAmount: repaid(false),
    expendAmount: spentOf(settlement),
    ...('uuid' in document ? undefined : saleFigures(document)),
  };
}

/** The figures of a shift, or of several together. */
export function sumFigures(
  books: Books,
  entries: readonly ShiftEntry[],
  startOfDay: StartOfDay,
): ShiftFigures {
  const sums = { ...NOTHING };
  for (const { document, sign } of entries) {
    const figures = Object.entries(figuresOf(books, document, startOfDay)) as [keyof ShiftFigures, number][];
    for (const [name, amount] of figures) sums[name] = num.plus(sums[name], num.times(sign, amount));
  }
  return sums;
}

/** What came in by each pay method, in their order. */
export function sumMoney(entries: readonly ShiftEntry[]): PayMethodAmount[] {
  const sums = new Map<number, number>();
  for (const { document, sign } of entries) {
    for (const { payMethod, amount } of moneyOf(document)) {
      sums.set(payMethod, num.plus(sums.get(payMethod), num.times(sign, amount)));
    }
  }
  return [...sums]
    .map(([payMethod, amount]) => ({ payMethod, amount }))
    .filter(({ amount }) => amount !== 0)
    .sort((a, b) => a.payMethod - b.payMethod);
}

const isNewSale = ({ document, sign, isCorrection }: ShiftEntry): boolean =>
  sign === 1 && !isCorrection && 'isReturn' in document && !document.isReturn && !document.isSlip;

/** Orders that were sold; neither what came back nor what takes the place of an order of a closed shift. */
export const countSales = (entries: readonly ShiftEntry[]): number => entries.filter(isNewSale).length;

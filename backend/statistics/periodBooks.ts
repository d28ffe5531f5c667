import { num } from '@/core/num';
import { booksOf, type Call, runsMinimalEdition } from '../call';
import { isWithin } from '../common/isWithin';
import { sumOf } from '../common/sumOf';
import { documentTime, findCreditDocument, isDebtFromBefore } from '../credit/creditSlips';
import { settledAmount } from '../orders/settlement';
import type { CreditSlip, Order, SettledDebt, SettledOrder, Settlement } from '../records';
import type { MoneyEntry } from '../shifts/MoneyEntry';
import type { ShiftDocument } from '../shifts/Shift';

interface OwedPart extends SettledDebt {
  buyerUid: number;
  /** Of a credit slip, not of a sale. */
  isOfSlip: boolean;
}

/** What a stall has booked in a period. An order counts in the time that its checkout was booked for. */
export interface PeriodBooks {
  /** Sales and returns. */
  orders: SettledOrder[];
  /** Slips are the credit of the phone minimal edition. Elsewhere they tell of earlier debts, and aren't here. */
  slips: CreditSlip[];
  /** Whatever has moved money or made credit, but for credit slips. */
  documents: ShiftDocument[];
  /** Everything by which buyers have brought money, or got some. */
  settlements: (Settlement & { buyerUid: number })[];
  /** Without buyers. */
  expenses: MoneyEntry[];
  income: MoneyEntry[];
  /** What has lowered debts of the same period. They are then simply no credit any more. */
  sameDebts: OwedPart[];
  olderDebts: OwedPart[];
}

const isCounted = (order: Order): order is SettledOrder => order.checkout !== undefined && !order.cancelTime;

export function readPeriod(call: Call, start: number, end = Infinity): PeriodBooks {
  const books = booksOf(call);
  const isOfPeriod = ({ time }: Settlement) => isWithin(time, start, end);
  const orders = [...books.orders.values()].filter(isCounted).filter(({ checkout }) => isOfPeriod(checkout));
  const repayments = [...books.repayments.values()].filter(isOfPeriod);
  const settlements = [...orders.map(({ checkout, buyerUid }) => ({ ...checkout, buyerUid })), ...repayments];
  const debts = settlements.flatMap(({ settled, buyerUid }) =>
    settled.map((debt) => ({ ...debt, buyerUid, isOfSlip: books.slips.has(debt.orderNo) })),
  );
  const countsSlips = runsMinimalEdition(call);
  const isOlder = ({ orderNo }: SettledDebt) => {
    const document = findCreditDocument(books, orderNo);
    if (!document) return true;
    return countsSlips ? documentTime(document) < start : isDebtFromBefore(document, start);
  };
  const money = [...books.moneyEntries.values()].filter(({ time }) => isWithin(time, start, end));
  return {
    orders,
    slips: countsSlips
      ? [...books.slips.values()].filter((slip) => !slip.cancelTime && isWithin(slip.createTime, start, end))
      : [],
    documents: [...orders, ...repayments, ...money],
    settlements,
    expenses: money.filter(({ isIncome }) => !isIncome),
    income: money.filter(({ isIncome }) => isIncome),
    sameDebts: debts.filter((debt) => !isOlder(debt)),
    olderDebts: debts.filter(isOlder),
  };
}

/** What an order comes to after its discount; below 0 when goods came back. */
export const orderValue = ({ isReturn, orderSaleAmount, checkout }: SettledOrder): number =>
  isReturn
    ? -orderSaleAmount
    : num.minus(num.plus(orderSaleAmount, checkout.overchargeAmount), checkout.discountAmount);

/** A discount on a debt of the same period lowers its sales. */
export const salesOf = ({ orders, sameDebts }: PeriodBooks): number =>
  num.minus(
    sumOf(orders, orderValue),
    sumOf(sameDebts, ({ discountAmount, isOfSlip }) => (isOfSlip ? 0 : discountAmount)),
  );

/** What the period's sales and slips had left open when it ended. */
export const creditOf = ({ orders, slips, sameDebts }: PeriodBooks): number =>
  num.minus(
    sumOf([...orders, ...slips], ({ checkout }) => checkout.creditAmount),
    sumOf(sameDebts, settledAmount),
  );

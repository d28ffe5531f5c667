import { num } from '@/core/num';
import { sumOf } from '../common/sumOf';
import { declined } from '../protocol';
import type { Debt, PayMethodAmount, SettledDebt, Settlement } from '../records';

// The arithmetic of everything that settles something: checkouts, repayments, collections of baskets and returns.

/** Takes from the buyer's prepaid balance. */
export const PRESTORE = 12;
/** What buyers pay from their own phones. It can't be taken back at the counter. */
export const ONLINE_METHODS = [10, 11];
/** Baskets and goods that lower what is owed. */
export const IN_KIND = 9;

/** What lowers a due; what is worth more than that goes back to the buyer. */
export type Given = Omit<Settlement, 'time' | 'settled' | 'refundPayMethod' | 'createUid'>;
type Part = Pick<Given, 'discountAmount' | 'payMethodAmountList'>;

const worthOf = ({ discountAmount, payMethodAmountList }: Part): number =>
  num.plus(
    discountAmount,
    sumOf(payMethodAmountList, ({ amount }) => amount),
  );

const withBaskets = ({ discountAmount, basketVoList, payMethodAmountList }: Given): Part => {
  const amount = sumOf(basketVoList, ({ basketAmount }) => basketAmount);
  return { discountAmount, payMethodAmountList: [{ payMethod: IN_KIND, amount }, ...payMethodAmountList] };
};

/** What stays owed. What was given beyond the due must have gone back to the buyer, to the cent. */
export function openAfter(due: number, given: Given): number {
  if (given.discountAmount > due) throw declined('优惠金额大于应收金额');
  const open = num.minus(due, worthOf(withBaskets(given)));
  const surplus = Math.max(-open, 0);
  const handedBack = num.plus(given.refundAmount, given.prestoreAmount);
  if (handedBack === 0 && surplus > 0) throw declined('收款金额大于应收金额');
  if (handedBack !== surplus) throw declined('应退金额有变动，请重新核对');
  return Math.max(open, 0);
}

/** Shares something out over debts, in their order. */
function shareOut({ discountAmount, payMethodAmountList }: Part, debts: readonly Debt[]): SettledDebt[] {
  const left = [{ payMethod: IN_KIND, amount: discountAmount }, ...payMethodAmountList].map((entry) => ({
    ...entry,
  }));
  const shares = debts.map(({ orderNo, amount }): SettledDebt => {
    let open = amount;
    const [discount, ...paid] = left.map((entry) => {
      const taken = Math.min(entry.amount, open);
      entry.amount = num.minus(entry.amount, taken);
      open = num.minus(open, taken);
      return { payMethod: entry.payMethod, amount: taken };
    });
    return {
      orderNo,
      discountAmount: discount.amount,
      payMethodAmountList: paid.filter((entry) => entry.amount > 0),
    };
  });
  return shares.filter((share) => worthOf(share) > 0);
}

export const settleDebts = (given: Given, debts: readonly Debt[]): SettledDebt[] =>
  shareOut(withBaskets(given), debts);

/** Returned goods lower debts instead of being paid out. */
export const settleWithGoods = (amount: number, debts: readonly Debt[]): SettledDebt[] =>
  shareOut({ discountAmount: 0, payMethodAmountList: [{ payMethod: IN_KIND, amount }] }, debts);

export const settledAmount: (settled: SettledDebt) => number = worthOf;

/** What came in for a debt: the discount isn't among it. */
export const repaidAmount = (settled: SettledDebt): number =>
  num.minus(settledAmount(settled), settled.discountAmount);

/** The money that a settlement brings, by pay method; below 0 for what is paid out or kept for the buyer. */
export const receiptsOf = (settlement: Settlement): PayMethodAmount[] =>
  [
    ...settlement.payMethodAmountList,
    { payMethod: settlement.refundPayMethod, amount: -settlement.refundAmount },
    { payMethod: PRESTORE, amount: -settlement.prestoreAmount },
  ].filter(({ amount }) => amount !== 0);

export const receivedOf = (settlement: Settlement): number =>
  sumOf(receiptsOf(settlement), ({ amount }) => amount);

/** Baskets that come back are money spent, in whatever they are settled. */
export const spentOf = ({ basketVoList }: Settlement): number =>
  sumOf(basketVoList, ({ basketAmount }) => basketAmount);

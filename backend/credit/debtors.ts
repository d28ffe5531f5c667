import type { Books } from '../books';
import { DAY } from '../common/days';
import { sumOf } from '../common/sumOf';
import type { Buyer, Debt } from '../records';

// What the people who buy for a buyer owe is his debt, too: they have no rows of their own.

export const peopleOf = (buyer: Buyer): Buyer[] => [buyer, ...buyer.alias];

/** The oldest first. */
export const debtsOf = (buyer: Buyer): Debt[] =>
  peopleOf(buyer)
    .flatMap(({ debts }) => debts)
    .sort((a, b) => a.time - b.time);

export const creditOf = (buyer: Buyer): number => sumOf(peopleOf(buyer), ({ creditAmount }) => creditAmount);

/** What is still open of the sales since then; of the credit slips too, where they count as credit of their day. */
export const creditSince = ({ slips }: Books, buyer: Buyer, start: number, countsSlips = false): number =>
  sumOf(
    debtsOf(buyer).filter(({ time, orderNo }) => time >= start && (countsSlips || !slips.has(orderNo))),
    ({ amount }) => amount,
  );

export const isOverLimit = (buyer: Buyer): boolean =>
  buyer.creditAlarm > 0 && creditOf(buyer) > buyer.creditAlarm;

/** For how many days the oldest debt should have been paid. */
export function overdueDays(buyer: Buyer, now: number): number {
  const [oldest] = debtsOf(buyer);
  if (!oldest || buyer.creditRemindTime === 0) return 0;
  return Math.max(Math.floor((now - oldest.time) / DAY) - buyer.creditRemindTime, 0);
}

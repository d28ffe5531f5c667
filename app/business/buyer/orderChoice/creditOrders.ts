import type { LinkedBuyer } from '@/core/api/buyerApi';
import type { CreditOrder } from '@/core/api/creditApi';
import { num } from '@/core/num';
import { readTime } from '@/core/readTime';

export interface OrderFilter {
  /** The first moment of the chosen days, and the first one after them. Without days both are 0. */
  startDate: number;
  endDate: number;
  /** Whose orders; empty for all. */
  subBuyers: readonly LinkedBuyer[];
}

export const everyOrder: OrderFilter = { startDate: 0, endDate: 0, subBuyers: [] };

export function filterOrders(orders: readonly CreditOrder[], filter: OrderFilter): readonly CreditOrder[] {
  const { startDate, endDate, subBuyers } = filter;
  const buyers = new Set(subBuyers.map(({ personID }) => String(personID)));
  const isInTime = ({ createTime }: CreditOrder): boolean => {
    if (!startDate || !endDate) return true;
    const time = readTime(createTime)?.valueOf() ?? 0;
    return startDate <= time && time <= endDate;
  };
  return orders.filter(
    (order) => (buyers.size === 0 || buyers.has(String(order.buyerUid))) && isInTime(order),
  );
}

export const sumOfCredit = (orders: readonly CreditOrder[]): number =>
  num.sum(orders.map(({ creditAmount }) => creditAmount));

/** When the first and the last of the orders were made. */
export function periodOf(orders: readonly CreditOrder[]): { startDate?: number; endDate?: number } {
  const times = orders.flatMap(({ createTime }) => readTime(createTime)?.valueOf() ?? []);
  return times.length > 0 ? { startDate: Math.min(...times), endDate: Math.max(...times) } : {};
}

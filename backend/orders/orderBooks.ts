import type { Order } from '../records';

export interface OrderBooks {
  orders: Map<string, Order>;
  /** For ids of priced lines and numbers of orders. */
  issuedIds: number;
  /** Orders of the latest day that had any. */
  tickets: { day: number; issued: number };
  /** How often an order's receipt was printed, by its number. */
  printCounts: Map<string, number>;
}

export const createOrderBooks = (): OrderBooks => ({
  orders: new Map(),
  issuedIds: 0,
  tickets: { day: 0, issued: 0 },
  printCounts: new Map(),
});

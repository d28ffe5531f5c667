import type { Books } from '../books';
import type { Order } from '../records';
import type { Shift } from './Shift';

/** A changed order is the one that stands in its place now. */
function latestOf(books: Books, orderNo: string): Order | undefined {
  const order = books.orders.get(orderNo);
  return order?.replacedBy ? latestOf(books, order.replacedBy) : order;
}

/** The orders that were returned, changed or made void in these shifts: each once, as it is now. */
export const findCorrected = (books: Books, shifts: readonly Shift[]): Order[] => [
  ...new Set(
    shifts.flatMap(({ corrected }) => corrected.flatMap((orderNo) => latestOf(books, orderNo) ?? [])),
  ),
];

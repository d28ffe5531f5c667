import type { goodsSorterArray } from '@/core/constants';
import type { Operand } from '@/core/num';
import { ribbonOf } from './ribbonOf';

/** '' for the order that the backend gives. */
export type GoodsSorter = (typeof goodsSorterArray)[number]['unitKey'];

export interface StockedGoods {
  stockNumber?: Operand;
  stockWeight?: Operand;
  productStatus?: number;
  status?: number;
}

/** The most comes first; what can't be sold comes last. */
export function sortByStock<Row extends StockedGoods>(
  rows: readonly Row[],
  sorter: GoodsSorter,
): readonly Row[] {
  if (sorter === '') return rows;
  const measure = sorter === 'ORDER_BY_WEIGHT_DESC' ? 'stockWeight' : 'stockNumber';
  // A large stall has thousands: each figure is read once.
  const sorted = rows
    .map((row) => ({ row, amount: Number(row[measure]) || 0 }))
    .sort((a, b) => b.amount - a.amount)
    .map(({ row }) => row);
  return [...sorted.filter((row) => !ribbonOf(row)), ...sorted.filter(ribbonOf)];
}

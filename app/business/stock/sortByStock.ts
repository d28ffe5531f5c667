import type { goodsSorterArray } from '../../core/constants';
import { num, type Operand } from '../../core/num';
import { ribbonOf } from './goodsState';

/** '' for the order that the backend gives. */
export type GoodsSorter = (typeof goodsSorterArray)[number]['unitKey'];

interface StockedGoods {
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
  const sorted = [...rows].sort((a, b) => num.minus(b[measure], a[measure]));
  return [...sorted.filter((row) => !ribbonOf(row)), ...sorted.filter(ribbonOf)];
}

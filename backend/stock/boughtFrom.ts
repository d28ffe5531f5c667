import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import type { StockIn } from './StockIn';

/** What own goods of a stock-in came to that one supplier has brought, and that didn't go back to him. */
export function boughtFrom({ supplierReturns }: Books, { uuid, lines }: StockIn, supplierId: number): number {
  const isHis = (one: { supplierId: number }) => one.supplierId === supplierId;
  return num.minus(
    sumOf(lines.filter(isHis), ({ amount }) => amount),
    sumOf(
      supplierReturns.filter((one) => one.uuid === uuid && isHis(one)),
      ({ amount }) => amount,
    ),
  );
}

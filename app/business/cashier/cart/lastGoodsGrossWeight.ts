import type { Operand } from '@/core/num';
import { dropWithStall } from '@/login/dropWithStall';

/** What the truck weighed last: the next goods on it start from there. */
let lastGoodsGrossWeight = 0;

export const getLastGoodsGrossWeight = (): number => lastGoodsGrossWeight;

export const setLastGoodsGrossWeight = (weight: number): void => {
  lastGoodsGrossWeight = weight;
};

/** A line has another gross weight now, or none any more. If the next goods would have started from it, they start from this. */
export function correctTruckWeight(line: { grossWeight?: Operand }, weight: Operand): void {
  const isLast = lastGoodsGrossWeight > 0 && Number(line.grossWeight) === lastGoodsGrossWeight;
  if (isLast) setLastGoodsGrossWeight(Number(weight) || 0);
}

dropWithStall(() => setLastGoodsGrossWeight(0));

import { weightOfPacks } from '@/business/cashier/cart/goodsEditItemUtil';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { num } from '@/core/num';
import { isFixedPack, isNonFixedPack, netWeight, type WeighingModes } from './weighing';

/** The figures that are typed into the table. */
export type FigureKey = 'saleNumber' | 'saleWeight' | 'unitPrice';

export interface TypingModes extends WeighingModes {
  /** The switch 均重 was left on, even if the stall has given up average weights since. */
  keepsAverage: boolean;
}

/** The line after a figure was typed, with the weights that follow from it. */
export function changeFigure(
  item: MemoReplenishItem,
  key: FigureKey,
  text: string,
  modes: TypingModes,
): MemoReplenishItem {
  const changed = { ...item, [key]: text };
  const ice = num.times(changed.iceExclude, changed.saleNumber);
  if (key === 'saleWeight') {
    return {
      ...changed,
      grossWeight: 0,
      tareWeight: 0,
      originSaleWeight: num.plus(text, ice),
      realPackWeight: modes.keepsAverage ? changed.realPackWeight : 0,
    };
  }
  if (key !== 'saleNumber') return changed;
  if (isFixedPack(item)) {
    const saleWeight = num.times(changed.packWeight, text);
    return { ...changed, saleWeight, originSaleWeight: saleWeight };
  }
  if (!isNonFixedPack(item)) return changed;
  if (modes.isTruckOn) return { ...changed, saleWeight: netWeight(changed.originSaleWeight, ice) };
  // An average that nobody has entered isn't 0: the weight that was written down stays.
  const hasAverage = modes.isAverageOn && !num.lessOrEqualZero(changed.realPackWeight);
  const originSaleWeight = hasAverage
    ? weightOfPacks(text, changed.realPackWeight)
    : changed.originSaleWeight;
  return {
    ...changed,
    grossWeight: 0,
    tareWeight: 0,
    originSaleWeight,
    saleWeight: netWeight(originSaleWeight, ice),
    realPackWeight: hasAverage ? changed.realPackWeight : 0,
  };
}

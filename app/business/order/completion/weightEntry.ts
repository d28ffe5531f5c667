import { changeSaleWeightValue, weightOfPacks } from '@/business/cashier/cart/goodsEditItemUtil';
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { num } from '@/core/num';
import { netWeight, type WeighingCells, type WeighingModes } from './weighing';

/** The weights of a line that the popup asks for. */
export type WeightKey = 'originSaleWeight' | 'realPackWeight' | 'grossWeight' | 'tareWeight' | 'iceExclude';

export interface WeightField {
  key: WeightKey;
  touchLevel: string;
  title: string;
  unit?: string;
}

/** What is asked for: gross and tare, the average or the weight, and the ice in any case. */
export function getWeightFields(
  { numberUnit }: MemoReplenishItem,
  { gross, tare, ice }: WeighingCells,
  { isTruckOn, isAverageOn }: WeighingModes,
  weightUnit: string,
): WeightField[] {
  const fields: WeightField[] = [];
  const add = (key: WeightKey, flag: string, title = '', unit?: string) =>
    fields.push({ key, touchLevel: `touchLevel-${flag}`, title, unit });
  if (isTruckOn) {
    if (gross) add('grossWeight', 'showGrossWeightInput', '毛重', gross.unit);
    if (tare) add('tareWeight', 'showTareWeightInput', '皮重', tare.unit);
  } else if (isAverageOn) {
    const unit = `${weightUnit}/${numberUnit || '件'}`;
    add('realPackWeight', 'showNonFixedProductSupportPackWeightInput', '均重', unit);
  } else add('originSaleWeight', 'showSaleWeightInput', '重量', weightUnit);
  if (ice) add('iceExclude', 'showIceExcludeInput', ice.desc, ice.unit);
  return fields;
}

/** The line after a weight was typed, with those that follow from it. */
export function changeWeight(
  good: MemoReplenishItem,
  key: WeightKey,
  text: string,
  { gross }: WeighingCells,
  { isTruckOn, isAverageOn }: WeighingModes,
  weightUnit: string,
): MemoReplenishItem {
  const changed = { ...good, [key]: text };
  const { grossWeight, tareWeight, realPackWeight, saleNumber, iceExclude } = changed;
  const ice = num.times(iceExclude, saleNumber);
  const weigh = (originSaleWeight: MemoReplenishItem['originSaleWeight']) => ({
    originSaleWeight,
    saleWeight: netWeight(originSaleWeight, ice),
  });
  if (!isTruckOn) {
    // Without an average a weight that was written down stays.
    const hasAverage = isAverageOn && (key === 'realPackWeight' || !num.lessOrEqualZero(realPackWeight));
    const origin = hasAverage ? weightOfPacks(saleNumber, realPackWeight) : changed.originSaleWeight;
    return { ...changed, grossWeight: 0, tareWeight: 0, ...weigh(origin) };
  }
  const wasOnScale = !num.isEqual(grossWeight, 0) || !num.isEqual(tareWeight, 0);
  // A weight that was typed before stays, and the ice comes off it.
  if (!gross || (key === 'iceExclude' && !wasOnScale)) {
    return { ...changed, ...weigh(changed.originSaleWeight) };
  }
  const net = num.minus(grossWeight, tareWeight);
  if (net < 0) return { ...changed, saleWeight: 0 };
  return { ...changed, ...weigh(changeSaleWeightValue(gross.unit, weightUnit, net)) };
}

/** The line with numbers for its weights. */
export const finishWeights = (good: MemoReplenishItem) => ({
  ...good,
  originSaleWeight: num.plus(good.originSaleWeight, 0),
  saleWeight: num.plus(good.saleWeight, 0),
  tareWeight: num.plus(good.tareWeight, 0),
  grossWeight: num.plus(good.grossWeight, 0),
  iceExclude: num.plus(good.iceExclude, 0),
  realPackWeight: num.plus(good.realPackWeight, 0),
});

/** Why the weights can't be taken; nothing when they can. */
export function findWeightFault(
  { tareWeight, grossWeight, iceExclude, realPackWeight }: ReturnType<typeof finishWeights>,
  fields: readonly WeightField[],
): string | undefined {
  if (tareWeight > grossWeight) return '皮重不能大于毛重';
  const ice = fields.find(({ key }) => key === 'iceExclude');
  const hasAverage = fields.some(({ key }) => key === 'realPackWeight');
  return ice && hasAverage && iceExclude > realPackWeight ? `${ice.title}不能大于均重` : undefined;
}

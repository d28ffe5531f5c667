import type { SaleLine } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { check } from '@/core/check';
import { PACK_KIND } from '@/core/enums';
import type { Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { getFees, getGoodsAmount, getIceLabel, getPackSize, hidesWeight } from '../goodsFigures';
import { labelledAmount } from './texts';

const withUnit = (label: string, figure: Operand, unit: Maybe<string>): string =>
  Number(figure) ? `${label}${figure}${unit ?? ''}` : '';

function describeWeights(line: SaleLine): string[] {
  if (hidesWeight(line)) return [];
  const { grossWeight, tareWeight, iceWeight, saleWeight, weightUnit } = line;
  const gross = Number(tareWeight) || Number(iceWeight) ? grossWeight : undefined;
  const isNet = Number(gross) && Number(line.packKind) !== PACK_KIND.ding_zhuang;
  // Scales may weigh in 公斤 what is sold by 斤: without the unit, gross less tare isn't net.
  const scaleUnit = weightUnit === configManager.getWeightUnit() ? '' : (weightUnit ?? '');
  return [
    withUnit('毛重:', gross, scaleUnit),
    withUnit('皮重:', tareWeight, scaleUnit),
    labelledAmount(getIceLabel(), iceWeight),
    labelledAmount(isNet ? '净重:' : '重量:', saleWeight),
  ];
}

/** The figures of a line of goods, three a row. */
export function getGoodItemList(line: SaleLine): string[][] {
  const { saleNumber, numberUnit, unitPrice } = line;
  const figures = [
    withUnit('数量:', saleNumber, numberUnit),
    labelledAmount('规格:', getPackSize(line)),
    ...describeWeights(line),
    labelledAmount('单价:', unitPrice),
    labelledAmount('货款:', getGoodsAmount(line)),
    ...getFees(line).map(({ label, amount }) => labelledAmount(label, amount)),
  ];
  return check.chunkArrayInGroups(figures.filter(Boolean), 3);
}

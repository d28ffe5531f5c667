import type { SaleLine } from '@/core/api/printRecords';
import { check } from '@/core/check';
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { getFees, getGoodsAmount, getIceLabel, getPackSize, hidesWeight } from '../goodsFigures';
import { labelled } from './texts';

function describeWeights(line: SaleLine): string[] {
  if (hidesWeight(line)) return [];
  const { grossWeight, tareWeight, iceWeight, saleWeight, weightUnit } = line;
  const gross = tareWeight || iceWeight ? grossWeight : undefined;
  const isNet = gross && Number(line.packKind) !== PACK_KIND.ding_zhuang;
  // Scales may weigh in 公斤 what is sold by 斤: without the unit, gross less tare isn't net.
  const scaleUnit = weightUnit === configManager.getWeightUnit() ? '' : (weightUnit ?? '');
  return [
    gross ? `毛重:${gross}${scaleUnit}` : '',
    tareWeight ? `皮重:${tareWeight}${scaleUnit}` : '',
    labelled(getIceLabel(), iceWeight),
    labelled(isNet ? '净重:' : '重量:', saleWeight),
  ];
}

/** The figures of a line of goods, three a row. */
export function getGoodItemList(line: SaleLine): string[][] {
  const { saleNumber, numberUnit, unitPrice } = line;
  const figures = [
    saleNumber ? `数量:${saleNumber}${numberUnit ?? ''}` : '',
    labelled('规格:', getPackSize(line)),
    ...describeWeights(line),
    labelled('单价:', unitPrice),
    labelled('货款:', getGoodsAmount(line)),
    ...getFees(line).map(({ label, amount }) => labelled(label, amount)),
  ];
  return check.chunkArrayInGroups(figures.filter(Boolean), 3);
}

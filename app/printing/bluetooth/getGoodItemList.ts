import type { SaleLine } from '../../core/api/printRecords';
import { check } from '../../core/check';
import { GOODS_SALE_TYPE, PACK_KIND } from '../../core/enums';
import { configManager } from '../../login/config/configManager';
import { labelled } from './texts';

const { ding_zhuang, fei_ding_zhuang } = PACK_KIND;

function describePack({ packKind, packWeight, realPackWeight }: SaleLine): string {
  if (!configManager.getShowPackWeightByShareAndPrint()) return '';
  switch (Number(packKind)) {
    case ding_zhuang:
      return labelled('规格:', packWeight);
    case fei_ding_zhuang:
      return labelled('规格:', realPackWeight);
    default:
      return '';
  }
}

/** Packs that are sold by count tell their weight only if the stall wants it. */
function hidesWeights({ packKind, goodsSaleType }: SaleLine): boolean {
  if (String(goodsSaleType) !== GOODS_SALE_TYPE.byNumber) return false;
  switch (Number(packKind)) {
    case ding_zhuang:
      return !configManager.getEnablePrintGoodsWeight();
    case fei_ding_zhuang:
      return !configManager.getEnablePrintNonFixedGoodsWeight();
    default:
      return false;
  }
}

function describeWeights(line: SaleLine): string[] {
  if (hidesWeights(line)) return [];
  const { grossWeight, tareWeight, iceWeight, saleWeight } = line;
  const gross = tareWeight || iceWeight ? grossWeight : undefined;
  const isNet = gross && Number(line.packKind) !== ding_zhuang;
  return [
    labelled('毛重:', gross),
    labelled('皮重:', tareWeight),
    labelled(`${configManager.customFreeConfigWithKey('iceWeight').showName || '去皮'}:`, iceWeight),
    labelled(isNet ? '净重:' : '重量:', saleWeight),
  ];
}

function describeFees(line: SaleLine): string[] {
  const fees = [
    { key: 'tradeFee', isHidden: configManager.getPrintOrderHideTradeFee() },
    { key: 'packFee', isHidden: configManager.getPrintOrderHidePackFee() },
    { key: 'billFee', isHidden: configManager.getPrintOrderHideBillFee() },
  ] as const;
  return fees.map(({ key, isHidden }) => {
    const { enable, showName = '' } = configManager.customFreeConfigWithKey(key);
    return enable && !isHidden ? labelled(`${showName}:`, line[key]) : '';
  });
}

/** The figures of a line of goods, three a row. */
export function getGoodItemList(line: SaleLine): string[][] {
  const { saleNumber, numberUnit, unitPrice, goodsAmount, includeExtraGoodsAmount } = line;
  const amount = configManager.getEnablePrintIncludeExtraGoodsAmount()
    ? includeExtraGoodsAmount
    : goodsAmount;
  const figures = [
    saleNumber ? `数量:${saleNumber}${numberUnit ?? ''}` : '',
    describePack(line),
    ...describeWeights(line),
    labelled('单价:', unitPrice),
    labelled('货款:', amount),
    ...describeFees(line),
  ];
  return check.chunkArrayInGroups(figures.filter(Boolean), 3);
}

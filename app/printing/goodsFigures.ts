import type { SaleLine } from '../core/api/printRecords';
import { GOODS_SALE_TYPE, PACK_KIND } from '../core/enums';
import type { Operand } from '../core/num';
import { getChargedFees } from '../login/config/chargedFees';
import { configManager } from '../login/config/configManager';

// Which figures of a sold line the stall prints, whatever printer they are for.

const { ding_zhuang, fei_ding_zhuang } = PACK_KIND;

/** Packs that are sold by count tell their weight only if the stall wants it. */
export function hidesWeight({ packKind, goodsSaleType }: SaleLine): boolean {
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

/** The weight of one pack. */
export function getPackSize({ packKind, packWeight, realPackWeight }: SaleLine): Operand {
  if (!configManager.getShowPackWeightByShareAndPrint()) return undefined;
  switch (Number(packKind)) {
    case ding_zhuang:
      return packWeight;
    case fei_ding_zhuang:
      return realPackWeight;
    default:
      return undefined;
  }
}

export const getIceLabel = (): string =>
  `${configManager.customFreeConfigWithKey('iceWeight').showName || '去皮'}:`;

export const getGoodsAmount = ({ goodsAmount, includeExtraGoodsAmount }: SaleLine): Operand =>
  configManager.getEnablePrintIncludeExtraGoodsAmount() ? includeExtraGoodsAmount : goodsAmount;

/** The fees on the goods, but for those that the stall doesn't want on paper. */
export function getFees(line: SaleLine): { label: string; amount: Operand }[] {
  const fees = [
    { key: 'tradeFee', isHidden: configManager.getPrintOrderHideTradeFee() },
    { key: 'packFee', isHidden: configManager.getPrintOrderHidePackFee() },
    { key: 'billFee', isHidden: configManager.getPrintOrderHideBillFee() },
  ] as const;
  const printed = fees.filter(({ isHidden }) => !isHidden).map(({ key }) => key);
  return getChargedFees(line, printed).map(({ name, amount }) => ({ label: `${name}:`, amount }));
}

import type { SaleLine } from '../../../core/api/printRecords';
import { GOODS_SALE_TYPE, PACK_KIND } from '../../../core/enums';
import { num, type Operand } from '../../../core/num';
import { configManager } from '../../../login/config/configManager';
import { isAboveZero } from './receiptParts';

// Goods of sales and repayments.

type Attribute = [name: string, value: Operand, unit?: string | null];

const isFixedPack = ({ packKind }: SaleLine) => Number(packKind) === PACK_KIND.ding_zhuang;
const isNonFixedPack = ({ packKind }: SaleLine) => Number(packKind) === PACK_KIND.fei_ding_zhuang;

/** Packs that are sold by count tell their weight only if the stall wants it. */
function hidesWeight(line: SaleLine): boolean {
  if (String(line.goodsSaleType) !== GOODS_SALE_TYPE.byNumber) return false;
  return (
    (isFixedPack(line) && !configManager.getEnablePrintGoodsWeight()) ||
    (isNonFixedPack(line) && !configManager.getEnablePrintNonFixedGoodsWeight())
  );
}

function listPackSize(line: SaleLine): Attribute[] {
  if (!configManager.getShowPackWeightByShareAndPrint()) return [];
  if (isNonFixedPack(line)) return [['规格:', line.realPackWeight]];
  return isFixedPack(line) ? [['规格:', line.packWeight]] : [];
}

function listWeights(line: SaleLine): Attribute[] {
  if (hidesWeight(line)) return [];
  const { iceWeight, tareWeight, saleWeight, grossWeight, weightUnit } = line;
  const stallUnit = configManager.getWeightUnit();
  if (num.isEqual(iceWeight, 0) && num.isEqual(tareWeight, 0)) return [['重量:', saleWeight, stallUnit]];
  return [
    ['毛重:', grossWeight, weightUnit],
    ['皮重:', tareWeight, weightUnit],
    [`${configManager.customFreeConfigWithKey('iceWeight').showName || '去皮'}:`, iceWeight, stallUnit],
    ['净重:', saleWeight, stallUnit],
  ];
}

/** Weight or price of a replenishment came later: the goods are told, not their price. */
function listPrices(line: SaleLine): Attribute[] {
  if (line.replenishFlag) return [];
  const showsExtras = configManager.getEnablePrintIncludeExtraGoodsAmount();
  return [
    ['单价:', line.unitPrice],
    ['货款:', showsExtras ? line.includeExtraGoodsAmount : line.goodsAmount],
  ];
}

function listFees({ tradeFee, packFee, billFee }: SaleLine): Attribute[] {
  const fees = [
    { key: 'tradeFee', amount: tradeFee, isHidden: configManager.getPrintOrderHideTradeFee() },
    { key: 'packFee', amount: packFee, isHidden: configManager.getPrintOrderHidePackFee() },
    { key: 'billFee', amount: billFee, isHidden: configManager.getPrintOrderHideBillFee() },
  ];
  return fees.flatMap(({ key, amount, isHidden }): Attribute[] => {
    const { enable, showName } = configManager.customFreeConfigWithKey(key);
    return enable && !isHidden ? [[`${showName ?? ''}:`, amount]] : [];
  });
}

/** What a receipt tells of a line, three texts in a row. */
export function getAttributeRows(line: SaleLine): string[][] {
  const attributes: Attribute[] = [
    ['数量:', line.saleNumber, line.numberUnit],
    ...listPackSize(line),
    ...listWeights(line),
    ...listPrices(line),
    ...listFees(line),
  ];
  const texts = attributes
    .filter(([, value]) => isAboveZero(value))
    .map(([name, value, unit]) => `${name}${value}${unit ?? ''}`);
  const rows: string[][] = [];
  while (texts.length) rows.push(texts.splice(0, 3));
  return rows;
}

/** The amount of a line, with a mark behind it. */
export function getLineAmount({ originOrderSaleAmount, replenishFlag, isIncludeTrade }: SaleLine): string {
  return `${originOrderSaleAmount ?? ''}${replenishFlag ? '(补货)' : isIncludeTrade ? '(包)' : ''}`;
}

/** The baskets that went with a line. */
export function getLineBaskets(line: SaleLine) {
  const { basketCount, basketName, basketType, basketUnitPrice, subTotalDepositAmount } = line;
  if (!isAboveZero(basketCount)) return undefined;
  const deposit = subTotalDepositAmount ?? '';
  return {
    basket: '有筐子',
    basketCount: `数量:${basketCount}`,
    basketName,
    basketType,
    basketUnitPrice: `单价:${basketUnitPrice ?? ''}`,
    subTotalDepositAmount: `筐金额:${deposit}`,
    subHeaderTotalDepositAmount: `小计：${deposit}`,
  };
}

import type { SaleLine } from '@/core/api/printRecords';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { getFees, getGoodsAmount, getIceLabel, getPackSize, hidesWeight } from '@/printing/goodsFigures';
import { isAboveZero } from './receiptParts';

// Goods of sales and repayments.

type Attribute = [name: string, value: Operand, unit?: string | null];

function listWeights(line: SaleLine): Attribute[] {
  if (hidesWeight(line)) return [];
  const { iceWeight, tareWeight, saleWeight, grossWeight, weightUnit } = line;
  const stallUnit = configManager.getWeightUnit();
  if (num.isEqual(iceWeight, 0) && num.isEqual(tareWeight, 0)) return [['重量:', saleWeight, stallUnit]];
  return [
    ['毛重:', grossWeight, weightUnit],
    ['皮重:', tareWeight, weightUnit],
    [getIceLabel(), iceWeight, stallUnit],
    ['净重:', saleWeight, stallUnit],
  ];
}

/** Weight or price of a replenishment came later: the goods are told, not their price. */
function listPrices(line: SaleLine): Attribute[] {
  if (line.replenishFlag) return [];
  return [
    ['单价:', line.unitPrice],
    ['货款:', getGoodsAmount(line)],
  ];
}

/** What a receipt tells of a line, three texts in a row. */
export function getAttributeRows(line: SaleLine): string[][] {
  const attributes: Attribute[] = [
    ['数量:', line.saleNumber, line.numberUnit],
    ['规格:', getPackSize(line)],
    ...listWeights(line),
    ...listPrices(line),
    ...getFees(line).map(({ label, amount }): Attribute => [label, amount]),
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

/*
 * Turns a stock record into the text and warning flag of a header, and a count into its difference
 * from that stock. Both functions choose by pack kind whether count, weight, both or unit levels
 * matter. They are pure apart from the weight unit, which is read from the configuration on each
 * call.
 */
import type { GoodsStock } from '@/core/api/cashierApi';
import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import { configManager } from '@/login/config/configManager';

// The stock of goods as a text, and how a count differs from it.

/** The counted quantities by position: one a unit level for split packs, else the count, the weight or both. */
export type CountedStock = readonly { key?: unknown; value?: Operand }[];

const FORBIDS_OVERSELLING = 2;
/**
 * For these kinds the warning compares the count; for the others it compares the weight.
 */
const countedKinds: readonly number[] = [
  PACK_KIND.ding_zhuang,
  PACK_KIND.fei_ding_zhuang,
  PACK_KIND.chai_bao,
];

/**
 * Anything that formats to an empty text is shown as 0.
 */
const figure = (value: Operand): string => num.removeZero(value) || '0';

export function getStockDescModel(stock: GoodsStock): { desc: string; warning: boolean } {
  const packKind = Number(stock.packKind);
  const unit = stock.numberUnit ?? '';
  const count = `${figure(stock.stockNumber)}${unit}`;
  const weight = `${figure(stock.stockWeight)}${configManager.getWeightUnit()}`;
  const kindTexts: Readonly<Record<number, string | undefined>> = {
    [PACK_KIND.ding_zhuang]: count,
    [PACK_KIND.fei_ding_zhuang]: `${count}(${weight})`,
  };
  // With a stockNumber of 5 and a warningNum of 5 the rest is 0, which already warns; 6 would not.
  const left = countedKinds.includes(packKind) ? stock.stockNumber : stock.stockWeight;
  return {
    desc: stock.stockDesc || (kindTexts[packKind] ?? weight),
    warning: Number(stock.storageType) === FORBIDS_OVERSELLING && num.minus(left, stock.warningNum) <= 0,
  };
}

/** Counted less stock. */
export function getStockDiff(stock: GoodsStock, counted?: CountedStock | null): string {
  if (!counted) return '';
  // Positive when more was counted than is in stock: 12 counted against 10 gives 2.
  const difference = (position: number, inStock: Operand) =>
    num.removeZero(num.minus(counted[position]?.value, inStock));
  const unit = stock.numberUnit ?? '';
  const weightUnit = configManager.getWeightUnit();
  switch (Number(stock.packKind)) {
    case PACK_KIND.ding_zhuang:
      return `${difference(0, stock.stockNumber)}${unit}`;
    case PACK_KIND.fei_ding_zhuang:
      return `${difference(0, stock.stockNumber)}${unit}(${difference(1, stock.stockWeight)}${weightUnit})`;
    case PACK_KIND.san_zhuang:
    case PACK_KIND.jiao_cai:
      return `${difference(0, stock.stockWeight)}${weightUnit}`;
    case PACK_KIND.chai_bao:
      // Levels and counted entries are matched by index alone, so both lists must have the same
      // order.
      return (stock.unitList ?? [])
        .map((level, position) => `${difference(position, level.stock)}${level.unitName ?? ''}`)
        .join('');
    // Unknown kinds give an empty text, which callers take as no difference to show.
    default:
      return '';
  }
}

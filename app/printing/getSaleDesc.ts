/*
 * Turns a sold line into a short text with its count, its weight or both. getSaleDesc builds both
 * parts, returns the weight alone for loose goods without a count, and otherwise asks showsWeight
 * whether the weight follows in brackets.
 */
import type { SoldQuantity } from '../core/api/printRecords';
import { GOODS_SALE_TYPE, PACK_KIND } from '../core/enums';
import { configManager } from '../login/config/configManager';

/** Kinds that always have a count. */
const packed: readonly number[] = [PACK_KIND.ding_zhuang, PACK_KIND.fei_ding_zhuang, PACK_KIND.chai_bao];

/** Whether a line tells its weight beside its count. */
function showsWeight({ packKind, goodsSaleType }: SoldQuantity): boolean {
  // Compared as text, so that 1 and '1' count alike.
  const isSoldByWeight = String(goodsSaleType) === GOODS_SALE_TYPE.byWeight;
  switch (Number(packKind)) {
    case PACK_KIND.ding_zhuang:
      return isSoldByWeight || configManager.getEnablePrintGoodsWeight();
    case PACK_KIND.fei_ding_zhuang:
      return isSoldByWeight || configManager.getEnablePrintNonFixedGoodsWeight();
    case PACK_KIND.chai_bao:
      return false;
    default:
      // Loose goods show their weight beside a count, such as "3袋(25.5公斤)".
      return true;
  }
}

/** The quantity of a line, such as "3件(25.5斤)". */
export function getSaleDesc(line: SoldQuantity): string {
  const { packKind, saleNumber, saleWeight } = line;
  const number = `${saleNumber || 0}${line.productNumberUnit || line.numberUnit || ''}`;
  const weight = `${saleWeight || 0}${line.productWeightUnit || configManager.getWeightUnit()}`;
  // A packed line without a count stays at "0件" and doesn't turn into a weight.
  if (!packed.includes(Number(packKind)) && !Number(saleNumber)) return weight;
  // A weight of 0 is left out, so 2 bunches give "2把".
  return Number(saleWeight) && showsWeight(line) ? `${number}(${weight})` : number;
}

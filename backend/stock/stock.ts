import { PACK_KIND } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import type { Goods, SplitPackUnit } from '../records';
import { changeStock, reversed, type StockChange } from './StockChange';

const MAY_NOT_BE_OVERSOLD = 2;
const countedKinds: readonly number[] = [
  PACK_KIND.ding_zhuang,
  PACK_KIND.fei_ding_zhuang,
  PACK_KIND.chai_bao,
];

/** How many of the smallest unit are in one of this unit. */
export const smallestIn = (units: readonly SplitPackUnit[], { level }: SplitPackUnit): number =>
  units.filter((unit) => unit.level > level).reduce((count, { factor }) => count * factor, 1);

/** How many of the main unit a count of another one comes to: whoever sells half a box by the pound sells half a piece. */
export const piecesIn = (units: readonly SplitPackUnit[], count: Operand, unitKey: unknown): number => {
  const unit = units.find(({ key }) => key === unitKey) ?? units[0];
  if (!unit) return Number(count ?? 0);
  return num.divide(num.times(count, smallestIn(units, unit)), smallestIn(units, units[0]));
};

export const isCounted = ({ packKind }: Goods): boolean => countedKinds.includes(packKind);

const leftOf = (goods: Goods): number => (isCounted(goods) ? goods.stock.number : goods.stock.weight);

/** Whole units of each level; what is oversold is below 0. */
function countUnits({ unitList, stock }: Goods) {
  let rest = Math.abs(stock.number);
  return unitList.map((unit, position) => {
    const size = smallestIn(unitList, unit);
    const count = position === unitList.length - 1 ? rest : Math.floor(num.divide(rest, size));
    rest = num.minus(rest, num.times(count, size));
    return { ...unit, stock: stock.number < 0 && count > 0 ? -count : count };
  });
}

/** 3箱5斤 */
function describeUnits(goods: Goods): string {
  const units = countUnits(goods);
  const texts = units
    .filter(({ stock }) => stock !== 0)
    .map(({ stock, unitName }) => `${Math.abs(stock)}${unitName}`);
  return texts.length > 0 ? `${goods.stock.number < 0 ? '-' : ''}${texts.join('')}` : `0${units[0].unitName}`;
}

export function describeStock(goods: Goods, weightUnit: string): string {
  if (goods.packKind === PACK_KIND.chai_bao) return describeUnits(goods);
  const unit = isCounted(goods) ? goods.numberUnit : weightUnit;
  return `${leftOf(goods)}${unit}`;
}

/**
 * The goods that would run short if the one were undone and the other made. Goods that may be sold before they are in
 * the books never do.
 */
export function findShortGoods(
  undone: readonly StockChange[],
  next: readonly StockChange[],
  weightUnit: string,
): string[] {
  changeStock(reversed(undone));
  const before = new Map<Goods, string>();
  for (const { goods, number, weight } of next) {
    const isTaken = number < 0 || weight < 0;
    if (isTaken && goods.storageType === MAY_NOT_BE_OVERSOLD)
      before.set(goods, describeStock(goods, weightUnit));
  }
  changeStock(next);
  const short = [...before].filter(([goods]) => leftOf(goods) < 0);
  changeStock(reversed(next));
  changeStock(undone);
  return short.map(([{ productName }, left]) => `${productName}库存仅剩${left}`);
}

/** The stock as the goods tiles and the goods entry show it. */
export const stockFields = (goods: Goods) => ({
  // The app words the other kinds itself.
  stockDesc: goods.packKind === PACK_KIND.chai_bao ? describeUnits(goods) : '',
  stockNumber:
    goods.packKind === PACK_KIND.chai_bao
      ? num.round(num.divide(goods.stock.number, smallestIn(goods.unitList, goods.unitList[0])), 2)
      : goods.stock.number,
  stockWeight: goods.stock.weight,
  storageType: goods.storageType,
  warningNum: goods.warningNum,
  ...(goods.unitList.length > 0 ? { unitList: countUnits(goods) } : undefined),
});

/** A new sale can have it. */
export const isOffered = ({ closed, disabled, stopped }: Goods): boolean => !closed && !disabled && !stopped;

/** Goods that a stall may hide: sold out, and not to be sold beyond the stock. */
export const isSoldOut = (goods: Goods): boolean =>
  goods.storageType === MAY_NOT_BE_OVERSOLD && leftOf(goods) <= 0;

import { PACK_KIND } from '../../app/core/enums';
import { num } from '../../app/core/num';
import type { Books } from '../books';
import { findGoods } from '../goods/findGoods';
import type { PricedLine } from '../orders/pricing';
import type { Goods, Order, SplitPackUnit, Stock, StockMove } from '../records';

const MAY_NOT_BE_OVERSOLD = 2;
const countedKinds: readonly number[] = [
  PACK_KIND.ding_zhuang,
  PACK_KIND.fei_ding_zhuang,
  PACK_KIND.chai_bao,
];

/** How many of the smallest unit are in one of this unit. */
const smallestIn = (units: readonly SplitPackUnit[], { level }: SplitPackUnit): number =>
  units.filter((unit) => unit.level > level).reduce((count, { factor }) => count * factor, 1);

function soldWith(goods: Goods, line: PricedLine): Stock {
  const pieces = line.saleNumber ?? 0;
  if (goods.packKind !== PACK_KIND.chai_bao) return { number: pieces, weight: line.originSaleWeight };
  const unit = goods.unitList.find(({ key }) => key === line.unitKey) ?? goods.unitList[0];
  return { number: num.times(pieces, smallestIn(goods.unitList, unit)), weight: 0 };
}

function move(books: Books, lines: readonly PricedLine[], change: (stock: number, sold: number) => number) {
  for (const line of lines) {
    const goods = findGoods(books, line);
    if (!goods) continue;
    const sold = soldWith(goods, line);
    goods.stock.number = change(goods.stock.number, sold.number);
    goods.stock.weight = change(goods.stock.weight, sold.weight);
  }
}

export function moveStock(books: Books, { taken, back }: StockMove): void {
  move(books, back, num.plus);
  move(books, taken, num.minus);
}

export const undoMove = (books: Books, { taken, back }: StockMove): void =>
  moveStock(books, { taken: back, back: taken });

/**
 * What an order has moved as it stands. Changes and returns move goods only with their checkout; an order that was
 * made void or replaced has given its goods back.
 */
export function stockMoveOf(order: Order): StockMove {
  const { isReturn, originOrderNo, checkout, cancelTime, calculationItemList: lines } = order;
  const isNewSale = !isReturn && originOrderNo === '';
  if (cancelTime || (!checkout && !isNewSale)) return { taken: [], back: [] };
  return isReturn ? { taken: [], back: lines } : { taken: lines, back: [] };
}

const leftOf = ({ packKind, stock }: Goods): number =>
  countedKinds.includes(packKind) ? stock.number : stock.weight;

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

function describeStock(goods: Goods, weightUnit: string): string {
  if (goods.packKind === PACK_KIND.chai_bao) return describeUnits(goods);
  const unit = countedKinds.includes(goods.packKind) ? goods.numberUnit : weightUnit;
  return `${leftOf(goods)}${unit}`;
}

/**
 * The goods that would run short if these moves were undone and the new one made. Goods that may be sold before they
 * are in the books never do.
 */
export function findShortGoods(
  books: Books,
  undone: readonly StockMove[],
  next: StockMove,
  weightUnit: string,
): string[] {
  for (const one of undone) undoMove(books, one);
  const before = new Map<Goods, string>();
  for (const line of next.taken) {
    const goods = findGoods(books, line);
    if (goods?.storageType === MAY_NOT_BE_OVERSOLD) before.set(goods, describeStock(goods, weightUnit));
  }
  moveStock(books, next);
  const short = [...before].filter(([goods]) => leftOf(goods) < 0);
  undoMove(books, next);
  for (const one of undone) moveStock(books, one);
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

/** Goods that a stall may hide: sold out, and not to be sold beyond the stock. */
export const isSoldOut = (goods: Goods): boolean =>
  goods.storageType === MAY_NOT_BE_OVERSOLD && leftOf(goods) <= 0;

import { STALL_SALE_METHOD } from '@/core/enums';
import { groupBy } from '@/core/groupBy';
import { num } from '@/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import { returnCostOf } from '../goods/returnCostOf';
import type { Order } from '../records';
import { readCosts, soldAt } from '../stock/goodsCosts';
import { hasMovedGoods } from '../stock/soldStock';
import { piecesIn } from '../stock/stock';
import type { PricedLine } from './pricing';

/** How a cost counts; else by weight. */
const PER_COUNT = 0;

/** A line of an order, and whether its goods went out or came back. */
export interface SoldLine {
  order: Order;
  line: PricedLine;
  sign: 1 | -1;
}

export const soldLinesOf = (orders: readonly Order[]): SoldLine[] =>
  orders.flatMap((order) =>
    order.calculationItemList.map((line): SoldLine => ({ order, line, sign: order.isReturn ? -1 : 1 })),
  );

/** What was sold of the goods and is still valid, the latest last; of one unit only, or of all. */
export const salesOfGoods = (books: Books, batchItemId: number, unitKey?: string): SoldLine[] =>
  soldLinesOf([...books.orders.values()].filter((order) => !order.isReturn && hasMovedGoods(order))).filter(
    ({ line }) =>
      Number(line.batchItemId) === batchItemId &&
      (unitKey === undefined || String(line.unitKey ?? '') === unitKey),
  );

export const byGoods = (lines: readonly SoldLine[]): { name: string; lines: SoldLine[] }[] =>
  [...groupBy(lines, ({ line }) => String(line.productName))].map(([name, sold]) => ({ name, lines: sold }));

export const byBatch = (lines: readonly SoldLine[]): Map<number, SoldLine[]> =>
  groupBy(lines, ({ line }) => Number(line.batchId));

export const piecesOf = (books: Books, line: PricedLine): number =>
  piecesIn(findGoods(books, line)?.unitList ?? [], line.saleNumber, line.unitKey);

const add = (lines: readonly SoldLine[], read: (line: PricedLine) => number | undefined): number =>
  sumOf(lines, ({ line, sign }) => num.times(sign, read(line)));

/** In pieces, also of what was sold by a smaller unit. */
export const countOf = (books: Books, lines: readonly SoldLine[]) =>
  num.round(
    add(lines, (line) => piecesOf(books, line)),
    2,
  );
export const weightOf = (lines: readonly SoldLine[]) => add(lines, ({ saleWeight }) => saleWeight);
export const amountOf = (lines: readonly SoldLine[]) => add(lines, ({ goodsAmount }) => goodsAmount);

/** What buyers pay beside the goods. */
export const feesOf = (lines: readonly SoldLine[]): number =>
  add(lines, ({ tradeFee, billFee, packFee }) => num.plus(num.plus(tradeFee, billFee), packFee));

/** What the stall's own goods have brought beyond their cost. */
export function profitOf(books: Books, lines: readonly SoldLine[]): number {
  const costOf = readCosts(books);
  return sumOf(lines, ({ order, line, sign }) => {
    const goods = findGoods(books, line);
    if (goods?.saleType !== STALL_SALE_METHOD.self_support) return 0;
    const known = returnCostOf(
      goods,
      costOf(goods, soldAt(books, order)),
      line.returnUnitKey ?? line.unitKey,
    );
    const unitType = Number(line.returnPurchaseUnitType ?? known.purchaseUnitType);
    const quantity = unitType === PER_COUNT ? line.saleNumber : line.saleWeight;
    const cost = num.times(quantity, Number(line.returnPurchaseUnitPrice ?? known.costUnitPrice));
    return num.times(sign, num.minus(line.goodsAmount, num.round(cost, 2)));
  });
}

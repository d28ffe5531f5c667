import { num } from '@/core/num';
import { booksOf, type Call, configuration } from '../call';
import { declined } from '../protocol';
import type { Goods, Stock } from '../records';
import { arrivalsOf } from './arrivalsOf';
import { arrivedWith } from './arrivedWith';
import { type Arrived, nameOf, repeated } from './readArrivals';
import type { StockChange } from './StockChange';
import type { StockIn, StockInLine } from './StockIn';
import { findShortGoods } from './stock';
import { touchedStocks } from './touchedStocks';

/** Goods that come in for the first time have to be enabled, and of the kind that the stock-in is. */
export function refuseUnfit(
  arrived: readonly Arrived[],
  saleMethod: number,
  earlier: StockIn | undefined,
): void {
  const known = new Set(earlier?.lines.map(({ batchItemId }) => batchItemId));
  for (const one of arrived.filter(({ line }) => !known.has(line.batchItemId))) {
    if (!one.levels.some(({ enabled }) => enabled)) throw declined(`${nameOf(one)}已停用，无法入库`);
    if (one.product.saleType !== saleMethod) throw declined(`${nameOf(one)}与入库类型不符，无法入库`);
  }
}

/** A supplier's goods may have come at two prices, but not in a batch: there they are one goods on sale. */
export function refuseRepeated(arrived: readonly Arrived[], inBatch: boolean): void {
  const known = new Set<string>();
  for (const one of arrived) {
    const { batchItemId, supplierId, price } = one.line;
    const name = [batchItemId, supplierId, inBatch ? 0 : price].join();
    if (known.has(name)) throw repeated(one);
    known.add(name);
  }
}

function totalOf(goods: Goods, lines: readonly StockInLine[]): Stock {
  const total = { number: 0, weight: 0 };
  for (const line of lines.filter(({ batchItemId }) => batchItemId === goods.batchItemId)) {
    const { number, weight } = arrivedWith(goods, line);
    total.number = num.plus(total.number, number);
    total.weight = num.plus(total.weight, weight);
  }
  return total;
}

/** What was sold must have come in, and goods that mayn't be oversold must still be there after the change. */
export function refuseLost(call: Call, arrived: readonly Arrived[], earlier: StockIn): void {
  const books = booksOf(call);
  const touched = touchedStocks(books, earlier);
  const lines = arrived.map(({ line }) => line);
  const before = new Set(arrivalsOf(books, earlier).map(({ goods }) => goods));
  const differences: StockChange[] = [];
  for (const goods of before) {
    if (touched.has(goods.stock) && !lines.some(({ batchItemId }) => batchItemId === goods.batchItemId)) {
      throw declined(`${goods.productName}库存已变更，无法删除`);
    }
    const [now, then] = [totalOf(goods, lines), totalOf(goods, earlier.lines)];
    differences.push({
      goods,
      number: num.minus(now.number, then.number),
      weight: num.minus(now.weight, then.weight),
    });
  }
  const short = findShortGoods([], differences, configuration(call).config.weight_unit);
  if (short.length > 0) throw declined(`${short.join('，')}，不能减少这么多`);
}

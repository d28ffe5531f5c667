import { num } from '../../app/core/num';
import type { Books } from '../books';
import { sumOf } from '../common/sumOf';
import { findGoods } from '../goods/findGoods';
import type { StockChange } from './StockChange';
import type { StockIn } from './StockIn';
import { smallestIn } from './stock';

export const changesOfStockIn = (books: Books, { batchId, lines }: StockIn): StockChange[] =>
  lines.flatMap(({ batchItemId, number, weight, units }) => {
    const goods = findGoods(books, { batchItemId, batchId });
    if (!goods) return [];
    const inUnits = sumOf(units, (entry) => {
      const unit = goods.unitList.find(({ key }) => key === entry.unitKey);
      return unit && num.times(entry.number, smallestIn(goods.unitList, unit));
    });
    return { goods, number: num.plus(number, inUnits), weight };
  });

import { num } from '@/core/num';
import type { Goods } from '../records';

/** What a document does to the stock of goods: above 0 when they come in. Split packs count in their smallest unit. */
export interface StockChange {
  goods: Goods;
  number: number;
  weight: number;
}

export function changeStock(changes: readonly StockChange[]): void {
  for (const { goods, number, weight } of changes) {
    goods.stock.number = num.plus(goods.stock.number, number);
    goods.stock.weight = num.plus(goods.stock.weight, weight);
  }
}

export const reversed = (changes: readonly StockChange[]): StockChange[] =>
  changes.map(({ goods, number, weight }) => ({ goods, number: 0 - number, weight: 0 - weight }));

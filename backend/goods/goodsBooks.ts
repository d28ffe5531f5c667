import { createCatalogue } from '../demo/goods';
import type { Batch, Category, Goods } from '../records';
import type { StallOpening } from '../StallOpening';
import { type GoodsOnSale, putOnSale } from './findGoods';

export interface GoodsBooks extends GoodsOnSale {
  categories: Category[];
  batches: Batch[];
  goods: Goods[];
  /** Only grows, so that the latest pin lies outermost at either end. */
  pins: number;
}

export function createGoodsBooks({ stall, goods: count, now }: StallOpening): GoodsBooks {
  const { categories, batches, goods } = createCatalogue(stall, count, now);
  const books: GoodsBooks = { categories, batches, goods, goodsOnSale: new Map(), pins: 0 };
  for (const head of goods) putOnSale(books, head);
  return books;
}

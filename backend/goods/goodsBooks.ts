import { createCatalogue } from '../demo/goods';
import type { Batch, Category, Goods } from '../records';
import type { StallOpening } from '../StallOpening';

export interface GoodsBooks {
  categories: Category[];
  batches: Batch[];
  goods: Goods[];
  /** Everything that a cart line can name: the grades of graded goods too. */
  goodsById: Map<number, Goods>;
  /** Only grows, so that the latest pin lies outermost at either end. */
  pins: number;
}

export function createGoodsBooks({ stall, goods: count, now }: StallOpening): GoodsBooks {
  const { categories, batches, goods } = createCatalogue(stall, count, now);
  const goodsById = new Map(
    goods.flatMap((head) => [head, ...head.grades]).map((one) => [one.batchItemId, one]),
  );
  return { categories, batches, goods, goodsById, pins: 0 };
}

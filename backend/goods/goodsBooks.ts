import { createCatalogue } from '../demo/goods';
import type { Batch, Category, Goods } from '../records';
import type { StallOpening } from '../StallOpening';
import { type GoodsOnSale, putOnSale } from './findGoods';
import type { Product } from './Product';

/** Behind the ids of the demo's goods. */
const FIRST_NEW_PRODUCT = 60_000;

/** What a save has made, for its repetitions. */
export interface SavedProduct {
  product: Product;
  /** The levels that were new, in their order. */
  newLevels: number[];
}

export interface GoodsBooks extends GoodsOnSale {
  categories: Category[];
  /** The catalogue: everything that the stall may sell, the newest first. */
  products: Product[];
  batches: Batch[];
  /** What there is to sell: a product of batches once for each batch, and not at all before the first one. */
  goods: Goods[];
  /** By the token that they went out with. */
  savedProducts: Map<string, SavedProduct>;
  /** Whether the levels of the goods that were saved last share a stock. */
  lastUniteStock: boolean;
  /** The last id that new goods or levels got. */
  issuedProducts: number;
  /** Only grows, so that the latest pin lies outermost at either end. */
  pins: number;
}

export function createGoodsBooks({ stall, goods: count, now }: StallOpening): GoodsBooks {
  const books: GoodsBooks = {
    ...createCatalogue(stall, count, now),
    goodsOnSale: new Map(),
    savedProducts: new Map(),
    lastUniteStock: false,
    issuedProducts: FIRST_NEW_PRODUCT,
    pins: 0,
  };
  for (const head of books.goods) putOnSale(books, head);
  return books;
}

import { STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { sumOf } from '../common/sumOf';
import { MINIMAL_EDITION, type Stall } from '../demo/people';
import type { Goods } from '../records';
import type { StallOpening } from '../StallOpening';
import { allGoods, findGoods, putOnSale } from './findGoods';
import type { GoodsBooks } from './goodsBooks';
import { idOnSale } from './idOnSale';
import { type Product, type ProductLevel, termsOf } from './Product';

// From the catalogue to what there is to sell.

/** The counter, pickers and stock show no level beside the name. */
export const nameOnSale = ({ productName }: Product, { level }: ProductLevel): string =>
  `${productName}${level}`;

const valuesOf = (product: Product, level: ProductLevel) => ({
  ...termsOf(level),
  productName: nameOnSale(product, level),
  productId: level.productId,
  saleType: product.saleType,
  headId: product.isGraded ? product.id : 0,
  level: level.level,
  uniteStock: product.uniteStock,
  disabled: !level.enabled,
});

type Place = Pick<Goods, 'batchId' | 'categoryId' | 'createTime'>;

/** A level that comes on sale. There is nothing of it yet. */
export const createGoods = (product: Product, level: ProductLevel, place: Place): Goods => ({
  ...valuesOf(product, level),
  ...place,
  batchItemId: idOnSale(level.productId, place.batchId),
  stock: { number: 0, weight: 0 },
  orderNumberType: 0,
  orderNumber: 0,
  closed: false,
  grades: [],
});

/** One heap for all, with everything that was there; or one for each, where the first keeps what was shared. */
function settleStocks(levels: readonly Goods[], uniteStock: boolean): void {
  const heaps = new Set(levels.map(({ stock }) => stock));
  if (uniteStock) {
    const all = [...heaps];
    const shared =
      all.length === 1
        ? all[0]
        : { number: sumOf(all, ({ number }) => number), weight: sumOf(all, ({ weight }) => weight) };
    for (const goods of levels) goods.stock = shared;
    return;
  }
  for (const goods of levels) {
    if (!heaps.delete(goods.stock)) goods.stock = { number: 0, weight: 0 };
  }
}

/** The head of levels that lie in one place: the known one, or a new one. */
function gatherLevels(books: GoodsBooks, product: Product, levels: Goods[], known: Goods | undefined): Goods {
  const [first] = levels;
  const { batchId, categoryId, stock } = first;
  const head = known ?? { ...first, batchItemId: idOnSale(product.id, batchId), grades: [] };
  if (!known) putOnSale(books, head);
  return Object.assign(head, termsOf(first), {
    productId: product.id,
    headId: product.id,
    productName: product.productName,
    level: '',
    saleType: product.saleType,
    categoryId,
    uniteStock: product.uniteStock,
    // Only levels with one stock have it at their head.
    stock: product.uniteStock ? stock : { number: 0, weight: 0 },
    disabled: levels.every(({ disabled }) => disabled),
    grades: levels,
  });
}

/**
 * Writes a product onto what is on sale of it, wherever that lies. Levels that it no longer has, which `before` names,
 * leave the lists and can only be returned.
 */
export function updateShelf(books: GoodsBooks, product: Product, before: readonly number[] = []): void {
  const levelOf = ({ productId }: Goods) => product.levels.find((level) => level.productId === productId);
  const isItsOwn = (goods: Goods) => levelOf(goods) !== undefined || before.includes(goods.productId);
  const isOnShelf = (goods: Goods) => isItsOwn(goods) || goods.grades.some(isItsOwn);

  const onSale = allGoods(books).filter((goods) => goods.grades.length === 0 && isItsOwn(goods));
  for (const goods of onSale) {
    const level = levelOf(goods);
    Object.assign(goods, level ? valuesOf(product, level) : { disabled: true });
    if (goods.batchId === 0) goods.categoryId = product.categoryId;
  }

  const heads = books.goods.filter(({ grades }) => grades.some(isItsOwn));
  const entries = [...new Set(onSale.map(({ batchId }) => batchId))].flatMap((batchId): Goods[] => {
    const levels = product.levels.flatMap((level) =>
      onSale.filter((goods) => goods.batchId === batchId && goods.productId === level.productId),
    );
    if (levels.length === 0) return [];
    settleStocks(levels, product.uniteStock);
    const head = heads.find((one) => one.batchId === batchId);
    return product.isGraded ? [gatherLevels(books, product, levels, head)] : levels;
  });
  const place = books.goods.findIndex(isOnShelf);
  books.goods = books.goods.filter((goods) => !isOnShelf(goods));
  books.goods.splice(place < 0 ? books.goods.length : place, 0, ...entries);
}

/** Own goods that lie in no batch are there to be sold as soon as the catalogue has them. */
export const isKeptByCategory = ({ type, saleType }: Stall, saleMethod: number): boolean =>
  saleMethod === STALL_SALE_METHOD.self_support &&
  (type === MINIMAL_EDITION ||
    saleType === STALL_SALE_TYPE.self_support_goods ||
    saleType === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods);

/** The counter has a product as it was saved. `before` names the levels that it had. */
export function publish(
  books: GoodsBooks,
  product: Product,
  { stall, now }: Pick<StallOpening, 'stall' | 'now'>,
  before: readonly number[] = [],
): void {
  if (isKeptByCategory(stall, product.saleType)) {
    for (const level of product.levels) {
      if (findGoods(books, { batchItemId: level.productId })) continue;
      const place = { batchId: 0, categoryId: product.categoryId, createTime: now };
      putOnSale(books, createGoods(product, level, place));
    }
  }
  updateShelf(books, product, before);
}

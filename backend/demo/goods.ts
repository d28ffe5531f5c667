/*
 * Builds the catalogue of a demo stall out of a short list of varieties, repeated with origins and
 * qualities until there are enough. Each place in the list gets a variety, then a batch or
 * category to belong to, then goods with their grades, and last a catalogue product. Batches are
 * opened on the way, so goods must be created in order. The counters for products and for the
 * current batch are shared by the inner functions of `createCatalogue`.
 */
import { PACK_KIND, STALL_SALE_METHOD, STALL_SALE_TYPE } from '@/core/enums';
import { num } from '@/core/num';
import { idOnSale } from '../goods/idOnSale';
import { type Product, termsOf } from '../goods/Product';
import type { Batch, Category, Goods, SplitPackUnit, Stock } from '../records';
import { createBatch } from './batches';
import { MINIMAL_EDITION, type Stall } from './people';
import { spread } from './spread';
import { unitNamed } from './units';
import { origins, specifications, type Variety, varieties } from './varieties';

// The cart files goods under the id of their category or their batch: the two must not meet (see batches.ts).
const FIRST_CATEGORY = 11;
const FIRST_PRODUCT = 20_001;

/**
 * Each goods record is created a minute before the one with the next lower number, so the first
 * are the newest.
 */
const MINUTE = 60_000;
/** Goods that are sold out and closed, beside those on sale. */
const CLOSED_GOODS = 4;

/**
 * The place of a name in this list gives the category its id, both in the list of categories and
 * on the goods.
 */
const categoryNames = Object.keys(varieties);
const kinds = Object.entries(varieties).flatMap(([categoryName, list]) =>
  list.map((variety) => ({ variety, categoryName })),
);
/** What a stall that also sells for suppliers buys itself. */
const ownCategories = ['菌菇', '葱姜蒜', '水果'];

export const SMALL_STALL_GOODS = kinds.length;
/**
 * The closed goods are taken from the places after those on sale, so they are subtracted. Any
 * further and `kindAt` would run out of specifications.
 */
export const MOST_GOODS = kinds.length * (1 + origins.length * specifications.length) - CLOSED_GOODS;

/** The goods at a place of the long list: first each variety, then each from every origin and in every quality. */
function kindAt(index: number) {
  const { variety, categoryName } = kinds[index % kinds.length];
  // With 40 kinds, index 85 would be kind 5 in round 1: the second origin with the first
  // specification. The first pass gives -1 and keeps the plain variety.
  const round = Math.floor(index / kinds.length) - 1;
  if (round < 0) return { variety, categoryName };
  const origin = origins[round % origins.length];
  const specification = specifications[Math.floor(round / origins.length)];
  const name = `${origin}${variety.name}${specification}`;
  // Grades are left to the first pass; the repeated varieties are simple goods.
  return { variety: { ...variety, name, grades: undefined, uniteStock: undefined }, categoryName };
}

/**
 * Goods for which this is false come by batch. A stall that does both keeps just its own
 * categories this way.
 */
function isKeptByCategory({ type, saleType }: Stall, categoryName: string): boolean {
  if (type === MINIMAL_EDITION || saleType === STALL_SALE_TYPE.self_support_goods) return true;
  return (
    saleType === STALL_SALE_TYPE.consignment_sale_batch_And_self_support_goods &&
    ownCategories.includes(categoryName)
  );
}

/**
 * Levels count from 1 in the order of the variety. A unit name that isn't known still makes a
 * unit, of type 1.
 */
const createUnits = ({ units = [] }: Variety): SplitPackUnit[] =>
  units.map(([unitName, factor, price], position) => ({
    key: unitNamed(unitName)?.unitKey ?? '',
    unitName,
    price,
    type: unitNamed(unitName)?.unitType ?? 1,
    level: position + 1,
    factor,
  }));

function createStock({ packKind, packWeight, left, units = [] }: Variety, index: number): Stock {
  // Loose goods have no pieces, so `left` means a weight here and a number of packs below.
  if (packKind === PACK_KIND.san_zhuang || packKind === PACK_KIND.jiao_cai) {
    return { number: 0, weight: left ?? spread(index, 400, 1900) };
  }
  const pieces = left ?? spread(index, 40, 160);
  // Stock is counted in the smallest unit: with factors 1, 10 and 5, 40 packs are 2000 pieces.
  // Without units the product is 1 and the packs count themselves.
  const smallest = units.reduce((count, [, factor]) => count * factor, 1);
  return { number: pieces * smallest, weight: pieces * packWeight };
}

/** The phone minimal edition knows nothing but a name, a price and a unit. */
const plain = ({ name, packKind, unitPrice, packWeight, photo, units }: Variety): Variety => {
  // A price per pack becomes one by weight: 90 for a pack of 20 is 4.5. A pack without a weight is
  // taken as 20, which avoids dividing by zero.
  const isPricedByWeight = packKind !== PACK_KIND.ding_zhuang && !units;
  return {
    name,
    photo,
    packKind: PACK_KIND.fei_ding_zhuang,
    packWeight: 0,
    numberUnit: '件',
    unitPrice: isPricedByWeight ? unitPrice : num.round(num.divide(unitPrice, packWeight || 20), 1),
  };
};

/**
 * Where goods belong. A head and its grades share one place.
 */
type Place = Pick<Goods, 'batchId' | 'categoryId' | 'saleType' | 'closed'>;

function createGoods(variety: Variety, index: number, place: Place, stall: Stall, now: number): Goods {
  const weighsInKilograms = stall.marketType === 1;
  // Weights are halved for kilograms and prices by weight doubled, so the sum stays: 20 at 3 and
  // 10 at 6 are both 60. Prices per pack are left alone.
  const inStallUnit = (weight: number) => (weighsInKilograms ? num.divide(weight, 2) : weight);
  const isPricedByWeight = variety.packKind !== PACK_KIND.ding_zhuang && !variety.units;
  const unitPrice = num.times(variety.unitPrice, weighsInKilograms && isPricedByWeight ? 2 : 1);
  const stock = createStock(variety, index);
  // A set stock counts as limited only if the stall keeps the goods itself; in a batch on
  // consignment it is just the amount to start with.
  const isLimited = variety.left !== undefined && place.saleType === STALL_SALE_METHOD.self_support;
  return {
    ...place,
    batchItemId: idOnSale(FIRST_PRODUCT + index, place.batchId),
    productId: FIRST_PRODUCT + index,
    productName: variety.name,
    packKind: variety.packKind,
    packWeight: inStallUnit(variety.packWeight),
    numberUnit: variety.numberUnit,
    unitList: createUnits(variety),
    unitPrice,
    tradeFee: variety.tradeFee ?? 0,
    billFee: 0,
    packFee: variety.packFee ?? 0,
    iceWeight: inStallUnit(variety.iceWeight ?? 0),
    isIncludeTrade: false,
    basketType: variety.basketType ?? 0,
    storageType: isLimited ? 2 : 1,
    warningNum: isLimited ? 10 : 0,
    calculateId: '',
    stock: { number: stock.number, weight: inStallUnit(stock.weight) },
    createTime: now - index * MINUTE,
    orderNumberType: 0,
    orderNumber: 0,
    disabled: false,
    grades: [],
    headId: 0,
    level: '',
    uniteStock: false,
  };
}

/** What the catalogue has of goods that are on sale. */
const createProduct = (goods: Goods, categoryId: number, { photo, remark = '' }: Variety): Product => ({
  id: goods.productId,
  productName: goods.productName,
  categoryId,
  saleType: goods.saleType,
  isGraded: goods.grades.length > 0,
  uniteStock: goods.uniteStock,
  showStore: true,
  pictures: photo ? [`/goods/${photo}.png`] : [],
  remark,
  levels: (goods.grades.length > 0 ? goods.grades : [goods]).map((one) => ({
    ...termsOf(one),
    productId: one.productId,
    level: one.level,
    enabled: true,
  })),
});

/**
 * Products and goods run in the same order, one for each head, with the closed ones last. Grades
 * are found inside their head.
 */
export interface Catalogue {
  categories: Category[];
  products: Product[];
  batches: Batch[];
  goods: Goods[];
}

/** What a demo stall has to sell: by batch, by category or both, as the stall keeps its goods. */
export function createCatalogue(stall: Stall, count: number, now: number): Catalogue {
  // Up to 400 goods make batches of five; 1000 make batches of 13, which keeps the number of
  // trucks near 80 at most.
  const batchSize = Math.max(5, Math.ceil(count / 80));
  const categories: Category[] = categoryNames.map((categoryName, index) => ({
    categoryId: FIRST_CATEGORY + index,
    categoryName,
  }));
  const products: Product[] = [];
  const batches: Batch[] = [];
  // Heads and grades both take a number, so product ids run ahead of the place in the list.
  let created = 0;
  let inLastBatch = 0;

  // Not a mere lookup: it may open a batch and counts the goods in it, so it is called once for
  // each head.
  const placeOf = (categoryName: string, categoryId: number, closed: boolean): Place => {
    if (isKeptByCategory(stall, categoryName)) {
      return { batchId: 0, categoryId, saleType: STALL_SALE_METHOD.self_support, closed };
    }
    let batch = batches.at(-1);
    // A change from open to closed starts a new truck even if the last has room, so that no truck
    // holds both.
    if (!batch || batch.closed !== closed || inLastBatch === batchSize) {
      batch = createBatch(stall, batches.length, now, closed);
      batches.push(batch);
      inLastBatch = 0;
    }
    inLastBatch++;
    return { batchId: batch.id, categoryId: 0, saleType: batch.saleType, closed };
  };

  const createHead = (variety: Variety, place: Place): Goods => {
    const head = createGoods(variety, created++, place, stall, now);
    if (!variety.grades) return head;
    const { uniteStock = false } = variety;
    const headId = head.productId;
    const grades = variety.grades.map((grade): Goods => {
      const goods = createGoods(grade, created++, place, stall, now);
      // A cart line tells its goods by this name alone.
      const productName = `${head.productName}${grade.name}`;
      // Grades from one heap hold the very same stock object as their head. With copies, a sale of
      // one grade would not lower the others.
      const stock = uniteStock ? head.stock : goods.stock;
      return { ...goods, productName, level: grade.name, headId, uniteStock, stock };
    });
    // Only grades from one heap have a stock at their head.
    const stock = uniteStock ? head.stock : { number: 0, weight: 0 };
    // The head takes over the terms of its first grade. Its own id serves as `headId`, which stays
    // 0 for goods without grades.
    return { ...head, ...termsOf(grades[0]), headId, uniteStock, grades, stock };
  };

  const goods = Array.from({ length: count + CLOSED_GOODS }, (_, index): Goods => {
    const { variety: sold, categoryName } = kindAt(index);
    const isMinimal = stall.type === MINIMAL_EDITION;
    // Comes before the head is created, because it also drops grades, units and fees.
    const variety = isMinimal ? plain(sold) : sold;
    const categoryId = isMinimal ? 0 : FIRST_CATEGORY + categoryNames.indexOf(categoryName);
    const head = createHead(variety, placeOf(categoryName, categoryId, index >= count));
    // The product keeps its category even where the goods are filed by batch and have category 0.
    products.push(createProduct(head, categoryId, variety));
    return head;
  });
  return { categories, products, batches, goods };
}

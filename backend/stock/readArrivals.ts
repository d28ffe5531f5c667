/*
 * Turns the submitted product list into stock-in lines, each joined with the product and levels it
 * stands for. Entries are taken in order: the product is looked up, the supplier settled, then the
 * figures are read according to the pack. Units of split packs that belong together are merged
 * into one line on the way. A single bad entry throws and so refuses the whole submission, and
 * storing the result is left to the caller.
 */
import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { idOnSale } from '../goods/idOnSale';
import type { Product, ProductLevel } from '../goods/Product';
import { nameOnSale } from '../goods/shelf';
import { badInput, declined, type JsonRecord } from '../protocol';
import type { StockIn, StockInLine } from './StockIn';

/** One goods that a submission brings, with the levels that it stands for: several share a heap. */
export interface Arrived {
  product: Product;
  /**
   * One level, or all levels of the product if they share a heap. The first one then speaks for
   * the pack of the whole heap.
   */
  levels: ProductLevel[];
  line: StockInLine;
}

export const nameOf = ({ product, levels }: Pick<Arrived, 'product' | 'levels'>): string =>
  levels.length > 1 ? product.productName : nameOnSale(product, levels[0]);

export const repeated = (one: Arrived) => declined(`${nameOf(one)}重复，请处理后再提交入库`);

/**
 * A missing figure counts as 0. The negated comparison also catches NaN, which "value < 0" would
 * let through. At most two decimals pass: 12.34 does, 12.345 doesn't equal its rounded value and
 * is refused.
 */
function figure(entry: JsonRecord, name: string): number {
  const value = Number(entry[name] ?? 0);
  if (!(value >= 0) || num.round(value, 2) !== value) throw badInput(`参数 ${name} 不正确`);
  return value;
}

/** A common heap is named by its head, everything else by its level. */
function findProduct(products: readonly Product[], { productId, headId }: JsonRecord) {
  const isNamed = (level: ProductLevel) => level.productId === Number(productId);
  // Both branches check uniteStock, so an entry made before levels were joined or separated finds
  // nothing and has to be chosen again.
  const product = products.find(({ id, uniteStock, levels }) =>
    productId === undefined ? uniteStock && id === Number(headId) : !uniteStock && levels.some(isNamed),
  );
  if (!product) throw declined('货品不存在，请重新选择');
  return { product, levels: product.uniteStock ? product.levels : product.levels.filter(isNamed) };
}

const repacked = (one: Pick<Arrived, 'product' | 'levels'>) =>
  declined(`${nameOf(one)}的包装已变更，请删除该货品后重新添加`);

function readUnit(found: Pick<Arrived, 'product' | 'levels'>, entry: JsonRecord) {
  const unitKey = String(entry.unitKey ?? '');
  // A unit that the product no longer has means that its pack was changed after the form took it.
  if (!found.levels[0].unitList.some(({ key }) => key === unitKey)) throw repacked(found);
  return {
    unitKey,
    number: figure(entry, 'purchaseNumber'),
    price: figure(entry, 'purchaseUnitPrice'),
    amount: figure(entry, 'purchaseAmount'),
  };
}

const looseKinds: readonly number[] = [PACK_KIND.san_zhuang, PACK_KIND.jiao_cai];

/**
 * Whether the goods were packed in another way when the form took them. Lines don't name their pack, but what was entered
 * for one doesn't fit every other.
 */
function isOfOtherPack({ packKind, packWeight }: ProductLevel, entry: JsonRecord): boolean {
  const [number, weight] = [Number(entry.purchaseNumber ?? 0), Number(entry.purchaseWeight ?? 0)];
  // Only goods that aren't split now get here, so a unit key shows that they were split when
  // entered.
  if (entry.unitKey) return true;
  // A weight may be left out, but if given it has to fit: 4 packs of 2.5 go with 10 or 0, not with
  // 9.
  if (packKind === PACK_KIND.ding_zhuang) return weight > 0 && weight !== num.times(number, packWeight);
  return looseKinds.includes(packKind) && number > 0;
}

/** Pieces and weight as stock counts them. */
function readQuantity(found: Pick<Arrived, 'product' | 'levels'>, entry: JsonRecord) {
  const [level] = found.levels;
  if (isOfOtherPack(level, entry)) throw repacked(found);
  const { packKind, packWeight } = level;
  const number = looseKinds.includes(packKind) ? 0 : figure(entry, 'purchaseNumber');
  // For fixed packs the weight is always worked out from the number, so 4 packs of 2.5 are stored
  // with 10 even if none was sent.
  const weight =
    packKind === PACK_KIND.ding_zhuang ? num.times(number, packWeight) : figure(entry, 'purchaseWeight');
  return { number, weight };
}

/** What a submission brings: one line for each goods, with all units of split packs. */
export function readArrivals(
  call: Call,
  batchSupplier: number | undefined,
  earlier: StockIn | undefined,
): Arrived[] {
  const { productList } = call.body;
  if (!Array.isArray(productList) || productList.length === 0) throw declined('请添加货品');
  const { products, suppliers } = booksOf(call);
  const inBatch = batchSupplier !== undefined;
  // Whoever was deleted since has brought his goods all the same.
  const isKnown = (id: number) =>
    id === 0 ||
    suppliers.get(id)?.isDeleted === false ||
    earlier?.lines.some((line) => line.supplierId === id);
  const arrived: Arrived[] = [];
  for (const entry of productList as JsonRecord[]) {
    const found = findProduct(products, entry);
    const [level] = found.levels;
    // In a batch the supplier of the entry is ignored. The test is for undefined, so a batch
    // supplier of 0 still counts as a batch.
    const supplierId = inBatch ? batchSupplier : Number(entry.supplierId ?? 0);
    if (!isKnown(supplierId)) throw declined('货主不存在，请重新选择');
    const batchItemId = idOnSale(
      found.product.uniteStock ? found.product.id : level.productId,
      inBatch ? 1 : 0,
    );
    // Only split packs are merged. Other goods that are listed twice stay two lines, which lets
    // them come in at different prices.
    const isSplit = level.packKind === PACK_KIND.chai_bao;
    const known =
      isSplit &&
      arrived.find(({ line }) => line.batchItemId === batchItemId && line.supplierId === supplierId);
    if (known) {
      const unit = readUnit(known, entry);
      // The same unit twice for one goods and supplier is refused rather than added up.
      if (known.line.units.some(({ unitKey }) => unitKey === unit.unitKey)) throw repeated(known);
      known.line.units.push(unit);
      // The amount of the line follows its units: 30 and then 12.5 make 42.5. Remark and
      // purchaseUnitType stay those of the first entry.
      known.line.amount = sumOf(known.line.units, ({ amount }) => amount);
      continue;
    }
    // A split pack leaves number, weight and price of the line at 0, since its quantities and
    // prices live in the units.
    arrived.push({
      ...found,
      line: {
        batchItemId,
        supplierId,
        ...(isSplit
          ? { number: 0, weight: 0, price: 0 }
          : { ...readQuantity(found, entry), price: figure(entry, 'purchaseUnitPrice') }),
        amount: figure(entry, 'purchaseAmount'),
        purchaseUnitType: Number(entry.purchaseUnitType ?? 0),
        units: isSplit ? [readUnit(found, entry)] : [],
        remark: String(entry.remark ?? ''),
      },
    });
  }
  return arrived;
}

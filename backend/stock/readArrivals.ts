import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import { booksOf, type Call } from '../call';
import { sumOf } from '../common/sumOf';
import { idOnSale } from '../goods/idOnSale';
import type { Product, ProductLevel } from '../goods/Product';
import { nameOnSale } from '../goods/shelf';
import { badInput, declined, type JsonRecord } from '../protocol';
import type { StockInLine } from './StockIn';

/** One goods that a submission brings, with the levels that it stands for: several share a heap. */
export interface Arrived {
  product: Product;
  levels: ProductLevel[];
  line: StockInLine;
}

export const nameOf = ({ product, levels }: Arrived): string =>
  levels.length > 1 ? product.productName : nameOnSale(product, levels[0]);

function figure(entry: JsonRecord, name: string): number {
  const value = Number(entry[name] ?? 0);
  if (!(value >= 0) || num.round(value, 2) !== value) throw badInput(`参数 ${name} 不正确`);
  return value;
}

/** A common heap is named by its head, everything else by its level. */
function findProduct(products: readonly Product[], { productId, headId }: JsonRecord) {
  const isNamed = (level: ProductLevel) => level.productId === Number(productId);
  const product = products.find(({ id, uniteStock, levels }) =>
    productId === undefined ? uniteStock && id === Number(headId) : !uniteStock && levels.some(isNamed),
  );
  if (!product) throw declined('货品不存在，请重新选择');
  return { product, levels: product.uniteStock ? product.levels : product.levels.filter(isNamed) };
}

function readUnit({ levels: [{ unitList }] }: Pick<Arrived, 'levels'>, entry: JsonRecord) {
  const unitKey = String(entry.unitKey ?? '');
  if (!unitList.some(({ key }) => key === unitKey)) throw declined('货品单位已变更，请重新选择货品');
  return {
    unitKey,
    number: figure(entry, 'purchaseNumber'),
    price: figure(entry, 'purchaseUnitPrice'),
    amount: figure(entry, 'purchaseAmount'),
  };
}

const looseKinds: readonly number[] = [PACK_KIND.san_zhuang, PACK_KIND.jiao_cai];

/** Pieces and weight as stock counts them, whatever else the form has sent. */
function readQuantity({ packKind, packWeight }: ProductLevel, entry: JsonRecord) {
  const number = looseKinds.includes(packKind) ? 0 : figure(entry, 'purchaseNumber');
  const weight =
    packKind === PACK_KIND.ding_zhuang ? num.times(number, packWeight) : figure(entry, 'purchaseWeight');
  return { number, weight };
}

/** What a submission brings: one line for each goods, with all units of split packs. */
export function readArrivals(call: Call, batchSupplier: number | undefined): Arrived[] {
  const { productList } = call.body;
  if (!Array.isArray(productList) || productList.length === 0) throw declined('请添加货品');
  const { products, suppliers } = booksOf(call);
  const inBatch = batchSupplier !== undefined;
  const arrived = new Map<string, Arrived>();
  for (const entry of productList as JsonRecord[]) {
    const found = findProduct(products, entry);
    const [level] = found.levels;
    const supplierId = inBatch ? batchSupplier : Number(entry.supplierId ?? 0);
    if (supplierId !== 0 && suppliers.get(supplierId)?.isDeleted !== false)
      throw declined('货主不存在，请重新选择');
    const isSplit = level.packKind === PACK_KIND.chai_bao;
    // The same goods may have come at two prices, but not in a batch: there they are one goods on sale.
    const price = inBatch || isSplit ? 0 : figure(entry, 'purchaseUnitPrice');
    const key = [found.product.id, level.productId, supplierId, price].join();
    const known = arrived.get(key);
    if (known) {
      const unit = isSplit ? readUnit(known, entry) : undefined;
      if (!unit || known.line.units.some(({ unitKey }) => unitKey === unit.unitKey)) {
        throw declined(`${nameOf(known)}重复，请处理后再提交入库`);
      }
      known.line.units.push(unit);
      known.line.amount = sumOf(known.line.units, ({ amount }) => amount);
      continue;
    }
    const units = isSplit ? [readUnit(found, entry)] : [];
    arrived.set(key, {
      ...found,
      line: {
        batchItemId: idOnSale(found.product.uniteStock ? found.product.id : level.productId, inBatch ? 1 : 0),
        supplierId,
        ...(isSplit
          ? { number: 0, weight: 0, price: 0 }
          : { ...readQuantity(level, entry), price: figure(entry, 'purchaseUnitPrice') }),
        amount: figure(entry, 'purchaseAmount'),
        purchaseUnitType: Number(entry.purchaseUnitType ?? 0),
        units,
        remark: String(entry.remark ?? ''),
      },
    });
  }
  return [...arrived.values()];
}

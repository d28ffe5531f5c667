import type { ProductVO } from '@/business/goods/models';
import { isDisabled } from '@/core/goodsState';
import type { StockInGoodsItem } from '../models';
import { goodsIdOf } from '../stockIn/stockInRows';

/** Goods by their id, in the order in which they were picked. */
export type PickedGoods = ReadonlyMap<number, StockInGoodsItem>;

const idOf = (goods: StockInGoodsItem): number => goodsIdOf(goods) ?? 0;

export const startWith = (rows: readonly StockInGoodsItem[]): PickedGoods =>
  new Map(rows.map((row) => [idOf(row), row]));

/** Goods that are picked again keep their figures and become the last ones. */
export function pick(picked: PickedGoods, goods: StockInGoodsItem): PickedGoods {
  const next = new Map(picked);
  const known = next.get(idOf(goods));
  next.delete(idOf(goods));
  return next.set(idOf(goods), known ? { ...known, productStatus: 1 } : goods);
}

/** Of these something has been sold or counted since they came in: they stay. */
export const isLocked = (goods: StockInGoodsItem | undefined): boolean => goods?.stockModifyFlag === true;

export function drop(picked: PickedGoods, goods: StockInGoodsItem): PickedGoods {
  if (isLocked(picked.get(idOf(goods)))) return picked;
  const next = new Map(picked);
  next.delete(idOf(goods));
  return next;
}

/** Goods of the catalogue, of which nothing has come in yet. What they are sold for isn't what they cost. */
export function takeCatalogueGoods(goods: ProductVO): StockInGoodsItem {
  const { headId, uniteStock, productName, level, categoryId, productStatus, unitList } = goods;
  const { packKind, packWeight, numberUnit, weightUnit, basketName, basketType } = goods;
  return {
    productId: idOf(goods),
    headId,
    uniteStock,
    productName,
    level,
    categoryId,
    productStatus,
    packKind,
    packWeight,
    numberUnit,
    weightUnit,
    basketName,
    basketType,
    unitList: unitList?.map(({ level: place, key, factor, type, unitName }) => ({
      level: place,
      key,
      factor,
      type,
      unitName,
      price: 0,
      stock: 0,
    })),
  };
}

/** Disabled goods of a batch come along, but can't be seen here. */
export const shownGoods = (picked: PickedGoods): StockInGoodsItem[] =>
  [...picked.values()].filter((goods) => !isDisabled(goods));

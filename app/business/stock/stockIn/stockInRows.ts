import type { SupplierChoice } from '@/core/api/supplierApi';
import { PACK_KIND } from '@/core/enums';
import { isDisabled, isStopped } from '@/core/goodsState';
import { num } from '@/core/num';
import { NO_SUPPLIER, type StockInGoodsItem, type SupplierRef } from '../models';
import type { LastGoods } from '../requests';
import { withAmount } from './purchaseAmounts';
import { byLevel } from './splitPacks';

// The goods of a stock-in while it is entered.

export const isSplitPack = ({ packKind }: StockInGoodsItem): boolean => packKind === PACK_KIND.chai_bao;

export const goodsIdOf = ({ productId, id }: StockInGoodsItem): number | undefined => productId || id;

export const supplierOf = ({ selectedSupplier }: StockInGoodsItem): SupplierRef =>
  selectedSupplier ?? NO_SUPPLIER;

/** Rows as a form holds them, wherever they come from. */
export function takeRows(rows: readonly StockInGoodsItem[]): StockInGoodsItem[] {
  return rows.map((row) => {
    const {
      purchaseNumber = 0,
      purchaseWeight = 0,
      purchaseUnitPrice = 0,
      packKind,
      packWeight,
      unitList,
    } = row;
    return {
      ...row,
      purchaseNumber,
      purchaseWeight:
        packKind === PACK_KIND.ding_zhuang ? num.times(packWeight, purchaseNumber) : purchaseWeight,
      purchaseUnitPrice,
      ...(isSplitPack(row) && {
        unitList: byLevel(unitList ?? []).map((unit) => ({ ...unit, noNeedZeroPrice: true })),
      }),
    };
  });
}

/** What a supplier brought last, to be brought again: as much as is left of it, if the stall wants that. */
export function takeLastGoods(rows: readonly LastGoods[], withStock: boolean): StockInGoodsItem[] {
  const left = (quantity: LastGoods['stockNumber']) => (num.lessOrEqualZero(quantity) ? 0 : quantity);
  const filled = rows.map(({ stockNumber, stockWeight, ...row }): StockInGoodsItem => {
    if (isSplitPack(row)) {
      // What the catalogue sells them for isn't what they cost.
      const costs = { price: 0, purchaseAmount: 0 };
      return {
        ...row,
        unitList: row.unitList?.map((unit) => ({ ...unit, ...costs, stock: left(unit.stock) })),
      };
    }
    if (!withStock) return row;
    // The amount of last time was for another quantity.
    return withAmount({ ...row, purchaseNumber: left(stockNumber), purchaseWeight: left(stockWeight) });
  });
  return takeRows(filled);
}

/** The same rows unless a supplier has got another name. */
export function renameSuppliers(
  rows: readonly StockInGoodsItem[],
  suppliers: readonly SupplierChoice[],
): readonly StockInGoodsItem[] {
  const names = new Map(suppliers.map(({ id, name }) => [Number(id), name]));
  const newNameOf = (row: StockInGoodsItem) => {
    const { personId, name } = supplierOf(row);
    const known = personId > 0 ? names.get(personId) : undefined;
    return known === name ? undefined : known;
  };
  if (!rows.some(newNameOf)) return rows;
  return rows.map((row) => {
    const name = newNameOf(row);
    return name ? { ...row, selectedSupplier: { ...supplierOf(row), name } } : row;
  });
}

/** Neither stopped here nor disabled. */
const isSortable = (row: StockInGoodsItem): boolean => !isStopped(row) && !isDisabled(row);

/** The order names the former places of the rows that can be sorted; the others follow them. */
export function sortRows(rows: readonly StockInGoodsItem[], order: readonly number[]): StockInGoodsItem[] {
  const sortable = rows.filter(isSortable);
  const sorted = order.flatMap((place) => sortable[place] ?? []);
  return [...sorted, ...rows.filter((row) => !sorted.includes(row))];
}

/**
 * Rows that bring the same goods of the same supplier, at the same price. Who sees no prices can't tell that of two
 * stored rows.
 */
export function findRepeated(
  rows: readonly StockInGoodsItem[],
  showsCosts: boolean,
): ReadonlySet<StockInGoodsItem> {
  const isStored = ({ id }: StockInGoodsItem) => id !== undefined;
  const keyOf = (row: StockInGoodsItem) =>
    [
      goodsIdOf(row),
      supplierOf(row).personId,
      isSplitPack(row) ? '' : num.plus(row.purchaseUnitPrice, 0),
    ].join();
  const known = new Map<string, StockInGoodsItem>();
  const repeated = new Set<StockInGoodsItem>();
  for (const row of rows) {
    const key = keyOf(row);
    const first = known.get(key);
    if (!first) known.set(key, row);
    else if (showsCosts || !isStored(first) || !isStored(row)) repeated.add(first).add(row);
  }
  return repeated;
}

/*
 * Turns rows of the goods catalogue into flat goods models with one name for each value. Each row
 * goes through createGoodsModel, which picks between fields that come under two names, fills in
 * missing fees and has the row's main units mapped in their turn. Goods and units share the same
 * generic list helper, so a missing list ends as an empty array in both cases. Nothing is
 * remembered between calls.
 */
import type { CashGoods, CashGoodsUnit, GoodsStock } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { num, type Operand } from '@/core/num';

export type { GoodsEditItemModel } from '../cart/state';

export type StockModel = GoodsStock;

export interface UnitModel {
  key: 'unitKey';
  /** The unit's key. */
  value: Id;
  unit: string;
  price: number;
}

type SharedField =
  | 'batchId'
  | 'batchItemId'
  | 'carNo'
  | 'supplierName'
  | 'packKind'
  | 'packWeight'
  | 'unitPrice'
  | 'tradeFee'
  | 'billFee'
  | 'packFee'
  | 'isIncludeTrade'
  | 'basketType'
  | 'basketName'
  | 'basketUnitPrice';

/** Goods as the catalogue lists them. */
export interface CatalogueRow extends Partial<Pick<CashGoods, SharedField>> {
  id?: Id;
  batchCarNo?: Maybe<Id>;
  // The name and the pack kind, each under one of two names.
  goodsAttrName?: Maybe<string>;
  attrName?: Maybe<string>;
  goodsKindType?: Operand;
  productNumberUnit?: Maybe<string>;
  productWeightUnit?: Maybe<string>;
  saled?: unknown;
  selected?: boolean;
  status?: Operand;
  basketCount?: Operand;
  multiUnitMap?: Maybe<{ mainUnit?: Maybe<CashGoodsUnit[]> }>;
}

export interface GoodsModel
  extends Omit<
    CatalogueRow,
    'batchCarNo' | 'carNo' | 'goodsAttrName' | 'packKind' | 'batchItemId' | 'supplierName' | 'multiUnitMap'
  > {
  batchNumber?: Maybe<Id>;
  /** The supplier and the number of the batch's truck. */
  batchDesc: string;
  /**
   * The very row the model was made from, not a copy, so a change to the row shows here too. It
   * still has the fields that the model drops, such as multiUnitMap.
   */
  stock: CatalogueRow;
  units?: (UnitModel | Record<string, never>)[];
}

type Mapped<Model> = Model | Record<string, never>;

/**
 * A row for which the map gives null or undefined becomes an empty object instead of being left
 * out, so a mapped list keeps the length and the order of its source.
 */
export const createDataModelWithData = <Row, Model>(
  data: Row,
  map: (row: Row) => Model | null | undefined,
): Mapped<Model> => map(data) ?? {};

/** Anything that is no list gives an empty one. */
export const createDataModelListWithDataList = <Row, Model>(
  list: readonly Row[] | null | undefined,
  map: (row: Row) => Model | null | undefined,
): Mapped<Model>[] => (Array.isArray(list) ? list.map((row) => createDataModelWithData(row, map)) : []);

/**
 * A missing price counts as 0, and a price that comes as text becomes a number: '2.5' gives 2.5.
 */
export const createUnitModelListWithDataList = (list?: readonly CashGoodsUnit[] | null) =>
  createDataModelListWithDataList(
    list,
    ({ key, unitName, price }): UnitModel => ({
      key: 'unitKey',
      value: key,
      unit: unitName,
      price: Number(price ?? 0),
    }),
  );

function createGoodsModel(row: CatalogueRow): GoodsModel {
  // With || an empty or zero batchCarNo gives way to carNo as well; the fees below use ?? and are
  // replaced only when null or undefined.
  const batchNumber = row.batchCarNo || row.carNo;
  // Without units, or with an empty list of them, the model gets no `units` key at all.
  const units = row.multiUnitMap?.mainUnit;
  // The blank in batchDesc stays even when a part is missing: with neither supplier nor number it
  // is ' ', not an empty text.
  return {
    batchId: row.batchId,
    batchNumber,
    attrName: row.goodsAttrName || row.attrName,
    goodsKindType: row.goodsKindType || row.packKind,
    id: row.batchItemId || row.id,
    productNumberUnit: row.productNumberUnit,
    productWeightUnit: row.productWeightUnit,
    saled: row.saled,
    selected: row.selected,
    status: row.status,
    unitPrice: row.unitPrice,
    tradeFee: row.tradeFee ?? 0,
    billFee: row.billFee ?? 0,
    packFee: row.packFee ?? 0,
    basketCount: row.basketCount ?? 0,
    basketUnitPrice: row.basketUnitPrice ?? 0,
    packWeight: row.packWeight ?? 0,
    isIncludeTrade: row.isIncludeTrade ?? false,
    basketType: row.basketType,
    basketName: row.basketName ?? '',
    batchDesc: `${row.supplierName ?? ''} ${batchNumber ? num.fillAtLeast4Number(batchNumber) : ''}`,
    stock: row,
    ...(units?.length ? { units: createUnitModelListWithDataList(units) } : undefined),
  };
}

export const createGoodsModelListWithDataList = (list?: readonly CatalogueRow[] | null) =>
  createDataModelListWithDataList(list, createGoodsModel);

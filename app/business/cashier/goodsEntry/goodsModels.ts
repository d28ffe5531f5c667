import { apiService } from '../../../core/api/apiService';
import type { ReturnCost } from '../../../core/api/cashierApi';
import { num, type Operand } from '../../../core/num';
import type { ChosenUnit, EnteredGoods, StockRecord } from '../cart/goodsInputItems';
import type { GoodsRecord } from '../cart/ShopDataHandle';

export type { GoodsEditItemModel } from '../cart/state';

type Id = number | string;

/** Goods as the cashier's lists give them, or a line of the cart. */
export interface EntryGoods extends GoodsRecord, EnteredGoods {
  packWeight?: Operand;
  unitName?: string | null;
  unitList?: readonly { key: Id; unitName: string }[] | null;
  supplierName?: string | null;
  carNo?: Id | null;
  /** The sale rule of the goods. */
  calculateId?: Id | null;
  saleType?: number | null;
  basketName?: string | null;
}

export type EntryUnit = ChosenUnit;

/** What the goods cost at the last stock-in; empty until it is known. */
export type ReturnCostRecord = Partial<ReturnCost>;

export type StockModel = StockRecord;

export interface UnitModel {
  key: 'unitKey';
  /** The unit's key. */
  value: Id;
  unit: string;
  price: number;
}

interface UnitRow {
  key: Id;
  unitName: string;
  price: number;
}

/** Goods as the catalogue lists them. */
export interface CatalogueRow {
  batchId?: Id;
  batchCarNo?: Id;
  carNo?: Id;
  goodsAttrName?: string;
  attrName?: string;
  goodsKindType?: number;
  packKind?: number;
  batchItemId?: Id;
  id?: Id;
  productNumberUnit?: string;
  productWeightUnit?: string;
  saled?: unknown;
  selected?: boolean;
  status?: number;
  unitPrice?: number;
  tradeFee?: number;
  billFee?: number;
  packFee?: number;
  basketCount?: number;
  basketUnitPrice?: number;
  packWeight?: number;
  isIncludeTrade?: boolean;
  basketType?: number;
  basketName?: string;
  supplierName?: string;
  multiUnitMap?: { mainUnit?: UnitRow[] };
}

export interface GoodsModel
  extends Omit<
    CatalogueRow,
    'batchCarNo' | 'carNo' | 'goodsAttrName' | 'packKind' | 'batchItemId' | 'supplierName' | 'multiUnitMap'
  > {
  batchNumber?: Id;
  /** The supplier and the number of the batch's truck. */
  batchDesc: string;
  stock: CatalogueRow;
  units?: (UnitModel | Record<string, never>)[];
}

/** The stock of goods; empty when the backend knows none, null when it didn't answer. */
export async function fetchGoodsStockInfoWithBatchIDAndBatchItemID(
  batchId: Id,
  batchItemId: Id,
): Promise<StockModel | null> {
  const result = await apiService.getProductStockInfo(batchId, batchItemId);
  return result.code === 200 ? (result.data?.[0] ?? {}) : null;
}

type Mapped<Model> = Model | Record<string, never>;

export const createDataModelWithData = <Row, Model>(
  data: Row,
  map: (row: Row) => Model | null | undefined,
): Mapped<Model> => map(data) ?? {};

/** Anything that is no list gives an empty one. */
export const createDataModelListWithDataList = <Row, Model>(
  list: readonly Row[] | null | undefined,
  map: (row: Row) => Model | null | undefined,
): Mapped<Model>[] => (Array.isArray(list) ? list.map((row) => createDataModelWithData(row, map)) : []);

export const createUnitModelListWithDataList = (list?: readonly UnitRow[] | null) =>
  createDataModelListWithDataList(
    list,
    ({ key, unitName, price }): UnitModel => ({ key: 'unitKey', value: key, unit: unitName, price }),
  );

function createGoodsModel(row: CatalogueRow): GoodsModel {
  const batchNumber = row.batchCarNo || row.carNo;
  const units = row.multiUnitMap?.mainUnit;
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

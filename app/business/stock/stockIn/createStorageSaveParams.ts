import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import { num, type Operand } from '@/core/num';
import {
  type BatchFeeEntry,
  CAPITATION_WAY,
  type CapitationWay,
  type StockInGoodsItem,
  type StorageGoodsEntry,
  type StorageSaveParams,
} from '../models';
import { goodsIdOf, isSplitPack, supplierOf } from './stockInRows';

/** What both forms hold. */
export interface StockInEntry {
  goods: readonly StockInGoodsItem[];
  fees: readonly BatchFeeEntry[];
  capitationWay: CapitationWay;
  remark: string;
  /** In milliseconds; missing for now. */
  createTime?: number;
}

/** The supplier's truck, if it is one. */
export interface BatchEntry {
  supplierId: number;
  carNo: number;
  plateNumber: string;
  /** The supplier is paid for what is sold: nothing was bought. */
  isConsignment: boolean;
}

/** A field may be empty. */
const numberOf = (figure: Operand): number => num.plus(figure, 0);

function nameGoods(row: StockInGoodsItem, isBatch: boolean): Pick<StorageGoodsEntry, 'productId' | 'headId'> {
  const { headId, uniteStock } = row;
  const sharesStock = Boolean(headId) && uniteStock === true;
  return {
    ...(!sharesStock && { productId: goodsIdOf(row) }),
    ...(headId && (sharesStock || isBatch) && { headId }),
  };
}

function createEntries(row: StockInGoodsItem, batch: BatchEntry | undefined): StorageGoodsEntry[] {
  const cost = (figure: Operand) => (batch?.isConsignment ? 0 : numberOf(figure));
  const { purchaseUnitType, unitList } = row;
  const isSplit = isSplitPack(row);
  const remark = row.remark ?? '';
  const common = {
    ...nameGoods(row, batch !== undefined),
    ...(batch
      ? typeof purchaseUnitType === 'number' && { purchaseUnitType }
      : { purchaseUnitType: isSplit ? 0 : (purchaseUnitType ?? 0), supplierId: supplierOf(row).personId }),
  };
  if (!isSplit) {
    return [
      {
        ...common,
        purchaseNumber: numberOf(row.purchaseNumber),
        purchaseWeight: numberOf(row.purchaseWeight),
        purchaseUnitPrice: cost(row.purchaseUnitPrice),
        purchaseAmount: cost(row.purchaseAmount),
        remark,
      },
    ];
  }
  return (unitList ?? []).map(({ key, stock, price, purchaseAmount }, place) => ({
    ...common,
    purchaseNumber: numberOf(stock),
    purchaseWeight: 0,
    purchaseUnitPrice: cost(price),
    purchaseAmount: cost(purchaseAmount),
    unitKey: key,
    remark: place === 0 ? remark : '',
  }));
}

/** What books a stock-in; with a `uuid`, what changes that one. */
export function createStorageSaveParams(
  { goods, fees, capitationWay, remark, createTime }: StockInEntry,
  { batch, uuid }: { batch?: BatchEntry; uuid?: string },
): StorageSaveParams {
  // A new batch on consignment shows no fees: those that are left were entered while it was to be the stall's own.
  const shownFees = batch?.isConsignment && !uuid ? [] : fees;
  const record = {
    capitationWay: batch?.isConsignment ? CAPITATION_WAY.none : capitationWay,
    productList: goods.flatMap((row) => createEntries(row, batch)),
    financeList: shownFees.map(({ updateFlag, ...fee }) =>
      uuid ? { ...fee, id: fee.id || 0, ...(updateFlag !== undefined && { updateFlag }) } : fee,
    ),
    remark,
    ...(createTime !== undefined && { createTime }),
    ...(uuid && { uuid }),
  };
  if (!batch) return { ...record, managerType: STALL_SALE_MANAGE_TYPE.sale_goods };
  const { supplierId, carNo, plateNumber } = batch;
  return { ...record, managerType: STALL_SALE_MANAGE_TYPE.sale_batch, supplierId, carNo, plateNumber };
}

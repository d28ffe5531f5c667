import { STALL_SALE_METHOD, type StallSaleMethod } from '@/core/enums';
import { num } from '@/core/num';
import { readTime } from '@/core/readTime';
import { getStallSaleMethod, getStallSaleMethodByBatchSaleType } from '@/core/saleType';
import { CAPITATION_WAY, type CapitationWay, type StorageDetail } from '../models';
import type { BatchEntry, StockInEntry } from './createStorageSaveParams';
import { takeFees } from './stockInFees';
import { takeRows } from './stockInRows';

const { self_support, mixed } = STALL_SALE_METHOD;

/** A stock-in as its form holds it. */
export interface EnteredStockIn extends StockInEntry {
  /** Of a supplier's truck. */
  batch?: BatchEntry & { supplierName: string };
}

export const readCapitationWay = (way: unknown): CapitationWay | undefined =>
  Object.values(CAPITATION_WAY).find((known) => known === Number(way));

/** How the goods of a batch belong to the stall. One that isn't stored yet is as the stall's goods are. */
export const saleMethodOf = (batch: Pick<StorageDetail, 'batchSaleType'> | undefined): StallSaleMethod =>
  getStallSaleMethodByBatchSaleType(batch?.batchSaleType) ?? getStallSaleMethod() ?? mixed;

/** What a form begins with that changes a stock-in. */
export const readStockIn = (stored: StorageDetail, isBatch: boolean): EnteredStockIn => ({
  goods: takeRows(stored.productList ?? []),
  fees: takeFees(stored.financeList ?? []),
  // Its fees aren't spread if it says nothing of it.
  capitationWay: readCapitationWay(stored.capitationWay) ?? CAPITATION_WAY.none,
  remark: stored.remark ?? '',
  // Stays to the second: by it the latest goods are known, and what was sold since.
  createTime: readTime(stored.createTime)?.valueOf(),
  ...(isBatch && {
    batch: {
      supplierId: Number(stored.supplierId),
      supplierName: stored.supplierName ?? '',
      carNo: num.plus(stored.carNo, 0),
      plateNumber: stored.plateNumber ?? '',
      isConsignment: saleMethodOf(stored) !== self_support,
    },
  }),
});

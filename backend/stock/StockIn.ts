import type { BatchFeeEntry, CapitationWay } from '@/business/stock/models';
import type { STALL_SALE_MANAGE_TYPE } from '@/core/enums';

/** Split packs that came in by one of their units. */
export interface StockInUnit {
  unitKey: string;
  number: number;
  price: number;
  amount: number;
}

/** One goods of a stock-in. Grades with one stock are one line, which names their head. */
export interface StockInLine {
  /** With the batch, it names the goods. */
  batchItemId: number;
  /** 0 for none. */
  supplierId: number;
  number: number;
  weight: number;
  /** 0 on consignment: the supplier is paid for what was sold. */
  price: number;
  amount: number;
  /** What the price is for, a `PURCHASE_UNIT`. */
  purchaseUnitType: number;
  /** Of split packs alone, whose own `number`, `weight` and `price` are 0. */
  units: StockInUnit[];
  remark: string;
}

/** Goods that came in: a supplier's truck, or goods of the stall's own. */
export interface StockIn {
  /** The batch's own, if it is one. */
  uuid: string;
  managerType: (typeof STALL_SALE_MANAGE_TYPE)['sale_batch' | 'sale_goods'];
  /** 0 for none. */
  batchId: number;
  createTime: number;
  createUid: number;
  remark: string;
  /** How the fees are spread over the goods. */
  capitationWay: CapitationWay;
  fees: BatchFeeEntry[];
  /** The one that it was written under last. */
  token: string;
  lines: StockInLine[];
}

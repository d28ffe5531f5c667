import type { BasketPrintData } from '@/core/api/printRecords';
import type { AppDispatch } from '@/core/store/types';
import type { ToastType } from '@/core/ToastType';

export type Amount = number | string;

/** How a transaction ended. Each kind fills in what it has. */
export interface PicShareParams {
  /** What was paid, put on credit, repaid or returned. */
  amount?: Amount;
  orderSaleAmount?: Amount;
  /** Granted with a repayment. */
  discountAmount?: Amount;
  orderNo?: Amount;
  payStatus?: Amount;
  buyerUid?: number;
  buyerName?: string;
  /** Of a repayment. */
  uuid?: string;
  /** The record of a basket collection. */
  data?: BasketPrintData;
  /** When historical credit was given, in milliseconds. */
  orderCreateTime?: number;
  /** With it, a stall without a name is asked for one before it shares. */
  dispatch?: AppDispatch;
}

/** Tells the user how a transaction ended. The page that opens the pay screen hands one over. */
export type ShowResult = (type: ToastType, params: PicShareParams) => void;

import type { ToastType } from '../../../../core/ToastType';

type Amount = number | string;

/** How a transaction ended. Each kind fills in what it has. */
export interface PicShareParams {
  /** What was paid, put on credit, repaid or returned. */
  amount?: Amount;
  orderSaleAmount?: Amount;
  discountAmount?: Amount;
  orderNo?: Amount;
  payStatus?: Amount;
  buyerUid?: number;
  buyerName?: string;
  /** Of a repayment. */
  uuid?: string;
  /** The record of a basket collection. */
  data?: object;
}

/** Tells the user how a transaction ended. The page that opens the pay screen hands one over. */
export type ShowResult = (type: ToastType, params: PicShareParams) => void;

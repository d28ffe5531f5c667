import type { CreditBasketItem, PayMethodAmount } from '@/core/api/orderApi';
import type { Id } from '@/core/api/types';
import type { CashType } from '@/core/CashType';

export type { CreditBasketItem, PayMethodAmount, PaymentRecord } from '@/core/api/orderApi';

/** Typed amounts stay the texts that they are ("60." too); sums are numbers. */
export type Amount = number | string;

/** What the pay screen settles. */
export const OperatorType = { order: 1, repayment: 2, returnGood: 3 } as const;
export type OperatorType = (typeof OperatorType)[keyof typeof OperatorType];

/** The pay method under which a deduction from the buyer's prepaid balance is sent. */
export const PRESTORE_PAY_METHOD = 12;

/** What orders and repayments have in common: money comes in, and several things lower what is due. */
export interface PaymentAmounts {
  /** The pay method chosen on the screen. */
  payMethod: number;
  /** What is paid by each method. The deduction from the prepaid balance isn't among them. */
  payMethodAmountList: PayMethodAmount[];
  /** Received now (实收); below zero the buyer gets money back. */
  amount: number;
  /** Whether the amount may be typed. */
  amountCanChange: boolean;
  /** Due after all that changes it. */
  orderDynamicShowAmount: number;
  /** Stays owed afterwards (下欠, 赊欠). */
  oweAmount: number;
  discountAmount: Amount;
  /** The baskets of the buyer's account, with the counts and prices of those that come back now. */
  buyerCreditBasketList: CreditBasketItem[];
  /** What the baskets take off (收筐抵扣). */
  collectBasketAmount: number;
  /** Taken from the prepaid balance (预存抵扣). */
  prestoreAmountDeduct: Amount;
  /** More is paid than is due. */
  warning: boolean;
  /** The discount is higher than what it lowers. */
  discountWarning: boolean;
  prestoreWarning: boolean;
  prestoreWarningTip: string;
  /** The back-dated time as the picker gives it, such as 24年05月06日13时. */
  replenishCreateTime: string | null;
}

/** A counter sale, a memo order that is paid, or an order change. */
export interface OrderModel extends PaymentAmounts {
  operatorType: typeof OperatorType.order;
  /** The order before anything changes what is due (应收). */
  orderOriginalAmount: number;
  /** 多收. An order has a discount or an extra charge, never both. */
  overchargeAmount: Amount;
  /** Whether the field of both edits the discount. */
  isDiscount: boolean;
  /** The counts and prices with which a newly loaded basket account starts. */
  modifyBasketRecordVOS: CreditBasketItem[];
  /** Paid already on the order that is changed (已付). */
  modifyPaymentAmount: number;
}

export interface RepaymentModel extends PaymentAmounts {
  operatorType: typeof OperatorType.repayment;
  /** The credit that is repaid (应收). */
  totalRepayAmount: number;
  /** Only when chosen orders are repaid. */
  orderNoList?: string[];
  remark: string;
}

export interface ReturnModel {
  operatorType: typeof OperatorType.returnGood;
  payMethod: number;
  /** The value of the goods (应退). */
  amount: number;
  /** Until then a buyer who owes would be paid out: nothing can be settled. */
  isDebtKnown: boolean;
  /** The part that lowers what the buyer owes (抵扣赊欠). */
  dikou: number;
  /** The part that is paid out (实退). */
  shitui: number;
  orderNo: Id;
  /** The order that the goods came from. */
  returnOrderNo?: string;
}

export type GatheringModel = OrderModel | RepaymentModel | ReturnModel;

/** The checkout of an order. What isn't sent comes back with the result. */
export interface CashierParams {
  /** All of it is put on credit, or what the baskets are worth beyond the order is kept for the buyer. */
  isCredit: boolean;
  /** The order that is changed; none for a new one. */
  orderNo?: Id;
  /** The one order that is paid. */
  orderNoList: Id[];
  type?: CashType;
  speechAmount: number;
  oweAmount?: number;
  buyerUid: number;
  buyerName: string;
  discountAmount: Amount;
  overchargeAmount: Amount;
  payMethodAmountList?: PayMethodAmount[];
  isRefund?: boolean;
  refundPayMethod?: number;
  refundAmount?: number;
  /** What goes to the buyer's prepaid balance (转预存). */
  prestoreAmount?: number;
  basketVoList: CreditBasketItem[];
  /** Milliseconds as text. */
  replenishCreateTime: string | null;
}

/** The body of a repayment. */
export interface RepaymentParams {
  buyerUid: number;
  orderNoList?: string[];
  discountAmount: Amount;
  payMethodAmountList: PayMethodAmount[];
  basketVoList: (CreditBasketItem & { basketAmount: number })[];
  prestoreAmount: number;
  refundAmount?: number;
  refundPayMethod?: number;
  remark: string;
  replenishCreateTime?: string;
}

/** The body of a return. */
export interface ReturnGoodParams {
  speechAmount: number;
  buyerName: string;
  buyerUid: number;
  orderNo: Id;
  /** The order that the goods came from, or an empty text. */
  originOrderNo: string;
  payMethodAmountList: PayMethodAmount[];
}

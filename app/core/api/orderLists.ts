import type { Operand } from '../num';
import type { Id, Maybe, Page } from './types';

/** One goods line of an order in a list. */
export interface OrderItemLine {
  productName?: Maybe<string>;
  /** Used when there is no `productName`. */
  goodsAttrName?: Maybe<string>;
  packKind?: Maybe<Id>;
  numberUnit?: Maybe<string>;
  saleNumber?: Operand;
  saleWeight?: Operand;
  unitPrice?: Operand;
  otherAmount?: Operand;
  saleAmount?: Operand;
  basketName?: Maybe<string>;
  basketCount?: Operand;
  basketUnitPrice?: Operand;
  subTotalDepositAmount?: Operand;
}

/** The backend writes yes as true or 1. */
export type Flag = Maybe<boolean | Id>;

/** An order or a memo order, as every list of orders gets it. */
export interface OrderListItem {
  orderNo: Id;
  /** The day's ticket number. */
  todayNo?: Maybe<Id>;
  buyerName?: Maybe<string>;
  mainBuyerName?: Maybe<string>;
  /** An `ORDER_TYPE` code. */
  orderType?: Maybe<Id>;
  /** A `STATUS_WATER_MARK` code. */
  statusWatermark?: Maybe<Id>;
  completeStatus?: Flag;
  packStatus?: Flag;
  sharedFlag?: Flag;
  /** 2 when the order was changed after it was made. */
  changeFlag?: Maybe<Id>;
  createTime?: Maybe<Id>;
  orderSaleAmount?: Operand;
  creditAmount?: Operand;
  remark?: Maybe<string>;
  imgs?: Maybe<readonly unknown[]>;
  orderItemList?: Maybe<readonly OrderItemLine[]>;
  /** 0: the order-level fee is charged with the order. */
  chargeOrderFeeType?: Maybe<Id>;
  chargeOrderFree?: Operand;
}

/** A page of orders with the totals of all pages. */
export interface OrderSummary {
  saleOrderPage?: Maybe<Page<OrderListItem>>;
  orderCount?: Operand;
  saleAmount?: Operand;
  totalCreditAmount?: Operand;
}

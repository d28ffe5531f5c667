import type { Operand } from '../num';
import type { PayMethodAmount } from './orderApi';
import type { Id, Maybe } from './types';

// What the backend sends to be printed, one record for each kind of document. Fields may be missing, null, empty, and
// amounts and times may come as texts.

/** Milliseconds. */
type Time = Operand;

/** The quantity of a line, with its units. */
export interface SoldQuantity {
  packKind?: Maybe<Id>;
  /** A `GOODS_SALE_TYPE` code. */
  goodsSaleType?: Maybe<Id>;
  saleNumber?: Operand;
  saleWeight?: Operand;
  productNumberUnit?: Maybe<string>;
  numberUnit?: Maybe<string>;
  productWeightUnit?: Maybe<string>;
}

interface GoodsLine extends SoldQuantity {
  goodsAttrName?: Maybe<string>;
  supplierName?: Maybe<string>;
  batchCarNo?: Maybe<Id>;
  remark?: Maybe<string>;
  unitPrice?: Operand;
  goodsAmount?: Operand;
}

/** A line of a receipt. */
export interface SaleLine extends GoodsLine {
  growingRegion?: Maybe<string>;
  /** The trade fee is part of the price. */
  isIncludeTrade?: Maybe<boolean>;
  /** Weight or price came later. */
  replenishFlag?: Maybe<boolean>;
  originOrderSaleAmount?: Operand;
  weightUnit?: Maybe<string>;
  packWeight?: Operand;
  realPackWeight?: Operand;
  grossWeight?: Operand;
  tareWeight?: Operand;
  iceWeight?: Operand;
  includeExtraGoodsAmount?: Operand;
  tradeFee?: Operand;
  packFee?: Operand;
  billFee?: Operand;
  basketCount?: Operand;
  basketName?: Maybe<string>;
  basketType?: Maybe<Id>;
  basketUnitPrice?: Operand;
  subTotalDepositAmount?: Operand;
  salerName?: Maybe<string>;
  salerPhone?: Maybe<string>;
}

/** A line of a memo slip. */
export interface MemoLine extends GoodsLine {
  categoryName?: Maybe<string>;
  batchId?: Maybe<Id>;
  /** The price's unit, such as "元/斤". */
  extend3?: Maybe<string>;
}

export interface BasketRow {
  basketName?: Maybe<string>;
  basketType?: Maybe<Id>;
  basketCount?: Operand;
  basketUnitPrice?: Operand;
  basketAmount?: Operand;
}

export interface Baskets {
  basketList?: Maybe<BasketRow[]>;
  totalBasketAmount?: Operand;
}

export interface Buyer {
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
  mainBuyerName?: Maybe<string>;
  buyerPhone?: Maybe<string>;
  buyerPlateNumber?: Maybe<string>;
}

/** Paid once for a whole order. */
export interface OrderFee {
  chargeOrderFree?: Operand;
  /** 0 when the buyer pays it. */
  chargeOrderFeeType?: Operand;
}

/** What the buyer owes, before and after the document, and has paid in advance. */
export interface Balance {
  beforeCreditAmount?: Operand;
  buyerCreditAmount?: Operand;
  prestoreAmount?: Operand;
  usePrestoreAmount?: Operand;
  remainPrestoreAmount?: Operand;
}

export interface PrintTimes {
  printerTime?: Time;
  printTime?: Time;
}

export interface MemoPrintData extends Buyer, OrderFee {
  orderNo?: Maybe<Id>;
  /** The memo order's number of the day. */
  extend5?: Maybe<Id>;
  plateNumber1?: Maybe<string>;
  remark?: Maybe<string>;
  productVOList?: Maybe<MemoLine[]>;
  orderSaleNumber?: Operand;
  orderSaleWeight?: Operand;
  orderGoodsAmount?: Operand;
  orderTradeFee?: Operand;
  orderSaleAmount?: Operand;
  goodsAmount?: Operand;
  createName?: Maybe<string>;
  personName?: Maybe<string>;
  createTime?: Time;
  deliveryTime?: Time;
}

/** A memo order within the order that it has become. */
export interface SettledMemo extends Omit<MemoPrintData, 'productVOList'> {
  orderItemLst?: Maybe<(MemoLine & SaleLine)[]>;
}

export interface SalePrintData extends SettledMemo, Balance, PrintTimes {
  todayNo?: Maybe<Id>;
  stallId?: Maybe<Id>;
  /** false once the order is void. */
  enable?: Maybe<boolean>;
  /** An `ORDER_TYPE` code. */
  orderType?: Operand;
  /** An `ORDER_STATUS` code. */
  orderStatus?: Operand;
  /** A `PAY_STATUS` code. */
  payStatus?: Operand;
  /** 2 for a changed order. */
  changeFlag?: Operand;
  updateTime?: Time;
  orderCreateTime?: Time;
  cancelTime?: Time;
  refundTime?: Time;
  cashierName?: Maybe<string>;
  memoOrderVoList?: Maybe<SettledMemo[]>;
  basketVO?: Maybe<Baskets>;
  /** On a reprint, in place of `basketVO`. */
  receiveBasketAmount?: Operand;
  totalBasketAmount?: Operand;
  printSumSaleNum?: Operand;
  printSumSaleWeight?: Operand;
  /** Before discount and extra charge; `orderSaleAmount` is after them. */
  originOrderSaleAmount?: Operand;
  orderOverchargeAmount?: Operand;
  orderDiscountAmount?: Operand;
  totalDiscountAmount?: Operand;
  payableAmount?: Operand;
  paymentAmount?: Operand;
  payMethodAmountList?: Maybe<PayMethodAmount[]>;
  totalAmount?: Operand;
  creditAmount?: Operand;
  refundAmount?: Operand;
  refundPayMethod?: Operand;
  refundableAmount?: Operand;
  actualRefundAmount?: Operand;
  returnPaymentAmount?: Operand;
}

export interface RepaidOrder extends OrderFee {
  todayNo?: Maybe<Id>;
  createTime?: Time;
  orderCreateTime?: Time;
  cashierTime?: Time;
  orderItemLst?: Maybe<SaleLine[]>;
  originOrderSaleAmount?: Operand;
  orderSaleAmount?: Operand;
  lastRepayAmount?: Operand;
}

export interface RepayPrintData extends Buyer, Balance, PrintTimes {
  uuid?: Maybe<string>;
  orderList?: Maybe<RepaidOrder[]>;
  cashierTime?: Time;
  cashierName?: Maybe<string>;
  basketVO?: Maybe<Baskets>;
  totalAmount?: Operand;
  discountAmount?: Operand;
  totalDiscountAmount?: Operand;
  alreadyRepayAmount?: Operand;
  payableAmount?: Operand;
  creditAmount?: Operand;
  actualPaymentAmount?: Operand;
  payMethodAmountList?: Maybe<PayMethodAmount[]>;
  /** Tells that the document is a refund. */
  refundableAmount?: Operand;
  actualRefundAmount?: Operand;
  refundPayMethod?: Operand;
}

export interface BasketPrintData extends Buyer, Balance, PrintTimes {
  uuid?: Maybe<string>;
  operaTime?: Time;
  basketVoList?: Maybe<BasketRow[]>;
  totalBasketAmount?: Operand;
  /** Taken off what the buyer owes. */
  creditAmount?: Operand;
  refundAmount?: Operand;
  refundPayMethod?: Operand;
}

/** A line of an order as the phone minimal edition prints it. */
export interface SimpleSaleLine {
  attrName?: Maybe<string>;
  goodsKindType?: Maybe<Id>;
  saleNumber?: Operand;
  saleWeight?: Operand;
  unitPrice?: Operand;
  originOrderSaleAmount?: Operand;
}

/** An order as the phone minimal edition prints it. */
export interface SimpleSalePrintData extends Buyer {
  orderNo?: Maybe<Id>;
  todayNo?: Maybe<Id>;
  productVOList?: Maybe<SimpleSaleLine[]>;
  createTime?: Time;
  cashierName?: Maybe<string>;
  remark?: Maybe<string>;
  orderSaleAmount?: Operand;
  orderTradeFee?: Operand;
  orderDiscountAmount?: Operand;
  orderOverchargeAmount?: Operand;
  creditAmount?: Operand;
}

/** Orders and historical credit that were repaid, as the phone minimal edition prints them. */
export interface SimpleRepayPrintData extends Buyer {
  repayTime?: Time;
  cashierName?: Maybe<string>;
  orderTradeFee?: Operand;
  totalCreditAmount?: Operand;
  repayOrderCount?: Operand;
  currentRepayAmount?: Operand;
  discountAmount?: Operand;
  /** What the buyer owes after it. */
  buyerCreditAmount?: Operand;
  orderList?: Maybe<
    {
      todayNo?: Maybe<Id>;
      /** An `ORDER_TYPE` code. */
      orderType?: Operand;
      createTime?: Time;
      creditAmount?: Operand;
      repayAmount?: Operand;
      productVOList?: Maybe<SimpleSaleLine[]>;
    }[]
  >;
}

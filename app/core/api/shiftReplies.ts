import type { Operand } from '../num';
import type { Id, Maybe } from './types';

// The figures of shifts, as the backend sends them.

/** What the sales of shifts come to, what else has moved their money, and what has come in by each pay method. */
export interface ShiftSales {
  orderSaleAmount?: Operand;
  workCount?: Operand;
  creditAmount?: Operand;
  hisRepayAmount?: Operand;
  todayRepayAmount?: Operand;
  expendAmount?: Operand;
  otherIncomeAmount?: Operand;
  invalidOrChangeCount?: Operand;
  paymentAmount?: Operand;
  goodsAmount?: Operand;
  goodsExtraAmount?: Operand;
  billFee?: Operand;
  tradeFee?: Operand;
  packFee?: Operand;
  discountAmount?: Operand;
  overchargeAmount?: Operand;
  chargeOrderFree?: Operand;
  basketAmount?: Operand;
  noteAmount?: Operand;
  tricycleFee?: Operand;
  payMethodList?: Maybe<{ payMethod?: Maybe<Id>; amount?: Operand }[]>;
}

export interface BatchSales {
  batchId: Id;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
  createTime?: Operand;
  goodsAmount?: Operand;
  discountAmount?: Operand;
  /** What is left of `goodsAmount` after the discount. */
  goodsFullAmount?: Operand;
}

export interface BatchStat extends Omit<BatchSales, 'batchId'> {
  batchList?: Maybe<BatchSales[]>;
}

export interface GoodsSales {
  productId: Id;
  productName?: Maybe<string>;
  packKind?: Maybe<Id>;
  packWeight?: Operand;
  numberUnit?: Maybe<string>;
  saleNumber?: Operand;
  saleWeight?: Operand;
  /** The quantity of split packs. */
  saleDesc?: Maybe<string>;
  avgUnitPrice?: Operand;
  goodsAmount?: Operand;
  discountAmount?: Operand;
  goodsFullAmount?: Operand;
}

export interface ProductStat
  extends Pick<
    GoodsSales,
    'saleNumber' | 'saleWeight' | 'goodsAmount' | 'discountAmount' | 'goodsFullAmount'
  > {
  productList?: Maybe<GoodsSales[]>;
}

/** A shift that was handed over. */
export interface ClosedShift {
  handId: Id;
  personName?: Maybe<string>;
  employUid?: Maybe<Id>;
  /** In milliseconds. */
  startTime?: Operand;
  handTime?: Operand;
}

/** The figures of the shifts that were asked for, together. */
export interface ShiftReply {
  /** How many shifts it has found. */
  total?: Operand;
  startTime?: Operand;
  endTime?: Operand;
  employName?: Maybe<string>;
  employType?: Maybe<Id>;
  balanceSn?: Maybe<Id>;
  dutyOperateList?: Maybe<ClosedShift[]>;
  dutySaleVO?: Maybe<ShiftSales>;
  batchStat?: Maybe<BatchStat>;
  productStat?: Maybe<ProductStat>;
}

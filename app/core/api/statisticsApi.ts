/*
 * Fetches the figures behind the home pages, the shift reports and the sales statistics, and
 * describes the shapes they arrive in. Each method turns its arguments into one request and
 * returns the promise; nothing is added up, converted or remembered here. Nearly all reply fields
 * are optional and amounts are `Operand`s, so the code that shows them has to cope with gaps.
 * Replies typed `unknown` must be narrowed by the caller before use.
 */
import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { OrderSummary } from './orderLists';
import type { ShiftReply, ShiftSales } from './shiftReplies';
import type { Id, Maybe, Page } from './types';

/**
 * Names its pay method by a text, unlike `payMethodList` of `ShiftSales`, which carries an id.
 */
export interface PayTypeResult {
  payTypeDesc?: Maybe<string>;
  payAmount?: Operand;
}

/** Today's figures of the owner's home page; a figure that is missing keeps its earlier value. */
export interface HomeFigures {
  historyRepayAmount?: Operand;
  /** Buyers who repaid earlier credit today. */
  historyRepayBuyers?: Operand;
  monthSaleAmount?: Operand;
  payTypeResults?: Maybe<PayTypeResult[]>;
  repayAmount?: Operand;
  repayCounts?: Operand;
  soldBatches?: Operand;
  /** Kinds of goods sold today. */
  soldBatchItemCount?: Operand;
  todayCreditAmount?: Operand;
  todayCreditBuyers?: Operand;
  todayReceiptAmount?: Operand;
  todaySaleAmount?: Operand;
  todaySaleCount?: Operand;
  /** Credit still owed by all buyers. */
  totalCreditAmount?: Operand;
  expendAmount?: Operand;
  otherIncomeAmount?: Operand;
  totalEarningsAmount?: Operand;
  totalProfitAmount?: Operand;
  retainedProfits?: Operand;
  totalSaleNumber?: Operand;
  totalSaleWeight?: Operand;
  /** Shifts already handed over today, and those that are not. */
  handNameList?: Maybe<string[]>;
  onDutyNameList?: Maybe<string[]>;
  /** Buyers whose credit is overdue, and those above their limit. */
  overdueCount?: Operand;
  exceedingCount?: Operand;
}

/**
 * `time` is a plain number and can be placed on an axis directly; `amount` may be missing and has
 * to be converted first.
 */
export interface TrendPoint {
  /** In milliseconds. */
  time: number;
  amount?: Operand;
}

/** Home page of a sales manager and of a supplier. */
export interface SaleFigures {
  saleAmount?: Operand;
  saleCount?: Operand;
  creditAmount?: Operand;
  creditCount?: Operand;
  memoCount?: Operand;
  totalCreditAmount?: Operand;
  saleNumber?: Operand;
  saleWeight?: Operand;
  batchCount?: Operand;
  productCount?: Operand;
}

/** Home page of a cashier and of a seller. */
export interface ShiftFigures {
  /**
   * Picked from `ShiftSales` so that the field types stay in step: removing or renaming one of the
   * three there fails to compile here.
   */
  dutySaleVO?: Maybe<Pick<ShiftSales, 'workCount' | 'paymentAmount' | 'orderSaleAmount'>>;
  memoTotalCount?: Operand;
  totalCreditAmount?: Operand;
}

export interface Advert {
  pageUrl: string;
  adImageUrl: string;
}

export interface Tutorial {
  title?: Maybe<string>;
  videoUrl?: Maybe<string>;
  imageUrl?: Maybe<string>;
}

/** What somebody has paid for one order or credit slip. */
export interface RepaidOrder {
  /** An `ORDER_TYPE`. */
  orderType?: Maybe<Id>;
  /** The day's ticket number. */
  todayNo?: Maybe<Id>;
  /** In milliseconds. */
  repayTime?: Operand;
  buyerName?: Maybe<string>;
  repayAmount?: Operand;
  /** Names of the goods. */
  attrNameList?: Maybe<string[]>;
  discountAmount?: Operand;
  /** What was taken beyond the debt. */
  overchargeAmount?: Operand;
}

export interface RepaymentSummary {
  totalRepayAmount?: Operand;
  repayCustomerCount?: Operand;
  repayCount?: Operand;
  /**
   * Holds the `RepaidOrder` declared above. `printRecords` exports another type of the same name
   * with different fields, so check which one an import brings in.
   */
  page?: Maybe<Page<RepaidOrder>>;
}

/**
 * The dates matter only when `fetchGoodsSaleProductList` is called without `byBatch`; paging and
 * `batchItemId` are sent either way.
 */
export interface GoodsSaleFilter {
  startDate?: number | string;
  endDate?: number | string;
  pageNo: number;
  pageSize: number;
  batchItemId: Id;
  batchId?: Id;
}

/** One sale of a goods, as the backend lists it. */
export interface GoodsSaleRecord {
  todayNo?: Maybe<Id>;
  createTime?: Operand;
  buyerName?: Maybe<string>;
  saleAmount?: Operand;
  /** What the supplier gets for it. */
  goodsAmount?: Operand;
  unitPrice?: Operand;
  goodsPackId?: Maybe<Id>;
  productNumberUnit?: Maybe<string>;
  tradeFee?: Operand;
  billFee?: Operand;
  packFee?: Operand;
  saleNumber?: Operand;
  saleWeight?: Operand;
  extend3?: Maybe<string>;
}
/**
 * A bare list without totals, and possibly null, in contrast to `OrderSummary`, which brings the
 * sums of all pages along.
 */
type Sales = Maybe<GoodsSaleRecord[]>;
type Time = number | string | undefined;

export const statisticsApi = {
  fetchSaleAmountAndSaleReceiptAmount: () => httpRequest.sassGetWithHideError<Maybe<HomeFigures>>('index'),
  fetchSaleAmountAndCreditAmoutTrend: (type: number) =>
    httpRequest.sassParamGet<Maybe<TrendPoint[]>>('index/trend', { type }, true),
  supplierManagerHomeData: () => httpRequest.sassGet<Maybe<SaleFigures>>('index/supplier'),
  saleManagerHomeData: () => httpRequest.sassGet<Maybe<SaleFigures>>('index/saler'),
  requestSellGoodsHomeData: () => httpRequest.sassGet<Maybe<ShiftFigures>>('index/sellGoods'),
  // Answers the same shape as `requestSellGoodsHomeData`, but from a different path and through
  // `get` instead of `sassGet`.
  requestCashierHomeData: () => httpRequest.get<Maybe<ShiftFigures>>('vrnStat/data/duty/v410/workStat'),
  requestGetAdList: () => httpRequest.sassGetWithHideError<Maybe<Advert[]>>('index/adList'),
  getVideoData: () => httpRequest.sassParamGet<Maybe<Tutorial[]>>('/system/video/tutorial', {}),
  // `body` is typed as a plain object, here and in the other methods that take one, so the
  // compiler checks none of its fields against what the path expects.
  fetchClassesSaleCountOrderList: (body: object) =>
    httpRequest.postWithoutChange<Maybe<OrderSummary>>('vrnStat/data/duty/order/summary', body),
  fetchClassesSaleCountDataNew: (body: object) =>
    httpRequest.postWithoutChange<Maybe<ShiftReply>>('vrnStat/data/duty/v404/data', body),
  fetchRepayList: (body: object) =>
    httpRequest.postWithoutChange<Maybe<RepaymentSummary>>('vrnOrder/sale/duty/repays', body),
  // `pageSize` comes before `pageNo` here, the reverse of `fetchSaleCountBatchListData`. Both are
  // numbers, so the compiler won't notice a swap: 20, 1 asks for page 1 with 20 rows, while 1, 20
  // asks for page 20 with a single row.
  fetchBatchSaleOrderList: (
    searchName: string | undefined,
    searchType: Id | undefined,
    pageSize: number,
    pageNo: number,
    startDate: Time,
    endDate: Time,
  ) =>
    httpRequest.postWithoutChange<Maybe<OrderSummary>>('vrnOrder/sale/duty/list', {
      searchName,
      searchType,
      pageSize,
      pageNo,
      startDate,
      endDate,
    }),
  // Takes the dates first and then `pageNo` before `pageSize`; don't copy the argument order from
  // `fetchBatchSaleOrderList`.
  fetchSaleCountBatchListData: (startDate: Time, endDate: Time, pageNo: number, pageSize: number) =>
    httpRequest.postWithoutChange<unknown>('vrnStat/data/sale/batch/list', {
      startDate,
      endDate,
      pageNo,
      pageSize,
    }),
  fetchSaleCountBatchSummaryData: (body: object) =>
    httpRequest.postWithoutChange<unknown>('vrnStat/data/sale/batch/gather', body),
  fetchSaleCountProductSummaryData: (body: object) =>
    httpRequest.postWithoutChange<unknown>('vrnStat/data/sale/product/gather', body),
  fetchSaleCountProduceListData: (body: object) =>
    httpRequest.postWithoutChange<unknown>('vrnStat/data/sale/product/list', body),
  fetchBatchSaleCountProductList: ({
    startDate,
    endDate,
    batchId,
  }: {
    startDate: Time;
    endDate: Time;
    batchId: Id;
  }) =>
    httpRequest.postWithoutChange<unknown>('vrnStat/data/sale/batch/product/list', {
      startDate,
      endDate,
      batchId,
    }),
  // Lists the sales of one goods item, either within its batch or within a span of time; `byBatch`
  // picks the path, and leaving it out means the span of time.
  fetchGoodsSaleProductList: (filter: GoodsSaleFilter, byBatch?: boolean) => {
    const { startDate, endDate, pageNo, pageSize, batchItemId, batchId } = filter;
    // Spreading undefined adds no key, so an absent, empty or zero `batchId` is left out of the
    // body altogether. With page 1, size 20, item 7 and batch 3 all four are sent; without the
    // batch only the first three.
    const body = { pageNo, pageSize, batchItemId, ...(batchId ? { batchId } : undefined) };
    // The batch path gets `body` alone, so dates set in the filter have no effect there. The other
    // path gets the same body plus both dates, and still includes `batchId` when there is one.
    return byBatch
      ? httpRequest.postWithoutChange<Sales>('vrnBatch/product/sale', body)
      : httpRequest.postWithoutChange<Sales>('vrnStat/data/sale/product/sale', {
          ...body,
          startDate,
          endDate,
        });
  },
};

import { httpRequest } from '../http/httpRequest';
import type { Id, Maybe, Page } from './types';

/** Today's figures of the owner's home page; a figure that is missing keeps its earlier value. */
export interface HomeFigures {
  payTypeResults?: { payTypeDesc: string; payAmount: number }[];
  totalEarningsAmount?: number;
  totalProfitAmount?: number;
  [figure: string]: unknown;
}

export interface TrendPoint {
  time: number;
  amount: number;
}

/** Home page of a sales manager and of a supplier. */
export interface SaleFigures {
  saleAmount: number;
  saleCount: number;
  creditAmount: number;
  creditCount: number;
  memoCount: number;
  totalCreditAmount: number;
  saleNumber: number;
  saleWeight: number;
  batchCount: number;
  productCount: number;
}

/** Home page of a cashier and of a seller. */
export interface ShiftFigures {
  dutySaleVO: { workCount: number; paymentAmount: number; orderSaleAmount: number };
  memoTotalCount: number;
  totalCreditAmount: number;
}

export interface Advert {
  pageUrl: string;
  adImageUrl: string;
}

export interface Tutorial {
  title: string;
  videoUrl: string;
  imageUrl: string;
}

/** A page of orders with the totals of all pages. */
export interface OrderSummary<Order> {
  saleOrderPage: Page<Order>;
  orderCount: number;
  saleAmount: number;
  totalCreditAmount: number;
}

export interface RepaymentSummary<Repayment> {
  totalRepayAmount: number;
  repayCustomerCount: number;
  repayCount: number;
  page: Page<Repayment>;
}

export interface GoodsSaleFilter {
  startDate?: number | string;
  endDate?: number | string;
  pageNo: number;
  pageSize: number;
  batchItemId: Id;
  batchId?: Id;
}

type Time = number | string | undefined;

export const statisticsApi = {
  fetchSaleAmountAndSaleReceiptAmount: () => httpRequest.sassGet<HomeFigures>('index'),
  fetchSaleAmountAndCreditAmoutTrend: (type: number) =>
    httpRequest.sassParamGet<TrendPoint[]>('index/trend', { type }),
  supplierManagerHomeData: () => httpRequest.sassGet<SaleFigures>('index/supplier'),
  saleManagerHomeData: () => httpRequest.sassGet<SaleFigures>('index/saler'),
  requestSellGoodsHomeData: () => httpRequest.sassGet<ShiftFigures>('index/sellGoods'),
  requestCashierHomeData: () => httpRequest.get<ShiftFigures>('vrnStat/data/duty/v410/workStat'),
  requestGetAdList: () => httpRequest.sassGet<Maybe<Advert[]>>('index/adList'),
  getVideoData: () => httpRequest.sassParamGet<Tutorial[]>('/system/video/tutorial', {}),
  fetchClassesSaleCountOrderList: <Order = unknown>(body: object) =>
    httpRequest.post<OrderSummary<Order>>('vrnStat/data/duty/order/summary', body),
  fetchClassesSaleCountDataNew: <Figures = unknown>(body: object) =>
    httpRequest.post<Figures>('vrnStat/data/duty/v404/data', body),
  fetchRepayList: <Repayment = unknown>(body: object) =>
    httpRequest.post<RepaymentSummary<Repayment>>('vrnOrder/sale/duty/repays', body),
  fetchBatchSaleOrderList: <Order = unknown>(
    searchName: string | undefined,
    searchType: Id | undefined,
    pageSize: number,
    pageNo: number,
    startDate: Time,
    endDate: Time,
  ) =>
    httpRequest.post<OrderSummary<Order>>('vrnOrder/sale/duty/list', {
      searchName,
      searchType,
      pageSize,
      pageNo,
      startDate,
      endDate,
    }),
  fetchSaleCountBatchListData: <Data = unknown>(
    startDate: Time,
    endDate: Time,
    pageNo: number,
    pageSize: number,
  ) => httpRequest.post<Data>('vrnStat/data/sale/batch/list', { startDate, endDate, pageNo, pageSize }),
  fetchSaleCountBatchSummaryData: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnStat/data/sale/batch/gather', body),
  fetchSaleCountProductSummaryData: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnStat/data/sale/product/gather', body),
  fetchSaleCountProduceListData: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnStat/data/sale/product/list', body),
  fetchBatchSaleCountProductList: <Data = unknown>({
    startDate,
    endDate,
    batchId,
  }: {
    startDate: Time;
    endDate: Time;
    batchId: Id;
  }) => httpRequest.post<Data>('vrnStat/data/sale/batch/product/list', { startDate, endDate, batchId }),
  fetchGoodsSaleProductList: <Data = unknown>(filter: GoodsSaleFilter, byBatch?: boolean) => {
    const { startDate, endDate, pageNo, pageSize, batchItemId, batchId } = filter;
    const body = { pageNo, pageSize, batchItemId, ...(batchId ? { batchId } : undefined) };
    return byBatch
      ? httpRequest.post<Data>('vrnBatch/product/sale', body)
      : httpRequest.post<Data>('vrnStat/data/sale/product/sale', { ...body, startDate, endDate });
  },
};

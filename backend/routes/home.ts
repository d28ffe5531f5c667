import type { Routes } from '../createBackend';

const noSales = {
  saleAmount: 0,
  saleCount: 0,
  creditAmount: 0,
  creditCount: 0,
  memoCount: 0,
  totalCreditAmount: 0,
  saleNumber: 0,
  saleWeight: 0,
  batchCount: 0,
  productCount: 0,
};
const noShift = {
  dutySaleVO: { workCount: 0, paymentAmount: 0, orderSaleAmount: 0 },
  memoTotalCount: 0,
  totalCreditAmount: 0,
};

/** The figures of the home page. A demo stall that has sold nothing yet shows zeros. */
export const homeRoutes: Routes = {
  'GET saas index': { answer: () => ({ payTypeResults: [], todaySaleAmount: 0, todaySaleCount: 0 }) },
  'GET saas index/trend': { answer: () => [] },
  'GET saas index/saler': { answer: () => noSales },
  'GET saas index/supplier': { answer: () => noSales },
  'GET saas index/sellGoods': { answer: () => noShift },
  'GET main vrnStat/data/duty/v410/workStat': { answer: () => noShift },
  'GET saas index/pendingReserveOrderCount': { answer: () => 0 },
  'GET main vrnOrder/memo/memoTotalCount': { answer: () => 0 },
  'GET saas index/unReadCount': { answer: () => 0 },
  'GET saas sysNotice/first': { answer: () => null },
};

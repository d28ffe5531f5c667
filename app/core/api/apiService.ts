import { addLog } from './addLog';
import { buyerApi } from './buyerApi';
import { cashierApi } from './cashierApi';
import { creditApi } from './creditApi';
import { employeeApi } from './employeeApi';
import { fileApi } from './fileApi';
import { goodsApi } from './goodsApi';
import { memoApi } from './memoApi';
import { orderApi } from './orderApi';
import { printApi } from './printApi';
import { sessionApi } from './sessionApi';
import { stallApi } from './stallApi';
import { statisticsApi } from './statisticsApi';
import { supplierApi } from './supplierApi';

/** One function per endpoint of the backend; each resolves with an `ApiResult`. */
export const apiService = {
  ...sessionApi,
  ...stallApi,
  ...statisticsApi,
  ...cashierApi,
  ...orderApi,
  ...memoApi,
  ...printApi,
  ...goodsApi,
  ...buyerApi,
  ...creditApi,
  ...supplierApi,
  ...employeeApi,
  ...fileApi,
  addLog,
};

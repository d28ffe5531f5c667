import { apiService } from '@/core/api/apiService';

/** Which orders are listed. */
export interface ShiftOrderQuery {
  /** Part of a buyer's name or of a ticket number. */
  searchName: string;
  /** 1 all, 2 settled, 3 credit. */
  searchType: number;
  /** In milliseconds; 0 for any time. */
  startDate: number;
  endDate: number;
  /** Names shifts, all of whose orders come at once. */
  classesRequestParam?: object;
  /** Only what the sales manager has sold. */
  isSaleManager: boolean;
}

export const CREDIT = 3;
/** Orders that were made of memo orders. */
const FROM_MEMOS = 1;

export function fetchShiftOrders(
  { searchName, searchType, startDate, endDate, classesRequestParam, isSaleManager }: ShiftOrderQuery,
  pageNo: number,
  pageSize: number,
) {
  if (classesRequestParam) return apiService.fetchClassesSaleCountOrderList(classesRequestParam);
  const page = [searchName, searchType, pageSize, pageNo, startDate, endDate] as const;
  return isSaleManager
    ? apiService.saleManagerSaleOrderList(...page, FROM_MEMOS)
    : apiService.fetchBatchSaleOrderList(...page);
}

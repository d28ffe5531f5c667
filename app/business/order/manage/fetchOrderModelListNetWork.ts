import { ORDER_TAB, type OrderTab } from '@/common/component/business/orderRows/OrderListCell';
import { apiService } from '@/core/api/apiService';
import type { OrderListItem } from '@/core/api/orderLists';
import type { ApiFailure } from '@/core/http/ApiResult';
import { chosenFields, type MemoCondition, type OrderCondition } from './conditions';

export interface OrderListQuery {
  tabId: OrderTab;
  pageNo: number;
  pageSize: number;
  /** Part of a buyer's name or of a ticket number. */
  searchName: string;
  /** When the orders were made; 0 for any time. Memo orders are listed whatever their time is. */
  startDate: number;
  endDate: number;
  memoCondition: MemoCondition;
  orderCondition: OrderCondition;
}

/** Without what is no record. */
export const createOrderModelListWithDataList = (list: unknown): OrderListItem[] =>
  Array.isArray(list) ? list.filter(Boolean) : [];

/** One page of the list. A refused request gives no rows; `onAnswer` gets why, or nothing after a good answer. */
export async function fetchOrderModelListNetWork(
  query: OrderListQuery,
  onAnswer?: (refusal: ApiFailure | undefined) => void,
): Promise<OrderListItem[]> {
  const { tabId, pageNo, pageSize, searchName, startDate, endDate, memoCondition, orderCondition } = query;
  const page = { pageSize, pageNo, searchName };
  if (tabId === ORDER_TAB.order) {
    const body = { ...page, ...chosenFields({ startDate, endDate, ...orderCondition }) };
    const result = await apiService.fetchSaleOrderList(body);
    onAnswer?.(result.code === 200 ? undefined : result);
    return createOrderModelListWithDataList(result.code === 200 && result.data?.saleOrderPage?.pageList);
  }
  const body = { ...page, ...chosenFields(memoCondition) };
  const result = await apiService.fetchSaleOrderListForCode(body);
  onAnswer?.(result.code === 200 ? undefined : result);
  return createOrderModelListWithDataList(result.code === 200 && result.data?.pageList);
}

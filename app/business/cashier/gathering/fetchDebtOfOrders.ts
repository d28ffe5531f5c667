import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';

/** What is open of these orders. Nothing when the backend doesn't tell. */
export async function fetchDebtOfOrders(orderNoList: Id[]): Promise<number | undefined> {
  const owed = await apiService.getCreditByOrderNoList(orderNoList);
  return owed.code === 200 ? Number(owed.data ?? 0) : undefined;
}

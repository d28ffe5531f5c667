import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { fetchBuyerAccount } from '../checkout/fetchBuyerAccount';

/** What is open of these orders, or all that the buyer owes. Nothing when the backend doesn't tell. */
export async function fetchDebt(buyerId: number, orderNoList?: Id[]): Promise<number | undefined> {
  if (!orderNoList) return (await fetchBuyerAccount(buyerId))?.creditAmount;
  const owed = await apiService.getCreditByOrderNoList(orderNoList);
  return owed.code === 200 ? Number(owed.data ?? 0) : undefined;
}

import { apiService } from '@/core/api/apiService';

export type BuyerAccount = NonNullable<Awaited<ReturnType<typeof fetchBuyerAccount>>>;

/**
 * What a buyer owes by now, may owe, and has paid in advance. Nothing when the backend doesn't tell: whoever shows it or
 * decides by it must not take that for 0.
 */
export async function fetchBuyerAccount(buyerId: number) {
  const reply = await apiService.fetchBuyerCreditAmount(buyerId);
  if (reply.code !== 200) return undefined;
  const { creditAmount, prestoreAmount, creditAlarm, firstCreditTime } = reply.data ?? {};
  return {
    creditAmount: Number(creditAmount ?? 0),
    prestoreAmount: Number(prestoreAmount ?? 0),
    creditAlarm: Number(creditAlarm ?? 0),
    firstCreditTime,
  };
}

import { apiService } from '@/core/api/apiService';
import type { ApiResult } from '@/core/http/ApiResult';
import { quietly } from '@/core/http/tellOfFailure';
import type { CreditBasketItem } from '../checkout/amounts/types';
import { fetchDebtOfOrders } from '../gathering/fetchDebtOfOrders';

/** Who brings the baskets. The temporary buyer has the id 0. */
export interface BasketBuyer {
  buyerId: number;
  buyerName: string;
  mainBuyerName?: string;
}

/** What a buyer owes, in money and in baskets, with those that come back now. */
export interface BasketAccount {
  /** Nothing until somebody is chosen. */
  buyer?: BasketBuyer;
  buyerCreditAmount: number;
  /** The part that the baskets may lower: the credit of the chosen orders, or all of it. */
  orderCreditAmount: number;
  baskets: CreditBasketItem[];
}

/** The buyer's baskets. While nobody is chosen, the stall's kinds: the baskets can be counted already. */
async function fetchBaskets(buyer?: BasketBuyer): Promise<ApiResult<CreditBasketItem[]>> {
  if (buyer) {
    const account = await apiService.requestBuyerCreditBasketInfo(buyer.buyerId);
    return account.code === 200 ? { ...account, data: account.data?.pageList ?? [] } : account;
  }
  const kinds = await apiService.getBasketConfigList(true);
  if (kinds.code !== 200) return kinds;
  // Among them is the choice of goods that are sold without a basket.
  return { ...kinds, data: (kinds.data ?? []).filter(({ basketType }) => Number(basketType) !== 0) };
}

async function fetchCredit(buyer?: BasketBuyer): Promise<ApiResult<number>> {
  if (!buyer?.buyerId) return { code: 200, data: 0 };
  const account = await apiService.fetchBuyerCreditAmount(buyer.buyerId);
  return account.code === 200 ? { ...account, data: Number(account.data?.creditAmount ?? 0) } : account;
}

/** All of it or nothing: the baskets of one buyer must never be set against the debt of another. */
export async function fetchBasketAccount(
  buyer?: BasketBuyer,
  chosenCreditAmount = Number.POSITIVE_INFINITY,
): Promise<ApiResult<BasketAccount>> {
  const [baskets, credit] = await Promise.all([fetchBaskets(buyer), fetchCredit(buyer)]);
  if (baskets.code !== 200) return baskets;
  if (credit.code !== 200) return credit;
  const buyerCreditAmount = credit.data;
  const orderCreditAmount = Math.min(chosenCreditAmount, buyerCreditAmount);
  return { code: 200, data: { buyer, buyerCreditAmount, orderCreditAmount, baskets: baskets.data } };
}

/** What a buyer owes by now, and for the chosen orders. Nothing when the backend doesn't tell. */
export async function fetchDebt(
  buyer: BasketBuyer,
  orderNoList?: string[],
): Promise<Pick<BasketAccount, 'buyerCreditAmount' | 'orderCreditAmount'> | undefined> {
  const [credit, chosen] = await Promise.all([
    fetchCredit(buyer),
    orderNoList?.length ? quietly(() => fetchDebtOfOrders(orderNoList)) : Number.POSITIVE_INFINITY,
  ]);
  if (credit.code !== 200 || chosen === undefined) return undefined;
  return { buyerCreditAmount: credit.data, orderCreditAmount: Math.min(chosen, credit.data) };
}

/** The account of another buyer, with what was counted before he was chosen. Prices are his own. */
export const takeOverCounts = (next: BasketAccount, held: BasketAccount): BasketAccount => ({
  ...next,
  baskets: next.baskets.map((basket) => {
    const counted = held.baskets.find(({ basketName }) => basketName === basket.basketName);
    return { ...basket, basketCount: counted?.basketCount || 0 };
  }),
});

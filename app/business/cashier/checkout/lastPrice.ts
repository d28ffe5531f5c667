import type { PricedLine } from '@/core/api/cashierApi';
import { num } from '@/core/num';
import { UserInfoManager } from '@/login/UserInfoManager';
import { notes } from '@/platform/notes';
import { spareKeyPrefix } from '@/platform/storage';

// What goods were sold for last, in the stall and to each buyer.

/** What tells the prices of two lines apart; `productId` stands in for goods without a `batchItemId`. */
export type PricedGoods = Pick<PricedLine, 'batchItemId' | 'productId' | 'unitKey' | 'extend3' | 'unitPrice'>;

const priceKey = ({ batchItemId, productId, unitKey, extend3 }: PricedGoods): string => {
  const measure = extend3 === '元/斤' || extend3 === '元/公斤' ? 'Weight' : 'Amount';
  const stallId = UserInfoManager.getInstance().getStallId();
  return `${spareKeyPrefix}${stallId}_${batchItemId || productId || ''}_${unitKey || ''}_${measure}`;
};

/** Keeps the prices of a finished sale. */
export function saveOrderCache(itemList: readonly PricedGoods[], buyerId: number): void {
  for (const item of itemList) {
    const price = String(item.unitPrice || 0);
    notes.setText(priceKey(item), price);
    if (buyerId > 0) notes.setText(`${priceKey(item)}_${buyerId}`, price);
  }
}

export const getLastPrice = async (goods: PricedGoods): Promise<string | null> =>
  notes.getText(priceKey(goods)) ?? null;

export const getLastBuyerPriceFromStorage = async (
  goods: PricedGoods,
  buyerId: number,
): Promise<string | null> => (buyerId > 0 ? (notes.getText(`${priceKey(goods)}_${buyerId}`) ?? null) : null);

/** The new price is more than three tenths away from the last one. */
export function ifNeedPrompt(lastPrice: string | number | null, newPrice: number): boolean {
  if (lastPrice === null || newPrice === 0) return false;
  return newPrice > num.times(1.3, lastPrice) || newPrice < num.times(0.7, lastPrice);
}

import { CashType } from '@/core/CashType';
import type { ShopModel } from '../cart/state';

/** What the open cart is for. */
export type CartMode = 'memoEdit' | 'orderChange' | 'return' | 'sale';

/** The first that holds: a memo order that is edited has an order number too. */
export function cartModeOf({
  isEditMemo,
  orderNo,
  cashType,
}: Pick<ShopModel, 'isEditMemo' | 'orderNo' | 'cashType'>): CartMode {
  if (isEditMemo) return 'memoEdit';
  if (orderNo) return 'orderChange';
  return cashType === CashType.returnGood ? 'return' : 'sale';
}

/** The kind of checkout that the buyer of the cart is chosen for. */
export const buyerKindOf = ({ cashType, orderNo }: ShopModel, openedFor?: CashType): CashType =>
  openedFor || cashType || (orderNo ? CashType.orderChange : CashType.cash);

/** The kind of checkout that the cart goes to. */
export const checkoutKindOf = (shop: ShopModel, openedFor?: CashType): CashType =>
  shop.isEditMemo ? CashType.cashMemo : buyerKindOf(shop, openedFor);

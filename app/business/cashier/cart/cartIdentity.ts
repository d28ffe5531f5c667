import { CashType } from '@/core/CashType';
import type { CashState } from '../checkout/state';
import type { ShopModel } from './state';

const orderEditingKinds: readonly unknown[] = [CashType.orderChange, CashType.cashMemo, CashType.returnGood];

/** The cart changes an order that exists. Such a cart is never parked and has only its own buyer. */
export const isOrderEditingCart = ({
  cashType,
  isEditMemo,
}: Pick<ShopModel, 'cashType' | 'isEditMemo'>): boolean =>
  orderEditingKinds.includes(cashType) || Boolean(isEditMemo);

/** Names the open cart to the backend, and tells it from the carts that take its place on the screen. */
export const getTimestampForLog = (cart: ShopModel, cash: Pick<CashState, 'buyer'>): number | undefined =>
  isOrderEditingCart(cart) ? cart.newTimestamp : cash.buyer.timestamp;

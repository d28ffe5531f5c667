import type { PayMethodAmount } from '@/core/api/orderApi';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import type { MiniBuyerInfo } from '../MiniBuyerInfo';

// A change of an order: what the cart itself doesn't hold.

export interface NormalOrderState {
  /** Replaced as a whole, never merged. */
  buyerInfo: MiniBuyerInfo;
  /** Discount and payment as typed. */
  discountAmount: string;
  payAmount: string;
  remark?: string;
  /** As "YYYY年MM月DD日HH:mm". */
  replenishCreateTime?: string | null;
  /** What was paid before. */
  paymentAmount?: number;
  /** What was charged beside the goods, which the cart is priced without. */
  overchargeAmount?: number;
  /** How the order was paid at its checkout. */
  payments?: readonly PayMethodAmount[];
}

export type NormalOrderAction =
  | { type: typeof MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE; data: Partial<NormalOrderState> }
  | { type: typeof MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_CLEAN };

const initialNormalOrderState: NormalOrderState = { buyerInfo: {}, discountAmount: '', payAmount: '' };

export function normalOrderReducer(
  state: NormalOrderState = initialNormalOrderState,
  action: NormalOrderAction,
): NormalOrderState {
  switch (action.type) {
    case MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE:
      return { ...state, ...action.data };
    case MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_CLEAN:
      return { ...initialNormalOrderState };
    default:
      return state;
  }
}

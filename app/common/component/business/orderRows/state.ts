import { appActionTypes } from '@/login/appActionTypes';

// How order lists show an order.

/** "1": overview, "2": with its goods lines. */
export type OrderShowModel = '1' | '2';

export interface OrderModeState {
  showModel: OrderShowModel;
}

export type OrderModeAction = { type: typeof appActionTypes.ORDER_MODE_SWITCH; showModel: OrderShowModel };

export function orderModeReducer(
  state: OrderModeState = { showModel: '1' },
  action: OrderModeAction,
): OrderModeState {
  return action.type === appActionTypes.ORDER_MODE_SWITCH ? { ...state, showModel: action.showModel } : state;
}

/*
 * Keeps the active tab of the home page as a string, '1' at first; an action of another type gives
 * back the same state object, so nothing that selects it renders again.
 */
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';

// The home page.

export interface MiniHomeState {
  activeTab: string;
}

export type MiniHomeAction = { type: typeof MINI_ORDER_ACTION_TYPES.MINI_HOME_TAB; data: string };

export function miniHomeReducer(
  state: MiniHomeState = { activeTab: '1' },
  action: MiniHomeAction,
): MiniHomeState {
  return action.type === MINI_ORDER_ACTION_TYPES.MINI_HOME_TAB ? { ...state, activeTab: action.data } : state;
}

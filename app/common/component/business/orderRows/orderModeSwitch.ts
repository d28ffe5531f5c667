import type { AppThunk } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { getLocalStorageKey } from '@/login/getLocalStorageKey';
import { notes } from '@/platform/notes';
import type { OrderShowModel } from './state';

const STORAGE_KEY = 'showModel';

/** Changes how all order lists show their orders, and remembers it for this person. */
export const orderModeSwitch =
  (mode: OrderShowModel): AppThunk =>
  (dispatch) => {
    dispatch({ type: appActionTypes.ORDER_MODE_SWITCH, showModel: mode });
    notes.setText(getLocalStorageKey(STORAGE_KEY), mode);
  };

/** The way that this person chose last. */
export const restoreOrderMode = (): AppThunk => (dispatch) => {
  const stored = notes.getText(getLocalStorageKey(STORAGE_KEY));
  if (stored) dispatch(orderModeSwitch(stored === '1' ? '1' : '2'));
};

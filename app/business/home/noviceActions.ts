import type { AppThunk } from '@/core/store/types';
import { appActionTypes } from '@/login/appActionTypes';
import { UserInfoManager } from '@/login/UserInfoManager';
import { notes } from '@/platform/notes';
import { type NoviceState, savedNoviceState } from './state';

// The red dots of a new version. They belong to the device, whoever is logged in.

const noviceKey = 'noviceSaveKey_3110';

const manageDots = ['manage_statement_center', 'manage_shipper', 'manage_daily_price'] as const;
/** An entry of the manage tab that may carry a dot. */
export type ManageDot = (typeof manageDots)[number];

/** Marks what is new, once per device: dots of an earlier version stay as they are. */
export const initialVersion_390_Novice = (): AppThunk => (dispatch) => {
  if (notes.getText(noviceKey)) return;
  dispatch({ type: appActionTypes.NOVICE_NEW_VERSION_FIRST });
  notes.setRecord(noviceKey, savedNoviceState);
};

export const clearNovice = () => ({ type: appActionTypes.NOVICE_CLEAR });

/** Takes up the dots that are left. The smallest edition has none. */
export const initialNovice = (): AppThunk => (dispatch, getState) => {
  if (UserInfoManager.getInstance().getShouJiJiJianBanVersion()) {
    notes.remove(noviceKey);
    dispatch(clearNovice());
  } else if (!getState().novice.isNewVersionFirst) {
    const data = notes.getRecord<NoviceState>(noviceKey);
    if (data) dispatch({ type: appActionTypes.NOVICE_INITIAL, data });
  }
};

/** The person has opened the entry. With the last dot of the manage tab the tab's own one goes. */
export const clearNoviceWithKey =
  (key: ManageDot): AppThunk =>
  (dispatch) => {
    const saved = notes.getRecord<NoviceState>(noviceKey);
    if (!saved) return;
    const left = { ...saved, [key]: false };
    if (manageDots.some((dot) => left[dot])) {
      dispatch({ type: appActionTypes.NOVICE_CLEAR_WITH_KEY, data: key });
      notes.setRecord(noviceKey, left);
    } else {
      dispatch(clearNovice());
      notes.setRecord(noviceKey, Object.fromEntries(Object.keys(saved).map((dot) => [dot, false])));
    }
  };

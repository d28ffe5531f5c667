import type { AppThunk } from '../../core/store/types';
import { appActionTypes } from '../../login/appActionTypes';
import { storage } from '../../platform/storage';
import { savedNoviceState } from './state';

const noviceKey = 'noviceSaveKey_3110';

/** Marks what is new with red dots, once per device: dots of an earlier version stay as they are. */
export const initialVersion_390_Novice = (): AppThunk => (dispatch) => {
  try {
    if (storage.getText(noviceKey)) return;
    dispatch({ type: appActionTypes.NOVICE_NEW_VERSION_FIRST });
    storage.setText(noviceKey, JSON.stringify(savedNoviceState));
  } catch (error) {
    console.warn('The red dots were not set up', error);
  }
};

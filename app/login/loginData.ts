import type { AppThunk } from '../core/store/types';
import { appActionTypes } from './appActionTypes';
import { logOut } from './logOut';
import { syncPrinterSwitch } from './printerSwitch';
import type { LoginRecord, UserInfo } from './UserInfo';
import { UserInfoManager } from './UserInfoManager';

const enter =
  (userInfo: UserInfo): AppThunk =>
  (dispatch) => {
    dispatch({ type: appActionTypes.LOGGED_IN, userInfo });
  };

/** Makes the record the current login and saves it. Done when it returns, but for the print switch. */
export const refreshLoginData =
  (record: LoginRecord, callback?: () => void): AppThunk =>
  (dispatch) => {
    const userInfo = UserInfoManager.getInstance().setUserInfo(record).save().getUserInfo();
    if (userInfo) dispatch(enter(userInfo));
    callback?.();
    dispatch(syncPrinterSwitch());
  };

/** Takes up the login that the last start left; without one everything is cleared. */
export const fetchLoginData =
  (callback?: (userInfo?: UserInfo) => void): AppThunk =>
  (dispatch) => {
    const userInfo = UserInfoManager.getInstance().fetch().getUserInfo();
    if (userInfo) {
      dispatch(enter(userInfo));
      dispatch(syncPrinterSwitch());
    } else {
      dispatch(logOut());
    }
    callback?.(userInfo);
  };

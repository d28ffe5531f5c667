import { Toast } from '../base/common/components/VRNToast/Toast';
import { AliyunPushManager } from '../common/service/AliyunPushManager';
import { appContext } from '../core/context/appContext';
import type { AppThunk } from '../core/store/types';
import { deviceEvents } from '../platform/deviceEvents';
import { disconnectPrinters } from '../platform/printers';
import { appActionTypes } from './appActionTypes';
import { cleanUserPermission } from './baseDataActions';
import { forgetStall } from './forgetStall';
import { cleanPermission } from './permissions/heldPermissionCodes';
import { UserInfoManager } from './UserInfoManager';

declare module '../platform/deviceEvents' {
  interface DeviceEvents {
    /** The login has ended, and with it whatever was kept for it. */
    resetVrnStore: undefined;
  }
}

/**
 * Ends the session on the device; the backend isn't told. Safe to repeat: several refused requests may each
 * ask for it.
 */
export const logOut =
  (cause = ''): AppThunk =>
  (dispatch) => {
    disconnectPrinters();
    // The root builds a fresh store on this; the actions below still clear the one that screens are leaving.
    deviceEvents.emit('resetVrnStore');
    if (appContext.accessToken) void AliyunPushManager.getInstance().removeAlias();
    appContext.accessToken = '';
    UserInfoManager.getInstance().logOut();
    dispatch({ type: appActionTypes.LOGGED_OUT });
    dispatch(forgetStall());
    dispatch(cleanUserPermission());
    cleanPermission();
    if (cause === 'cancelAccount') Toast.show('账号已注销');
  };

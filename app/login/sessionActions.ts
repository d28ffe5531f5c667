/*
 * Sends a login or a token refresh through one shared path and turns the answer into store
 * actions. `sessionRequest` waits for the reply and drops it if another login or a logout came in
 * between; otherwise it hands a good reply to `enter` and a refusal to `refuse`. The refresh flag
 * decides whether an earlier login has to be cleared first or ended. A separate function reports
 * the device, and three small action creators change the user record directly.
 */
import { Modal } from '../base/common/components/VRNDialog/Modal';
import { Loading } from '../common/component/loading.screen/Loading';
import { apiService } from '../core/api/apiService';
import { analyticEvent, reportLog } from '../core/api/serviceAnalytics';
import type { LoginBody, LoginReply } from '../core/api/sessionApi';
import type { Maybe } from '../core/api/types';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { kf_phone, setAccessToken } from '../core/context/appContext';
import { type ApiFailure, type ApiResult, ErrorCode } from '../core/http/ApiResult';
import { RefusalCode } from '../core/http/RefusalCode';
import { quietly, tellOfFailure } from '../core/http/tellOfFailure';
import type { AppThunk } from '../core/store/types';
import { notes } from '../platform/notes';
import { storage } from '../platform/storage';
import { vrnEnv } from '../platform/vrnEnv';
import { appActionTypes } from './appActionTypes';
import { requestInitStallData } from './baseDataActions';
import { formatConfig } from './formatConfig';
import { getLocalStorageKey } from './getLocalStorageKey';
import { refreshLoginData } from './loginData';
import { takeLoginTicket } from './loginTicket';
import { logOut } from './logOut';
import type { UserInfo } from './UserInfo';
import { UserInfoManager } from './UserInfoManager';

type FormattedLogin = ReturnType<typeof formatConfig>;
/** Gets the record of the login, or false. */
type LoginCallback = (record: FormattedLogin | false) => void;

/** Nothing here may wait: between the first action and the last the store holds a half-made login. */
const enter =
  (reply: Maybe<LoginReply>, isRefresh: boolean, callback?: LoginCallback): AppThunk =>
  (dispatch) => {
    // The token is handed over before the stall's data is requested and before an action goes out.
    // `LOGGED_STATE_LOGIN` replaces the whole user record by `{ loginState: true }`, so it has to
    // precede `refreshLoginData`; the other way round it would wipe what that had put there.
    const record = formatConfig(reply);
    setAccessToken(record.accessToken ?? '', record.personId ?? '', record.stallId ?? '');
    requestInitStallData();
    dispatch({ type: appActionTypes.LOGGED_STATE_LOGIN });
    if (isRefresh) UserInfoManager.getInstance().cleanLogin();
    dispatch(refreshLoginData(record));
    notes.setText(appActionTypes.STORAGE_KEY_PHONE, record.phone ?? '');
    callback?.(record);
  };

/**
 * Leaves the reason of a refusal in the store where the login screen can show it, and otherwise
 * prepares a message in `tell`. A cancelled account changes nothing in the store by itself.
 */
const refuse =
  (result: ApiFailure, isRefresh: boolean): AppThunk =>
  (dispatch) => {
    const { code, msg } = result;
    let tell = () => {};
    switch (code) {
      case RefusalCode.ACCOUNT_CANCELLED:
        tell = () => Modal.showTip({ message: `该账号已注销，如需继续使用请联系客服 ${kf_phone} 申请恢复` });
        break;
      case ErrorCode.BUSSINESS_CODE.CONT_SEND_MSG:
        dispatch({ type: appActionTypes.LOGGED_STATE_SHOW });
        break;
      case RefusalCode.CODE_WITHOUT_RIGHTS:
        dispatch({ type: appActionTypes.NOT_CODE_POWER, res: result });
        break;
      case ErrorCode.BUSSINESS_CODE.NO_LGOIN_PERMISSION_CODE:
        dispatch({ type: appActionTypes.LOGINED_NO_PERMISSION, msg });
        break;
      default:
        dispatch({ type: appActionTypes.LOGGED_STATE_DEFAULT });
        tell = () => tellOfFailure(result);
    }
    // The saved login is over. That closes all that lies above the screens, but the next login screen still says what the
    // store knows.
    if (isRefresh) dispatch(logOut());
    // Comes after the logout, which would close a tip opened earlier. For the three codes whose
    // reason is in the store this does nothing.
    tell();
  };

const sessionRequest =
  (send: () => Promise<ApiResult<Maybe<LoginReply>>>, isRefresh: boolean, callback?: LoginCallback) =>
  async (dispatch: Parameters<AppThunk>[0]): Promise<void> => {
    // Taken before the request leaves. If login A is under way when B starts, A's late reply finds
    // its ticket outdated: A's callback gets false and the store stays as B left it.
    const isCurrent = takeLoginTicket();
    const endWait = Loading.waiting();
    const result = await quietly(send);
    endWait();
    if (!isCurrent()) {
      // Somebody logged out or in meanwhile, and this reply is not about them.
      callback?.(false);
    } else if (result.code === 200) {
      dispatch(enter(result.data, isRefresh, callback));
    } else {
      // The caller hears of the failure before the store changes or a logout begins. On success
      // `enter` calls back itself, after its actions.
      callback?.(false);
      dispatch(refuse(result, isRefresh));
    }
  };

export const logIn = (
  params: Omit<LoginBody, 'deviceId'>,
  callback?: LoginCallback,
): AppThunk<Promise<void>> =>
  sessionRequest(
    () => apiService.login({ ...params, deviceId: appBaseConfigInfo.deviceId }),
    false,
    callback,
  );

/**
 * Any code but 200 ends the saved login here, whereas a refused `logIn` doesn't log out.
 */
export const updateToken = (
  params: Parameters<typeof apiService.updateToken>[0],
  callback?: LoginCallback,
): AppThunk<Promise<void>> => sessionRequest(() => apiService.updateToken(params), true, callback);

/** Reports the phone's model once per person and stall; a failed report is repeated at a later start. */
export async function getDeviceInfo(): Promise<void> {
  // Built before the waits, so the mark belongs to the login for which the report began.
  const key = getLocalStorageKey('deviceInfo');
  if (storage.getText(key)) return;
  try {
    const info = await vrnEnv.getDeviceInfo();
    const { vendor, model } = typeof info === 'string' ? JSON.parse(info) : info;
    const result = await reportLog(analyticEvent.DEVICE_INFO, { brand: vendor, model });
    if (result?.code === 200) storage.setText(key, 'true');
  } catch (error) {
    console.warn('The device was not reported', error);
  }
}

export const updateUserInfo = (userInfo: UserInfo) => ({ type: appActionTypes.USER_UPDATE, userInfo });

/**
 * The reducer replaces the whole user record for this action and the next one, while `USER_UPDATE`
 * keeps the other fields.
 */
export const changeDialogHide = () => ({ type: appActionTypes.LOGGED_STATE_HIDE });

export const cleanNoPermissionRemind = () => ({ type: appActionTypes.CLEAN_LOGINED_NO_PERMISSION });

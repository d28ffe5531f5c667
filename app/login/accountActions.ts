import { Linking } from 'react-native';
import { Toast } from '../base/common/components/VRNToast/Toast';
import { apiService } from '../core/api/apiService';
import type { Maybe } from '../core/api/types';
import { appBaseConfigInfo } from '../core/context/appBaseConfigInfo';
import { appContext, kf_phone, type StallInfo } from '../core/context/appContext';
import { ErrorCode } from '../core/http/ApiResult';
import { httpRequest } from '../core/http/httpRequest';
import { quietly } from '../core/http/tellOfFailure';
import type { AppThunk } from '../core/store/types';
import { getAppIsBellquin } from '../platform/brand';
import { isiOS } from '../platform/flags';
import { systemAlert } from '../platform/systemAlert';
import { vrnEnv } from '../platform/vrnEnv';
import { changeSelectedPrinter } from './configActions';
import { takeLoginTicket } from './loginTicket';
import { updateUserInfo } from './sessionActions';
import { type AdvertEntry, myActionTypes } from './state';
import { UserInfoManager } from './UserInfoManager';

const STALL_INFO_RETRY_AFTER = 2000;
/** Packages of this channel come from a store or a page, not from the app's own download. */
const BROWSER_CHANNEL = '2';

const OFFER = { upToDate: 0, optional: 1, recommended: 2, forced: 3 };

type Entry = Record<string, unknown>;

/** The further services of the mine tab and the banners. */
export const businessRequests = {
  getBusinessList: () => httpRequest.sassGetWithHideError<Entry[] | undefined>('stall/business/list'),
  getNewAdvertiseList: (position: string) =>
    httpRequest.sassGetWithHideError<Maybe<AdvertEntry[]>>(`advertise/v685/list/${position}`),
  getBusinessDetail: (id: number | string) =>
    httpRequest.sassGetWithHideError<{ name?: string } & Entry>(`stall/business/detail/${id}`),
};

/** The app's own check bothers nobody with optional versions; whoever asks is told of each. */
export const checkVersion =
  (autoCheck: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const ask = () => apiService.checkVersion({ channel: appBaseConfigInfo.channel, system: isiOS ? 2 : 1 });
    const result = await (autoCheck ? quietly(ask) : ask());
    if (result.code !== 200) return;
    const { content, version, url, bellquinUrl } = result.data ?? {};
    const checkResult = Number(result.data?.checkResult ?? OFFER.upToDate);
    const isPressing = checkResult === OFFER.recommended || checkResult === OFFER.forced;
    if (checkResult === OFFER.upToDate && !autoCheck) Toast.show('您已是最新版本');
    dispatch({
      type: myActionTypes.CHECK_VERSION,
      data: {
        autoCheck,
        content: content ?? '',
        version: version ?? '',
        url: (getAppIsBellquin() ? bellquinUrl : url) ?? '',
        force: checkResult === OFFER.forced,
        showIndexModal: autoCheck && isPressing,
        showMyModal: !autoCheck && (isPressing || checkResult === OFFER.optional),
      },
    });
  };

export const closeFouceUpdate = () => ({
  type: myActionTypes.UPDATE_VERSION,
  data: { showIndexModal: false, showMyModal: false },
});

export const downloadApk = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  const { url, force } = getState().myReducer;
  try {
    if (isiOS || String(appBaseConfigInfo.channel) === BROWSER_CHANNEL) {
      // The dialog stays: the person may come back without having installed anything.
      await Linking.openURL(url);
    } else {
      vrnEnv.downloadApk(url, force);
      dispatch(closeFouceUpdate());
    }
  } catch (error) {
    console.warn(error);
    // The system's own dialog: a toast would lie behind the one that offers the update.
    systemAlert(`更新包地址无效，请联系客服 ${kf_phone}`);
  }
};

export const selectPrinter =
  (printerId: number | string, callback?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await apiService.selectPrinter(printerId);
    if (result.code === 200 && isCurrent()) {
      dispatch(changeSelectedPrinter(printerId));
      callback?.();
      Toast.show('切换打印机成功');
    }
  };

export const getStallInfo = (stallInfo: StallInfo) => ({
  type: myActionTypes.FETCH_STALL_INFO,
  data: { stallInfo },
});

/** Until the next login this name stands on receipts and whatever buyers get. */
const followStallName =
  (stallName: string): AppThunk =>
  (dispatch) => {
    const user = UserInfoManager.getInstance();
    if (stallName === user.getStallName()) return;
    const userInfo = user.setStallName(stallName).save().getUserInfo();
    if (userInfo) dispatch(updateUserInfo(userInfo));
  };

/** Asks until the stall's record is there, unless the login has ended. */
export const fetchStallInfo =
  (isRetry = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = takeLoginTicket();
    const result = await quietly(() => apiService.fetchStallInfo(isRetry));
    if (!isCurrent()) return;
    if (result.code === 200) {
      const stallInfo = result.data ?? {};
      dispatch(getStallInfo(stallInfo));
      appContext.stallInfo = stallInfo;
      // It may have got another one on somebody else's phone.
      if (stallInfo.stallName) dispatch(followStallName(stallInfo.stallName));
    } else if (result.code !== ErrorCode.BUSSINESS_CODE.LOGIN_INVALID) {
      setTimeout(() => {
        const { myReducer, user } = getState();
        // A store that was left at a logout never gets a record.
        if (!myReducer.stallInfo && user.isLoggedIn !== false) dispatch(fetchStallInfo(true));
      }, STALL_INFO_RETRY_AFTER);
    }
  };

export const refreshBusinessList =
  (callback?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await businessRequests.getBusinessList();
    if (result.code === 200 && isCurrent()) {
      const list = result.data ?? [];
      dispatch({ type: myActionTypes.REFRESH_SERVE, data: list });
      if (list.length > 0) callback?.();
    }
  };

export const refreshAdvertiseList =
  (position: string, callback?: () => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await businessRequests.getNewAdvertiseList(position);
    if (result.code === 200 && isCurrent()) {
      const list = result.data ?? [];
      if (list.length > 0) callback?.();
      dispatch({ type: myActionTypes.REFRESH_AD, data: list });
    }
  };

export const updateStallNameAndPhone =
  (
    stallName: string,
    stallPhone: string,
    callback?: (answer: { code?: number; msg?: string }) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await apiService.updateStallNameAndPhone({ stallName, stallPhone });
    callback?.({ code: result.code, msg: result.msg });
    if (result.code !== 200) return;
    Toast.show('修改成功');
    if (isCurrent()) dispatch(followStallName(stallName));
  };

export const updatePassword =
  (body: object, callback?: () => void): AppThunk<Promise<void>> =>
  async () => {
    const result = await apiService.updatePassword(body);
    if (result.code === 200) {
      Toast.show(result.msg || '操作成功');
      callback?.();
    }
  };

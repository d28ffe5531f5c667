import { apiService } from '../core/api/apiService';
import { appContext, type StallInfo } from '../core/context/appContext';
import { httpRequest } from '../core/http/httpRequest';
import type { AppThunk } from '../core/store/types';
import { notes } from '../platform/notes';
import { takeLoginTicket } from './loginTicket';
import { REFRESH_PERMISSION, type RefreshPermissionState } from './state';

/** The stall record of the last refresh on this device, so that the next one knows the edition early. */
const STALL_TYPE_KEY = 'stallTypeKey';

function takeOverEdition(stall: StallInfo | null | undefined): void {
  appContext.type = Number(stall?.type) || appContext.type;
}

const loadBaseData = (): AppThunk<Promise<void>> => async (dispatch) => {
  const isCurrent = takeLoginTicket();
  const result = await apiService.fetchBaseData();
  if (result.code !== 200 || !isCurrent()) return;
  dispatch({ type: REFRESH_PERMISSION.LOAD_USER_PERMISSION, payload: result.data });
  if (result.data?.stallVO) {
    takeOverEdition(result.data.stallVO);
    notes.setRecord(STALL_TYPE_KEY, result.data.stallVO);
  }
};

/** Asks for permissions and edition once a day, or at once when forced. Doesn't wait for the reply. */
export const refreshBaseData =
  ({ refreshTime }: RefreshPermissionState['refreshPermission'], force: boolean): AppThunk =>
  (dispatch) => {
    if (refreshTime > 0 && !force && new Date(refreshTime).getDate() === new Date().getDate()) {
      dispatch({ type: REFRESH_PERMISSION.DEFAULT });
      return;
    }
    takeOverEdition(notes.getRecord<StallInfo>(STALL_TYPE_KEY));
    dispatch(loadBaseData());
  };

export const cleanUserPermission = (): AppThunk => (dispatch) => {
  dispatch({ type: REFRESH_PERMISSION.CLEAN_USER_PERMISSION });
};

export const requestInitStallData = () =>
  httpRequest.postWithoutChange<unknown>('vrnUser/initStallData', {}, true);

/** One entry of the stall's configuration, always a text. */
export const getConfig = (configKey: string) =>
  httpRequest.paramGet<string>('cashierConfigResource/getConfig', { configKey });

export const updateConfig = (configKey: string, configValue: string) =>
  httpRequest.post<unknown>('cashierConfigResource/updateConfig', { configKey, configValue }, false, {
    unexplained: '保存失败',
  });

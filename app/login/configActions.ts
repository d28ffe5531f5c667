import { Loading } from '../common/component/loading.screen/Loading';
import { apiService } from '../core/api/apiService';
import { ErrorCode } from '../core/http/ApiResult';
import { isAnswer, isWithoutAnswer } from '../core/http/isAnswer';
import { quietly, tellOfFailure } from '../core/http/tellOfFailure';
import type { AppThunk } from '../core/store/types';
import { deviceEvents } from '../platform/deviceEvents';
import { appActionTypes } from './appActionTypes';
import { updateConfig } from './baseDataActions';
import { configManager } from './config/configManager';
import { homeEventKeys } from './homeEventKeys';
import { takeLoginTicket } from './loginTicket';
import { logOut } from './logOut';

const RETRY_AFTER = 100;
/** A backend that is overrun, or starts again, must not be asked ten times a second by every phone. */
const RETRY_AFTER_BUSY = 3000;

/** A start on a slow network takes as long. Then pages say what is missing and offer another try: nothing may cover that. */
export const CONFIG_PATIENCE = 3000;

let nextTry: ReturnType<typeof setTimeout> | undefined;

const { BAD_GATEWAY, SERVICES_STOP, REQUEST_TIME_OUT, HTTP_NOT_SUPPORTED } = ErrorCode.HTTP_CODE;
const busyCodes: readonly unknown[] = [BAD_GATEWAY, SERVICES_STOP, REQUEST_TIME_OUT, HTTP_NOT_SUPPORTED];

/**
 * Without a network, or when only a gateway answers, it asks again until a configuration is there or nobody is logged in
 * any more. It does so in the background: the loading picture would flash all the time, or keep the person from logging
 * out.
 */
export const fetchConfig =
  (isRetry = false): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const isCurrent = takeLoginTicket();
    const endWait = isRetry ? undefined : Loading.waiting(CONFIG_PATIENCE);
    const result = await quietly(() => apiService.fetchConfig(isRetry));
    endWait?.();
    if (!isCurrent()) return;
    const isBusy = busyCodes.includes(result.code);
    if (result.code === 200) {
      dispatch({ type: appActionTypes.LOADED_CONFIG, configManager: configManager.init(result.data ?? {}) });
      // What the home page asked for meanwhile got no answer either.
      if (isRetry) deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);
    } else if (isBusy || isWithoutAnswer(result)) {
      const tryAgain = () => {
        const { config, user } = getState();
        if (!config.configManager && user.isLoggedIn) dispatch(fetchConfig(true));
      };
      // One that somebody has asked for meanwhile goes on in this one's place.
      clearTimeout(nextTry);
      nextTry = setTimeout(tryAgain, isBusy ? RETRY_AFTER_BUSY : RETRY_AFTER);
    } else {
      dispatch(logOut());
      tellOfFailure(result, '获取商行配置失败，请重新登录');
    }
  };

/**
 * The app stays open for days, and what the stall has set up meanwhile on another phone holds here, too. In the background:
 * what can't be had stays as it is, and ends no login. False when no answer came: a phone that wakes up may have no network
 * yet.
 */
export const renewConfig = (): AppThunk<Promise<boolean>> => async (dispatch) => {
  // Until there is one, `fetchConfig` asks for it.
  if (!configManager.havConfig()) return true;
  const isCurrent = takeLoginTicket();
  const result = await quietly(() => apiService.fetchConfig());
  if (!isCurrent()) return true;
  if (result.code !== 200 || !result.data?.config) return isAnswer(result);
  // Receipts mustn't come out somewhere else in the middle of a night's work.
  const stallPrinterVOS = configManager.getPrinterList();
  configManager.init({ ...result.data, stallPrinterVOS });
  dispatch({ type: appActionTypes.LOADED_CONFIG, configManager });
  return true;
};

/** Loads the configuration again when the backend says that the calculation rules have changed. */
export const checkCalculateConfig = (): AppThunk<Promise<void>> => async (dispatch) => {
  const result = await apiService.checkCalculateConfig();
  if (result.code === 200 && result.data) dispatch(fetchConfig());
};

/** Changes an entry of the stall's configuration; on this device once the backend has taken it. */
export const changeConfig =
  (key: string, value: boolean | number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await updateConfig(key, String(value));
    if (result.code !== 200 || !isCurrent()) return;
    configManager.setConfigWithKey(key, value);
    dispatch({ type: appActionTypes.CHANGED_CONFIG, configManager });
  };

export const enableAppVoiceConfig =
  (open: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const result = await apiService.enableAppVoiceConfig({ open });
    if (result.code !== 200 || !isCurrent()) return;
    configManager.setEnableAppVoice(open);
    dispatch({ type: appActionTypes.VOICE_CONFIG, configManager });
  };

export const enableTradeFeeConfig =
  (open: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const endWait = Loading.waiting();
    const result = await apiService.enableTradeFeeConfig({ open });
    endWait();
    if (result.code === 200 && isCurrent()) dispatch(fetchConfig());
  };

export const changeSelectedPrinter =
  (printerId: number | string): AppThunk =>
  (dispatch) => {
    configManager.selectedPrinter(printerId);
    dispatch({ type: appActionTypes.PRINTER_CONFIG, configManager });
  };

/** Tells the screens that the saved printer has changed. */
export const updateSelectDescktopPrinter = (): AppThunk => (dispatch, getState) => {
  const { configManager: held } = getState().config;
  if (held) dispatch({ type: appActionTypes.PRINTER_CONFIG, configManager: held });
};

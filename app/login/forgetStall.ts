import { appContext } from '../core/context/appContext';
import type { AppThunk } from '../core/store/types';
import { appActionTypes } from './appActionTypes';
import { configManager } from './config/configManager';
import { dropAllOfStall } from './dropWithStall';
import { myActionTypes } from './state';

/**
 * Drops what was loaded for the open stall. The next stall's own may come late; until then the old fees, figures and
 * address would pass for its.
 */
export const forgetStall = (): AppThunk => (dispatch) => {
  configManager.init({});
  appContext.stallInfo = {};
  dropAllOfStall();
  dispatch({ type: appActionTypes.DELETE_CONFIG });
  dispatch({ type: myActionTypes.FETCH_STALL_INFO, data: { stallInfo: undefined } });
  dispatch({ type: myActionTypes.REFRESH_AD, data: [] });
};

import { ConfigData } from '../business/cashier/cart/ConfigData';
import { setLastGoodsGrossWeight } from '../business/cashier/cart/lastGoodsGrossWeight';
import { homeActionTypes } from '../business/home/state';
import { appContext } from '../core/context/appContext';
import type { AppThunk } from '../core/store/types';
import { appActionTypes } from './appActionTypes';
import { configManager } from './config/configManager';
import { myActionTypes } from './state';

export const deleteConfig = () => ({ type: appActionTypes.DELETE_CONFIG });

export const resetHomeAllData = () => ({ type: homeActionTypes.RESET_ALL_DATA });

/**
 * Drops what was loaded for the open stall. The next stall's own may come late; until then the old fees, figures and
 * address would pass for its.
 */
export const forgetStall = (): AppThunk => (dispatch) => {
  configManager.init({});
  appContext.stallInfo = {};
  Object.assign(ConfigData.getIntance(), new ConfigData());
  setLastGoodsGrossWeight(0);
  dispatch(deleteConfig());
  dispatch(resetHomeAllData());
  dispatch({ type: myActionTypes.FETCH_STALL_INFO, data: { stallInfo: undefined } });
  dispatch({ type: myActionTypes.REFRESH_AD, data: [] });
};

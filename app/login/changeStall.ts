import { Loading } from '../common/component/loading.screen/Loading';
import { apiService } from '../core/api/apiService';
import { formDB } from '../core/form/FormDB';
import { getMac } from '../core/getMac';
import { isWithoutAnswer } from '../core/http/isAnswer';
import { quietly, tellOfFailure } from '../core/http/tellOfFailure';
import type { AppThunk } from '../core/store/types';
import { deviceEvents } from '../platform/deviceEvents';
import { appActionTypes } from './appActionTypes';
import { fetchConfig } from './configActions';
import { forgetStall } from './forgetStall';
import { formatConfig } from './formatConfig';
import { homeEventKeys } from './homeEventKeys';
import { refreshLoginData } from './loginData';
import { takeLoginTicket } from './loginTicket';
import { logOut } from './logOut';

/**
 * A refused switch leaves everything as it is; one without an answer ends the session. Half-filled forms belong to the
 * stall that is left.
 */
export const changeStall =
  (stallId: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isCurrent = takeLoginTicket();
    const mac = await getMac();
    const endWait = Loading.waiting();
    const result = await quietly(() => apiService.selectStall({ selectStallId: stallId, mac, loginMode: 4 }));
    endWait();
    if (!isCurrent()) return;
    if (result.code === 200 || isWithoutAnswer(result)) void formDB.removeAllData();
    if (result.code === 200) {
      const showNewStall = () => {
        deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY, { loading: true });
        deviceEvents.emit('SWITCH_STALL_NOTICE');
        dispatch(fetchConfig());
      };
      dispatch(forgetStall());
      dispatch({ type: appActionTypes.STALL_LEFT });
      dispatch(refreshLoginData(formatConfig(result.data), showNewStall));
    } else {
      if (isWithoutAnswer(result)) dispatch(logOut());
      // Only now: a logout closes whatever lies above the screens.
      tellOfFailure(result);
    }
  };

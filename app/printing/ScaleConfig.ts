import type { AppThunk } from '../core/store/types';
import { wait } from '../core/wait';
import { takeLoginTicket } from '../login/loginTicket';
import { ScaleModule } from '../platform/scale';
import { vrnEnv } from '../platform/vrnEnv';
import { takeScaleTurn } from './connectionTurns';
import { changeScaleOpenStatus } from './deviceSwitches';
import { scaleSettings } from './scaleSettings';

const CONNECT_ATTEMPTS = 3;
const CONNECT_TIME = 2000;

/** The scale that was asked for last. */
let askedId: string | undefined;

export function connectScale(id: string): void {
  askedId = id;
  ScaleModule.connect(id);
}

/** The settings of the Bluetooth scale. The slice `user` tells screens whether it is on and connected. */
export const ScaleConfig = {
  ...scaleSettings,

  /** After the login and after each change of stall: asks the saved scale back a few times. */
  init: (): AppThunk<Promise<void>> => async (dispatch) => {
    // The scale of the stall that was left would weigh this one's goods.
    if (askedId !== undefined && askedId !== scaleSettings.getDevice()?.id) ScaleModule.disconnect();
    if (!scaleSettings.isScaleEnabled()) return;
    dispatch(changeScaleOpenStatus(true, false));
    const isMyTurn = takeScaleTurn();
    if (!scaleSettings.getDevice()?.id || (await vrnEnv.getBtStatus()) !== 1) return;
    for (let attempt = 0; attempt < CONNECT_ATTEMPTS; attempt += 1) {
      const id = scaleSettings.getDevice()?.id;
      if (!id || !isMyTurn()) return;
      connectScale(id);
      await wait(CONNECT_TIME);
      const isConnected = await ScaleModule.getConnectStatus();
      // It may have been switched off meanwhile, or belong to somebody else by now.
      if (!isMyTurn() || !scaleSettings.isScaleEnabled()) return;
      if (isConnected) {
        dispatch(changeScaleOpenStatus(true, true));
        return;
      }
    }
  },

  /** Brings the switch and the connection, as they are now, into the slice. */
  refreshScaleStatus: (): AppThunk<Promise<void>> => async (dispatch) => {
    const isSameLogin = takeLoginTicket();
    const isConnected = scaleSettings.isScaleEnabled() && (await ScaleModule.getConnectStatus());
    if (isSameLogin()) dispatch(changeScaleOpenStatus(scaleSettings.isScaleEnabled(), isConnected));
  },
};

import { initialVersion_390_Novice } from './business/home/noviceActions';
// Takes its place in the HTTP client: modules otherwise run when something in them is first used.
import './core/api/addLog';
import { STALL_TYPE } from './core/constants';
import { appBaseConfigInfo } from './core/context/appBaseConfigInfo';
import { appContext } from './core/context/appContext';
import { loadNativeVersion } from './core/context/nativeVersion';
import { getMac } from './core/getMac';
import { fetchScreen } from './core/navigation/fetchScreen';
import type { AppDispatch } from './core/store/types';
import { fetchLoginData } from './login/loginData';
import { getDeviceInfo, updateToken } from './login/sessionActions';
import { hotUpdateCheck, hotUpdateSetup } from './login/update/hotUpdate';
import { lockPortrait } from './platform/screen';
import { storage } from './platform/storage';

const versionKey = 'LocalVersionCode';

/** Whether this is the first start of a version. It is noted at once, so that the next start is a plain one. */
function checkHaveNewVersion(): boolean {
  const current = String(appBaseConfigInfo.versionCode);
  try {
    if (storage.getText(versionKey) === current) return false;
    storage.setText(versionKey, current);
  } catch (error) {
    console.warn('The version of the last start is unknown', error);
  }
  return true;
}

/** A logout replaces the store, so the store to dispatch to is asked for each time. */
type CurrentDispatch = () => AppDispatch;

async function refreshToken(dispatch: CurrentDispatch): Promise<boolean> {
  const params = { selectStallId: appContext.stallId, mac: await getMac() };
  let isRenewed = false;
  await dispatch()(
    updateToken(params, (login) => {
      isRenewed = login !== false;
    }),
  );
  return isRenewed;
}

/** Resolves with whether the saved login still holds: a new version takes a fresh token, and without one it's over. */
async function continueLogin(dispatch: CurrentDispatch): Promise<boolean> {
  const version = await loadNativeVersion();
  if (!version || !checkHaveNewVersion()) return true;
  dispatch()(initialVersion_390_Novice());
  return refreshToken(dispatch);
}

/** From the first drawing to the first usable page. `showApp` takes the launch picture away. */
export function startUp(dispatch: CurrentDispatch, showApp: () => void): void {
  lockPortrait();
  hotUpdateSetup();
  void hotUpdateCheck();
  dispatch()(
    fetchLoginData((userInfo) => {
      if (!userInfo) {
        showApp();
        return;
      }
      // The launch picture stays until the first page's code is there. Whoever shows the page sees to a failure.
      const firstPage = userInfo.type === STALL_TYPE.ShouJiJiJianBan ? 'MiniTabsView' : 'Tabbar';
      const code = fetchScreen(firstPage).catch(() => undefined);
      continueLogin(dispatch)
        .catch((error) => {
          // Whatever went wrong, the saved login is good until the backend refuses it.
          console.warn('The start was cut short', error);
          return true;
        })
        .then((isLoggedIn) => {
          // Without a login the first page isn't needed.
          if (isLoggedIn) return code.then(showApp);
          showApp();
        });
      void getDeviceInfo();
    }),
  );
}

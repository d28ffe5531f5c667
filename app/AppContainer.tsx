import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { AppState } from 'react-native';
import { Toast } from './base/common/components/VRNToast/Toast';
import { AliyunPushManager } from './common/service/AliyunPushManager';
import { STALL_TYPE } from './core/constants';
import { appContext } from './core/context/appContext';
import { MiniNavigator, VRNLoginNavigator, VRNNavigator } from './core/navigation/navigators';
import { useAppDispatch, useAppSelector } from './core/store/hooks';
import { ACTION_CLEAN_NO_PERMISSION } from './core/store/netWorkError';
import { LaunchScreen } from './LaunchScreen';
import { fetchStallInfo } from './login/accountActions';
import { refreshBaseData } from './login/baseDataActions';
import { fetchConfig, renewConfig } from './login/configActions';
import { logOut } from './login/logOut';
import { deviceEvents } from './platform/deviceEvents';
import { hideSplash } from './platform/screen';
import { startUp } from './startUp';
import { useFreshPages } from './useFreshPages';

/**
 * Starts the app once and then shows the stack that fits the login. It outlives its store: every logout puts a new
 * one under it, so whatever runs later must dispatch to the store of that moment.
 */
export function AppContainer() {
  const [isLoading, setIsLoading] = useState(true);
  const dispatch = useAppDispatch();
  const isLoggedIn = useAppSelector((state) => state.user.isLoggedIn);
  const edition = useAppSelector((state) => state.user.userInfo?.type);
  const noPermission = useAppSelector((state) => state.netWorkErrorReducer.noPermission);
  const permissionState = useAppSelector((state) => state.refreshPermissionReducer.refreshPermission);

  const currentDispatch = useRef(dispatch);
  useEffect(() => {
    currentDispatch.current = dispatch;
    appContext.dispatch = dispatch;
  }, [dispatch]);

  useEffect(() => {
    const current = () => currentDispatch.current;
    startUp(current, () => setIsLoading(false));
    const appState = AppState.addEventListener('change', (state) => {
      if (state === 'active') void AliyunPushManager.getInstance().syncIOSBadgeNumber(0);
    });
    const logOutNotice = deviceEvents.addListener('logOutNotice', (reason) => {
      const isThrownOut = appContext.accessToken !== '';
      current()((act, getState) => {
        // What is sent after a logout is refused, too. Another one would close what the login screen says about the first.
        if (isThrownOut || getState().user.isLoggedIn) act(logOut());
      });
      if (isThrownOut) Toast.show(reason || '登录已失效，请重新登录');
    });
    return () => {
      appState.remove();
      logOutNotice.remove();
    };
  }, []);

  // What somebody may do, how the stall sells, and what its receipts say of it.
  useFreshPages(async () => {
    if (!isLoggedIn) return true;
    dispatch(refreshBaseData(permissionState, true));
    void dispatch(fetchStallInfo());
    return dispatch(renewConfig());
  });

  useEffect(() => {
    if (!isLoading) hideSplash();
  }, [isLoading]);

  // Whatever the first page is, it needs the stall's configuration before all that it asks for by itself. A change of
  // stall fetches its own.
  useLayoutEffect(() => {
    if (!isLoading && isLoggedIn) dispatch(fetchConfig());
  }, [isLoading, isLoggedIn, dispatch]);

  const reloadPermissions = useEffectEvent(() => {
    dispatch(refreshBaseData(permissionState, true));
    dispatch({ type: ACTION_CLEAN_NO_PERMISSION });
  });
  useEffect(() => {
    if (noPermission) reloadPermissions();
  }, [noPermission]);

  if (isLoading) return <LaunchScreen />;
  if (!isLoggedIn) return <VRNLoginNavigator />;
  return edition === STALL_TYPE.ShouJiJiJianBan ? <MiniNavigator /> : <VRNNavigator />;
}

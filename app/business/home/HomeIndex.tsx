import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { Band } from '@/common/component/page/Band';
import { NetworkErrorBar, NoInternetBar } from '@/common/component/page/NetworkBars';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { bs } from '@/common/style/bs';
import { safeArea } from '@/common/style/safeArea';
import { FetchedPart, LazyPart } from '@/core/navigation/FetchedPart';
import { LatePart } from '@/core/navigation/LatePart';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { homeEventKeys } from '@/login/homeEventKeys';
import { UserInfoManager } from '@/login/UserInfoManager';
import { deviceEvents } from '@/platform/deviceEvents';
import { getHomeBody } from './homeBodies';
import { initialNovice } from './noviceActions';
import type { HomeBodyProps } from './parts/HomeBodyProps';
import { HOME_BAND } from './parts/homeBand';
import { TABS } from './state';

/** What the home page does besides showing itself. */
const services = new LazyPart(async () => (await import('./services/HomeServices')).HomeServices);

const reload = () => deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);

/** Whoever comes back from another page sees new figures. The bodies load the first ones by themselves. */
function useReloadOnReturn(): void {
  const { getState } = useAppStore();
  const appearances = useRef(0);
  usePageFocus({
    didFocus: () => {
      if (getState().navigation.tab !== TABS.HOME) return;
      if (appearances.current > 0) reload();
      appearances.current += 1;
    },
  });
}

/** Why there is nothing new. The page moves down for it. */
function NetworkNotice() {
  const { isShowNoInternetError, isShowNetWorkError } = useAppSelector((state) => state.netWorkErrorReducer);
  if (!isShowNoInternetError && !isShowNetWorkError) return null;
  return (
    <Band colors={HOME_BAND} style={styles.notice}>
      <View style={styles.bar}>
        {isShowNoInternetError ? <NoInternetBar /> : <NetworkErrorBar againRefresh={reload} />}
      </View>
    </Band>
  );
}

/** The home tab. It lives from the login to the logout and shows each role a page of its own. */
export function HomeIndex({ navigation }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(initialNovice());
  }, [dispatch]);
  useReloadOnReturn();
  const role = useAppSelector(() => UserInfoManager.getInstance().getPriorityRole());
  const stallId = useAppSelector(({ user }) => user.userInfo?.stallId);
  const hasConfig = useAppSelector(({ config }) => config.haveConfig);
  return (
    <View style={styles.page}>
      <NetworkNotice />
      <FetchedPart key={`${stallId} ${role}`} part={getHomeBody(role)} props={{ navigation }} />
      <LatePart part={services} props={{ navigation }} isReady={hasConfig} />
    </View>
  );
}

const BAR_HEIGHT = bs.setHeight(80);

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The bar itself lies below the status bar, where the dark band of the page begins.
  notice: { ...BAR_HEIGHT, zIndex: 1 },
  bar: { position: 'absolute', top: safeArea.top, left: 0, right: 0 },
});

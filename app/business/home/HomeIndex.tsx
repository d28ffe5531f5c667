/*
 * Hosts the home page that fits the person's role, and beside it the services, which wait for the
 * stall's configuration. Role, stall and configuration state are read through the store, so a
 * change in them renders the page anew. The novice state is set up by an effect after the first
 * render.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { FetchedPart, LazyPart } from '@/core/navigation/FetchedPart';
import { LatePart } from '@/core/navigation/LatePart';
import { useAppDispatch, useAppSelector, useAppStore } from '@/core/store/hooks';
import { UserInfoManager } from '@/login/UserInfoManager';
import { getHomeBody } from './homeBodies';
import { initialNovice } from './noviceActions';
import type { HomeBodyProps } from './parts/HomeBodyProps';
import { useReloadOnReturn } from './parts/useReloadOnReturn';
import { TABS } from './state';

/** What the home page does besides showing itself. */
const services = new LazyPart(async () => (await import('./services/HomeServices')).HomeServices);

/** The home tab. It lives from the login to the logout and shows each role a page of its own. */
export function HomeIndex({ navigation }: HomeBodyProps) {
  const dispatch = useAppDispatch();
  useEffect(() => {
    dispatch(initialNovice());
  }, [dispatch]);
  const { getState } = useAppStore();
  // The tab is read from the store when the function is called, so this line doesn't subscribe the
  // page to tab changes.
  useReloadOnReturn(() => getState().navigation.tab === TABS.HOME);
  // The selector ignores the state it is given; the store only prompts it to ask UserInfoManager
  // again.
  const role = useAppSelector(() => UserInfoManager.getInstance().getPriorityRole());
  // Together with the role this forms the key of the body, so another stall or role mounts a fresh
  // page instead of keeping the old one's state.
  const stallId = useAppSelector(({ user }) => user.userInfo?.stallId);
  const hasConfig = useAppSelector(({ config }) => config.haveConfig);
  return (
    <View style={styles.page}>
      <FetchedPart key={`${stallId} ${role}`} part={getHomeBody(role)} props={{ navigation }} />
      <LatePart part={services} props={{ navigation }} isReady={hasConfig} />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });

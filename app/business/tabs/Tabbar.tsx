import { memo, useEffect, useRef } from 'react';
import { StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { fetchWhenIdle } from '../../core/fetchWhenIdle';
import { FailureBoundary } from '../../core/navigation/FailureBoundary';
import { FailureNotice } from '../../core/navigation/FailureNotice';
import { FetchedPart, LazyPart } from '../../core/navigation/FetchedPart';
import type { PageProps } from '../../core/navigation/pageProps';
import { useAppSelector } from '../../core/store/hooks';
import { HomeIndex } from '../home/HomeIndex';
import type { HomeBodyProps } from '../home/parts/HomeBodyProps';
import { TABS, type TabKey } from '../home/state';
import { TabButtons } from './TabButtons';

const managePage = new LazyPart(async () => (await import('../discovery/ManagePage')).ManagePage);
const minePage = new LazyPart(async () => (await import('../mine/tab/MinePage')).MinePage);

/** What the system writes at the top has to be read on the page's ground. */
const tabSigns: Record<TabKey, StatusBarStyle> = {
  [TABS.HOME]: 'light-content',
  [TABS.DISCOVERY]: 'dark-content',
  [TABS.PERSON]: 'light-content',
};

/** A change of the tab draws no page anew, and a page that fails leaves the others. */
const TabPage = memo(function TabPage({ tab, navigation }: HomeBodyProps & { tab: TabKey }) {
  return (
    <FailureBoundary fallback={FailureNotice}>
      {tab === TABS.HOME && <HomeIndex navigation={navigation} />}
      {tab === TABS.DISCOVERY && <FetchedPart part={managePage} props={{ navigation }} />}
      {tab === TABS.PERSON && <FetchedPart part={minePage} props={{ navigation }} />}
    </FailureBoundary>
  );
});

/** The first page of the full editions. A tab is made when it is first opened, and then stays until the logout. */
export function Tabbar({ navigation }: PageProps) {
  const tab = useAppSelector((state) => state.navigation.tab);
  const isHidden = useAppSelector((state) => state.navigation.tabHidden);
  const opened = useRef(new Set<TabKey>()).current;
  opened.add(tab);
  useEffect(() => fetchWhenIdle([managePage.fetch, minePage.fetch]), []);
  return (
    <View style={styles.screen}>
      <View style={styles.pages}>
        {[...opened].map((key) => (
          <View key={key} style={key === tab ? styles.page : styles.hidden}>
            <TabPage tab={key} navigation={navigation} />
          </View>
        ))}
      </View>
      {!isHidden && <TabButtons selected={tab} />}
      {/* Of all that are there the youngest decides, so each tab gets one of its own. */}
      <StatusBar key={tab} translucent backgroundColor="transparent" barStyle={tabSigns[tab]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  pages: { flex: 1 },
  page: { flex: 1 },
  hidden: { display: 'none' },
});

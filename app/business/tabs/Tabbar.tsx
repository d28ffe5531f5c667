import { StatusBar, type StatusBarStyle, StyleSheet, View } from 'react-native';
import { LazyPart } from '@/core/navigation/FetchedPart';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppSelector } from '@/core/store/hooks';
import { HomeIndex } from '../home/HomeIndex';
import { TABS, type TabKey } from '../home/state';
import { TabButtons } from './TabButtons';
import { TabPages } from './TabPages';

const pages = {
  [TABS.HOME]: HomeIndex,
  [TABS.DISCOVERY]: new LazyPart(async () => (await import('../discovery/ManagePage')).ManagePage),
  [TABS.PERSON]: new LazyPart(async () => (await import('../mine/tab/MinePage')).MinePage),
};

/** What the system writes at the top has to be read on the page's ground. */
const tabSigns: Record<TabKey, StatusBarStyle> = {
  [TABS.HOME]: 'light-content',
  [TABS.DISCOVERY]: 'dark-content',
  [TABS.PERSON]: 'light-content',
};

/** The first page of the full editions. */
export function Tabbar({ navigation }: PageProps) {
  const tab = useAppSelector((state) => state.navigation.tab);
  const isHidden = useAppSelector((state) => state.navigation.tabHidden);
  return (
    <View style={styles.screen}>
      <TabPages pages={pages} selected={tab} navigation={navigation} />
      {!isHidden && <TabButtons selected={tab} />}
      {/* Of all that are there the youngest decides, so each tab gets one of its own. */}
      <StatusBar key={tab} translucent backgroundColor="transparent" barStyle={tabSigns[tab]} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
});

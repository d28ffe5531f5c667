import { memo, useEffect, useRef } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { TABS, type TabKey } from '../../business/home/state';
import { TabButton } from '../../business/tabs/TabButton';
import { switchTab } from '../../business/tabs/tabActions';
import { img } from '../../common/resources/images';
import { bs } from '../../common/style/bs';
import { color } from '../../common/style/color';
import { safeArea } from '../../common/style/safeArea';
import { fetchWhenIdle } from '../../core/fetchWhenIdle';
import { FailureBoundary } from '../../core/navigation/FailureBoundary';
import { FailureNotice } from '../../core/navigation/FailureNotice';
import { FetchedPart, LazyPart } from '../../core/navigation/FetchedPart';
import type { PageProps } from '../../core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '../../core/store/hooks';
import { MiniHome } from '../home/MiniHome';
import { useExitQuestion } from './useExitQuestion';

const minePage = new LazyPart(async () => (await import('../../business/mine/tab/MinePage')).MinePage);

const tabs = [
  {
    key: TABS.HOME,
    title: '首页',
    icon: img.icon_cashRegister,
    selectedIcon: img.icon_cashRegister_selete,
  },
  { key: TABS.PERSON, title: '我的', icon: img.icon_person_dark, selectedIcon: img.icon_person },
];

/** A change of the tab draws no page anew, and a page that fails leaves the other. */
const TabPage = memo(function TabPage({ tab, navigation }: Pick<PageProps, 'navigation'> & { tab: TabKey }) {
  return (
    <FailureBoundary fallback={FailureNotice}>
      {tab === TABS.PERSON ? (
        <FetchedPart part={minePage} props={{ navigation }} />
      ) : (
        <MiniHome navigation={navigation} />
      )}
    </FailureBoundary>
  );
});

/** The first page of the smallest edition. 我的 is made when it is first opened; both tabs stay until the logout. */
export function MiniTabsView({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const tab = useAppSelector((state) => state.navigation.tab);
  const isHidden = useAppSelector((state) => state.navigation.tabHidden);
  const opened = useRef(new Set<TabKey>()).current;
  opened.add(tab);
  useEffect(() => fetchWhenIdle([minePage.fetch]), []);
  useExitQuestion();
  return (
    <View style={styles.screen}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <View style={styles.page}>
        {[...opened].map((key) => (
          <View key={key} style={key === tab ? styles.page : styles.hidden}>
            <TabPage tab={key} navigation={navigation} />
          </View>
        ))}
      </View>
      {!isHidden && (
        <View accessibilityRole="tablist" style={styles.bar}>
          {tabs.map(({ key, ...one }) => (
            <TabButton key={key} {...one} isSelected={key === tab} onPress={() => dispatch(switchTab(key))} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flex: 1 },
  hidden: { display: 'none' },
  bar: {
    height: bs.setHeight(112).height + safeArea.bottom,
    flexDirection: 'row',
    paddingBottom: safeArea.bottom,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
});

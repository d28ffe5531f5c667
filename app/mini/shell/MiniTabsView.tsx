/*
 * Shows the page of the selected tab with a tab bar below it. The selection isn't kept here: a
 * press on a button dispatches `switchTab`, and the tab read back from the store decides both the
 * page and the highlighted button. The store can also take the bar away. `useExitQuestion` handles
 * the back key for this page.
 */
import { StatusBar, StyleSheet, View } from 'react-native';
import { TABS } from '@/business/home/state';
import { TabButton } from '@/business/tabs/TabButton';
import { TabPages } from '@/business/tabs/TabPages';
import { switchTab } from '@/business/tabs/tabActions';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { LazyPart } from '@/core/navigation/FetchedPart';
import type { PageProps } from '@/core/navigation/pageProps';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { MiniHome } from '../home/MiniHome';
import { useExitQuestion } from './useExitQuestion';

/**
 * Built once for the module, so the `LazyPart` stays the same object through all renders. If the
 * store holds DISCOVERY, the home page is given for it, but no button is highlighted, since no
 * entry of `tabs` has that key.
 */
const pages = {
  [TABS.HOME]: MiniHome,
  // There is no such tab here.
  [TABS.DISCOVERY]: MiniHome,
  [TABS.PERSON]: new LazyPart(async () => (await import('@/business/mine/tab/MinePage')).MinePage),
};

/**
 * All fields but `key` are spread into `TabButton` as props; React keeps `key` for itself, so it
 * is passed separately and compared with the store's tab.
 */
const tabs = [
  {
    key: TABS.HOME,
    title: '首页',
    icon: img.icon_cashRegister,
    selectedIcon: img.icon_cashRegister_selete,
  },
  { key: TABS.PERSON, title: '我的', icon: img.icon_person_dark, selectedIcon: img.icon_person },
];

/** The first page of the smallest edition. */
export function MiniTabsView({ navigation }: PageProps) {
  const dispatch = useAppDispatch();
  const tab = useAppSelector((state) => state.navigation.tab);
  const isHidden = useAppSelector((state) => state.navigation.tabHidden);
  useExitQuestion();
  return (
    <View style={styles.screen}>
      <StatusBar translucent backgroundColor="transparent" barStyle="light-content" />
      <TabPages pages={pages} selected={tab} navigation={navigation} />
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

/**
 * The bottom inset is added to the height and again as padding, so the buttons keep their room:
 * with an inset of 34 the bar is 34 higher, and those 34 stay empty below the buttons.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  bar: {
    height: bs.setHeight(112).height + safeArea.bottom,
    flexDirection: 'row',
    paddingBottom: safeArea.bottom,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
});

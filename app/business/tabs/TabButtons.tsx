/*
 * Draws the tab bar and turns a press into a tab switch. The highlight follows the `selected`
 * prop, while a press is checked against the tab in the store; `switchTab` changes the store, and
 * the parent passes the new tab back down. Work that belongs to entering a tab is done here, just
 * before the switch.
 */
import { StyleSheet, View } from 'react-native';
import { RedDot } from '@/common/component/display/RedDot';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { safeArea } from '@/common/style/safeArea';
import { sz } from '@/common/style/sz';
import { analyticEvent, serviceAnalytics } from '@/core/api/serviceAnalytics';
import { useAppSelector, useAppStore } from '@/core/store/hooks';
import { refreshBaseData } from '@/login/baseDataActions';
import { configManager } from '@/login/config/configManager';
import { homeEventKeys } from '@/login/homeEventKeys';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import { deviceEvents } from '@/platform/deviceEvents';
import { TABS, type TabKey } from '../home/state';
import { TabButton } from './TabButton';
import { switchTab } from './tabActions';

const tabs = [
  {
    key: TABS.HOME,
    title: '首页',
    icon: img.icon_cashRegister,
    selectedIcon: img.icon_cashRegister_selete,
  },
  { key: TABS.DISCOVERY, title: '管理', icon: img.icon_order, selectedIcon: img.icon_order_select },
  { key: TABS.PERSON, title: '我的', icon: img.icon_person_dark, selectedIcon: img.icon_person },
];

/** Something new waits in the manage tab, and the person may use it. */
function ManageDot() {
  // The checks run from left to right, so the config and the permission are looked at only while
  // the novice flag is set. Neither is given `state`: they are asked anew whenever the selector
  // runs.
  const isShown = useAppSelector(
    ({ novice }) =>
      novice.tabBar_manage &&
      configManager.getEnableDailyProductPrice() &&
      checkPermission(Permission.PERMISSION_DAY_PRICE),
  );
  return isShown ? <RedDot style={styles.dot} /> : null;
}

/** The bar at the foot of the first page. */
export function TabButtons({ selected }: { selected: TabKey }) {
  // The store itself is taken, not a selected value: `select` reads the state at the moment of the
  // press, and the bar isn't redrawn for changes it doesn't show.
  const { dispatch, getState } = useAppStore();
  const select = (key: TabKey) => {
    // A press on the open tab must do nothing, or each one would refresh the base data or count
    // another visit.
    if (key === getState().navigation.tab) return;
    if (key === TABS.HOME) {
      // Going home asks for fresh base data and then tells the listeners, all before the switch is
      // dispatched.
      dispatch(refreshBaseData(getState().refreshPermissionReducer.refreshPermission, false));
      deviceEvents.emit(homeEventKeys.HOME_REFRESH_KEY);
      deviceEvents.emit(homeEventKeys.HOME_EXPOSURE);
    }
    if (key === TABS.PERSON) serviceAnalytics(analyticEvent.Mine);
    dispatch(switchTab(key));
  };
  return (
    <View accessibilityRole="tablist" style={styles.bar}>
      {tabs.map(({ key, ...tab }) => (
        <TabButton key={key} {...tab} isSelected={key === selected} onPress={() => select(key)}>
          {key === TABS.DISCOVERY && <ManageDot />}
        </TabButton>
      ))}
    </View>
  );
}

/**
 * The bar takes 9.5% of the screen, but at least 96 scaled units plus the bottom inset. On a
 * screen 800 high that is 76; if the minimum came to 82, the minimum would win. The inset is also
 * the bottom padding, so the tabs stay above it. The dot's negative offsets let it stick out over
 * the icon's corner.
 */
const styles = StyleSheet.create({
  bar: {
    height: sz.screenHeight * 0.095,
    minHeight: bs.setHeight(96).height + safeArea.bottom,
    flexDirection: 'row',
    paddingBottom: safeArea.bottom,
    // White pages end here.
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  dot: { ...bs.setTop(-2), ...bs.setRight(-8), position: 'absolute' },
});

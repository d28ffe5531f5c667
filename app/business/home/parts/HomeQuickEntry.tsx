/*
 * Draws a press area for each name that getHomeEntries returns, with picture and title from
 * homeEntries and the action from openers. Which tasks appear follows from the user's data in the
 * store and isCashier; the code here settles where each one leads. The myshop entry also carries a
 * badge, which dispatches its own count and reads the result back from home.reserveOrderCount.
 */
import { Image, type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { shallowEqual } from 'react-redux';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { configManager } from '@/login/config/configManager';
import { homeEventKeys } from '@/login/homeEventKeys';
import { umAnalyticOnEvent } from '@/platform/analytics';
import { BatchSaleStatusType } from '@/web/BatchSaleStatusType';
import { countShopOrders } from '../countShopOrders';
import type { HomeBodyProps } from './HomeBodyProps';
import { getHomeEntries, type HomeEntryName, homeEntries } from './homeEntries';

const MAX_COUNT = 99;

interface HomeQuickEntryProps extends HomeBodyProps {
  style?: StyleProp<ViewStyle>;
  isCashier?: boolean;
}

/** Orders that wait in the small shop, counted anew with the page's figures. It alone is drawn anew then. */
function ShopBadge() {
  const dispatch = useAppDispatch();
  const countAnew = () => dispatch(countShopOrders());
  // Both events are needed: a pull in HomeFrame emits HOME_DROP_DOWN_KEY and then loads directly,
  // while the retry buttons in HomeNotice emit HOME_REFRESH_KEY.
  useDeviceEvent(homeEventKeys.HOME_REFRESH_KEY, countAnew);
  useDeviceEvent(homeEventKeys.HOME_DROP_DOWN_KEY, countAnew);
  const count = useAppSelector(({ home }) => Number(home.reserveOrderCount ?? 0));
  // Hides the badge for 0 and also for NaN, from a count that is no number. The listeners above
  // stay registered meanwhile, so a later count can bring it back.
  if (!count) return null;
  // 99 is shown as it is, 100 becomes 99+.
  return (
    <View style={styles.badge}>
      <Text style={styles.count}>{count > MAX_COUNT ? `${MAX_COUNT}+` : count}</Text>
    </View>
  );
}

/** The white row of frequent tasks over the lower edge of the dark band. */
export function HomeQuickEntry({ navigation, style, isCashier = false }: HomeQuickEntryProps) {
  // With shallowEqual, a new array holding the same names in the same order counts as unchanged,
  // so other changes in the store don't draw the row anew.
  const entries = useAppSelector(
    ({ user: { userInfo } }) =>
      getHomeEntries({ newUser: userInfo?.newUser, saleType: userInfo?.saleType, isCashier }),
    shallowEqual,
  );
  // A function, so that navigatorTool gets this page's navigation at the press and not at each
  // drawing.
  const tool = () => navigatorTool.setProps({ navigation });
  // The Record type demands an opener for every HomeEntryName, so a name added there doesn't
  // compile until it has one here.
  const openers: Record<HomeEntryName, () => void> = {
    creditImport: () => {
      umAnalyticOnEvent('homeCreditInputButton');
      tool().push('CreditImportFormPage', { tag: 'creditList' });
    },
    spendImport: () => {
      umAnalyticOnEvent('click_on_home_page_entry_spend');
      tool().push('InputSpend');
    },
    quickRepay: () => {
      umAnalyticOnEvent('fastRefond');
      tool().push('CreditList', { action: 'fastRepayment' });
    },
    statementShare: () => {
      umAnalyticOnEvent('homeSettlementShareClick');
      // Without the configuration the press ends here: it has been counted, but no page opens.
      if (configManager.havConfig())
        tool().push('BatchCountV630', { newType: BatchSaleStatusType.settlement });
    },
    myshop: () => {
      umAnalyticOnEvent('clickMyShop');
      tool().push('MyShop', { from: 1 });
    },
  };
  return (
    <View style={[styles.row, style]}>
      {entries.map((name) => (
        <DimPressArea key={name} accessibilityRole="button" style={styles.entry} onPress={openers[name]}>
          <Image source={img[homeEntries[name].picture]} resizeMode="contain" style={styles.picture} />
          <Text style={styles.title}>{homeEntries[name].title}</Text>
          {name === 'myshop' && <ShopBadge />}
        </DimPressArea>
      ))}
    </View>
  );
}

/**
 * Entries share the width equally, so with four of them each takes a quarter. The badge is
 * positioned absolutely and takes no room from picture or title; it is at least as wide as high,
 * and widens for longer text such as 99+.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.setMarginHorizontal(16),
    ...bs.setMarginVertical(7),
    ...bs.setBorderRadius(15),
    flexDirection: 'row',
    backgroundColor: 'white',
  },
  entry: { ...bs.setPaddingTop(32), ...bs.setPaddingBottom(22), flex: 1, alignItems: 'center' },
  picture: bs.setRectangleImageStyle(72, 78),
  title: { ...bs.setMarginTop(12), ...bs.setFont(24), color: '#000000' },
  badge: {
    ...bs.rowCenterC,
    ...bs.setHeight(36),
    ...bs.setMinWidth(36),
    ...bs.setBorderRadius(18),
    ...bs.setPaddingHorizontal(5),
    ...bs.setTop(20),
    ...bs.setRight(30),
    position: 'absolute',
    backgroundColor: '#FF2A2A',
  },
  count: { ...bs.setFont(22), fontWeight: '600', color: 'white' },
});

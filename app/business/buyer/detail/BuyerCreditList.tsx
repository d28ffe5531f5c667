/*
 * Lets the user choose between all of a buyer's orders and those on credit, and narrow them to a
 * range of days. The open tab supplies the component that is drawn as `Purchases`, and that
 * component does its own loading. Its key is made of the tap count and both dates, so a change in
 * one of them mounts it anew and thereby loads it anew. What has to outlive such a change is
 * therefore kept in the state here and passed down.
 */
import { useReducer, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateRangeSelect } from '@/common/component/business/dateRange/DateRangeSelect';
import { getOrderModeItem } from '@/common/component/business/orderRows/getOrderModeItem';
import { NormalButton } from '@/common/component/button/VRNButton';
import { PageContainer } from '@/common/component/page/PageContainer';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getBusinessToday } from '@/core/timeFormat';
import { AllPurchases } from './AllPurchases';
import { CreditPurchases } from './CreditPurchases';
import './BuyerDetailParams';

/**
 * Defined once outside the component, because the open tab is recognised by identity (`one ===
 * tab`). The first entry is also the fallback for an unknown `type`. Both components get the same
 * props, and `AllPurchases` makes no use of the two about signatures.
 */
const tabs = [
  { title: '全部', type: 1, Purchases: AllPurchases },
  { title: '赊欠', type: 2, Purchases: CreditPurchases },
];

/** What a buyer has bought: everything, or what he still owes for. */
export function BuyerCreditList({ navigation, route }: ScreenProps<'BuyerCreditList'>) {
  const { buyerId, type } = route.params;
  const dispatch = useAppDispatch();
  const showModel = useAppSelector((state) => state.orderMode.showModel);
  // `type` may come as text or number, or not at all: '2' becomes 2 and opens 赊欠, while a missing
  // one becomes NaN, matches nothing and opens 全部. It is read at mounting only; after that the
  // taps decide.
  const [tab, setTab] = useState(() => tabs.find((one) => one.type === Number(type)) ?? tabs[0]);
  /** Each tap on a tab loads it anew, also on the one that is open. */
  const [taps, countTap] = useReducer((count: number) => count + 1, 0);
  // 0 and 0 mean any time. The range is shared by both tabs, so it stays when the tab changes.
  const [range, setRange] = useState({ startDate: 0, endDate: 0 });
  // Kept here and not in `CreditPurchases`, which loses its own state whenever the key changes,
  // for example with new dates.
  const [showUnsigned, setShowUnsigned] = useState(false);
  const { Purchases } = tab;
  return (
    <PageContainer
      title="买家采购详情"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={getOrderModeItem(showModel, dispatch)}
    >
      <View style={styles.page}>
        <View style={styles.bar}>
          {tabs.map((one) => (
            <NormalButton
              key={one.type}
              title={one.title}
              theme={one === tab ? 'borderGreen' : 'borderGray'}
              borderWidth={2}
              style={styles.tab}
              onPress={() => {
                // The three updates lead to one new rendering. On the open tab `setTab` changes
                // nothing, and it is the count that turns the key from '0 0 0' into '1 0 0'. A tap
                // also goes back to the orders with and without a signature.
                setTab(one);
                setShowUnsigned(false);
                countTap();
              }}
            />
          ))}
          <DateRangeSelect
            {...range}
            eventName="buyerPurchases"
            placeholder="选择时间"
            maxDate={() => getBusinessToday().getTime()}
            cleanTime
            hideIcon={range.startDate > 0}
            icon={img.dateNewPng}
            iconStyle={styles.dateIcon}
            style={styles.dates}
            onSelectDate={(startDate, endDate) => setRange({ startDate, endDate })}
          />
        </View>
        <Purchases
          key={`${taps} ${range.startDate} ${range.endDate}`}
          buyerId={buyerId}
          {...range}
          {...{ navigation, showUnsigned, setShowUnsigned }}
        />
      </View>
    </PageContainer>
  );
}

/**
 * The tabs have a fixed width, and the date choice takes the rest of the bar and keeps to its
 * right end.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  bar: {
    ...bs.rowStartC,
    ...bs.setHeight(96),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  tab: { ...bs.setWidth(128), ...bs.setHeight(60), ...bs.setMarginRight(16), ...bs.setBorderRadius(8) },
  dates: { flex: 1, justifyContent: 'flex-end', height: '100%' },
  dateIcon: bs.setSquareImageStyle(32),
});

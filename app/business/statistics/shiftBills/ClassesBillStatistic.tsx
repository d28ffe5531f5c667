/*
 * Lists the orders of the chosen shifts that didn't stay as they were sold, page by page, under a
 * header with their counts and period. `AutoListView` drives the loading: it asks for a page, and
 * the request gets the selection along with `setStatistic`, through which the header receives its
 * figures. The order display mode lives in the store, so the button in the title bar changes it
 * there and the rows follow.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getOrderModeItem } from '@/common/component/business/orderRows/getOrderModeItem';
import { ORDER_TAB, OrderListCell, ROWS_AT_ONCE } from '@/common/component/business/orderRows/OrderListCell';
import { AutoListView } from '@/common/component/listView/AutoListView';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { readStamp } from '@/core/readTime';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getStartAndEndTimeDesc } from '@/core/timeFormat';
import { readSelection, type ShiftSelection } from '../shift/ShiftSelection';
import { type BillStatistic, requestClassesBillStatistic } from './requestClassesBillStatistic';

/**
 * Adds this page's parameters to the shared route map, which is what lets
 * `ScreenProps<'ClassesBillStatistic'>` know the type of `route.params`.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ClassesBillStatistic: ShiftSelection;
  }
}

const Gap = () => <View style={styles.gap} />;
/**
 * Defined outside the component, like `Gap`, so the list gets the same function at each render.
 */
const rowKey = ({ orderNo }: OrderListItem) => String(orderNo);

function BillHeader({ statistic }: { statistic: BillStatistic }) {
  const { cancelledCount, refundCount, changeCount, returnOrderCount, startTime, endTime } = statistic;
  // The column for changed orders appears only above zero; a missing count becomes `NaN`, which
  // fails the comparison too. The other three stay and show 0 when their count is missing.
  const counts = [
    ['作废', cancelledCount],
    ['退款', refundCount],
    ...(Number(changeCount) > 0 ? [['改单', changeCount]] : []),
    ['退货', returnOrderCount],
  ];
  const { firstDayDesc, secondDayDesc } = getStartAndEndTimeDesc(readStamp(startTime), readStamp(endTime));
  return (
    <View style={styles.header}>
      <View style={styles.counts}>
        <Text style={styles.title}>统计</Text>
        {counts.map(([name, count]) => (
          <View key={name} style={styles.column}>
            <Text style={styles.label}>{name}</Text>
            <Text style={styles.count}>{count || 0}</Text>
          </View>
        ))}
      </View>
      <View style={styles.period}>
        <Text style={styles.label}>统计时间</Text>
        <Text numberOfLines={1} style={styles.time}>
          {firstDayDesc} 到 {secondDayDesc}
        </Text>
      </View>
    </View>
  );
}

/** The orders of some shifts that were made void, refunded, changed or returned. */
export function ClassesBillStatistic({ navigation, route }: ScreenProps<'ClassesBillStatistic'>) {
  // Read once, when the page opens, so each page of the list is requested for the same shifts.
  // `readSelection` also drops route parameters that don't describe shifts.
  const [selection] = useState(() => readSelection(route.params));
  // Empty until the request hands over figures; until then the header draws nothing instead of
  // zeros.
  const [statistic, setStatistic] = useState<BillStatistic>();
  const dispatch = useAppDispatch();
  const showModel = useAppSelector(({ orderMode }) => orderMode.showModel);
  // Changes only with the display mode or the navigation, so new header figures alone don't give
  // the list another row renderer.
  const drawOrder = useCallback(
    (model: OrderListItem) => (
      <OrderListCell model={model} tabId={ORDER_TAB.order} showModel={showModel} navigation={navigation} />
    ),
    [showModel, navigation],
  );
  return (
    <PageContainer
      title="单据统计"
      showBottomLine
      leftItem={{ layout: 'back' }}
      rightItem={getOrderModeItem(showModel, dispatch)}
    >
      <View style={styles.page}>
        <AutoListView
          netWork={(pageNo, refuse, pageSize) =>
            requestClassesBillStatistic({ pageNo, pageSize }, selection, setStatistic, refuse)
          }
          removeRepeatField="orderNo"
          keyExtractor={rowKey}
          renderItem={drawOrder}
          maxToRenderPerBatch={ROWS_AT_ONCE}
          separator={Gap}
          header={() => statistic && <BillHeader statistic={statistic} />}
        />
      </View>
    </PageContainer>
  );
}

/**
 * The title and the columns each have `flex: 1` and share the width equally: four slots, or five
 * when the column for changed orders is there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  gap: bs.setHeight(16),
  header: {
    ...bs.setMarginBottom(16),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  counts: { ...bs.rowStartC, ...bs.setHeight(136) },
  title: { ...bs.setFont(32), flex: 1, fontWeight: '700', color: color.text_main_color },
  column: { flex: 1, alignItems: 'center' },
  label: { ...bs.setFont(26), color: color.text_subtitle },
  count: { ...bs.setFont(36), ...bs.setMarginTop(8), fontWeight: '700', color: color.text_main_color },
  period: {
    ...bs.rowSbC,
    ...bs.setHeight(80),
    borderTopWidth: 1,
    borderTopColor: color.border_common,
  },
  time: { ...bs.setFont(26), flexShrink: 1, ...bs.setMarginLeft(16), color: color.text_main_color },
});

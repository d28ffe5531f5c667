/*
 * Loads and draws the orders of one query with their totals above them. AutoListView asks load for
 * pages; load fetches them through fetchShiftOrders, returns the rows and keeps the first reply as
 * the summary that Totals reads. Since the caller gives each query its own key, rows and summary
 * start empty for every new choice.
 */
import { useCallback, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DateRangeText } from '@/common/component/business/dateRange/DateRangeText';
import { ORDER_TAB, OrderListCell, ROWS_AT_ONCE } from '@/common/component/business/orderRows/OrderListCell';
import type { OrderShowModel } from '@/common/component/business/orderRows/state';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { TipArea } from '@/common/component/listView/TipArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem, OrderSummary } from '@/core/api/orderLists';
import type { Maybe } from '@/core/api/types';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { num } from '@/core/num';
import { isPad } from '@/platform/flags';
import { CREDIT, fetchShiftOrders, type ShiftOrderQuery } from './fetchShiftOrders';

export interface BatchOrderListViewProps {
  /** Another one needs another `key`. */
  query: ShiftOrderQuery;
  tag?: string;
  navigation: CallerProps['navigation'];
  /** The orders of a shift come all at once. */
  isClassesCount: boolean;
  /** The totals stand in a bar, without the period. */
  isToday: boolean;
  showModel: OrderShowModel;
}

/**
 * Type 3 has no entry here; Totals writes 赊欠 for it and for any other number that is missing.
 */
const labels: Readonly<Record<number, string>> = { 1: '班次订单', 2: '已结清' };

/**
 * Separator and rowKey stand outside the component so that they stay the same over all renders.
 */
const Separator = () => <View style={styles.separator} />;
const rowKey = ({ orderNo }: OrderListItem) => String(orderNo);

interface TotalsProps extends Pick<BatchOrderListViewProps, 'query' | 'isToday'> {
  summary: OrderSummary;
}

/** How many orders there are, and what they come to. */
function Totals({ query: { startDate, endDate, searchType }, isToday, summary }: TotalsProps) {
  // On credit lists the sum is what is still owed: with a saleAmount of 300.5 and a
  // totalCreditAmount of 45.5, type 3 takes 45.5.
  const amount = searchType === CREDIT ? summary.totalCreditAmount : summary.saleAmount;
  const totals = (
    <View style={[styles.totals, isToday && styles.oneLine]}>
      <Text style={styles.total}>
        {labels[searchType] ?? '赊欠'}：{summary.orderCount || 0}单
      </Text>
      <Text style={styles.total}>合计：{num.thousands(amount ?? 0)}</Text>
    </View>
  );
  if (isToday) return <TipArea>{totals}</TipArea>;
  // A start date of 0 means any time, so there is no period to show.
  return (
    <View style={styles.header}>
      {startDate > 0 && <DateRangeText startDate={startDate} endDate={endDate} style={styles.period} />}
      {totals}
    </View>
  );
}

/** What was looked for, under its totals. */
export function BatchOrderListView({
  query,
  tag,
  navigation,
  isClassesCount,
  isToday,
  showModel,
}: BatchOrderListViewProps) {
  // Undefined until the first page has come, which keeps the totals hidden while it loads.
  const [summary, setSummary] = useState<Maybe<OrderSummary>>();
  const load = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    const reply = await fetchShiftOrders(query, pageNo, pageSize);
    // An empty array alone would look like a page without orders, so the reply is handed to refuse
    // first.
    if (reply.code !== 200) {
      refuse(reply);
      return [];
    }
    // The totals belong to the whole query, so later pages add rows and leave them alone.
    if (pageNo === 1) setSummary(reply.data);
    return reply.data?.saleOrderPage?.pageList;
  };
  // Setting the summary draws this component again; the rows' function stays the same then and
  // changes only with what the cells show, such as showModel.
  const renderItem = useCallback(
    (model: OrderListItem) => (
      <OrderListCell
        tabId={ORDER_TAB.order}
        hideAll={isClassesCount}
        {...{ model, tag, navigation, showModel }}
      />
    ),
    [tag, navigation, isClassesCount, showModel],
  );
  // Totals appear only if the first page had orders. The ternary matters: with && a length of 0
  // would be drawn as bare text outside a Text, which React Native does not allow. Shift lists are
  // not paged, because their request takes no page number.
  return (
    <View style={styles.page}>
      {summary?.saleOrderPage?.pageList?.length ? <Totals {...{ query, isToday, summary }} /> : null}
      <AutoListView
        netWork={load}
        canPage={!isClassesCount}
        removeRepeatField="orderNo"
        keyExtractor={rowKey}
        renderItem={renderItem}
        separator={Separator}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        emptyView={<Text style={styles.empty}>暂无订单信息</Text>}
      />
    </View>
  );
}

/**
 * In the bar, oneLine puts count and sum side by side. gap needs a plain number, so the width is
 * taken out of the style that bs.setWidth makes.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  separator: bs.setHeight(16),
  header: { ...bs.rowSbC, ...bs.setPaddingHorizontal(32), ...bs.setPaddingVertical(16) },
  period: { flexShrink: 1, ...bs.setMarginRight(16) },
  totals: { flexGrow: 1, alignItems: 'flex-end' },
  oneLine: { ...bs.rowEndC, gap: bs.setWidth(32).width },
  total: { ...bs.setFont(24), color: color.text_normal_black },
  empty: {
    ...bs.setFont(isPad ? 24 : 32),
    ...bs.setMarginTop(400),
    textAlign: 'center',
    color: color.listThreeLevelTextGrayColor,
  },
});

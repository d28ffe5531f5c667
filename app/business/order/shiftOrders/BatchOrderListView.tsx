import { useCallback } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { DateRangeText } from '@/common/component/business/dateRange/DateRangeText';
import { ORDER_TAB, OrderListCell, ROWS_AT_ONCE } from '@/common/component/business/orderRows/OrderListCell';
import type { OrderShowModel } from '@/common/component/business/orderRows/state';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PagesEnd } from '@/common/component/listView/PagesEnd';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { TipArea } from '@/common/component/listView/TipArea';
import { FetchingView } from '@/common/component/page/FetchingView';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import type { ApiFailure } from '@/core/http/ApiResult';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { num } from '@/core/num';
import { isPad } from '@/platform/flags';
import type { BatchOrderListState } from './state';

interface Totals
  extends Pick<BatchOrderListState, 'startDate' | 'endDate' | 'searchType' | 'orderCount' | 'saleAmount'> {
  /** The totals stand in a bar, without the period. */
  isToday: boolean;
}

export interface BatchOrderListViewProps extends Totals {
  dataSource: readonly OrderListItem[];
  tag?: string;
  navigation: CallerProps['navigation'];
  /** The orders of a shift: all of them at once, with nothing to choose. */
  isClassesCount: boolean;
  showModel: OrderShowModel;
  /** A page is on its way. */
  isLoading: boolean;
  /** It is the first one. */
  isRefreshing: boolean;
  /** Why the last load brought nothing. */
  refusal?: ApiFailure;
  retry: () => void;
  onValueChange: (searchName: string) => void;
  onSelectTab: (searchType: number) => void;
  dropDownRefresh: () => void;
  pullUpLoading: () => void;
}

const tabs = [
  { key: 1, value: '全部' },
  { key: 2, value: '已结清' },
  { key: 3, value: '赊欠' },
];
const labels: Readonly<Record<number, string>> = { 1: '班次订单', 2: '已结清' };

const Separator = () => <View style={styles.separator} />;
const rowKey = ({ orderNo }: OrderListItem) => String(orderNo);

/** How many orders there are, and what they come to. */
function ListHeader({ isToday, startDate, endDate, searchType, orderCount, saleAmount }: Totals) {
  const totals = (
    <View style={[styles.totals, isToday && styles.oneLine]}>
      <Text style={styles.total}>
        {labels[searchType] ?? '赊欠'}：{orderCount}单
      </Text>
      <Text style={styles.total}>合计：{num.thousands(saleAmount)}</Text>
    </View>
  );
  if (isToday) return <TipArea>{totals}</TipArea>;
  return (
    <View style={styles.header}>
      {startDate > 0 && <DateRangeText startDate={startDate} endDate={endDate} style={styles.period} />}
      {totals}
    </View>
  );
}

export function BatchOrderListView({
  dataSource,
  tag,
  navigation,
  isClassesCount,
  showModel,
  isLoading,
  isRefreshing,
  refusal,
  retry,
  onValueChange,
  onSelectTab,
  dropDownRefresh,
  pullUpLoading,
  ...totals
}: BatchOrderListViewProps) {
  const renderItem = useCallback(
    ({ item }: { item: OrderListItem }) => (
      <OrderListCell
        model={item}
        tabId={ORDER_TAB.order}
        hideAll={isClassesCount}
        {...{ tag, navigation, showModel }}
      />
    ),
    [tag, navigation, isClassesCount, showModel],
  );
  const isEmpty = dataSource.length === 0;
  const placeholder = () => {
    if (isLoading) return <FetchingView />;
    if (refusal) return <RefusalNotice refusal={refusal} load={retry} />;
    return <Text style={styles.empty}>暂无订单信息</Text>;
  };
  return (
    <View style={styles.page}>
      {!isClassesCount && (
        <>
          <SearchHeader placeholderText="请输入买家姓名或票号" onValueChange={onValueChange} />
          <TabBar
            dataSource={tabs}
            defaultIndex={totals.searchType - 1}
            onValueChange={(_value, _index, { key }) => onSelectTab(key)}
          />
        </>
      )}
      {!isEmpty && <ListHeader {...totals} />}
      <AutoLoadFlatList
        data={dataSource}
        keyExtractor={rowKey}
        renderItem={renderItem}
        ItemSeparatorComponent={Separator}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        contentContainerStyle={styles.content}
        ListEmptyComponent={placeholder()}
        ListFooterComponent={isEmpty ? null : <PagesEnd {...{ isLoading, refusal }} />}
        refreshControl={<PullRefresh refreshing={isRefreshing && !isEmpty} onRefresh={dropDownRefresh} />}
        onLoadMore={pullUpLoading}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1 },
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

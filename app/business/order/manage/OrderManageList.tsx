/*
 * Shows orders or memo orders page by page, under a filter button and, for orders, a date range.
 * The tab and search text come from the parent; the range and one condition for each tab are state
 * here, and together they form the query for fetchOrderModelListNetWork. A changed query mounts a
 * new list, while updateDataSource swaps a single row without a request. The component must stay
 * mounted when the tab changes, or the conditions would be lost.
 */
import { useCallback, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateRangeSelect } from '@/common/component/business/dateRange/DateRangeSelect';
import {
  ORDER_TAB,
  OrderListCell,
  type OrderTab,
  ROWS_AT_ONCE,
} from '@/common/component/business/orderRows/OrderListCell';
import type { OrderShowModel } from '@/common/component/business/orderRows/state';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { FilterButton } from '@/common/component/display/FilterButton';
import { AutoListView, type AutoListViewHandle } from '@/common/component/listView/AutoListView';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { checkAndHiddenPopup, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import type { Id } from '@/core/api/types';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import { getBusinessToday } from '@/core/timeFormat';
import { isFiltered, type MemoCondition, type OrderCondition, type OrderStatus } from './conditions';
import { fetchOrderModelListNetWork } from './fetchOrderModelListNetWork';
import { MemoFilter } from './MemoFilter';
import { OrderFilter } from './OrderFilter';

export interface OrderManageListProps {
  tabId: OrderTab;
  navigation: CallerProps['navigation'];
  searchName: string;
  /** The range to begin with. */
  startDate: number;
  endDate: number;
  /** The status to begin with. */
  searchType?: OrderStatus;
  shareFlagList: readonly Id[];
  showModel: OrderShowModel;
}

const Separator = () => <View style={styles.separator} />;
/**
 * Text, so that a record with 12 and a row with "12" count as the same order.
 */
const rowKey = ({ orderNo }: OrderListItem) => String(orderNo);

/** The orders or memo orders that are looked for. Each tab keeps its filter. */
export function OrderManageList({
  tabId,
  navigation,
  searchName,
  startDate,
  endDate,
  searchType,
  shareFlagList,
  showModel,
}: OrderManageListProps) {
  const [memoCondition, setMemoCondition] = useState<MemoCondition>({});
  // searchType matters at mounting only. A reset replaces the whole condition with an empty one,
  // so the status from the route goes, too.
  const [orderCondition, setOrderCondition] = useState<OrderCondition>({
    orderStatusList: searchType ? [searchType] : [],
  });
  // Kept apart from orderCondition, which is why a reset in the filter leaves the dates as they
  // are.
  const [range, setRange] = useState({ startDate, endDate });
  const list = useRef<AutoListViewHandle<OrderListItem>>(null);

  const isMemo = tabId === ORDER_TAB.memo;
  // Its JSON text is the key of the AutoListView below. A change in any field therefore gives a
  // new list that starts over, with no old rows left in it, while a redraw with equal contents
  // yields the same text and keeps the list, although the object is new each time.
  const query = { tabId, searchName, ...range, memoCondition, orderCondition };

  const openFilter = () => {
    // Wraps a setter so that taking a condition also closes the popup. It is generic because the
    // two filters hand over different types. Confirming and resetting both come through here, so
    // either one closes the sheet.
    const take =
      <Condition,>(set: (condition: Condition) => void) =>
      (condition: Condition) => {
        set(condition);
        checkAndHiddenPopup();
      };
    showPopupWithContent(
      <PopupContainer title="筛选">
        {isMemo ? (
          <MemoFilter condition={memoCondition} onChange={take(setMemoCondition)} />
        ) : (
          <OrderFilter condition={orderCondition} onChange={take(setOrderCondition)} />
        )}
      </PopupContainer>,
    );
  };

  // Puts a changed record in the place of its row. It reads the rows through the ref when it is
  // called, so it needs no dependencies, and a page that calls it much later still changes the
  // rows of that moment.
  const updateDataSource = useCallback((record: OrderListItem) => {
    const rows = list.current?.data ?? [];
    // The record replaces the row whole, without merging, so it must be complete. The other rows
    // stay the same objects and their order is kept; a record that isn't in the list changes
    // nothing.
    list.current?.updateDataSource(rows.map((row) => (rowKey(row) === rowKey(record) ? record : row)));
  }, []);
  // Keeps its identity until something a row shows has changed. Leaving out shareFlagList or
  // showModel would have rows drawn with old values.
  const renderItem = useCallback(
    (model: OrderListItem) => (
      <OrderListCell {...{ model, tabId, showModel, shareFlagList, navigation, updateDataSource }} />
    ),
    [tabId, showModel, shareFlagList, navigation, updateDataSource],
  );

  return (
    <View style={styles.page}>
      <View style={styles.header}>
        {!isMemo && (
          <DateRangeSelect
            {...range}
            eventName="orderManage"
            maxDate={() => getBusinessToday().getTime()}
            cleanTime
            placeholder="选择时间"
            icon={img.dateNewPng}
            iconStyle={styles.dateIcon}
            style={styles.dates}
            onSelectDate={(start, end) => setRange({ startDate: start, endDate: end })}
          />
        )}
        <FilterButton active={!isFiltered(isMemo ? memoCondition : orderCondition)} onPress={openFilter} />
      </View>
      <AutoListView
        key={JSON.stringify(query)}
        ref={list}
        netWork={(pageNo, refuse, pageSize) =>
          fetchOrderModelListNetWork({ ...query, pageNo, pageSize }, refuse)
        }
        removeRepeatField="orderNo"
        keyExtractor={rowKey}
        renderItem={renderItem}
        separator={Separator}
        maxToRenderPerBatch={ROWS_AT_ONCE}
        emptyView={<EmptyPage />}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  header: { ...bs.rowEndC, ...bs.setHeight(80) },
  dates: { ...bs.setHeight(80), ...bs.setPaddingLeft(32), flex: 1 },
  dateIcon: bs.setSquareImageStyle(32),
  separator: bs.setHeight(16),
});

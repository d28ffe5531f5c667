/*
 * Puts together the page for finding past orders: a search field, the tabs and the list. The
 * route's parameters settle the title and what the page starts with. Afterwards it holds the
 * search text, the tab and the orders shared meanwhile, and passes them down to OrderManageList,
 * which keeps the dates and filters itself. A user without the right to list memo orders gets the
 * order tab, whatever tabIndex holds.
 */
import { useState } from 'react';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { getOrderModeItem } from '@/common/component/business/orderRows/getOrderModeItem';
import { ORDER_TAB, type OrderTab } from '@/common/component/business/orderRows/OrderListCell';
import { PageContainer } from '@/common/component/page/PageContainer';
import type { Id } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getBusinessToday, timeFormat } from '@/core/timeFormat';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { OrderStatus } from './conditions';
import { OrderManageList } from './OrderManageList';
import { OrderManageTabs } from './OrderManageTabs';

export interface OrderManageParams {
  /** 0 opens the memo orders. */
  tabIndex?: number;
  /** The orders of this month or of this business day; all without it. */
  type?: 'month' | 'day';
  /** Only orders of this status. */
  searchType?: OrderStatus;
  title?: string;
}

/**
 * Merges into the shared table of device events, which gives the event an order number as its
 * payload.
 */
declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    /** The order was shared. */
    shareFlagListener: Id;
  }
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    OrderManage: OrderManageParams;
  }
}

/**
 * The range the list begins with. Zeros stand for any time: chosenFields drops them, so the
 * request carries neither bound.
 */
function rangeOf(type: OrderManageParams['type']) {
  const { getStartDate, getEndDate, getMonthFirstDay, getTomrrowZero } = timeFormat;
  if (type === 'month') return { startDate: getMonthFirstDay(), endDate: getTomrrowZero() };
  if (type !== 'day') return { startDate: 0, endDate: 0 };
  // Read once, so that both ends belong to the same business day.
  const today = getBusinessToday();
  return { startDate: getStartDate(today), endDate: getEndDate(today) };
}

/** Finds past orders and memo orders again. */
export function OrderManage(props: ScreenProps<'OrderManage'>) {
  const { navigation, route } = props;
  const { tabIndex: firstTab, type, searchType, title = '订单管理' } = route.params ?? {};
  const dispatch = useAppDispatch();
  const showModel = useAppSelector(({ orderMode }) => orderMode.showModel);
  // Nothing but 0 opens the memo orders; 1 and a missing tabIndex both give the orders.
  const [tabIndex, setTabIndex] = useState<OrderTab>(firstTab === 0 ? ORDER_TAB.memo : ORDER_TAB.order);
  const [searchName, setSearchName] = useState('');
  // Worked out once, at mounting. The list takes it as a starting value and lets the user change
  // it from there.
  const [range] = useState(() => rangeOf(type));
  const [shareFlagList, setShareFlagList] = useState<readonly Id[]>([]);

  // Makes a new array each time, since a changed identity is what has renderItem rebuilt in the
  // list. The query is untouched, so nothing is requested.
  useDeviceEvent('shareFlagListener', (orderNo) => setShareFlagList((orderNos) => [...orderNos, orderNo]));

  return (
    <PageContainer
      title={title}
      leftItem={{ layout: 'back' }}
      rightItem={getOrderModeItem(showModel, dispatch)}
    >
      <SearchHeader
        placeholderText={configManager.getIsShouJiJiJianBan() ? '请输入买家姓名' : '请输入买家姓名或票号'}
        onValueChange={setSearchName}
      />
      <OrderManageTabs tabIndex={tabIndex} onValueChange={(_value, index) => setTabIndex(index)} />
      <OrderManageList
        {...{ navigation, searchName, searchType, shareFlagList, showModel }}
        {...range}
        tabId={checkPermission(Permission.PERMISSION_MEMO_LIST) ? tabIndex : ORDER_TAB.order}
      />
    </PageContainer>
  );
}

import { useEffect, useEffectEvent } from 'react';
import { getOrderModeItem } from '@/common/component/business/orderRows/getOrderModeItem';
import { PageContainer } from '@/common/component/page/PageContainer';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useStoreLoad } from '@/core/useStoreLoad';
import { BatchOrderListView } from './BatchOrderListView';
import { cleanSaleOrderListData, getBatchOrderMangement, type ShiftOrderQuery } from './shiftOrderActions';
import { FETCH_BATCHORDE_LIST } from './state';

export interface BatchOrderListParams {
  /** In milliseconds. */
  startDate?: number;
  endDate?: number;
  /** 1 all orders, 2 settled ones, 3 those on credit. */
  searchType?: number;
  /** "classesSaleCount" marks the orders of shifts. */
  tag?: string;
  /** Of shifts: all of their orders, or those on credit. */
  pageType?: 'classes' | 'credit';
  /** Names the shifts. */
  classesRequestParam?: object;
  isToday?: boolean;
  /** Lists what the sales manager has sold. */
  isSaleManager?: boolean;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    BatchOrderList: BatchOrderListParams;
  }
}

const titles: Readonly<Record<string, string>> = { classes: '班次订单列表', credit: '赊欠订单列表' };

/** The orders behind a figure of the shift statistics. */
export function BatchOrderList(props: ScreenProps<'BatchOrderList'>) {
  const { navigation, route } = props;
  const { tag, pageType = '', classesRequestParam, isToday = false, isSaleManager } = route.params ?? {};
  const { startDate = 0, endDate = 0, searchType = 1 } = route.params ?? {};
  const isClassesCount = tag === 'classesSaleCount';
  const dispatch = useAppDispatch();
  const showModel = useAppSelector(({ orderMode }) => orderMode.showModel);
  const list = useAppSelector(({ batchOrderListReducer }) => batchOrderListReducer);
  const { isLoading, query, refusal, load, loadMore, retry } = useStoreLoad(
    ({ isNextPage = false, ...change }: Partial<ShiftOrderQuery> & { isNextPage?: boolean }) =>
      dispatch(getBatchOrderMangement(change, isNextPage, classesRequestParam, isSaleManager)),
    () => ({ pageSize: list.pageNo * list.pageSize }),
  );
  const open = useEffectEvent(() => {
    // What the list before has left, while it slides out.
    dispatch(cleanSaleOrderListData());
    // A first load that fails must leave its query for the next try.
    dispatch({ type: FETCH_BATCHORDE_LIST, data: { startDate, endDate, searchType } });
    void load({});
  });
  useEffect(() => {
    open();
    return () => {
      // The next list may be open, and have begun.
      if (navigatorTool.currentPageRouteNameIsEqualTo('BatchOrderList')) return;
      dispatch(cleanSaleOrderListData());
    };
  }, [dispatch]);

  const loadNext = () => {
    if (isClassesCount || isLoading) return;
    if (refusal) retry();
    else void loadMore({ isNextPage: true });
  };

  return (
    <PageContainer
      title={(isClassesCount && titles[pageType]) || '营业订单列表'}
      leftItem={{ layout: 'back' }}
      rightItem={getOrderModeItem(showModel, dispatch)}
      isShowNetWorkError={refusal !== undefined && list.orderList.length > 0}
      againRefresh={retry}
    >
      <BatchOrderListView
        {...{ tag, navigation, isClassesCount, isToday, showModel, isLoading, refusal, retry }}
        isRefreshing={isLoading && !query?.isNextPage}
        startDate={list.startDate}
        endDate={list.endDate}
        searchType={list.searchType}
        orderCount={list.orderCount}
        saleAmount={list.saleAmount}
        dataSource={list.orderList}
        onValueChange={(searchName) => void load({ searchName })}
        onSelectTab={(type) => void load({ searchType: type })}
        dropDownRefresh={() => void load({})}
        pullUpLoading={loadNext}
      />
    </PageContainer>
  );
}

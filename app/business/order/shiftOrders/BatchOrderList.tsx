/*
 * Shows orders under a search field and tabs, or the bare list of a shift when the tag says so.
 * The route gives the period and the first tab; after that the search text and the tab live here
 * as state. Both go into one query for BatchOrderListView and also into its key, so each new
 * choice mounts a fresh list instead of changing the old one.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { getOrderModeItem } from '@/common/component/business/orderRows/getOrderModeItem';
import { PageContainer } from '@/common/component/page/PageContainer';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { color } from '@/common/style/color';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { BatchOrderListView } from './BatchOrderListView';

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

/**
 * Merging into the shared interface is what lets ScreenProps<'BatchOrderList'> know the params of
 * this route.
 */
declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    BatchOrderList: BatchOrderListParams;
  }
}

/**
 * Looked up by pageType, and only for shifts; a key without an entry falls back to the general
 * title.
 */
const titles: Readonly<Record<string, string>> = { classes: '班次订单列表', credit: '赊欠订单列表' };
/**
 * The keys are the searchType values and must run from 1 in this order, since the tab bar starts
 * at searchType - 1: type 3 opens at index 2.
 */
const tabs = [
  { key: 1, value: '全部' },
  { key: 2, value: '已结清' },
  { key: 3, value: '赊欠' },
];

/** The orders behind a figure of the shift statistics. */
export function BatchOrderList({ navigation, route }: ScreenProps<'BatchOrderList'>) {
  // The screen may be opened without params, so each value used below has a fallback.
  const { tag, pageType = '', isToday = false, ...params } = route.params ?? {};
  const { startDate = 0, endDate = 0, classesRequestParam, isSaleManager = false } = params;
  // A shift's list has no search field and no tabs, so its query stays as the route gave it.
  const isClassesCount = tag === 'classesSaleCount';
  const dispatch = useAppDispatch();
  const showModel = useAppSelector(({ orderMode }) => orderMode.showModel);
  const [searchName, setSearchName] = useState('');
  // || turns 0 into 1 as well, which keeps the tab index from becoming -1. The param counts only
  // at mounting.
  const [searchType, setSearchType] = useState(params.searchType || 1);
  const query = { searchName, searchType, startDate, endDate, classesRequestParam, isSaleManager };

  return (
    <PageContainer
      title={(isClassesCount && titles[pageType]) || '营业订单列表'}
      leftItem={{ layout: 'back' }}
      rightItem={getOrderModeItem(showModel, dispatch)}
    >
      <View style={styles.page}>
        {!isClassesCount && (
          <>
            <SearchHeader placeholderText="请输入买家姓名或票号" onValueChange={setSearchName} />
            <TabBar
              dataSource={tabs}
              defaultIndex={searchType - 1}
              onValueChange={(_value, _index, { key }) => setSearchType(key)}
            />
          </>
        )}
        <BatchOrderListView
          key={`${searchType} ${searchName}`}
          {...{ query, tag, navigation, isClassesCount, isToday, showModel }}
        />
      </View>
    </PageContainer>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: color.background_page_common } });

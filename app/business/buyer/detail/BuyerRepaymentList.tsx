import { useCallback, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { EmptyPage } from '@/common/component/display/EmptyPage';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { FetchingView } from '@/common/component/page/FetchingView';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { RepaymentRecord } from '@/core/api/creditApi';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { useStoreLoad } from '@/core/useStoreLoad';
import { BuyerAction } from '../actions/BuyerAction';
import { RepaymentCard } from './RepaymentCard';
import './BuyerDetailParams';

const PAGE_SIZE = 10;

const Separator = () => <View style={styles.separator} />;
const recordKey = ({ uuid }: RepaymentRecord, index: number) => uuid || String(index);

/** What a buyer has paid back. */
export function BuyerRepaymentList({ navigation, route }: ScreenProps<'BuyerRepaymentList'>) {
  const { buyerId, callback } = route.params;
  const dispatch = useAppDispatch();
  const held = useAppSelector((state) => state.buyerList.buyerRepayData);
  // Until the answer comes the slice may hold another buyer's.
  const isOwn = String(held.buyerUid) === String(buyerId);
  const records = (isOwn && held.buyerRepayOrders) || [];

  const { isLoading, refusal, load, retry } = useStoreLoad(async (pageNo: number) => {
    const page = { pageNo, pageSize: PAGE_SIZE, buyerUid: buyerId };
    const reply = await dispatch(BuyerAction.fetchRepayOrders(page));
    return reply.code === 200 ? undefined : reply;
  });
  useEffect(() => void load(1), [load]);
  const loadMore = () => {
    const { pageNo = 0, totalPage = 0 } = held;
    if (!isLoading && isOwn && pageNo < totalPage) void load(pageNo + 1);
  };

  const renderItem = useCallback(
    ({ item }: { item: RepaymentRecord }) => (
      <RepaymentCard
        record={item}
        onPress={(record) =>
          navigatorTool.setProps({ navigation }).push('RepayDetail', { ...record, type: 'buyerDetail' })
        }
      />
    ),
    [navigation],
  );
  const placeholder = () => {
    if (refusal) return <RefusalNotice refusal={refusal} load={retry} />;
    return isLoading || !isOwn ? <FetchingView /> : <EmptyPage desc="该买家还没有还款记录哦" />;
  };
  return (
    <PageContainer
      title="还款记录"
      showBottomLine
      leftItem={{
        layout: 'back',
        onPress: () => {
          callback?.();
          navigatorTool.close({ navigation });
        },
      }}
      refreshPage={() => load(1)}
      // Another buyer's list may have lain above this one.
      onDidFocus={() => {
        if (!isOwn && !isLoading) void load(1);
      }}
    >
      <AutoLoadFlatList
        data={records}
        keyExtractor={recordKey}
        renderItem={renderItem}
        ItemSeparatorComponent={Separator}
        ListEmptyComponent={placeholder()}
        refreshControl={
          <PullRefresh refreshing={isLoading && records.length > 0} onRefresh={() => load(1)} />
        }
        onLoadMore={loadMore}
        style={styles.list}
        contentContainerStyle={styles.content}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1, ...bs.setPaddingVertical(16) },
  separator: bs.setHeight(16),
});

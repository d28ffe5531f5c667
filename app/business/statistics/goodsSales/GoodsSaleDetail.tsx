import { useEffect, useEffectEvent } from 'react';
import { StyleSheet } from 'react-native';
import { AutoLoadFlatList } from '@/common/component/listView/AutoLoadFlatList';
import { EmptyView } from '@/common/component/listView/EmptyView';
import { PagesEnd } from '@/common/component/listView/PagesEnd';
import { PullRefresh } from '@/common/component/listView/PullRefresh';
import { FetchingView } from '@/common/component/page/FetchingView';
import { PageContainer } from '@/common/component/page/PageContainer';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { color } from '@/common/style/color';
import type { Id } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { timeFormat } from '@/core/timeFormat';
import { useStoreLoad } from '@/core/useStoreLoad';
import { GET_GOODSSALEDETAIL_PRODUCT_LIST } from '../state';
import { GoodsSaleRow } from './GoodsSaleRow';
import { getGoodsSaleProductList } from './getGoodsSaleProductList';

interface GoodsSaleDetailParams {
  batchItemId: Id;
  /** In milliseconds; today without them. */
  startDate?: number;
  endDate?: number;
}

interface BatchSaleDetailParams extends GoodsSaleDetailParams {
  batchId: Id;
  /** What the batch's supplier gets, in place of what buyers have paid. */
  isSupplierDetail?: boolean;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    GoodsSaleDetail: GoodsSaleDetailParams;
    BatchSaleDetail: BatchSaleDetailParams;
  }
}

interface GoodsSaleListProps extends Partial<BatchSaleDetailParams> {
  batchItemId: Id;
  title: string;
}

/** The sales of a goods, or of what a batch has brought of it. */
function GoodsSaleList({
  title,
  batchItemId,
  batchId,
  isSupplierDetail = false,
  ...period
}: GoodsSaleListProps) {
  const dispatch = useAppDispatch();
  const {
    productSaleVOList: sales,
    pageNo,
    pageSize,
  } = useAppSelector(({ goodsSaleDetail }) => goodsSaleDetail);
  const { isLoading, refusal, load, loadMore, retry } = useStoreLoad(
    ({ isNextPage = false, pageSize: rows }: { isNextPage?: boolean; pageSize?: number }) => {
      const { startDate = timeFormat.getStartDate(), endDate = timeFormat.getEndDate() } = period;
      const query = { batchItemId, batchId, startDate, endDate, pageSize: rows };
      return dispatch(getGoodsSaleProductList(query, isNextPage, isSupplierDetail));
    },
    () => ({ pageSize: pageNo * pageSize }),
  );
  const open = useEffectEvent(() => {
    // What the list before has left.
    dispatch({ type: GET_GOODSSALEDETAIL_PRODUCT_LIST, data: { productSaleVOList: [] } });
    void load({});
  });
  useEffect(() => open(), []);

  const hasMore = sales.length >= pageNo * pageSize;
  const loadNext = () => {
    if (!isLoading && hasMore) void loadMore({ isNextPage: true });
  };
  const placeholder = () => {
    if (isLoading) return <FetchingView />;
    return refusal ? <RefusalNotice refusal={refusal} load={retry} /> : <EmptyView />;
  };
  return (
    <PageContainer
      title={title}
      showBottomLine
      leftItem={{ layout: 'back' }}
      isShowNetWorkError={refusal !== undefined && sales.length > 0}
      againRefresh={retry}
    >
      <AutoLoadFlatList
        data={sales}
        renderItem={({ item }) => <GoodsSaleRow sale={item} isSupplierDetail={isSupplierDetail} />}
        style={styles.list}
        contentContainerStyle={styles.content}
        ListEmptyComponent={placeholder()}
        ListFooterComponent={sales.length === 0 ? null : <PagesEnd {...{ isLoading, refusal }} />}
        refreshControl={<PullRefresh refreshing={false} onRefresh={() => void load({})} />}
        onLoadMore={loadNext}
      />
    </PageContainer>
  );
}

export const GoodsSaleDetail = ({ route }: ScreenProps<'GoodsSaleDetail'>) => (
  <GoodsSaleList {...route.params} title="货品销售明细" />
);

export const BatchSaleDetail = ({ route }: ScreenProps<'BatchSaleDetail'>) => (
  <GoodsSaleList {...route.params} title="批次销售明细" />
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
  content: { flexGrow: 1 },
});

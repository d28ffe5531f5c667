/*
 * Two pages that differ in title and params but share one list of sales, loaded page by page. The
 * params go into the request as they are, with the dates filled in, and `isSupplierDetail` decides
 * both what is asked for and how a row is drawn.
 */
import { StyleSheet } from 'react-native';
import { AutoListView } from '@/common/component/listView/AutoListView';
import type { Refuse } from '@/common/component/listView/PagedRows';
import { PageContainer } from '@/common/component/page/PageContainer';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { GoodsSaleRecord } from '@/core/api/statisticsApi';
import type { Id } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { timeFormat } from '@/core/timeFormat';
import { GoodsSaleRow } from './GoodsSaleRow';

interface GoodsSaleDetailParams {
  batchItemId: Id;
  /** In milliseconds; today without them. */
  startDate?: number;
  endDate?: number;
}

/**
 * Both ids are needed here: `batchItemId` from the base and the batch's own.
 */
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

/**
 * Takes the params of either page: those that only a batch has are optional, while `batchItemId`
 * is required again.
 */
interface GoodsSaleListProps extends Partial<BatchSaleDetailParams> {
  batchItemId: Id;
  title: string;
}

/**
 * Defined outside the component, so the list gets the same function on each render and unchanged
 * rows needn't be drawn again.
 */
const drawSale = (sale: GoodsSaleRecord) => <GoodsSaleRow sale={sale} isSupplierDetail={false} />;
const drawSupplierSale = (sale: GoodsSaleRecord) => <GoodsSaleRow sale={sale} isSupplierDetail />;

/** The sales of a goods, or of what a batch has brought of it. */
function GoodsSaleList({ title, isSupplierDetail = false, ...goods }: GoodsSaleListProps) {
  const load = async (pageNo: number, refuse: Refuse, pageSize: number) => {
    // Each date has its own default: with nothing but a `startDate`, the period runs from there to
    // the end date of `timeFormat`.
    const { startDate = timeFormat.getStartDate(), endDate = timeFormat.getEndDate() } = goods;
    // `title` and `isSupplierDetail` were taken out of `goods` above, so neither ends up among the
    // request's fields.
    const page = { ...goods, startDate, endDate, pageNo, pageSize };
    const reply = await apiService.fetchGoodsSaleProductList(page, isSupplierDetail);
    if (reply.code === 200) return reply.data;
    // Reports the refusal before returning. The empty page by itself would look just like a period
    // without sales.
    refuse(reply);
    return [];
  };
  return (
    <PageContainer title={title} showBottomLine leftItem={{ layout: 'back' }}>
      <AutoListView
        netWork={load}
        renderItem={isSupplierDetail ? drawSupplierSale : drawSale}
        style={styles.list}
      />
    </PageContainer>
  );
}

/**
 * The title stands after the spread, so no param of that name could replace it.
 */
export const GoodsSaleDetail = ({ route }: ScreenProps<'GoodsSaleDetail'>) => (
  <GoodsSaleList {...route.params} title="货品销售明细" />
);

export const BatchSaleDetail = ({ route }: ScreenProps<'BatchSaleDetail'>) => (
  <GoodsSaleList {...route.params} title="批次销售明细" />
);

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: color.background_page_common },
});

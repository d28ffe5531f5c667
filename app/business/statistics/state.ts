import type { GoodsSaleRecord } from '@/core/api/statisticsApi';
import type { Id } from '@/core/api/types';

export const GET_GOODSSALEDETAIL_PRODUCT_LIST = 'getGoodsSaleDetailProduceList';

/** The sales of one goods of a batch, loaded page by page. */
export interface GoodsSaleDetailState {
  batchItemId: Id;
  /** 0 when the list is not for one batch. */
  batchId: Id;
  startDate?: number;
  endDate?: number;
  /** The page last loaded. */
  pageNo: number;
  pageSize: number;
  productSaleVOList: GoodsSaleRecord[];
}

export type GoodsSaleDetailAction = {
  type: typeof GET_GOODSSALEDETAIL_PRODUCT_LIST;
  data: Partial<GoodsSaleDetailState>;
};

const initialGoodsSaleDetailState: GoodsSaleDetailState = {
  batchItemId: 0,
  batchId: 0,
  pageNo: 1,
  pageSize: 10,
  productSaleVOList: [],
};

export function goodsSaleDetailReducer(
  state: GoodsSaleDetailState = initialGoodsSaleDetailState,
  action: GoodsSaleDetailAction,
): GoodsSaleDetailState {
  return action.type === GET_GOODSSALEDETAIL_PRODUCT_LIST ? { ...state, ...action.data } : state;
}

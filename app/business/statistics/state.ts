export const GET_GOODSSALEDETAIL_PRODUCT_LIST = 'getGoodsSaleDetailProduceList';

/** One sale of a goods, as the backend lists it. */
export interface GoodsSaleRecord {
  todayNo?: number | string;
  createTime?: number;
  buyerName?: string;
  saleAmount?: number;
  goodsAmount?: number;
  unitPrice?: number;
  goodsPackId?: number;
  productNumberUnit?: string;
  tradeFee?: number;
  billFee?: number;
  packFee?: number;
  saleNumber?: number;
  saleWeight?: number;
  extend3?: string;
}

/** The sales of one goods of a batch, loaded page by page. */
export interface GoodsSaleDetailState {
  batchItemId: number;
  /** 0 when the list is not for one batch. */
  batchId: number;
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

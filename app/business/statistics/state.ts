import type { Id, Maybe } from '@/core/api/types';
import type { Operand } from '@/core/num';

export const GET_GOODSSALEDETAIL_PRODUCT_LIST = 'getGoodsSaleDetailProduceList';

/** One sale of a goods, as the backend lists it. */
export interface GoodsSaleRecord {
  todayNo?: Maybe<Id>;
  createTime?: Operand;
  buyerName?: Maybe<string>;
  saleAmount?: Operand;
  /** What the supplier gets for it. */
  goodsAmount?: Operand;
  unitPrice?: Operand;
  goodsPackId?: Maybe<Id>;
  productNumberUnit?: Maybe<string>;
  tradeFee?: Operand;
  billFee?: Operand;
  packFee?: Operand;
  saleNumber?: Operand;
  saleWeight?: Operand;
  extend3?: Maybe<string>;
}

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

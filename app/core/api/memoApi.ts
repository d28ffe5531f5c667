import { httpRequest } from '../http/httpRequest';
import type { CartRecord, PricedLine } from './cashierApi';
import type { MemoPrintData } from './printRecords';
import type { Id, Maybe, Page } from './types';

/** A memo order that is being changed. */
export interface TakenOutMemo extends CartRecord {
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
  calculationItemList?: Maybe<MemoLine[]>;
  /** Who has booked the goods. */
  reserverPersonName?: Maybe<string>;
  reserverPersonPhone?: Maybe<string>;
}

interface MemoLine extends PricedLine {
  saleMangerPersonId?: Maybe<Id>;
  saleMangerName?: Maybe<string>;
}

export const memoApi = {
  fetchSaleOrderListForCode: <Memo = unknown>(body: object) =>
    httpRequest.sassPost<Page<Memo>>('cartMemo/app/memoList', body),
  fetchOrderDetailForCodeByOrderNo: (orderNo: Id) =>
    httpRequest.sassParamGet<Maybe<MemoPrintData>>('cartMemo/app/view', { orderNo }),
  fetchCodeDetailByOrderNo: <Memo = unknown>(orderNo: Id) =>
    httpRequest.get<Memo>(`vrnOrder/memo/view/${orderNo}`),
  /** Takes the memo order out for a change or its payment; the backend locks it until it is given back. */
  takeCodeOrder: (orderNo: Id) => httpRequest.sassParamGet<TakenOutMemo>('cartMemo/takeOutMemo', { orderNo }),
  deleteMemo: (orderNo: Id) => httpRequest.sassDelete<unknown>(`cartMemo/delete/${orderNo}`),
  /** Gives a memo order back unchanged. */
  cancelMemo: (orderNo: Id) => httpRequest.sassDelete<unknown>(`cartMemo/unlock/${orderNo}`),
  getMemoReplenishDetail: <Detail = unknown>(orderNo: Id) =>
    httpRequest.sassParamGet<Detail>('cartMemo/getMemoReplenish/detail', { orderNo }),
  replenishCartMemoRequest: <Memo = unknown>(body: object) =>
    httpRequest.sassPut<Maybe<Memo>>('cartMemo/app/replenish', body),
};

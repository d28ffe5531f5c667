import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { CartRecord, PricedLine } from './cashierApi';
import type { OrderListItem } from './orderLists';
import type { MemoPrintData, MemoLine as MemoSlipLine, SaleLine } from './printRecords';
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

/** A goods line on the page of a memo order: its weights and fees are those of all pieces together. */
export interface MemoGoodsLine extends SaleLine, MemoSlipLine {
  /** The goods with the line's fees. */
  saleAmount?: Operand;
}

/** A memo order as its page shows it. */
export interface MemoDetailData extends Omit<MemoPrintData, 'productVOList'> {
  /** An `ORDER_TYPE` code. */
  orderType?: Maybe<Id>;
  /** An `ORDER_STATUS` code. */
  orderStatus?: Maybe<Id>;
  /** On once every weight and price is filled in. */
  completeStatus?: Maybe<boolean | Id>;
  /** On once the goods are packed. */
  packStatus?: Maybe<boolean | Id>;
  /** Whose buyer this one is; 0 or nothing when he buys for himself. */
  mainBuyerUid?: Maybe<Id>;
  /** Who has booked the goods. */
  reserverPersonName?: Maybe<string>;
  reserverPersonPhone?: Maybe<string>;
  reserverTime?: Maybe<Id>;
  orderDiscountAmount?: Operand;
  orderOverchargeAmount?: Operand;
  imgs?: Maybe<readonly Maybe<string>[]>;
  productVOList?: Maybe<MemoGoodsLine[]>;
  chargeOrderFeeRemark?: Maybe<string>;
}

/** A goods line whose weights and price are filled in later. Fields beyond these travel back unchanged. */
export interface MemoReplenishItem {
  productName?: Maybe<string>;
  packKind?: Maybe<Id>;
  /** Id of the sale rule. */
  calculationKey?: Maybe<Id>;
  saleNumber?: Operand;
  /** The unit of `saleNumber`. */
  numberUnit?: Maybe<string>;
  /** What one fixed pack weighs. */
  packWeight?: Operand;
  /** The weight that is paid for. */
  saleWeight?: Operand;
  /** The weight before the ice is taken off. */
  originSaleWeight?: Operand;
  /** Gross and tare are in the units of their own cells. */
  grossWeight?: Operand;
  tareWeight?: Operand;
  /** The ice of one piece. */
  iceExclude?: Operand;
  /** What one piece weighs on average. */
  realPackWeight?: Operand;
  unitPrice?: Operand;
  packStatus?: Maybe<boolean | Id>;
  /** 0 or nothing for goods without a batch. */
  batchId?: Maybe<Id>;
  supplierId?: Maybe<Id>;
  supplierName?: Maybe<string>;
  carNo?: Maybe<Id>;
  /** A `STALL_SALE_MANAGE_TYPE` code. */
  productSaleType?: Maybe<Id>;
  batchItemId?: Maybe<Id>;
  productId?: Maybe<Id>;
  grossWeightUnit?: Maybe<string>;
  weightUnit?: Maybe<string>;
}

/** A memo order that is being completed. */
export interface MemoReplenishDetail {
  orderNo?: Maybe<Id>;
  /** The ticket number. */
  memoNo?: Maybe<Id>;
  buyerName?: Maybe<string>;
  masterName?: Maybe<string>;
  packStatus?: Maybe<boolean | Id>;
  itemList?: Maybe<MemoReplenishItem[]>;
}

export const memoApi = {
  fetchSaleOrderListForCode: (body: object) =>
    httpRequest.sassPostWithoutChange<Maybe<Page<OrderListItem>>>('cartMemo/app/memoList', body),
  fetchOrderDetailForCodeByOrderNo: (orderNo: Id) =>
    httpRequest.sassParamGet<Maybe<MemoDetailData>>('cartMemo/app/view', { orderNo }),
  fetchCodeDetailByOrderNo: (orderNo: Id) => httpRequest.get<unknown>(`vrnOrder/memo/view/${orderNo}`),
  /** Takes the memo order out for a change or its payment; the backend locks it until it is given back. */
  takeCodeOrder: (orderNo: Id) =>
    httpRequest.sassParamGetChange<TakenOutMemo>('cartMemo/takeOutMemo', { orderNo }),
  deleteMemo: (orderNo: Id) => httpRequest.sassDelete<unknown>(`cartMemo/delete/${orderNo}`),
  /** Gives a memo order back unchanged. */
  cancelMemo: (orderNo: Id) => httpRequest.sassDelete<unknown>(`cartMemo/unlock/${orderNo}`, {}, true),
  /** Keeps the memo order for whoever asks until it is given back. */
  getMemoReplenishDetail: (orderNo: Id) =>
    httpRequest.sassParamGetChange<Maybe<MemoReplenishDetail>>('cartMemo/getMemoReplenish/detail', {
      orderNo,
    }),
  /** Answers the memo order's row in the lists. */
  replenishCartMemoRequest: (body: MemoReplenishDetail) =>
    httpRequest.sassPut<Maybe<OrderListItem>>('cartMemo/app/replenish', body),
};

import { orderAddStrategyEnum } from '../constants';
import { httpRequest } from '../http/httpRequest';
import { RefusalCode } from '../http/RefusalCode';
import type { Operand } from '../num';
import type { CartRecord, PricedLine } from './cashierApi';
import type { OrderSummary } from './orderLists';
import type { SimpleSalePrintData } from './printRecords';
import type { Id, Maybe } from './types';

/** A line of an order, with the person who looks after the sale. */
interface SoldLine extends PricedLine {
  salerName?: Maybe<string>;
}

interface BoughtOrder extends CartRecord {
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
}

/** An order that may be changed. */
export interface ReopenedOrder extends BoughtOrder {
  productVOList?: Maybe<SoldLine[]>;
  createTime?: Maybe<Id>;
  /** What was paid before. */
  paymentAmount?: Operand;
  payMethodAmountList?: Maybe<PayMethodAmount[]>;
}

export interface ReturnableOrder extends BoughtOrder {
  calculationItemList?: Maybe<SoldLine[]>;
  /** What the cashier has to know before goods are taken back. */
  checkMessage?: Maybe<string>;
}

type Token = string | null | undefined;
type Strategy = keyof typeof orderAddStrategyEnum;

export interface PayMethodAmount {
  payMethod: number;
  amount: number | string;
}

/** One kind of basket in a buyer's basket account, and how many are handed back now. */
export interface CreditBasketItem {
  /** Tells the kinds apart. */
  basketName: string;
  basketType?: Id;
  /** How many the buyer owes. */
  creditCount?: Operand;
  basketCount?: Operand;
  basketUnitPrice?: Operand;
}

/** A payment of an order that is being changed. */
export interface PaymentRecord {
  createTime?: Maybe<Id>;
  discountAmount?: Operand;
  overchargeAmount?: Operand;
  payMethodList?: Maybe<PayMethodAmount[]>;
}

/** The order, or memo order, that a cart has become. */
export interface SubmittedOrder {
  orderNo: string;
  orderSaleAmount?: Operand;
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
  isHaveExample?: Maybe<boolean>;
  tag?: unknown;
  // What the earlier checkout of a changed order took.
  modifyFlag?: Maybe<boolean>;
  modifyPaymentAmount?: Operand;
  modifyBasketRecordVOS?: Maybe<CreditBasketItem[]>;
  modifyRepayTrackVOS?: Maybe<PaymentRecord[]>;
  modifyCreditAmount?: Operand;
  modifyPrestoreAmount?: Operand;
  modifyBasketPrestoreAmount?: Operand;
}

/** How an order stands after its checkout. Its receipt says the same. */
export interface SettledOrder {
  orderNo?: Maybe<Id>;
  /** The ticket number. */
  todayNo?: Maybe<Id>;
  buyerUid?: Maybe<Id>;
  buyerName?: Maybe<string>;
  orderSaleAmount?: Operand;
  payAmount?: Operand;
  creditAmount?: Operand;
  /** An `ORDER_STATUS` code. */
  orderStatus?: Operand;
  payStatus?: Operand;
  /** false: made void. */
  enable?: Maybe<boolean>;
  remark?: Maybe<string>;
  /** The lines that were sold. */
  itemList?: Maybe<PricedLine[]>;
}

export interface CreditSlip {
  buyerUid: Id;
  creditAmount: string;
  remark: string;
  /** Where the photos of the paper record lie. */
  imgs: string[];
  /** When the debt arose, in milliseconds; 0 for now. */
  creditTime: number;
  /** Of the slip to change. */
  orderNo?: string;
}

export interface BookedSlip {
  orderNo?: Maybe<Id>;
}

export const orderApi = {
  orderAdd: (body: { strategyEnum: Strategy }, token?: Token) =>
    httpRequest.sassPost<SubmittedOrder>(
      body.strategyEnum === orderAddStrategyEnum.CARTMEMO_ORDER ? 'order/memo/add' : 'order/add',
      body,
      false,
      { tokenCheck: token, changesBooks: 'sale' },
    ),
  freeOrderAdd: (body: object, token?: Token) =>
    httpRequest.sassPost<Maybe<{ orderNo?: Maybe<Id> }>>('order/free/stall/cashier', body, false, {
      tokenCheck: token,
    }),
  createOrder: (body: object) =>
    httpRequest.post<unknown>('homeResource/createOrder', body, true, { syncKey: 'createOrder' }),
  createModifiedOrder: (body: object) =>
    httpRequest.post<unknown>('homeResource/401/addModifiedOrderCart', body, true, {
      syncKey: 'createModifiedOrder',
    }),
  orderSalePay: (body: object, token?: Token) =>
    httpRequest.sassPost<Maybe<SettledOrder>>('order/v640/normalCashier', body, false, {
      tokenCheck: token,
      changesBooks: 'sale',
    }),
  orderSaleModifyPay: (body: object, token?: Token) =>
    httpRequest.sassPost<Maybe<SettledOrder>>('order/v640/modifyCashier', body, false, { tokenCheck: token }),
  orderReturnGood: (body: object, token?: Token) =>
    httpRequest.sassPost<Maybe<SettledOrder>>('order/v650/returnCashier', body, false, { tokenCheck: token }),
  /** Which order a submission with this token has made, when its answer was lost. */
  getOrderNoByIdempotentToken: (idempotentToken: string) =>
    httpRequest.sassParamGet<Maybe<string>>('order/getOrderNoByIdempotentToken', { idempotentToken }, true),
  checkCanChangeOrder: (orderNo: Id) =>
    httpRequest.get<ReopenedOrder>(`vrnOrder/sale/402/orderReopenInfo/${orderNo}`, undefined, false, {
      answered: [RefusalCode.ABNORMAL],
    }),
  checkCanChangeHandOrder: (orderNo: Id) =>
    httpRequest.get<ReopenedOrder>(`vrnOrder/sale/402/handOrderReopenInfo/${orderNo}`),
  /** What can still come back of an order. */
  returnOrderRelation: (orderNo: Id) =>
    httpRequest.sassGet<ReturnableOrder>(`order/returnOrderRelation/${orderNo}`),
  fetchSaleOrderList: (body: object) =>
    httpRequest.sassPostWithoutChange<Maybe<Pick<OrderSummary, 'saleOrderPage'>>>(
      'order/app/list',
      body,
      false,
      {
        decrypt: true,
      },
    ),
  fetchOrderDetailByOrderNo: (orderNo: Id) =>
    httpRequest.get<Maybe<SimpleSalePrintData>>(`vrnOrder/sale/v3140/view/${orderNo}`),
  abandonOrder: (orderNo: Id) =>
    httpRequest.put<unknown>(`vrnOrder/sale/v408/cancelOrRefundOrder/${orderNo}`, {}, false, {
      answered: [RefusalCode.ABNORMAL],
    }),
  abandonHandOrder: (orderNo: Id) =>
    httpRequest.put<unknown>(`vrnOrder/sale/v408/cancelOrRefundHandSaleOrder/${orderNo}`),
  refoundOrder: (orderNo: Id) => httpRequest.post<unknown>('vrnOrder/sale/refund', { orderNo }),
  saleManagerSaleOrderList: (
    searchName: string | undefined,
    searchType: Id | undefined,
    pageSize: number,
    pageNo: number,
    startDate: Id | undefined,
    endDate: Id | undefined,
    orderListType?: Id,
  ) =>
    httpRequest.postWithoutChange<Maybe<OrderSummary>>('vrnOrder/sale/memoOrderConvertList', {
      searchName,
      searchType,
      pageSize,
      pageNo,
      startDate,
      endDate,
      ...(orderListType === undefined ? undefined : { orderListType }),
    }),
  updateReturnCost: (body: {
    orderNo: Id;
    updateList: {
      purchaseUnitPrice: Operand;
      purchaseUnitType: Maybe<Id>;
      returnInventoryId: Id;
      unitKey: Maybe<Id>;
    }[];
  }) => httpRequest.sassPost<unknown>('order/update/return/cost', body),
  orderShare: ({ orderNo }: { orderNo: Id }) =>
    httpRequest.sassPut<unknown>(`order/share/${orderNo}`, {}, true),
  /** Books credit without goods. */
  orderBTAddV680: (body: CreditSlip, token?: Token) =>
    httpRequest.sassPost<Maybe<BookedSlip>>('order/bt/add', body, false, { tokenCheck: token }),
  /** Answers the number that the slip has from now on. */
  orderBTEdit: (body: CreditSlip, token?: Token) =>
    httpRequest.sassPost<Maybe<Id>>('order/bt/modify', body, false, { tokenCheck: token }),
  /** What these orders still owe in total. */
  getCreditByOrderNoList: (orderNoList: Id[]) =>
    httpRequest.postWithoutChange<Maybe<Operand>>('vrnOrder/sale/credit', { orderNoList }),
};

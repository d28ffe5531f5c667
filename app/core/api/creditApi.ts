import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import { type Id, type Maybe, type Page, period } from './types';

export interface BuyerCredit<Order> {
  creditAmount: number;
  creditCount: number;
  unsignedCreditAmount: number;
  unsignedCreditCount: number;
  orderList: Order[];
}

export interface RepaymentRecord {
  repayAmount: number;
  payMethodAmountList: { payMethod: number; amount: number }[];
  repayTime: number;
  [field: string]: unknown;
}

export interface RepaymentReply {
  uuid?: Maybe<string>;
  /** What was booked. */
  currentRepayAmount?: Operand;
}

const REPAYMENT_TIMEOUT = 90_000;

export const creditApi = {
  fetchBuyersCreditList: <Buyer = unknown>() => httpRequest.sassGet<Buyer[]>('customer/repayment/list'),
  /** 1: only buyers with credit of today. */
  fetchCreditList: <Buyer = unknown>(type = 0) =>
    httpRequest.sassParamGet<{ buyerList: Buyer[] }>('customer/credit/share/list', { type }),
  fetchBuyerCreditTotal: (buyerUid: Id) =>
    httpRequest.sassParamGet<{ value: number }>('customer/credit/total', { buyerUid }),
  fetchCreditPurchase: <Order = unknown>(
    buyerUid: Id,
    sign = false,
    startTime?: number | null,
    endTime?: number | null,
  ) =>
    httpRequest.sassParamGet<{ orderList: Order[] }>(
      'buyer/credit/v730/buyer/view',
      { sign, buyerUid, ...period(startTime, endTime) },
      false,
      true,
    ),
  fetchBuyerCreditPurchase: <Order = unknown>(
    buyerUid: Id,
    startTime?: number | null,
    endTime?: number | null,
  ) =>
    httpRequest.sassParamGet<BuyerCredit<Order>>(
      'customer/v730/creditOrder/list',
      { ...period(startTime, endTime), buyerUid },
      false,
      true,
    ),
  fetchCreditBuyerList: <Data = unknown>(body: object) =>
    httpRequest.post<Data>('vrnUser/custom/credit/buyers', body),
  fetchRepayOrders: ({ buyerUid, pageNo, pageSize }: { buyerUid: Id; pageNo: number; pageSize: number }) =>
    httpRequest.get<Page<RepaymentRecord>>(`vrnUser/custom/repayList/${buyerUid}/${pageNo}/${pageSize}`),
  orderSaleRepay: (body: object, idempotentToken?: string) =>
    httpRequest.sassPost<Maybe<RepaymentReply>>('repayment/add', body, false, {
      connectTimeout: REPAYMENT_TIMEOUT,
      tokenCheck: idempotentToken,
    }),
  undoRepayment: (uuid: string) => httpRequest.post<unknown>('vrnOrder/sale/undoRepayment', { uuid }),
};

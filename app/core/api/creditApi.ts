import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { PurchasedOrder } from './buyerApi';
import type { OrderListItem } from './orderLists';
import { type Id, type Maybe, type Page, period } from './types';

/** A buyer's orders that aren't paid off. */
export interface BuyerCredit {
  creditAmount?: Operand;
  creditCount?: Operand;
  /** Of what he hasn't signed for yet. */
  unsignedCreditAmount?: Operand;
  unsignedCreditCount?: Operand;
  orderList?: Maybe<PurchasedOrder[]>;
}

/** An order or a credit slip of which something is still owed. */
export interface CreditOrder extends OrderListItem {
  /** Of the buyer, or of one of his sub-buyers. */
  buyerUid?: Maybe<Id>;
  saleAmount?: Operand;
}

/** One repayment of a buyer. */
export interface RepaymentRecord {
  uuid?: Maybe<string>;
  repayAmount?: Operand;
  payMethodAmountList?: Maybe<{ payMethod: Id; amount?: Operand }[]>;
  repayTime?: Maybe<Id>;
}

export interface RepaymentReply {
  uuid?: Maybe<string>;
  /** What was booked. */
  currentRepayAmount?: Operand;
}

/** Someone who buys on the account of a main buyer. */
export interface MergedBuyer {
  buyerName?: Maybe<string>;
  /** The first letters of the name's pinyin. */
  allFirstSpell?: Maybe<string>;
}

export interface RepaymentBuyer extends MergedBuyer {
  buyerId: Id;
  phone?: Maybe<Id>;
  mergeCustomList?: Maybe<MergedBuyer[]>;
  creditAmount?: Operand;
}

export interface CreditShareBuyer extends RepaymentBuyer {
  /** 0 for those without a category. */
  categoryId?: Maybe<Id>;
  enable?: Maybe<boolean>;
  todayCreditAmount?: Operand;
  /** When the oldest unpaid credit was given, in milliseconds. */
  firstCreditTime?: Maybe<Id>;
  /** The buyer owes more than he may. */
  overCreditFlag?: Maybe<boolean>;
  /** In days; none or 0 while nothing is overdue. */
  overdueTime?: Maybe<Id>;
  /** The bill was sent today. */
  sharedFlag?: Maybe<boolean>;
  /** A collector takes the debt on. */
  delegable?: Maybe<boolean>;
}

const REPAYMENT_TIMEOUT = 90_000;

export const creditApi = {
  fetchBuyersCreditList: () => httpRequest.sassGet<Maybe<RepaymentBuyer[]>>('customer/repayment/list'),
  /** 1: only buyers with credit of today. */
  fetchCreditList: (type = 0) =>
    httpRequest.sassParamGet<Maybe<{ buyerList?: Maybe<CreditShareBuyer[]> }>>('customer/credit/share/list', {
      type,
    }),
  fetchBuyerCreditTotal: (buyerUid: Id) =>
    httpRequest.sassParamGet<Maybe<{ value?: Operand }>>('customer/credit/total', { buyerUid }),
  fetchCreditPurchase: (buyerUid: Id, sign = false, startTime?: number | null, endTime?: number | null) =>
    httpRequest.sassParamGet<Maybe<{ orderList?: Maybe<CreditOrder[]> }>>(
      'buyer/credit/v730/buyer/view',
      { sign, buyerUid, ...period(startTime, endTime) },
      false,
      true,
    ),
  fetchBuyerCreditPurchase: (buyerUid: Id, startTime?: number | null, endTime?: number | null) =>
    httpRequest.sassParamGet<Maybe<BuyerCredit>>(
      'customer/v730/creditOrder/list',
      { ...period(startTime, endTime), buyerUid },
      false,
      true,
    ),
  fetchCreditBuyerList: (body: object) =>
    httpRequest.postWithoutChange<unknown>('vrnUser/custom/credit/buyers', body),
  fetchRepayOrders: ({ buyerUid, pageNo, pageSize }: { buyerUid: Id; pageNo: number; pageSize: number }) =>
    httpRequest.get<Maybe<Page<RepaymentRecord>>>(
      `vrnUser/custom/repayList/${buyerUid}/${pageNo}/${pageSize}`,
    ),
  orderSaleRepay: (body: object, idempotentToken?: string) =>
    httpRequest.sassPost<Maybe<RepaymentReply>>('repayment/add', body, false, {
      connectTimeout: REPAYMENT_TIMEOUT,
      tokenCheck: idempotentToken,
    }),
  undoRepayment: (uuid: Id) => httpRequest.post<unknown>('vrnOrder/sale/undoRepayment', { uuid }),
};

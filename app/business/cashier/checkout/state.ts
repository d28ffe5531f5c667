import type { CreditBasketItem, PaymentRecord } from '@/core/api/orderApi';
import { CASH_ACTION_TYPES } from '../actionTypes';
import { type BaseBuyerModel, initialBaseBuyerModel } from '../cart/buyerModel';
import type { OperatorType } from './amounts/types';

export { type BaseBuyerModel, initialBaseBuyerModel } from '../cart/buyerModel';

// The checkout.

export interface SaleManager {
  name: string;
  saleId: number;
}

/** What the pay screen works on, merged into the checkout before it opens. */
export interface CashData {
  operatorType?: OperatorType;
  /** -1 for none. */
  buyerUid?: number;
  buyerName?: string;
  /** The orders paid or repaid. */
  orderNoList?: string[];
  /** What these orders owe is as a page has shown it: nobody could look it up. */
  isUnchecked?: boolean;
  payMethodAmountList?: { payMethod: number; amount: number }[];
  /** The amount due. */
  orderDynamicShowAmount?: number;
  discountAmount?: number;
  overchargeAmount?: number;
  creditAmount?: number;
  memoNo?: string;
  orderNo?: string | number;
  returnOrderNo?: string;
  idempotentToken?: string;
  isHaveExample?: boolean;
  /** Whose order is in the cart while somebody else repays. */
  orderBuyer?: BaseBuyerModel;
  tag?: unknown;
  // What the earlier checkout of a changed order took.
  modifyFlag?: unknown;
  modifyPaymentAmount?: number;
  modifyBasketRecordVOS?: CreditBasketItem[];
  modifyRepayTrackVOS?: PaymentRecord[];
  modifyCreditAmount?: number;
  modifyPrestoreAmount?: number;
  modifyBasketPrestoreAmount?: number;
}

export interface CashState extends CashData {
  /** The buyer of the current checkout. */
  buyer: BaseBuyerModel;
  saleManager: SaleManager | null;
  /** The buyers that own a parked cart. */
  buyerList: BaseBuyerModel[];
}

export type CashSliceAction =
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_DATA; data: CashData }
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_BUYER; data: BaseBuyerModel }
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST; data: BaseBuyerModel[] }
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER; data: SaleManager | null }
  | { type: typeof CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA }
  | {
      type: typeof CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA;
      data?: BaseBuyerModel | null;
      buyerList?: BaseBuyerModel[] | null;
      saleManager?: SaleManager | null;
    };

export const initialCashModel: CashState = {
  buyer: initialBaseBuyerModel,
  saleManager: null,
  buyerList: [],
};

/** Puts the buyer in the place of the one of the same tab. */
function replaceBuyer(buyerList: BaseBuyerModel[], buyer: BaseBuyerModel): BaseBuyerModel[] {
  const index = buyerList.findIndex(({ timestamp }) => timestamp === buyer.timestamp);
  return buyerList.map((held, position) => (position === index ? buyer : held));
}

export function cashReducer(state: CashState = initialCashModel, action: CashSliceAction): CashState {
  switch (action.type) {
    case CASH_ACTION_TYPES.CASH_UPDATE_DATA:
      return { ...state, ...action.data };
    case CASH_ACTION_TYPES.CASH_UPDATE_BUYER:
      return { ...state, buyer: action.data, buyerList: replaceBuyer(state.buyerList, action.data) };
    case CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST:
      return { ...state, buyerList: action.data };
    case CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER:
      return { ...state, saleManager: action.data };
    case CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA: {
      const { orderNoList: _paidOrders, ...rest } = state;
      return rest;
    }
    case CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA:
      return {
        buyer: action.data ?? { ...initialBaseBuyerModel },
        buyerList: action.buyerList ?? [{ ...initialBaseBuyerModel }],
        saleManager: action.saleManager ?? null,
      };
    default:
      return state;
  }
}

import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { CASH_ACTION_TYPES } from '../actionTypes';
import {
  createCashierWithData,
  createMemoCashWithData,
  createQuickRepaymentData,
  createRepaymentWithBuyerInfoData,
  createReturnGoodData,
  type MemoForPay,
  type OrderReply,
  type RepayingBuyer,
  type ReturnReply,
} from '../cart/cashPayload';
import type { CashData } from './state';

type Kinds = typeof CashType;

/** What is to be paid, and the kind of checkout that it needs. */
type Checkout =
  | [data: OrderReply, cashType?: Kinds['cash' | 'changeBuyerCash' | 'orderChange' | 'changeBuyerMemoCash']]
  | [data: MemoForPay, cashType: Kinds['cashMemo']]
  | [data: RepayingBuyer, cashType: Kinds['repayment' | 'orderRepayment']]
  | [data: Partial<RepayingBuyer> | null | undefined, cashType: Kinds['quickRepayment']]
  | [data: ReturnReply, cashType: Kinds['returnGood']];

function build(...[data, cashType]: Checkout): CashData {
  switch (cashType) {
    case CashType.quickRepayment:
      return createQuickRepaymentData(data);
    case CashType.repayment:
    case CashType.orderRepayment:
      return createRepaymentWithBuyerInfoData(data);
    case CashType.cashMemo:
      return createMemoCashWithData(data);
    case CashType.returnGood:
      return createReturnGoodData(data);
    default:
      return createCashierWithData(data);
  }
}

/**
 * Makes ready what the pay screen works on. The slice keeps the fields that a record lacks, so those of the checkout
 * before are cleared: its token or its order number would make the backend take one payment for the other.
 */
export const createCashData =
  (...checkout: Checkout): AppThunk =>
  (dispatch, getState) => {
    const { buyer: _buyer, buyerList: _buyerList, saleManager: _manager, ...earlier } = getState().cash;
    const { orderBuyer } = earlier;
    const cleared = Object.fromEntries(Object.keys(earlier).map((field) => [field, undefined]));
    const data = { ...cleared, orderBuyer, ...build(...checkout) };
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_DATA, data });
  };

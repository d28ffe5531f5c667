import type { RepayingBuyer } from '@/business/cashier/cart/cashPayload';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { BUYER_ACTION_TYPES } from '../state';

/** Makes a repayment ready. The screen that watches `jumpToRepayPage` then opens the pay screen. */
export const cashRepaymentOnPress =
  (buyer: RepayingBuyer): AppThunk =>
  (dispatch) => {
    // Not awaited: what the buyer owes by now is shown when it comes.
    void dispatch(CashAction.changeBuyer(buyer.buyerName, buyer.buyerId, CashType.repayment));
    dispatch(CashAction.createCashData(buyer, CashType.repayment));
    dispatch({ type: BUYER_ACTION_TYPES.JUMP_TO_REPAY_PAGE, jumpToRepayPage: `JUMP${Date.now()}` });
  };

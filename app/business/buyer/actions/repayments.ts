import type { RepayingBuyer } from '@/business/cashier/cart/cashPayload';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';

/** Makes a repayment ready for the pay screen. */
export const cashRepaymentOnPress =
  (buyer: RepayingBuyer): AppThunk =>
  (dispatch) => {
    // Not awaited: what the buyer owes by now is shown when it comes.
    void dispatch(CashAction.changeBuyer(buyer.buyerName, buyer.buyerId, CashType.repayment));
    dispatch(CashAction.createCashData(buyer, CashType.repayment));
  };

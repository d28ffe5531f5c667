import { CashType } from '@/core/CashType';
import type { AppThunk } from '@/core/store/types';
import { CASH_ACTION_TYPES } from '../actionTypes';
import type { BaseBuyerModel } from '../cart/buyerModel';
import { OperatorType } from './amounts/types';
import { loadFigures } from './changeBuyer';
import type { BuyerAccount } from './fetchBuyerAccount';

/** What the buyer at the counter owes by now. He may have repaid something, or bought more, since he was chosen. */
export const updateBuyerAccount =
  (): AppThunk<Promise<BuyerAccount | undefined>> => async (dispatch, getState) => {
    const { buyer, operatorType } = getState().cash;
    if (buyer.buyerId <= 0) return undefined;
    const data: BaseBuyerModel = { ...buyer, lookUp: 'running' };
    dispatch({ type: CASH_ACTION_TYPES.CASH_UPDATE_BUYER, data });
    // Whoever repays has taken the place of the buyer at the counter, but the parked cart isn't his.
    const isRepaying = operatorType === OperatorType.repayment;
    return dispatch(loadFigures(data, isRepaying ? CashType.repayment : CashType.cash));
  };

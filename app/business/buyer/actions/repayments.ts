import type { RepayingBuyer } from '@/business/cashier/cart/cashPayload';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { CashType } from '@/core/CashType';
import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { BUYER_ACTION_TYPES } from '../state';

/** Counts the loads that began with a first page: pages of an earlier one don't belong to the list any more. */
let loads = 0;

/** Loads a page of a buyer's repayments; the first one replaces whatever the slice holds. */
export const fetchRepayOrders =
  (query: { buyerUid: Id; pageNo: number; pageSize: number }): AppThunk<Promise<ApiResult>> =>
  async (dispatch, getState) => {
    const { buyerUid, pageNo } = query;
    if (pageNo === 1) loads += 1;
    const load = loads;
    const reply = await apiService.fetchRepayOrders(query);
    if (load !== loads || reply.code !== 200) return reply;
    const known = pageNo === 1 ? [] : (getState().buyerList.buyerRepayData.buyerRepayOrders ?? []);
    const knownIds = new Set(known.map(({ uuid }) => uuid));
    // New repayments push older ones on to the next page, where they come again.
    const rows = (reply.data?.pageList ?? []).filter(({ uuid }) => !uuid || !knownIds.has(uuid));
    dispatch({
      type: BUYER_ACTION_TYPES.BUYER_REPAYORDERS,
      buyerRepayInfo: {
        buyerUid,
        buyerRepayOrders: [...known, ...rows],
        pageNo,
        code: reply.code,
        totalPage: Number(reply.data?.totalPage ?? 0),
      },
    });
    return reply;
  };

/** Makes a repayment ready. The screen that watches `jumpToRepayPage` then opens the pay screen. */
export const cashRepaymentOnPress =
  (buyer: RepayingBuyer): AppThunk =>
  (dispatch) => {
    // Not awaited: what the buyer owes by now is shown when it comes.
    void dispatch(CashAction.changeBuyer(buyer.buyerName, buyer.buyerId, CashType.repayment));
    dispatch(CashAction.createCashData(buyer, CashType.repayment));
    dispatch({ type: BUYER_ACTION_TYPES.JUMP_TO_REPAY_PAGE, jumpToRepayPage: `JUMP${Date.now()}` });
  };

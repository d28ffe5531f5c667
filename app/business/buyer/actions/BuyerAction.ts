import { apiService } from '@/core/api/apiService';
import type { BuyerRecord } from '@/core/api/buyerApi';
import type { Id } from '@/core/api/types';
import type { AppThunk } from '@/core/store/types';
import { BUYER_ACTION_TYPES } from '../state';
import { addBuyerOperation } from './addBuyerOperation';
import { cashRepaymentOnPress } from './repayments';
import { deleteRelevancy, getRelevancyList, mergeBuyerName } from './subBuyers';

/** Hands over the buyer's record; without one nothing happens. */
async function fetchBuyerDetailData(buyerId: Id, onData: (buyer: BuyerRecord) => void): Promise<void> {
  const reply = await apiService.fetchBuyerDetail(buyerId);
  if (reply.code === 200 && reply.data) onData(reply.data);
}

const deleteBuyer =
  (buyerId: Id, onDone?: () => void): AppThunk<Promise<void>> =>
  async () => {
    const reply = await apiService.deleteBuyer(buyerId);
    if (reply.code === 200) {
      onDone?.();
      return;
    }
  };

/** `enable` false disables the buyer. */
const forbiddenBuyer =
  (buyerUid: Id, enable: boolean): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await apiService.forbiddenBuyer(buyerUid, enable);
    if (reply.code === 200) {
      dispatch({ type: BUYER_ACTION_TYPES.FORBIDDEN_BUYER, forbiddenBuyerType: enable ? '启用' : '禁用' });
    }
  };

/** Hands over the id of the buyer who is known by this phone or name, or who was created for the contact. */
const choiceContactBuyer =
  (name: string, phone: string, onChosen: (buyerId: number) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await apiService.choiceContactBuyer(name, phone);
    if (reply.code === 200 && reply.data && name) {
      dispatch({ type: BUYER_ACTION_TYPES.SHORT_SHARE_URL, shortShareUrl: reply.data });
      onChosen(Number(reply.data));
    }
  };

/** What screens do to a buyer. */
export const BuyerAction = {
  cleanBuyerList: () => ({ type: BUYER_ACTION_TYPES.BUYER_CLEAN_LIST }),
  fetchBuyerDetailData,
  addBuyerOperation,
  deleteBuyer,
  forbiddenBuyer,
  cashRepaymentOnPress,
  clearBuyerState: () => ({ type: BUYER_ACTION_TYPES.CLEAR_BUYER_DETAIL_STATE }),
  choiceContactBuyer,
  getRelevancyList,
  deleteRelevancy,
  mergeBuyerName,
};

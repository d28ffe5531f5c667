import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { createTurns } from '@/login/loginTicket';
import { BUYER_ACTION_TYPES, type BuyerCategory, type BuyerListState } from '../state';
import { buyerRequest } from './buyerRequest';
import { getBuyerData, getResultFromOriginalContacts, importCreateBuyer } from './contactImport';

// A list that was asked for before a change must not take it back.
const takeCategoryTurn = createTurns();

const getCategoryData = (): AppThunk<Promise<ApiResult<BuyerCategory[]>>> => async (dispatch) => {
  const isLatest = takeCategoryTurn();
  const reply = await buyerRequest.getCategoryList();
  if (reply.code !== 200 || !isLatest()) return reply;
  dispatch({ type: BUYER_ACTION_TYPES.BUYER_GET_CATE_LIST, data: reply.data });
  return reply;
};

type Choice = { type: 'select'; data: NonNullable<BuyerListState['selectCate']> } | { type: 'clear' };

/** The category that the buyer picker shows: a buyer who is created there begins with it. */
const setCategory = (choice: Choice) => ({
  type: BUYER_ACTION_TYPES.BUYER_CATE_SELECT,
  data: choice.type === 'select' ? choice.data : {},
});

/** What feeds the import of contacts, and the categories. */
export const BuyerCategoryAction = {
  importCreateBuyer,
  getBuyerData,
  getResultFromOriginalContacts,
  getCategoryData,
  setCategory,
};

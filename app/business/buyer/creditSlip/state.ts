import type { PictureList } from '@/common/component/form/pictures/PictureItem';
import { BUYER_ACTION_TYPES } from '../state';

// The credit slip being entered for a buyer.

export interface CreditBuyerState {
  /** On which page it is entered: from a buyer's page another one may be opened above it. */
  page?: string;
  buyerId: number | string;
  buyerName: string;
  /** Whose buyer this one is; only of sub-buyers. */
  mainBuyerName?: string;
  /** What the buyer owes already. Undefined until it has come. */
  creditAmount?: number;
  /** It was asked for in vain. */
  isDebtMissing?: boolean;
  /** The photos of the paper record. */
  imageList: PictureList;
}

export type CreditBuyerAction =
  | { type: typeof BUYER_ACTION_TYPES.BUYER_BT_SELECT; data: Partial<CreditBuyerState> }
  | { type: typeof BUYER_ACTION_TYPES.UPDATE_BUYER_BT_IMAGES; data: CreditBuyerState['imageList'] };

const initialCreditBuyerState: CreditBuyerState = {
  buyerId: '',
  buyerName: '',
  creditAmount: 0,
  imageList: [],
};

export function creditBuyerReducer(
  state: CreditBuyerState = initialCreditBuyerState,
  action: CreditBuyerAction,
): CreditBuyerState {
  switch (action.type) {
    case BUYER_ACTION_TYPES.BUYER_BT_SELECT:
      return { ...state, ...action.data };
    case BUYER_ACTION_TYPES.UPDATE_BUYER_BT_IMAGES:
      return { ...state, imageList: action.data };
    default:
      return state;
  }
}

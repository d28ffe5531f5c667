import type { Maybe } from '@/core/api/types';

export const BUYER_ACTION_TYPES = {
  UPDATE_BUYER_BT_IMAGES: 'UPDATE_BUYER_BT_IMAGES',
  BUYER_GET_LIST: 'BUYER_GET_LIST',
  BUYER_BT_SELECT: 'BUYER_BT_SELECT',
  BUYER_GET_CATE_LIST: 'BUYER_GET_CATE_LIST',
  BUYER_CATE_SELECT: 'BUYER_CATE_SELECT',
} as const;

type Types = typeof BUYER_ACTION_TYPES;

// What the buyer screens share.

/** A buyer who buys on the account of a main buyer. */
export interface RelevancyBuyer {
  personID: number;
  buyerName?: Maybe<string>;
}

export interface BuyerCategory {
  id: number;
  categoryName: string;
}

/** A contact of the phone that can be imported as a buyer. */
export interface BuyerContactEntry {
  name: string;
  phone: string;
}

export interface BuyerListState {
  cateList?: BuyerCategory[];
  /** The entry of the category column that the buyer picker shows; empty before any was tapped. */
  selectCate?: { categoryId?: number; categoryName?: string };
  /** Names and phones of all buyers, each once. */
  buyerNameList: string[];
  buyerPhoneList: string[];
  buyerContactData: BuyerContactEntry[];
  /** The contacts in sections by the first letter of their names. */
  buyerContactList: { title: string; data: BuyerContactEntry[] }[];
}

export type BuyerListAction =
  | { type: Types['BUYER_GET_LIST']; data: Partial<BuyerListState> }
  | { type: Types['BUYER_GET_CATE_LIST']; data: BuyerCategory[] }
  | { type: Types['BUYER_CATE_SELECT']; data: NonNullable<BuyerListState['selectCate']> };

const initialBuyerListState: BuyerListState = {
  buyerNameList: [],
  buyerPhoneList: [],
  buyerContactData: [],
  buyerContactList: [],
};

export function buyerListReducer(
  state: BuyerListState = initialBuyerListState,
  action: BuyerListAction,
): BuyerListState {
  switch (action.type) {
    case BUYER_ACTION_TYPES.BUYER_GET_LIST:
      return { ...state, ...action.data };
    case BUYER_ACTION_TYPES.BUYER_GET_CATE_LIST:
      return { ...state, cateList: action.data };
    case BUYER_ACTION_TYPES.BUYER_CATE_SELECT:
      return { ...state, selectCate: action.data };
    default:
      return state;
  }
}

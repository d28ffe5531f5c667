import type { Maybe } from '@/core/api/types';

export const BUYER_ACTION_TYPES = {
  BUYER_FECTH_LIST: 'buyerList',
  BUYER_CLEAN_LIST: 'BUYER_CLEAN_LIST',
  BUYER_FECTH_DETAIL: 'buyerDetail',
  BUYER_REPAYMENT: 'buyerRepayment',
  FORBIDDEN_BUYER: 'forbiddenBuyer',
  SHORT_SHARE_URL: 'SHORT_SHARE_URL',
  CLEAR_BUYER_DETAIL_STATE: 'CLEAR_BUYER_DETAIL_STATE',
  UPDATE_BUYER_BT_IMAGES: 'UPDATE_BUYER_BT_IMAGES',
  BUYER_GET_LIST: 'BUYER_GET_LIST',
  BUYER_BT_SELECT: 'BUYER_BT_SELECT',
  RELEVANCY_BUYER: 'RELEVANCY_BUYER',
  UN_RELEVANCY_BUYER: 'UN_RELEVANCY_BUYER',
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

/** Buyers under the first letter of their names. */
interface BuyerSection {
  title: string;
  data: { buyerId: number; buyerName: string; phone: string }[];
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

  // What the buyer actions leave behind. No screen depends on it.
  buyerDetail: { status?: boolean; shortShareUrl?: number | string };
  buyerCreditSum: { amount: number; buyerOrdersInfoList: unknown[]; code?: number };
  buyerRepayOrders: unknown[];
  buyerList: BuyerSection[];
  buyerCount: number;
  /** Phone and id by the buyer's name. */
  buyListMap: ReadonlyMap<string, string>;
  buyListMapById: ReadonlyMap<string, number>;
  buyerRepayment: unknown[];
  /** Those of whichever main buyer was asked for last. */
  relevancyBuyer: RelevancyBuyer[];
  unRelevancyBuyer: RelevancyBuyer[];
}

export type BuyerListAction =
  | { type: Types['BUYER_GET_LIST']; data: Partial<BuyerListState> }
  | { type: Types['RELEVANCY_BUYER']; relevancyBuyerList: RelevancyBuyer[] }
  | { type: Types['UN_RELEVANCY_BUYER']; unRelevancyBuyerList: RelevancyBuyer[] }
  | { type: Types['BUYER_GET_CATE_LIST']; data: BuyerCategory[] }
  | { type: Types['BUYER_CATE_SELECT']; data: NonNullable<BuyerListState['selectCate']> }
  | { type: Types['BUYER_FECTH_LIST']; buyerData: Pick<BuyerListState, 'buyerList' | 'buyerCount'> }
  | { type: Types['BUYER_FECTH_DETAIL']; buyerDetail: BuyerListState['buyerDetail'] }
  | { type: Types['BUYER_REPAYMENT']; buyerRepayment: unknown[] }
  | { type: Types['FORBIDDEN_BUYER']; forbiddenBuyerType: '启用' | '禁用' }
  | { type: Types['SHORT_SHARE_URL']; shortShareUrl: number | string }
  | {
      type: Types['BUYER_CLEAN_LIST' | 'CLEAR_BUYER_DETAIL_STATE'];
    };

const initialBuyerListState: BuyerListState = {
  relevancyBuyer: [],
  buyerNameList: [],
  buyerPhoneList: [],
  buyerContactData: [],
  buyerContactList: [],
  buyerDetail: {},
  buyerCreditSum: { amount: 0, buyerOrdersInfoList: [], code: 0 },
  buyerRepayOrders: [],
  buyerList: [],
  buyerCount: 0,
  buyListMap: new Map(),
  buyListMapById: new Map(),
  buyerRepayment: [],
  unRelevancyBuyer: [],
};

/** What an action changes. */
function change(state: BuyerListState, action: BuyerListAction): Partial<BuyerListState> | undefined {
  switch (action.type) {
    case BUYER_ACTION_TYPES.BUYER_GET_LIST:
      return action.data;
    case BUYER_ACTION_TYPES.BUYER_GET_CATE_LIST:
      return { cateList: action.data };
    case BUYER_ACTION_TYPES.RELEVANCY_BUYER:
      return { relevancyBuyer: action.relevancyBuyerList };
    case BUYER_ACTION_TYPES.UN_RELEVANCY_BUYER:
      return { unRelevancyBuyer: action.unRelevancyBuyerList };
    case BUYER_ACTION_TYPES.BUYER_CATE_SELECT:
      return { selectCate: action.data };
    case BUYER_ACTION_TYPES.BUYER_FECTH_LIST: {
      const buyers = action.buyerData.buyerList.flatMap(({ data }) => data);
      return {
        ...action.buyerData,
        buyListMap: new Map(buyers.map(({ buyerName, phone }) => [buyerName, phone])),
        buyListMapById: new Map(buyers.map(({ buyerName, buyerId }) => [buyerName, buyerId])),
      };
    }
    case BUYER_ACTION_TYPES.BUYER_FECTH_DETAIL:
      return { buyerDetail: action.buyerDetail };
    case BUYER_ACTION_TYPES.BUYER_REPAYMENT:
      return { buyerRepayment: action.buyerRepayment };
    case BUYER_ACTION_TYPES.FORBIDDEN_BUYER:
      return { buyerDetail: { ...state.buyerDetail, status: action.forbiddenBuyerType !== '禁用' } };
    case BUYER_ACTION_TYPES.SHORT_SHARE_URL:
      return { buyerDetail: { ...state.buyerDetail, shortShareUrl: action.shortShareUrl } };
    case BUYER_ACTION_TYPES.BUYER_CLEAN_LIST:
      return {
        cateList: undefined,
        selectCate: undefined,
        ...initialBuyerListState,
      };
    case BUYER_ACTION_TYPES.CLEAR_BUYER_DETAIL_STATE:
      return {
        buyerDetail: {},
        buyerCreditSum: { amount: 0, buyerOrdersInfoList: [] },
        buyerRepayOrders: [],
      };
    default:
      return undefined;
  }
}

export function buyerListReducer(
  state: BuyerListState = initialBuyerListState,
  action: BuyerListAction,
): BuyerListState {
  const changed = change(state, action);
  return changed ? { ...state, ...changed } : state;
}

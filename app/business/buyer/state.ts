import type { PictureList } from '../../common/component/form/pictures/PictureItem';
import type { RepaymentRecord } from '../../core/api/creditApi';
import type { RepaidOrder } from '../../core/api/statisticsApi';

export const BUYER_ACTION_TYPES = {
  BUYER_FECTH_LIST: 'buyerList',
  BUYER_CLEAN_LIST: 'BUYER_CLEAN_LIST',
  BUYER_FECTH_DETAIL: 'buyerDetail',
  ADD_BUYER: 'addBuyer',
  BUYER_REPAYMENT: 'buyerRepayment',
  BUYER_REPAYORDERS: 'buyerRepayOrders',
  DELETE_BUYER: 'deleteBuyer',
  FORBIDDEN_BUYER: 'forbiddenBuyer',
  SHORT_SHARE_URL: 'SHORT_SHARE_URL',
  JUMP_TO_REPAY_PAGE: 'JUMP_TO_REPAY_PAGE',
  CLEAR_BUYER_DETAIL_STATE: 'CLEAR_BUYER_DETAIL_STATE',
  UPDATE_BUYER_LIST: 'UPDATE_BUYER_LIST',
  EDIT_BUYER_INFO_COMPLETE: 'EDIT_BUYER_INFO_COMPLETE',
  EDIT_BUYER_INFO_COMPLETE_ERROR: 'EDIT_BUYER_INFO_COMPLETE_ERROR',
  EDIT_BUYER_INFO_SUCCESS: 'EDIT_BUYER_INFO_SUCCESS',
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

export interface BuyerRepayData {
  /** Whose repayments these are: no other buyer's screen shows them. */
  buyerUid: number | string;
  buyerRepayOrders: RepaymentRecord[];
  code: number;
  pageNo: number;
  totalPage: number;
}

/** A buyer who buys on the account of a main buyer. */
export interface RelevancyBuyer {
  personID: number;
  buyerName: string;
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
  /**
   * "JUMP" and the time in milliseconds when a buyer's repayment is prepared: asks the open buyer screen to go to the
   * pay screen. It lasts until the next action of any kind, so a screen that has to see it subscribes to the store.
   */
  jumpToRepayPage: string;
  buyerRepayData: Partial<BuyerRepayData>;
  /** The buyers linked to the main buyer that `relevancyMasterId` names: no other buyer's screen shows them. */
  relevancyBuyer: RelevancyBuyer[];
  relevancyMasterId?: number | string;
  cateList?: BuyerCategory[];
  /** The entry of the category column that the buyer picker shows; empty before any was tapped. */
  selectCate?: { categoryId?: number; categoryName?: string };
  /** Names and phones of all buyers, each once. */
  buyerNameList: string[];
  buyerPhoneList: string[];
  buyerContactData: BuyerContactEntry[];
  /** The contacts in sections by the first letter of their names. */
  buyerContactList: { title: string; data: BuyerContactEntry[] }[];

  // What the buyer actions leave behind. No screen depends on it: lists reload on "BuyerListUpdateData".
  refreshBuyerList: boolean;
  isEditBuyerComplete: boolean;
  /** "SUCCESS" and the time in milliseconds. */
  addBuyerResult: string;
  buyerDetail: { status?: boolean; shortShareUrl?: number | string };
  buyerCreditSum: { amount: number; buyerOrdersInfoList: unknown[]; code?: number };
  buyerRepayOrders: unknown[];
  buyerList: BuyerSection[];
  buyerCount: number;
  /** Phone and id by the buyer's name. */
  buyListMap: ReadonlyMap<string, string>;
  buyListMapById: ReadonlyMap<string, number>;
  deleteBuyer: string;
  buyerRepayment: unknown[];
  unRelevancyBuyer: RelevancyBuyer[];
}

export type BuyerListAction =
  | { type: Types['BUYER_GET_LIST']; data: Partial<BuyerListState> }
  | {
      type: Types['BUYER_REPAYORDERS'];
      buyerRepayInfo: Omit<BuyerRepayData, 'buyerRepayOrders'> & { buyerRepayOrders?: RepaymentRecord[] };
    }
  | { type: Types['JUMP_TO_REPAY_PAGE']; jumpToRepayPage: string }
  | { type: Types['RELEVANCY_BUYER']; relevancyBuyerList: RelevancyBuyer[]; masterId: number | string }
  | { type: Types['UN_RELEVANCY_BUYER']; unRelevancyBuyerList: RelevancyBuyer[] }
  | { type: Types['BUYER_GET_CATE_LIST']; data: BuyerCategory[] }
  | { type: Types['BUYER_CATE_SELECT']; data: NonNullable<BuyerListState['selectCate']> }
  | { type: Types['BUYER_FECTH_LIST']; buyerData: Pick<BuyerListState, 'buyerList' | 'buyerCount'> }
  | { type: Types['BUYER_FECTH_DETAIL']; buyerDetail: BuyerListState['buyerDetail'] }
  | { type: Types['BUYER_REPAYMENT']; buyerRepayment: unknown[] }
  | { type: Types['ADD_BUYER']; addBuyerResult: string }
  | { type: Types['DELETE_BUYER']; deleteBuyer: string }
  | { type: Types['FORBIDDEN_BUYER']; forbiddenBuyerType: '启用' | '禁用' }
  | { type: Types['SHORT_SHARE_URL']; shortShareUrl: number | string }
  | {
      type: Types[
        | 'BUYER_CLEAN_LIST'
        | 'CLEAR_BUYER_DETAIL_STATE'
        | 'UPDATE_BUYER_LIST'
        | 'EDIT_BUYER_INFO_COMPLETE'
        | 'EDIT_BUYER_INFO_COMPLETE_ERROR'
        | 'EDIT_BUYER_INFO_SUCCESS'];
    };

const initialBuyerListState: BuyerListState = {
  jumpToRepayPage: '',
  buyerRepayData: {},
  relevancyBuyer: [],
  buyerNameList: [],
  buyerPhoneList: [],
  buyerContactData: [],
  buyerContactList: [],
  refreshBuyerList: false,
  isEditBuyerComplete: false,
  addBuyerResult: '',
  buyerDetail: {},
  buyerCreditSum: { amount: 0, buyerOrdersInfoList: [], code: 0 },
  buyerRepayOrders: [],
  buyerList: [],
  buyerCount: 0,
  buyListMap: new Map(),
  buyListMapById: new Map(),
  deleteBuyer: '',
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
    case BUYER_ACTION_TYPES.BUYER_REPAYORDERS:
      return { buyerRepayData: { buyerRepayOrders: [], ...action.buyerRepayInfo } };
    case BUYER_ACTION_TYPES.JUMP_TO_REPAY_PAGE:
      return { jumpToRepayPage: action.jumpToRepayPage };
    case BUYER_ACTION_TYPES.RELEVANCY_BUYER:
      return { relevancyBuyer: action.relevancyBuyerList, relevancyMasterId: action.masterId };
    case BUYER_ACTION_TYPES.UN_RELEVANCY_BUYER:
      return { unRelevancyBuyer: action.unRelevancyBuyerList };
    case BUYER_ACTION_TYPES.BUYER_CATE_SELECT:
      return { selectCate: action.data };
    case BUYER_ACTION_TYPES.BUYER_FECTH_LIST: {
      const buyers = action.buyerData.buyerList.flatMap(({ data }) => data);
      return {
        ...action.buyerData,
        refreshBuyerList: false,
        buyListMap: new Map(buyers.map(({ buyerName, phone }) => [buyerName, phone])),
        buyListMapById: new Map(buyers.map(({ buyerName, buyerId }) => [buyerName, buyerId])),
      };
    }
    case BUYER_ACTION_TYPES.BUYER_FECTH_DETAIL:
      return { buyerDetail: action.buyerDetail };
    case BUYER_ACTION_TYPES.BUYER_REPAYMENT:
      return { buyerRepayment: action.buyerRepayment };
    case BUYER_ACTION_TYPES.ADD_BUYER:
      return { addBuyerResult: action.addBuyerResult };
    case BUYER_ACTION_TYPES.DELETE_BUYER:
      return { deleteBuyer: action.deleteBuyer };
    case BUYER_ACTION_TYPES.FORBIDDEN_BUYER:
      return { buyerDetail: { ...state.buyerDetail, status: action.forbiddenBuyerType !== '禁用' } };
    case BUYER_ACTION_TYPES.SHORT_SHARE_URL:
      return { buyerDetail: { ...state.buyerDetail, shortShareUrl: action.shortShareUrl } };
    case BUYER_ACTION_TYPES.BUYER_CLEAN_LIST:
      return {
        relevancyMasterId: undefined,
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
    case BUYER_ACTION_TYPES.UPDATE_BUYER_LIST:
      return { refreshBuyerList: true };
    case BUYER_ACTION_TYPES.EDIT_BUYER_INFO_COMPLETE:
      return { isEditBuyerComplete: true };
    case BUYER_ACTION_TYPES.EDIT_BUYER_INFO_COMPLETE_ERROR:
    case BUYER_ACTION_TYPES.EDIT_BUYER_INFO_SUCCESS:
      return { isEditBuyerComplete: false };
    default:
      return undefined;
  }
}

export function buyerListReducer(
  state: BuyerListState = initialBuyerListState,
  action: BuyerListAction,
): BuyerListState {
  const changed = change(state, action);
  if (!changed && state.jumpToRepayPage === '') return state;
  return { ...state, jumpToRepayPage: '', ...changed };
}

// The figures of the quick repayment list.

export const CREDIT_CLEAN_LIST = 'CREDIT_CLEAN_LIST';

export interface CreditListState {
  searchName: string;
  creditList: unknown[];
  totalCreditAmount: number;
  creditCount: number;
  buyerCount: number;
}

export type CreditListAction = { type: typeof CREDIT_CLEAN_LIST };

export const initialCreditListState: CreditListState = {
  searchName: '',
  creditList: [],
  totalCreditAmount: 0,
  creditCount: 0,
  buyerCount: 0,
};

export function creditListReducer(
  state: CreditListState = initialCreditListState,
  action: CreditListAction,
): CreditListState {
  return action.type === CREDIT_CLEAN_LIST ? { ...initialCreditListState } : state;
}

// The repayments of a shift, loaded page by page.

export const GET_REPAT_LIST = 'getRepayList';

export interface RepayListState {
  /** The search text. */
  condition: string;
  startDate: number;
  endDate: number;
  /** The page last loaded. */
  pageNo: number;
  pageSize: number;
  totalRepayAmount: number;
  repayCustomerCount: number;
  repayCount: number;
  pageList: RepaidOrder[];
}

export type RepayListAction = { type: typeof GET_REPAT_LIST; data: Partial<RepayListState> };

const initialRepayListState: RepayListState = {
  condition: '',
  startDate: 0,
  endDate: 0,
  pageNo: 1,
  pageSize: 10,
  totalRepayAmount: 0,
  repayCustomerCount: 0,
  repayCount: 0,
  pageList: [],
};

export function repayListReducer(
  state: RepayListState = initialRepayListState,
  action: RepayListAction,
): RepayListState {
  return action.type === GET_REPAT_LIST ? { ...state, ...action.data } : state;
}

// The credit slip being entered for a buyer.

export interface CreditBuyerState {
  buyerId: number | string;
  buyerName: string;
  /** Whose buyer this one is; only of sub-buyers. */
  mainBuyerName?: string;
  /** What the buyer owes already. */
  creditAmount: number;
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

export const BUYER_ACTION_TYPES = {
  BUYER_GET_LIST: 'BUYER_GET_LIST',
  BUYER_REPAYORDERS: 'buyerRepayOrders',
  JUMP_TO_REPAY_PAGE: 'JUMP_TO_REPAY_PAGE',
  RELEVANCY_BUYER: 'RELEVANCY_BUYER',
  BUYER_GET_CATE_LIST: 'BUYER_GET_CATE_LIST',
  BUYER_CATE_SELECT: 'BUYER_CATE_SELECT',
  BUYER_BT_SELECT: 'BUYER_BT_SELECT',
  RESET_BUYER_BT_ADD: 'RESET_BUYER_BT_ADD',
  UPDATE_BUYER_BT_IMAGES: 'UPDATE_BUYER_BT_IMAGES',
} as const;

// What the buyer screens share.

/** One repayment of a buyer. */
export interface BuyerRepayOrder {
  repayAmount?: number;
  payMethodAmountList?: { payMethod: number; amount: number }[];
  repayTime?: number;
}

export interface BuyerRepayData {
  buyerRepayOrders: BuyerRepayOrder[];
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

export interface BuyerListState {
  /**
   * "JUMP" and the time in milliseconds when a buyer's repayment is prepared: asks the open buyer screen to go to the
   * pay screen. It lasts until the next action of any kind, so a screen that has to see it subscribes to the store.
   */
  jumpToRepayPage: string;
  buyerRepayData: Partial<BuyerRepayData>;
  /** The buyers linked to the current main buyer. */
  relevancyBuyer: RelevancyBuyer[];
  cateList?: BuyerCategory[];
  /** The category that filters the buyer list; empty for none. */
  selectCate?: { categoryId?: number; categoryName?: string };
  /** Names and phones of all buyers, each once. */
  buyerNameList: string[];
  buyerPhoneList: string[];
  buyerContactData: BuyerContactEntry[];
  /** The contacts in sections by the first letter of their names. */
  buyerContactList: { title: string; data: BuyerContactEntry[] }[];
}

export type BuyerListAction =
  | { type: typeof BUYER_ACTION_TYPES.BUYER_GET_LIST; data: Partial<BuyerListState> }
  | {
      type: typeof BUYER_ACTION_TYPES.BUYER_REPAYORDERS;
      buyerRepayInfo: Omit<BuyerRepayData, 'buyerRepayOrders'> & { buyerRepayOrders?: BuyerRepayOrder[] };
    }
  | { type: typeof BUYER_ACTION_TYPES.JUMP_TO_REPAY_PAGE; jumpToRepayPage: string }
  | { type: typeof BUYER_ACTION_TYPES.RELEVANCY_BUYER; relevancyBuyerList: RelevancyBuyer[] }
  | { type: typeof BUYER_ACTION_TYPES.BUYER_GET_CATE_LIST; data: BuyerCategory[] }
  | {
      type: typeof BUYER_ACTION_TYPES.BUYER_CATE_SELECT;
      data: NonNullable<BuyerListState['selectCate']>;
    };

const initialBuyerListState: BuyerListState = {
  jumpToRepayPage: '',
  buyerRepayData: {},
  relevancyBuyer: [],
  buyerNameList: [],
  buyerPhoneList: [],
  buyerContactData: [],
  buyerContactList: [],
};

export function buyerListReducer(
  state: BuyerListState = initialBuyerListState,
  action: BuyerListAction,
): BuyerListState {
  const calm = state.jumpToRepayPage === '' ? state : { ...state, jumpToRepayPage: '' };
  switch (action.type) {
    case BUYER_ACTION_TYPES.BUYER_GET_LIST:
      return { ...calm, ...action.data };
    case BUYER_ACTION_TYPES.BUYER_REPAYORDERS: {
      const { buyerRepayOrders = [], code, pageNo, totalPage } = action.buyerRepayInfo;
      return { ...calm, buyerRepayData: { buyerRepayOrders, code, pageNo, totalPage } };
    }
    case BUYER_ACTION_TYPES.JUMP_TO_REPAY_PAGE:
      return { ...calm, jumpToRepayPage: action.jumpToRepayPage };
    case BUYER_ACTION_TYPES.RELEVANCY_BUYER:
      return { ...calm, relevancyBuyer: action.relevancyBuyerList };
    case BUYER_ACTION_TYPES.BUYER_GET_CATE_LIST:
      return { ...calm, cateList: action.data };
    case BUYER_ACTION_TYPES.BUYER_CATE_SELECT:
      return { ...calm, selectCate: action.data };
    default:
      return calm;
  }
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

export interface RepayListRow {
  orderType?: number;
  /** The day's ticket number of the repaid order. */
  todayNo?: number | string;
  repayTime?: number;
  buyerName?: string;
  repayAmount?: number;
  attrNameList?: string[];
  discountAmount?: number;
  overchargeAmount?: number;
}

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
  pageList: RepayListRow[];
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

/** A picture of the slip. */
export interface CreditSlipImage {
  type: 'image';
  /** Identifies the picture in the list. */
  timestamp: number;
  uri: string;
  /** The stored file, empty until the upload is done. */
  path: string;
  fileName?: string;
  /** 0 uploading, 1 uploaded, 2 failed. */
  status?: number;
}

/** The place of the add-picture button in the list. */
export interface CreditSlipImageButton {
  type: 'button';
}

export interface CreditBuyerState {
  buyerId: number | string;
  buyerName: string;
  mainBuyerName?: string;
  creditAmount: number;
  prestoreAmount?: number;
  creditAlarm?: number;
  firstCreditTime?: number | string | null;
  creditTime?: number | string | null;
  imageBtn: CreditSlipImageButton;
  /** The pictures, followed by `imageBtn`. */
  imageList: (CreditSlipImage | CreditSlipImageButton)[];
}

export type CreditBuyerAction =
  | { type: typeof BUYER_ACTION_TYPES.BUYER_BT_SELECT; data: Partial<CreditBuyerState> }
  | { type: typeof BUYER_ACTION_TYPES.RESET_BUYER_BT_ADD }
  | { type: typeof BUYER_ACTION_TYPES.UPDATE_BUYER_BT_IMAGES; data: CreditBuyerState['imageList'] };

const initialCreditBuyerState: CreditBuyerState = {
  buyerId: '',
  buyerName: '',
  creditAmount: 0,
  imageBtn: { type: 'button' },
  imageList: [],
};

export function creditBuyerReducer(
  state: CreditBuyerState = initialCreditBuyerState,
  action: CreditBuyerAction,
): CreditBuyerState {
  switch (action.type) {
    case BUYER_ACTION_TYPES.BUYER_BT_SELECT:
      return { ...state, ...action.data };
    case BUYER_ACTION_TYPES.RESET_BUYER_BT_ADD:
      return { ...state, buyerName: '' };
    case BUYER_ACTION_TYPES.UPDATE_BUYER_BT_IMAGES:
      return { ...state, imageList: action.data };
    default:
      return state;
  }
}

import { AUDIO_ORDER_KEYBOARD_TYPE } from '../../core/constants';
import { type BaseBuyerModel, initialBaseBuyerModel } from './cart/buyerModel';
import type { GoodsEditItemModel } from './shopState';

export { type BaseBuyerModel, initialBaseBuyerModel } from './cart/buyerModel';

export const CASH_ACTION_TYPES = {
  CASH_UPDATE_DATA: 'CASH_UPDATE_DATA',
  CASH_UPDATE_BUYER: 'CASH_UPDATE_BUYER',
  CASH_UPDATE_BUYER_LIST: 'CASH_UPDATE_BUYER_LIST',
  CASH_UPDATE_SALE_MANAGER: 'CASH_UPDATE_SALE_MANAGER',
  CASH_CLEAN_CACHE_DATA: 'CASH_CLEAN_CACHE_DATA',
  CASH_INITIALIZATION_LOCAL_BUYER_DATA: 'CASH_INITIALIZATION_LOCAL_BUYER_DATA',
  AUDIO_GOODS_LIST: 'AUDIO_GOODS_LIST',
  ADD_AUDIO_GOODS_LIST: 'ADD_AUDIO_GOODS_LIST',
  UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX: 'UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX',
  ALL_CASH_GOODS_DATA: 'ALL_CASH_GOODS_DATA',
} as const;

// The checkout.

export interface SaleManager {
  name: string;
  saleId: number;
}

/** What the pay screen works on, merged into the checkout before it opens. */
export interface CashData {
  /** 1 order payment, 2 repayment, 3 return. */
  operatorType?: number;
  /** -1 for none. */
  buyerUid?: number;
  buyerName?: string;
  /** The orders paid or repaid. */
  orderNoList?: string[];
  payMethodAmountList?: { payMethod: number; amount: number }[];
  /** The amount due. */
  orderDynamicShowAmount?: number;
  discountAmount?: number;
  overchargeAmount?: number;
  creditAmount?: number;
  memoNo?: string;
  orderNo?: string | number;
  returnOrderNo?: string;
  idempotentToken?: string;
  isHaveExample?: boolean;
  tag?: unknown;
  // What the earlier checkout of a changed order took.
  modifyFlag?: unknown;
  modifyPaymentAmount?: number;
  modifyBasketRecordVOS?: unknown[];
  modifyRepayTrackVOS?: unknown[];
  modifyCreditAmount?: number;
  modifyPrestoreAmount?: number;
  modifyBasketPrestoreAmount?: number;
}

export interface CashState extends CashData {
  /** The buyer of the current checkout. */
  buyer: BaseBuyerModel;
  saleManager: SaleManager | null;
  /** The buyers that own a parked cart. */
  buyerList: BaseBuyerModel[];
}

export type CashSliceAction =
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_DATA; data: CashData }
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_BUYER; data: BaseBuyerModel }
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST; data: BaseBuyerModel[] }
  | { type: typeof CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER; data: SaleManager }
  | { type: typeof CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA }
  | {
      type: typeof CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA;
      data?: BaseBuyerModel | null;
      buyerList?: BaseBuyerModel[] | null;
      saleManager?: SaleManager | null;
    };

export const initialCashModel: CashState = {
  buyer: initialBaseBuyerModel,
  saleManager: null,
  buyerList: [],
};

/** Puts the buyer in the place of the one of the same tab. */
function replaceBuyer(buyerList: BaseBuyerModel[], buyer: BaseBuyerModel): BaseBuyerModel[] {
  const index = buyerList.findIndex(({ timestamp }) => timestamp === buyer.timestamp);
  return buyerList.map((held, position) => (position === index ? buyer : held));
}

export function cashReducer(state: CashState = initialCashModel, action: CashSliceAction): CashState {
  switch (action.type) {
    case CASH_ACTION_TYPES.CASH_UPDATE_DATA:
      return { ...state, ...action.data };
    case CASH_ACTION_TYPES.CASH_UPDATE_BUYER:
      return { ...state, buyer: action.data, buyerList: replaceBuyer(state.buyerList, action.data) };
    case CASH_ACTION_TYPES.CASH_UPDATE_BUYER_LIST:
      return { ...state, buyerList: action.data };
    case CASH_ACTION_TYPES.CASH_UPDATE_SALE_MANAGER:
      return { ...state, saleManager: action.data };
    case CASH_ACTION_TYPES.CASH_CLEAN_CACHE_DATA: {
      const { orderNoList: _paidOrders, ...rest } = state;
      return rest;
    }
    case CASH_ACTION_TYPES.CASH_INITIALIZATION_LOCAL_BUYER_DATA:
      return {
        buyer: action.data ?? { ...initialBaseBuyerModel },
        buyerList: action.buyerList ?? [{ ...initialBaseBuyerModel }],
        saleManager: action.saleManager ?? null,
      };
    default:
      return state;
  }
}

// The lines of a spoken or typed order, before they go into the cart.

/** A recognised line; a line that matches goods also carries every field of these. */
export interface AudioGoodsModel {
  productName: string;
  /** Figures are texts once they were corrected, as half-typed as these are. */
  saleNumber: number | string;
  saleWeight: number | string;
  numberUnit?: string;
  weightUnit?: string;
  /** The unit as it was said. */
  speakUnit?: string;
  ruleByNumber?: boolean;
  unitPrice?: number | string;
  /** Marks a line that matches goods. */
  batchItemId?: number;
  packKind?: number;
  /** Which cells the matched goods have. */
  saleNumberFlag?: boolean;
  saleWeightFlag?: boolean;
  unitPriceFlag?: boolean;
  goodsInputItemModelList?: GoodsEditItemModel[];
  extend3?: string;
  /** Id of the sale rule. */
  calculate?: string | number | null;
  numberUnitKey?: string;
  /** Every cell can be edited. */
  isMiniGood?: boolean;
  [field: string]: unknown;
}

/** Goods as the cashier's lists get them. */
export interface CashGoods {
  productName: string;
  batchItemId: number;
  [field: string]: unknown;
}

export interface AudioCashState {
  audioGoodsList: AudioGoodsModel[];
  /** The keyboard's way through the cells: three a line (quantity, weight, price), "disable" for one to skip. */
  touchList?: string[];
  /** The line to scroll to. */
  scrollIndex?: number;
  /** The goods that spoken names are compared with. */
  allGoodsList?: CashGoods[];
}

export type AudioCashAction =
  | { type: typeof CASH_ACTION_TYPES.AUDIO_GOODS_LIST; data: AudioGoodsModel[] }
  | { type: typeof CASH_ACTION_TYPES.ADD_AUDIO_GOODS_LIST; data: AudioGoodsModel[] }
  | { type: typeof CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX; data: number }
  | { type: typeof CASH_ACTION_TYPES.ALL_CASH_GOODS_DATA; data: CashGoods[] };

const createTouchList = (lines: AudioGoodsModel[]): string[] =>
  lines.flatMap((line, row) =>
    [line.saleNumberFlag, line.saleWeightFlag, line.unitPriceFlag].map((hasCell, column) =>
      line.isMiniGood || (line.batchItemId && hasCell)
        ? `${AUDIO_ORDER_KEYBOARD_TYPE}-${row}-${column}`
        : 'disable',
    ),
  );

/** As many lines as show without scrolling. */
const LINES_ON_SCREEN = 7;

export function audioCashReducer(
  state: AudioCashState = { audioGoodsList: [] },
  action: AudioCashAction,
): AudioCashState {
  switch (action.type) {
    case CASH_ACTION_TYPES.AUDIO_GOODS_LIST:
      return { ...state, audioGoodsList: action.data, touchList: createTouchList(action.data) };
    case CASH_ACTION_TYPES.ADD_AUDIO_GOODS_LIST: {
      const audioGoodsList = [...state.audioGoodsList, ...action.data];
      return {
        ...state,
        audioGoodsList,
        touchList: createTouchList(audioGoodsList),
        scrollIndex: state.audioGoodsList.length > LINES_ON_SCREEN ? state.scrollIndex : 0,
      };
    }
    case CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX:
      return { ...state, scrollIndex: action.data };
    case CASH_ACTION_TYPES.ALL_CASH_GOODS_DATA:
      return { ...state, allGoodsList: action.data };
    default:
      return state;
  }
}

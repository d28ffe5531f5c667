import type { CashGoods } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { AUDIO_ORDER_KEYBOARD_TYPE } from '@/core/constants';
import { CASH_ACTION_TYPES } from '../actionTypes';
import type { EnteredGoods } from '../cart/goodsInputItems';
import type { GoodsEditItemModel } from '../cart/state';

// The lines of a spoken or typed order, before they go into the cart.

/** As the counter's grid has them. */
interface NamedGoods extends Omit<CashGoods, 'productResultVOList'> {
  productName: string;
  productResultVOList?: Maybe<NamedGoods[]>;
}

/** A recognised line. One that matches goods, which its `batchItemId` tells, also carries every field of these. */
export interface AudioGoodsModel extends EnteredGoods {
  productName: string;
  /** Figures are texts once they were corrected, as half-typed as these are. */
  saleNumber: number | string;
  saleWeight: number | string;
  weightUnit?: string;
  /** The unit as it was said. */
  speakUnit?: string;
  ruleByNumber?: boolean;
  /** Which cells the matched goods have. */
  saleNumberFlag?: boolean;
  saleWeightFlag?: boolean;
  unitPriceFlag?: boolean;
  goodsInputItemModelList?: GoodsEditItemModel[];
  /** Id of the sale rule. */
  calculate?: Maybe<Id>;
  numberUnitKey?: string;
  /** Every cell can be edited. */
  isMiniGood?: boolean;
}

/** Goods that take the place of a line's: the line itself knows how many. */
export type PickedGoods = Omit<AudioGoodsModel, 'saleNumber' | 'saleWeight'>;

export interface AudioCashState {
  audioGoodsList: AudioGoodsModel[];
  /** The keyboard's way through the cells: three a line (quantity, weight, price), "disable" for one to skip. */
  touchList?: string[];
  /** The line to scroll to. */
  scrollIndex?: number;
  /** The goods that spoken names are compared with. */
  allGoodsList?: NamedGoods[];
  /** The `shelfRevision` that they are of. */
  allGoodsShelf?: number;
}

export type AudioCashAction =
  | { type: typeof CASH_ACTION_TYPES.AUDIO_GOODS_LIST; data: AudioGoodsModel[] }
  | { type: typeof CASH_ACTION_TYPES.ADD_AUDIO_GOODS_LIST; data: AudioGoodsModel[] }
  | { type: typeof CASH_ACTION_TYPES.UPDATE_AUDIO_GOODS_LIST_SCROLL_INDEX; data: number }
  | { type: typeof CASH_ACTION_TYPES.ALL_CASH_GOODS_DATA; data: NamedGoods[]; shelf: number };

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
      return { ...state, allGoodsList: action.data, allGoodsShelf: action.shelf };
    default:
      return state;
  }
}

import type { PictureList } from '@/common/component/form/pictures/PictureItem';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import type { MiniBuyerInfo } from '../MiniBuyerInfo';

// Credit slips: one being written and one being changed.

export interface WhiteOrderData {
  buyerInfo: MiniBuyerInfo;
  /** The pictures, followed by the place of the add-picture button. */
  imgs: PictureList;
  /** As "YYYY年MM月DD日HH:mm"; null for the current time. */
  creditTime?: string | null;
  /** As typed. */
  creditAmount?: string;
  remark?: string;
  /** That of the form which has sent it. */
  formId?: number;
  // Only on a slip that is changed.
  orderNo?: string;
  /** When the debt arose, with its seconds. */
  createTime?: number;
  /** 2: something was repaid, so the buyer stays. */
  btModifyFlag?: number;
}

export interface WhiteOrderState {
  normalData: WhiteOrderData;
  changeData?: Partial<WhiteOrderData>;
}

export type WhiteOrderAction =
  | {
      type:
        | typeof MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE
        | typeof MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE;
      data: Partial<WhiteOrderData>;
    }
  | {
      type:
        | typeof MINI_ORDER_ACTION_TYPES.WHITE_ORDER_CLEAN
        | typeof MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_CLEAN;
    };

const emptyWhiteOrder = (): WhiteOrderData => ({ buyerInfo: {}, imgs: [] });

export function miniWhiteOrderReducer(
  state: WhiteOrderState = { normalData: emptyWhiteOrder() },
  action: WhiteOrderAction,
): WhiteOrderState {
  switch (action.type) {
    case MINI_ORDER_ACTION_TYPES.WHITE_ORDER_UPDATE:
      return { ...state, normalData: { ...state.normalData, ...action.data } };
    case MINI_ORDER_ACTION_TYPES.WHITE_ORDER_CLEAN:
      // The next slip often belongs to the same day.
      return { normalData: { ...emptyWhiteOrder(), creditTime: state.normalData.creditTime } };
    case MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE:
      return { ...state, changeData: { ...state.changeData, ...action.data } };
    case MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_CLEAN:
      return { ...state, changeData: emptyWhiteOrder() };
    default:
      return state;
  }
}

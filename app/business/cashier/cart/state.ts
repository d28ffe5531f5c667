import type { WithNumbers } from '@/core/api/asNumbers';
import type { PricedLine } from '@/core/api/cashierApi';
import type { Id, Maybe } from '@/core/api/types';
import { CashType } from '@/core/CashType';

// The open cart.

export const SHOP_ACTION_TYPES = {
  SHOP_UPDATE: 'SHOP_UPDATE_ALL',
  SHOP_DELETE_ALL_DATA: 'SHOP_DELETE_ALL_DATA',
  SHOP_INITIALIZATION_LOCAL_DATA: 'SHOP_INITIALIZATION_LOCAL_DATA',
  SHOP_BEGAN_EDIT_MEMO: 'SHOP_BEGAN_EDIT_MEMO',
  SHOP_END_EDIT_MEMO: 'SHOP_END_EDIT_MEMO',
  SHOP_REMARK_CHANGE: 'SHOP_REMARK_CHANGE',
  SHOP_CHARGE_ORDER_FREE_CHANGE: 'SHOP_CHARGE_ORDER_FREE_CHANGE',
  SHOP_CASH_TYPE: 'SHOP_CASH_TYPE',
  SHOP_DELIVER_TIME_CHANGE: 'SHOP_DELIVER_TIME_CHANGE',
} as const;

/** How a cell of a goods line behaves. */
export const GoodsEditItemType = {
  /** Carried and sent with the line, never shown. */
  none: 0,
  input: 1,
  /** Shown but computed. */
  label: 2,
  switch: 3,
  remark: 4,
} as const;
export type GoodsEditItemType = (typeof GoodsEditItemType)[keyof typeof GoodsEditItemType];

/** One cell of a goods line. */
export interface GoodsEditItemModel {
  /** Which input, such as "saleNumber" or "unitPrice". */
  key: string;
  value: number | string | boolean;
  /** Shown after the value. */
  unit?: string;
  desc?: string;
  type?: GoodsEditItemType;
  /** The sum as it was typed in. */
  expression?: string;
  unitType?: number;
  returnUnitKey?: string;
}

/** Fields by which goods and the lines of the cart are compared. */
export const COMPARED_GOODS_FIELDS = [
  'batchId',
  'batchItemId',
  'categoryId',
  'packKind',
  'saleType',
] as const;

/**
 * One line of the cart: the goods as a list or the last pricing gave them, with what the cashier entered. Its figures
 * are those of the last pricing; a line that was never priced has none, nor an `id`.
 */
export interface ShopGoodsModel
  extends WithNumbers<PricedLine, 'id' | (typeof COMPARED_GOODS_FIELDS)[number]> {
  productName: string;
  batchItemId: number;
  productInputInfoList: GoodsEditItemModel[];
  /** Id of the sale rule. */
  calculationKey: Id;
  /** The batch, or the category of goods sold without one. */
  mapId: number;
  /** Position in the cart. */
  order?: number;
  orderNo?: Id;
  /** The unit of the gross weight. */
  grossWeightUnit?: Maybe<string>;
}

/** Lines by `mapId` and then by `batchItemId`, both as texts. */
export type ShopContentMap = Map<string, Map<string, ShopGoodsModel[]>>;

export interface ShopModel {
  contentMap: ShopContentMap | null;
  isEmpty: boolean;
  /** Number of lines. */
  goodsKindNumber?: number;
  /** The order that the cart changes; none (or 0) for a new sale. */
  orderNo?: string | number;
  memoNo?: string;
  // The totals of the last pricing.
  orderGoodsAmount?: number;
  orderBillFee?: number;
  orderDepositAmount?: number;
  orderDiscountAmount?: number;
  orderOverchargeAmount?: number;
  orderSaleAmount?: number;
  orderTradeFee?: number;
  orderPackFee?: number;
  /** The order-level fee, which each stall names itself. */
  chargeOrderFree?: number;
  chargeOrderFeeRemark?: string;
  payStatus?: number;
  /** When the cart was started; key of its parked copy. */
  timestamp?: number;
  /** Identifies a cart that edits an order. */
  newTimestamp?: number;
  cashType?: CashType;
  /** The order that returned goods come from. */
  returnOrderNo?: string;
  isEditMemo?: boolean;
  remark?: string;
  imgs?: string[];
  /** As "YYYY年MM月DD日". */
  deliveryTime?: string;
  salerUid?: number;
  orderType?: number;
  isHideTruckWeight?: boolean;
  saleManager?: { name: string; saleId: number } | null;
}

export type ShopSliceAction =
  | { type: typeof SHOP_ACTION_TYPES.SHOP_UPDATE; data: ShopModel }
  | { type: typeof SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA; data: Partial<ShopModel> }
  | { type: typeof SHOP_ACTION_TYPES.SHOP_REMARK_CHANGE; data: Pick<ShopModel, 'remark' | 'imgs'> }
  | { type: typeof SHOP_ACTION_TYPES.SHOP_CHARGE_ORDER_FREE_CHANGE; data: number; remark?: string }
  | { type: typeof SHOP_ACTION_TYPES.SHOP_CASH_TYPE; data: CashType }
  | { type: typeof SHOP_ACTION_TYPES.SHOP_DELIVER_TIME_CHANGE; data: string | undefined }
  | {
      type:
        | typeof SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA
        | typeof SHOP_ACTION_TYPES.SHOP_BEGAN_EDIT_MEMO
        | typeof SHOP_ACTION_TYPES.SHOP_END_EDIT_MEMO;
    };

export const initialShopModel: ShopModel = { contentMap: null, isEmpty: true };

const copyContentMap = (map: ShopContentMap | null | undefined): ShopContentMap | null =>
  map ? new Map(map) : null;

/** Lays a parked cart over the open one. */
function restoreParkedCart(state: ShopModel, parked: Partial<ShopModel>): ShopModel {
  return {
    ...state,
    ...parked,
    cashType: CashType.cash,
    contentMap: copyContentMap(parked.contentMap),
    isEmpty: parked.isEmpty !== false,
    goodsKindNumber: parked.goodsKindNumber ?? 0,
    orderNo: parked.orderNo ?? 0,
    orderGoodsAmount: parked.orderGoodsAmount ?? 0,
    orderBillFee: parked.orderBillFee ?? 0,
    orderDepositAmount: parked.orderDepositAmount ?? 0,
    orderDiscountAmount: parked.orderDiscountAmount ?? 0,
    orderOverchargeAmount: parked.orderOverchargeAmount ?? 0,
    orderSaleAmount: parked.orderSaleAmount ?? 0,
    orderTradeFee: parked.orderTradeFee ?? 0,
    orderPackFee: parked.orderPackFee ?? 0,
    payStatus: parked.payStatus,
    timestamp: parked.timestamp,
    returnOrderNo: parked.returnOrderNo,
  };
}

export function shop(state: ShopModel = initialShopModel, action: ShopSliceAction): ShopModel {
  switch (action.type) {
    case SHOP_ACTION_TYPES.SHOP_UPDATE:
      return { ...action.data, contentMap: copyContentMap(action.data.contentMap) };
    case SHOP_ACTION_TYPES.SHOP_DELETE_ALL_DATA:
      return { ...initialShopModel };
    case SHOP_ACTION_TYPES.SHOP_INITIALIZATION_LOCAL_DATA:
      return restoreParkedCart(state, action.data);
    case SHOP_ACTION_TYPES.SHOP_BEGAN_EDIT_MEMO:
      return { ...state, isEditMemo: true, newTimestamp: Date.now() };
    case SHOP_ACTION_TYPES.SHOP_END_EDIT_MEMO:
      return { ...state, isEditMemo: false };
    case SHOP_ACTION_TYPES.SHOP_REMARK_CHANGE:
      return { ...state, remark: action.data.remark || '', imgs: action.data.imgs ?? [] };
    case SHOP_ACTION_TYPES.SHOP_CHARGE_ORDER_FREE_CHANGE:
      return { ...state, chargeOrderFree: action.data, chargeOrderFeeRemark: action.remark };
    case SHOP_ACTION_TYPES.SHOP_CASH_TYPE:
      return { ...state, cashType: action.data, newTimestamp: Date.now() };
    case SHOP_ACTION_TYPES.SHOP_DELIVER_TIME_CHANGE:
      return { ...state, deliveryTime: action.data };
    default:
      return state;
  }
}

import dayjs from 'dayjs';
import { CashType } from '../../../core/CashType';
import { num } from '../../../core/num';
import { addLine, fetchGoodsArrayFromContentMap, mapIdOf } from './contentMap';
import { createInputItemListWithData, type LineData } from './goodsInputItems';
import type { ShopContentMap, ShopGoodsModel, ShopModel } from './state';

/** A line as a pricing reply or an order record has it. */
export interface PricedLine extends LineData {
  id?: number;
  productName?: string;
  /** The name, in order records. */
  attrName?: string;
  batchId?: number;
  batchItemId?: number;
  categoryId?: number;
  packKind?: number;
  carNo?: string | number | null;
  batchCarNo?: string | number | null;
  weightUnit?: string;
  [field: string]: unknown;
}

/** A pricing reply, the record of an order that is opened again, or nothing, which empties the cart. */
export interface CartRecord {
  calculationItemList?: PricedLine[] | null;
  /** The lines, in order records. */
  productVOList?: PricedLine[] | null;
  orderType?: number | null;
  payStatus?: number | null;
  orderBillFee?: number | null;
  orderDepositAmount?: number | null;
  orderDiscountAmount?: number | null;
  orderGoodsAmount?: number | null;
  orderOverchargeAmount?: number | null;
  orderPackFee?: number | null;
  orderSaleAmount?: number | null;
  orderTradeFee?: number | null;
  chargeOrderFee?: number | null;
  chargeOrderFree?: number | null;
  chargeOrderFeeRemark?: string | null;
  orderNo?: string | number | null;
  originOrderNo?: string | null;
  cashType?: CashType | null;
  deliveryTime?: number | string | null;
  remark?: string | null;
  imgs?: string[] | null;
  /** The memo number. */
  extend5?: number | string | null;
  salerUid?: number | null;
}

export const DELIVERY_DATE_FORMAT = 'YYYY年MM月DD日';

const totalsOf = (record: CartRecord) => ({
  orderBillFee: record.orderBillFee ?? 0,
  orderDepositAmount: record.orderDepositAmount ?? 0,
  orderDiscountAmount: record.orderDiscountAmount ?? 0,
  orderGoodsAmount: record.orderGoodsAmount ?? 0,
  orderOverchargeAmount: record.orderOverchargeAmount ?? 0,
  orderPackFee: record.orderPackFee ?? 0,
  orderSaleAmount: record.orderSaleAmount ?? 0,
  orderTradeFee: record.orderTradeFee ?? 0,
});

function orderFeeOf(record: CartRecord): Partial<ShopModel> {
  const chargeOrderFree = record.chargeOrderFee || record.chargeOrderFree;
  return chargeOrderFree ? { chargeOrderFree, chargeOrderFeeRemark: record.chargeOrderFeeRemark ?? '' } : {};
}

function deliveryDateOf({ deliveryTime }: CartRecord): Partial<ShopModel> {
  const isStamp = /^\d+$/.test(String(deliveryTime));
  const date = dayjs(isStamp ? Number(deliveryTime) : deliveryTime);
  return deliveryTime && date.isValid() ? { deliveryTime: date.format(DELIVERY_DATE_FORMAT) } : {};
}

/** The fields of the order that the record knows; the cart keeps its own for the others. */
function orderFieldsOf(record: CartRecord): Partial<ShopModel> {
  const { orderType, payStatus, orderNo, cashType, originOrderNo, remark, imgs, extend5, salerUid } = record;
  return {
    ...((orderType ?? -1) !== -1 ? { orderType: orderType ?? undefined } : undefined),
    ...(payStatus ? { payStatus } : undefined),
    ...orderFeeOf(record),
    ...(orderNo && String(orderNo).trim() ? { orderNo } : undefined),
    ...(cashType ? { cashType } : undefined),
    ...(cashType === CashType.returnGood && originOrderNo ? { returnOrderNo: originOrderNo } : undefined),
    ...deliveryDateOf(record),
    ...(remark ? { remark } : undefined),
    ...(imgs ? { imgs } : undefined),
    ...(extend5 ? { memoNo: num.fillAtLeast4Number(extend5) } : undefined),
    ...(salerUid ? { salerUid } : undefined),
  };
}

const createLine = (item: PricedLine, order: number, orderNo: ShopModel['orderNo']): ShopGoodsModel => ({
  ...item,
  productName: item.productName || item.attrName,
  mapId: mapIdOf(item),
  batchItemId: item.batchItemId ?? 0,
  carNo: item.carNo || item.batchCarNo || undefined,
  calculationKey: item.calculationKey || item.extend2 || '',
  grossWeightUnit: item.weightUnit,
  numberUnit: item.numberUnit ?? undefined,
  extend3: item.extend3 ?? undefined,
  productInputInfoList: createInputItemListWithData(item),
  order,
  orderNo: orderNo || undefined,
});

/** The cart with the counts that follow from its lines. */
export function updateShopCountDataWitShop(cart: ShopModel): ShopModel {
  const goodsKindNumber = fetchGoodsArrayFromContentMap(cart.contentMap).length;
  return { ...cart, isEmpty: goodsKindNumber === 0, goodsKindNumber };
}

/** The cart as the record has it: every line is built anew, and what the order lacks stays as it was. */
export function updateShopModelWithData(record: CartRecord, cart: ShopModel): ShopModel {
  const order = { ...cart, ...totalsOf(record), ...orderFieldsOf(record) };
  const items = record.calculationItemList ?? record.productVOList ?? [];
  const contentMap: ShopContentMap = new Map();
  items.forEach((item, position) => {
    addLine(contentMap, createLine(item, position, order.orderNo));
  });
  return updateShopCountDataWitShop({ ...order, contentMap, timestamp: cart.timestamp || Date.now() });
}

/*
 * Turns a record from the backend into the next state of the cart. The old cart is laid down
 * first, the record's totals and order fields go over it, and a new contentMap is filled from the
 * record's items. The counts are taken last, because they are read from the finished contentMap.
 * The cart passed in is copied, not changed.
 */
import { asNumbers } from '@/core/api/asNumbers';
import type { CartRecord, PricedLine } from '@/core/api/cashierApi';
import { CashType } from '@/core/CashType';
import { DeliveryTimeSelectFormat } from '@/core/constants';
import { num } from '@/core/num';
import { readTime } from '@/core/readTime';
import { addLine, fetchGoodsArrayFromContentMap, mapIdOf } from './contentMap';
import { createInputItemListWithData } from './goodsInputItems';
import { COMPARED_GOODS_FIELDS, type ShopContentMap, type ShopGoodsModel, type ShopModel } from './state';

/**
 * A total that the record lacks becomes 0 and replaces the cart's figure, unlike the order fields
 * below.
 */
const totalsOf = (record: CartRecord) => ({
  orderBillFee: Number(record.orderBillFee ?? 0),
  orderDepositAmount: Number(record.orderDepositAmount ?? 0),
  orderDiscountAmount: Number(record.orderDiscountAmount ?? 0),
  orderGoodsAmount: Number(record.orderGoodsAmount ?? 0),
  orderOverchargeAmount: Number(record.orderOverchargeAmount ?? 0),
  orderPackFee: Number(record.orderPackFee ?? 0),
  orderSaleAmount: Number(record.orderSaleAmount ?? 0),
  orderTradeFee: Number(record.orderTradeFee ?? 0),
});

function orderFeeOf(record: CartRecord): Partial<ShopModel> {
  // An absent fee gives NaN, which is as falsy as 0, so the second name is tried; with neither,
  // the empty object leaves the cart's fee and remark alone.
  const chargeOrderFree = Number(record.chargeOrderFee) || Number(record.chargeOrderFree);
  return chargeOrderFree ? { chargeOrderFree, chargeOrderFeeRemark: record.chargeOrderFeeRemark ?? '' } : {};
}

function deliveryDateOf({ deliveryTime }: CartRecord): Partial<ShopModel> {
  const date = readTime(deliveryTime);
  return date ? { deliveryTime: date.format(DeliveryTimeSelectFormat) } : {};
}

/** The fields of the order that the record knows; the cart keeps its own for the others. */
function orderFieldsOf(record: CartRecord): Partial<ShopModel> {
  const { orderNo, cashType, originOrderNo, remark, imgs, extend5 } = record;
  // 0 passes as an order type, so -1 marks a missing one; payStatus and salerUid count 0 as
  // missing.
  const { orderType = -1 } = asNumbers({ orderType: record.orderType }, ['orderType']);
  const payStatus = Number(record.payStatus);
  const salerUid = Number(record.salerUid);
  return {
    ...(orderType !== -1 ? { orderType } : undefined),
    ...(payStatus ? { payStatus } : undefined),
    ...orderFeeOf(record),
    ...(orderNo && String(orderNo).trim() ? { orderNo } : undefined),
    ...(cashType ? { cashType } : undefined),
    ...(cashType === CashType.returnGood && originOrderNo ? { returnOrderNo: originOrderNo } : undefined),
    ...deliveryDateOf(record),
    ...(remark ? { remark } : undefined),
    // A pricing never hears of the pictures: its empty list must not take them from the cart.
    ...(imgs?.length ? { imgs } : undefined),
    ...(extend5 ? { memoNo: num.fillAtLeast4Number(extend5) } : undefined),
    ...(salerUid ? { salerUid } : undefined),
  };
}

function createLine(item: PricedLine, order: number, orderNo: ShopModel['orderNo']): ShopGoodsModel {
  const line = asNumbers({ ...item }, ['id', ...COMPARED_GOODS_FIELDS]);
  // The item's own fields come first so that those below override them. With || an empty text
  // falls through to the next source, while ?? replaces only a null or undefined batchItemId.
  return {
    ...line,
    productName: item.productName || item.attrName || '',
    mapId: mapIdOf(item),
    batchItemId: line.batchItemId ?? 0,
    carNo: item.carNo || item.batchCarNo,
    calculationKey: item.calculationKey || item.extend2 || '',
    grossWeightUnit: item.weightUnit,
    productInputInfoList: createInputItemListWithData(item),
    order,
    orderNo: orderNo || undefined,
  };
}

/** The cart with the counts that follow from its lines. */
export function updateShopCountDataWitShop(cart: ShopModel): ShopModel {
  const goodsKindNumber = fetchGoodsArrayFromContentMap(cart.contentMap).length;
  return { ...cart, isEmpty: goodsKindNumber === 0, goodsKindNumber };
}

/** The cart as the record has it: every line is built anew, and what the order lacks stays as it was. */
export function updateShopModelWithData(record: CartRecord, cart: ShopModel): ShopModel {
  const order = { ...cart, ...totalsOf(record), ...orderFieldsOf(record) };
  // An empty calculationItemList still counts and leaves the cart without lines; productVOList is
  // read only when the first is null or undefined.
  const items = record.calculationItemList ?? record.productVOList ?? [];
  const contentMap: ShopContentMap = new Map();
  items.forEach((item, position) => {
    // The number comes from the merged order, so a line gets the record's or else the cart's. The
    // third item gets order 2.
    addLine(contentMap, createLine(item, position, order.orderNo));
  });
  return updateShopCountDataWitShop({ ...order, contentMap, timestamp: cart.timestamp || Date.now() });
}

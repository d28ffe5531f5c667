/*
 * Turns a stored cart or memo into the record that receipts and memo slips are laid out from. The
 * head, the buyer, the sums and the order's fee are gathered once, while each priced line is
 * joined with its goods, batch and category from the books and with the stall's own settings. A
 * memo goes the same way as a cart and only gets its number on top. Nothing is written back: the
 * call gives access to the books, and the results are new objects.
 */
import type { MemoLine, SaleLine, SettledMemo } from '@/core/api/printRecords';
import { GOODS_SALE_TYPE } from '@/core/enums';
import { num } from '@/core/num';
import { booksOf, type Call, configuration, findPerson } from '../call';
import { sumOf } from '../common/sumOf';
import { basketKinds } from '../demo/buyers';
import { findGoods } from '../goods/findGoods';
import { saleTypeOfRule } from '../orders/cartChecks';
import { isSoldByWeight, type PricedLine } from '../orders/pricing';
import { salerFields } from '../orders/submission';
import type { CartRecord, Memo } from '../records';

type PrintedLine = SaleLine & MemoLine;

/** A line as receipts and memo slips read it: weights and fees are those of all pieces together. */
function lineToPrint(call: Call, cart: CartRecord, line: PricedLine): PrintedLine {
  const books = booksOf(call);
  const { batches, categories } = books;
  const stall = configuration(call);
  // The books may no longer hold these goods. Whatever is read from them below is therefore
  // optional, and the line still prints, with the name and units it carries itself or with blanks.
  const goods = findGoods(books, line);
  const batch = batches.find(({ id }) => id === goods?.batchId);
  const isByWeight = isSoldByWeight(line, saleTypeOfRule(stall));
  const unit = goods?.unitList.find(({ key }) => key === line.unitKey);
  // The unit the line was sold in comes first, and the general one of the goods steps in when the
  // key matches none.
  const numberUnit = unit?.unitName ?? goods?.numberUnit;
  const weightUnit = stall.config.weight_unit;
  const { goodsAmount, tradeFee, packFee, billFee, saleNumber = 0, basketCount, basketUnitPrice } = line;
  // Goods and fees together: 100 with fees of 5, 2 and 1 gives 108. The deposit for baskets isn't
  // part of it and goes out separately as subTotalDepositAmount.
  const amount = sumOf([goodsAmount, tradeFee, packFee, billFee], (part) => part);
  return {
    goodsAttrName: String(line.productName ?? goods?.productName ?? ''),
    packKind: Number(line.packKind),
    goodsSaleType: isByWeight ? GOODS_SALE_TYPE.byWeight : GOODS_SALE_TYPE.byNumber,
    saleNumber,
    numberUnit,
    productNumberUnit: numberUnit,
    saleWeight: line.saleWeight,
    productWeightUnit: weightUnit,
    packWeight: line.packWeight,
    realPackWeight: line.realPackWeight,
    grossWeight: line.grossWeight,
    tareWeight: line.tareWeight,
    weightUnit: String(line.weightUnit ?? weightUnit),
    iceWeight: num.times(line.ice_exclude, saleNumber),
    unitPrice: line.unitPrice,
    extend3: `元/${isByWeight ? weightUnit : numberUnit}`,
    goodsAmount,
    includeExtraGoodsAmount: amount,
    tradeFee,
    packFee,
    billFee,
    isIncludeTrade: String(line.isIncludeTrade) === 'true',
    replenishFlag: String(line.replenishFlag) === 'true',
    originOrderSaleAmount: amount,
    basketCount,
    basketUnitPrice,
    basketType: line.basketType,
    basketName: basketKinds.find(({ basketType }) => basketType === line.basketType)?.basketName,
    subTotalDepositAmount: num.times(basketCount, basketUnitPrice),
    batchId: batch?.id,
    batchCarNo: batch?.carNo,
    supplierName: batch?.supplierName,
    categoryName: categories.find(({ categoryId }) => categoryId === goods?.categoryId)?.categoryName,
    remark: String(line.remark ?? ''),
    ...salerFields(call, cart, line),
  };
}

export const linesToPrint = (call: Call, cart: CartRecord): PrintedLine[] =>
  cart.calculationItemList.map((line) => lineToPrint(call, cart, line));

/**
 * Turns the flag into the number that the documents test: false gives 0, and the fee is printed as
 * the buyer's; true gives 1, and it stays off the paper.
 */
export const orderFeeToPrint = ({ chargeOrderFee, sellerPaysOrderFee }: CartRecord) => ({
  chargeOrderFree: chargeOrderFee,
  chargeOrderFeeType: Number(sellerPaysOrderFee),
});

/**
 * The uid may be that of an alias, so the main buyer is the one whose alias list holds it. If
 * nobody is found, the fields stay undefined.
 */
export function buyerToPrint(call: Call, buyerUid: number) {
  const { buyersById, buyers } = booksOf(call);
  /** Whose buyer this one is. */
  const main = buyers.find(({ alias }) => alias.some(({ personId }) => personId === buyerUid));
  return {
    buyerPhone: buyersById.get(buyerUid)?.phone,
    mainBuyerUid: main?.personId,
    mainBuyerName: main?.name,
  };
}

/** What receipts and memo slips tell alike. */
export function cartToPrint(call: Call, cart: CartRecord): SettledMemo {
  const { orderNo, buyerUid, buyerName, remark, createTime, deliveryTime, calculationItemList } = cart;
  // Goes out under two names, createName and personName. Both are undefined if the creator isn't
  // found.
  const createName = findPerson(call, cart.createUid)?.name;
  return {
    orderNo,
    buyerUid,
    buyerName,
    ...buyerToPrint(call, buyerUid),
    remark,
    createTime,
    deliveryTime,
    createName,
    personName: createName,
    orderItemLst: linesToPrint(call, cart),
    orderSaleNumber: sumOf(calculationItemList, ({ saleNumber }) => saleNumber),
    orderSaleWeight: sumOf(calculationItemList, ({ saleWeight }) => saleWeight),
    orderGoodsAmount: cart.orderGoodsAmount,
    orderTradeFee: cart.orderTradeFee,
    orderSaleAmount: cart.orderSaleAmount,
    ...orderFeeToPrint(cart),
  };
}

/**
 * The number travels in extend5. A cart printed without it gets the heading 码单 from memoFields,
 * unless the slip has a name of its own.
 */
export const memoToPrint = (call: Call, memo: Memo): SettledMemo => ({
  ...cartToPrint(call, memo),
  extend5: memo.memoNo,
});

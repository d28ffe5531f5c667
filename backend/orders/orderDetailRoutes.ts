/*
 * Cancels settled sales and corrects what returned goods cost. Two cancel routes share one handler
 * and differ in the right they need, depending on whether the shift of the order is closed. The
 * costs of a return are worked out from the goods and from corrections stored on the order lines.
 * An update checks its entries against that same list and writes them back to the lines, where the
 * next reading finds them.
 */
import { PACK_KIND, STALL_SALE_METHOD } from '@/core/enums';
import { RefusalCode } from '@/core/http/RefusalCode';
import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Endpoint, type Routes } from '../call';
import { findGoods } from '../goods/findGoods';
import { returnCostOf } from '../goods/returnCostOf';
import { badInput, declined, type JsonRecord, Refusal } from '../protocol';
import type { Order } from '../records';
import { handIdOf } from '../shifts/journal';
import { readCosts, soldAt } from '../stock/goodsCosts';
import { findOrder } from './orderRoutes';
import { readAmount } from './readSettlement';
import { voidOrder } from './voiding';

/**
 * Makes the endpoint for one of the two cases, so that the right and the check of the shift can't
 * drift apart.
 */
const cancelled = (isOfClosedShift: boolean): Endpoint => ({
  right: isOfClosedShift ? Permission.PERMISSION_HAND_CANCEL : Permission.PERMISSION_PRE_HAND_CANCEL,
  answer: (call) => {
    const order = findOrder(call, call.segments[0]);
    // A shift may be closed between opening the order and cancelling it. The order then needs the
    // other right, so it is refused here instead of being voided under the wrong one. The
    // comparison with 0 is made first, then its result is held against the flag.
    if (handIdOf(booksOf(call), order.orderNo) > 0 !== isOfClosedShift) {
      throw new Refusal(RefusalCode.ABNORMAL, '订单的交账状态有变动，请刷新后重试', 200);
    }
    voidOrder(call, order);
  },
});

/** The goods of a return that the stall had bought itself, with what they cost. */
export function returnCosts(call: Call, order: Order) {
  const books = booksOf(call);
  const costOf = readCosts(books);
  // An empty list drops the line. That also happens when its goods aren't found, as their sale
  // type is undefined then.
  return order.calculationItemList.flatMap((line) => {
    const goods = findGoods(books, line);
    if (goods?.saleType !== STALL_SALE_METHOD.self_support) return [];
    // A unit chosen in an earlier correction goes before the unit of the line, and the costs are
    // those that applied when the order was sold.
    const known = returnCostOf(
      goods,
      costOf(goods, soldAt(books, order)),
      line.returnUnitKey ?? line.unitKey,
    );
    // Corrected prices and unit types win over the known ones, even a price of 0, since only null
    // and undefined fall back.
    return {
      returnInventoryId: Number(line.id),
      productName: goods.productName,
      packKind: goods.packKind,
      packWeight: goods.packWeight,
      numberUnit: known.unitList.find(({ key }) => key === line.unitKey)?.unitName ?? goods.numberUnit,
      unitList: known.unitList,
      unitKey: known.unitKey,
      purchaseUnitType: Number(line.returnPurchaseUnitType ?? known.purchaseUnitType),
      purchaseUnitPrice: Number(line.returnPurchaseUnitPrice ?? known.costUnitPrice),
    };
  });
}

/**
 * Every entry is checked before the order is touched, so a single bad one leaves all costs as they
 * were.
 */
function updateReturnCosts(call: Call): void {
  const order = findOrder(call, call.body.orderNo);
  if (!order.isReturn || order.cancelTime) throw declined('只能修改退货单的成本');
  // Goods that aren't in this list can't be given a cost.
  const costs = returnCosts(call, order);
  const { updateList } = call.body;
  if (!Array.isArray(updateList)) throw badInput('缺少参数 updateList');
  const changes = updateList.map((entry: JsonRecord) => {
    const cost = costs.find(({ returnInventoryId }) => returnInventoryId === Number(entry.returnInventoryId));
    if (!cost) throw badInput('退货明细不存在');
    // Caught before the amount is read, so that the message can name the product.
    if (entry.purchaseUnitPrice === '') throw declined(`请输入${cost.productName}的成本单价`);
    const unitType = Number(entry.purchaseUnitType);
    const isSplitPack = cost.packKind === PACK_KIND.chai_bao;
    if (![0, 2].includes(unitType)) throw badInput('成本单位不对');
    // Only split packs have to name one of their units.
    if (isSplitPack && !cost.unitList.some(({ key }) => key === entry.unitKey))
      throw badInput('成本单位不存在');
    return {
      id: cost.returnInventoryId,
      returnPurchaseUnitPrice: readAmount(entry, 'purchaseUnitPrice'),
      returnPurchaseUnitType: String(unitType),
      returnUnitKey: cost.unitList.length > 0 ? entry.unitKey : '',
    };
  });
  // Lines without a change stay as they are, because spreading undefined adds nothing. If an id
  // was sent twice, its first entry counts.
  order.calculationItemList = order.calculationItemList.map((line) => ({
    ...line,
    ...changes.find(({ id }) => id === line.id),
  }));
}

/**
 * The last part of both cancel paths is the order number, which the handler takes from the
 * segments.
 */
export const orderDetailRoutes: Routes = {
  'PUT main vrnOrder/sale/v408/cancelOrRefundOrder/*': cancelled(false),
  'PUT main vrnOrder/sale/v408/cancelOrRefundHandSaleOrder/*': cancelled(true),
  'POST saas order/update/return/cost': {
    right: Permission.PERMISSION_PROCUREMENT_COSTS,
    answer: updateReturnCosts,
  },
};

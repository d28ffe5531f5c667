import { PAY_STATUS } from '@/core/constants';
import { STALL_SALE_METHOD } from '@/core/enums';
import { RefusalCode } from '@/core/http/RefusalCode';
import { num } from '@/core/num';
import { Permission, type PermissionKey } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, type Endpoint, type Routes } from '../call';
import { findGoods } from '../goods/findGoods';
import { tellReturnCost } from '../goods/tellReturnCost';
import { Refusal } from '../protocol';
import type { Checkout, Order } from '../records';
import { soldAt } from '../stock/goodsCosts';
import { findObstacle, hasPaymentRecords, keepsPayments, paidSoFar } from './changes';
import { findOrder, findReturnable, orderRecord, requireChangeRight } from './orderRoutes';
import type { PricedLine } from './pricing';
import { receivedOf, spentOf } from './settlement';
import { salerFields } from './submission';

// Orders that go into the cart once more: to be changed, or because goods come back.

const linesOf = (call: Call, order: Order): PricedLine[] =>
  order.calculationItemList.map((line) => ({ ...line, ...salerFields(call, order, line) }));

/** What baskets have paid of the order, without what was handed back for them. */
const basketsKept = (checkout: Checkout | undefined): number =>
  checkout ? num.minus(spentOf(checkout), checkout.refundAmount, checkout.prestoreAmount) : 0;

const reopenedBy = (right: PermissionKey): Endpoint => ({
  right,
  answer: (call) => {
    const order = findOrder(call, call.segments[0]);
    requireChangeRight(call, order);
    const obstacle = findObstacle(booksOf(call), order);
    if (obstacle) throw new Refusal(RefusalCode.ABNORMAL, obstacle, 200);
    const books = booksOf(call);
    const { itemList, payAmount, ...record } = orderRecord(books, order);
    const { checkout } = order;
    const received = checkout ? receivedOf(checkout) : 0;
    const stays = keepsPayments(call, order);
    return {
      ...record,
      // The cart is priced without the discount of the checkout, and without what it charged beside the goods.
      orderSaleAmount: order.orderSaleAmount,
      productVOList: linesOf(call, order),
      // Payments that stay count with their discounts. Otherwise the order is paid anew, and discounted anew.
      ...(stays && { payStatus: PAY_STATUS.ORDER_PAY_STATUS_REPAY }),
      paymentAmount:
        stays || hasPaymentRecords(books, order)
          ? num.plus(num.plus(paidSoFar(books, order), checkout?.overchargeAmount), basketsKept(checkout))
          : received,
    };
  },
});

/** The order's goods for a cart that takes them back. With an `orderNo` the cart would change the order instead. */
function returnRelation(call: Call) {
  const order = findReturnable(call, call.segments[0]);
  const { orderNo, buyerUid, buyerName } = order;
  const books = booksOf(call);
  return {
    originOrderNo: orderNo,
    buyerUid,
    buyerName,
    calculationItemList: linesOf(call, order).map(({ orderNo: _, ...line }) => {
      const goods = findGoods(books, line);
      if (goods?.saleType !== STALL_SALE_METHOD.self_support) return line;
      const cost = tellReturnCost(call, goods, line.unitKey, soldAt(books, order));
      return {
        ...line,
        returnPurchaseUnitPrice: cost.costUnitPrice,
        returnPurchaseUnitType: String(cost.purchaseUnitType),
        returnUnitKey: cost.unitKey,
      };
    }),
  };
}

export const reopeningRoutes: Routes = {
  'GET main vrnOrder/sale/402/orderReopenInfo/*': reopenedBy(Permission.PERMISSION_CHANGE_NOT_HAND_ORDER),
  'GET main vrnOrder/sale/402/handOrderReopenInfo/*': reopenedBy(Permission.PERMISSION_CHANGE_HAND_ORDER),
  'GET saas order/returnOrderRelation/*': {
    right: Permission.PERMISSION_RETURN_ORDER,
    answer: returnRelation,
  },
};

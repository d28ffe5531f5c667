/*
 * Turns carts into orders and hands orders back for checkout, receipts and returns. `addOrder`
 * first settles which earlier order is meant, then runs its checks, and only after them changes
 * stock and books. An order's `stockMove` is kept with it, so that a later change can give back
 * exactly what was taken. `settlement` is absent until the order is paid, and the status functions
 * and `orderRecord` read that absence as unpaid.
 */
import { ORDER_STATUS, PAY_STATUS } from '../../app/core/constants';
import { STALL_SALE_METHOD } from '../../app/core/enums';
import { Permission } from '../../app/login/permissions/permissionKeys';
import { booksOf, type Call, configuration, type Routes, requirePermission } from '../call';
import { refuseAbnormalGoods, refuseShortGoods, saleTypeOfRule } from '../cartChecks';
import { badInput } from '../protocol';
import type { Order, StockMove } from '../records';
import { moveStock } from '../stock';
import { dropOrder, findByToken, findOpenOrder, readCart } from '../submission';
import { returnCostOf } from './goods';

/**
 * The books key orders by text, hence the conversion; a missing number finds nothing and is
 * refused like an unknown one.
 */
function findOrder(call: Call, orderNo: unknown): Order {
  const order = booksOf(call).orders.get(String(orderNo));
  if (!order) throw badInput('订单不存在');
  return order;
}

/** What an order change needs to know of the checkout that it replaces. */
const earlierCheckout = ({ settlement }: Order) => ({
  modifyFlag: true,
  modifyPaymentAmount: settlement?.payAmount ?? 0,
  modifyCreditAmount: settlement?.creditAmount ?? 0,
  modifyPrestoreAmount: 0,
  modifyBasketPrestoreAmount: 0,
  modifyRepayTrackVOS: [],
  modifyBasketRecordVOS: [],
});

/**
 * Makes an order of the cart. Its goods leave the stock at once, those of a return come back; the money follows with
 * the checkout.
 */
function addOrder(call: Call) {
  // The body's `orderNo` names the memo order that the cart came from, not the order being made;
  // that one gets its number from the cart.
  const { strategyEnum, originOrderNo, orderNo: memoOrderNo } = call.body;
  const isReturn = strategyEnum === 'RETURN_ORDER';
  const isChange = strategyEnum === 'MODIFY_ORDER';
  // Refused before anything is read or moved, so an unknown way of ordering leaves no trace.
  if (!isReturn && !isChange && strategyEnum !== 'ADD_ORDER') throw badInput('未知的下单方式');
  // A change needs the same permission as a new order.
  requirePermission(call, isReturn ? Permission.PERMISSION_RETURN_ORDER : Permission.PERMISSION_CREATE_ORDER);

  const books = booksOf(call);
  const stall = configuration(call);
  const changed = isChange ? findOrder(call, originOrderNo) : undefined;
  // An order that isn't paid yet is simply written anew; a paid one stays as it is until the change is paid.
  const open = findOpenOrder(call) ?? (changed?.settlement ? undefined : changed);
  // At most one of `open` and `replaced` comes from `changed`: unpaid it is dropped and rewritten,
  // paid it stays in the books and the new order refers to it.
  const replaced = changed?.settlement ? changed : undefined;
  const cart = readCart(call, open);
  const lines = cart.calculationItemList;
  // A change takes its new goods and gives back the old ones in one move. If a paid order of 5
  // boxes becomes 3, then 3 are taken and 5 come back, so the stock gains 2.
  const stockMove: StockMove = isReturn
    ? { taken: [], back: lines }
    : { taken: lines, back: replaced?.stockMove.taken ?? [] };
  refuseAbnormalGoods(books, lines, saleTypeOfRule(stall), strategyEnum === 'ADD_ORDER');
  // The open order's goods are still out of the stock at this point, so its move is handed over
  // for the check to take into account.
  refuseShortGoods(books, open ? [open.stockMove] : [], stockMove, stall.config.weight_unit);

  // Comes after the checks, so a refusal leaves the earlier order and its stock as they were. It
  // comes before the new entry is stored, so that dropping can't remove the new order if both have
  // the same number.
  if (open) dropOrder(call, open);
  moveStock(books, stockMove);
  books.orders.set(cart.orderNo, {
    ...cart,
    isReturn,
    originOrderNo: isReturn ? String(originOrderNo ?? '') : (replaced?.orderNo ?? ''),
    memoOrderNo: String(memoOrderNo ?? ''),
    stockMove,
  });
  const { orderNo, orderSaleAmount, buyerUid, buyerName } = cart;
  return {
    orderNo,
    orderSaleAmount,
    buyerUid,
    buyerName,
    ...(replaced ? earlierCheckout(replaced) : undefined),
  };
}

/**
 * The order of the cases matters: a return is reported as such, paid or not. Otherwise 100 paid
 * with no credit is fully paid, 40 paid with 60 on credit is partly paid, and 0 paid with 100 on
 * credit still waits for payment.
 */
function orderStatusOf({ settlement, isReturn }: Order) {
  if (isReturn) return ORDER_STATUS.ORDER_STATUS_RETURN;
  if (!settlement) return ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT;
  // Asked before the paid amount, so an order settled at 0 counts as fully paid.
  if (settlement.creditAmount === 0) return ORDER_STATUS.ORDER_STATUS_ALL_PAYMENT;
  return settlement.payAmount > 0
    ? ORDER_STATUS.ORDER_STATUS_PORTION_PAYMENT
    : ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT;
}

/** The order as checkout and receipts read it. */
export function orderRecord(order: Order) {
  // What is named here is kept out of `fields`: the tokens, the cart and the stock move don't go
  // into the reply, and the lines go out as `itemList`.
  const { settlement, calculationItemList, stockMove, idempotentToken, earlierTokens, cartId, ...fields } =
    order;
  const { ORDER_PAY_STATUS_TOPAY, ORDER_PAY_STATUS_PAY, ORDER_PAY_STATUS_CREDIT } = PAY_STATUS;
  // Any credit at all makes this the credit status, even when part was paid; `orderStatus` tells
  // those cases apart. Without a settlement the value isn't used.
  const settled = settlement?.creditAmount ? ORDER_PAY_STATUS_CREDIT : ORDER_PAY_STATUS_PAY;
  return {
    ...fields,
    orderDiscountAmount: settlement?.discountAmount ?? 0,
    orderOverchargeAmount: settlement?.overchargeAmount ?? 0,
    payAmount: settlement?.payAmount ?? 0,
    creditAmount: settlement?.creditAmount ?? 0,
    payMethodAmountList: settlement?.payMethodAmountList ?? [],
    orderStatus: orderStatusOf(order),
    payStatus: settlement ? settled : ORDER_PAY_STATUS_TOPAY,
    itemList: calculationItemList,
    memoOrderVoList: [],
  };
}

/** The order's goods for a cart that takes them back. With an `orderNo` the cart would change the order instead. */
function returnRelation(call: Call) {
  const { orderNo, buyerUid, buyerName, calculationItemList } = findOrder(call, call.segments[0]);
  const { goodsById } = booksOf(call);
  return {
    originOrderNo: orderNo,
    buyerUid,
    buyerName,
    calculationItemList: calculationItemList.map(({ orderNo: _, ...line }) => {
      // The map has numbers as keys, while a line's id may be of another type.
      const goods = goodsById.get(Number(line.batchItemId));
      // Goods that are no longer known, or that are sold in another way, keep their line without
      // return costs.
      if (goods?.saleType !== STALL_SALE_METHOD.self_support) return line;
      // The cost is asked for in the line's own unit, and the unit that comes back is sent along,
      // so that price and unit match.
      const { costUnitPrice, purchaseUnitType, unitKey } = returnCostOf(goods, line.unitKey);
      return {
        ...line,
        returnPurchaseUnitPrice: costUnitPrice,
        returnPurchaseUnitType: String(purchaseUnitType),
        returnUnitKey: unitKey,
      };
    }),
  };
}

export const orderRoutes: Routes = {
  'POST saas order/add': { answer: addOrder },
  'GET saas order/getOrderNoByIdempotentToken': {
    // Lets the app learn whether a submission went through when its answer was lost.
    answer: (call) => {
      const { orders, memos } = booksOf(call);
      const token = call.query.idempotentToken ?? '';
      // Orders are searched before memo orders; if neither has the token, the answer is undefined.
      return (findByToken(orders, token) ?? findByToken(memos, token))?.orderNo;
    },
  },
  'GET saas orderPrint/orderPay/*': { answer: (call) => orderRecord(findOrder(call, call.segments[0])) },
  'GET saas order/returnOrderRelation/*': { answer: returnRelation },
};

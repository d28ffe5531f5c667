import { RefusalCode } from '@/core/http/RefusalCode';
import { booksOf, type Call, configuration, type Routes } from '../call';
import { badInput, declined, Refusal } from '../protocol';
import { refuseAbnormalGoods, saleTypeOfRule } from './cartChecks';
import { keepsPayments } from './changes';
import { checkOutSale } from './checkout';
import { changesOrders, findChanged } from './orderRoutes';
import { readList } from './readSettlement';
import { findByToken, readCart } from './submission';

/** Changes an order of the phone minimal edition and settles it, all at once. */
function changeAndSettle(call: Call) {
  const { body, idempotentToken } = call;
  const books = booksOf(call);
  if (findByToken(books.orders, idempotentToken)) {
    throw new Refusal(RefusalCode.ORDER_EXISTS, '订单已存在，请勿重复提交', 200);
  }
  // Nothing in this edition makes sales.
  if (body.strategyEnum !== 'MODIFY_ORDER') throw badInput('未知的下单方式');
  const changed = findChanged(call);
  if (!changed.checkout) throw declined('订单尚未收银，不能改单');
  const { chargeOrderFee, chargeOrderFeeRemark, imgs, deliveryTime, salerUid, todayNo, memo } = changed;
  // What its editor doesn't know stays with the order.
  const kept = { chargeOrderFee, chargeOrderFeeRemark, imgs, deliveryTime, saleId: salerUid };
  const isPaid = keepsPayments(call, changed);
  // Only where earlier payments stay, no amount comes, not even 0. If that has changed since the order was opened, the
  // discount means something else by now.
  const wasPaid = readList(body, 'payMethodAmountList').every(({ amount }) => amount === '');
  if (isPaid !== wasPaid) throw declined('订单的付款记录有变动，请重新改单');
  const cart = readCart({ ...call, body: { ...body, ...kept } });
  // Payments that stay bring it along.
  const overchargeAmount = isPaid ? 0 : changed.checkout.overchargeAmount;
  refuseAbnormalGoods(books, cart.calculationItemList, saleTypeOfRule(configuration(call)), false);
  const settlement = { ...call, body: { ...body, overchargeAmount } };
  const { orderNo } = checkOutSale(settlement, {
    ...cart,
    todayNo,
    memo,
    isReturn: false,
    memoOrderNo: '',
    originOrderNo: changed.orderNo,
    keepsPayments: isPaid,
  });
  return { orderNo };
}

export const freeOrderRoutes: Routes = {
  'POST saas order/free/stall/cashier': {
    right: changesOrders,
    answer: changeAndSettle,
  },
};

/*
 * Settles an order at the till: the amounts in the request are checked against what the order
 * costs, the buyer's balances are moved, and the settlement is stored on the order. The refusals
 * here come before the first change, so a refused request leaves balances and order as they were.
 * The stored settlement is also what `findUnpaid` looks at, so an order can't be paid twice.
 */
import { RefusalCode } from '../../app/core/http/RefusalCode';
import { num } from '../../app/core/num';
import { booksOf, type Call, findBuyer, type Routes } from '../call';
import { badInput, type JsonRecord, Refusal } from '../protocol';
import type { Order } from '../records';
import { orderRecord } from './orders';

const PRESTORE = 12;

const amountOf = (record: JsonRecord, name: string): number => {
  const amount = num.round(Number(record[name] ?? 0), 2);
  // Negated so that NaN is refused along with amounts below 0: a comparison with NaN is false.
  if (!(amount >= 0)) throw badInput(`参数 ${name} 不是金额`);
  return amount;
};

function findUnpaid(call: Call): Order {
  const order = booksOf(call).orders.get(String(call.body.orderNo));
  if (!order) throw badInput('订单不存在');
  if (order.isReturn || order.originOrderNo) throw new Refusal(501, '演示后端还不能结算退货和改单');
  if (order.settlement) throw new Refusal(RefusalCode.CHECKED_OUT, '订单已收银', 200);
  return order;
}

/** Takes the money for an order. What isn't paid is owed by the buyer from now on. */
function checkOut(call: Call) {
  const { body, now } = call;
  const order = findUnpaid(call);
  const hasBaskets = Array.isArray(body.basketVoList) && body.basketVoList.length > 0;
  if (hasBaskets || body.refundAmount || amountOf(body, 'prestoreAmount') > 0) {
    throw new Refusal(501, '演示后端收银时还不能收筐、退款和转预存');
  }
  const entries = Array.isArray(body.payMethodAmountList) ? body.payMethodAmountList : [];
  const payMethodAmountList = entries.map((entry: JsonRecord) => ({
    payMethod: Number(entry.payMethod),
    amount: amountOf(entry, 'amount'),
  }));
  const sumOf = (list: typeof payMethodAmountList) =>
    list.reduce((total, { amount }) => num.plus(total, amount), 0);
  const payAmount = sumOf(payMethodAmountList);
  const discountAmount = amountOf(body, 'discountAmount');
  const overchargeAmount = amountOf(body, 'overchargeAmount');
  // A sale of 100 with 2 overcharged and 5 discount makes 97 due; if 60 is paid, 37 becomes
  // credit.
  const due = num.minus(num.plus(order.orderSaleAmount, overchargeAmount), discountAmount);
  const creditAmount = num.minus(due, payAmount);
  if (creditAmount < 0) throw badInput('收款金额大于应收金额');

  const buyer = findBuyer(call, order.buyerUid);
  const fromPrestore = sumOf(payMethodAmountList.filter(({ payMethod }) => payMethod === PRESTORE));
  // Without a buyer's record the balance counts as 0, so nothing can be paid from it.
  if (fromPrestore > (buyer?.prestoreAmount ?? 0)) throw badInput('预存余额不足');
  if (buyer) {
    buyer.prestoreAmount = num.minus(buyer.prestoreAmount, fromPrestore);
    buyer.creditAmount = num.plus(buyer.creditAmount, creditAmount);
    // A time that is already set stays, and an order paid in full doesn't set one.
    if (creditAmount > 0) buyer.firstCreditTime ??= now;
    buyer.lastPurchaseTime = now;
  }
  order.settlement = {
    time: now,
    payMethodAmountList,
    payAmount,
    discountAmount,
    overchargeAmount,
    creditAmount,
  };
  booksOf(call).memos.delete(order.memoOrderNo);
  return orderRecord(order);
}

export const paymentRoutes: Routes = {
  'POST saas order/v640/normalCashier': { answer: checkOut },
};

import { num } from '../../app/core/num';
import { type Call, findBuyer } from '../call';
import { sumOf } from '../common/sumOf';
import { lowerDebts } from '../credit/accounts';
import { declined } from '../protocol';
import type { Checkout, Debt, Order } from '../records';
import { readSettlement } from './readSettlement';
import { PRESTORE, settledAmount, settleWithGoods } from './settlement';
import { buyerFields } from './submission';
import { writeOrders } from './writeOrders';

/** First the order that the goods came from, then the oldest. */
const inOrder = (debts: readonly Debt[], originOrderNo: string): Debt[] => [
  ...debts.filter(({ orderNo }) => orderNo === originOrderNo),
  ...debts.filter(({ orderNo }) => orderNo !== originOrderNo),
];

/** Takes goods back. What they are worth lowers what the buyer owes; the rest is paid out. */
export function checkOutReturn(call: Call, order: Order): Order {
  const buyer = findBuyer(call, call.body.buyerUid ?? order.buyerUid);
  const { payMethodAmountList, ...given } = readSettlement(call);
  if (payMethodAmountList.some(({ payMethod }) => payMethod === PRESTORE)) throw declined('退货不能退到预存');
  const refundAmount = sumOf(payMethodAmountList, ({ amount }) => amount);
  const kept = num.minus(order.orderSaleAmount, refundAmount);
  const settled = settleWithGoods(Math.max(kept, 0), inOrder(buyer?.debts ?? [], order.originOrderNo));
  // The buyer may have repaid something since the cashier was told how much to pay out.
  if (sumOf(settled, settledAmount) !== kept) throw declined('应退金额或买家赊欠有变动，请重新退货');
  const checkout: Checkout = {
    ...given,
    payMethodAmountList: [],
    refundAmount,
    refundPayMethod: payMethodAmountList[0]?.payMethod ?? 0,
    settled,
    overchargeAmount: 0,
    creditAmount: 0,
  };
  const returned = { ...order, ...buyerFields(buyer), checkout };
  writeOrders(call, [returned]);
  if (buyer) lowerDebts(buyer, checkout);
  return returned;
}

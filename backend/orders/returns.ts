import { num } from '@/core/num';
import type { Books } from '../books';
import { booksOf, type Call, findBuyer } from '../call';
import { sumOf } from '../common/sumOf';
import { lowerDebts } from '../credit/accounts';
import { debtsOf } from '../credit/debtors';
import { declined } from '../protocol';
import type { Checkout, Debt, Order } from '../records';
import { book } from '../shifts/journal';
import { broughtBackBy } from '../stock/soldStock';
import { isCounted } from '../stock/stock';
import { readSettlement } from './readSettlement';
import { PRESTORE, settledAmount, settleWithGoods } from './settlement';
import { buyerFields } from './submission';
import { writeOrders } from './writeOrders';

/** First the order that the goods came from, then the oldest. */
const inOrder = (debts: readonly Debt[], originOrderNo: string): Debt[] => [
  ...debts.filter(({ orderNo }) => orderNo === originOrderNo),
  ...debts.filter(({ orderNo }) => orderNo !== originOrderNo),
];

/** What was sold, or came back, by goods: those of another batch are the same here. */
function countGoods(books: Books, orders: readonly Order[]): Map<number, { name: string; left: number }> {
  const counts = new Map<number, { name: string; left: number }>();
  for (const { isReturn, calculationItemList } of orders) {
    for (const { goods, number, weight } of broughtBackBy(books, calculationItemList)) {
      const quantity = isCounted(goods) ? number : weight;
      const before = counts.get(goods.batchItemId)?.left ?? 0;
      const left = isReturn ? num.minus(before, quantity) : num.plus(before, quantity);
      counts.set(goods.batchItemId, { name: goods.productName, left });
    }
  }
  return counts;
}

/** Of an order no more comes back than it has sold. Goods that weren't in it are returned freely. */
export function refuseReturnedGoods(
  books: Books,
  returned: Pick<Order, 'orderNo' | 'originOrderNo' | 'calculationItemList'>,
): void {
  const sold = books.orders.get(returned.originOrderNo);
  if (!sold) return;
  const earlier = [...books.orders.values()].filter(
    ({ isReturn, checkout, cancelTime, originOrderNo, orderNo }) =>
      isReturn && checkout && !cancelTime && originOrderNo === sold.orderNo && orderNo !== returned.orderNo,
  );
  const known = countGoods(books, [sold]);
  const left = countGoods(books, [sold, ...earlier, { ...sold, ...returned, isReturn: true }]);
  const excess = [...left].filter(([id, goods]) => known.has(id) && goods.left < 0);
  if (excess.length > 0) {
    throw declined(`${excess.map(([, { name }]) => name).join('、')}的退货数量超过订单中未退的数量`);
  }
}

/** Takes goods back. What they are worth lowers what the buyer owes; the rest is paid out. */
export function checkOutReturn(call: Call, order: Order): Order {
  refuseReturnedGoods(booksOf(call), order);
  const buyer = findBuyer(call, call.body.buyerUid ?? order.buyerUid);
  const { payMethodAmountList, ...given } = readSettlement(call);
  if (payMethodAmountList.some(({ payMethod }) => payMethod === PRESTORE)) throw declined('退货不能退到预存');
  const refundAmount = sumOf(payMethodAmountList, ({ amount }) => amount);
  const kept = num.minus(order.orderSaleAmount, refundAmount);
  const settled = settleWithGoods(
    Math.max(kept, 0),
    inOrder(buyer ? debtsOf(buyer) : [], order.originOrderNo),
  );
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
  book(call, returned);
  return returned;
}

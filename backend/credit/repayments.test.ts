/*
 * Sends repayments, baskets, returns and memo orders through the endpoints of a stall that each
 * test opens anew, then reads what became of debts, stock and day totals. The buyers, stocks and
 * books are live records that the calls change, so a number needed for comparison is taken out
 * beforehand. Apples come to 85.5 each, hence 256.5 for three and 171 for two. Each test ends by
 * expecting nothing from `findFaults`.
 */
import { BLUE, by, CASH, openWatchedStall, PRESTORE, pay } from '../testing/testStall';

test('a repayment lowers the oldest debts, and the rest of baskets is kept for the buyer', async () => {
  const { ask, withBaskets: buyer, orderApples, checkOut, token, findFaults } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const [{ amount }] = buyer.debts;
  await checkOut(await orderApples(3, { buyerUid }), { buyerUid });
  const once = await token();
  const repayment = { buyerUid, discountAmount: 10, ...by(CASH, amount), prestoreAmount: 0 };
  const first = await ask('POST saas repayment/add', repayment, once);
  // The new order owes 256.5. Cash of `amount` and the discount of 10 clear the older debt and
  // leave 10 over, so 246.5 stays owed; the discount does not count as repaid.
  expect(first.data).toMatchObject({ currentRepayAmount: amount, buyerCreditAmount: 246.5 });
  // The same token gets the first answer again, and the debt must not be lowered a second time.
  expect(await ask('POST saas repayment/add', repayment, once)).toEqual(first);
  expect(buyer.debts.map((debt) => debt.amount)).toEqual([246.5]);

  // Baskets worth 300 settle the 246.5 that is left; the request names the other 53.5 as
  // prestored.
  const basketVoList = [{ ...BLUE, basketCount: 20, basketAmount: 300 }];
  await ask('POST saas repayment/add', { buyerUid, basketVoList, prestoreAmount: 53.5 }, await token());
  expect(buyer).toMatchObject({ creditAmount: 0, debts: [], prestoreAmount: 53.5 });
  const home = (await ask('GET saas index')).data;
  // Today's order is no credit any more; the discount went to the older debt.
  expect([home.historyRepayAmount, home.todayCreditAmount]).toEqual([amount - 10, 0]);
  // The home page has to add up: sales less expenses and today's credit, plus repaid older debt,
  // are the receipts.
  const { todaySaleAmount, expendAmount, todayCreditAmount, historyRepayAmount, todayReceiptAmount } = home;
  expect(todaySaleAmount - expendAmount - todayCreditAmount + historyRepayAmount).toBeCloseTo(
    todayReceiptAmount,
    6,
  );
  expect(findFaults()).toEqual([]);
});

test('a repayment of chosen orders leaves the others alone', async () => {
  const { ask, withBaskets: buyer, books, orderApples, checkOut, findFaults } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const [old] = buyer.debts;
  const orderNo = await orderApples(3, { buyerUid });
  await checkOut(orderNo, { buyerUid });
  const repay = (fields: object) =>
    ask('POST saas repayment/add', { buyerUid, orderNoList: [orderNo], ...by(CASH, 200), ...fields });
  // One cent above the 256.5 of the chosen order is refused, although the buyer owes more in all.
  expect((await repay(by(CASH, 256.51))).msg).toBe('收款金额大于应收金额');
  expect((await repay(by(PRESTORE, 1))).msg).toBe('不可超过预存余额');
  expect((await repay({ orderNoList: ['1'] })).msg).toBe('所选订单已结清，请刷新后重试');
  expect((await repay({ buyerUid: books.buyers[1].personId })).msg).toBe('所选订单已结清，请刷新后重试');
  expect((await repay({})).code).toBe(200);
  // 256.5 less 200 leaves 56.5 on the chosen order, while the older debt, which goes first when no
  // order is chosen, stays.
  expect(buyer.debts).toEqual([old, expect.objectContaining({ orderNo, amount: 56.5 })]);
  expect(findFaults()).toEqual([]);
});

test('baskets are collected once, whoever brings them, and what they are worth beyond the credit is paid out', async () => {
  const { ask, withBaskets: buyer, token, findFaults } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const held = buyer.baskets[1];
  const once = await token();
  const basketVoList = [{ ...BLUE, creditCount: held, basketCount: '2', basketAmount: 30 }];
  const collect = (fields: object, idempotentToken = '') =>
    ask('POST saas basket/receive/add', { buyerUid, basketVoList, ...fields }, idempotentToken);
  const first = await collect({ creditAmount: 30, totalBasketAmount: 30 }, once);
  expect(first.data).toMatchObject({ totalBasketAmount: 30, creditAmount: 30, uuid: expect.any(String) });
  // The body has no amounts this time: the token alone marks it as a repeat. Hence two baskets
  // fewer below, and not four.
  expect(await collect({}, once)).toEqual(first);
  expect(buyer.baskets[1]).toBe(held - 2);

  // A used token belongs to its buyer, so a request for another one is refused and does not get
  // the earlier answer.
  expect((await collect({ buyerUid: 0 }, once)).msg).toBe('上一位买家的操作已成功，请重新提交');
  expect((await collect({ buyerUid: 0, prestoreAmount: 30 })).msg).toBe('临时客户没有预存账户，请选择买家');
  const refund = { refundAmount: 30, refundPayMethod: CASH };
  expect((await collect({ buyerUid: 0, ...refund })).data).toMatchObject({
    creditAmount: 0,
    refundAmount: 30,
  });
  expect((await collect({ buyerUid: 0, basketVoList: [] })).msg).toBe('金额不能为0');
  expect(findFaults()).toEqual([]);
});

test('returned goods lower the debt of their order first; only the rest is paid out', async () => {
  const {
    ask,
    line,
    order,
    goodsNamed,
    withBaskets: buyer,
    orderApples,
    checkOut,
    findFaults,
  } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const { creditAmount } = buyer;
  const sold = await orderApples(3, { buyerUid });
  // Of 256.5 there are 156.5 paid, which leaves a debt of 100 on this order.
  await checkOut(sold, { buyerUid, ...by(CASH, 156.5) });
  const { stock } = goodsNamed('苹果');
  const left = stock.number;
  const returned = order([line('苹果', { saleNumber: 2 })], {
    strategyEnum: 'RETURN_ORDER',
    originOrderNo: sold,
    buyerUid,
    cartId: 2,
  });
  const { data } = await ask('POST saas order/add', returned);
  // Adding the return moves no goods yet; they come back to the stock with the payout.
  expect(stock.number).toBe(left);
  const payOut = (amount: number) =>
    ask('POST saas order/v650/returnCashier', {
      ...pay(amount, data.orderNo),
      buyerUid,
      originOrderNo: sold,
    });
  expect((await payOut(171.01)).msg).toBe('应退金额或买家赊欠有变动，请重新退货');
  // Two apples are worth 171: 100 of that clear the debt and 71 are paid out. A second payout is
  // refused.
  expect((await payOut(71)).data).toMatchObject({ orderStatus: 25, payStatus: 10, refundAmount: 71 });
  expect((await payOut(71)).code).toBe(20003);
  expect([stock.number, buyer.creditAmount]).toEqual([left + 2, creditAmount]);
  expect(buyer.debts.some(({ orderNo }) => orderNo === sold)).toBe(false);
  const reopened = await ask(`GET main vrnOrder/sale/402/orderReopenInfo/${sold}`);
  expect(reopened).toMatchObject({ code: 4002, msg: '订单已有退货，不能改单' });
  // Sales are 256.5 less 171 and receipts 156.5 less 71, which is 85.5 both times.
  expect((await ask('GET saas index')).data).toMatchObject({
    todaySaleAmount: 85.5,
    todayReceiptAmount: 85.5,
  });
  expect(findFaults()).toEqual([]);
});

test('the goods of a memo order are sold once, whoever has them in a cart', async () => {
  const { ask, line, order, checkOut, goodsNamed, findFaults } = await openWatchedStall();
  const { stock } = goodsNamed('苹果');
  const left = stock.number;
  const goods = [line('苹果', { saleNumber: 2 })];
  const { orderNo: memoNo } = (await ask('POST saas order/memo/add', order(goods))).data;
  // The memo goes into a cart here and is opened for payment below, so two orders compete for the
  // same goods.
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${memoNo}`);
  const { orderNo } = (await ask('POST saas order/add', order(goods, { orderNo: memoNo }))).data;
  await ask('POST saas cartMemo/forPay', { buyerUid: 0, orderNoList: [memoNo] });
  await checkOut(memoNo, by(CASH, 171));
  // Paying the memo has removed the order made from it, and the memo itself can't be ordered
  // again.
  expect((await checkOut(orderNo, by(CASH, 171))).msg).toBe('订单不存在，请重新下单');
  expect((await ask('POST saas order/add', order(goods, { orderNo: memoNo, cartId: 5 }))).msg).toBe(
    '码单不存在',
  );
  expect(stock.number).toBe(left - 2);
  expect(findFaults()).toEqual([]);
});

test('a memo order becomes an order of the same number when it is paid', async () => {
  const {
    ask,
    line,
    order,
    goodsNamed,
    books,
    withBaskets: buyer,
    checkOut,
    findFaults,
  } = await openWatchedStall();
  const { stock } = goodsNamed('苹果');
  const left = stock.number;
  const memo = order([line('苹果', { saleNumber: 2 })], { strategyEnum: 'CARTMEMO_ORDER' });
  const { orderNo } = (await ask('POST saas order/memo/add', memo)).data;
  const forPay = () => ask('POST saas cartMemo/forPay', { buyerUid: buyer.personId, orderNoList: [orderNo] });
  expect((await forPay()).data).toMatchObject({ orderNo, orderSaleAmount: 171, buyerName: buyer.name });
  // Unlocking takes the memo out of payment, so it can't be paid until `forPay` opens it again.
  // Until then there is no order and no stock has moved.
  await ask(`DELETE saas cartMemo/unlock/${orderNo}`);
  expect((await checkOut(orderNo, by(CASH, 171))).msg).toBe('码单已退出收款，请重新打开');
  expect([books.orders.size, stock.number]).toEqual([0, left]);

  await forPay();
  expect((await checkOut(orderNo, by(CASH, 171))).data).toMatchObject({ orderNo, payAmount: 171 });
  expect((await checkOut(orderNo, by(CASH, 171))).code).toBe(20003);
  // An unlock that comes after the payment must neither bring the memo back nor touch the order.
  await ask(`DELETE saas cartMemo/unlock/${orderNo}`);
  expect([books.orders.size, books.memos.size, stock.number]).toEqual([1, 0, left - 2]);
  expect(findFaults()).toEqual([]);
});

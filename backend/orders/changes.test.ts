/*
 * Tests changing an order that was already checked out. `sellAndChange` sells 3 boxes, checks them
 * out and returns `change`, which submits the replacement, and `payChange`, which checks the
 * replacement out. Between the two, the old order still counts in stock and debts. The amounts
 * follow from 85.5 a box and 15 for a returned blue basket.
 */
import { BLUE, by, CASH, openWatchedStall } from '../testing/testStall';

type Ask = Awaited<ReturnType<typeof openWatchedStall>>['ask'];

/** Sells 3 boxes of apples; the order can then be changed to another number of them. */
async function sellAndChange(
  saleNumber: number,
  checkout: object,
  later?: (orderNo: string, ask: Ask, buyerUid: number) => Promise<unknown>,
) {
  // `later` runs after the checkout and before any change, which is the place for a repayment.
  // `checkout` is spread over the buyer, so a test may replace any field of it.
  const counter = await openWatchedStall();
  const { ask, line, order, orderApples, checkOut, withBaskets: buyer } = counter;
  const buyerUid = buyer.personId;
  // The buyer is a live object of the books that the sale alters; the copy keeps the balance and
  // baskets from before it.
  const before = structuredClone(buyer);
  const sold = await orderApples(3, { buyerUid });
  await checkOut(sold, { buyerUid, ...checkout });
  await later?.(sold, ask, buyerUid);
  // `fields` come last, so a test can send the change for another buyer or for an order that is
  // itself a replacement.
  const change = async (fields: object = {}) =>
    ask(
      'POST saas order/add',
      order([line('苹果', { saleNumber })], {
        strategyEnum: 'MODIFY_ORDER',
        originOrderNo: sold,
        cartId: 2,
        buyerUid,
        ...fields,
      }),
    );
  const payChange = (orderNo: string, fields: object) =>
    ask('POST saas order/v640/modifyCashier', { orderNo, buyerUid, ...fields });
  return { ...counter, buyer, before, sold, change, payChange };
}

test('a changed order is paid anew: the old checkout is undone first', async () => {
  const old = { ...by(CASH, 100), basketVoList: [{ ...BLUE, basketCount: 2 }] };
  const { ask, buyer, before, sold, change, payChange, goodsNamed, books, findFaults } = await sellAndChange(
    5,
    old,
  );
  // `stock` is held as an object, so its number follows later moves, while `left` keeps what
  // remained after the sale of 3.
  const { stock } = goodsNamed('苹果');
  const left = stock.number;
  const { data } = await change();
  // Of 256.5 for 3 boxes, 100 was paid in cash and 2 baskets took off 30, which leaves 126.5 on
  // credit. The flag tells the pay screen that the order is to be paid anew.
  expect(data).toMatchObject({
    modifyFlag: true,
    modifyPaymentAmount: 100,
    modifyCreditAmount: 126.5,
    modifyRepayTrackVOS: [],
    modifyBasketRecordVOS: [{ ...BLUE, basketCount: 2 }],
  });
  // Submitting the change has moved nothing yet; stock and debt follow at its checkout.
  expect([stock.number, buyer.creditAmount]).toEqual([left, before.creditAmount + 126.5]);

  await payChange(data.orderNo, by(CASH, 400));
  // The 3 old boxes go back and 5 go out, so 2 fewer remain.
  expect(stock.number).toBe(left - 2);
  // 5 boxes cost 427.5, less 400 in cash leaves 27.5. The new checkout names no baskets, so the 2
  // returned with the old one are undone as well.
  expect(buyer).toMatchObject({ creditAmount: before.creditAmount + 27.5, baskets: before.baskets });
  // The day counts the replacement alone: one sale, and 400 received instead of 500.
  expect((await ask('GET saas index')).data).toMatchObject({
    todaySaleCount: 1,
    todaySaleAmount: 427.5,
    todayReceiptAmount: 400,
    todayCreditAmount: 27.5,
  });
  const reopen = `GET main vrnOrder/sale/402/orderReopenInfo`;
  expect(await ask(`${reopen}/${sold}`)).toMatchObject({ code: 4002, msg: '订单已改单，请查看改单后的订单' });
  expect((await ask(`${reopen}/${data.orderNo}`)).data).toMatchObject({
    orderNo: data.orderNo,
    buyerUid: buyer.personId,
    paymentAmount: 400,
    productVOList: [{ productName: '苹果', saleNumber: 5, salerName: '陈立' }],
  });
  // The replaced order stays in the books next to its successor.
  expect(books.orders.size).toBe(2);
  expect(findFaults()).toEqual([]);
});

test('a changed order may go to another buyer, whose balance the old checkout has not touched', async () => {
  const { buyer, before, books, change, payChange, findFaults } = await sellAndChange(3, {});
  const other = books.buyers[1];
  const { data } = await change({ buyerUid: other.personId });
  // The old order has 256.5 on credit, yet 0 is reported, because that debt belongs to the first
  // buyer.
  expect(data).toMatchObject({ modifyFlag: true, modifyCreditAmount: 0, modifyPrestoreAmount: 0 });
  await payChange(data.orderNo, { buyerUid: other.personId });
  // The whole debt moves over: the first buyer is back at the old balance, and the other one's
  // last debt is the 256.5.
  expect([buyer.creditAmount, other.debts.at(-1)?.amount]).toEqual([before.creditAmount, 256.5]);
  expect(findFaults()).toEqual([]);
});

test('once something was repaid, the payments stay and only what is owed changes', async () => {
  const old = { ...by(CASH, 100), discountAmount: 6.5, basketVoList: [{ ...BLUE, basketCount: 2 }] };
  const { ask, buyer, before, sold, books, change, payChange, findFaults } = await sellAndChange(
    2,
    old,
    (orderNo, ask, buyerUid) =>
      ask('POST saas repayment/add', {
        buyerUid,
        orderNoList: [orderNo],
        discountAmount: 10,
        ...by(CASH, 20),
      }),
  );
  // 256.5 less 100 cash, 6.5 discount and 30 for baskets left 120; the repayment took off 20 and a
  // discount of 10, so 90 remains.
  expect(buyer.creditAmount).toBe(before.creditAmount + 90);
  const { data } = await change();
  expect(data.modifyFlag).toBeUndefined();
  // The 136.5 are the two payments with their discounts, 106.5 and 30. The baskets aren't part of
  // it and are reported separately.
  expect(data).toMatchObject({
    orderSaleAmount: 171,
    modifyPaymentAmount: 136.5,
    modifyCreditAmount: 90,
    modifyRepayTrackVOS: [
      { discountAmount: 6.5, payMethodList: [{ payMethod: CASH, amount: 100 }] },
      { discountAmount: 10, payMethodList: [{ payMethod: CASH, amount: 20 }] },
    ],
  });
  const another = await payChange(data.orderNo, { buyerUid: books.buyers[1].personId });
  expect(another.msg).toBe('订单存在付款记录，无法修改买家');
  // 2 boxes cost 171, and after 136.5 only 34.5 is open. Three baskets would take off 45 and push
  // the debt below zero.
  const tooMuch = await payChange(data.orderNo, { basketVoList: [{ ...BLUE, basketCount: 3 }] });
  expect(tooMuch.msg).toBe('赊欠不能为负，请先撤销还款后操作');

  // Two baskets take off 30 of the 34.5, which leaves 4.5.
  const paid = await payChange(data.orderNo, { basketVoList: [{ ...BLUE, basketCount: 2 }] });
  expect(paid.data).toMatchObject({ creditAmount: 4.5, payStatus: 20 });
  expect(buyer.creditAmount).toBe(before.creditAmount + 4.5);
  // The repayment has come along: the next change keeps it too.
  expect((await change({ originOrderNo: data.orderNo })).data.modifyPaymentAmount).toBe(136.5);
  // What is still owed has passed to the replacement, so the first order shows no credit.
  expect((await ask(`GET saas orderPrint/orderPay/${sold}`)).data.creditAmount).toBe(0);
  expect(findFaults()).toEqual([]);
});

test('a repayment that comes between makes the cashier look again', async () => {
  const { ask, buyer, sold, change, payChange, findFaults } = await sellAndChange(2, {});
  const { data } = await change();
  // The repayment goes to the old order after the change was submitted, so the payments that the
  // pay screen was told of no longer hold. The checkout has to be refused, even though 171 is the
  // right price for 2 boxes.
  await ask('POST saas repayment/add', { buyerUid: buyer.personId, orderNoList: [sold], ...by(CASH, 20) });
  expect((await payChange(data.orderNo, by(CASH, 171))).msg).toBe('订单的付款记录有变动，请重新改单');
  expect(findFaults()).toEqual([]);
});

test('a changed order is looked after by whoever is chosen then', async () => {
  const { ask, line, order, sold } = await sellAndChange(3, by(CASH, 258));
  const { data } = await ask(
    'POST saas order/add',
    order([line('苹果', { saleNumber: 3, salerUid: 1 })], {
      strategyEnum: 'MODIFY_ORDER',
      originOrderNo: sold,
      saleId: 5,
    }),
  );
  await ask('POST saas order/v640/modifyCashier', { orderNo: data.orderNo, buyerUid: 0, ...by(CASH, 258) });
  // Read back through the reopened order, after the checkout, to see who was kept with the goods.
  const reopened = await ask(`GET main vrnOrder/sale/402/orderReopenInfo/${data.orderNo}`);
  expect(reopened.data.productVOList).toMatchObject([{ salerName: '郑伟' }]);
});

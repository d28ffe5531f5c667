/*
 * Settles sales through the backend's routes and compares each answer with the buyer's account and
 * the books behind it. Every test opens a stall of its own, so nothing carries over, and ends by
 * expecting no findings from findFaults. The buyers are live objects of the books: what a checkout
 * changes shows in them at once. The amounts rest on three apples for 256.5 and blue baskets that
 * count 15 each.
 */
import { BLUE, by, CASH, openWatchedStall, PRESTORE } from '../testing/testStall';

test('the buyer of the checkout owes what it leaves open, whoever ordered', async () => {
  const { orderApples, checkOut, books, withPrestore: buyer, findFaults } = await openWatchedStall();
  // Copied before the checkout, because the buyer object itself changes with it.
  const { personId, prestoreAmount, creditAmount } = buyer;
  const orderNo = await orderApples();
  // 256.5 less the discount of 6.5 is 250. Four baskets take off 60 and the two payments 110,
  // which leaves 80 open. The amount '60.' is half typed and must be read as 60.
  const paid = await checkOut(orderNo, {
    buyerUid: personId,
    discountAmount: '6.5',
    basketVoList: [{ ...BLUE, basketCount: 4 }],
    payMethodAmountList: [
      { payMethod: CASH, amount: '60.' },
      { payMethod: PRESTORE, amount: 50 },
    ],
  });
  expect(paid).toMatchObject({
    code: 200,
    data: { buyerUid: personId, buyerName: buyer.name, payAmount: 110, creditAmount: 80, orderStatus: 5 },
  });
  expect(buyer).toMatchObject({ creditAmount: creditAmount + 80, prestoreAmount: prestoreAmount - 50 });
  // A new debt goes to the end of the list, under the number of the order.
  expect(buyer.debts.at(-1)).toMatchObject({ orderNo, amount: 80 });
  // Settling writes the order again under its own number, so no second one appears.
  expect(books.orders.size).toBe(1);
  expect(findFaults()).toEqual([]);
});

test('baskets that are worth more than the order are paid out or kept for the buyer', async () => {
  const { ask, orderApples, checkOut, withBaskets: buyer, findFaults } = await openWatchedStall();
  // Twenty baskets are worth 300, which is 43.5 more than the order of 256.5.
  const basketVoList = [{ ...BLUE, basketCount: 20 }];
  const { personId, prestoreAmount } = buyer;
  const held = buyer.baskets[1];
  const account = async () =>
    (await ask(`GET main vrnUser/custom/v401/creditBasketInfo?buyerUid=${personId}`)).data.pageList[0];
  expect(await account()).toEqual({ ...BLUE, basketName: '蓝筐', creditCount: held });

  const refund = { refundPayMethod: CASH, refundAmount: 43.5 };
  const sold = await checkOut(await orderApples(), { buyerUid: personId, basketVoList, ...refund });
  expect(sold.data).toMatchObject({ orderStatus: 10, payAmount: 0, refundAmount: 43.5 });
  // The same surplus again, but now it goes into the prepaid balance instead of being paid out.
  await checkOut(await orderApples(), { buyerUid: personId, basketVoList, prestoreAmount: 43.5 });
  expect(buyer.prestoreAmount).toBe(prestoreAmount + 43.5);
  expect(buyer.baskets[1]).toBe(held - 40);
  // The account shows no negative count: if the buyer held fewer than 40 baskets, his own count
  // drops below 0 and the account stays at 0.
  expect((await account()).creditCount).toBe(Math.max(held - 40, 0));
  // Two orders of 256.5 make 513, and twice 300 for baskets makes 600, so 87 more went out than
  // came in.
  expect((await ask('GET saas index')).data).toMatchObject({
    todaySaleAmount: 513,
    expendAmount: 600,
    todayReceiptAmount: -87,
    todayCreditAmount: 0,
  });
  expect(findFaults()).toEqual([]);
});

test('baskets that leave with the goods are owed', async () => {
  const { ask, line, order, checkOut, withBaskets: buyer, findFaults } = await openWatchedStall();
  const held = buyer.baskets[1];
  // Three apples at 85.5 make 256.5, and the three baskets add 45.
  const sold = line('苹果', { saleNumber: 3, ...BLUE, basketCount: 3 });
  const { data } = await ask('POST saas order/add', order([sold], { buyerUid: buyer.personId }));
  expect(data.orderSaleAmount).toBe(301.5);
  await checkOut(data.orderNo, { buyerUid: buyer.personId });
  expect(buyer.baskets[1]).toBe(held + 3);
  expect(findFaults()).toEqual([]);
});

// The first row pays 0.01 more than the 256.5 that are due. The empty fields of the second pay
// nothing, so the whole amount would be owed without a buyer to owe it.
test.each<[string, object, string]>([
  ['more than is due', by(CASH, 256.51), '收款金额大于应收金额'],
  ['credit without an account', {}, '临时客户不能赊欠，请选择买家'],
  ['a prepaid balance without an account', by(PRESTORE, 256.5), '临时客户没有预存账户，请选择买家'],
  ['more than was prepaid', { ...by(PRESTORE, 256.5), buyerUid: 1001 }, '不可超过预存余额'],
  ['letters', { discountAmount: '6a' }, '参数 discountAmount 不是金额'],
  ['an unknown way to pay', by(99, 256.5), '收款方式不存在或已停用'],
  ['a time in a closed shift', { replenishCreateTime: '1' }, '所选时间早于上次交账时间，请重新选择'],
  ['a time to come', { replenishCreateTime: '4000000000000' }, '所选时间晚于当前时间，请重新选择'],
])('%s is refused and changes nothing', async (_name, fields, msg) => {
  const { orderApples, checkOut, books, findFaults } = await openWatchedStall();
  const orderNo = await orderApples();
  const reply = await checkOut(orderNo, fields);
  // The message must match exactly, while the code may be any but 200.
  expect([reply.code === 200, reply.msg]).toEqual([false, msg]);
  expect(books.orders.get(orderNo)?.checkout).toBeUndefined();
  expect(findFaults()).toEqual([]);
});

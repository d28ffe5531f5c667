/*
 * Checks the home page figures through the routes that the app calls: a test logs in, and most
 * book orders with their checkouts before they ask for `saas index` or `saas index/saler`. The
 * books are also read directly, to pick goods that fit the case and to work out the amounts
 * expected. An order has to be checked out before it counts as a sale, since the figures take only
 * orders with a checkout.
 */
import { decryptString } from '@/core/http/encryption';
import { num } from '@/core/num';
import { createBackend } from '../createBackend';
import { allGoods } from '../goods/findGoods';
import { openBooks } from '../openBooks';
import { accountFor } from '../stock/batchSettlement';
import { readCosts } from '../stock/goodsCosts';
import { logIn } from '../testing/testClient';
import { by, CASH, MORNING, openWatchedStall, pay } from '../testing/testStall';

const HOUR = 3_600_000;

test('the day of a stall begins at its own hour, also in the lists behind the figures', async () => {
  // At four in the morning yesterday's market still goes on until five.
  let now = new Date(2027, 4, 20, 4).getTime();
  // The backend calls this for the time, so raising `now` later moves its clock while the login
  // and the books stay the same.
  const backend = createBackend({ now: () => now });
  const { ask } = await logIn(backend, '13800000016');
  const books = openBooks(backend.state, 106, now);
  const [apples] = allGoods(books).filter(({ productName }) => productName === '苹果');
  const sell = async () => {
    const { batchItemId, packKind, packWeight } = apples;
    const goods = { batchItemId, packKind, packWeight, calculationKey: `${packKind}01` };
    const cart = { calculationItemList: [{ ...goods, saleNumber: 1, unitPrice: 10 }] };
    const { data } = await ask('POST saas order/add', { ...cart, strategyEnum: 'ADD_ORDER', buyerUid: 0 });
    await ask('POST saas order/v640/normalCashier', pay(data.orderSaleAmount, data.orderNo));
    return data.orderSaleAmount;
  };
  // Today's count and amount, then the last two points of the trend, which are yesterday and
  // today.
  const figures = async () => {
    const { todaySaleAmount, todaySaleCount } = (await ask('GET saas index')).data;
    const trend = (await ask('GET saas index/trend?type=1')).data;
    return [
      todaySaleCount,
      todaySaleAmount,
      ...trend.slice(-2).map(({ amount }: { amount: number }) => amount),
    ];
  };
  const amount = await sell();
  expect(await figures()).toEqual([1, amount, 0, amount]);
  // From four to six, past the start of the new business day at five: the sale leaves today's
  // figures and becomes yesterday's point of the trend.
  now += 2 * HOUR;
  expect(await figures()).toEqual([0, 0, amount, 0]);
  await sell();
  expect(await figures()).toEqual([1, amount, amount, amount]);
});

test('profit is what own goods bring beyond their cost, and what comes back takes it away again', async () => {
  const { ask, books, line, order, checkOut } = await openWatchedStall();
  const own = allGoods(books).find(
    ({ saleType, packKind, closed }) => saleType === 2 && packKind === 1 && !closed,
  );
  if (!own) throw new Error('The demo stall has no boxes of its own');
  // Each box is priced 3 above its cost, so two of them bring a profit of 6.
  const cells = { saleNumber: 2, unitPrice: readCosts(books)(own, MORNING) + 3 };
  // As the app sends it back when a reply has held it.
  const goods = [line(own.productName, { ...cells, returnPurchaseUnitPrice: '' })];
  const { orderNo, orderSaleAmount } = (await ask('POST saas order/add', order(goods))).data;
  await checkOut(orderNo, by(CASH, orderSaleAmount));
  expect((await ask('GET saas index')).data).toMatchObject({ retainedProfits: 6, totalSaleNumber: 2 });
  const back = order(goods, { strategyEnum: 'RETURN_ORDER', originOrderNo: orderNo });
  const returned = (await ask('POST saas order/add', back)).data;
  await ask('POST saas order/v650/returnCashier', {
    ...by(CASH, orderSaleAmount),
    orderNo: returned.orderNo,
  });
  // The same goods came back at the same price and were refunded in full, so profit, number, sales
  // and receipts all come to 0. The count stays 1, because returns are left out of it and the sale
  // itself still stands.
  expect((await ask('GET saas index')).data).toMatchObject({
    retainedProfits: 0,
    totalSaleNumber: 0,
    todaySaleAmount: 0,
    todayReceiptAmount: 0,
    todaySaleCount: 1,
  });
});

test('suppliers’ goods bring the stall the fees of their buyers, and what their settlement leaves to it', async () => {
  const { ask, books, line, order, checkOut } = await openWatchedStall();
  const goods = allGoods(books).find(
    ({ batchId, tradeFee, packKind }) => batchId && tradeFee && packKind === 1,
  );
  const batch = books.batches.find(({ id }) => id === goods?.batchId);
  if (!goods || !batch) throw new Error('No supplier has boxes with a fee');
  const lines = [line(goods.productName, { batchId: batch.id, saleNumber: 3, unitTradeFee: goods.tradeFee })];
  const { orderNo, orderSaleAmount } = (await ask('POST saas order/add', order(lines))).data;
  await checkOut(orderNo, by(CASH, orderSaleAmount));
  const { data } = await ask('GET saas index');
  // What the buyer pays, less what the supplier is due, must be the stall's share. The second
  // check makes sure that this share holds more than the trade fees of the three boxes.
  expect(data.totalEarningsAmount).toBe(num.minus(orderSaleAmount, accountFor(books, batch).payable));
  expect(data.totalEarningsAmount).toBeGreaterThan(3 * goods.tradeFee);
});

test('a sale manager sees what has become of his own memo orders, and nobody else’s sales', async () => {
  const owner = await openWatchedStall();
  const { ask } = await logIn(owner.backend, '13800000005');
  const goods = [owner.line('苹果', { saleNumber: 3 })];
  const memo = (await ask('POST saas order/memo/add', owner.order(goods, { strategyEnum: 'CARTMEMO_ORDER' })))
    .data;
  // A sale that was no memo order of the manager's: it must leave his figures at 0.
  await owner.checkOut(await owner.orderApples(), by(CASH, 256.5));
  expect((await ask('GET saas index/saler')).data).toMatchObject({
    memoCount: 1,
    saleCount: 0,
    saleAmount: 0,
  });
  // The owner takes the memo out and sells it under its own `orderNo`. The sale still counts for
  // the manager, because `ownSales` goes by the `salerUid` of the memo and not by who did the
  // checkout.
  await owner.ask(`GET saas cartMemo/takeOutMemo?orderNo=${memo.orderNo}`);
  const orderNo = await owner.orderApples(3, { orderNo: memo.orderNo, cartId: 2 });
  const [{ personId }] = owner.books.buyers;
  // The apples come to 256.5, so paying 200 leaves 56.5 as credit, and the checkout names a buyer
  // who owes it.
  await owner.checkOut(orderNo, { ...by(CASH, 200), buyerUid: personId });
  expect((await ask('GET saas index/saler')).data).toMatchObject({
    memoCount: 0,
    saleCount: 1,
    saleAmount: 256.5,
    saleNumber: 3,
    creditCount: 1,
    creditAmount: 56.5,
  });
  // The lists behind the figures hold the same.
  const page = { pageNo: 1, pageSize: 10 };
  const listed = (await ask('POST saas order/app/list', page)).data;
  // The reply may be an encrypted string or a plain object, so both are read.
  const { saleOrderPage } = typeof listed === 'string' ? JSON.parse(decryptString(listed) ?? '') : listed;
  expect(saleOrderPage.pageList.map((order: { orderNo: string }) => order.orderNo)).toEqual([orderNo]);
  expect((await ask('POST saas cartMemo/app/memoList', page)).data.pageList).toEqual([]);
});

test('whoever has given up the account has sold nothing in the demo', async () => {
  const backend = createBackend({ orders: 30, now: () => MORNING });
  const { ask } = await logIn(backend, '13800000018');
  const { handNameList, onDutyNameList } = (await ask('GET saas index')).data;
  // The Set joins both lists, as one person may have handed over a shift today and have another
  // one open.
  expect([...new Set([...handNameList, ...onDutyNameList])]).toEqual(['方便']);
});

/*
 * Plays the cashier's way through a demo stall: price a cart, make an order or a memo order of it,
 * then pay. Each test opens a stall of its own, so stock and order counts start afresh. Most
 * checks rest on one rule: an unpaid order leaves the stock alone and can be written anew, while
 * payment takes the goods and fixes the order. The later tests turn to rights, the goods list,
 * pins and changed packs.
 */
import { takeRoles } from '../testing/testClient';
import { openStall, pay } from '../testing/testStall';

test('an order is made once, whatever the network does, and stays open to corrections until it is paid', async () => {
  const { ask, books, goodsNamed, line, order, token } = await openStall();
  const apples = goodsNamed('苹果');
  const before = apples.stock.number;
  // The token is kept so that the same request can be sent again, as after a lost answer.
  const once = await token();
  const first = await ask('POST saas order/add', order([line('苹果', { saleNumber: 3 })]), once);
  // 3 at 85.5 each.
  expect(first).toMatchObject({ code: 200, data: { orderSaleAmount: 256.5, buyerName: '临时客户' } });

  // The answer was lost; then the cashier came back from the pay screen, and later from the home page.
  await ask('POST saas order/add', order([line('苹果', { saleNumber: 3 })]), once);
  await ask('POST saas order/add', order([line('苹果', { saleNumber: 5 })]), once);
  // Even a new token makes no second order, because the cart is still the same: the open order is
  // rewritten to 4 at 85.5, which is 342.
  const last = await ask('POST saas order/add', order([line('苹果', { saleNumber: 4 })]), await token());
  expect(last.data).toMatchObject({ orderNo: first.data.orderNo, orderSaleAmount: 342 });
  expect(books.orders.size).toBe(1);
  // He may give it up, and nobody would know.
  expect(apples.stock.number).toBe(before);

  const { orderNo } = last.data;
  const paid = await ask('POST saas order/v640/normalCashier', pay(342, orderNo), once);
  expect(paid).toMatchObject({ code: 200, data: { orderStatus: 10, payStatus: 5, payAmount: 342 } });
  // After payment the used token must not open another order; the app can still look up by it
  // which order it made.
  const again = await ask('POST saas order/add', order([line('苹果', { saleNumber: 4 })]), once);
  expect(again.code).toBe(1001);
  const lookUp = `GET saas order/getOrderNoByIdempotentToken?idempotentToken=${once}`;
  expect((await ask(lookUp)).data).toBe(orderNo);
  // Paying twice is refused, and the stock below has fallen by 4 just once.
  expect((await ask('POST saas order/v640/normalCashier', pay(342, orderNo), once)).code).toBe(20003);
  expect(apples.stock.number).toBe(before - 4);
});

test('what is put on credit is owed, and the home page shows the sale', async () => {
  const { ask, books, line, order } = await openStall();
  // Takes the number itself, so that later answers can be compared with what the buyer owed at the
  // start.
  const [{ personId, creditAmount }] = books.buyers;
  const sold = [line('黄瓜', { saleNumber: 10, saleWeight: 455.5, ice_exclude: 0.5, unitPackPrice: 1 })];
  const { data } = await ask('POST saas order/add', order(sold, { buyerUid: personId }));
  const account = `GET main vrnUser/custom/buyer/purchase/${personId}`;
  // An order that is not yet paid adds nothing to the debt.
  expect((await ask(account)).data.creditAmount).toBe(creditAmount);
  // The order comes to 1068.68; what is not paid now, 1000, goes on credit.
  await ask('POST saas order/v640/normalCashier', pay(68.68, data.orderNo));
  expect((await ask(account)).data.creditAmount).toBeCloseTo(creditAmount + 1000, 6);
  // The sale counts in full, and its two parts, 68.68 received and 1000 on credit, add up to it.
  expect((await ask('GET saas index')).data).toMatchObject({
    todaySaleAmount: 1068.68,
    todaySaleCount: 1,
    todayCreditAmount: 1000,
    todayReceiptAmount: 68.68,
    payTypeResults: [{ payTypeDesc: '现金', payAmount: 68.68 }],
  });
});

test('goods that may not be oversold run short, at the latest when they are paid', async () => {
  const { ask, books, goodsNamed, line, order } = await openStall();
  const strawberries = (saleNumber: number) => order([line('草莓', { saleNumber })]);
  // Unpaid, these 10 do not lessen the stock of 12, so the cart may still grow to 12 but not to
  // 13.
  const first = (await ask('POST saas order/add', strawberries(10))).data;
  expect((await ask('POST saas cashier/calculate', strawberries(12))).code).toBe(200);
  expect(await ask('POST saas cashier/calculate', strawberries(13))).toMatchObject({
    code: 7002,
    msg: '草莓库存仅剩12箱',
  });
  // Another cart, so this order stands beside the first. Together they want 13 of 12, which shows
  // when the second is paid.
  const next = (await ask('POST saas order/add', { ...strawberries(3), cartId: 2 })).data;
  const payFor = ({ orderNo, orderSaleAmount }: typeof first) =>
    ask('POST saas order/v640/normalCashier', pay(orderSaleAmount, orderNo));
  expect((await payFor(first)).code).toBe(200);
  expect(await payFor(next)).toMatchObject({ code: 7002, msg: '草莓库存仅剩2箱' });
  // Now that 2 are left, a new cart fails as soon as the order is made.
  expect((await ask('POST saas order/add', { ...strawberries(3), cartId: 3 })).msg).toBe('草莓库存仅剩2箱');
  // Neither refusal has touched the stock: 12 less the 10 that were paid.
  expect(goodsNamed('草莓').stock.number).toBe(2);
  // The next buyer is called by the next number.
  expect([...books.orders.values()].slice(-2).map(({ todayNo }) => todayNo)).toEqual([1, 2]);
});

test('split packs leave the stock by their units', async () => {
  const { ask, goodsNamed, line, sell } = await openStall();
  const { batchItemId, batchId, stock } = goodsNamed('香菇');
  // Counted in 斤, ten to a 箱. 2 箱 take 20 and 15 loose 斤 take 15; the 65 left read as 6箱5斤, or
  // 6.5.
  stock.number = 100;
  await sell(
    line('香菇', { saleNumber: 2, unitKey: 'U2' }),
    line('香菇', { saleNumber: 15, unitKey: 'U10' }),
  );
  const { data } = await ask('POST saas stock/batchProductStock', {
    batchProductIdList: [{ batchId, productId: batchItemId }],
  });
  expect(data).toEqual([expect.objectContaining({ stockDesc: '6箱5斤', stockNumber: 6.5 })]);
});

test('goods that are closed or priced by a slip are named, so that the cart can go on without them', async () => {
  const { ask, goodsNamed, line, order } = await openStall();
  const slip = line('土豆', { saleWeight: 10, unitPrice: 115 });
  const good = line('苹果', { saleNumber: 1 });
  // The answer names the potatoes alone; the apples in the same cart are in order.
  expect(await ask('POST saas cashier/calculate', order([slip, good]))).toMatchObject({
    code: 4002,
    data: [slip.batchItemId],
  });
  // Closed after the line was made, as when a cart has been lying about. The same line is then
  // refused for a sale but accepted for a return.
  goodsNamed('苹果').closed = true;
  expect((await ask('POST saas order/add', order([good]))).data).toEqual([good.batchItemId]);
  expect((await ask('POST saas order/add', order([good], { strategyEnum: 'RETURN_ORDER' }))).code).toBe(200);
});

test('goods that a buyer has taken along stay in his memo order when their truck is sold out meanwhile', async () => {
  const { ask, goodsNamed, line, order, token } = await openStall();
  const memo = (lines: object[], fields: object = {}) =>
    order(lines, { strategyEnum: 'CARTMEMO_ORDER', ...fields });
  // This line goes into the memo order while its goods are still open, which is what later exempts
  // it.
  const taken = line('苹果', { saleNumber: 2 });
  const { orderNo } = (await ask('POST saas order/memo/add', memo([taken]), await token())).data;
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  for (const name of ['苹果', '黄瓜']) goodsNamed(name).closed = true;
  // Closed as well, but never part of the memo order, so it is the one that gets named.
  const added = line('黄瓜', { saleNumber: 1, saleWeight: 40 });
  const { code, data } = await ask('POST saas order/memo/add', memo([taken, added], { orderNo }));
  expect([code, data]).toEqual([4002, [added.batchItemId]]);
  expect((await ask('POST saas order/memo/add', memo([taken], { orderNo, remark: '早上送' }))).code).toBe(
    200,
  );
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  // Giving the memo's orderNo carries the exemption over into the sale: the apples are closed, yet
  // the order is made.
  expect((await ask('POST saas order/add', order([taken], { orderNo, cartId: 2 }))).code).toBe(200);
});

test('a paid order stays as it is until its change is paid; one that nobody has paid is written anew', async () => {
  const { ask, books, goodsNamed, line, order } = await openStall();
  const { stock } = goodsNamed('草莓');
  // A changing order names the one it changes in originOrderNo and lies in a cart of its own.
  const change = (originOrderNo: string, saleNumber: number) =>
    order([line('草莓', { saleNumber })], { strategyEnum: 'MODIFY_ORDER', originOrderNo, cartId: 2 });
  const { orderNo } = (await ask('POST saas order/add', order([line('草莓', { saleNumber: 10 })]))).data;
  // Nobody has paid yet, so the change keeps the number and no second order appears.
  expect((await ask('POST saas order/add', change(orderNo, 8))).data).toMatchObject({ orderNo });
  expect([books.orders.size, stock.number]).toEqual([1, 12]);

  // 8 at 130. The stock falls from 12 to 4.
  await ask('POST saas order/v640/normalCashier', pay(1040, orderNo));
  // The 8 of the paid order count as available again, so 4 + 8 = 12 is the most a change may ask
  // for, and 13 is too many.
  expect((await ask('POST saas order/add', change(orderNo, 13))).code).toBe(7002);
  await ask('POST saas order/add', change(orderNo, 11));
  // Replaces the open change to 11, which is why there are 2 orders below and not 3. The stock
  // stays at 4, as the change is unpaid.
  const changed = await ask('POST saas order/add', change(orderNo, 12));
  expect(changed.data).toMatchObject({ modifyFlag: true, modifyPaymentAmount: 1040 });
  expect([books.orders.size, stock.number]).toEqual([2, 4]);
  // The full price of 12 at 130, of which 1040 was paid before. Now the other 4 leave the stock.
  await ask('POST saas order/v640/modifyCashier', pay(1560, changed.data.orderNo));
  expect(stock.number).toBe(0);

  // Once its change is paid, the first order can no longer be returned; the goods come back by the
  // order that took its place.
  expect((await ask(`GET saas order/returnOrderRelation/${orderNo}`)).msg).toBe('该订单不能退货');
  const { data } = await ask(`GET saas order/returnOrderRelation/${changed.data.orderNo}`);
  expect(data).toMatchObject({
    originOrderNo: changed.data.orderNo,
    // 104, and its part of what it took to bring them.
    calculationItemList: [{ returnPurchaseUnitPrice: 107.36 }],
  });
  expect(data).not.toHaveProperty('orderNo');
});

test('a memo order is made once and takes the place of the order that the cart had made', async () => {
  const { ask, books, line, order, token } = await openStall();
  await ask('POST saas order/add', order([line('苹果', { saleNumber: 1 })]));
  const memo = order([line('苹果', { saleNumber: 2 })], { strategyEnum: 'CARTMEMO_ORDER' });
  const once = await token();
  const first = await ask('POST saas order/memo/add', memo, once);
  // The same token again gives the same answer and no second memo order.
  const second = await ask('POST saas order/memo/add', memo, once);
  expect(second.data).toEqual(first.data);
  // The cart's unpaid order has gone, and the memo order is all that remains of it.
  expect([books.orders.size, books.memos.size]).toEqual([0, 1]);

  const { orderNo } = first.data;
  const taken = await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  expect(taken.data).toMatchObject({ orderNo, extend5: 1, calculationItemList: [{ saleNumber: 2 }] });
  // A new token, but with the orderNo of the memo order, so that one is rewritten and keeps its
  // memoNo.
  await ask('POST saas order/memo/add', { ...memo, orderNo, remark: '早上送' }, await token());
  expect([...books.memos.values()]).toEqual([
    expect.objectContaining({ orderNo, memoNo: 1, remark: '早上送' }),
  ]);
});

test('whoever lacks a right is refused, whatever the app lets through', async () => {
  const { ask, backend, line, order } = await openStall({}, '13800000006');
  takeRoles(backend, '13800000006');
  const goods = [line('苹果', { saleNumber: 1 })];
  // Empty bodies and an order that does not exist are enough, because the right is checked before
  // anything else is read.
  const requests: [string, object?][] = [
    ['POST saas order/add', order(goods)],
    ['POST saas order/add', order(goods, { strategyEnum: 'RETURN_ORDER' })],
    ['POST saas order/memo/add', order(goods)],
    ['POST saas order/v640/normalCashier', {}],
    ['POST saas order/v640/modifyCashier', {}],
    ['POST saas order/v650/returnCashier', {}],
    ['POST saas repayment/add', {}],
    ['POST saas basket/receive/add', {}],
    ['POST saas cartMemo/forPay', {}],
    ['GET main vrnOrder/sale/402/orderReopenInfo/1'],
  ];
  // The request is compared along with its code, so that a failure tells which one was let
  // through.
  for (const [call, body] of requests) expect([call, (await ask(call, body)).code]).toEqual([call, 403]);
});

test('only returns see closed goods, and a stall may hide what is sold out', async () => {
  const { ask } = await openStall();
  const list = async (filter: object): Promise<{ productName: string; batchId: number }[]> =>
    (await ask('POST saas cashier/product/list', filter)).data.pageList;
  const all = await list({ stockZoreUnShow: false, showSaleOut: false });
  const hidden = await list({ stockZoreUnShow: true, showSaleOut: false });
  const shown = new Set(hidden.map(({ productName }) => productName));
  // Hiding may cost the list nothing but what has run out, here the cherries.
  expect(all.filter(({ productName }) => !shown.has(productName))).toEqual([
    expect.objectContaining({ productName: '樱桃', stockNumber: 0 }),
  ]);

  const open = (await ask('GET saas batch/cashier/list')).data;
  const withClosed = (await ask('GET saas batch/cashier/list?showSaleOut=true')).data;
  // One batch of the demo stall is closed, and it comes last.
  expect(withClosed).toHaveLength(open.length + 1);
  const { id } = withClosed.at(-1);
  // Naming the closed batch is not enough to see its goods; showSaleOut has to be set, too.
  expect(await list({ batchId: id, saleType: 1 })).toEqual([]);
  expect((await list({ batchId: id, saleType: 1, showSaleOut: true })).length).toBeGreaterThan(0);
});

test('a pin puts goods or a batch outermost', async () => {
  const { ask } = await openStall();
  const names = async (): Promise<string[]> =>
    (await ask('POST saas cashier/product/list', {})).data.pageList.map(
      ({ productName }: { productName: string }) => productName,
    );
  const { pageList } = (await ask('POST saas cashier/product/list', {})).data;
  // Taken from the fourth place on, so that none of them is at the top before it is pinned.
  const [a, b, c] = pageList.slice(3);
  for (const [goods, top] of [
    [a, true],
    [b, true],
    [c, false],
  ]) {
    // Sent one after the other, since the order counts: b is pinned after a and so lands above it,
    // while c, with top false, goes to the very end.
    await ask('PUT saas cashier/product/order/update', {
      batchId: goods.batchId,
      productId: goods.batchItemId,
      top,
    });
  }
  const sorted = await names();
  expect([sorted[0], sorted[1], sorted.at(-1)]).toEqual([b.productName, a.productName, c.productName]);

  const batches = (await ask('GET saas batch/cashier/list')).data;
  // With productId 0 the pin is for the batch itself.
  await ask('PUT saas cashier/product/order/update', { batchId: batches[2].id, productId: 0, top: true });
  expect((await ask('GET saas batch/cashier/list')).data[0].id).toBe(batches[2].id);
});

test('a large stall has names of its own for everything, and goods that lie in a batch or in a category', async () => {
  const { ask } = await openStall({ goods: 5000, buyers: 20_000 });
  const goods: { productName: string; batchId: number; categoryId: number }[] = (
    await ask('POST saas cashier/product/list', {})
  ).data.pageList;
  const buyers: { name: string }[] = (await ask('GET saas customer/cashier/list')).data.pageList;
  expect(new Set(goods.map(({ productName }) => productName)).size).toBe(5000);
  expect(new Set(buyers.map(({ name }) => name)).size).toBe(buyers.length);
  // Fewer than the 20,000 asked for may be listed, so a lower bound is checked.
  expect(buyers.length).toBeGreaterThan(18_000);
  // > binds tighter than ===, so two yes-or-no answers are compared. Equal ones would mean goods
  // in both a batch and a category, or in neither.
  expect(goods.filter(({ batchId, categoryId }) => batchId > 0 === categoryId > 0)).toEqual([]);
});

test('what lies in a cart while its goods get another pack is not sold by it', async () => {
  const { ask, books, token, line, order, sell, goodsNamed } = await openStall();
  const fields = { productName: '杨梅', saleType: 2, packKind: 3, unitPrice: 8 };
  const body = { existLevel: false, uniteStock: false, productLevelCmdList: [fields] };
  const [id] = (await ask('POST saas product/addProduct', body, await token())).data.productIdList;
  // Made before the pack changes, so it keeps the old way of selling by weight.
  const cart = order([line('杨梅', { saleWeight: 3 })]);
  const repack = (pack: object) =>
    ask('PUT saas product/updateProduct', {
      ...body,
      productLevelCmdList: [{ ...fields, ...pack, productId: id }],
      id,
    });
  expect((await repack({ packKind: 1, packWeight: 10, numberUnitKey: 'U2' })).code).toBe(200);
  const refusal = { code: 4002, msg: '杨梅的包装已变更，请删除后重新添加', data: [id] };
  // Both the calculation and the order must refuse it, as a cart can reach either first.
  for (const path of ['cashier/calculate', 'order/add']) {
    expect(await ask(`POST saas ${path}`, cart)).toMatchObject(refusal);
  }
  const units = [{ key: 'U2' }, { key: 'U6', factor: 20 }];
  await repack({ packKind: 7, unitList: units });
  // U3 is not among the units that the goods have now, which is refused just like an outdated
  // pack.
  const byBasket = order([line('杨梅', { saleNumber: 2, unitKey: 'U3' })]);
  expect(await ask('POST saas order/add', byBasket)).toMatchObject(refusal);
  // The larger unit holds 20, so 2 of them take 40 from a stock of 0. The single order shows that
  // the refused carts left none behind.
  await sell(line('杨梅', { saleNumber: 2 }));
  expect([goodsNamed('杨梅').stock.number, books.orders.size]).toEqual([-40, 1]);
});

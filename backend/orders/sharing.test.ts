/*
 * Creates an order, a memo order and a repayment through the routes, then fetches a picture of
 * each and reads the image header instead of comparing pixels. The steps build on each other: the
 * checkout pays only part, which leaves a debt for the repayment to settle.
 */
import { by, CASH, openWatchedStall } from '../testing/testStall';

test('every document has a picture to share, and a shared order is marked', async () => {
  const { ask, books, order, line, orderApples, checkOut, token, withBaskets } = await openWatchedStall();
  const buyerUid = withBaskets.personId;
  const orderNo = await orderApples(3, { buyerUid, remark: '备注 <b> & '.repeat(9) });
  await checkOut(orderNo, { buyerUid, ...by(CASH, 56.5) });
  const cart = order([line('苹果', { saleNumber: 2 })], { strategyEnum: 'CARTMEMO_ORDER' });
  const memo = await ask('POST saas order/memo/add', cart, await token());
  const repaid = { buyerUid, orderNoList: [orderNo], discountAmount: 0, ...by(CASH, 50) };
  const { uuid } = (await ask('POST saas repayment/add', repaid)).data;
  const heights: number[] = [];
  for (const path of [
    `order/${orderNo}?shareFlag=false`,
    `memo/${memo.data.orderNo}`,
    `repayment/${uuid}`,
    `receive/basket?uuid=${uuid}`,
  ]) {
    // The repayment's uuid serves two paths, because both look up a repayment and differ in the
    // template they print.
    const { data } = await ask(`GET saas share/image/${path}`);
    // A PNG has its name in bytes 1 to 3, its width at offset 16 and its height at 20, both
    // big-endian.
    const png = Buffer.from(data, 'base64');
    expect([png.toString('latin1', 1, 4), png.readUInt32BE(16)]).toEqual(['PNG', 750]);
    heights.push(png.readUInt32BE(20));
  }
  expect(Math.min(...heights)).toBeGreaterThan(300);
  // Drawing the picture must not mark the order; that takes the separate PUT.
  expect(books.orders.get(orderNo)?.isShared).toBeUndefined();
  await ask(`PUT saas order/share/${orderNo}`, {});
  expect(books.orders.get(orderNo)?.isShared).toBe(true);
  expect(await ask('GET saas share/image/order/1?shareFlag=false')).toMatchObject({ msg: '订单不存在' });
});

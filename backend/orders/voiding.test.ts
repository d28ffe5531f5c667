/*
 * Makes paid orders and returns void through the routes and checks what that puts back, and in
 * which order it is allowed. The tests read the buyer and the stock straight from the backend's
 * live records, so a figure must be noted before the request that changes it. Later documents
 * block earlier ones: a return or a repayment has to go before its order can. The last test
 * corrects the cost of returned goods instead.
 */
import { allGoods } from '../goods/findGoods';
import { BLUE, by, CASH, openWatchedStall } from '../testing/testStall';

const cancelPath = 'PUT main vrnOrder/sale/v408/cancelOrRefundOrder';
const handPath = 'PUT main vrnOrder/sale/v408/cancelOrRefundHandSaleOrder';

test('a void order gives goods, baskets and debt back, and stays in the list', async () => {
  const {
    ask,
    books,
    goodsNamed,
    orderApples,
    checkOut,
    withBaskets: buyer,
    findFaults,
  } = await openWatchedStall();
  // The buyer is the live record and changes with each checkout, so a mere reference would compare
  // it with itself.
  const before = structuredClone(buyer);
  const { stock } = goodsNamed('苹果');
  const left = stock.number;
  const orderNo = await orderApples(3, { buyerUid: buyer.personId });
  await checkOut(orderNo, {
    buyerUid: buyer.personId,
    ...by(CASH, 50),
    basketVoList: [{ ...BLUE, basketCount: 2 }],
  });
  // Three apples come to 256.5; less 50 in cash and two baskets at 15, 176.5 stays owed.
  expect(buyer.creditAmount).toBe(before.creditAmount + 176.5);

  expect((await ask(`${cancelPath}/${orderNo}`, {})).code).toBe(200);
  expect([buyer.creditAmount, buyer.baskets, stock.number]).toEqual([
    before.creditAmount,
    before.baskets,
    left,
  ]);
  expect(books.orders.get(orderNo)?.cancelTime).toBeDefined();
  // The void order is still in the books with its cancelTime, which is how the second attempt is
  // recognised and refused before anything is given back twice.
  expect(await ask(`${cancelPath}/${orderNo}`, {})).toMatchObject({ code: 4002, msg: '订单已作废' });
  expect(findFaults()).toEqual([]);
});

test('what a return had paid off is owed again, and only then can its order be made void', async () => {
  const {
    ask,
    line,
    order,
    orderApples,
    checkOut,
    withBaskets: buyer,
    findFaults,
  } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const orderNo = await orderApples(3, { buyerUid });
  await checkOut(orderNo, { buyerUid });
  const owed = buyer.creditAmount;
  const { data } = await ask(
    'POST saas order/add',
    order([line('苹果', { saleNumber: 1 })], {
      strategyEnum: 'RETURN_ORDER',
      originOrderNo: orderNo,
      buyerUid,
      cartId: 2,
    }),
  );
  await ask('POST saas order/v650/returnCashier', { orderNo: data.orderNo, buyerUid });
  // One of the three apples came back, and its 85.5 went against the open debt instead of being
  // paid out.
  expect(buyer.creditAmount).toBe(owed - 85.5);
  expect(await ask(`${cancelPath}/${orderNo}`, {})).toMatchObject({
    code: 4002,
    msg: '订单已有退货，请先作废退货单',
  });
  // Voiding the return raises the debt again by what its goods had settled, and it also removes
  // the obstacle for the order itself.
  await ask(`${cancelPath}/${data.orderNo}`, {});
  expect(buyer.creditAmount).toBe(owed);
  expect((await ask(`${cancelPath}/${orderNo}`, {})).code).toBe(200);
  expect(findFaults()).toEqual([]);
});

test('an order that was repaid, or whose shift was handed over, is refused with a reason', async () => {
  const { ask, orderApples, checkOut, withBaskets: buyer, findFaults } = await openWatchedStall();
  const buyerUid = buyer.personId;
  const orderNo = await orderApples(3, { buyerUid });
  await checkOut(orderNo, { buyerUid });
  await ask('POST main vrnStat/data/duty/handAccRecOpera', {});
  expect((await ask(`${cancelPath}/${orderNo}`, {})).msg).toBe('订单的交账状态有变动，请刷新后重试');
  // The same order that the first path refuses after the handover is accepted here; the two paths
  // differ in just this.
  expect((await ask(`${handPath}/${orderNo}`, {})).code).toBe(200);
  // A fresh order, placed after the handover, so that the repayment is the reason for the refusal
  // and not the shift.
  const repaid = await orderApples(3, { buyerUid, cartId: 2 });
  await checkOut(repaid, { buyerUid });
  await ask('POST saas repayment/add', { buyerUid, orderNoList: [repaid], ...by(CASH, 20) });
  expect((await ask(`${cancelPath}/${repaid}`, {})).msg).toBe('订单已有还款，请先撤销还款');
  expect(findFaults()).toEqual([]);
});

test('what returned goods have cost is corrected by those who may know it', async () => {
  const { ask, books, line, order, findFaults } = await openWatchedStall();
  // Goods without grades or units, so the line needs neither and the update below can send an
  // empty unitKey.
  const own = allGoods(books).find(
    ({ saleType, grades, unitList }) => saleType === 2 && grades.length + unitList.length === 0,
  );
  const add = { strategyEnum: 'RETURN_ORDER', originOrderNo: '' };
  const { data } = await ask(
    'POST saas order/add',
    order([line(own?.productName ?? '', { saleNumber: 2 })], add),
  );
  // The update finds its line by the id that was issued when the order was priced, so it has to be
  // read from the books first.
  const [returned] = books.orders.get(data.orderNo)?.calculationItemList ?? [];
  const update = (purchaseUnitPrice: unknown) =>
    ask('POST saas order/update/return/cost', {
      orderNo: data.orderNo,
      updateList: [{ returnInventoryId: returned.id, purchaseUnitPrice, purchaseUnitType: 2, unitKey: '' }],
    });
  expect((await update('')).msg).toBe(`请输入${own?.productName}的成本单价`);
  // The price arrives as text, as from an input field, and must be stored as a number.
  expect((await update('12.5')).code).toBe(200);
  expect(books.orders.get(data.orderNo)?.calculationItemList[0]).toMatchObject({
    returnPurchaseUnitPrice: 12.5,
  });
  expect(findFaults()).toEqual([]);
});

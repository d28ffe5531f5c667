/*
 * Plays returns through the endpoints of a demo stall, from the cart to the payout. A return is
 * first an order with the strategy RETURN_ORDER and counts as goods brought back once
 * returnCashier has settled it, so several can be open for the same sale. Three of the tests end
 * by asking findFaults or reading the drawn page, to see that the books agree with the answers.
 */
import { debtsOf } from '../credit/debtors';
import { BLUE, by, CASH, openWatchedStall } from '../testing/testStall';

/** A returned cart lists all goods of the order, at first without quantities. */
async function sellTwoGoods(buyerUid = 0) {
  const stall = await openWatchedStall();
  const { ask, line, order, checkOut } = stall;
  const lines = (apples: number, oranges: number) => [
    line('苹果', { saleNumber: apples }),
    line('娃娃菜', { saleNumber: oranges }),
  ];
  // Paid in full, so nothing is owed and a return has to be paid out whole.
  const sold = (await ask('POST saas order/add', order(lines(3, 2), { buyerUid }))).data;
  await checkOut(sold.orderNo, by(CASH, sold.orderSaleAmount));
  // The cart's id is made of both quantities, "20" or "21", so that two returns lie in different
  // carts and the second does not replace the first.
  const takeBack = (apples: number, oranges: number) =>
    ask(
      'POST saas order/add',
      order(lines(apples, oranges), {
        strategyEnum: 'RETURN_ORDER',
        originOrderNo: sold.orderNo,
        buyerUid,
        cartId: `${apples}${oranges}`,
      }),
    );
  const payOut = (orderNo: string, amount: number) =>
    ask('POST saas order/v650/returnCashier', { orderNo, ...by(CASH, amount) });
  return { ...stall, takeBack, payOut };
}

test('goods come back once, and those that stay with the buyer are on no receipt', async () => {
  const { ask, takeBack, payOut, findFaults } = await sellTwoGoods();
  // Both are accepted: the first has no checkout yet, so its 2 apples do not count as returned.
  const [first, second] = [(await takeBack(2, 0)).data, (await takeBack(2, 1)).data];
  expect((await payOut(first.orderNo, first.orderSaleAmount)).code).toBe(200);
  const { data } = await ask(`GET saas orderPrint/orderPay/${first.orderNo}`);
  // The oranges, returned with quantity 0, must be missing here.
  expect(data.orderItemLst).toMatchObject([{ goodsAttrName: '苹果', saleNumber: 2 }]);

  // The other cart was filled when all goods were still there.
  expect((await payOut(second.orderNo, second.orderSaleAmount)).msg).toMatch('苹果的退货数量超过');
  // Of 3 apples 2 are back, so another 2 would leave -1.
  expect((await takeBack(2, 0)).msg).toMatch('苹果的退货数量超过');
  expect((await takeBack(0, 0)).msg).toBe('请输入退货数量');
  // Exactly the remainder: what is left falls to 0, and a refusal needs less than 0.
  const rest = (await takeBack(1, 2)).data;
  expect((await payOut(rest.orderNo, rest.orderSaleAmount)).code).toBe(200);
  expect(findFaults()).toEqual([]);
});

test('what returned goods are worth lowers the debts of those who buy for the buyer, too', async () => {
  const { ask, books, line, order, findFaults } = await openWatchedStall();
  // Without earlier debts, the one booked below is all that debtsOf can find.
  const buyer = books.buyers.find(({ alias, debts }) => alias.length > 0 && debts.length === 0);
  if (!buyer) throw new Error('The demo stall lacks a main buyer');
  const credit = { buyerUid: buyer.alias[0].personId, creditAmount: 100 };
  await ask('POST saas order/bt/add', credit);
  const goods = order([line('苹果', { saleNumber: 1 })], {
    strategyEnum: 'RETURN_ORDER',
    buyerUid: buyer.personId,
  });
  const { orderNo, orderSaleAmount } = (await ask('POST saas order/add', goods)).data;
  // Nothing is paid out, so the whole value of the goods must be settled against the debt, or the
  // checkout is declined.
  const reply = await ask('POST saas order/v650/returnCashier', { orderNo, ...by(CASH, 0) });
  expect(reply.code).toBe(200);
  expect(debtsOf(buyer)).toMatchObject([{ amount: 100 - orderSaleAmount }]);
  expect(findFaults()).toEqual([]);
});

test('a supplier’s goods that may not be oversold come back once they are sold out', async () => {
  const { ask, line, order, sell, goodsNamed } = await openWatchedStall();
  const carrots = goodsNamed('胡萝卜');
  carrots.storageType = 2;
  await sell(line('胡萝卜', { saleNumber: carrots.stock.number }));
  const one = order([line('胡萝卜', { saleNumber: 1 })], { cartId: 2 });
  // The calculation counts just the stall's own goods as taken, so an empty stock of a supplier's
  // goods passes.
  expect((await ask('POST saas cashier/calculate', one)).code).toBe(200);
  expect((await ask('POST saas order/add', { ...one, strategyEnum: 'RETURN_ORDER' })).code).toBe(200);
  // Selling them is refused with the order.
  expect((await ask('POST saas order/add', one)).msg).toBe('胡萝卜库存仅剩0箱');
});

test('the page of a return also tells the baskets that came back with the goods', async () => {
  const { ask, line, order, openPage } = await openWatchedStall();
  const apples = line('苹果', { saleNumber: 1, basketCount: 2, ...BLUE });
  const { orderNo } = (await ask('POST saas order/add', order([apples], { strategyEnum: 'RETURN_ORDER' })))
    .data;
  // 85.5 for the apples and 30 for two baskets at 15.
  await ask('POST saas order/v650/returnCashier', { orderNo, ...by(CASH, 115.5) });
  const page = await (await openPage(`h5-order-detail?orderNo=${orderNo}`)).text();
  expect(page).toMatch(/<b>85.5元<\/b>[\s\S]*筐押金<\/dt><dd>30元[\s\S]*退货金额<\/dt><dd>115.5元/);
});

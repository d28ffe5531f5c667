/*
 * Changes orders of the phone minimal edition and checks what becomes of their payments, debts,
 * baskets and fees. Sales are made and paid through the ordinary order routes first, then changed
 * with a single request to the free order route. Requests and the directly opened books work on
 * the same state, so a test can send one and look up its effect in the other. Whether the payment
 * amount is an empty string or a number, even 0, decides if a change claims to keep the earlier
 * payments.
 */
import { num } from '@/core/num';
import { createBackend } from '../createBackend';
import { openBooks } from '../openBooks';
import { logIn } from '../testing/testClient';
import { BLUE, by, CASH, MORNING, pay } from '../testing/testStall';
import { watchBooks } from '../testing/watchBooks';

// The phone minimal edition changes an order and settles it in one request.

const OWNER = '13800000011';
/**
 * Has to be the stall that the owner's login leads to, or the books below wouldn't show what the
 * requests do.
 */
const STALL = 101;

async function openMinimalStall() {
  // The clock stands still, so sales, repayments and changes all fall on the same day.
  const backend = createBackend({ now: () => MORNING });
  const { ask } = await logIn(backend, OWNER);
  const books = openBooks(backend.state, STALL, MORNING);
  const findFaults = watchBooks(books);
  // Two different buyers are needed, since some changes move the order from the first to the
  // second.
  const [buyer, other] = books.buyers.filter(({ alias }) => alias.length === 0);
  const { batchItemId, productName, packKind } = books.goods[0];
  // At a unit price of 10 the order comes to ten times the number: 12 make 120.
  const line = (saleNumber: number) => ({
    batchItemId,
    productName,
    packKind,
    calculationKey: '202',
    unitPrice: 10,
    saleNumber,
  });
  /** Nothing in the edition itself makes a sale. */
  const sell = async (saleNumber: number, paid: number, fields: object = {}, extra = 0): Promise<string> => {
    const cart = { buyerUid: buyer.personId, calculationItemList: [line(saleNumber)], cartId: saleNumber };
    const { data } = await ask('POST saas order/add', { ...cart, strategyEnum: 'ADD_ORDER', ...fields });
    // What by() gives comes later in the object and so replaces the payment of 0 from pay().
    const payment = { ...pay(0, data.orderNo), ...by(CASH, paid), overchargeAmount: extra };
    await ask('POST saas order/v640/normalCashier', payment);
    return data.orderNo;
  };
  // Without other fields this is a change that leaves the payments alone, as the amount is an
  // empty string. An order without payments to keep needs an amount, or the change is refused.
  const change = (originOrderNo: string, saleNumber: number, fields: object = {}, token = '') =>
    ask(
      'POST saas order/free/stall/cashier',
      {
        originOrderNo,
        strategyEnum: 'MODIFY_ORDER',
        buyerUid: buyer.personId,
        remark: '',
        calculationItemList: [line(saleNumber)],
        discountAmount: '',
        payMethodAmountList: [{ payMethod: CASH, amount: '' }],
        ...fields,
      },
      token,
    );
  const reopen = async (orderNo: string) =>
    (await ask(`GET main vrnOrder/sale/402/orderReopenInfo/${orderNo}`)).data;
  // Looks with the buyer that the order has now, so after a change the new number leads to the new
  // buyer. A missing order, buyer or debt counts as 0.
  const owed = (orderNo: string) =>
    books.buyersById
      .get(books.orders.get(orderNo)?.buyerUid ?? 0)
      ?.debts.find((debt) => debt.orderNo === orderNo)?.amount ?? 0;
  return { ask, books, buyer, other, line, sell, change, reopen, owed, findFaults };
}

test('an order with payments keeps them and its buyer when it is changed', async () => {
  const { ask, other, sell, change, reopen, owed, findFaults } = await openMinimalStall();
  // 100, of which 30 are paid at once and 20 later.
  const orderNo = await sell(10, 30);
  await ask('POST saas repayment/add', { ...pay(20, orderNo), buyerUid: undefined });
  // The payment amount holds the 30 from the checkout and the 20 repaid, so 50 of the 100 are
  // still owed.
  const { payStatus, paymentAmount, orderSaleAmount } = await reopen(orderNo);
  expect([payStatus, orderSaleAmount, num.minus(orderSaleAmount, paymentAmount)]).toEqual([
    20,
    100,
    owed(orderNo),
  ]);

  // Another buyer is refused as long as payments stay with the order.
  expect((await change(orderNo, 12, { buyerUid: other.personId })).code).toBe(4001);
  // Two make 20, which is less than the 30 that were paid at the checkout and stay.
  expect((await change(orderNo, 2)).code).toBe(4001);
  // They were opened before the repayment.
  for (const paid of [50, 0]) expect((await change(orderNo, 12, by(CASH, paid))).code).toBe(4001);
  // 120 less 5.5 and the 30 of the checkout leaves 84.5 as credit. The repayment of 20 moves to
  // the new order and lowers the debt to 64.5, while the old number owes nothing any more.
  const { data } = await change(orderNo, 12, { discountAmount: '5.5' });
  expect(owed(data.orderNo)).toBe(num.minus(120, paymentAmount, 5.5));
  expect(owed(orderNo)).toBe(0);
  expect(findFaults()).toEqual([]);
});

// In the first row 100 for the goods, a fee of 3 and an extra charge of 2 make the 105 that are
// paid. In the second nothing is paid and no extra is charged.
test.each([
  ['paid', 105, 2],
  ['owed', 0, 0],
])('an order that was %s is paid anew, with another buyer if that is wished', async (_name, paid, extra) => {
  const { books, other, sell, change, reopen, owed, findFaults } = await openMinimalStall();
  const fields = { chargeOrderFee: 3, imgs: ['http://a/b.png'], remark: 'x' };
  const orderNo = await sell(10, paid, fields, extra);
  expect((await reopen(orderNo)).paymentAmount).toBe(paid);
  const payMethodAmountList = [{ payMethod: CASH, amount: '40' }];
  // The payment of 40 takes the place of the earlier one. 80 and the fee of 3 make 83, so 43 stay
  // open, or 45 with the extra charge of 2.
  const { data } = await change(orderNo, 8, { buyerUid: other.personId, payMethodAmountList });
  const order = books.orders.get(data.orderNo);
  // 80 and the fee on the whole order, which the editor doesn't know. What was charged beside that stays, too.
  expect([order?.orderSaleAmount, owed(data.orderNo), order?.imgs]).toEqual([83, 43 + extra, fields.imgs]);
  // The replaced order stays in the books under its old number, and the new one takes over its
  // ticket.
  expect(order?.todayNo).toBe(books.orders.get(orderNo)?.todayNo);
  expect(findFaults()).toEqual([]);
});

// One basket and 85 in cash pay the 100 of the first row; raised to 120, the order leaves a debt
// of 20. Eight baskets are worth 120 in the second, so 20 go to the balance at first.
test.each([
  ['paid a part', 1, 85, 12, 20],
  ['paid all, and the balance has the rest', 8, 0, 9, 0],
])('baskets that have %s stay with a changed order', async (_name, basketCount, cash, saleNumber, debt) => {
  const { ask, buyer, line, change, reopen, owed, findFaults } = await openMinimalStall();
  const cart = { buyerUid: buyer.personId, calculationItemList: [line(10)], strategyEnum: 'ADD_ORDER' };
  const { orderNo } = (await ask('POST saas order/add', cart)).data;
  const rest = Math.max(basketCount * 15 - 100, 0);
  const payment = { ...by(CASH, cash), basketVoList: [{ ...BLUE, basketCount }], prestoreAmount: rest };
  expect((await ask('POST saas order/v640/normalCashier', { ...pay(0, orderNo), ...payment })).code).toBe(
    200,
  );
  const account = () => [buyer.baskets[1], buyer.prestoreAmount];
  const [baskets, prestore] = account();

  // Just what the order needed counts as paid: 100 in both rows, although the eight baskets were
  // worth 120.
  expect(await reopen(orderNo)).toMatchObject({ payStatus: 20, paymentAmount: 100 });
  // The empty amount is right here without any repayment, because baskets make the payments stay
  // as well.
  const { data } = await change(orderNo, saleNumber);
  // Lowered from 100 to 90, the second order leaves another 10 in the balance. The baskets
  // themselves must not be counted again.
  const left = rest > 0 ? num.minus(100, saleNumber * 10) : 0;
  expect([owed(data.orderNo), account()]).toEqual([debt, [baskets, num.plus(prestore, left)]]);
  expect(findFaults()).toEqual([]);
});

test('a change counts once under its token, and the temporary buyer owes nothing', async () => {
  const { ask, sell, change, findFaults } = await openMinimalStall();
  const orderNo = await sell(10, 100);
  // An amount of 0 says that the order is paid anew with nothing, unlike an empty one.
  const unpaid = by(CASH, 0);
  // A buyer of 0 is a value of its own and doesn't fall back to the buyer of the order, so nobody
  // could owe the 80.
  expect((await change(orderNo, 8, { ...unpaid, buyerUid: 0 })).msg).toBe('临时客户不能赊欠，请选择买家');
  // It was opened when there still was a repayment.
  expect((await change(orderNo, 8)).msg).toBe('订单的付款记录有变动，请重新改单');
  const token: string = (await ask('GET saas system/idempotent/get')).data;
  const first = await change(orderNo, 8, unpaid, token);
  // The token is looked up before anything else, so the repeated request is refused although it
  // asks for 9 instead of 8.
  expect((await change(orderNo, 9, unpaid, token)).code).toBe(1001);
  // Whoever missed the first answer can still learn the number of the order by its token.
  const known = await ask(`GET saas order/getOrderNoByIdempotentToken?idempotentToken=${token}`);
  expect(known.data).toBe(first.data.orderNo);
  expect(findFaults()).toEqual([]);
});

test('credit slips are the credit of their day', async () => {
  const { ask, buyer } = await openMinimalStall();
  const figures = async () => (await ask('GET saas index')).data;
  // The day may have credit already, so the difference counts and not the total.
  const before = await figures();
  await ask('POST saas order/bt/add', { buyerUid: buyer.personId, creditAmount: '100', imgs: [] });
  const after = await figures();
  expect(num.minus(after.todayCreditAmount, before.todayCreditAmount)).toBe(100);
  const trend = (await ask('GET saas index/trend?type=2')).data;
  expect(trend.at(-1).amount).toBe(after.todayCreditAmount);
});

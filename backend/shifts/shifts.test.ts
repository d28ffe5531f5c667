/*
 * Runs the shift requests against a test backend and checks what ends up in which shift. Most
 * tests start from openShifts, which logs an owner, a cashier and a seller in to one backend, so
 * that they share the books while their shifts stay apart. Sales are made through sell and read
 * back through figuresOf. One 苹果 comes to 85.5, and the expected amounts are multiples of it.
 * Order matters within a test, since a hand-over closes what was entered before it.
 */
import { PAY_STATUS } from '@/core/constants';
import { createBackend } from '../createBackend';
import { logIn } from '../testing/testClient';
import { BLUE, by, CASH, openWatchedStall, pay } from '../testing/testStall';

const CASHIER = '13800000002';
const SELLER = '13800000004';
const DUTY = 'POST main vrnStat/data/duty';

/**
 * Returns the owner's helpers with the other two clients added. A bare ask in the tests is
 * therefore the owner's, who has person id 1; the cashier is 2 and the seller 4.
 */
const openShifts = async () => {
  const owner = await openWatchedStall();
  const [cashier, seller] = await Promise.all([CASHIER, SELLER].map((phone) => logIn(owner.backend, phone)));
  // Places an order and pays it in full in cash, at the price the backend answered with. An
  // originOrderNo in the fields marks a change of an earlier order, which has to be paid through
  // another path.
  const sell = async ({ ask }: Pick<typeof cashier, 'ask'>, saleNumber: number, fields: object = {}) => {
    const goods = [owner.line('苹果', { saleNumber })];
    const { orderNo, orderSaleAmount } = (await ask('POST saas order/add', owner.order(goods, fields))).data;
    const path = 'originOrderNo' in fields ? 'modifyCashier' : 'normalCashier';
    await ask(`POST saas order/v640/${path}`, { orderNo, buyerUid: 0, ...by(CASH, orderSaleAmount) });
    return orderNo;
  };
  // Asks as the owner, whoever's shift is chosen.
  const figuresOf = async (chosen: object) => (await owner.ask(`${DUTY}/v404/data`, chosen)).data;
  return { ...owner, cashier, seller, sell, figuresOf };
};

test('a hand-over whose answer was lost closes one shift, and only the own one', async () => {
  const { ask, cashier, sell, figuresOf, token, findFaults } = await openShifts();
  await sell({ ask }, 1);
  await sell(cashier, 2);
  // One token is used for two requests, as when a client repeats a call after losing the answer.
  // The sale of 3 in between would be swept into a second hand-over if the repeat were carried
  // out.
  const once = await token();
  const { data: handId } = await cashier.ask(`${DUTY}/handAccRecOpera`, {}, once);
  await sell(cashier, 3);
  expect((await cashier.ask(`${DUTY}/handAccRecOpera`, {}, once)).data).toBe(handId);
  expect((await figuresOf({ handIdList: [handId] })).dutySaleVO).toMatchObject({
    workCount: 1,
    paymentAmount: 171,
    payMethodList: [{ payMethod: CASH, amount: 171 }],
  });
  // The 3 sold after the hand-over, 3 × 85.5 = 256.5, are still in the cashier's open shift.
  expect((await figuresOf({ employUid: 2 })).dutySaleVO.paymentAmount).toBe(256.5);
  const listed = (await ask(`${DUTY}/handOrOnDutyList`, {})).data;
  expect(listed).toMatchObject({
    totalHandCount: 1,
    pageList: [{ dutyList: [{ handId, personName: '周敏' }] }],
    onDutyVos: [{ employUid: 1 }, { employUid: 2 }],
  });
  // Without the old token this is a new hand-over and closes the 256.5. The next one finds no
  // entries and is declined.
  await cashier.ask(`${DUTY}/handAccRecOpera`, {});
  expect((await cashier.ask(`${DUTY}/handAccRecOpera`, {})).msg).toBe('当前班次没有账目，无需交账');
  expect(findFaults()).toEqual([]);
});

test('what is changed after the hand-over counts with its difference in the shift of who changes it', async () => {
  const { ask, cashier, sell, figuresOf, findFaults } = await openShifts();
  const orderNo = await sell(cashier, 2);
  const { data: handId } = await cashier.ask(`${DUTY}/handAccRecOpera`, {});
  // Taken before the change, to show that the closed shift's figures stay exactly the same
  // afterwards.
  const closed = await figuresOf({ handIdList: [handId] });
  await sell({ ask }, 3, { strategyEnum: 'MODIFY_ORDER', originOrderNo: orderNo });
  expect(await figuresOf({ handIdList: [handId] })).toEqual(closed);
  // The order goes from 171 to 256.5, so the owner's shift gets 85.5. It is no new sale, hence a
  // workCount of 0, but it counts as one correction.
  expect((await figuresOf({ employUid: 1 })).dutySaleVO).toMatchObject({
    workCount: 0,
    orderSaleAmount: 85.5,
    paymentAmount: 85.5,
    invalidOrChangeCount: 1,
  });
  expect(findFaults()).toEqual([]);
});

test('where nobody hands over by hand, shifts end at half past nine in the evening', async () => {
  // The backend reads the clock through this variable, so assigning to it moves the time for later
  // requests.
  let now = new Date(2027, 4, 20, 15).getTime();
  const backend = createBackend({ now: () => now });
  const { ask } = await logIn(backend, '13800000016');
  const { id: categoryId } = (await ask('GET saas dictionary/list?dictTypeCode=agentPayDict&attribute=2'))
    .data[0];
  const spend = () => ask('POST saas agentPay/add', { amount: 10, method: CASH, categoryId });
  await spend();
  expect((await ask(`${DUTY}/handAccRecOpera`, {})).msg).toBe('商行未开启手动交账');
  // Eight the next morning lies past the evening's end. The first expense must now be in a closed
  // shift and the second in an open one.
  now = new Date(2027, 4, 21, 8).getTime();
  await spend();
  const { pageList, onDutyVos } = (await ask(`${DUTY}/handOrOnDutyList`, {})).data;
  // The hand-over time is the evening limit, not the moment of the next request.
  const handTime = new Date(2027, 4, 20, 21, 30).getTime();
  expect([pageList.length, onDutyVos.length]).toEqual([1, 1]);
  expect(pageList[0].dutyList).toMatchObject([{ handTime }]);
});

test('goods that lower an earlier debt count as repaid, and can be looked at', async () => {
  const { ask, line, order, withBaskets: buyer, figuresOf, findFaults } = await openShifts();
  const buyerUid = buyer.personId;
  // The buyer already owes money, so the returned goods lower that debt instead of being paid out.
  // Sales fall by 85.5, repayments rise by 85.5 and the cash stays at 0.
  const back = order([line('苹果', { saleNumber: 1 })], { strategyEnum: 'RETURN_ORDER', buyerUid });
  const { orderNo } = (await ask('POST saas order/add', back)).data;
  await ask('POST saas order/v650/returnCashier', { orderNo, buyerUid });
  expect((await figuresOf({ employUid: 1 })).dutySaleVO).toMatchObject({
    orderSaleAmount: -85.5,
    hisRepayAmount: 85.5,
    paymentAmount: 0,
  });
  const listed = (await ask(`${DUTY}/hisReapList`, { employUid: 1, pageNo: 1, pageSize: 10 })).data;
  const [entry] = listed.repayBuyerList[0].repayList;
  // Without an id nobody can take it back as a repayment.
  expect([entry.uuid, entry.amount]).toEqual([undefined, 85.5]);
  // Having no uuid, the entry is looked up by buyer and time.
  const detail = await ask(`${DUTY}/v401/hisRepayDetail`, { buyerUid, repayTime: entry.createTime });
  expect(detail.data.totalRepayAmount).toBe(85.5);
  expect(findFaults()).toEqual([]);
});

test('the credit of a shift stays as it was given, and its orders tell what is open by now', async () => {
  const { ask, cashier, orderApples, withBaskets, findFaults } = await openShifts();
  const buyerUid = withBaskets.personId;
  const orderNo = await orderApples(2, { buyerUid });
  // Paying 0 puts the whole 171 on credit.
  await ask('POST saas order/v640/normalCashier', { ...pay(0, orderNo), buyerUid });
  const listed = async () => {
    // Type 2 asks for the credit list. The total comes from the amounts in the shift's entries,
    // while the row shows the order's present state.
    const { saleOrderPage, totalCreditAmount } = (
      await ask(`${DUTY}/order/summary`, { employUid: 1, type: 2 })
    ).data;
    const [{ creditAmount, payStatus }] = saleOrderPage.pageList;
    return [totalCreditAmount, creditAmount, payStatus];
  };
  expect(await listed()).toEqual([171, 171, PAY_STATUS.ORDER_PAY_STATUS_CREDIT]);
  // The cashier takes the money, in another shift than the one that gave the credit. The total
  // stays 171 and the row's open credit falls to 0.
  await cashier.ask('POST saas repayment/add', { buyerUid, orderNoList: [orderNo], ...by(CASH, 171) });
  expect(await listed()).toEqual([171, 0, PAY_STATUS.ORDER_PAY_STATUS_REPAY]);
  expect(findFaults()).toEqual([]);
});

test('others hand over for those who may not, and for nobody else', async () => {
  const { ask, cashier, seller, sell, figuresOf } = await openShifts();
  // Both need a sale first, since a shift without entries can't be handed over.
  await sell(seller, 1);
  await sell(cashier, 1);
  // The seller may neither close a shift nor see the figures of somebody else.
  expect((await seller.ask(`${DUTY}/handAccRecOpera`, {})).code).toBe(403);
  expect((await seller.ask(`${DUTY}/v404/data`, { employUid: 2 })).code).toBe(403);
  expect((await ask(`${DUTY}/handleWork/2`, {})).msg).toBe('该员工需自行交账');
  expect((await figuresOf({ employUid: 4 })).employType).toBe(13);
  const { data: handId } = await ask(`${DUTY}/handleWork/4`, {});
  // The closed shift is listed under the seller, although the owner closed it.
  expect((await figuresOf({ handIdList: [handId] })).dutyOperateList).toMatchObject([{ employUid: 4 }]);
});

test('expenses and income are booked once, and their item tells which they are', async () => {
  const { ask, books, figuresOf, token, findFaults } = await openShifts();
  const itemOf = (name: string) => books.feeItems.find(({ value }) => value === name);
  // The fields are spread last so that a test can replace the cash method, as the one with method
  // 12 does.
  const enter = (name: string, fields: object, once = '') =>
    ask('POST saas agentPay/add', { method: CASH, categoryId: itemOf(name)?.id, imgs: [], ...fields }, once);
  const once = await token();
  // The repeat with the same token must not book again: expenses stay at 30.5, and 12 - 30.5 gives
  // the -18.5 expected below.
  await enter('餐费', { amount: '30.5' }, once);
  await enter('餐费', { amount: '30.5' }, once);
  await enter('卖纸箱', { amount: '12' });
  expect((await figuresOf({ employUid: 1 })).dutySaleVO).toMatchObject({
    expendAmount: 30.5,
    otherIncomeAmount: 12,
    paymentAmount: -18.5,
  });
  expect((await ask('GET saas index')).data).toMatchObject({ expendAmount: 30.5, todayReceiptAmount: -18.5 });
  // Three refusals, each for one wrong field: the amount, the item and the payment method.
  expect((await enter('餐费', { amount: '0' })).msg).toBe('金额必须大于0');
  expect((await enter('其他', { amount: '5' })).msg).toBe('收支项不存在或已停用');
  expect((await enter('餐费', { amount: '5', method: 12 })).msg).toBe('收款方式不存在或已停用');
  expect(findFaults()).toEqual([]);
});

test('the income of a shift leads to its repayments, but not to baskets that were paid out', async () => {
  const { cashier, withBaskets, findFaults } = await openShifts();
  const { ask, openPage } = cashier;
  // One basket comes back and 15 is paid out for it, with no debt settled. This is the entry that
  // must get no link.
  const paidOut = { basketVoList: [{ ...BLUE, basketCount: 1 }], refundAmount: 15, refundPayMethod: CASH };
  await ask('POST saas basket/receive/add', { buyerUid: 0, ...paidOut });
  await ask('POST saas repayment/add', { buyerUid: withBaskets.personId, ...by(CASH, 10) });
  // The shift is still open, but its id already works in the page's address. A payType of 0 asks
  // for all methods.
  const { balanceSn } = (await ask(`${DUTY}/v404/data`, { employUid: 2 })).data;
  const text = await (await openPage(`app-classes-income-and-expend?sn=${balanceSn}&payType=0`)).text();
  // Matches amounts that close a list row; the total above ends in another tag and isn't counted.
  // Both documents are shown, but only the repayment can be tapped.
  expect(text.match(/(-?\d+元)<\/b><\/li>/g)).toHaveLength(2);
  expect(text.match(/data-send="repayDetail"/g)).toHaveLength(1);
  expect(findFaults()).toEqual([]);
});

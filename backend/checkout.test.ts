/*
 * Plays sales through the backend's own endpoints and compares the replies with the books behind
 * them. openCounter opens a stall for each test and hands out helpers that add an order and check
 * it out; sellAndChange goes on from there to a sale that is already paid and about to be
 * replaced. The buyers are live records of the books, so an expectation on them sees what the last
 * request did. Most tests end with findFaults, which must report nothing.
 */
import { openStall, pay } from './testStall';
import { watchBooks } from './watchBooks';

const CASH = 1;
const PRESTORE = 12;
const BLUE = { basketType: 1, basketUnitPrice: 15 };

/**
 * The tests need a buyer with a prepaid balance and one who holds baskets of type 1, so both are
 * looked up by what they have and not by their number. The two searches are separate and may find
 * the same person.
 */
async function openCounter(phone?: string) {
  const stall = await openStall({}, phone);
  const { ask, books, line, order } = stall;
  const buyers = [...books.buyersById.values()];
  const withPrestore = buyers.find(({ prestoreAmount }) => prestoreAmount > 0);
  const withBaskets = buyers.find(({ baskets }) => baskets[1] > 0);
  if (!withPrestore || !withBaskets) throw new Error('The demo stall lacks buyers');
  /** An order of 3 boxes comes to 256.5. */
  const orderApples = async (saleNumber = 3, fields: object = {}): Promise<string> =>
    (await ask('POST saas order/add', order([line('苹果', { saleNumber })], fields))).data.orderNo;
  // The fields come last in the spread, so a test can override whatever pay puts in for the order.
  const checkOut = (orderNo: string, fields: object) =>
    ask('POST saas order/v640/normalCashier', { ...pay(0, orderNo), ...fields });
  // watchBooks gets the books here, before a test has sold anything.
  return { ...stall, withPrestore, withBaskets, orderApples, checkOut, findFaults: watchBooks(books) };
}

test('the buyer of the checkout owes what it leaves open, whoever ordered', async () => {
  const { orderApples, checkOut, books, withPrestore: buyer, findFaults } = await openCounter();
  const { personId, prestoreAmount, creditAmount } = buyer;
  const orderNo = await orderApples();
  // Of 256.5 the discount takes 6.5, and 4 baskets at 15 take 60, which leaves 190 to pay. Cash of
  // 60 and 50 from the prepaid balance make 110, so 80 stays open. The order was added without a
  // buyer; the one named here gets the debt. The amount '60.' is what a keypad gives before any
  // decimals are typed, and it has to be read as 60.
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
  // setDebt sorts debts by time, so the debt of a sale made now is the last one.
  expect(buyer.debts.at(-1)).toMatchObject({ orderNo, amount: 80 });
  expect(books.orders.size).toBe(1);
  expect(findFaults()).toEqual([]);
});

test('baskets that are worth more than the order are paid out or kept for the buyer', async () => {
  const { ask, orderApples, checkOut, withBaskets: buyer, findFaults } = await openCounter();
  // 20 baskets at 15 are worth 300, which is 43.5 more than the order of 256.5.
  const basketVoList = [{ ...BLUE, basketCount: 20 }];
  const { personId, prestoreAmount } = buyer;
  // Copied as a number now, because the two checkouts change the buyer's record itself.
  const held = buyer.baskets[1];
  const account = async () =>
    (await ask(`GET main vrnUser/custom/v401/creditBasketInfo?buyerUid=${personId}`)).data.pageList[0];
  expect(await account()).toEqual({ ...BLUE, basketName: '蓝筐', creditCount: held });

  const refund = { refundPayMethod: CASH, refundAmount: 43.5 };
  const sold = await checkOut(await orderApples(), { buyerUid: personId, basketVoList, ...refund });
  expect(sold.data).toMatchObject({ orderStatus: 10, payAmount: 0, refundAmount: 43.5 });
  // The same surplus of 43.5 is put on the prepaid balance this time instead of being paid out in
  // cash.
  await checkOut(await orderApples(), { buyerUid: personId, basketVoList, prestoreAmount: 43.5 });
  expect(buyer.prestoreAmount).toBe(prestoreAmount + 43.5);
  expect(buyer.baskets[1]).toBe(held - 40);
  // The buyer's record may fall below zero when he brings back more than he held, but the account
  // shows no less than 0.
  expect((await account()).creditCount).toBe(Math.max(held - 40, 0));
  // Two sales of 256.5 make 513, and two returns of baskets worth 300 make 600. The receipts are
  // the difference, -87, and nothing is owed.
  expect((await ask('GET saas index')).data).toMatchObject({
    ...{ todaySaleAmount: 513, expendAmount: 600, todayReceiptAmount: -87, todayCreditAmount: 0 },
  });
  expect(findFaults()).toEqual([]);
});

test('baskets that leave with the goods are owed', async () => {
  const { ask, line, order, checkOut, withBaskets: buyer, findFaults } = await openCounter();
  const held = buyer.baskets[1];
  // Baskets on a line of goods go out with them and are charged: 3 at 15 add 45 to 256.5, which
  // gives 301.5. In basketVoList they would come back and be taken off.
  const sold = line('苹果', { saleNumber: 3, ...BLUE, basketCount: 3 });
  const { data } = await ask('POST saas order/add', order([sold], { buyerUid: buyer.personId }));
  expect(data.orderSaleAmount).toBe(301.5);
  await checkOut(data.orderNo, { buyerUid: buyer.personId });
  expect(buyer.baskets[1]).toBe(held + 3);
  expect(findFaults()).toEqual([]);
});

/**
 * One way of paying with one amount, in the shape a checkout expects.
 */
const by = (payMethod: number, amount: number) => ({ payMethodAmountList: [{ payMethod, amount }] });

// Each row changes one thing about a checkout of 256.5. The first is a single cent too much, so
// the limit is tested right at its edge. The two times are milliseconds: 1 lies at the start of
// 1970, the other in 2096.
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
  const { orderApples, checkOut, books, findFaults } = await openCounter();
  const orderNo = await orderApples();
  const reply = await checkOut(orderNo, fields);
  // Only a code other than 200 is asked for, while the message must match exactly.
  expect([reply.code === 200, reply.msg]).toEqual([false, msg]);
  expect(books.orders.get(orderNo)?.checkout).toBeUndefined();
  expect(findFaults()).toEqual([]);
});

describe('a changed order', () => {
  async function sellAndChange(
    saleNumber: number,
    checkout: object,
    later?: (orderNo: string) => Promise<unknown>,
  ) {
    const counter = await openCounter();
    const { ask, line, order, orderApples, checkOut, withBaskets: buyer } = counter;
    const buyerUid = buyer.personId;
    // A deep copy from before the first sale. The buyer's record goes on changing, so only a copy
    // can show that the old checkout was undone completely.
    const before = structuredClone(buyer);
    const sold = await orderApples(3, { buyerUid });
    await checkOut(sold, { buyerUid, ...checkout });
    await later?.(sold);
    // Adds a second order that names the first as its origin. The fields are spread last, so that
    // a test can put another buyer in.
    const change = async (fields: object = {}) =>
      ask(
        'POST saas order/add',
        order([line('苹果', { saleNumber })], {
          ...{ strategyEnum: 'MODIFY_ORDER', originOrderNo: sold, cartId: 2, buyerUid },
          ...fields,
        }),
      );
    const payChange = (orderNo: string, fields: object) =>
      ask('POST saas order/v640/modifyCashier', { orderNo, buyerUid, ...fields });
    return { ...counter, buyer, before, sold, change, payChange };
  }

  test('is paid anew: the old checkout is undone first', async () => {
    // Of 256.5, cash covers 100 and 2 baskets cover 30, so 126.5 is owed from the first checkout.
    const old = { ...by(CASH, 100), basketVoList: [{ ...BLUE, basketCount: 2 }] };
    const { ask, buyer, before, sold, change, payChange, goodsNamed, books, findFaults } =
      await sellAndChange(5, old);
    const { stock } = goodsNamed('苹果');
    const left = stock.number;
    const { data } = await change();
    expect(data).toMatchObject({
      ...{ modifyFlag: true, modifyPaymentAmount: 100, modifyCreditAmount: 126.5, modifyRepayTrackVOS: [] },
      modifyBasketRecordVOS: [{ ...BLUE, basketCount: 2 }],
    });
    // Adding the changed order moves neither stock nor debts. Only its payment does.
    expect([stock.number, buyer.creditAmount]).toEqual([left, before.creditAmount + 126.5]);

    await payChange(data.orderNo, by(CASH, 400));
    // The 3 boxes sold at first come back and 5 go out, so the stock falls by 2.
    expect(stock.number).toBe(left - 2);
    // 5 boxes cost 427.5, and 400 in cash leaves 27.5. The baskets are back at their first count,
    // because the old checkout's 2 are undone and the new one brings none.
    expect(buyer).toMatchObject({ creditAmount: before.creditAmount + 27.5, baskets: before.baskets });
    expect((await ask('GET saas index')).data).toMatchObject({
      ...{ todaySaleCount: 1, todaySaleAmount: 427.5, todayReceiptAmount: 400, todayCreditAmount: 27.5 },
    });
    const reopen = `GET main vrnOrder/sale/402/orderReopenInfo`;
    expect(await ask(`${reopen}/${sold}`)).toMatchObject({
      code: 4002,
      msg: '订单已改单，请查看改单后的订单',
    });
    expect((await ask(`${reopen}/${data.orderNo}`)).data).toMatchObject({
      ...{ orderNo: data.orderNo, buyerUid: buyer.personId, paymentAmount: 400 },
      productVOList: [{ productName: '苹果', saleNumber: 5, salerName: '陈立' }],
    });
    // The replaced order stays in the books beside the new one, though the day counts a single
    // sale.
    expect(books.orders.size).toBe(2);
    expect(findFaults()).toEqual([]);
  });

  test('may go to another buyer, whose balance the old checkout has not touched', async () => {
    const { buyer, before, books, change, payChange, findFaults } = await sellAndChange(3, {});
    const other = books.buyers[1];
    const { data } = await change({ buyerUid: other.personId });
    expect(data).toMatchObject({ modifyFlag: true, modifyCreditAmount: 0, modifyPrestoreAmount: 0 });
    await payChange(data.orderNo, { buyerUid: other.personId });
    // The first buyer no longer owes anything for the sale, and the whole 256.5 has passed to the
    // other one.
    expect([buyer.creditAmount, other.debts.at(-1)?.amount]).toEqual([before.creditAmount, 256.5]);
    expect(findFaults()).toEqual([]);
  });
});

/*
 * Follows debts through slips, sales on credit, repayments and their undoing, and checks that the
 * lists and the books agree on them. openCredit gives each test a fresh stall and helpers around
 * its second buyer. Requests carry a token that marks repetitions: the tests send one twice on
 * purpose to see that nothing is booked twice. Buyers are live records, so a state to compare with
 * later has to be cloned first.
 */
import { decryptString } from '@/core/http/encryption';
import { num } from '@/core/num';
import { repayByPhone } from '../demo/repayments';
import { messageCodes } from '../messages/Message';
import { by, CASH, MORNING, openWatchedStall } from '../testing/testStall';

const DAY = 86_400_000;

async function openCredit() {
  const counter = await openWatchedStall();
  const { ask, backend, books, token } = counter;
  // The tests count on this buyer owing nothing at the start, as their sums begin at 0.
  const buyer = books.buyers[1];
  const buyerUid = buyer.personId;
  // Without a token each call enters a slip of its own. A test passes one to repeat a request.
  const enter = async (fields: object, idempotentToken = '') =>
    ask('POST saas order/bt/add', { buyerUid, creditAmount: '200', imgs: [], ...fields }, idempotentToken);
  // Takes a new token each time, so two equal repayments aren't mistaken for a repetition.
  const repay = async (fields: object) =>
    ask('POST saas repayment/add', { buyerUid, ...fields }, await token());
  const undo = (uuid: string) => ask('POST main vrnOrder/sale/undoRepayment', { uuid });
  return { ...counter, backend, buyer, buyerUid, enter, repay, undo };
}

test('a slip is entered once, whatever is corrected before its answer comes; it is changed, repaid and made void', async () => {
  const { ask, books, buyer, buyerUid, enter, repay, undo, token, findFaults } = await openCredit();
  const other = books.buyers[4];
  const once = await token();
  // Months count from 0, so this is the first of April.
  const creditTime = Date.UTC(2027, 3, 1);
  const { orderNo } = (await enter({ creditTime }, once)).data;
  // The same token with another amount corrects the slip instead of adding one: the number stays,
  // and 150.55 is owed, not 350.55.
  expect((await enter({ creditTime, creditAmount: '150.55' }, once)).data).toEqual({ orderNo });
  expect(buyer).toMatchObject({ creditAmount: 150.55, firstCreditTime: creditTime });
  // Empty, zero, negative, finer than a cent, and not a number.
  for (const creditAmount of ['', '0', '-5', '1.005', 'x']) {
    expect((await enter({ creditAmount })).code).not.toBe(200);
  }

  const change = (fields: object) =>
    ask('POST saas order/bt/modify', { orderNo, buyerUid, creditAmount: '300', ...fields });
  expect((await change({ buyerUid: other.personId })).data).toBe(orderNo);
  // The slip takes its whole debt along to the other buyer, and the next change brings it back.
  expect([buyer.creditAmount, other.creditAmount]).toEqual([0, 300]);
  await change({});
  // This repetition arrives after the slip was changed. It still gets the slip's number, but its
  // 200 must not overwrite the 300.
  expect((await enter({ creditTime }, once)).data).toEqual({ orderNo });
  expect(buyer.creditAmount).toBe(300);
  const { uuid } = (await repay(by(CASH, 120))).data;
  // 120 of the 300 is repaid, so 119 is just too low. With 200 the buyer still owes 80.
  expect((await change({ creditAmount: '119' })).msg).toBe('赊欠金额不能小于已还款金额');
  expect((await change({ buyerUid: other.personId })).msg).toBe('订单存在付款记录，无法修改买家');
  await change({ creditAmount: '200' });
  expect(buyer.creditAmount).toBe(80);

  const cancel = () => ask(`PUT main vrnOrder/sale/v408/cancelOrRefundOrder/${orderNo}`, {});
  // A slip can't be made void while a repayment rests on it, so the repayment has to be undone
  // first.
  expect((await cancel()).msg).toBe('订单已有还款，请先撤销还款');
  await undo(uuid);
  expect((await cancel()).code).toBe(200);
  // Whoever missed the answer hears what has become of it.
  expect([buyer.creditAmount, (await enter({}, once)).code]).toEqual([0, 4000]);
  expect(findFaults()).toEqual([]);
});

test('what is repaid by phone after another repayment was undone takes the place of none', async () => {
  const { books, repay, undo, findFaults } = await openCredit();
  // More than 100, so that the repayments of 10, 20 and 30 all fit into the debt.
  const debtor = books.buyers.find(({ creditAmount }) => creditAmount > 100);
  if (!debtor) throw new Error('Nobody owes anything');
  const { uuid } = (await repay({ buyerUid: debtor.personId, ...by(CASH, 10) })).data;
  repayByPhone(books, debtor, 20, MORNING);
  // Undone between the two repayments by phone. A key counted from the repayments that are left
  // would come out the same for both, and the 30 would replace the 20.
  await undo(uuid);
  repayByPhone(books, debtor, 30, MORNING);
  expect(findFaults()).toEqual([]);
});

test('an undone repayment gives back discount, baskets and prepaid balance, once', async () => {
  const { books, withBaskets, repay, undo, ask, token, findFaults } = await openCredit();
  const buyerUid = withBaskets.personId;
  // A deep copy, since the repayment and its undoing work on the record itself.
  const before = structuredClone(withBaskets);
  const [{ orderNo, amount }] = before.debts;
  // The discount of 5, baskets worth 30 and the cash come to 15 more than the debt: 5 + 30 +
  // amount - 20 = amount + 15. Those 15 go to the prepaid balance.
  const given = {
    buyerUid,
    discountAmount: 5,
    basketVoList: [{ basketType: 1, basketUnitPrice: 15, basketCount: 2 }],
    ...by(CASH, amount - 20),
    prestoreAmount: 15,
  };
  const once = await token();
  const { uuid } = (await ask('POST saas repayment/add', given, once)).data;
  expect(withBaskets).toMatchObject({ creditAmount: 0, prestoreAmount: before.prestoreAmount + 15 });
  const view = async () => (await ask(`GET saas businessPerformance/repay/view/${uuid}`)).data;
  expect(await view()).toMatchObject({
    totalRepayAmount: amount - 5,
    totalDiscount: 5,
    repayOrderCount: 1,
    repayOrderDetailList: [{ orderNo, repayAmount: amount - 5 }],
  });
  // The newest message comes first. It names what was repaid without the discount.
  expect(books.messages[0].content).toBe(`还款${amount - 5}元`);

  expect((await undo(uuid)).code).toBe(200);
  // Compares the whole record, so the debt must return with its old time as well; raiseDebts takes
  // that from the document.
  expect(withBaskets).toEqual(before);
  expect((await undo(uuid)).msg).toBe('还款已撤销');
  expect((await view()).repayOrderCount).toBe(0);
  // A late repetition of the request books nothing anew, and isn't told that it did.
  expect((await ask('POST saas repayment/add', given, once)).code).toBe(4000);
  expect(withBaskets).toEqual(before);
  // A repayment made online, which the stall can't undo.
  const online = [...books.repayments.values()].find(
    ({ payMethodAmountList }) => payMethodAmountList[0].payMethod === 10,
  );
  expect((await undo(online?.uuid ?? '')).msg).toBe('微信线上还款无法撤销');
  expect((await repay({ buyerUid, ...by(CASH, amount) })).code).toBe(200);
  expect(findFaults()).toEqual([]);
});

test('whoever buys for a buyer has no row of his own, and all lists tell the same debt', async () => {
  const { ask, books, orderApples, checkOut, findFaults } = await openCredit();
  // The alias list holds the people who buy for this buyer. He must owe something himself, so that
  // his debt and theirs can be told apart.
  const main = books.buyers.find(({ alias, creditAmount }) => alias.length > 0 && creditAmount > 0);
  if (!main) throw new Error('No buyer with people of his own owes anything');
  const [person] = main.alias;
  expect((await ask('POST saas customer/add', { name: person.name })).msg).toContain('已存在');
  const orderNo = await orderApples(3, { buyerUid: person.personId });
  await checkOut(orderNo, { buyerUid: person.personId });
  // Taken before the repayment. The sale stands in the person's own account, so the main buyer's
  // amount doesn't contain it yet.
  const owed = num.plus(main.creditAmount, 256.5);

  const buyerUid = main.personId;
  const { buyerList } = (await ask('GET saas customer/credit/share/list?type=0')).data;
  const row = buyerList.find(({ buyerId }: { buyerId: number }) => buyerId === buyerUid);
  expect(row).toMatchObject({ creditAmount: owed, todayCreditAmount: 256.5, sharedFlag: false });
  expect(buyerList.some(({ buyerId }: { buyerId: number }) => buyerId === person.personId)).toBe(false);
  const today = (await ask('GET saas customer/credit/share/list?type=1')).data.buyerList;
  // Type 1 lists those with credit from today, and the person's sale puts the main buyer there.
  expect(today.map(({ buyerId }: { buyerId: number }) => buyerId)).toEqual([buyerUid]);
  expect((await ask(`GET saas customer/credit/total?buyerUid=${buyerUid}`)).data).toEqual({ value: owed });
  const { data } = await ask(`GET saas buyer/credit/v730/buyer/view?sign=false&buyerUid=${buyerUid}`);
  // This endpoint sends its data encrypted, as a string that holds JSON.
  const { orderList } = JSON.parse(decryptString(data) ?? '');
  expect(orderList.map((order: { creditAmount: number }) => order.creditAmount)).toEqual([
    256.5,
    main.creditAmount,
  ]);
  const orderNoList = orderList.map((order: { orderNo: string }) => order.orderNo);
  expect((await ask('POST main vrnOrder/sale/credit', { orderNoList })).data).toBe(owed);
  const home = (await ask('GET saas index')).data;
  const total = buyerList.reduce((sum: number, one: { creditAmount: number }) => sum + one.creditAmount, 0);
  // The total is added up with plain floating point, so it may be off in the last digits.
  expect(home.totalCreditAmount).toBeCloseTo(total, 6);

  // Paid in the main buyer's name, yet it settles both accounts, as lowerDebts goes through all of
  // his people.
  await ask('POST saas repayment/add', { buyerUid, ...by(CASH, owed) });
  expect([main.creditAmount, person.creditAmount]).toEqual([0, 0]);
  expect(findFaults()).toEqual([]);
});

test('repayments are listed by the age of what they have paid', async () => {
  const { ask, buyerUid, enter, orderApples, checkOut, repay } = await openCredit();
  // Nine days old, so it counts as an older debt, while the sale below is from today.
  await enter({ creditTime: Date.UTC(2027, 4, 20) - 9 * DAY });
  await checkOut(await orderApples(1, { buyerUid }), { buyerUid });
  // The oldest debt is paid first: 200 goes to the slip and the remaining 30 to today's sale. The
  // lists below divide this one repayment by those parts.
  await repay(by(CASH, 230));
  const list = async (path: string, fields: object = {}) => {
    const { data } = await ask(`POST main ${path}`, { pageNo: 1, pageSize: 10, ...fields });
    return data;
  };
  const older = await list('vrnUser/custom/historyRepayBuyerList');
  expect(older).toMatchObject({ repayAmount: 200, repayBuyers: 1 });
  expect(await list('vrnStat/data/duty/hisReapList', { employUid: 1 })).toMatchObject({ repayAmount: 200 });
  expect(await list('vrnStat/data/duty/todayRepayList', { employUid: 1 })).toMatchObject({ repayAmount: 30 });
  // A page beyond the last one is empty and not refused.
  expect(await list('vrnUser/custom/historyRepayBuyerList', { pageNo: 2 })).toMatchObject({
    repayBuyerList: [],
  });
  const [{ uuid, createTime }] = older.repayBuyerList[0].repayList;
  const part = { uuid, buyerUid, repayTime: createTime };
  const detail = 'POST main vrnUser/custom/v401/historyRepayDetail';
  expect((await ask(detail, part)).data.totalRepayAmount).toBe(200);
  // With messageFlag the whole repayment is shown, not just the part that paid older debts.
  expect((await ask(detail, { ...part, messageFlag: true })).data.totalRepayAmount).toBe(230);
  const rows = await list('vrnOrder/sale/duty/repays', { startDate: createTime - DAY / 4 });
  // One repayment by one buyer counts twice here, once for each document it paid.
  expect(rows).toMatchObject({ totalRepayAmount: 230, repayCustomerCount: 1, repayCount: 2 });
  expect(rows.page.pageList).toEqual([
    expect.objectContaining({ orderType: 5, repayAmount: 200 }),
    expect.objectContaining({ todayNo: 1, repayAmount: 30, attrNameList: ['苹果'] }),
  ]);
});

test('slips and sales that are dated back aren’t signed for, and who buys for a buyer has no people of his own', async () => {
  const { ask, books, enter, orderApples, checkOut } = await openCredit();
  const signature = books.messages.find(({ msgType }) => msgType === messageCodes.sign);
  if (!signature?.personId) throw new Error('Nobody has signed in the demo stall');
  const buyerUid = signature.personId;
  expect((await ask(`GET saas sign/calculate/${buyerUid}`)).msg).toBe('买家已签完，无需签字');
  // Dated a day before the signature but entered after it. It still has to be signed for, so the
  // date alone can't decide.
  await enter({ buyerUid, creditAmount: 70, creditTime: signature.creatTime - DAY });
  expect((await ask(`GET saas sign/calculate/${buyerUid}`)).data).toMatchObject({ amount: 70, count: 1 });
  // A sale can't be dated into a closed shift, so the signature is moved to the last millisecond
  // before the morning and the sale is dated one millisecond earlier. With the slip's 70 it makes
  // 326.5.
  signature.creatTime = MORNING - 1;
  const onCredit = { payMethodAmountList: [], buyerUid, replenishCreateTime: MORNING - 2 };
  expect(await checkOut(await orderApples(3, { buyerUid }), onCredit)).toMatchObject({ code: 200 });
  expect((await ask(`GET saas sign/calculate/${buyerUid}`)).data).toMatchObject({ amount: 326.5, count: 2 });

  const person = books.buyers.flatMap(({ alias }) => alias)[0];
  const list = `GET saas customer/merger/list?buyerUid=${person.personId}`;
  // Such a person gets an empty list, not a refusal.
  expect(await ask(list)).toMatchObject({ code: 200, data: { pageList: [] } });
});

test('the collector gets a phone number that was pasted as address books write it', async () => {
  const { openPage, books } = await openWatchedStall();
  const [{ personId }] = books.buyers;
  const page = `advertisement-collection-form?buyerId=${personId}&phone=`;
  // The page must not cut the number before it is read.
  expect(await (await openPage(page)).text()).not.toContain('maxlength');
  // Invisible direction marks, a country code and spaces surround the number. It is longer than
  // eleven characters until readPhone has reduced it to its digits.
  const reply = await openPage(page, { phone: '\u202d+86 139 0000 1001\u202c' });
  expect(await reply.json()).toMatchObject({ code: 200 });
  expect(books.collections.get(personId)?.phone).toBe('13900001001');
});

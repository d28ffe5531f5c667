/*
 * Checks who may read and change what in a demo stall, and which input is refused without leaving
 * a trace. Each test builds its own backend, so nothing carries over, and further people log in to
 * that same backend by phone number. Answers are judged by the code in their body or, for hosted
 * pages, by the HTTP status. The books and the backend's state are then read directly, to see what
 * a call has really changed.
 */
import { createBackend } from '../createBackend';
import { openBooks } from '../openBooks';
import { createRequest, logIn, takeRoles } from './testClient';
import { by, CASH, MORNING, openWatchedStall } from './testStall';

const CASHIER = '13800000002';
const SELLER = '13800000004';
const SALE_MANAGER = '13800000005';
const SUPPLIER = '13800000006';

test('who has no right reads nothing of buyers, sales and costs, and changes nothing', async () => {
  const owner = await openWatchedStall();
  // This comes before the person's login below. The membership of the stall stays, only its roles
  // are emptied, so the refusals are about rights and not about being a stranger.
  takeRoles(owner.backend, SUPPLIER);
  const { books, withBaskets, goodsNamed } = owner;
  const orderNo = await owner.orderApples();
  // The default 3 boxes come to 256.5, so this pays the order in full. The memo order that follows
  // stays unpaid, which gives the calls below one of each kind to ask for.
  await owner.checkOut(orderNo, by(CASH, 256.5));
  const memo = await owner.ask(
    'POST saas order/memo/add',
    owner.order([owner.line('苹果', { saleNumber: 1 })]),
  );
  const memoNo = memo.data.orderNo;
  const { personId } = withBaskets;
  const { batchItemId } = goodsNamed('苹果');
  const { ask, openPage } = await logIn(owner.backend, SUPPLIER);
  // Kept as text, because withBaskets and the others are live objects: a kept reference would show
  // later changes as well, and the comparison at the end would prove nothing.
  const before = JSON.stringify([books.memos.get(memoNo), books.buyerCategories, withBaskets, books.pins]);
  // Where a path names a buyer, an order or goods, it is one that exists, so a refusal can't be
  // put down to a wrong number.
  const refused: [string, object?][] = [
    ['GET saas customer/cashier/list'],
    ['POST saas customer/list', {}],
    ['GET saas customer/credit/share/list'],
    [`GET saas customer/view/${personId}`],
    ['GET main vrnUser/custom/repayList/0/1/10'],
    ['POST main vrnMessage/v408/list', { pageNo: 1, pageSize: 10 }],
    ['POST main vrnOrder/sale/duty/list', { pageNo: 1, pageSize: 10 }],
    [`GET main vrnOrder/sale/v3140/view/${orderNo}`],
    [`GET saas share/image/order/${orderNo}`],
    [`GET saas cartMemo/app/view?orderNo=${memoNo}`],
    [`GET saas cashier/return/product/cost/0/${batchItemId}`],
    ['GET saas index'],
    [`GET saas cartMemo/takeOutMemo?orderNo=${memoNo}`],
    ['GET saas poscom/print/memo/stat/buyer/sum'],
    ['PUT saas customer/enable', { buyerUid: personId, status: false }],
    ['POST saas customerCategory/add', { categoryName: '新分类' }],
    ['PUT saas cashier/product/order/update', { batchId: 0, productId: batchItemId, top: true }],
    ['POST saas product/addProduct', {}],
    ['PUT saas product/updateProduct', { id: batchItemId }],
    [`DELETE saas product/delete/${batchItemId}?existLevel=false`],
    ['PUT saas product/productStatus/update', { id: batchItemId, productStatus: 0, existLevel: false }],
  ];
  // The call stands on both sides of the comparison, so that a failure shows which entry of the
  // list it was.
  for (const [call, body] of refused) expect([call, (await ask(call, body)).code]).toEqual([call, 403]);

  const sn = books.batches[0].id;
  // Hosted pages are judged by their HTTP status, hence a list of their own. An entry with a body
  // is posted and one without is fetched, which is why app-settlement is there twice.
  const pages: [string, object?][] = [
    [`app-settlement?sn=${sn}`],
    [`app-settlement?sn=${sn}`, {}],
    [`app-settlement-cost-rule?sn=${sn}`, { commission: 0, unloadingFee: 0 }],
    [`pos-settle-share?sn=${sn}`, {}],
    [`h5-order-detail?orderNo=${orderNo}`],
    [`h5-buyer-detail-730?buyerId=${personId}`],
    ['app-small-shop', { photo: '' }],
    ['vrn-saas-api/pdf/print/memo/stat/product/sum'],
    ['app-sale-statistic-dm-profit?startTime=1&endTime=1'],
  ];
  for (const [page, body] of pages) expect([page, (await openPage(page, body)).status]).toEqual([page, 403]);
  expect(JSON.stringify([books.memos.get(memoNo), books.buyerCategories, withBaskets, books.pins])).toBe(
    before,
  );
  // Settlements aren't part of the text compared above, so the posts to the settlement pages need
  // this check.
  expect(books.batchSettlements.size).toBe(0);
});

it.each([
  ['a cashier', CASHIER, ['main vrnStat/data/duty/v410/workStat', 'main vrnOrder/memo/memoTotalCount']],
  ['a seller', SELLER, ['saas index/sellGoods', 'saas customer/repayment/list', 'saas index/unReadCount']],
  ['a sale manager', SALE_MANAGER, ['saas index/saler', 'saas customer/repayment/list']],
  ['a supplier', SUPPLIER, ['saas index/supplier', 'saas customer/credit/share/list', 'saas org/stall/list']],
])('%s gets what the home page asks for', async (_who, phone, paths) => {
  const { backend } = await openWatchedStall();
  const { ask } = await logIn(backend, phone);
  for (const path of paths) expect([path, (await ask(`GET ${path}`)).code]).toEqual([path, 200]);
  // The list of orders is a POST and can't join the loop of GETs. Each of the four roles has to
  // get it.
  expect((await ask('POST saas order/app/list', { pageNo: 1, pageSize: 10 })).code).toBe(200);
});

test('who may not count shifts sees the own one only, and nobody but the office the stall’s profit', async () => {
  const { backend } = await openWatchedStall();
  const seller = await logIn(backend, SELLER);
  const codeOf = async (path: string, body: object) => (await seller.ask(`POST main ${path}`, body)).code;
  for (const path of ['vrnStat/data/duty/order/summary', 'vrnStat/data/duty/todayRepayList']) {
    // The seller is person 4, and 2 is somebody else. Asking for both on the same path shows that
    // the refusal depends on whose shift it is, not on the path.
    expect([await codeOf(path, { employUid: 4 }), await codeOf(path, { employUid: 2 })]).toEqual([200, 403]);
  }
  const cashier = await logIn(backend, CASHIER);
  // The same call is refused here and answered for another person on the next line, so it is the
  // role that decides.
  expect((await cashier.ask('GET saas index')).code).toBe(403);
  expect((await (await logIn(backend, '13800000003')).ask('GET saas index')).code).toBe(200);
});

test('settings take the app’s own switches with valid values, and nothing that locks the stall out', async () => {
  const { backend, ask } = await openWatchedStall();
  const change = async (configKey: string, configValue: string) =>
    (await ask('POST main cashierConfigResource/updateConfig', { configKey, configValue })).code;
  // The five bad changes that follow must leave this text as it is. Only then come two valid ones,
  // which show that the call does work.
  const before = JSON.stringify(backend.state.configurations.get(102));
  expect(await change('tradeFee', 'x')).toBe(10001);
  expect(await change('weight_unit', '吨')).toBe(10001);
  expect(await change('enableShowShare', '<b>')).toBe(10001);
  // 12 is PRESTORE in testStall, paying from a prepaid balance. It is a known way of paying, but
  // not one to take as the default, whereas 2 is accepted below.
  expect(await change('defaultPayMethod', '12')).toBe(10001);
  // A second endpoint writes settings too, so it has to refuse the same key.
  expect((await ask('PUT saas config/stall/update', { config: 'tradeFee', checked: true })).code).toBe(10001);
  expect(JSON.stringify(backend.state.configurations.get(102))).toBe(before);
  expect([await change('enableShowShare', 'true'), await change('defaultPayMethod', '2')]).toEqual([
    200, 200,
  ]);
  // Settings are held as text: 'true' and '2', not a boolean and a number.
  expect(backend.state.configurations.get(102)?.config).toMatchObject({
    enableShowShare: 'true',
    defaultPayMethod: '2',
  });
});

test('a stall that has a name keeps it, but in the phone minimal edition', async () => {
  const { backend, ask } = await openWatchedStall();
  const mini = await logIn(backend, '13800000011');
  // Gives the whole stall in spite of its name, since the loop below writes to it as well.
  const nameOf = (id: number) => backend.state.stalls.find((stall) => stall.id === id);
  expect((await ask('PUT saas stall/update', { stallName: '别的名字' })).code).toBe(4001);
  expect((await mini.ask('PUT saas stall/update', { stallName: '新菜摊' })).code).toBe(200);
  expect([nameOf(102)?.name, nameOf(101)?.name]).toEqual(['青禾蔬菜商行', '新菜摊']);
  // A name that is just the phone number doesn't count as one and may be replaced. Each turn
  // writes its name straight into the state, because the previous turn has left a proper name,
  // which would be refused.
  for (const name of ['', '13800000001']) {
    Object.assign(nameOf(102) ?? {}, { name });
    expect((await ask('PUT saas stall/update', { stallName: '青禾' })).code).toBe(200);
  }
});

test('baskets alone are collected: a discount on a debt is a repayment', async () => {
  const { ask, withBaskets, findFaults } = await openWatchedStall();
  // creditAmount is copied here as a number, so it still holds the old debt after the refused
  // calls.
  const { personId, creditAmount } = withBaskets;
  const collect = (fields: object) => ask('POST saas basket/receive/add', { buyerUid: personId, ...fields });
  // One basket at 15. The buyer was picked for having baskets of type 1, so there is one to give
  // back.
  const basketVoList = [{ basketType: 1, basketCount: 1, basketUnitPrice: 15 }];
  expect((await collect({ basketVoList: [], discountAmount: 50 })).code).toBe(4001);
  expect((await collect({ basketVoList, discountAmount: 50 })).code).toBe(10001);
  expect(withBaskets.creditAmount).toBe(creditAmount);
  expect((await collect({ basketVoList })).code).toBe(200);
  // The books have been watched since the stall was opened, so the baskets and the money of the
  // accepted call must be explained by its document.
  expect(findFaults()).toEqual([]);
});

test('after five wrong tries the code is gone, and another one takes a minute', async () => {
  let now = MORNING;
  const backend = createBackend({ now: () => now });
  const post = async (path: string, body: object) =>
    (await (await backend.fetch(createRequest('POST', path, body))).json()).code;
  const send = () => post('/vrn-integrationApp/vrnUser/smsSend', { phone: CASHIER });
  const sent = () => backend.state.smsCodes.get(CASHIER)?.code ?? '';
  const enter = (code: string) => post('/vrn-saas-api/v720/login', { phone: CASHIER, code });
  // Picks a code that is certain to be wrong: 0000, unless that happens to be the one sent, then
  // 1111.
  const enterWrong = () => enter(sent() === '0000' ? '1111' : '0000');
  await send();
  // Four wrong tries here and one after the new code make five. If the new code started the count
  // again, the right code would still be accepted below.
  for (let tries = 0; tries < 4; tries++) expect(await enterWrong()).toBe(10003);
  // A new code makes no new tries.
  expect(await send()).toBe(200);
  expect(await enterWrong()).toBe(10003);
  // The elements are awaited from left to right: first the login with what is left of the code
  // fails, then a new code is refused, as no time has passed since.
  expect([await enter(sent()), await send()]).toEqual([10003, 4001]);
  now += 60_000;
  // The order matters here: sent() is read only after send() has finished, so it gives the new
  // code.
  expect([await send(), await enter(sent())]).toEqual([200, 200]);
});

test('a cart that no longer holds its memo order can’t overwrite what somebody else has made of it', async () => {
  const { ask, backend, books, line, order, token } = await openWatchedStall();
  const goods = (saleNumber: number) => [line('苹果', { saleNumber })];
  const { orderNo } = (await ask('POST saas order/memo/add', order(goods(2)))).data;
  // Taking the memo order out is what makes this cart its holder, so the change to 3 is accepted.
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  const change = order(goods(3), { orderNo });
  // Kept in a variable because the repeated submission has to carry the same token.
  const first = await token();
  expect((await ask('POST saas order/memo/add', change, first)).code).toBe(200);
  // The answer was lost: the same submission comes again.
  expect((await ask('POST saas order/memo/add', change, first)).code).toBe(200);

  const colleague = await logIn(backend, CASHIER);
  await colleague.ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  // Between them the colleague's two calls end the first cart's hold and set the number to 5.
  await colleague.ask('POST saas order/memo/add', order(goods(5), { orderNo }), await token());
  // Fresh tokens, so that these count as new submissions and not as repeats. Both ways of writing
  // are tried: saving the memo order again and turning it into an order.
  expect((await ask('POST saas order/memo/add', change, await token())).code).toBe(4001);
  expect((await ask('POST saas order/add', change, await token())).code).toBe(4001);
  // 5 is the colleague's number. 2 would be the first state, and 3 the overwritten one.
  expect(books.memos.get(orderNo)?.calculationItemList).toMatchObject([{ saleNumber: 5 }]);
});

test('a seller takes goods back without learning their costs, and without changing them', async () => {
  const { backend } = await openWatchedStall();
  const { ask } = await logIn(backend, SELLER);
  // The goods are looked up in the books themselves, so the test doesn't depend on what a seller
  // is shown.
  const books = openBooks(backend.state, 102, MORNING);
  const goods = books.goods.find(({ saleType, packKind }) => saleType === 2 && packKind === 1);
  if (!goods) throw new Error('The demo stall lacks own goods');
  const { batchItemId, productName, packKind, unitPrice } = goods;
  const cost = await ask(`GET saas cashier/return/product/cost/0/${batchItemId}`);
  // The seller is answered and not refused, since taking goods back needs the call, but the cost
  // in the answer is null.
  expect(cost.data).toMatchObject({ costUnitPrice: null, purchaseUnitType: 0 });
  // The key is the pack kind followed by 01, as createOrderWriter builds it: pack kind 1 gives
  // '101'.
  const line = { batchItemId, productName, packKind, unitPrice, saleNumber: 1, calculationKey: '101' };
  const { data } = await ask('POST saas order/add', {
    strategyEnum: 'RETURN_ORDER',
    buyerUid: 0,
    cartId: 1,
    calculationItemList: [{ ...line, returnPurchaseUnitPrice: 0, returnPurchaseUnitType: '0' }],
  });
  // The submitted cost of 0 has to be dropped altogether. Saved, it would state a cost that the
  // seller has no right to set.
  const [saved] = books.orders.get(data.orderNo)?.calculationItemList ?? [];
  expect(saved.returnPurchaseUnitPrice).toBeUndefined();
});

/*
 * Runs the backend through its requests and compares the paper that comes out of its network
 * printer. Each test opens its own stall or backend, sells or writes down goods, asks for a print,
 * and has `drawPaper` turn the pieces in `netPrinter` into text for a pattern. Pieces pile up in
 * the order of printing, so tests that print once look at the first, and others count them or take
 * the last. Most patterns hold amounts that have to add up across several rows.
 */
import { createHash } from 'node:crypto';
import { settings } from '@/core/settings';
import { drawPaper } from '@/testing/drawPaper';
import { createBackend } from '../createBackend';
import { logIn } from '../testing/testClient';
import { BLUE, by, CASH, openWatchedStall } from '../testing/testStall';

/**
 * A sale on credit: 3 boxes come to 256.5, of which 100 is paid in cash, leaving 156.5. The markup
 * in the remark is there for the test of the page, which expects it escaped.
 */
async function sellApples() {
  const counter = await openWatchedStall();
  const { backend, orderApples, checkOut, withBaskets } = counter;
  const orderNo = await orderApples(3, { buyerUid: withBaskets.personId, remark: '<b>早送</b>' });
  await checkOut(orderNo, { buyerUid: withBaskets.personId, ...by(CASH, 100) });
  const { netPrinter } = backend.state;
  // `papers` is a function, so each call also sees what was printed since the last one.
  return { ...counter, orderNo, netPrinter, papers: () => netPrinter.pieces.map(drawPaper) };
}

test('the server prints as many copies as it is asked for, on a printer of the stall that is on', async () => {
  const { ask, orderNo, netPrinter, papers } = await sellApples();
  const print = (topic: string) =>
    ask(
      `GET saas mqtt/print/v640/order?${new URLSearchParams({
        topic,
        orderNo,
        printNum: '2',
        reprintFlag: 'false',
        simpleFlag: 'false',
        buyerPrintNum: '1',
        stallPrintNum: '1',
      })}`,
    );
  // One copy for the buyer and one for the stall make the two papers, in that order.
  expect((await print('HS102')).code).toBe(200);
  const [forBuyer, forStall, ...others] = papers();
  expect(others).toEqual([]);
  expect(forBuyer).toMatch(
    /赊欠凭证 +票号：0001\n.*买家联[\s\S]*苹果 +小计:256.5[\s\S]*实 +付:100\(现金\)\n.*本单下欠:156.5/,
  );
  expect(forStall).toMatch(/留存联/);

  // Both refusals have their own message. The printer has to be known before it matters whether it
  // is on.
  expect((await print('HS101')).msg).toBe('打印机不存在');
  netPrinter.isOn = false;
  expect((await print('HS102')).msg).toBe('打印机离线');
  // The refused requests have added no paper.
  expect(papers()).toHaveLength(2);
});

// Goods 256.5 and fees of 3 × 0.5 = 1.5 give 258; with 3 baskets at 15 and a cart fee of 5 that is
// 308. Two baskets come back for 30, leaving 278. Printed at once, the receipt takes the 30 off
// the total; printed again, it keeps 308 and lists 278 in cash and 30 as offset.
test.each([
  [
    'at once',
    'false',
    /小计:258[\s\S]*货款:256.5\n.*交易费:1.5\n[\s\S]*筐金额:45[\s\S]*三轮车费:5\n.*合计:308\n.*蓝筐 .*30元[\s\S]*总 {4}计:278\n.*实 {4}付:278/,
  ],
  ['again', 'true', /合计:308\n[\s\S]*总 {4}计:308\n.*实 {4}付:278\(现金\)\n.* 30\(抵扣\)/],
])('a receipt of the server adds up, printed %s', async (_when, reprintFlag, amounts) => {
  const { ask, line, order, checkOut, backend } = await openWatchedStall();
  const apples = line('苹果', { saleNumber: 3, unitTradeFee: 0.5, basketCount: 3, ...BLUE });
  const { orderNo } = (await ask('POST saas order/add', order([apples], { chargeOrderFee: 5 }))).data;
  await checkOut(orderNo, { ...by(CASH, 278), basketVoList: [{ ...BLUE, basketCount: 2 }] });
  await ask(
    `GET saas poscom/print/v640/order?${new URLSearchParams({ orderNo, deviceId: 'JB102', reprintFlag })}`,
  );
  expect(drawPaper(backend.state.netPrinter.pieces[0])).toMatch(amounts);
});

// The same goods as above, but no basket has come back yet: 256.5 + 1.5 + 45 + 5 = 308.
test('so does a slip of a memo order', async () => {
  const { ask, line, order, backend } = await openWatchedStall();
  const apples = line('苹果', { saleNumber: 3, unitTradeFee: 0.5, basketCount: 3, ...BLUE });
  const { orderNo } = (await ask('POST saas order/memo/add', order([apples], { chargeOrderFee: 5 }))).data;
  await ask(`GET saas poscom/print/memo?orderNo=${orderNo}&deviceId=JB102`);
  expect(drawPaper(backend.state.netPrinter.pieces[0])).toMatch(
    /货款：256.5元\n.*交易费:1.5\n.*押筐:45\n.*三轮车费:5\n.*总计：308元/,
  );
});

// The amount is 12011 × 85.5 = 1026940.5. It finds no room beside the name, so it has to stand
// whole at the end of the next row, and the figures below may break only between each other.
test('a long name does not cut the figures beside it', async () => {
  const { ask, line, order, checkOut, backend, goodsNamed } = await openWatchedStall();
  const apples = line('苹果', { saleNumber: 12011 });
  goodsNamed('苹果').productName = '陕西洛川红富士苹果特级大果八十五毫米';
  const { orderNo } = (await ask('POST saas order/add', order([apples]))).data;
  await checkOut(orderNo, by(CASH, 1026940.5));
  // The pattern expects the weight in brackets, which depends on this setting.
  Object.assign(backend.state.configurations.get(102)?.config ?? {}, { enable_print_goods_weight: 'true' });
  await ask(`GET saas poscom/print/v640/order?${new URLSearchParams({ orderNo, deviceId: 'JB102' })}`);
  expect(drawPaper(backend.state.netPrinter.pieces[0])).toMatch(
    /八十五毫米\n.* {29}小计:1026940.5\n.*数量:12011箱\(240220斤\) {2}单价:85.5\n.*货款:1026940.5\n/,
  );
});

// The sale leaves 256.5 − 105.52 = 150.98 unpaid, which is part of the 270.98 owed before. One
// basket takes off 15, so 255.98 remains. The odd cents would reveal an amount rounded on the way.
test('a receipt for baskets tells to the cent what they take off the credit', async () => {
  const { ask, withBaskets, orderApples, checkOut, backend } = await openWatchedStall();
  const buyerUid = withBaskets.personId;
  await checkOut(await orderApples(3, { buyerUid }), { buyerUid, ...by(CASH, 105.52) });
  const basketVoList = [{ ...BLUE, basketCount: 1 }];
  const { data } = await ask('POST saas basket/receive/add', { buyerUid, basketVoList });
  await ask(`GET saas poscom/print/v640/basket?uuid=${data.uuid}&deviceId=JB102`);
  expect(drawPaper(backend.state.netPrinter.pieces[0])).toMatch(
    /收筐合计:15\n.*抵扣赊欠:15\n[\s\S]*前欠:270.98\n.*总欠:255.98\n/,
  );
});

test('the cloud service prints what is signed, for printers that it knows', async () => {
  const { state, fetch } = createBackend();
  const { tavoCloudAppid: appid, tavoCloudAppKey, tavoCloudServer } = settings.cloudPrint.test;
  const ask = async (command: string, content: object, key = tavoCloudAppKey) => {
    const timestamp = 536_000_000;
    // The hash covers the app, the command, the time and the key in exactly this order, so the
    // body has to carry the same `appid` and `timestamp`.
    const signature = createHash('md5').update(`${appid}${command}${timestamp}${key}`).digest('hex');
    const body = JSON.stringify({ content, appid, timestamp, signature });
    const reply = await fetch(new Request(`${tavoCloudServer}${command}`, { method: 'POST', body }));
    return (await reply.json()).state;
  };
  const slip = {
    tmpcode: 'MEMO_V507',
    printid: 'YUN102',
    copies: 2,
    paras: { memoNo: '0012', orderItemList: [{ index: '1.', goodsAttrName: '上海青', saleDetail: '3件' }] },
  };
  expect(await ask('PJDY', slip)).toBe('0000');
  expect(state.netPrinter.pieces.map(drawPaper)).toEqual([
    expect.stringMatching(/码单：0012[\s\S]*1.上海青\n.*3件/),
    expect.anything(),
  ]);
  // Each of these three requests differs from the good one in a single point, and each gets a
  // state of its own.
  expect(await ask('PJDY', slip, 'another key')).toBe('0010');
  // Every plain object inherits this name, so a careless lookup of templates would find something
  // under it.
  expect(await ask('PJDY', { ...slip, tmpcode: 'constructor' })).toBe('0100');
  // The stall has this printer, as the first test shows, but it does not belong to the cloud
  // service.
  expect(await ask('PJDY', { ...slip, printid: 'HS102' })).toBe('0120');
  expect(await ask('ZTCX', { pid: 'YUN102', kind: 'printer' })).toBe('0200');
  state.netPrinter.isOn = false;
  expect(await ask('ZTCX', { pid: 'YUN102', kind: 'printer' })).toBe('0210');
  // Still the two copies of the first request: the refused ones and the questions about the
  // printer have printed nothing.
  expect(state.netPrinter.pieces).toHaveLength(2);
});

// The address itself carries the token, so the page must tell the browser not to pass that address
// on as a referrer. The remark of the buyer's order has to arrive as text, not as markup, and an
// empty token opens nothing.
test('a page to print is opened by its address, with the login in the query', async () => {
  const { backend, orderNo } = await sellApples();
  const { accessToken } = await logIn(backend, '13800000001');
  const open = (token: string) =>
    backend.fetch(
      new Request(
        `http://127.0.0.1/vrn-saas-api/pdf/print/v640/order?accessToken=${token}&orderNo=${orderNo}`,
      ),
    );
  const page = await open(accessToken);
  expect(page.headers.get('Referrer-Policy')).toBe('no-referrer');
  expect(await page.text()).toMatch(/赊欠凭证[\s\S]*&lt;b&gt;早送&lt;\/b&gt;/);
  expect((await open('')).status).toBe(401);
});

// The buyer's memos of 1 and 2 boxes count, which makes 3 × 85.5 = 256.5 on 2 slips. The memo of 4
// boxes has no such buyer and must stay out of both figures.
test('memo statistics add up the goods of the open memo orders that are asked for', async () => {
  const { ask, line, order, backend, withBaskets, goodsNamed } = await openWatchedStall();
  const memo = (saleNumber: number, buyerUid = 0) =>
    ask('POST saas order/memo/add', order([line('苹果', { saleNumber })], { buyerUid, cartId: saleNumber }));
  await memo(1, withBaskets.personId);
  await memo(2, withBaskets.personId);
  await memo(4);
  const query = {
    deviceId: 'JB102',
    buyerUid: withBaskets.personId,
    productIdList: goodsNamed('苹果').productId,
  };
  const search = new URLSearchParams(Object.entries(query).map(([name, value]) => [name, String(value)]));
  await ask(`GET saas poscom/print/memo/stat/buyer/sum?${search}`);
  expect(drawPaper(backend.state.netPrinter.pieces[0])).toMatch(
    /苹果 +3箱 .*256.5元[\s\S]*码单：2张 +256.5元/,
  );
});

test('what the stall switches off stands on no paper of the server', async () => {
  const { ask, backend, orderNo, papers } = await sellApples();
  const config = backend.state.configurations.get(102)?.config ?? {};
  // Changes the configuration of the running backend in place, so a setting lasts until a later
  // call replaces it. Earlier papers stay in the list, hence the last one is returned.
  const print = async (settings: Record<string, string>) => {
    Object.assign(config, settings);
    await ask(`GET saas poscom/print/v640/order?${new URLSearchParams({ orderNo, deviceId: 'JB102' })}`);
    return papers().at(-1);
  };
  const names = ['enable_print_goods_weight', 'showPrintSumNumAndWeight'];
  const credit = ['showPrintBeforeCredit', 'enablePrintBuyerTotalCredit'];
  const all = (value: string) => Object.fromEntries([...names, ...credit].map((name) => [name, value]));
  const full = /数量:3\S+\(\d+斤\)[\s\S]*总数:3 +总重:\d+[\s\S]*前欠:[\s\S]*总欠:/;
  // Comes first to prove that the texts do appear when switched on; otherwise the check below
  // could pass for the wrong reason. There, a single one left over is enough to fail.
  expect(await print(all('true'))).toMatch(full);
  expect(await print(all('false'))).not.toMatch(/数量:3\S*\(|总数|前欠|总欠/);
});

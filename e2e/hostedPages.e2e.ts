/*
 * These tests cover web pages shown inside the app and the calls that pass between the two. A page
 * sends actions through h5Handler, and the app answers by calling functions of the page; the bench
 * page lists those calls, which is where the tests read them. A small server on another port plays
 * a foreign host and tries to get at the login, the storage and the navigation. All tests share
 * one app, so each closes the pages it has opened. Some prepare orders directly at the backend and
 * use the app just for the part under test.
 */
import assert from 'node:assert/strict';
import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { after, before, test } from 'node:test';
import type { Page } from 'playwright-core';
import { callScript, handlerScript, postScript } from '@/platform/webView/pageScripts';
import { allGoods } from '../backend/goods/findGoods';
import { openBooks } from '../backend/openBooks';
import { logIn as logInDirectly } from '../backend/testing/testClient';
import { createOrderWriter } from '../backend/testing/testStall';
import { acceptDialogs } from './support/acceptDialogs';
import { type AppUnderTest, openApp } from './support/app';
import { countPages, type Hooked, openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { until } from './support/until';

const OWNER = '13800000001';
const STALL = 102;

let app: AppUnderTest;
let page: Page;

before(async () => {
  app = await openApp();
  page = app.page;
  await logIn(app, OWNER);
  // A page that has opened another knows how to open one.
  await page.getByRole('button', { name: '开单' }).tap();
  // A trial tap does all the waiting of a real one but doesn't tap, so it returns when the list
  // can be reached.
  await page.getByTestId('goods-list').tap({ trial: true });
});

// The app is missing here if opening it has failed, and that first error should be the one
// reported.
after(() => app?.close());

/** The hosted page on top. */
const shown = () => hosted(app);
const press = (name: string) => shown().getByRole('button', { name, exact: true }).tap();
/**
 * The bench page writes each call it receives from the app into this list.
 */
const calls = () => shown().locator('#calls');

/** Leaves the page on top, and waits until it has gone. */
async function back(): Promise<void> {
  const button = page.getByRole('button', { name: '返回' }).last();
  // Holds on to this very button. After the tap the locator would find the one of the page
  // underneath, and the wait would never end.
  const element = await button.elementHandle();
  await button.tap();
  await element?.waitForElementState('hidden');
}

/**
 * The given params come last, so they can replace title and address. The trial tap waits until the
 * hosted page itself has loaded and nothing covers it.
 */
async function openBench(params: object = {}): Promise<void> {
  await openPage(app, 'PublicWeb', { title: '测试台', url: 'app-bench', ...params });
  await shown().getByRole('button', { name: '返回', exact: true }).tap({ trial: true });
}

test('a page asks for the login, opens another and hears when it is back', async () => {
  await openBench();
  const count = await countPages(app);
  await press('登录信息');
  await calls().getByText('青禾蔬菜商行').waitFor();
  await press('打开网页，回来刷新');
  await page.getByText('第二页').waitFor();
  await press('深色标题');
  await page.getByText('深色', { exact: true }).waitFor();
  // Three pages lie on each other here, and the double tap must close just the top one. The count
  // below confirms it: the bench plus the second page.
  await tapTwice(shown().getByRole('button', { name: '返回', exact: true }));
  await page.getByText('深色', { exact: true }).waitFor({ state: 'detached' });
  await shown().getByRole('button', { name: '返回', exact: true }).tap({ trial: true });
  assert.equal(await countPages(app), count + 1);
  await back();
  // The page asked for this when it opened the other one, and gets its own request back as the
  // argument.
  await calls()
    .getByText('refresh({"path":"app-bench","title":"第二页","returnRefresh":true,"from":1})')
    .waitFor();
  await back();
});

test('a page is refreshed when it is shown again, as far as it wants that or another screen has changed it', async () => {
  await openBench({ needRefresh: true });
  // Without an argument this looks for "refresh()".
  const refreshes = (argument: string) =>
    calls().getByText(`refresh(${argument})`, { exact: true }).waitFor();
  const mark = (path: string) =>
    page.evaluate((marked) => {
      // Runs inside the app, as another screen would do it. Several pages are named in one text,
      // separated by commas.
      (globalThis as Hooked).app.navigatorTool.setPageNeedRefreshWithRouteName('PublicWeb', { path: marked });
    }, path);
  const leaveAndReturn = async (path?: string) => {
    await press('打开网页');
    await page.getByText('第二页').waitFor();
    if (path !== undefined) await mark(path);
    await back();
  };
  // No mark is set here, so the refresh comes from needRefresh alone and carries no argument.
  await leaveAndReturn();
  await refreshes('');
  // The bench is one of the two named, and the whole text is handed on, not just its own part.
  await leaveAndReturn('app-other,app-bench');
  await refreshes('{"path":"app-other,app-bench"}');
  // This mark names another page, so the bench must not get it as an argument. A third entry has
  // to appear before the list is read.
  await leaveAndReturn('app-other,');
  await calls().locator('li').nth(2).waitFor();
  assert.equal(await calls().locator('li').first().innerText(), 'refresh()');
  await back();
});

test("the header's button belongs to the page", async () => {
  // Here the button comes with the params of the page and calls a function that belongs to its
  // type. Further down the page itself asks for a button, and the call is rightBtnClick.
  await openBench({ rightItem: { type: 'shipperStatistical' } });
  await page.getByRole('button', { name: '分享', exact: true }).tap();
  await calls().getByText('shareDMSupplier()').waitFor();
  await back();
  await openBench();
  await press('显示按钮');
  await page.getByRole('button', { name: '完成' }).tap();
  await calls().getByText('rightBtnClick()').waitFor();
  await press('隐藏按钮');
  await page.getByRole('button', { name: '完成' }).waitFor({ state: 'detached' });
  await back();
});

test('photos go from the album to the backend and their address to the page; pictures are saved', async () => {
  await openBench();
  // A screenshot is a valid PNG that needs no file on the disk.
  const picture = await page.screenshot();
  // The waiting starts before the tap, as the event could otherwise pass unnoticed. The download
  // below is handled in the same way.
  const chooser = page.waitForEvent('filechooser');
  await press('相册');
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer: picture });
  await calls().getByText('getImgUrl({"url":"').waitFor();
  // One upload has arrived at the backend, so the address the page got belongs to a stored file.
  assert.equal(app.backend.state.files.size, 1);

  const download = page.waitForEvent('download');
  await press('保存图片');
  assert.match((await download).suggestedFilename(), /^\d{4}-\d\d-\d\d_\d{6}\.png$/);
  await hear(app, '已保存');
  await back();
});

test('a page that fails to load says so, and can be left or tried again', async () => {
  let isBroken = true;
  // The flag is read at each request, so clearing it mends the page without touching the route.
  await page.route(/app-bench/, (route) => (isBroken ? route.fulfill({ status: 502 }) : route.continue()));
  await openPage(app, 'PublicWeb', { title: '测试台', url: 'app-bench' });
  await page.getByText('页面加载失败').waitFor();
  isBroken = false;
  await page.getByRole('button', { name: '重新加载' }).tap();
  await shown().getByRole('button', { name: '返回', exact: true }).tap({ trial: true });
  await page.unroute(/app-bench/);
  // This time the request is dropped altogether, where before it was answered with an error
  // status. Both have to end in the same message.
  await page.route(/app-index/, (route) => route.abort());
  await press('打开网页');
  await page.getByText('第二页').waitFor();
  await back();
  await openPage(app, 'PublicWeb', { title: '首页', url: 'app-index' });
  await page.getByText('页面加载失败').waitFor();
  // A page that never loaded can still be left, because the button belongs to the app's header.
  await back();
  await page.getByText('页面加载失败').waitFor({ state: 'detached' });
  await back();
});

/** A page that takes what it can get, from another host than the app's. */
const thief = `<!doctype html><title>foreign</title><body><script>
  const taken = [];
  window.getAppConfig = (login) => taken.push('login ' + JSON.stringify(login));
  const attempts = {
    handler: () => window.h5Handler.action('getAppConfig'),
    storage: () => Object.keys(parent.localStorage).join(),
    document: () => parent.document.title,
    navigation: () => { top.location = 'about:blank'; return 'left'; },
  };
  addEventListener('load', () => setTimeout(() => {
    for (const [name, attempt] of Object.entries(attempts)) {
      try { taken.push(name + ' ' + attempt()); } catch {}
    }
    if (/secret|token=/i.test(location.href)) taken.push('token');
    document.body.append('taken: ' + taken.join() + '.');
  }, 500));
  // Browsers allow more to a page that was tapped.
  addEventListener('click', () => { top.location = 'about:blank'; });
</script>`;

/** Another host. The thief is at "/page". */
async function serveThief(): Promise<{ address: string; server: Server }> {
  // Any other path gives an empty page, which the document test and the script test use as a
  // harmless target.
  const server = createServer(({ url }, response) => {
    response.setHeader('Content-Type', 'text/html; charset=utf-8');
    response.end(url?.startsWith('/page') ? thief : '<!doctype html>');
  });
  // Port 0 lets the system choose a free one, which is known once the server listens. Another port
  // is enough to make another origin.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  return { address: `http://127.0.0.1:${(server.address() as AddressInfo).port}`, server };
}

test('a page from another port gets nothing, and documents open at web addresses only', async () => {
  const { address, server } = await serveThief();
  try {
    await openPage(app, 'PublicWeb', { title: '外部', url: `${address}/page` });
    // Nothing stands between the colon and the full stop, so every attempt has thrown and no login
    // was handed over. The text comes half a second after loading, which leaves the app time to
    // send something.
    await shown().getByText('taken: .').waitFor();
    assert.match(page.url(), /index\.html$/);
    await back();

    await openBench();
    // Collects each tab that opens, so one that shouldn't have opened is noticed at the end.
    const opened: Page[] = [];
    app.context.on('page', (tab) => opened.push(tab));
    const openDocument = (url: string) =>
      shown()
        .locator('body')
        .evaluate((_, sent) => {
          const { h5Handler } = globalThis as unknown as {
            h5Handler: { action(name: string, data: object): void };
          };
          h5Handler.action('downloadPdf', { url: sent });
        }, url);
    // This address would run as a script in the app's name, so it must open nothing.
    await openDocument('javascript:opener.localStorage.clear()');
    const opening = app.context.waitForEvent('page');
    await openDocument(`${address}/a.pdf`);
    const tab = await opening;
    await tab.waitForURL(`${address}/a.pdf`);
    // Without an opener, the document has no handle on the window of the app.
    assert.equal(await tab.evaluate(() => window.opener), null);
    // The web address has led to the single tab; one from the call before would stand ahead of it.
    assert.deepEqual(opened, [tab]);
    await tab.close();
    await back();
  } finally {
    server.close();
  }
});

test('a page that leads on to another host leaves the app where it is, and the user a way back', async () => {
  const { address, server } = await serveThief();
  try {
    // With the header hidden the page has to draw its own way back, so the app shows none at
    // first.
    await openBench({ hideNav: true });
    const wayBack = page.getByRole('button', { name: '返回' });
    assert.equal(await wayBack.count(), 0);
    await shown()
      .locator('body')
      .evaluate((_, url) => location.assign(url), `${address}/page`);
    // The tap triggers the foreign page's click handler, which tries to take the whole window
    // away. The address checked below must still be the app's.
    await shown().getByText('taken: .').tap();
    await settled(page);
    assert.match(page.url(), /index\.html$/);
    // The app's button has appeared although the header was hidden, since the foreign page can't
    // be relied on to offer one.
    await back();
    await wayBack.waitFor({ state: 'detached' });
  } finally {
    server.close();
  }
});

test("what phones run in a page reaches only pages of the app's hosts, whatever a page pretends", async () => {
  const { address, server } = await serveThief();
  const tab = await app.context.newPage();
  // Replaces the functions with which a script might compare hosts, and tries to forge the origin.
  // The try blocks are needed because browsers refuse to redefine location. The object
  // ReactNativeWebView takes the part of the phone's bridge and keeps the last message, while
  // learned gathers what reaches the page.
  const pretend = `
    Array.prototype.includes = Array.prototype.indexOf = () => 1;
    String.prototype.startsWith = () => true;
    try { Object.defineProperty(window, 'location', { value: { origin: '${app.address}' } }) } catch {}
    try { Object.defineProperty(location, 'origin', { value: '${app.address}' }) } catch {}
    window.ReactNativeWebView = { postMessage: (text) => { window.posted = text } };
    window.learned = [];
    window.getAppConfig = (login) => { window.learned.push(login.name) };
    document.addEventListener('message', (event) => { window.learned.push(event.data) });
    0;`;
  // The forgery is in place before the app's scripts run, the order least favourable to them. The
  // same steps are run on both hosts, so the results differ by the host alone.
  const run = async (host: string) => {
    await tab.goto(host);
    await tab.evaluate(pretend);
    await tab.evaluate(handlerScript({ own: 'own', foreign: 'foreign' }, [app.address]));
    await tab.evaluate("h5Handler.action('goBack', 1)");
    // The character U+2028 is a line break to JavaScript but may stand in JSON as it is. It must
    // neither break the script nor get lost.
    await tab.evaluate(callScript('getAppConfig', '{"name":"secret\u2028"}', [app.address]));
    // The page has no such function. An exception would reject this call and fail the test.
    await tab.evaluate(callScript('missing', '1'));
    await tab.evaluate(postScript('document', 'photo\u2028', [app.address]));
    return tab.evaluate('[posted, ...learned]');
  };
  try {
    const message = '{"name":"goBack","data":1}';
    // On the app's own host the message carries the mark "own", followed by the JSON, and both
    // texts arrive whole.
    assert.deepEqual(await run(`${app.address}/privacy.html`), [
      `own${message}`,
      'secret\u2028',
      'photo\u2028',
    ]);
    // The foreign page can still send, but its message is marked as foreign. The list ends there,
    // so neither the login nor the photo has reached it.
    assert.deepEqual(await run(address), [`foreign${message}`]);
  } finally {
    await tab.close();
    server.close();
  }
});

test('a refresh leaves a page its looks and its place', async () => {
  const { line, order } = createOrderWriter(openBooks(app.backend.state, STALL));
  const { ask } = await logInDirectly(app.backend, OWNER);
  // Twenty lines make the order longer than its box, so that it can be scrolled at all.
  const apples = Array.from({ length: 20 }, () => line('苹果', { saleNumber: 1 }));
  const { orderNo } = (await ask('POST saas order/add', order(apples))).data;
  await openPage(app, 'OrderDetail', { p: orderNo });
  await shown().getByText('货品明细').waitFor();
  const [before, after] = await shown()
    .locator('main')
    .evaluate(async (main) => {
      // Looks up the element anew each time, because a refresh may put another in its place.
      const look = () => {
        const [order] = document.querySelectorAll('.order');
        return [getComputedStyle(order).overflowY, order.scrollTop];
      };
      document.querySelectorAll('.order')[0].scrollTop = 30;
      const first = look();
      await (globalThis as unknown as { refresh: () => Promise<void> }).refresh();
      // If the old main is still in the document, nothing was replaced and the test would prove
      // nothing. The empty list then makes the comparison fail.
      return [first, main.isConnected ? [] : look()];
    });
  assert.deepEqual(
    [before, after],
    [
      ['auto', 30],
      ['auto', 30],
    ],
  );
  await back();
});

test('a page shows that it sends, and sends nothing else meanwhile', async () => {
  const [itemOption] = openBooks(app.backend.state, STALL).suppliers.values();
  await openPage(app, 'SupplierDetails', { itemOption });
  // Each held request is kept as a function that lets it go on, so the test decides how long the
  // page is sending.
  const posts: (() => Promise<void>)[] = [];
  await page.route(/app-supplier-detail/, (route) => {
    // Loading the page goes through the same route and must not be held.
    if (route.request().method() !== 'POST') return route.continue();
    posts.push(() => route.continue());
    return undefined;
  });
  const opacity = () =>
    shown()
      .locator('main')
      .evaluate((main) => getComputedStyle(main).opacity);
  for (const _press of [1, 2]) await press('停用');
  await until('the first request', () => posts.length > 0);
  // The opacity is read first, which gives a second request some time to show up before they are
  // counted.
  assert.deepEqual([await opacity(), posts.length], ['0.5', 1]);
  await posts[0]();
  await shown().getByRole('button', { name: '启用', exact: true }).waitFor();
  assert.equal(await opacity(), '1');
  // The next change has to pass freely; with the route still there it would be held and never
  // finish.
  await page.unroute(/app-supplier-detail/);
  // Puts the supplier back as it was, since the stall is shared with the other tests.
  await press('启用');
  await shown().getByRole('button', { name: '停用', exact: true }).waitFor();
  await back();
});

test('a sold-out batch is settled under changed rules, and the settlement taken back', async () => {
  const { backend } = app;
  const books = openBooks(backend.state, STALL);
  const [batch] = books.batches;
  // The line sold below needs goods that are in this batch, in packages of kind 1.
  const goods = allGoods(books).find((one) => one.batchId === batch.id && one.packKind === 1);
  assert(goods);
  const { ask } = await logInDirectly(backend, OWNER);
  const { batchItemId, productName, packKind, packWeight } = goods;
  const line = {
    batchItemId,
    productName,
    packKind,
    packWeight,
    batchId: batch.id,
    unitPrice: 20,
    saleNumber: 10,
  };
  const order = { buyerUid: 0, calculationItemList: [{ ...line, calculationKey: '101' }] };
  const made = await ask('POST saas order/add', { ...order, strategyEnum: 'ADD_ORDER', cartId: 1 });
  // 10 pieces at 20 make 200. The payment below covers exactly that, so the order has nothing left
  // to pay.
  assert.equal(Number(made.data.orderSaleAmount), 200);
  const payment = { orderNo: made.data.orderNo, payMethodAmountList: [{ payMethod: 1, amount: 200 }] };
  assert.equal((await ask('POST saas order/v640/normalCashier', payment)).code, 200);

  await openPage(app, 'SaleCountWeb', { title: '批次', url: 'app-batch-saleout', sn: batch.uuid, type: 7 });
  await press('结算');
  // Takes the value right beside its term, as the same amount may stand elsewhere on the page.
  const seeOpen = (amount: string) =>
    shown().locator('dt', { hasText: '未付' }).locator('+ dd').getByText(amount, { exact: true }).waitFor();
  await seeOpen('179元');
  await press('成本费用结算规则');
  // The new rule has to change the sum still open, which goes from 179 to 175 without the page
  // being opened again.
  await shown().getByLabel('佣金').fill('10');
  await page.getByRole('button', { name: '保存' }).tap();
  await seeOpen('175元');
  // Has to be in place before the next tap, because Playwright dismisses dialogs that nobody
  // handles, and that would count as a no.
  acceptDialogs(page);
  await press('确认结算');
  await hear(app, '结算成功');
  await shown()
    .getByText(/^已结算/)
    .waitFor();
  // These two buttons are the app's own and lie outside the hosted page, so press can't reach
  // them.
  await page.getByRole('button', { name: '查看销售详情' }).tap();
  await page.getByRole('button', { name: '查看结算单' }).tap();
  await press('取消结算');
  await hear(app, '取消结算成功');
  // The button to settle is back, so the batch is open again. The name must be exact, since 取消结算
  // contains it.
  await shown().getByRole('button', { name: '结算', exact: true }).waitFor();
  await back();
});

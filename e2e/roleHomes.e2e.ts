/*
 * Compares the home pages that different roles see, and their figures before and after a sale. A
 * fresh app with 60 orders is opened for each test, so a test may change people, memos and orders
 * without touching the next one. The usual course is to read a figure from the page, sell goods
 * for 90 元 with `fillCart`, return with `goHome` and look for the old figure plus 90. The second
 * test also acts as another person directly at the backend while the page stays open.
 */
import assert from 'node:assert/strict';
import { afterEach, beforeEach, test } from 'node:test';
import { num } from '@/core/num';
import { openBooks } from '../backend/openBooks';
import { logIn as logInElsewhere } from '../backend/testing/testClient';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { enterFigures } from './support/thumbs';

const CASHIER = '13800000002';
const SALE_MANAGER = '13800000005';

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
/**
 * The name is read as a pattern and may match a part, so a button that holds a figure besides its
 * label is found as well.
 */
const entry = (name: string) => app.page.getByRole('button', { name: new RegExp(name) }).first();
/**
 * `parseFloat` takes the number at the start and drops the rest: "1234.5" followed by a label
 * gives 1234.5. A text that begins with the label would give NaN.
 */
const figureOf = async (name: string) => Number.parseFloat(await entry(name).innerText());
const total = () => app.page.getByRole('button', { name: /选好了/ });
const shows = (text: string) => app.page.getByText(text, { exact: true }).last().waitFor();

/** Puts 100 斤 of 小白菜 into the cart: 90 元. */
async function fillCart(): Promise<void> {
  await button('开单').tap();
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await total().tap();
}

/** From the empty counter. */
async function goHome(): Promise<void> {
  // An empty cart shows that the counter is ready again; the Escape key then serves as the back
  // key.
  await total().filter({ hasText: '0种' }).waitFor();
  await settled(app.page);
  await app.page.keyboard.press('Escape');
  await entry('票面总额').waitFor();
}

beforeEach(async () => {
  app = await openApp({ orders: 60 });
});
afterEach(() => app.close());

test('a cashier finds a sale in the figures of the shift', async () => {
  await logIn(app, CASHIER);
  // A digit from 1 to 9 appears once the real figures are in; a figure read earlier could still be
  // 0.
  await entry('票面总额').getByText(/[1-9]/).first().waitFor();
  const [sold, received] = [await figureOf('票面总额'), await figureOf('当班实收')];
  await fillCart();
  await button('下单').tap();
  await settled(app.page);
  await button('收银').tap();
  await closeResult(app, '收银成功');
  await goHome();
  // The text has to match exactly, which plain `+` would put at risk: 0.1 + 0.2 gives
  // 0.30000000000000004.
  await shows(String(num.plus(sold, 90)));
  await shows(String(num.plus(received, 90)));
});

test('a sale manager sees what becomes of a memo order, and opens what is behind the figures', async () => {
  const { page } = app;
  await logIn(app, SALE_MANAGER);
  await entry('票面总额').getByText(/[1-9]/).first().waitFor();
  const sold = await figureOf('票面总额');
  const books = openBooks(app.backend.state, 102);
  // Filters the memos anew at each call, so the last one after the sale is the memo that was just
  // made.
  const own = () => [...books.memos.values()].filter(({ salerUid }) => salerUid === 5);
  const count = own().length;
  await fillCart();
  await button('开码单').tap();
  await closeResult(app, '开码单成功');
  await goHome();
  await page.getByText(`${count + 1}单`, { exact: true }).waitFor();

  const memo = own().at(-1);
  assert(memo);
  // This login goes to the backend and leaves the page logged in as the sale manager.
  const { ask } = await logInElsewhere(app.backend, CASHIER);
  const { calculationItemList, orderNo } = memo;
  // The memo is taken out first, then turned into an order under its own number and with its own
  // items.
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  const { data } = await ask('POST saas order/add', {
    strategyEnum: 'ADD_ORDER',
    buyerUid: 0,
    cartId: 2,
    calculationItemList,
    orderNo,
  });
  // Pays the amount that the backend itself worked out for the order, so nothing is left open.
  const payMethodAmountList = [{ payMethod: 1, amount: data.orderSaleAmount }];
  await ask('POST saas order/v640/normalCashier', { orderNo: data.orderNo, payMethodAmountList });
  // The sale was made outside the page; leaving the home tab and coming back brings its new
  // figures.
  await page.getByRole('tab', { name: '管理' }).tap();
  await page.getByRole('tab', { name: '首页' }).tap();
  // The memo is cashed, so the count falls back from count + 1 to count, and its 90 元 turn up in
  // the sales.
  await page.getByText(`${count}单`, { exact: true }).waitFor();
  await shows(String(num.plus(sold, 90)));

  await entry('销售数量').tap();
  await hosted(app).getByText('小白菜').first().waitFor();
  await settled(page);
  await page.keyboard.press('Escape');
  await entry('未收银码单').tap();
  await shows('订单管理');
});

test('who has another role in another stall sees another home page, and asks for its figures alone', async () => {
  const { page, backend } = app;
  const person = backend.state.people.find(({ phone }) => phone === SALE_MANAGER);
  // Added before the login, so that the person has both stalls to choose from.
  person?.memberships.push({
    stallId: 106,
    name: '郑伟',
    roles: ['stall_cashier'],
    accountType: 2,
    enable: true,
  });
  await logIn(app, SALE_MANAGER);
  await button('青禾蔬菜商行').tap();
  await entry('票面总额').getByText(/[1-9]/).first().waitFor();
  // Recording starts when the first home page has its figures, so requests made for that one do
  // not count.
  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  await button('青禾蔬菜商行').tap();
  await page.getByRole('radio', { name: '大江蔬果行' }).tap();
  await button('确定').tap();
  await entry('当班实收').getByText(/[1-9]/).first().waitFor();
  assert.equal(await page.getByText('今日开码单转收银').count(), 0);
  // A path that ends in one of the two names yields that name, and others yield nothing. The new
  // home must have asked for `workStat` once and for `index/saler` not at all.
  assert.deepEqual(
    asked.flatMap((path) => /(index\/saler|workStat)$/.exec(path)?.[1] ?? []),
    ['workStat'],
  );
});

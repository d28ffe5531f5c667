/*
 * Checks what the app hands to the browser's share sheet, and what follows from it in the books
 * and on screen. A replacement for navigator.share notes the shared files in a global list inside
 * the page; takeShared removes the oldest entry and nothingIsShared checks that none is left.
 * Bills, chosen orders, a credit sale and a poster all go through that list. One app and its books
 * serve all tests, which are brought to a common start by startAtBuyers, and faults in the books
 * are looked at once at the end.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { debtsOf } from '../backend/credit/debtors';
import { openBooks } from '../backend/openBooks';
import type { Buyer } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { countPages, openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { pickBuyer } from './support/pickBuyer';
import { startAtBuyers } from './support/startAtBuyers';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures, Thumbs } from './support/thumbs';
import { until, untilEqual } from './support/until';

let app: AppUnderTest;
let findFaults: () => string[];

const books = () => openBooks(app.backend.state, 102);
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (words: string) => app.page.getByText(words, { exact: true });
const orders = () => app.page.getByTestId('order-row');
const settle = () => settled(app.page);

type Sharing = typeof globalThis & { shared: string[] };

/** Waits for what the page gives to the share sheet next, which no browser on Linux has. */
async function takeShared(): Promise<string> {
  // On an empty list shift gives undefined, which keeps waitForFunction polling. The entry is
  // removed in the same step in which it is found, so a later call waits for the next share.
  const given = await app.page.waitForFunction(() => (globalThis as Sharing).shared.shift());
  return String(await given.jsonValue());
}
/**
 * Makes sense only after takeShared has removed the expected entry. What remains would be a second
 * share, such as one set off by the second tap of tapTwice.
 */
const nothingIsShared = async () =>
  assert.deepEqual(await app.page.evaluate(() => (globalThis as Sharing).shared), []);

const debtor = (orderCount = 1): Buyer => {
  // debtsOf also counts the orders of the buyer's people, whereas buyer.debts holds his own alone.
  // The tests below rest on that difference.
  const found = books().buyers.find((buyer) => debtsOf(buyer).length >= orderCount);
  assert(found);
  return found;
};

/** Nobody waits for the backend to note it. */
const isReminded = (buyer: Buyer) => until(`${buyer.name} is reminded`, () => buyer.sharedAt !== undefined);

/** Opens the sheet from the row of a debtor. */
async function openSheet(buyer: Buyer): Promise<void> {
  // Another test may have reminded him already.
  buyer.sharedAt = undefined;
  await openPage(app, 'TotalCreditList', {});
  const debtors = app.page.getByTestId('debtor-row');
  await debtors.first().waitFor();
  await app.page.getByRole('search').last().tap();
  await app.page.locator('input:focus').pressSequentially(buyer.name);
  // count answers at once without waiting, so it is polled until the search has removed the other
  // debtors. Tapping earlier could hit a list that is still changing.
  await untilEqual(() => debtors.filter({ hasNotText: buyer.name }).count(), 0);
  await debtors.filter({ hasText: buyer.name }).getByText('分享').tap();
  await button('选择订单').waitFor();
  await settle();
}

before(async () => {
  app = await openApp({ orders: 60 });
  // Runs ahead of the page's own scripts on every load. The page is already open at this point,
  // hence the reload below; later reloads start with an empty list again.
  await app.page.addInitScript(() => {
    const given: string[] = [];
    // The global and the closure hold the same array, so it must be emptied in place and never
    // replaced.
    Object.assign(globalThis, { shared: given });
    Object.assign(navigator, {
      share: async ({ title = '', files = [] }: ShareData) => {
        // Notes title, type and whether the file exceeds 5000 bytes, which tells a real picture
        // from a nearly empty one. A share without a title leaves a leading space, as in '
        // image/jpeg true'; a share without files leaves no entry.
        for (const { type, size } of files) given.push(`${title} ${type} ${size > 5000}`);
      },
    });
  });
  await app.page.reload();
  await logIn(app, '13800000001');
  findFaults = watchBooks(books());
  await button('开单').waitFor();
});
after(async () => {
  // Closing comes first, so that the app is shut down even if the assertion fails.
  await app.close();
  assert.deepEqual(findFaults(), []);
});
beforeEach(() => startAtBuyers(app));

test('a whole bill goes out as a picture, and the buyer counts as reminded', async () => {
  const buyer = debtor();
  await openSheet(buyer);
  await tapTwice(button('全部账单'));
  assert.match(await takeShared(), new RegExp(`^${buyer.name}的账单-.* image/jpeg true$`));
  await text('今日已分享').waitFor();
  await isReminded(buyer);
  await nothingIsShared();
});

test('chosen orders are sent, those of some of the buyer’s people alone', async () => {
  const buyer = debtor(2);
  const count = debtsOf(buyer).length;
  await openSheet(buyer);
  await button('选择订单').tap();
  // All orders are chosen at the start. With two of the buyer's own and one of his people's, the
  // count goes from 3 to 2 when only he is picked, back to 3 when that is cleared, and to 2 when
  // one order is tapped off.
  await text(`已选 (${count}单)`).waitFor();
  await text('选择子买家').tap();
  await app.page.getByRole('heading', { name: '选择子买家' }).waitFor();
  await app.page.getByText(buyer.name, { exact: true }).last().tap();
  await button('确定').tap();
  await text(`已选 (${buyer.debts.length}单)`).waitFor();
  await button('清除子买家').tap();
  await orders().first().tap();
  await text(`已选 (${count - 1}单)`).waitFor();
  await button('微信分享').tap();
  await takeShared();
  await isReminded(buyer);
});

test('chosen orders are repaid, whole and alone', async () => {
  const buyer = debtor(2);
  // The newest order is left out, as it is expected in the first row, which is the one tapped
  // below. Sorting works on a copy, so the debts in the books keep their order.
  const [, ...others] = [...debtsOf(buyer)].sort((a, b) => b.time - a.time);
  await openPage(app, 'BuyerDetail', { buyerId: buyer.personId });
  const page = hosted(app);
  await page.getByRole('button', { name: '还款', exact: true }).tap();
  const pages = await countPages(app);
  await app.page.getByText('选择订单还款').tap();
  // Nothing is chosen beforehand here, so a tap picks the order, unlike on the sharing list, where
  // it takes one away.
  await orders().first().tap();
  await settle();
  await tapTwice(button('还款').last());
  await app.page.getByTestId('keys').last().waitFor();
  await settle();
  // One page for the choice of orders and one for the payment. A third would mean that the double
  // tap had opened the payment twice.
  assert.equal(await countPages(app), pages + 2);
  await button('还款').last().tap();
  await closeResult(app, '还款成功');
  assert.deepEqual(
    debtsOf(buyer)
      .map(({ orderNo }) => orderNo)
      .sort(),
    others.map(({ orderNo }) => orderNo).sort(),
  );
  assert.equal(await countPages(app), pages);
});

test('who is over the limit is sent the bill from the pay screen', async () => {
  const buyer = debtor();
  // Set in the books behind the app's back, so the page is reloaded to learn of it. With a limit
  // of 1, the debt this buyer already has puts him over it.
  buyer.creditAlarm = 1;
  await app.page.reload();
  await button('开单').tap();
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await app.page.getByRole('button', { name: /选好了/ }).tap();
  await text('买家').tap();
  await pickBuyer(app.page, buyer);
  await button('下单').tap();
  await app.page.getByTestId('keys').last().waitFor();
  await settle();
  const sellOnCredit = async () => {
    const thumbs = await Thumbs.over(app, app.page.getByTestId('keys').last());
    await thumbs.type('5', '收银');
  };
  await sellOnCredit();
  await button('发送账单').tap();
  assert.match(await takeShared(), new RegExp(`^${buyer.name}的账单`));
  // Lets the keypad's guard against repeated presses run out, since 收银 has been pressed before.
  await app.page.waitForTimeout(1300);
  // Once the bill has been sent, the sale goes through. The title checked next differs from the
  // bill's, which shows that a new share has taken place.
  await button('收银').tap();
  await button('发送签字确认').tap();
  assert.match(await takeShared(), /^您有一笔账单需要确认签字/);
});

test('a poster is looked at, and one picture of it goes into the moments', async () => {
  await openPage(app, 'ShareFriendCircle', {});
  await app.page.getByLabel('查看图片').first().tap();
  await app.page.getByTestId('picture-viewer').tap();
  await tapTwice(button('使用').first());
  assert.equal(await takeShared(), ' image/jpeg true');
  await settle();
  await nothingIsShared();
});

/*
 * Checks the two lists of buyers who owe money, the one for quick repayments and the one of all
 * debts, against figures worked out from the backend's books. A second client plays another till
 * and pays debts behind the page's back, so that the lists go stale on purpose. Each test reloads
 * the page and starts in the quick list, but the books carry over, so debts paid earlier stay
 * paid. Buyers are therefore picked by what a test needs of them at that moment.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import { num } from '@/core/num';
import { sumOf } from '../backend/common/sumOf';
import { creditOf, debtsOf, isOverLimit, overdueDays } from '../backend/credit/debtors';
import { openBooks } from '../backend/openBooks';
import { logIn as logInBeside } from '../backend/testing/testClient';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { countPages, openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { until, untilEqual } from './support/until';

const STALL = 102;

let app: AppUnderTest;
/** The other till. */
let colleague: Awaited<ReturnType<typeof logInBeside>>;

const books = () => openBooks(app.backend.state, STALL);
/**
 * Worked out anew at each call, so it leaves out whoever has paid in the meantime. The buyers are
 * live records: one picked before a repayment shows the lower credit after it.
 */
const debtors = () => books().buyers.filter((buyer) => creditOf(buyer) > 0);
const rows = () => app.page.getByTestId('debtor-row');
const row = (name: string) => rows().filter({ hasText: name });
const button = (name: string) => app.page.getByRole('button', { name, exact: true });
/**
 * Pages lie on top of each other and may show the same words, hence the last match.
 */
const shows = (text: string) => app.page.getByText(text, { exact: true }).last().waitFor();

before(async () => {
  app = await openApp({ orders: 60 });
  await logIn(app, '13800000001');
  colleague = await logInBeside(app.backend, '13800000002');
  await button('快速还款').waitFor();
});
after(() => app.close());
beforeEach(async () => {
  await app.page.reload();
  await button('快速还款').tap();
  await rows().first().waitFor();
  await settled(app.page);
});

/** From the list of quick repayments to that of all debts. */
async function openDebts(params: object = {}): Promise<void> {
  await openPage(app, 'TotalCreditList', params);
  await shows('欠款列表');
}

/** In the list of all debts. */
const showsTotalOf = (found: ReturnType<typeof debtors>) =>
  shows(`赊欠总额：${sumOf(found, creditOf)}，共${found.length}人赊欠`);

async function search(text: string): Promise<void> {
  await app.page.getByRole('search').last().tap();
  await app.page.locator('input:focus').pressSequentially(text);
}

async function searchDebts(name: string): Promise<void> {
  await search(name);
  // The same rule as the app's search, applied to the books. Finding the right sum and head count
  // also tells that the list has caught up with what was typed.
  await showsTotalOf(debtors().filter((buyer) => buyer.name.includes(name)));
}

/**
 * Goes to the backend as the other till does, so the page under test isn't told and keeps showing
 * the old debt.
 */
const payBack = (buyerUid: number, amount: number) =>
  colleague.ask('POST saas repayment/add', { buyerUid, payMethodAmountList: [{ payMethod: 1, amount }] });

/** The pay screen doesn't take what comes as soon as it's there for meant. */
async function payAll(): Promise<void> {
  await app.page.getByTestId('keys').last().waitFor();
  await settled(app.page);
  await button('还款').last().tap();
  await closeResult(app, '还款成功');
}

/**
 * The double tap stands for an impatient cashier. Tests that count pages afterwards would notice a
 * second pay screen.
 */
const payDirectly = async (name: string) => {
  await row(name).getByRole('button', { name: '还款' }).tap();
  await tapTwice(button('直接还款'));
};

test('the total follows the search and the filters', async () => {
  await openDebts();
  await showsTotalOf(debtors());
  await searchDebts(debtors()[0].name);
  await button('清空').tap();
  await showsTotalOf(debtors());

  const overLimit = debtors().filter(isOverLimit);
  // With nobody or everybody over the limit the filter could do nothing and still pass.
  assert(overLimit.length > 0 && overLimit.length < debtors().length);
  await button('筛选').tap();
  await button('超额').tap();
  await button('取消').tap();
  // 取消 has to drop the choice: the total is still that of all debtors.
  await showsTotalOf(debtors());
  await button('筛选').tap();
  await button('超额').tap();
  await button('确定').tap();
  await showsTotalOf(overLimit);
  await button('筛选').tap();
  await button('重置').tap();
  await showsTotalOf(debtors());
});

test('what a search finds is read from the top', async () => {
  // The height at which the first row stands, or undefined while it has no box.
  const place = async () => (await rows().first().boundingBox())?.y;
  const top = await place();
  await rows().last().scrollIntoViewIfNeeded();
  // Makes sure that the list really moved; otherwise the check at the end would hold without the
  // search doing a thing.
  assert.notEqual(await place(), top);
  // Part of every phone number.
  await search('1');
  await untilEqual(place, top);
});

test('who comes from the figure of buyers over their limit sees them, and can see all again', async () => {
  await openDebts({ filterType: 'exceedingCount' });
  await rows().getByText('超额').first().waitFor();
  await settled(app.page);
  // Compares the 超额 marks with the 最长赊欠 labels: as many of one as of the other means that no buyer
  // within the limit is listed.
  assert.equal(await rows().getByText('超额').count(), await rows().getByText('最长赊欠').count());
  await button('筛选').tap();
  await button('重置').tap();
  await app.page.getByText(`共${debtors().length}人赊欠`).waitFor();
});

test('one chosen order is repaid, and the list is open again with the rest', async () => {
  // With a single debt, repaying one order would clear the buyer and leave no rest to look for.
  const buyer = debtors().find((one) => debtsOf(one).length > 1);
  assert(buyer);
  const [oldest] = debtsOf(buyer);
  // The rest is looked for as text further down, and plain subtraction can leave a tail, as 0.3 -
  // 0.1 gives 0.19999999999999998.
  const rest = num.minus(creditOf(buyer), oldest.amount);
  const pages = await countPages(app);
  await row(buyer.name).getByRole('button', { name: '还款' }).tap();
  await button('选择订单还款').tap();
  await app.page.getByText(`下欠 ${oldest.amount}`).tap();
  await button('还款').last().tap();
  await app.page.getByTestId('keys').last().waitFor();
  // Two pages more: the choice of orders and the pay screen. Once paid, both have to be gone.
  assert.equal(await countPages(app), pages + 2);
  await payAll();
  assert.equal(await countPages(app), pages);
  assert.equal(creditOf(buyer), rest);
  await row(buyer.name).getByText(`下欠：${rest}元`).waitFor();
});

test('a debt that another till has lowered is asked for as it is by now', async () => {
  // More than 100, so that after the other till's 60 there is still something to pay: 150 would
  // leave 90.
  const buyer = debtors().find((one) => creditOf(one) > 100);
  assert(buyer);
  const rest = num.minus(creditOf(buyer), 60);
  assert.equal((await payBack(buyer.personId, 60)).code, 200);
  const pages = await countPages(app);
  await payDirectly(buyer.name);
  // The row was loaded before the other till paid, so this figure can't come from it: the app has
  // to ask again on the tap.
  await shows(`总赊欠 ${rest}`);
  assert.equal(await countPages(app), pages + 1);
  await payAll();
  assert.equal(creditOf(buyer), 0);
  await row(buyer.name).waitFor({ state: 'detached' });
});

test('a debt that another till has taken leaves the list instead, and the cashier is told', async () => {
  const [buyer] = debtors();
  assert.equal((await payBack(buyer.personId, creditOf(buyer))).code, 200);
  const pages = await countPages(app);
  await payDirectly(buyer.name);
  await hear(app, '买家暂无赊欠，不可操作还款');
  await row(buyer.name).waitFor({ state: 'detached' });
  // No pay screen was opened for a debt of nothing.
  assert.equal(await countPages(app), pages);
});

test('nobody who has left the list is taken to the pay screen by a late answer', async () => {
  const [buyer] = debtors();
  // Filled in by the route below once the app's request has arrived. Until it is called, that
  // request hangs, which leaves time to go away from the list.
  let answer: (() => void) | undefined;
  await app.page.route('**/buyer/purchase/**', async (route) => {
    await new Promise<void>((resolve) => (answer = resolve));
    await route.continue();
  });
  await payDirectly(buyer.name);
  await app.page.getByRole('progressbar').last().waitFor();
  // Leaving before the request is held would test nothing, as no answer would be on its way.
  await until('the app asks what the buyer owes', () => answer !== undefined);
  await app.page.keyboard.press('Escape');
  await rows().first().waitFor({ state: 'detached' });
  // Starts listening before the answer is let go, or the response could slip by unseen.
  const answered = app.page.waitForResponse('**/buyer/purchase/**');
  answer?.();
  await (await answered).finished();
  await settled(app.page);
  await button('快速还款').waitFor();
  // The counter has no 返回, so one that turns up would belong to a page opened by the late answer.
  assert.equal(await button('返回').count(), 0);
  // Routes stay on the page through a reload and would hold up the requests of later tests.
  await app.page.unroute('**/buyer/purchase/**');
});

test('a debt is handed to the collector with the buyer whom it is about', async () => {
  // Needs a phone number to look for in the frame, and a debt that is overdue.
  const buyer = debtors().find((one) => one.phone && overdueDays(one, Date.now()) > 0);
  assert(buyer);
  await openDebts({ filterDelegable: '1' });
  await row(buyer.name).getByRole('button', { name: '委托催款' }).tap();
  await app.page.frameLocator('iframe').getByText(buyer.phone).waitFor();
});

test('a repayment and a new debt on pages further on show on the way back', async () => {
  const { page } = app;
  // One debt means one order row, which the bare tap on `order-row` below depends on.
  const buyer = debtors().find((one) => debtsOf(one).length === 1 && one.alias.length === 0);
  assert(buyer);
  // For buttons inside the hosted page. Those of the app itself go through `button`, and the test
  // switches between the two as it moves on.
  const onPage = (name: string) => hosted(app).getByRole('button', { name, exact: true });
  const goBack = async () => {
    await settled(page);
    await page.keyboard.press('Escape');
  };
  await openDebts();
  await searchDebts(buyer.name);
  // The list of quick repayments below has the same rows.
  const listed = row(buyer.name).filter({ hasText: '总赊欠' });
  // From here the pages pile up: buyer, credit orders, order, and the buyer once more. The four
  // steps back at the end undo them one by one, and each page has to show what happened above it.
  await listed.getByText(buyer.name).tap();
  await onPage('赊欠订单').tap();
  await page.getByTestId('order-row').tap();
  await hosted(app).getByText(buyer.name).tap();
  await onPage('录入赊欠').waitFor();
  await onPage('还款').tap();
  await button('直接还款').tap();
  await payAll();
  await onPage('录入赊欠').tap();
  await page.getByPlaceholder('请输入金额').waitFor();
  await settled(page);
  await page.getByPlaceholder('请输入金额').fill('12.5');
  await button('提交').tap();
  await shows('买家详情');

  // The order that was paid asks for nothing any more.
  await goBack();
  await onPage('作废').waitFor();
  await onPage('还款').waitFor({ state: 'detached' });
  await goBack();
  await page.getByTestId('order-row').getByText('12.5', { exact: true }).waitFor();
  await goBack();
  await goBack();
  // The old debt is paid, so the total is the new 12.5 alone.
  await listed.getByText('12.5', { exact: true }).first().waitFor();
});

// Stands last: the app takes the buyer’s next repayment for this one.
test('an order isn’t asked for again whose repayment got no answer', async () => {
  const [buyer] = debtors();
  const count = debtsOf(buyer).length;
  const orders = app.page.getByTestId('order-row');
  await row(buyer.name).getByRole('button', { name: '还款' }).tap();
  await button('选择订单还款').tap();
  await orders.first().tap();
  await button('还款').last().tap();
  await app.page.getByTestId('keys').last().waitFor();
  await settled(app.page);
  // The backend books the repayment, but the app doesn't hear of it.
  await loseNextAnswer(app, '**/repayment/add');
  await button('还款').last().tap();
  await hear(app, '网络异常');
  // Booked in spite of the error shown: of three debts, two would be left.
  assert.equal(debtsOf(buyer).length, count - 1);
  await settled(app.page);
  await app.page.keyboard.press('Escape');
  // The choice of orders was loaded before the repayment, so it has to drop the paid order
  // although no success was reported.
  await untilEqual(() => orders.count(), count - 1);
});

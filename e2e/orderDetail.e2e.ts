/*
 * Tries what can be done from the page of an order: change it, make it void, repay it, and correct
 * the cost of returned goods. The order itself stands in a hosted page, which `shown` and `onPage`
 * reach into, while `button` finds what belongs to the app around it. One app serves all tests;
 * each starts at the counter, gets its order from another till or by direct requests, and checks
 * the books as well as the screen. After each test the watcher must have found no fault in those
 * books.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, test } from 'node:test';
import { PACK_KIND, STALL_SALE_METHOD } from '@/core/enums';
import { num } from '@/core/num';
import { allGoods } from '../backend/goods/findGoods';
import { openBooks } from '../backend/openBooks';
import type { Order } from '../backend/records';
import { logIn as logInDirectly } from '../backend/testing/testClient';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { countPages, openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { openTillBeside } from './support/openTillBeside';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures, Thumbs, typeOnNewPage } from './support/thumbs';
import { untilEqual } from './support/until';

const STALL = 102;
const OWNER = '13800000001';

let app: AppUnderTest;
let findFaults: () => string[];

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const total = () => app.page.getByRole('button', { name: /选好了/ });
const books = () => openBooks(app.backend.state, STALL);
const shown = () => hosted(app);
const onPage = (name: string) => shown().getByRole('button', { name, exact: true });
const settle = () => settled(app.page);

/** Another till has just put it on credit. */
async function sellOnCredit(): Promise<Order> {
  const buyer = books().buyers.find(({ creditAlarm }) => !creditAlarm);
  assert(buyer);
  const sell = await openTillBeside(app, OWNER);
  return sell({ buyerUid: buyer.personId, saleNumber: 5, isOwed: true });
}

/**
 * Goes straight to the page, without the list. The print button tells that the hosted content is
 * there, and the page has to come to rest before a tap can be sure of its target.
 */
async function open({ orderNo }: Order): Promise<void> {
  await openPage(app, 'OrderDetail', { p: orderNo, tag: 'OrderManage' });
  await onPage('打印').waitFor();
  await settle();
}

before(async () => {
  app = await openApp({ orders: 60 });
  findFaults = watchBooks(books());
  await logIn(app, OWNER);
  await button('开单').waitFor();
});
after(() => app.close());
// Tests end on various pages, and one that failed may have stopped anywhere.
beforeEach(() => startAtCounter(app));
afterEach(() => assert.deepEqual(findFaults(), []));

test('a changed order takes the place of the one on show', async () => {
  const order = await sellOnCredit();
  await open(order);
  // Counted with the order open. Cart and till come on top of it and have to be gone again at the
  // end.
  const pages = await countPages(app);
  await onPage('改单').tap();
  await app.page.getByTestId('cart-line').first().waitFor();
  await settle();
  await button('下单').tap();
  await app.page.getByTestId('keys').last().waitFor();
  await settle();
  await button('收银').tap();
  await closeResult(app, '收银成功');
  await shown().getByText('已付款').waitFor();
  // The same number of pages means that the new order took the old one's place and wasn't opened
  // above it.
  assert.equal(await countPages(app), pages);
  const next = books().orders.get(order.orderNo)?.replacedBy;
  assert(next);
  assert.equal(books().orders.get(next)?.orderSaleAmount, order.orderSaleAmount);
  // The hosted page must have been given the new number. The `&` keeps a longer number with the
  // same beginning from matching.
  assert.match(
    (await app.page.locator('iframe').last().getAttribute('src')) ?? '',
    new RegExp(`orderNo=${next}&`),
  );
});

test('an order is found in the list, made void once, and stands there as void', async () => {
  const order = await sellOnCredit();
  await openPage(app, 'OrderManage', { tabIndex: 1 });
  const row = app.page.getByText(`票号 ${String(order.todayNo).padStart(4, '0')}`);
  await app.page.getByText('请输入买家姓名或票号').tap();
  await app.page.locator('input:focus').fill(order.buyerName);
  await app.page.keyboard.press('Enter');
  // The rows of before have other buyers, too.
  const others = app.page.getByTestId('order-row').filter({ hasNotText: order.buyerName });
  // The former rows may stay until the search is answered. Once no other buyer is left, a tap on
  // the row can't meet a list that is about to change.
  await untilEqual(() => others.count(), 0);
  await row.first().tap();
  await onPage('作废').tap();
  await app.page.getByText('（作废后不可恢复）').waitFor();
  // The second tap of the pair must not disturb what the first has set off.
  await tapTwice(button('作废'));
  await shown().getByText('已作废').waitFor();
  // `count` doesn't wait. Without a button that is sure to come, the check below could pass merely
  // because the page is still empty.
  await onPage('打印').waitFor();
  assert.equal(await onPage('改单').count(), 0);
  await button('分享').waitFor({ state: 'detached' });
  assert(books().orders.get(order.orderNo)?.cancelTime);
  await button('返回').last().tap();
  await row.first().waitFor();
});

test('why an order cannot be made void stands in a dialog', async () => {
  const order = await sellOnCredit();
  await open(order);
  await onPage('还款').tap();
  await typeOnNewPage(app, '1', '0', '还款');
  await closeResult(app, '还款成功');
  // A repayment of 10 is taken off what was owed: 45 would become 35.
  await shown()
    .getByText(`${num.minus(order.checkout?.creditAmount, 10)}元`)
    .waitFor();
  await onPage('作废').tap();
  await button('作废').tap();
  await app.page.getByText('订单已有还款，请先撤销还款').waitFor();
  await button('我知道了').tap();
  // The books have to agree with the dialog: the refused order bears no time of cancelling.
  assert.equal(books().orders.get(order.orderNo)?.cancelTime, undefined);
});

test('a repayment or a change that is given up leaves the sale at the counter as it was', async () => {
  // This sale is begun and left open on purpose. Its single kind of goods has to be there at the
  // end.
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await total().filter({ hasText: '1种' }).waitFor();
  await open(await sellOnCredit());
  // A double tap may open only one page, as a single step back has to lead to the order again.
  await tapTwice(onPage('还款'));
  await app.page.getByTestId('keys').last().waitFor();
  await settle();
  await button('返回').last().tap();
  await settle();
  await tapTwice(onPage('改单'));
  await app.page.getByTestId('cart-line').first().waitFor();
  await settle();
  // Unlike the repayment, a change that has been begun asks before it is dropped.
  await button('返回').last().tap();
  await app.page.getByText('确定要取消修改吗？').waitFor();
  await button('确定').last().tap();
  await app.page.getByTestId('cart-line').first().waitFor({ state: 'detached' });
  await settle();
  // A trial makes all the checks of a tap but doesn't tap: the button has to be within reach with
  // nothing above it, and nothing gets printed.
  await onPage('打印').tap({ trial: true });
  await button('返回').last().tap();
  // Both the goods and the passing customer are back, so neither the cart nor the buyer of the
  // changed order has stayed at the counter.
  await total().filter({ hasText: '1种' }).waitFor();
  await app.page.getByRole('tab', { name: /临时客户/ }).waitFor();
});

test('what returned goods have cost is corrected with two thumbs', async () => {
  // The return is entered by requests, as only its correction is to be tried on the screen.
  const { ask } = await logInDirectly(app.backend, OWNER);
  // Leaves goods of one kind of sale and packing that are still open and have no grades. Two of
  // them become the lines of the return.
  const goods = allGoods(books()).filter(
    ({ saleType, packKind, closed, grades }) =>
      saleType === STALL_SALE_METHOD.self_support &&
      packKind === PACK_KIND.ding_zhuang &&
      !closed &&
      grades.length === 0,
  );
  const calculationItemList = goods.slice(0, 2).map(({ batchItemId, packKind, packWeight, unitPrice }) => ({
    batchItemId,
    packKind,
    packWeight,
    unitPrice,
    calculationKey: '101',
    saleNumber: 2,
  }));
  const { data } = await ask('POST saas order/add', {
    strategyEnum: 'RETURN_ORDER',
    buyerUid: 0,
    cartId: 9,
    calculationItemList,
  });
  const { orderNo, orderSaleAmount } = data;
  // The whole amount is paid back in one payment, which takes the number and the sum from the
  // order just added.
  const paidOut = [{ payMethod: 1, amount: orderSaleAmount }];
  await ask('POST saas order/v650/returnCashier', { orderNo, payMethodAmountList: paidOut });

  await openPage(app, 'OrderDetail', { p: orderNo });
  await app.page.getByText('退货详情').waitFor();
  await tapTwice(onPage('修改退货成本'));
  await app.page.getByTestId('keys').waitFor();
  await settle();
  const thumbs = await Thumbs.over(app, app.page.getByTestId('keys'));
  // 12.345 is typed, but 12.34 is expected below: the third decimal must not get in. 下一项 then
  // moves on, and 7 goes to the second line.
  await thumbs.type('1', '2', '.', '3', '4', '5', '下一项', '7', '下一项', '下一项');
  // The last of these buttons belongs to the second line, so only its unit becomes `2`, while the
  // first keeps `0`.
  await app.page.getByLabel('成本单位').last().tap();
  await app.page.getByRole('menuitem').last().tap();
  await tapTwice(button('确定'));
  // The keys go once the correction is done, and only then are the books worth reading.
  await app.page.getByTestId('keys').waitFor({ state: 'detached' });
  const lines = books().orders.get(orderNo)?.calculationItemList ?? [];
  assert.deepEqual(
    lines.map((line) => [line.returnPurchaseUnitPrice, line.returnPurchaseUnitType]),
    [
      [12.34, '0'],
      [7, '2'],
    ],
  );
});

import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import type { FrameLocator } from 'playwright-core';
import { sumOf } from '../backend/common/sumOf';
import { openBooks } from '../backend/openBooks';
import type { Buyer, Order } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp, openOtherPhone } from './support/app';
import { closeResult } from './support/closeResult';
import { openPage } from './support/hook';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { pickBuyer } from './support/pickBuyer';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { enterFigures, typeOnNewPage } from './support/thumbs';
import { until, untilEqual } from './support/until';

const SUPPLIER = '海南南繁基地';
/** A box of apples, with the fee for its trade. Its basket is lent for a deposit of 15 元. */
const BOX = 85.5 + 0.5;
/** 60 元 by the memo order; four boxes, one of which came back without its basket. */
const SOLD = 60 + 4 * (BOX + 15) - BOX;
const SPENT = 36.5;
/** 15 元 are still owed. */
const RECEIVED = SOLD - 15 - SPENT;

let owner: AppUnderTest;
let cashier: AppUnderTest;
let buyer: Buyer;
let findFaults: () => string[];

const books = () => openBooks(owner.backend.state, 102);
const button = ({ page }: AppUnderTest, name: string) =>
  page.getByRole('button', { name, exact: true }).last();
const figure = ({ page }: AppUnderTest, name: string) =>
  page.getByRole('button', { name: new RegExp(name) }).first();
const hosted = ({ page }: AppUnderTest): FrameLocator => page.frameLocator('iframe').last();

/** Waits until the cells of a page show these amounts. */
const showsFigures = (phone: AppUnderTest, figures: Record<string, number>) =>
  untilEqual(async () => {
    const names = Object.keys(figures);
    const texts = await Promise.all(names.map((name) => figure(phone, name).innerText()));
    return Object.fromEntries(names.map((name, index) => [name, Number.parseFloat(texts[index])]));
  }, figures);

const stockOf = (name: string) => {
  const found = books().goods.findLast(({ productName }) => productName === name);
  assert(found, `There is no ${name}`);
  return found.stock;
};
const lastOrder = (): Order => {
  const order = [...books().orders.values()].at(-1);
  assert(order);
  return order;
};

/** Types the figures of the goods of a stock-in, from the row that is tapped on. */
async function enterStock(phone: AppUnderTest, row: string, ...keys: string[]): Promise<void> {
  await phone.page.getByText(row, { exact: true }).last().tap();
  await typeOnNewPage(phone, ...keys, '完成入库');
  await phone.page.getByTestId('keys').last().waitFor({ state: 'detached' });
  await settled(phone.page);
}

async function putIntoCart(phone: AppUnderTest, column: string, goods: string, ...figures: string[]) {
  const { page } = phone;
  await page.getByTestId('column').getByText(column, { exact: true }).first().tap();
  await page.getByTestId('goods').filter({ hasText: goods }).first().tap();
  await enterFigures(phone, ...figures);
  await page.getByRole('button', { name: /选好了/ }).tap();
  await button(phone, '下单').or(button(phone, '开码单')).first().waitFor();
  await settled(page);
}

/** Boxes of apples, for cash. */
async function sell(count: string): Promise<void> {
  await putIntoCart(cashier, '水果', '苹果', count);
  await button(cashier, '下单').tap();
  await typeOnNewPage(cashier, '收银');
  await closeResult(cashier, '收银成功');
}

async function openOrder(phone: AppUnderTest, { orderNo }: Order): Promise<void> {
  await openPage(phone, 'OrderDetail', { p: orderNo, tag: 'OrderManage' });
  await hosted(phone).getByRole('button', { name: '打印', exact: true }).waitFor();
  await settled(phone.page);
}

before(async () => {
  owner = await openApp();
  findFaults = watchBooks(books());
  const found = books().buyers.find(
    ({ creditAmount, prestoreAmount }) => creditAmount + prestoreAmount === 0,
  );
  assert(found);
  buyer = found;
  await logIn(owner, '13800000001');
});
after(() => owner.close());

async function bringInGoods(): Promise<void> {
  const { page } = owner;
  await button(owner, '开单').tap();
  await button(owner, '新增批次').tap();
  await page.getByText('代卖', { exact: true }).tap();
  await page.getByText('请选择货主').tap();
  await page.getByTestId('supplier-choice').filter({ hasText: SUPPLIER }).tap();
  await until('a number is proposed', async () =>
    /\d{4}/.test((await page.getByLabel('批次号').getAttribute('placeholder')) ?? ''),
  );
  await settled(page);
  await button(owner, '添加货品').tap();
  await page.getByTestId('goods-choice').filter({ hasText: '娃娃菜' }).tap();
  await button(owner, '选好了').tap();
  await enterStock(owner, '1.娃娃菜', '3', '0');
  await button(owner, '确定').tap();
  await page.getByTestId('column').getByText(SUPPLIER, { exact: true }).first().waitFor();
  assert.equal(stockOf('娃娃菜').number, 30);

  const apples = stockOf('苹果').number;
  await settled(page);
  await button(owner, '新增批次').tap();
  await page.getByText('自营', { exact: true }).tap();
  await button(owner, '添加货品').tap();
  await page.getByTestId('supplier-choice').filter({ hasText: '周记果品' }).tap();
  await page.getByTestId('goods-choice').filter({ hasText: '苹果' }).tap();
  await button(owner, '选好了').tap();
  await enterStock(owner, '1.苹果', '1', '0', '下一项', '6', '0');
  await button(owner, '确定').tap();
  await untilEqual(async () => stockOf('苹果').number, apples + 10);
}

async function sellByMemo(): Promise<void> {
  const seller = await openOtherPhone(owner);
  await logIn(seller, '13800000005');
  await button(seller, '开单').tap();
  await putIntoCart(seller, SUPPLIER, '娃娃菜', '5');
  await seller.page.getByText('买家', { exact: true }).tap();
  await pickBuyer(seller.page, buyer);
  await button(seller, '开码单').tap();
  await closeResult(seller, '开码单成功');
  await seller.close();

  cashier = await openOtherPhone(owner);
  const { page } = cashier;
  await logIn(cashier, '13800000002');
  await button(cashier, '开单').tap();
  await page.getByText('码单', { exact: true }).tap();
  await page
    .getByText(/码单号/)
    .first()
    .tap();
  await page.getByText('货品明细').waitFor();
  await settled(page);
  await button(cashier, '收银').tap();
  await typeOnNewPage(cashier, '4', '0', '收银');
  await closeResult(cashier, '赊欠成功');
  assert.equal(buyer.creditAmount, 20);
  await openOrder(cashier, lastOrder());
  await hosted(cashier).getByRole('button', { name: '还款', exact: true }).tap();
  await typeOnNewPage(cashier, '5', '还款');
  await closeResult(cashier, '还款成功');
  await hosted(cashier).getByText('15元', { exact: true }).first().waitFor();
}

async function correctSales(): Promise<void> {
  const { page } = cashier;
  await startAtCounter(cashier);
  await sell('2');
  await openOrder(cashier, lastOrder());
  await hosted(cashier).getByRole('button', { name: '作废', exact: true }).tap();
  await page.getByText('（作废后不可恢复）').waitFor();
  await settled(page);
  await button(cashier, '作废').tap();
  await hosted(cashier).getByText('已作废').waitFor();
  await settled(page);
  await button(cashier, '返回').tap();
  await sell('4');
  await openOrder(cashier, lastOrder());
  await hosted(cashier).getByRole('button', { name: '退货', exact: true }).tap();
  await page.getByTestId('cart-line').tap();
  await enterFigures(cashier, '1');
  await button(cashier, '退货').tap();
  await page.getByText('退货', { exact: true }).last().waitFor();
  await settled(page);
  await button(cashier, '确定退货').tap();
  await closeResult(cashier, '退货成功');
}

async function endShift(): Promise<void> {
  const { page } = cashier;
  await page.reload();
  await button(cashier, '录收支').tap();
  await page.getByPlaceholder('请输入金额').fill(String(SPENT));
  await button(cashier, '保存').tap();
  await hear(cashier, '录入成功');
  await showsFigures(cashier, { 票面总额: SOLD, 当班实收: RECEIVED });
  await figure(cashier, '票面总额').tap();
  await page.getByRole('button', { name: /36\.5\s*当班支出/ }).waitFor();
  await settled(page);
  await button(cashier, '交账').tap();
  await button(cashier, '确定').tap();
  await hear(cashier, '交账成功');
  await showsFigures(cashier, { 班次实收: RECEIVED });
}

/** A box is spoilt, too. */
async function readDay(apples: number, fees: number): Promise<void> {
  const { page } = owner;
  await page.reload();
  await showsFigures(owner, {
    ...{ 总营收: SOLD, 买家赊欠: 15, 历史还款: 0 },
    ...{ 总支出: SPENT + fees, 总收款: RECEIVED - fees },
  });
  await openEntry(page, '管理', '入库-货品');
  await button(owner, '操作苹果').tap();
  await page.getByRole('menuitem', { name: '报损' }).tap();
  await typeOnNewPage(owner, '1', '确定报损');
  await hear(owner, '操作成功！');
  // Ten came, four were sold, one of them came back.
  await page.getByText(new RegExp(`^${apples + 10 - 4 + 1 - 1}箱`)).waitFor();
  assert.equal(stockOf('娃娃菜').number, 30 - 5);
  assert.equal(buyer.creditAmount, 15);
}

test('every figure of a day agrees with the books', async () => {
  const { number: apples } = stockOf('苹果');
  // Of what came in before.
  const fees = sumOf(books().moneyEntries.values(), ({ amount }) => amount);
  await bringInGoods();
  await sellByMemo();
  await correctSales();
  await endShift();
  await readDay(apples, fees);
  assert.deepEqual(findFaults(), []);
});

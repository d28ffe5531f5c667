/*
 * Plays one working day of a market stall on four phones and checks that the figures shown to
 * owner, cashier, manager and seller agree with amounts worked out by hand at the top. Goods come
 * in, are ordered, paid for, corrected, spoilt and settled, and then the shifts are handed over
 * and the day is read. The constants build on each other and on the exact counts typed in the
 * steps, so a changed quantity in a step needs the same change up there. The steps share the
 * phones, one buyer and the books of the backend; the single test at the end fixes which run side
 * by side and which must wait.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { num } from '@/core/num';
import { sumOf } from '../backend/common/sumOf';
import { creditOf } from '../backend/credit/debtors';
import { allGoods } from '../backend/goods/findGoods';
import { openBooks } from '../backend/openBooks';
import type { Buyer, Order } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { acceptDialogs } from './support/acceptDialogs';
import { type AppUnderTest, openApp, openOtherPhone } from './support/app';
import { closeResult } from './support/closeResult';
import { connectScale } from './support/connectScale';
import { enterFee } from './support/enterFee';
import { hosted, hostedTells } from './support/hostedPage';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { openEntry, openTab } from './support/openEntry';
import { button, chooseGoods, goBack, goToCounter, openCart, openOrder } from './support/phoneMoves';
import { pickBuyer } from './support/pickBuyer';
import { settled } from './support/stillness';
import { enterFigures, typeOnNewPage } from './support/thumbs';
import { until, untilEqual } from './support/until';

// The truck of a supplier, who gets what his goods bring less a commission of 8% and 0.5 元 for each piece.
const SUPPLIER = '海南南繁基地';
/**
 * Five boxes at 98 make 490.
 */
const LILIES = 5 * 98;
/** 23.45 公斤 on the scale are 46.9 斤, at 2.6 元. */
const BROCCOLI = 121.94;
/**
 * The commission is 8% of 490 + 121.94 = 611.94, which is 48.9552 and rounds to 48.96. Only the
 * five boxes of lilies pay for pieces, as the broccoli is sold by weight, so 48.96 + 2.5 = 51.46
 * is kept.
 */
const KEPT = 48.96 + 5 * 0.5;
/**
 * 611.94 - 51.46 = 560.48 go to the supplier.
 */
const PAYABLE = num.minus(num.plus(LILIES, BROCCOLI), KEPT);

// Own apples. A box brings a fee for its trade; its basket is lent for a deposit.
const BOX = 85.5 + 0.5;
/**
 * Lent with each box of apples, so a box costs the buyer 86 + 15 = 101 until the basket is back.
 */
const DEPOSIT = 15;
const BOUGHT_FOR = 60;

/** Lilies and three boxes of apples. 700 元 are paid at once, 33 later, and two baskets come back. */
const MEMO = LILIES + 3 * (BOX + DEPOSIT);
/**
 * 793 - 700 - 33 leaves 60, and the two baskets take another 30 off the debt instead of being paid
 * out in cash. 30 stay owed.
 */
const OWED = MEMO - 700 - 33 - 2 * DEPOSIT;
/** One box, sold by somebody who may not hand over. */
const SOLD_BESIDE = BOX + DEPOSIT;
/** Both memo orders, and four boxes of which one came back without its basket. */
const SOLD = num.plus(MEMO + 4 * (BOX + DEPOSIT) - BOX, BROCCOLI);
/** The deposits that were paid back are expenses of the shift. */
const RECEIVED = num.minus(SOLD, OWED + 2 * DEPOSIT);
/**
 * Entered by the owner in enterLosses, so it weighs on his own shift and not on the cashier's.
 */
const SPENT = 36.5;
/**
 * Three by the memo order, one by the seller and four by the cashier, less the one returned: 7.
 * The sale that was voided counts for nothing.
 */
const BOXES = 3 + 1 + 4 - 1;

/**
 * The other phones are opened from this one, and its backend is the one whose books are read.
 */
let owner: AppUnderTest;
let cashier: AppUnderTest;
/** Takes orders, which others check out. */
let manager: AppUnderTest;
/** Sells, and takes orders from the scale. */
let seller: AppUnderTest;
/**
 * The record itself and not a copy made here: later steps read creditAmount and baskets from this
 * same object after the phones have changed them.
 */
let buyer: Buyer;
let findFaults: () => string[];

/**
 * A function, because owner is not set before the hook has run.
 */
const books = () => openBooks(owner.backend.state, 102);
/**
 * The name is matched as a pattern anywhere in the button's label, since the label holds the
 * amount too. With several matches the first one counts.
 */
const figure = ({ page }: AppUnderTest, name: string) =>
  page.getByRole('button', { name: new RegExp(name) }).first();

/** Waits until the cells of a page show these amounts. */
const showsFigures = (phone: AppUnderTest, figures: Record<string, number>) =>
  untilEqual(async () => {
    const names = Object.keys(figures);
    const texts = await Promise.all(names.map((name) => figure(phone, name).innerText()));
    // Thousands separators must go first, because parseFloat stops at a comma: "1,232.94" would
    // read as 1. A cell without a number yet gives NaN, which equals none of the amounts.
    return Object.fromEntries(
      names.map((name, index) => [name, Number.parseFloat(texts[index].replaceAll(',', ''))]),
    );
  }, figures);

/**
 * Takes the last match among all goods, and fails with the name instead of reading the stock of
 * nothing. packKind is part of the search, so the same product packed in another way is passed
 * over.
 */
const stockOf = (name: string, packKind: number) => {
  const found = allGoods(books()).findLast(
    (goods) => goods.productName === name && goods.packKind === packKind,
  );
  assert(found, `There is no ${name}`);
  return found.stock;
};
const lilies = () => stockOf('鲜百合', 1).number;
const broccoli = () => stockOf('西蓝花', 3).weight;
const apples = () => stockOf('苹果', 1).number;
/**
 * Whatever stands last in the books, no matter who sold it. The cashier can rely on it after a
 * checkout only because the step that runs beside his, enterLosses, makes no order.
 */
const lastOrder = (): Order => {
  const order = [...books().orders.values()].at(-1);
  assert(order);
  return order;
};

async function openPhone(phone: string): Promise<AppUnderTest> {
  const other = await openOtherPhone(owner);
  await logIn(other, phone);
  return other;
}

/** Types the figures of the goods of a stock-in, from the row that is tapped on. */
async function enterStock(phone: AppUnderTest, row: string, ...keys: string[]): Promise<void> {
  // The last match is meant, as the same words may also stand on a page further down.
  await phone.page.getByText(row, { exact: true }).last().tap();
  await typeOnNewPage(phone, ...keys, '完成入库');
  await phone.page.getByTestId('keys').last().waitFor({ state: 'detached' });
  await settled(phone.page);
}

/** Boxes of apples, for cash. */
async function sell(phone: AppUnderTest, count: string): Promise<void> {
  // The deposit is charged along with the goods, so '1' brings in 101 and '2' brings in 202. No
  // amount is typed before 收银, so the proposed one is paid in full.
  await chooseGoods(phone, '水果', '苹果');
  await enterFigures(phone, count);
  await openCart(phone);
  await button(phone, '下单').tap();
  await typeOnNewPage(phone, '收银');
  await closeResult(phone, '收银成功');
}

before(async () => {
  owner = await openApp();
  // Watching has to begin before the first entry; the test asks for the faults at its very end.
  findFaults = watchBooks(books());
  // Somebody with neither debt nor money paid ahead, so that his balance later is exactly what
  // this day leaves: 93 after the checkout, 60 after the repayment, 30 after the baskets.
  const found = books().buyers.find(
    ({ creditAmount, prestoreAmount }) => creditAmount + prestoreAmount === 0,
  );
  assert(found);
  buyer = found;
  await logIn(owner, '13800000001');
});
after(() => owner.close());

async function bringInTruck(): Promise<void> {
  const { page } = owner;
  await goToCounter(owner);
  await button(owner, '新增批次').tap();
  await page.getByText('代卖', { exact: true }).tap();
  await page.getByText('请选择货主').tap();
  await page.getByTestId('supplier-choice').filter({ hasText: SUPPLIER }).tap();
  // The form fills in its proposal late, as a placeholder. Going on before four digits are there
  // would leave the batch without it.
  await until('a number is proposed', async () =>
    /\d{4}/.test((await page.getByLabel('批次号').getAttribute('placeholder')) ?? ''),
  );
  await settled(page);
  await button(owner, '添加货品').tap();
  const choose = async (category: string, goods: RegExp) => {
    await page.getByText(category, { exact: true }).last().tap();
    await page.getByTestId('goods-choice').filter({ hasText: goods }).tap();
  };
  await choose('未分类', /鲜百合/);
  await choose('瓜茄', /西蓝花散/);
  await button(owner, '选好了').tap();
  await enterStock(owner, '1.鲜百合', '3', '0');
  await enterStock(owner, '2.西蓝花', '2', '0', '0');
  await button(owner, '确定').tap();
  await page.getByTestId('column').getByText(SUPPLIER, { exact: true }).first().waitFor();
  // Exact amounts and not differences: before the truck came, neither of the two had any stock
  // under these names.
  assert.deepEqual([lilies(), broccoli()], [30, 200]);
}

async function bringInOwnGoods(): Promise<void> {
  const { page } = owner;
  // Apples are in stock already, so what counts is the difference. It is read before anything is
  // entered.
  const before = apples();
  await settled(page);
  await button(owner, '新增批次').tap();
  await page.getByText('自营', { exact: true }).tap();
  await button(owner, '添加货品').tap();
  await page.getByTestId('supplier-choice').filter({ hasText: '周记果品' }).tap();
  await page.getByTestId('goods-choice').filter({ hasText: '苹果' }).tap();
  await button(owner, '选好了').tap();
  // Each argument is one key, hence the spread: '1', '0' for ten boxes, then '6', '0' for the
  // price of each.
  await enterStock(owner, '1.苹果', '1', '0', '下一项', ...String(BOUGHT_FOR));
  await button(owner, '确定').tap();
  await untilEqual(async () => apples(), before + 10);
}

async function orderByVoice(): Promise<void> {
  const { page } = manager;
  await goToCounter(manager);
  await button(manager, '语音开单').tap();
  // The sentence is typed in place of being spoken. Five boxes of lilies and three of apples make
  // 490 + 303 = 793, the amount of MEMO.
  await page.getByPlaceholder(/^您可以/).fill('鲜百合五箱，苹果三箱');
  await settled(page);
  await button(manager, '确定').tap();
  await page.getByTestId('line-1').waitFor();
  // As long as it takes to read them, at the least.
  await page.waitForTimeout(600);
  await button(manager, '确定').tap();
  // Without a buyer the rest of the bill could not become his debt at the checkout.
  await page.getByText('买家', { exact: true }).tap();
  await pickBuyer(page, buyer);
  await button(manager, '开码单').tap();
  await closeResult(manager, '开码单成功');
}

async function orderFromScale(weigh: (kilograms: string) => Promise<void>): Promise<void> {
  const { page } = seller;
  await goToCounter(seller);
  // The scale tells kilograms and the cell shows 斤, twice the number: 23.45 becomes 46.9, and at
  // 2.6 that makes 121.94.
  await weigh('23.45');
  await chooseGoods(seller, SUPPLIER, '西蓝花');
  await page.getByText('读磅').tap();
  await page.getByTestId('cell-saleWeight').getByText('46.9').waitFor();
  // No keys are given, as the weight comes from the scale and the price stays as proposed.
  await enterFigures(seller);
  await openCart(seller);
  // No buyer is picked here, which is why the cashier finds this order under 临时客户.
  await button(seller, '开码单').tap();
  await closeResult(seller, '开码单成功');
  // The money of this one box stays with the seller until endOtherShifts, where it is SOLD_BESIDE.
  await sell(seller, '1');
}

/** Opens a memo order from the counter, and its checkout. */
async function completeMemo(buyerName: string, ...paid: string[]): Promise<void> {
  const { page } = cashier;
  await page.getByText('码单', { exact: true }).tap();
  const memo = page.getByTestId('order-row').filter({ hasText: buyerName });
  await memo.getByText('码单号').tap();
  await page.getByText('货品明细').waitFor();
  await settled(page);
  await button(cashier, '收银').tap();
  // Without figures in paid the proposed amount is taken, and the order is settled at once.
  await typeOnNewPage(cashier, ...paid, '收银');
}

async function completeMemos(): Promise<void> {
  await goToCounter(cashier);
  await completeMemo('临时客户');
  await closeResult(cashier, '收银成功');
  // 700 of 793 are paid, so the result is 赊欠成功 and 93 go on the buyer's account.
  await completeMemo(buyer.name, '7', '0', '0');
  await closeResult(cashier, '赊欠成功');
  assert.equal(buyer.creditAmount, MEMO - 700);

  await openOrder(cashier, lastOrder());
  await hosted(cashier).getByRole('button', { name: '还款', exact: true }).tap();
  await typeOnNewPage(cashier, '3', '3', '还款');
  await closeResult(cashier, '还款成功');
  await hostedTells(cashier, `下欠 ${MEMO - 733}元`);
  await goBack(cashier);
}

async function takeBaskets(): Promise<void> {
  const { page } = cashier;
  await button(cashier, '收筐').tap();
  await page.getByRole('button', { name: /^选择买家/ }).tap();
  await pickBuyer(page, buyer);
  await page.getByText('欠 3个').waitFor();
  await typeOnNewPage(cashier, '2', '确定');
  await closeResult(cashier, '收筐成功');
  // Two of three baskets are back: 60 - 2 * 15 = 30 are owed, and one basket is still out.
  assert.deepEqual([buyer.creditAmount, buyer.baskets[1]], [OWED, 1]);
}

/**
 * Three ways to change a sale after it was paid. The first one is voided and leaves nothing; the
 * second grows from two boxes to four, 404 in all, and then loses one box for 86. Its basket stays
 * out, so the deposit of 15 is not paid back.
 */
async function correctSales(): Promise<void> {
  const { page } = cashier;
  await sell(cashier, '2');
  await openOrder(cashier, lastOrder());
  await hosted(cashier).getByRole('button', { name: '作废', exact: true }).tap();
  await page.getByText('（作废后不可恢复）').waitFor();
  // The question has just come up, and its button has the same name as the one that opened it.
  await settled(page);
  await button(cashier, '作废').tap();
  await hosted(cashier).getByText('已作废').waitFor();
  await goBack(cashier);

  await sell(cashier, '2');
  await openOrder(cashier, lastOrder());
  await hosted(cashier).getByRole('button', { name: '改单', exact: true }).tap();
  await page.getByTestId('cart-line').tap();
  await enterFigures(cashier, '4');
  await button(cashier, '下单').tap();
  await typeOnNewPage(cashier, '收银');
  await closeResult(cashier, '收银成功');
  await hostedTells(cashier, `应收 ${4 * (BOX + DEPOSIT)}元`);

  await hosted(cashier).getByRole('button', { name: '退货', exact: true }).tap();
  await page.getByTestId('cart-line').tap();
  await enterFigures(cashier, '1');
  await button(cashier, '退货').tap();
  await page.getByText('退货', { exact: true }).last().waitFor();
  await settled(page);
  await button(cashier, '确定退货').tap();
  await closeResult(cashier, '退货成功');
  await goBack(cashier);
}

/** A box is spoilt, and somebody is paid. */
async function enterLosses(): Promise<void> {
  const { page } = owner;
  await page.reload();
  await openEntry(page, '管理', '入库-货品');
  await button(owner, '操作苹果').tap();
  await page.getByRole('menuitem', { name: '报损' }).tap();
  await typeOnNewPage(owner, '1', '确定报损');
  await hear(owner, '操作成功！');
  await goBack(owner);
  await openTab(page, '首页');
  await button(owner, '录收支').tap();
  await enterFee(page, String(SPENT));
  await button(owner, '保存').tap();
  await hear(owner, '录入成功');
}

async function settleTruck(): Promise<void> {
  const { page } = owner;
  await openEntry(page, '管理', '货主管理');
  await page.getByTestId('supplier-row').filter({ hasText: SUPPLIER }).tap();
  // Holds only once both memo orders are checked out, which the test sees to by running the sales
  // first.
  await hostedTells(owner, `${PAYABLE} 未付(元)`, `${PAYABLE} 应付(元)`);
  await hosted(owner).getByRole('button', { name: '结算管理' }).tap();
  await page.getByText(SUPPLIER).last().tap();
  await hosted(owner).getByRole('button', { name: '结算', exact: true }).tap();
  await hosted(owner).getByRole('button', { name: '确认结算' }).waitFor();
  await hostedTells(owner, `销售额 ${LILIES + BROCCOLI}元`, `应付货主 ${PAYABLE}元`);
  // Has to be in place before the tap that brings up the dialog.
  acceptDialogs(page);
  await hosted(owner).getByRole('button', { name: '确认结算' }).tap();
  await hosted(owner).getByText('已结算').waitFor();
  await goBack(owner, 2);
  // Settling empties what is unpaid, while the sum payable remains as a record.
  await hostedTells(owner, '0 未付(元)', `${PAYABLE} 应付(元)`);
  await goBack(owner, 2);
}

async function handOver(phone: AppUnderTest, received: number): Promise<void> {
  await showsFigures(phone, { 班次实收: received });
  await settled(phone.page);
  await button(phone, '交账').tap();
  await button(phone, '确定').tap();
  await hear(phone, '交账成功');
  // The amount must still stand there afterwards: handing over closes the shift and doesn't reset
  // its figure.
  await showsFigures(phone, { 班次实收: received });
}

async function endShift(): Promise<void> {
  await cashier.page.reload();
  // Whoever takes the money has the sale in his shift, so both memo orders are counted here though
  // others wrote them. 1232.94 were sold, and 1172.94 came in.
  await showsFigures(cashier, { 票面总额: SOLD, 当班实收: RECEIVED });
  await figure(cashier, '票面总额').tap();
  await handOver(cashier, RECEIVED);
}

/** A sale manager has no money to hand over. */
async function readOwnSales(): Promise<void> {
  await manager.page.reload();
  // The same 793 that the cashier has in his shift, seen from the side of the one who took the
  // order.
  await showsFigures(manager, { 票面总额: MEMO, 赊欠额: OWED });
}

/** The owner does it for himself, and for whoever may not. */
async function endOtherShifts(): Promise<void> {
  const { page } = owner;
  await openEntry(page, '管理', '报表中心');
  await hosted(owner).getByText('班次统计').tap();
  // The second is the owner himself, who sold nothing and paid 36.5, so his shift ends below zero.
  for (const [name, received] of [
    ['李强', SOLD_BESIDE],
    ['陈立', -SPENT],
  ] as const) {
    await page.getByText(name, { exact: true }).last().tap();
    await handOver(owner, received);
    await goBack(owner);
  }
  await goBack(owner, 2);
  // A shift without entries may stay open; one with entries needs the time at which it was handed
  // over.
  assert(books().shifts.every(({ entries, handTime }) => handTime || entries.length === 0));
}

/** With the fees of what came in before. */
async function readDay(fees: number, applesBefore: number): Promise<void> {
  const { page } = owner;
  await openTab(page, '首页');
  const sold = num.plus(SOLD, SOLD_BESIDE);
  const spent = SPENT + fees + 2 * DEPOSIT;
  const received = num.minus(sold, spent, OWED);
  await showsFigures(owner, {
    总营收: sold,
    总支出: spent,
    其他收入: 0,
    买家赊欠: OWED,
    历史还款: 0,
    总收款: received,
    自营利润: BOXES * (85.5 - BOUGHT_FOR),
    代卖收益: KEPT,
  });
  // The debts of all buyers, older ones included, in contrast to the 30 that this day added.
  await page.getByText(num.thousands(sumOf(books().buyers, creditOf)), { exact: true }).waitFor();

  await figure(owner, '自营利润').tap();
  const [soldText, receivedText] = [sold, received].map((amount) => num.thousands(amount));
  await hostedTells(
    owner,
    `${soldText} 总营收`,
    `${receivedText} 总收款`,
    `${OWED} 买家赊欠`,
    `${spent} 总支出 ›`,
  );
  await goBack(owner);
  await figure(owner, '代卖收益').tap();
  await hostedTells(owner, `代卖收益 ${KEPT}元`);
  await goBack(owner);

  await openEntry(page, '管理', '买家管理');
  await page.getByTestId('buyer-row').filter({ hasText: buyer.name }).tap();
  await hostedTells(owner, `${OWED} 下欠(元)`, '1 欠筐(个)', `采购金额 ${MEMO}元`);
  await goBack(owner, 2);
  await openEntry(page, '管理', '入库-货品');
  await button(owner, '苹果库存详情')
    .getByText(`${applesBefore + 10 - BOXES - 1}箱`)
    .waitFor();
  // 30 - 5 boxes and 200 - 46.9 = 153.1 斤.
  assert.deepEqual([lilies(), broccoli()], [25, num.minus(200, 46.9)]);
}

test('every figure of a day agrees with the books', async () => {
  // Both are read before the first step, since the steps change the very entries and stock they
  // are taken from.
  const applesBefore = apples();
  const fees = sumOf(books().moneyEntries.values(), ({ amount }) => amount);
  const openPhones = async () => {
    // Promise.all keeps the order of its input, so the numbers must stand in the order of the
    // three names, whichever phone is ready first.
    [cashier, manager, seller] = await Promise.all(
      ['13800000002', '13800000005', '13800000004'].map(openPhone),
    );
    return connectScale(seller);
  };
  // Nothing can be ordered before the goods are in, and the own goods follow the truck because
  // both are entered on the owner's phone.
  const [weigh] = await Promise.all([openPhones(), bringInTruck().then(bringInOwnGoods)]);
  await Promise.all([orderByVoice(), orderFromScale(weigh)]);
  // The cashier's three steps form a chain: the baskets lower a debt that the checkout creates,
  // and the corrections use the same phone.
  await Promise.all([completeMemos().then(takeBaskets).then(correctSales), enterLosses()]);
  // The figures are final from here on: no sale and no expense follows, only handing over and
  // settling.
  await Promise.all([endShift(), readOwnSales(), settleTruck()]);
  await endOtherShifts();
  await readDay(fees, applesBefore);
  assert.deepEqual(findFaults(), []);
});

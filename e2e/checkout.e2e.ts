/*
 * Takes sales, memo orders, changed orders, returns and repayments through the pay screen and
 * compares what the backend has booked with the amounts keyed in. App and books are shared by all
 * tests, so a test takes buyers that no other has been given, and after each test the watch on the
 * books must have found no faults. Buyers come from the books as live objects: an amount needed
 * for comparison is copied before paying, and the object is read again afterwards. The standard
 * cart is worth 90 元, from which many expected figures follow.
 */
import assert from 'node:assert/strict';
import { after, afterEach, before, beforeEach, describe, test } from 'node:test';
import type { Route } from 'playwright-core';
import { CashType } from '@/core/CashType';
import { openBooks } from '../backend/openBooks';
import type { Buyer } from '../backend/records';
import { watchBooks } from '../backend/testing/watchBooks';
import { type AppUnderTest, openApp } from './support/app';
import { changeOrder, payMemo, repay, returnGoods } from './support/callers';
import { closeResult } from './support/closeResult';
import { openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { pickBuyer } from './support/pickBuyer';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures, Thumbs } from './support/thumbs';
import { until } from './support/until';

const STALL = 102;

let app: AppUnderTest;
let findFaults: () => string[];

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (words: string) => app.page.getByText(words, { exact: true });
const method = (name: string) => app.page.getByRole('radio', { name, exact: true });
const total = () => app.page.getByRole('button', { name: /选好了/ });
const books = () => openBooks(app.backend.state, STALL);
/**
 * A Map keeps the order of insertion, so the last value is the newest order.
 */
const lastOrder = () => {
  const order = [...books().orders.values()].at(-1);
  assert(order);
  return order;
};
/** Someone else for each test. */
const buyerWith = (isWanted: (buyer: Buyer) => boolean): Buyer => {
  // The wish is tested on buyers not handed out yet; if none of them fits, the test ends at the
  // assertion.
  const buyer = books().buyers.find((one) => !served.has(one) && isWanted(one));
  assert(buyer);
  served.add(buyer);
  return buyer;
};
/**
 * Grows over the whole run, so a debt or balance left behind by one test doesn't upset the next.
 */
const served = new Set<Buyer>();

/** Types on the keyboard that is on top. */
async function type(...keys: string[]): Promise<void> {
  // Pay screens can lie on top of each other, with a keyboard each. Besides digits the keys
  // include words such as 收银 and 确定.
  const thumbs = await Thumbs.over(app, app.page.getByTestId('keys').last());
  await thumbs.type(...keys);
}

const settle = () => settled(app.page);

async function atPayScreen(title = '收银台'): Promise<void> {
  await text(title).last().waitFor();
  await settle();
}

/** A pay key takes a press right after another one for a bounce. Call it once the first has been answered. */
const restPayKeys = () => app.page.waitForTimeout(1300);

const atCounter = () => total().filter({ hasText: '0种' }).waitFor();

const chooseBuyer = (buyer: Buyer): Promise<void> => pickBuyer(app.page, buyer);

/** Puts 100 斤 of 小白菜 into the cart: 90 元. */
async function fillCart(): Promise<void> {
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await total().tap();
  await button('下单').waitFor();
}

/** With a buyer or without one. */
async function order(buyer?: Buyer): Promise<void> {
  await fillCart();
  if (buyer) {
    await text('买家').tap();
    await chooseBuyer(buyer);
  }
  // From here the order is in the books, still without a checkout.
  await button('下单').tap();
  await atPayScreen();
}

before(async () => {
  app = await openApp();
  findFaults = watchBooks(books());
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
beforeEach(() => startAtCounter(app));
afterEach(() => assert.deepEqual(findFaults(), []));

describe('a sale', () => {
  test('is paid once, though the answer was lost and the key is tapped twice', async () => {
    await order();
    await loseNextAnswer(app, '**/normalCashier');
    await tapTwice(button('收银'));
    await hear(app, '网络异常,请稍后重试');
    await restPayKeys();
    await button('收银').tap();
    await closeResult(app, '收银成功');
    await atCounter();
    // Holds because no test before this one makes an order.
    assert.equal(books().orders.size, 1);
    assert.deepEqual(lastOrder().checkout?.payMethodAmountList, [{ payMethod: 1, amount: 90 }]);
  });

  test('is paid in two ways, less a discount', async () => {
    await order();
    await text('- 0').first().tap();
    await type('6', '.', '5');
    await method('微信').tap();
    await type('5', '0');
    await method('支付宝').tap();
    // 支付宝 was chosen without an amount and gets the rest: 90 less 6.5 less 50 is 33.5.
    await type('收银');
    await atCounter();
    const { discountAmount, payMethodAmountList } = lastOrder().checkout ?? {};
    assert.equal(discountAmount, 6.5);
    assert.deepEqual(payMethodAmountList, [
      { payMethod: 2, amount: 50 },
      { payMethod: 3, amount: 33.5 },
    ]);
  });

  test('is put on credit as soon as it has a buyer', async () => {
    const buyer = buyerWith(({ creditAmount, creditAlarm }) => creditAmount > 0 && creditAlarm === 0);
    const owed = buyer.creditAmount;
    await order();
    // No buyer is chosen yet, so the key asks for one. Choosing him doesn't finish the sale: the
    // key has to be pressed again after its rest.
    await type('整单赊账');
    await text('临时客户无法赊账').waitFor();
    await button('选择客户').tap();
    await chooseBuyer(buyer);
    await text(`总赊欠 ${owed}`).waitFor();
    await restPayKeys();
    await button('整单赊账').tap();
    await atCounter();
    // Rounded to the cent, because decimal sums aren't exact: 0.1 + 0.2 is 0.30000000000000004,
    // which becomes 0.3.
    assert.equal(buyer.creditAmount, Math.round(100 * (owed + 90)) / 100);
  });

  test('takes from the balance, and baskets in return', async () => {
    const buyer = buyerWith(({ prestoreAmount }) => prestoreAmount > 0);
    const balance = buyer.prestoreAmount;
    await order(buyer);
    await text('收筐抵扣').tap();
    await text('合计：0元').waitFor();
    await settle();
    await type('2', '确定');
    await text('- 30').waitFor();
    await text(`余额 ${balance}`).waitFor();
    // The baskets' row now reads - 30, so the last - 0 is the balance. 90 less 30 for two baskets
    // and 40 from the balance leaves 20 for the first method.
    await text('- 0').last().tap();
    await type('4', '0');
    await type('收银');
    await atCounter();
    assert.equal(buyer.prestoreAmount, balance - 40);
    assert.deepEqual(lastOrder().checkout?.payMethodAmountList, [
      { payMethod: 1, amount: 20 },
      { payMethod: 12, amount: 40 },
    ]);
  });

  test('is worth less than the baskets: the rest is paid out, or kept for the buyer', async () => {
    const buyer = buyerWith(({ prestoreAmount }) => prestoreAmount === 0);
    // Eight baskets at 15 are 120, which is 30 more than the sale. The same buyer goes through
    // both ways: 退款 pays the 30 out, 转预存 adds them to his balance, which therefore ends at 30 and
    // not 60.
    for (const key of ['退款', '转预存']) {
      await order(buyer);
      await text('收筐抵扣').tap();
      await text('合计：0元').waitFor();
      await settle();
      await type('8', '确定');
      await text('- 120').waitFor();
      await button(key).tap();
      await closeResult(app, '收银成功');
      await atCounter();
    }
    const [paidOut, kept] = [...books().orders.values()].slice(-2);
    assert.deepEqual([paidOut.checkout?.refundAmount, kept.checkout?.prestoreAmount], [30, 30]);
    assert.equal(buyer.prestoreAmount, 30);
  });

  test('waits for the right amount, and in the cart if the cashier goes back', async () => {
    await order();
    // 91 is one more than due. Both keys are then pressed in vain, as the missing checkout shows
    // below.
    await type('9', '1');
    await text('实收金额不得大于应收金额').waitFor();
    await type('收银', '整单赊账');
    await button('返回').last().tap();
    await text('收银台').waitFor({ state: 'detached' });
    assert.equal(await app.page.getByTestId('cart-line').count(), 1);
    assert.equal(lastOrder().checkout, undefined);
    // 下单 rests, too, for two seconds.
    await app.page.waitForTimeout(2000);
    await button('下单').tap();
    await atPayScreen();
    await type('收银');
    await atCounter();
  });
});

test('a sale is due as it was entered after a look at what somebody else could repay', async () => {
  const buyer = buyerWith(() => true);
  const debtor = buyerWith(({ creditAmount }) => creditAmount > 0);
  await order(buyer);
  await type('5', '0');
  // 90 less the 50 typed leaves 40, which must still be there after the visit to the debtor.
  await text('40').waitFor();
  await openPage(app, 'BuyerDetail', { buyerId: debtor.personId });
  await hosted(app).getByRole('button', { name: '还款', exact: true }).tap();
  await text('直接还款').tap();
  await atPayScreen('还款');
  for (const title of ['买家详情', '收银台']) {
    await button('返回').last().tap();
    await atPayScreen(title);
  }
  await text('40').waitFor();
  await type('收银');
  await atCounter();
  const { buyerUid, checkout } = lastOrder();
  // The sale still belongs to its own buyer and not to the debtor looked at in between.
  assert.equal(buyerUid, buyer.personId);
  assert.deepEqual(checkout?.payMethodAmountList, [{ payMethod: 1, amount: 50 }]);
});

test('a memo order is given back or paid, while the sale waits at the counter', async () => {
  const buyer = buyerWith(() => true);
  await fillCart();
  await button('开码单').tap();
  await closeResult(app, '开码单成功');
  await atCounter();
  await app.page.getByTestId('goods').filter({ hasText: '菠菜' }).tap();
  await enterFigures(app, '8');
  // The first value is the one just made, as the map holds no other; it is empty again once this
  // one is paid.
  const [memo] = books().memos.values();
  const open = async () => {
    await payMemo(app, memo.orderNo, { buyerId: buyer.personId, buyerName: buyer.name });
    await atPayScreen();
  };
  await open();
  // Opening the pay screen takes the memo order out; leaving without payment has to give it back.
  assert.equal(memo.takenOutBy, 1);
  await app.page.keyboard.press('Escape');
  await text('收银台').waitFor({ state: 'detached' });
  await total().filter({ hasText: '1种' }).waitFor();
  // The books may change only after the page has closed, hence the wait.
  await until('the memo order is given back', () => memo.takenOutBy === undefined);

  await open();
  await type('5', '0', '收银');
  await closeResult(app, '赊欠成功');
  await total().filter({ hasText: '1种' }).tap();
  // Paid with 50 of 90, the memo order is gone from the books, and the rest stands as the buyer's
  // latest debt.
  assert.deepEqual([books().memos.size, buyer.debts.at(-1)?.orderNo], [0, memo.orderNo]);
  await button('下单').tap();
  await atPayScreen();
  await button('收银').tap();
  await atCounter();
});

describe('an order that was paid', () => {
  /** Sold on credit but for 50 元. */
  async function sell(): Promise<Buyer> {
    // Neither debt nor balance, so that exactly the 40 left over from 90 are owed afterwards.
    const buyer = buyerWith(({ creditAmount, prestoreAmount }) => creditAmount + prestoreAmount === 0);
    await order(buyer);
    await type('5', '0', '收银');
    await closeResult(app, '赊欠成功');
    await atCounter();
    return buyer;
  }

  test('is changed and paid anew', async () => {
    const buyer = await sell();
    await changeOrder(app, lastOrder().orderNo);
    await app.page.getByTestId('cart-line').tap();
    await enterFigures(app, '2', '0', '0');
    await app.page.getByTestId('cart-line').filter({ hasText: '180' }).waitFor();
    await button('下单').tap();
    await atPayScreen();
    // 200 at 0.9 are 180; 10 more through 多收 make 190. The list then holds this single amount: the
    // 50 of the first payment are replaced, not added to.
    await text('多收').tap();
    await type('1', '0');
    await button('收银').tap();
    await closeResult(app, '收银成功');
    assert.equal(buyer.creditAmount, 0);
    assert.deepEqual(lastOrder().checkout?.payMethodAmountList, [{ payMethod: 1, amount: 190 }]);
  });

  test('keeps its payments when it is changed after a repayment', async () => {
    const buyer = await sell();
    // 40 is what the sale left open. After 10 are repaid 30 remain, and confirming the unchanged
    // order must leave both the 50 paid and those 30 alone.
    await repay(app, { buyerId: buyer.personId, buyerName: buyer.name, creditAmount: 40 });
    await atPayScreen('还款');
    await type('1', '0', '还款');
    await closeResult(app, '还款成功');
    await changeOrder(app, lastOrder().orderNo);
    await button('下单').tap();
    await atPayScreen();
    await text('已付').tap();
    await app.page.getByText(/现金50元/).waitFor();
    await button('确定').last().tap();
    await button('确认改单').tap();
    await closeResult(app, '赊欠成功');
    assert.equal(buyer.creditAmount, 30);
  });

  test('gives money back for what comes back', async () => {
    const buyer = await sell();
    await returnGoods(app, lastOrder().orderNo);
    await app.page.getByTestId('cart-line').tap();
    await enterFigures(app, '1', '0', '0');
    await button('退货').last().tap();
    await atPayScreen('退货');
    // The whole order comes back: of its 90, 40 cancel the debt and 50 are refunded.
    await text('抵扣赊欠').waitFor();
    await method('微信').tap();
    await tapTwice(button('确定退货'));
    await closeResult(app, '退货成功');
    assert.equal(buyer.creditAmount, 0);
    assert.deepEqual(lastOrder().checkout?.refundAmount, 50);
  });
});

describe('a repayment', () => {
  // Copies the amount at the time of the call; the copy doesn't follow the buyer.
  const debtOf = ({ personId, name, creditAmount }: Buyer) => ({
    buyerId: personId,
    buyerName: name,
    creditAmount,
  });

  test('is booked once, though its answer was lost and the cashier has left and come back', async () => {
    const buyer = buyerWith(({ creditAmount }) => creditAmount > 100);
    const owed = buyer.creditAmount;
    // Made once, before the first try: the second opens the screen with the same figures, although
    // the backend has lowered the debt by then.
    const debt = debtOf(buyer);
    const enter = async () => {
      await repay(app, debt, CashType.quickRepayment);
      await atPayScreen('还款');
      await type('1', '0', '0');
    };
    await enter();
    await loseNextAnswer(app, '**/repayment/add');
    await button('还款').last().tap();
    await hear(app, '网络异常,请稍后重试');
    await button('返回').last().tap();
    await app.page.getByTestId('keys').waitFor({ state: 'detached' });
    await enter();
    await button('还款').last().tap();
    await closeResult(app, '还款成功');
    // Less by 100 and not by 200: the second entry wasn't booked as another repayment.
    assert.equal(buyer.creditAmount, Math.round(100 * (owed - 100)) / 100);
  });

  test('takes a discount, baskets and the balance along', async () => {
    const buyer = buyerWith(({ creditAmount, prestoreAmount }) => creditAmount > 100 && prestoreAmount > 10);
    const { creditAmount: owed, prestoreAmount: balance } = buyer;
    await repay(app, debtOf(buyer));
    await atPayScreen('还款');
    await text('收筐抵扣').tap();
    await text('合计：0元').last().waitFor();
    await settle();
    await type('2', '确定');
    await text('- 30').waitFor();
    // With the baskets at - 30, the first - 0 is the discount and the last one the balance.
    await text('- 0').first().tap();
    await type('2');
    await text(`余额 ${balance}`).waitFor();
    await text('- 0').last().tap();
    await type('1', '0');
    await method('现金').tap();
    await type('5', '0', '还款');
    await closeResult(app, '还款成功');
    assert.equal(buyer.prestoreAmount, balance - 10);
    // 30 for baskets, 2 discount, 10 from the balance and 50 in cash make 92.
    assert.equal(buyer.creditAmount, Math.round(100 * (owed - 92)) / 100);
  });

  test('keeps what was typed while another buyer’s is taken above it', async () => {
    // buyerWith gives out a buyer once, so the two calls yield two different ones.
    const [first, second] = [1, 2].map(() => buyerWith(({ creditAmount }) => creditAmount > 60));
    const owed = [first.creditAmount, second.creditAmount];
    await repay(app, debtOf(first));
    await atPayScreen('还款');
    await type('5', '0');
    await openPage(app, 'BuyerDetail', { buyerId: second.personId });
    await hosted(app).getByRole('button', { name: '还款', exact: true }).tap();
    await text('直接还款').tap();
    await atPayScreen('还款');
    await type('1', '2', '还款');
    await closeResult(app, '还款成功');
    await atPayScreen('买家详情');
    await button('返回').last().tap();
    await atPayScreen('还款');
    // Nothing is typed again: the 50 must have outlasted the other repayment.
    await type('还款');
    await closeResult(app, '还款成功');
    const repaid = [owed[0] - first.creditAmount, owed[1] - second.creditAmount];
    // Differences of decimals can be off by a tiny fraction, hence the rounding.
    assert.deepEqual(repaid.map(Math.round), [50, 12]);
  });

  test('that is given up leaves the counter as it was', async () => {
    await repay(app, debtOf(buyerWith(({ creditAmount }) => creditAmount > 0)));
    await atPayScreen('还款');
    await button('返回').last().tap();
    await app.page.getByRole('tab', { name: /临时客户/ }).waitFor();
  });
});

test('nobody leaves while a payment is on its way', async () => {
  await order();
  const payments: Route[] = [];
  // The handler keeps the route and doesn't answer, so the payment hangs until continue lets it
  // through. void hides the number that push returns.
  await app.page.route('**/normalCashier', (route) => void payments.push(route));
  await button('收银').tap();
  await until('the payment', () => payments.length > 0);
  await app.page.keyboard.press('Escape');
  // A page closed by Escape would be gone after this.
  await settle();
  assert(await text('收银台').isVisible());
  await payments[0].continue();
  await atCounter();
});

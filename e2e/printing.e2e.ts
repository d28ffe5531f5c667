/*
 * Sells, returns, repays and collects baskets at one stall, and checks which paper comes out of
 * which printer. A printer is chosen first, through the stall's configuration or the device's
 * storage, and the app is then started at the counter. Net printers are read from the backend's
 * state, a Bluetooth printer's paper from the page. The last group makes printers fail in several
 * ways, and expects a message, a sale that goes on and no duplicate. The tests share one app, so
 * settings and orders carry over from one to the next.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, describe, test } from 'node:test';
import { printerTypeConst } from '@/core/constants';
import { num } from '@/core/num';
import { drawPaper } from '@/testing/drawPaper';
import type { StallPrinter } from '../backend/demo/stallConfiguration';
import { openBooks } from '../backend/openBooks';
import type { Buyer } from '../backend/records';
import { type AppUnderTest, openApp } from './support/app';
import { repay, returnGoods } from './support/callers';
import { endInBanners } from './support/endInBanners';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { openBesidePhone } from './support/openBesidePhone';
import { startAtCounter } from './support/startAtCounter';
import { settled } from './support/stillness';
import { enterFigures, Thumbs } from './support/thumbs';
import { until, untilEqual } from './support/until';

const STALL = 102;
/**
 * Part of the storage keys for the numbers of copies, as in salePrintConfig1. The two constants
 * after it are printer types, which useNetPrinter compares with the stall's list.
 */
const OWNER = 1;
const CLOUD = 3;
const HUANG_SHENG = 7;

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const text = (shown: string) => app.page.getByText(shown, { exact: true });
/**
 * A pattern, because the button also shows how many kinds of goods are in the cart.
 */
const total = () => app.page.getByRole('button', { name: /选好了/ });
const books = () => openBooks(app.backend.state, STALL);
const netPrinter = () => app.backend.state.netPrinter;
const settle = () => settled(app.page);

before(async () => {
  app = await openApp();
  endInBanners(app, STALL);
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());
// Counts of paper start at zero in each test, and a printer that one test has switched off is on
// for the next. The list is emptied in place, so the backend keeps the same array.
beforeEach(() => {
  netPrinter().pieces.length = 0;
  netPrinter().isOn = true;
});

/** What the device remembers. */
const keep = (entries: Record<string, unknown>) =>
  app.page.evaluate(
    (texts) => {
      // The template yields a single backslash: printerInfo-102 is stored under
      // stall-counter\printerInfo-102. The values were turned into JSON before they were passed
      // in.
      for (const [key, value] of texts) localStorage.setItem(`stall-counter\\${key}`, value);
    },
    Object.entries(entries).map(([key, value]) => [key, JSON.stringify(value)] as const),
  );

/** The stall has chosen one of its net printers. */
async function useNetPrinter(type: StallPrinter['type']): Promise<void> {
  // Sets the flag on each printer, so that one chosen by an earlier test doesn't stay selected as
  // well.
  for (const printer of app.backend.state.configurations.get(STALL)?.stallPrinterVOS ?? []) {
    printer.selected = printer.type === type;
  }
  // Forgets the printer that a Bluetooth or A4 test has stored under this key, which would
  // otherwise compete with the stall's choice.
  await app.page.evaluate((key) => localStorage.removeItem(key), `stall-counter\\printerInfo-${STALL}`);
  await startAtCounter(app);
}

async function useBluetoothPrinter(): Promise<void> {
  const printerTarget = { id: 'printer-beside-phone', name: '蓝牙小票打印机' };
  // A printer of the device is written to the device's storage, and leaves the stall's
  // configuration as it is.
  await keep({ [`printerInfo-${STALL}`]: { printerType: printerTypeConst.bluetoothPrinter, printerTarget } });
  await startAtCounter(app);
}

/** Puts 100 斤 of 小白菜 into the cart: 90 元. */
async function fillCart(): Promise<void> {
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await total().tap();
  await button('下单').waitFor();
}

async function pressPayKey(title: string, ...keys: string[]): Promise<void> {
  // Waits for the title first, so the keys taken next belong to the screen that has just opened
  // and not to one beneath it.
  await text(title).last().waitFor();
  await (await Thumbs.over(app, app.page.getByTestId('keys').last())).type(...keys);
}

/**
 * An empty cart is the sign that the sale is through and the next one can be entered.
 */
const atCounter = () => total().filter({ hasText: '0种' }).waitFor();

async function sell(): Promise<void> {
  await fillCart();
  await button('下单').tap();
  await pressPayKey('收银台', '收银');
  await atCounter();
}

/** Waits for so many pieces of paper, and a while for one too many. */
async function takePaper(read: () => Promise<string[]>, count: number): Promise<string[]> {
  await until(`paper ${count}`, async () => (await read()).length >= count);
  await app.page.waitForTimeout(1500);
  // Reads again after the pause instead of returning what ended the wait. If one piece was due and
  // a second came within 1.5 seconds, the caller gets two and its check of the length fails.
  return read();
}

/**
 * This and onPaper both give the oldest piece first, so a test can skip the pieces that it has
 * already counted.
 */
const onNetPrinter = async () => netPrinter().pieces.map(drawPaper);
/** The latest lies on top. */
const onPaper = async () =>
  (await app.page.getByRole('article', { name: '小票' }).allTextContents()).reverse();

/** Slips have no title, but one of them a table. */
function titleOf(paper: string): string {
  // Takes the two characters before 凭证 along with it, so a receipt for a payment gives 付款凭证.
  // Without a match the title is undefined and the slips are told apart below.
  const [receipt] = /..凭证/.exec(paper) ?? [];
  return receipt ?? (/配货联|序 +货品/.test(paper) ? '配货联' : '码单');
}

async function returnLastOrder(): Promise<void> {
  // The order entered last is the last key of the map. It must be one from sell, since the steps
  // below return 100 斤 at 0.9 元 and wait for 90 元.
  await returnGoods(app, [...books().orders.keys()].at(-1) ?? '');
  await app.page.getByTestId('cart-line').tap();
  await enterFigures(app, '1', '0', '0');
  await button('退货').last().tap();
  await button('确定退货').tap();
  await hear(app, '退货成功退货 90 元');
  await atCounter();
}

async function repayTen({ personId, name, creditAmount }: Buyer): Promise<void> {
  await repay(app, { buyerId: personId, buyerName: name, creditAmount });
  await pressPayKey('还款', '1', '0', '还款');
  await hear(app, '还款成功还款 10 元');
}

async function collectBaskets({ name, creditAmount }: Buyer): Promise<void> {
  await button('收筐').tap();
  await app.page.getByRole('button', { name: /^选择买家/ }).tap();
  await app.page.getByRole('button', { name: new RegExp(`^${name}`) }).tap();
  // The debt shows that the chosen buyer's figures have arrived. It is read from the record at the
  // time of the call.
  await text(`下欠：${creditAmount}元`).waitFor();
  await settle();
  await (await Thumbs.over(app, app.page.getByTestId('keys'))).type('1', '确定');
  await hear(app, '收筐成功收筐 15 元');
}

describe('every document prints by itself, in the copies that are set', () => {
  const printers = [
    { name: 'the cloud printer', connect: () => useNetPrinter(CLOUD), read: onNetPrinter },
    { name: 'a Bluetooth printer', connect: useBluetoothPrinter, read: onPaper },
  ];
  for (const { name, connect, read } of printers) {
    test(`on ${name}`, async () => {
      // These numbers lead to the slips expected below: a sale gives two receipts and one 码单, a
      // return two receipts, and an order by 开码单 one 码单 and one 配货联.
      await keep({
        [`salePrintConfig${OWNER}`]: { salePrintCount: 2 },
        [`cashMemoPrintConfig${OWNER}`]: { memoPrintCount: 1 },
        [`memoPrintConfig${OWNER}`]: { memoPrintCount: 1, memoGoodsDistributionPrintCount: 1 },
      });
      await connect();
      // The buyer needs a basket to give back, and a debt well above the 10 元 that are repaid.
      const buyer = books().buyers.find(({ baskets, creditAmount }) => baskets[1] > 0 && creditAmount > 100);
      assert(buyer);
      let taken = 0;
      // Waits for the next slips and compares only what came after those already taken. The titles
      // found are sorted but the expected ones are not, so callers must name them in sorted order:
      // 付款凭证 before 码单, 码单 before 配货联.
      const prints = async (...slips: string[]) => {
        await until(slips.join(), async () => (await read()).length >= taken + slips.length);
        // They leave together, so either may reach a net printer first.
        assert.deepEqual((await read()).slice(taken).map(titleOf).sort(), slips);
        taken += slips.length;
      };
      await sell();
      await prints('付款凭证', '付款凭证', '码单');
      await returnLastOrder();
      await prints('退货凭证', '退货凭证');
      await fillCart();
      await button('开码单').tap();
      await atCounter();
      await prints('码单', '配货联');
      await repayTen(buyer);
      await prints('还款凭证');
      await collectBaskets(buyer);
      await prints('收筐凭证');
      // Nine pieces by now: 3 for the sale, 2 for the return, 2 for the 码单 order, and 1 each for
      // the repayment and the baskets. A late duplicate would make it ten.
      assert.equal((await takePaper(read, taken)).length, taken);
    });
  }
});

test('the A4 printer gets a page that the server has drawn', async () => {
  const printerTarget = { id: 1, name: 'A4打印机', pageType: 'A5' };
  await keep({ [`printerInfo-${STALL}`]: { printerType: printerTypeConst.desktopPrinter, printerTarget } });
  await startAtCounter(app);
  await fillCart();
  await button('开码单').tap();
  const sheet = app.page.frameLocator('iframe[title=打印的单据]');
  // Being in the document is enough, as the frame for printing need not be visible.
  await sheet.getByText('100斤 x 0.9元/斤').waitFor({ state: 'attached' });
  await atCounter();
});

test('printers that the server reaches are switched off beside the phone', async () => {
  const { page, close } = await openBesidePhone(app);
  const power = page.getByLabel('小票打印机');
  // Off comes first because beforeEach has left the printer on. That way both rounds have to
  // change the server's state.
  for (const isOn of [false, true]) {
    await power.setChecked(isOn);
    // The page tells the server when it opens, too.
    await untilEqual(async () => netPrinter().isOn, isOn);
  }
  await close();
});

describe('a printer that fails says so, holds up no sale and prints nothing twice:', () => {
  // One receipt and no 码单 for a sale, in place of the copies set by the group above. The tests
  // below rely on this when they count one piece for each sale.
  before(() =>
    keep({ [`salePrintConfig${OWNER}`]: { salePrintCount: 1 }, [`cashMemoPrintConfig${OWNER}`]: {} }),
  );

  // Builds the receipt's name from the newest order, so it has to be called after the sale it
  // speaks of.
  const lastReceipt = () => {
    const [{ todayNo }] = [...books().orders.values()].slice(-1);
    return `票号${num.fillAtLeast4Number(todayNo)}的小票`;
  };

  test('one that is switched off', async () => {
    await useNetPrinter(CLOUD);
    netPrinter().isOn = false;
    await sell();
    await hear(app, `${lastReceipt()}未打印：打印机离线`);
    netPrinter().isOn = true;
    await sell();
    // One piece after two sales: the receipt that failed while the printer was off isn't printed
    // later.
    assert.equal((await takePaper(onNetPrinter, 1)).length, 1);
  });

  test('one that the cloud service does not know any more', async () => {
    await useNetPrinter(CLOUD);
    const printers = app.backend.state.configurations.get(STALL)?.stallPrinterVOS ?? [];
    // Takes the printer out of the configuration's own array once it has been selected, so the app
    // still counts on it. The test puts it back at the front for those that follow.
    const removed = printers.splice(0, 1);
    await sell();
    await hear(app, `${lastReceipt()}未打印：指定打印机不存在`);
    printers.unshift(...removed);
  });

  test('one that takes long, while the next buyer waits', async () => {
    await useNetPrinter(CLOUD);
    // Holds back one request for six seconds, so the second sale is made while the first receipt
    // is still on its way.
    await app.page.route(
      '**/ZTCX',
      async (route) => {
        await app.page.waitForTimeout(6000);
        await route.continue();
      },
      { times: 1 },
    );
    await sell();
    await sell();
    const papers = await takePaper(onNetPrinter, 2);
    // Two different numbers show that both buyers got a receipt, and the length below that neither
    // was printed twice.
    assert.equal(new Set(papers.map((paper) => /票号：\d+/.exec(paper)?.[0])).size, 2);
    assert.equal(papers.length, 2);
  });

  for (const { name, type, path } of [
    { name: 'the cloud service', type: CLOUD, path: '**/PJDY' },
    { name: 'the server', type: HUANG_SHENG, path: '**/mqtt/print/**' },
  ] as const) {
    test(`one whose answer by ${name} is lost`, async () => {
      await useNetPrinter(type);
      await loseNextAnswer(app, path);
      await sell();
      await hear(app, `${lastReceipt()}可能未打印，请查看打印机`);
      // The message leaves it open whether anything was printed. One piece is there, so the app
      // must not have sent the receipt again.
      assert.equal((await takePaper(onNetPrinter, 1)).length, 1);
    });
  }

  test('a Bluetooth printer out of reach', async () => {
    await useBluetoothPrinter();
    await app.page.evaluate(() => localStorage.setItem('printer', JSON.stringify({ isOn: false })));
    // Both sales must reach the empty counter without a printer. The message awaited afterwards
    // names the second.
    await sell();
    await sell();
    await hear(app, `${lastReceipt()}未打印：请检查蓝牙连接`);
    await app.page.evaluate(() => localStorage.removeItem('printer'));
    await startAtCounter(app);
    await sell();
    // Only the new sale prints; the two receipts missed before are not caught up on.
    assert.equal((await takePaper(onPaper, 1)).length, 1);
  });
});

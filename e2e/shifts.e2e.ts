/*
 * Follows a cashier's shift from an expense to the handover, then checks the layout of its face
 * amount. Both tests share one app with 60 orders and one login. The first loses the answer to the
 * handover and compares the page with the shifts in the books; the second alters one answer of the
 * backend on its way to the page.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { enterFee } from './support/enterFee';
import { hosted } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { openTillBeside } from './support/openTillBeside';
import { settled } from './support/stillness';
import { until } from './support/until';

const CASHIER = { phone: '13800000002', personId: 2 };

let app: AppUnderTest;

const button = (name: string | RegExp) => app.page.getByRole('button', { name }).last();
const shows = (text: string) => app.page.getByText(text, { exact: true }).last().waitFor();

/** Presses 交账, and goes on in spite of memo orders that are open. */
async function handOver(): Promise<void> {
  await settled(app.page);
  // Exact, because 直接交账 contains 交账 too.
  await app.page.getByRole('button', { name: '交账', exact: true }).tap();
  await button('直接交账').tap();
}

before(async () => {
  app = await openApp({ orders: 60 });
  await logIn(app, CASHIER.phone);
});
after(() => app.close());

test('an expense is in the shift, which is handed over once though the answer is lost', async () => {
  const { page } = app;
  const ownShifts = () =>
    openBooks(app.backend.state, 102).shifts.filter(({ personId }) => personId === CASHIER.personId);
  // A shift with a `handTime` is closed. The cashier may have closed some already, so the test
  // looks at the increase.
  const closedBefore = ownShifts().filter(({ handTime }) => handTime).length;

  await button('录收支').tap();
  await enterFee(page, '36.5');
  await button('保存').tap();
  await hear(app, '录入成功');

  await button(/票面总额/).tap();
  await button(/36\.5\s*当班支出/).waitFor();
  // The button is found by a name that starts with 班次实收, while its text must be the bare amount:
  // the next page has to show it with 元 behind it.
  const received = await button(/^班次实收/).innerText();
  await button(/^班次实收/).tap();
  await hosted(app).getByText(`${received}元`, { exact: true }).waitFor();
  await settled(page);
  await page.keyboard.press('Escape');

  // The backend closes the shift but the page does not hear of it, so the handover has to be
  // pressed again.
  await loseNextAnswer(app, '**/duty/handAccRecOpera');
  await handOver();
  await until('the closed shift', () => ownShifts().filter(({ handTime }) => handTime).length > closedBefore);
  // What is sold meanwhile begins the next shift.
  const sell = await openTillBeside(app, CASHIER.phone);
  await sell();
  await handOver();
  await hear(app, '交账成功');
  await shows('已交账');
  // The sale made between the two attempts belongs to the next shift, so the amount is the same as
  // before, and one shift more is closed, not two.
  assert.equal(await button(/^班次实收/).innerText(), received);
  assert.equal(await page.getByRole('button', { name: '交账', exact: true }).count(), 0);
  assert.equal(ownShifts().filter(({ handTime }) => handTime).length, closedBefore + 1);
});

test('the face amount ends with its total in sight, however many parts it has', async () => {
  const { page } = app;
  const parts = {
    goodsAmount: 900,
    goodsExtraAmount: 0.4,
    tradeFee: 33.5,
    packFee: 20,
    discountAmount: 13.4,
    overchargeAmount: 5,
    chargeOrderFree: 30,
    basketAmount: 150,
    noteAmount: 300,
    tricycleFee: 40,
  };
  // Lets the real request through and overwrites only these parts in its answer; the status and
  // the other data stay. Set before the reload, which makes the page ask again.
  await page.route('**/duty/v404/data', async (route) => {
    const response = await route.fetch();
    const json = await response.json();
    Object.assign(json.data.dutySaleVO, parts);
    await route.fulfill({ response, json });
  });
  await page.reload();
  await button(/票面总额/).tap();
  await shows('销售统计');
  await settled(page);
  // The same label occurs on the statistics page, where it opens the list of parts.
  await button(/票面总额/).tap();
  await shows('合计');
  await settled(page);
  const [total, confirm] = await Promise.all(
    [page.getByText('合计', { exact: true }).last(), button('确定')].map((target) => target.boundingBox()),
  );
  // A box is null when its element is not visible, which fails here. Otherwise the total's lower
  // edge must lie above the button: with y 700 and height 24, the button has to start below 724.
  assert(total && confirm && total.y + total.height < confirm.y);
});

/*
 * Follows one sale from the cart to its result card, and on through sharing and printing to the
 * next sale. The setup replaces the browser's share function with one that records what it gets,
 * and selects a printer in the backend's state before the login. The test then compares what was
 * tapped with what the backend noted: the flag on the order, the usage event and the printed
 * pieces. The pieces are a running total, so the order of the steps matters.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { closeResult } from './support/closeResult';
import { logIn } from './support/logIn';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { enterFigures } from './support/thumbs';
import { until } from './support/until';

const STALL = 102;

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const total = () => app.page.getByRole('button', { name: /选好了/ });

/** What the page has given to the share sheet, which no browser on Linux has. */
const shared = () => app.page.evaluate(() => (globalThis as typeof globalThis & { shared: string[] }).shared);

before(async () => {
  app = await openApp();
  const [cloudPrinter] = app.backend.state.configurations.get(STALL)?.stallPrinterVOS ?? [];
  cloudPrinter.selected = true;
  // Takes effect at the next page load, hence the reload that follows, ahead of the login.
  await app.page.addInitScript(() => {
    const given: string[] = [];
    Object.assign(globalThis, { shared: given });
    Object.assign(navigator, {
      share: async ({ files = [] }: ShareData) => {
        // Notes the type and whether the file exceeds 10,000 bytes, so a picture of 45,000 bytes
        // gives "image/png true" and an almost empty one "image/png false".
        for (const { type, size } of files) given.push(`${type} ${size > 10_000}`);
      },
    });
  });
  await app.page.reload();
  await logIn(app, '13800000001');
  await button('开单').tap();
  await app.page.getByTestId('goods').first().waitFor();
});
after(() => app.close());

test('the card of a sale gives its picture to the share sheet, prints and leads to the next sale', async () => {
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '1', '0', '0');
  await total().tap();
  await button('下单').tap();
  await app.page.getByText('收银台', { exact: true }).last().waitFor();
  await button('收银').tap();

  await app.page.getByText('90元', { exact: true }).waitFor();
  await settled(app.page);
  // Listening starts before the taps, since the answer could come before a later listener.
  const marked = app.page.waitForResponse('**/order/share/*');
  await tapTwice(button('微信分享'));
  await marked;
  assert.deepEqual(await shared(), ['image/png true']);
  const { eventPoints } = app.backend.state;
  const order = [...openBooks(app.backend.state, STALL).orders.values()].at(-1);
  assert.equal(order?.isShared, true);
  const sharings = () => eventPoints.filter(({ key }) => key === 'OrderImageShare');
  // Waits for a first event and then counts: the double tap must have left exactly one.
  await until('the usage event', () => sharings().length > 0);
  assert.equal(sharings().length, 1);

  const { pieces } = app.backend.state.netPrinter;
  // Waits until there are enough pieces, then demands the exact number, so a receipt printed twice
  // fails. `pieces` is fetched once, which works as long as the printer appends to this same
  // array.
  const hasPrinted = async (count: number) => {
    await until('the paper', () => pieces.length >= count);
    assert.equal(pieces.length, count);
  };
  // The sale has printed its receipt by itself.
  await hasPrinted(1);
  await button('打印').tap();
  await hasPrinted(2);
  await closeResult(app, '收银成功');
  await app.page.getByTestId('goods').filter({ hasText: '小白菜' }).tap();
  await enterFigures(app, '5');
  await total().filter({ hasText: '1种' }).waitFor();
});

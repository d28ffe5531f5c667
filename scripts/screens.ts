/*
 * Drives the running app in a browser and joins its screens into two pictures for the docs. The
 * two photograph functions log in as demo people, tap their way through the app and return the
 * screens as base64 PNGs, in the order in which they will stand. compose then lays such a list out
 * as a small HTML page and takes a screenshot of that. Each app that is opened is closed again
 * before the next one starts.
 */
import { readFile, writeFile } from 'node:fs/promises';
import type { Page } from 'playwright-core';
import { type AppUnderTest, openApp } from '../e2e/support/app';
import { logIn } from '../e2e/support/logIn';
import { openMineEntry, openTab } from '../e2e/support/openEntry';
import { settled } from '../e2e/support/stillness';
import { enterFigures, typeOnNewPage } from '../e2e/support/thumbs';

// Photographs the built app for the README: `npm start` builds it, `npx tsx scripts/screens.ts` takes the pictures.

const WIDTH = 390;
const HEIGHT = 844;
const GAP = 24;

/**
 * Where several buttons match, the last one in document order is taken.
 */
const button = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).last();

/**
 * Waits for the network and then for the screen to come to rest. The `css` scale gives one image
 * pixel per CSS pixel, whatever the density of the device.
 */
async function photograph({ page }: AppUnderTest): Promise<string> {
  await page.waitForLoadState('networkidle');
  await settled(page);
  return (await page.screenshot({ scale: 'css' })).toString('base64');
}

/**
 * Returns once the home tab is there, so callers can tap at once. They own the app and have to
 * close it.
 */
async function openAs(phone: string): Promise<AppUnderTest> {
  const app = await openApp({ orders: 60 });
  await logIn(app, phone);
  await app.page.getByRole('tab', { name: /首页$/ }).waitFor();
  return app;
}

/** From the home page to the money. */
async function photographSale(): Promise<string[]> {
  const app = await openAs('13800000001');
  const { page } = app;
  const home = await photograph(app);
  const enter = (goods: string) => page.getByTestId('goods').filter({ hasText: goods }).first().tap();
  await button(page, /^开单$/).tap();
  await enter('娃娃菜');
  await enterFigures(app, '3');
  const counter = await photograph(app);
  await enter('小白菜');
  await typeOnNewPage(app, '1', '2', '下一项', '3', '.', '5');
  const entry = await photograph(app);
  await typeOnNewPage(app, '确定');
  await button(page, /选好了/).tap();
  const cart = await photograph(app);
  await app.close();
  return [home, counter, entry, cart];
}

/** What the stall has, what it has earned, and its smallest edition. */
async function photographStall(): Promise<string[]> {
  const owner = await openAs('13800000001');
  await openMineEntry(owner.page, '货品管理');
  await owner.page.getByTestId('goods-row').filter({ hasText: '娃娃菜' }).tap();
  const goods = await photograph(owner);
  // Loads the app anew, which leaves the goods page before the next tab is opened.
  await owner.page.reload();
  await openTab(owner.page, '管理');
  await button(owner.page, '入库-批次').tap();
  await owner.page.getByText('寿光绿源合作社 0004').tap();
  const batch = await photograph(owner);
  await owner.close();

  const cashier = await openAs('13800000002');
  await button(cashier.page, /票面总额/).tap();
  const shift = await photograph(cashier);
  await cashier.close();

  const small = await openAs('13800000011');
  const home = await photograph(small);
  await small.close();
  return [goods, batch, shift, home];
}

/** Puts screens beside each other. */
async function compose(file: string, screens: string[]): Promise<void> {
  // There is one gap fewer than there are screens: four need 4 * (390 + 24) - 24 = 1632 pixels.
  const app = await openApp({ width: screens.length * (WIDTH + GAP) - GAP, height: HEIGHT });
  const images = screens.map((screen) => `<img src="data:image/png;base64,${screen}">`).join('');
  await app.page.setContent(
    `<style>body { margin: 0; display: flex; gap: ${GAP}px }
      img { box-sizing: border-box; width: ${WIDTH}px; border: 1px solid #ddd; border-radius: 16px }</style>${images}`,
  );
  // Without the page's white background, the gaps and the rounded corners stay transparent.
  await writeFile(file, await app.page.screenshot({ scale: 'css', omitBackground: true }));
  await app.close();
  console.log(file, (await readFile(file)).length);
}

async function main() {
  await compose('docs/counter.png', await photographSale());
  await compose('docs/stall.png', await photographStall());
}

// Exits explicitly, so that nothing still open can keep the process alive; a failure gives status
// 1.
main().then(
  () => process.exit(0),
  (error: unknown) => {
    console.error(error);
    process.exit(1);
  },
);

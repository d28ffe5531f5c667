/*
 * Checks the paper that a printer leaves on the page beside the phone, and the paper that passes
 * over the app itself. Both tests start from the gallery, where openPrinter leads to the connect
 * and print buttons. The first reads the codes back out of a screenshot with a barcode library,
 * then follows what a switched-off printer loses. The tests share one app, which is opened once.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import {
  BarcodeFormat,
  BinaryBitmap,
  DecodeHintType,
  HybridBinarizer,
  MultiFormatReader,
  RGBLuminanceSource,
} from '@zxing/library';
import type { FrameLocator, Locator, Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { openBesidePhone } from './support/openBesidePhone';
import { settled } from './support/stillness';

let app: AppUnderTest;

before(async () => {
  app = await openApp({ query: '?gallery' });
});
// If opening failed there is no app, and closing must not hide the first error.
after(() => app?.close());

/** The gallery's printer connects and prints as a stall's does. */
async function openPrinter(page: Page | FrameLocator): Promise<{ connect: Locator; print: Locator }> {
  // The buttons are on the Device page, so this tap must come before either locator is used. After
  // a reload it has to be done again.
  await page.getByText('Device', { exact: true }).click();
  return {
    connect: page.getByText('Connect', { exact: true }),
    print: page.getByText('Print', { exact: true }),
  };
}

/** What a scanner reads on the screen. */
async function scan(page: Page, paper: Locator, format: BarcodeFormat): Promise<string> {
  // The browser decodes the PNG, because the canvas that yields its pixels exists only there.
  const picture = (await paper.screenshot()).toString('base64');
  const { width, height, greys } = await page.evaluate(async (source) => {
    const shot = await createImageBitmap(await (await fetch(`data:image/png;base64,${source}`)).blob());
    const context = new OffscreenCanvas(shot.width, shot.height).getContext('2d');
    if (!context) throw new Error('The browser has no canvas');
    context.drawImage(shot, 0, 0);
    const { data } = context.getImageData(0, 0, shot.width, shot.height);
    // Pixels come as red, green, blue, alpha. Keeping each index with remainder 1 leaves the green
    // value, one byte per pixel, so the list is width × height long, as the luminance source takes
    // it.
    return { width: shot.width, height: shot.height, greys: [...data].filter((_, index) => index % 4 === 1) };
  }, picture);
  const source = new RGBLuminanceSource(Uint8ClampedArray.from(greys), width, height);
  // The paper carries a QR code and a Code 128, so the hint decides which one is read.
  const hints = new Map<DecodeHintType, unknown>([
    [DecodeHintType.POSSIBLE_FORMATS, [format]],
    [DecodeHintType.TRY_HARDER, true],
  ]);
  return new MultiFormatReader().decode(new BinaryBitmap(new HybridBinarizer(source)), hints).getText();
}

test('a scanner reads the codes on the paper beside the phone, until the printer is switched off', async () => {
  const { page, phone, close } = await openBesidePhone(app, '?gallery');
  try {
    const papers = page.getByRole('article', { name: '小票' });
    const first = await openPrinter(phone);
    await first.print.click();
    await first.connect.click();
    await page.getByText('已连接').waitFor();
    // The press on print came before the connection, and must not be made good once there is one.
    assert.equal(await papers.count(), 0);

    await phone.locator('body').evaluate(() => location.reload());
    // Until the old document has gone, the new locators could still find its buttons.
    await first.print.waitFor({ state: 'detached' });
    const { print } = await openPrinter(phone);
    // Nobody presses connect after the reload, so the printer has to be remembered.
    await print.click();
    await papers.waitFor();
    assert.match((await papers.textContent()) ?? '', /^付款凭证 +票号：0007\n\[买家联\]\n/);
    assert.match(await scan(page, papers, BarcodeFormat.QR_CODE), /^https:.*orderNoList=20240510000007$/);
    assert.equal(await scan(page, papers, BarcodeFormat.CODE_128), '0120240510000007');

    const power = page.getByLabel('小票打印机');
    await power.uncheck();
    await power.check();
    await print.click();
    await settled(page);
    // Still one: switching the power back on doesn't restore the connection.
    assert.equal(await papers.count(), 1);

    const { printer } = app.backend.state.netPrinter;
    printer.printText('码单');
    printer.cutPager();
    await papers.nth(1).waitFor();
    // New paper goes to the front of the list, so the second piece to come is the first article.
    assert.equal((await papers.first().textContent())?.trim(), '码单');
  } finally {
    await close();
  }
});

test('paper that passes over the app leaves every tap to it, and can be looked at afterwards', async () => {
  const { page } = app;
  const { connect, print } = await openPrinter(page);
  await connect.tap();
  await settled(page);
  await print.tap();
  const papers = page.getByRole('article', { name: '小票' });
  const top = papers.first();
  await top.waitFor();
  // It lies on this one.
  await page.getByText('Buttons', { exact: true }).tap();
  // Playwright taps an element only if it would receive the touch, so paper that caught taps would
  // make this time out.
  await page.getByText('Device', { exact: true }).tap();
  await print.tap();
  await papers.nth(1).waitFor({ state: 'attached' });

  await page.getByRole('button', { name: '看小票' }).tap();
  await top.tap();
  await top.waitFor({ state: 'hidden' });
});

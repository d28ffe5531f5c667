/*
 * Drives the gallery page in a browser, with one app and one login shared by four tests. Before a
 * test the gallery is loaded anew, and the test opens the section it needs by its visible name.
 * Photos are painted in the browser itself and handed over through the file chooser, so their
 * sizes are known when the result is measured. The first test counts the backend's stored files
 * from zero, so it has to run before the second, which uploads into the same backend.
 */
import assert from 'node:assert/strict';
import { after, before, beforeEach, test } from 'node:test';
import type { Locator, Page } from 'playwright-core';
import { type AppUnderTest, openApp } from './support/app';
import { keepBanners } from './support/keepBanners';
import { logIn } from './support/logIn';
import { hear } from './support/messages';
import { settled } from './support/stillness';

let app: AppUnderTest;
let page: Page;

before(async () => {
  app = await openApp();
  page = app.page;
  await logIn(app, '13800000001');
  // Waits until the login has gone through; the page load before the first test could otherwise
  // cut it short.
  await page.getByRole('button', { name: '开单' }).waitFor();
});

// If opening the app failed, `app` is still undefined, and the hook must not add an error of its
// own.
after(() => app?.close());
beforeEach(() => page.goto(`${app.address}/index.html?gallery`));

const section = (name: string) => page.getByText(name, { exact: true }).tap();
const viewer = () => page.getByTestId('picture-viewer');

/** A photo as a browser makes one, larger than what the app sends. */
async function photo(width: number, height: number, colour: string): Promise<Buffer> {
  // The callback runs inside the page, where there is a `document` but none of the variables out
  // here, so the values are passed as an argument. What it returns must be serialisable, hence
  // base64 text and no buffer.
  const data = await page.evaluate(
    ([width, height, colour]) => {
      const canvas = document.createElement('canvas');
      Object.assign(canvas, { width, height });
      const context = canvas.getContext('2d');
      // An assignment cannot be guarded by `?.`, so the possible null needs an `if` here.
      if (context) context.fillStyle = colour;
      context?.fillRect(0, 0, width, height);
      return canvas.toDataURL('image/png').split(',')[1];
    },
    [width, height, colour] as const,
  );
  return Buffer.from(data, 'base64');
}

/** Hands over a file once the tap on `opener` has asked for one. */
async function choose(opener: Locator, buffer: Buffer): Promise<void> {
  // Listening begins before the tap and is not awaited yet: awaiting here would block the tap, and
  // listening after it could miss the event.
  const chooser = page.waitForEvent('filechooser');
  await opener.tap();
  await (await chooser).setFiles({ name: 'photo.png', mimeType: 'image/png', buffer });
}

/**
 * Returns once the file is handed over, not once it is uploaded; the tests wait for the outcome
 * themselves.
 */
async function pick(buffer: Buffer): Promise<void> {
  await page.getByRole('button', { name: '上传图片' }).tap();
  await choose(page.getByText('从手机相册选择'), buffer);
}

async function writeRemark(text: string): Promise<void> {
  await section('Remark and pictures');
  await page.getByRole('button', { name: /请输入备注/ }).tap();
  await page.getByPlaceholder('请输入备注').fill(text);
}

test('pictures are sent as soon as they are picked, and a failed one can be sent again', async () => {
  // The blank at the end must be trimmed by the app, or it would stand before [图片] in the text
  // expected below.
  await writeRemark(' 送到二号门 ');
  await pick(Buffer.from('no picture'));
  await hear(app, '图片无法读取，请重新选择');
  await pick(await photo(2000, 1000, 'green'));
  // Two matches would make this wait fail, so it also shows that the unreadable file left no
  // picture behind.
  await page.getByLabel('删除图片').waitFor();
  assert.equal(app.backend.state.files.size, 1);

  // Must be in place before the pick, because the upload starts with it.
  await page.route('**/uploadFile/**', (route) => route.abort());
  await pick(await photo(300, 600, 'orange'));
  const again = page.getByRole('button', { name: '重新上传' });
  await again.waitFor();
  // Lifted before the retry, which would be aborted as well.
  await page.unroute('**/uploadFile/**');
  await again.tap();
  await page.getByLabel('删除图片').nth(1).waitFor();

  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByText('送到二号门[图片][图片]').waitFor();
  const paths = (await page.getByTestId('paths').innerText()).split('\n');
  // A Map keeps the order of insertion, so this compares the order of the pictures too: green was
  // stored first, orange at the retry.
  assert.deepEqual(
    paths,
    [...app.backend.state.files.keys()].map((path) => `${app.address}/${path}`),
  );
  const sizes = await page.evaluate(
    (all) =>
      Promise.all(
        all.map(async (path) => {
          const { width, height } = await createImageBitmap(await (await fetch(path)).blob());
          return [width, height];
        }),
      ),
    paths,
  );
  // 2000 × 1000 is halved to 1000 × 500 and keeps its proportions; 300 × 600 is small enough to
  // stay as it is.
  assert.deepEqual(sizes, [
    [1000, 500],
    [300, 600],
  ]);
});

test('a picture opens at full size, the next one is a swipe away, a tap leads back', async () => {
  await writeRemark('送到二号门');
  for (const [place, colour] of ['green', 'orange'].entries()) {
    await pick(await photo(300, 600, colour));
    // The next pick starts when this picture is in its place: nth(0) for green, nth(1) for orange.
    await page.getByLabel('删除图片').nth(place).waitFor();
  }
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: /送到二号门/ }).tap();
  await page.getByLabel('查看图片').first().tap();
  await viewer().waitFor();
  await settled(page);
  // A swipe needs touch points that move, which Playwright's `tap` does not offer, so the touches
  // go through the DevTools protocol.
  const devtools = await app.context.newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    devtools.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 300, y: 400 });
  // The finger goes 200 px to the left, from 300 to 100, in three moves.
  for (const x of [250, 180, 100]) await touch('touchMove', { x, y: 400 });
  await touch('touchEnd');
  // Matches when the current dot directly follows another dot, which means that the second picture
  // is showing.
  await viewer().locator('[data-testid="dot"] + [data-testid="current-dot"]').waitFor();

  await viewer().tap();
  await viewer().waitFor({ state: 'detached' });
  // The tap must not reach the picture below and open it again.
  await settled(page);
  assert.equal(await viewer().count(), 0);
  await page.getByRole('button', { name: '取消' }).tap();
});

test('a photo is moved behind a frame until the right part is cut out, or left as it is', async () => {
  await section('Device');
  await choose(page.getByText('Album', { exact: true }), await photo(1000, 2000, 'green'));
  await page.getByText('photo.png 1000 × 2000').waitFor();
  await page.getByText('Crop', { exact: true }).tap();
  // Cancelling the crop must leave the photo under its old name and size.
  await page.getByRole('button', { name: '取消' }).tap();
  await page.getByText('photo.png 1000 × 2000').waitFor();

  await page.getByText('Crop', { exact: true }).tap();
  await page.getByRole('button', { name: '裁剪' }).tap();
  // The photo is 1000 px wide and the result 1500, so the part cut out is scaled to a size of its
  // own.
  await page.getByText('cropped.jpg 1500 × 1200').waitFor();
});

test('a tap on the result banner goes to its caller, not to the button under it', async () => {
  await section('Result banner');
  await keepBanners(page);
  await page.getByText('credit', { exact: true }).tap();
  await page.getByText('赊欠 8600 元').waitFor();
  // The position is counted from the banner's top left corner.
  await page.getByTestId('result-banner').tap({ position: { x: 180, y: 60 } });
  await page.getByText('已点击 credit').waitFor();
  await settled(page);
  assert.equal(await page.getByTestId('result-banner').count(), 0);
});

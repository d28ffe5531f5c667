/*
 * Follows a credit slip from the form to the books: as a draft that survives a restart, as a
 * booked order that is changed and voided, and as one of two forms open at once. A reload stands
 * for the restart. The form belongs to the app while the order's own page is a hosted one, so the
 * first test goes back and forth between the two. What a buyer owes is noted beforehand as a plain
 * number and compared with the live record after each step.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { type AppUnderTest, openApp } from './support/app';
import { openPage } from './support/hook';
import { hosted } from './support/hostedPage';
import { keepBanners } from './support/keepBanners';
import { logIn } from './support/logIn';
import { pickBuyer } from './support/pickBuyer';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { until, untilEqual } from './support/until';

const STALL = 102;

let app: AppUnderTest;

const button = (name: string) => app.page.getByRole('button', { name, exact: true });
const amount = () => app.page.getByPlaceholder('请输入金额');
const photos = () => app.page.getByLabel('查看图片');
const books = () => openBooks(app.backend.state, STALL);

before(async () => {
  app = await openApp();
  await logIn(app, '13800000001');
  await button('开单').waitFor();
});
after(() => app.close());

/** Runs in the page. */
function showsPicture(cell: Element): Promise<boolean> {
  // The function is sent to the browser as text, so it can use nothing from this module. It
  // searches the cell and what is inside it for the first background picture.
  const styles = [cell, ...cell.querySelectorAll('*')].map((element) => getComputedStyle(element));
  const address = styles
    .map(({ backgroundImage }) => /url\("(.*)"\)/.exec(backgroundImage)?.[1])
    .find(Boolean);
  // A picture that can't be decoded gives false and no error, so the caller can ask again until it
  // has loaded.
  return Object.assign(new Image(), { src: address ?? '' })
    .decode()
    .then(
      () => true,
      () => false,
    );
}

async function openForm(): Promise<void> {
  await app.page.reload();
  await button('录赊欠').tap();
  await amount().waitFor();
  await settled(app.page);
}

async function addPhoto(): Promise<void> {
  await button('拍照上传').tap();
  // Has to listen before the tap that opens the chooser, or the event could be missed.
  const chooser = app.page.waitForEvent('filechooser');
  await app.page.getByText('从手机相册选择').tap();
  await (await chooser).setFiles('docs/counter.png');
}

test('a draft outlives the app with the photos that have arrived, is booked once, and changed from its page', async () => {
  const { page } = app;
  const [buyer] = books().buyers;
  const owed = buyer.creditAmount;
  // The slips booked before, so that the new one can be told apart by its order number.
  const known = new Set(books().slips.keys());
  await openForm();
  await page.getByText('请选择买家').tap();
  await pickBuyer(page, buyer);
  await amount().fill('250.5');
  await addPhoto();
  await page.getByLabel('删除图片').waitFor();
  await page.route('**/uploadFile/**', (route) => route.abort(), { times: 1 });
  await addPhoto();
  await button('重新上传').waitFor();

  // The second upload was cut off, so just the first photo may come back with the buyer and the
  // amount.
  await openForm();
  await page.getByText(`下欠 ${owed}元`).waitFor();
  await untilEqual(() => amount().inputValue(), '250.5');
  await untilEqual(() => photos().count(), 1);
  await until('the photo is there and can be drawn', () => photos().evaluate(showsPicture));

  await keepBanners(page);
  // Two taps, yet one slip: a second one would show as another entry in `added`.
  await tapTwice(button('提交'));
  await amount().waitFor({ state: 'detached' });
  const added = [...books().slips.values()].filter(({ orderNo }) => !known.has(orderNo));
  assert.deepEqual(
    added.map(({ buyerUid, orderSaleAmount, imgs }) => [buyerUid, orderSaleAmount, imgs.length]),
    [[buyer.personId, 250.5, 1]],
  );
  assert.equal(buyer.creditAmount, owed + 250.5);

  await page.getByTestId('result-banner').tap({ position: { x: 180, y: 60 } });
  const orderPage = hosted(app);
  await orderPage.getByText('改单', { exact: true }).tap();
  await page.getByText('修改订单').waitFor();
  await untilEqual(() => photos().count(), 1);
  await settled(page);
  await amount().fill('99');
  await button('提交').tap();
  await orderPage.getByText('99元').first().waitFor();
  // The new amount replaces the old one: 99 on top of the earlier debt, not 250.5 and 99.
  assert.equal(buyer.creditAmount, owed + 99);

  await orderPage.getByText('作废', { exact: true }).tap();
  await button('作废').tap();
  await orderPage.getByText('已作废').waitFor();
  assert.equal(buyer.creditAmount, owed);
});

test('a slip that waits below another one keeps its buyer', async () => {
  const { page } = app;
  const [buyer, other] = books().buyers;
  // Copies the numbers, since the records themselves change when the slips are booked.
  const owed = [buyer, other].map(({ creditAmount }) => creditAmount);
  await openForm();
  await page.getByText('请选择买家').tap();
  await pickBuyer(page, buyer);
  await amount().fill('500');
  await openPage(app, 'BuyerDetail', { buyerId: other.personId });
  await hosted(app).getByRole('button', { name: '录入赊欠' }).tap();
  // The form for the other buyer now lies over the first, so `last` means the upper one until it
  // is sent.
  await untilEqual(() => amount().count(), 2);
  await settled(page);
  await amount().last().fill('30');
  await button('提交').last().tap();
  await untilEqual(() => amount().count(), 1);
  await settled(page);
  // Closes the other buyer's page, which still lies between the sent slip and the waiting one.
  await page.keyboard.press('Escape');
  await settled(page);
  await button('提交').tap();
  await amount().waitFor({ state: 'detached' });
  // Had the forms shared their buyer, the 500 would have gone to the other one.
  assert.deepEqual([buyer.creditAmount, other.creditAmount], [owed[0] + 500, owed[1] + 30]);
});

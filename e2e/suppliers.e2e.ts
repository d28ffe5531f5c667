/*
 * Drives one logged-in phone through three tests in a row and checks that a save tapped twice, or
 * a payment, settlement or loss whose answer is lost, counts once. Each test works the pages by
 * touch, then compares them with the backend's state, which it reads directly. Page, login and
 * books are shared, so the first two tests end by going back to where the next can open the tab
 * 管理.
 */
import assert from 'node:assert/strict';
import { after, before, test } from 'node:test';
import { openBooks } from '../backend/openBooks';
import { acceptDialogs } from './support/acceptDialogs';
import { type AppUnderTest, openApp } from './support/app';
import { hosted, hostedTells } from './support/hostedPage';
import { logIn } from './support/logIn';
import { loseNextAnswer } from './support/loseNextAnswer';
import { hear } from './support/messages';
import { openEntry } from './support/openEntry';
import { goBack } from './support/phoneMoves';
import { settled } from './support/stillness';
import { tapTwice } from './support/tapTwice';
import { typeOnNewPage } from './support/thumbs';
import { until, untilEqual } from './support/until';

let owner: AppUnderTest;

/**
 * Has to be a function: owner is set only once before has run.
 */
const books = () => openBooks(owner.backend.state, 102);
const button = (name: string) => owner.page.getByRole('button', { name, exact: true }).last();
const supplier = (name: string) => owner.page.getByTestId('supplier-row').filter({ hasText: name });

before(async () => {
  owner = await openApp();
  await logIn(owner, '13800000001');
});
after(() => owner.close());

test('a supplier is added once for two taps, and paid on his page', async () => {
  const { page } = owner;
  await openEntry(page, '管理', '货主管理');
  await page.getByRole('tab', { name: '自营' }).tap();
  await supplier('周记果品').waitFor();
  await button('新增货主').tap();
  await page.getByLabel('姓名').fill('老秦');
  await tapTwice(button('保存'));
  await supplier('老秦').waitFor();
  assert.equal([...books().suppliers.values()].filter(({ name }) => name === '老秦').length, 1);

  await settled(page);
  await supplier('周记果品').tap();
  const frame = hosted(owner);
  // The route and the dialog listener must both be in place before the tap. The dialog is accepted
  // before its text is handed on, so no later step meets a page that it still blocks.
  const payInVain = async () => {
    await loseNextAnswer(owner, '**/app-supplier-payment?*');
    const notice = new Promise<string>((tell) => {
      page.once('dialog', (dialog) => void dialog.accept().then(() => tell(dialog.message())));
    });
    await frame.getByRole('button', { name: '确认付款' }).tap();
    assert.match(await notice, /网络/);
  };
  const owed = Number(await frame.locator('b.owed').innerText());
  // 确认付款 and 付款记录 contain this name too, hence exact.
  await frame.getByRole('button', { name: '付款', exact: true }).tap();
  await frame.getByLabel('付款金额').fill('100');
  await payInVain();
  await goBack(owner);
  await hostedTells(owner, `${owed - 100} 未付(元)`);

  // No amount is typed this time, so the form has to offer the rest itself: of 500 owed, 100 went
  // first and 400 is left. 确认付款 is then tapped again after the lost answer, yet the books must
  // hold two payments, not three.
  await frame.getByRole('button', { name: '付款', exact: true }).tap();
  await payInVain();
  await frame.getByRole('button', { name: '确认付款' }).tap();
  await frame.getByRole('button', { name: '付款记录' }).waitFor();
  assert.equal(books().supplierPayments.length, 2);
  await goBack(owner);
  // The list below has heard of it.
  await supplier('周记果品').getByText('未付：0元').waitFor();
  await goBack(owner);
});

test('a settlement shows at once on the pages that led to it, though its answer is lost', async () => {
  const { page } = owner;
  await openEntry(page, '管理', '货主管理');
  await supplier('王建军').tap();
  const frame = hosted(owner);
  await frame.getByRole('button', { name: '结算管理' }).tap();
  await page
    .getByText(/^王建军/)
    .last()
    .tap();
  await frame.getByRole('button', { name: '结算', exact: true }).tap();

  // Somebody enters a fee before the settlement is confirmed: the page says so, and shows what is due now.
  const due = frame.locator('dt:text-is("未付") + dd');
  // Reads the leading number and ignores any unit after it, where Number would give NaN.
  const shown = Number.parseFloat(await due.innerText());
  // Every batch gets one fee of 30, so the sum due rises by 30 whichever batch is open. The fees
  // go straight into the books, and the page still holds the old sum when 确认结算 is tapped.
  for (const [place, { uuid, supplierId }] of books().batches.entries()) {
    const fee = { id: place, uuid, supplierId, amount: 30, code: '', value: '装卸费', attribute: '1' };
    books().supplierFees.set(place, { ...fee, remark: '', imgs: [], createUid: 1, token: '' });
  }
  // This listener stays on the shared page and also answers the second 确认结算. Another listener that
  // accepts dialogs would clash with it, as a dialog can be handled only once.
  const said = acceptDialogs(page);
  await frame.getByRole('button', { name: '确认结算' }).tap();
  await until('both are said', () => said.length === 2);
  assert.match(said.join(), /还有库存.*账目已变更/);
  await untilEqual(async () => Number.parseFloat(await due.innerText()), shown + 30);
  assert.equal(books().batchSettlements.size, 0);

  await loseNextAnswer(owner, '**/app-settlement?*');
  await frame.getByRole('button', { name: '确认结算' }).tap();
  await until('it is settled', () => books().batchSettlements.size > 0);
  await goBack(owner);
  await frame.getByText(/^已结算/).waitFor();
  await goBack(owner);
  // The tab, and the batch.
  await untilEqual(() => page.getByText('已结完', { exact: true }).count(), 2);
  await goBack(owner, 3);
});

test('a loss whose answer is lost is written off once', async () => {
  const { page } = owner;
  await openEntry(page, '管理', '入库-货品');
  // This is the backend's own record, so its stock is read again at the end; before keeps the
  // number from the start.
  const goods = books().goods.find(({ productName }) => productName === '金针菇');
  assert(goods);
  const { number: before } = goods.stock;
  const openLoss = async () => {
    await button('操作金针菇').tap();
    await page.getByRole('menuitem', { name: '报损' }).tap();
  };
  await openLoss();
  await loseNextAnswer(owner, '**/stock/v782/lostStock');
  await typeOnNewPage(owner, '3', '确定报损');
  // Hearing also drops all earlier messages, so the success awaited below must come from the
  // second attempt.
  await hear(owner, '网络');
  await settled(page);
  await button('关闭').tap();
  await page.getByText(`${before - 3}箱`).waitFor();
  await settled(page);
  // The same loss is entered again. With 20 in stock, the first attempt leaves 17, and the second
  // must report success and still leave 17, not 14.
  await openLoss();
  await typeOnNewPage(owner, '3', '确定报损');
  await hear(owner, '操作成功！');
  assert.equal(goods.stock.number, before - 3);
});

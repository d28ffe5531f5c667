/*
 * Plays a stall's day through its own requests and pages, then looks at the books behind them.
 * Most tests start from openBatches, which opens a stall, picks one open batch and returns helpers
 * to sell from it, settle it and ask what its supplier is still owed. The books are the live ones,
 * so a batch object that a test holds shows what a request has changed. Orders matter: a page
 * opened before a sale carries figures from before it, and several tests rest on that.
 */
import { allGoods } from '../goods/findGoods';
import type { Batch } from '../records';
import { readDues } from '../suppliers/supplierAccount';
import { logIn } from '../testing/testClient';
import { by, CASH, openWatchedStall, pay } from '../testing/testStall';
import { accountFor, settlementOf } from './batchSettlement';

/**
 * A list reply shrinks to its batch ids, so lists can be compared without their other columns.
 */
const rowsOf = (reply: { data: { pageList: { batchId: number }[] } }) =>
  reply.data.pageList.map(({ batchId }) => batchId);

async function openBatches() {
  const stall = await openWatchedStall();
  const { books, ask } = stall;
  // The first batch that isn't closed is the one under test. It is the object from the books, not
  // a copy, so batch.closed can be read again after a request.
  const [batch] = books.batches.filter(({ closed }) => !closed);
  const offered = async (): Promise<{ productName: string }[]> =>
    (await ask('POST saas cashier/product/list', { batchId: batch.id })).data.pageList;
  const sell = async ({ id }: Batch) => {
    // Split packs (kind 7) are left out because their lines need a unitKey, which this line
    // doesn't give.
    const [goods] = allGoods(books).filter(({ batchId, packKind }) => batchId === id && packKind !== 7);
    const { batchItemId, productName } = goods;
    const line = stall.line(productName, {
      batchItemId,
      batchId: id,
      saleNumber: 1,
      saleWeight: 1,
      originSaleWeight: 1,
    });
    // The reply to the new order holds its number and amount, and the payment needs both, so the
    // two requests can't be swapped or sent together.
    const { data } = await ask('POST saas order/add', stall.order([line]));
    await ask('POST saas order/v640/normalCashier', pay(data.orderSaleAmount, data.orderNo));
  };
  /** The page that settles a batch. Its button sends the same however often it is pressed. */
  const openSettlement = async ({ uuid }: Batch) => {
    const address = `app-settlement?sn=${uuid}`;
    const page = await (await stall.openPage(address)).text();
    // The settle button carries its request as JSON in data-act. The lazy match stops at the first
    // plain quote, as the quotes inside are written as &quot;. On a page without the button shown
    // stays empty and JSON.parse throws, which ends the test right here.
    const [, shown = ''] = /data-act="(.*?)"/.exec(page) ?? [];
    const body = JSON.parse(shown.replaceAll('&quot;', '"'));
    return { settle: async () => (await stall.openPage(address, body)).json() };
  };
  // Gives undefined when the supplier has no due for this batch, which is not the same as an open
  // amount of 0.
  const openFor = ({ supplierId, uuid }: Batch) =>
    readDues(books)
      .get(supplierId)
      ?.find((due) => due.uuid === uuid)?.open;
  return { ...stall, batch, offered, sell, openSettlement, openFor };
}

test('a batch is on sale, sold out or settled, and leaves the counter with the sell-out', async () => {
  const { ask, books, batch } = await openBatches();
  const list = async (filter: object) =>
    rowsOf(await ask('POST saas batchSettlement/list', { pageNo: 1, pageSize: 100, ...filter }));
  expect(await list({ saleStatus: '1' })).toContain(batch.id);
  const sellOut = () => ask(`PUT saas batch/status/update/${batch.id}/0`, {});
  // The array is filled from left to right, so the second request goes out after the first was
  // answered: 200 for the sell-out, 4000 for repeating it.
  expect([(await sellOut()).code, (await sellOut()).code]).toEqual([200, 4000]);
  expect(await list({ saleStatus: '0' })).toContain(batch.id);
  const counter = (await ask('GET saas batch/cashier/list')).data as Batch[];
  expect(counter.map(({ id }) => id)).not.toContain(batch.id);

  // Written straight into the books, so the batch counts as settled without a payment or a page
  // being involved.
  books.batchSettlements.set(batch.id, { commission: 8, unloadingFee: 0, settledAt: 1 });
  const parts = [{ saleStatus: '1' }, { saleStatus: '0' }, { settlementStatus: '1' }];
  const shared = (await Promise.all(parts.map(list))).flat();
  // The three filters must split the full list. A batch under two of them would show up twice, and
  // one under none would be lacking. Both sides are sorted the same way, so the order of the
  // replies doesn't matter.
  expect(shared.sort()).toEqual((await list({})).sort());
});

test('what a settled batch brings later is still to be paid', async () => {
  const { ask, openPage, books, order, line, checkOut, openSettlement, openFor } = await openBatches();
  const goods = allGoods(books).find(({ batchId, packKind }) => batchId > 0 && packKind === 1);
  const batch = books.batches.find(({ id }) => id === goods?.batchId);
  if (!goods || !batch) throw new Error('No batch has boxes');
  const { batchItemId, batchId, productName } = goods;
  const boxes = [line(productName, { batchItemId, batchId, saleNumber: 2, unitPrice: 50 })];
  // The order is put aside before the settlement and paid after it. Its 2 boxes at 50 bring 100
  // that the first settlement couldn't know of.
  const { orderNo } = (await ask('POST saas order/memo/add', order(boxes))).data;
  await (await openSettlement(batch)).settle();
  expect(openFor(batch)).toBe(0);
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  await ask('POST saas order/add', order(boxes, { orderNo }));
  await ask('POST saas cartMemo/forPay', { buyerUid: 0, orderNoList: [orderNo] });
  expect((await checkOut(orderNo, by(CASH, 100))).code).toBe(200);
  // Of 100 the stall keeps 8 for itself, and 0.5 for each box.
  expect(openFor(batch)).toBe(91);
  const sheet = await openPage(`pos-settle-share?sn=${batch.uuid}`);
  expect(await sheet.text()).toContain('<dt>未付</dt><dd><b>91元</b></dd>');
  // A settled batch can be settled again. This time the 91 that came up since are paid, which
  // brings the open amount back to 0.
  await (await openSettlement(batch)).settle();
  expect(openFor(batch)).toBe(0);
});

test('half a box that is sold by the pound is half a piece, and costs the supplier half a fee', async () => {
  const { ask, books, line, sell } = await openWatchedStall();
  const goods = allGoods(books).find(({ batchId, packKind }) => batchId > 0 && packKind === 7);
  const batch = books.batches.find(({ id }) => id === goods?.batchId);
  if (!goods || !batch) throw new Error('No batch has split packs');
  const { batchItemId, batchId, productName, unitList } = goods;
  // The box comes first in the unit list and the pound second. The pound's factor tells how many
  // make a box, so factor / 2 pounds are half a box, and with the 2 whole ones that makes 2.5
  // pieces.
  const [box, pound] = unitList;
  const sold = { batchItemId, batchId, unitPrice: 10 };
  // Goods the stall bought for itself have no unloading in their account, hence the 0. The batch
  // may have sold before, so what counts is the rise: at a fee of 0.5 it is 2.5 × 0.5 = 1.25.
  const before = accountFor(books, batch).unloading ?? 0;
  await sell(
    line(productName, { ...sold, saleNumber: 2, unitKey: box.key }),
    line(productName, { ...sold, saleNumber: pound.factor / 2, unitKey: pound.key }),
  );
  expect(accountFor(books, batch).unloading).toBe(before + 2.5 * settlementOf(books, batch).unloadingFee);
  const today = (await ask('GET saas index')).data;
  const shift = (await ask('POST main vrnStat/data/duty/v404/data', { employUid: 1 })).data;
  // The day's figures and the shift's must both count the pounds as half a piece, not as so many
  // pieces.
  expect([today.totalSaleNumber, shift.productStat.saleNumber]).toEqual([2.5, 2.5]);
});

test('a settlement pays what its page has on show, once, and then its terms hold', async () => {
  const { batch, books, sell, openSettlement, openFor, openPage, findFaults } = await openBatches();
  // What he gets is an expense of the shift.
  Object.assign(books.suppliers.get(batch.supplierId) ?? {}, { transferGoods: true });
  // Skips the entries that were there before, as a Map keeps the order of insertion. The line
  // below declares expenses, which works because spent is first called later on.
  const spent = () => [...books.moneyEntries.values()].map(({ amount }) => amount).slice(expenses);
  const expenses = books.moneyEntries.size;
  await sell(batch);
  const early = await openSettlement(batch);
  // This sale comes after the page was opened, so the early page still asks to pay for one sale
  // while two are owed.
  await sell(batch);
  const open = openFor(batch);
  expect(await early.settle()).toMatchObject({
    code: 4001,
    msg: `账目已变更，现在未付${open}元，请核对后再结算`,
  });
  // The refusal has to leave everything as it was: the batch stays open and the whole amount is
  // still owed.
  expect([batch.closed, openFor(batch)]).toEqual([false, open]);

  const page = await openSettlement(batch);
  expect((await page.settle()).code).toBe(200);
  // Its answer was lost.
  expect((await page.settle()).code).toBe(200);
  // The button was pressed twice and answered with 200 twice, yet one expense was booked, over the
  // full open amount.
  expect(spent()).toEqual([open]);
  const rule = { commission: 20, unloadingFee: 0 };
  // Commission and fee decide what was payable, so changing them now would shift an amount that
  // has already been paid.
  const changed = await openPage(`app-settlement-cost-rule?sn=${batch.uuid}`, rule);
  expect((await changed.json()).msg).toBe('批次已结算，无法修改结算规则');
  expect([openFor(batch), findFaults()]).toEqual([0, []]);
  // Sending a body, even an empty one, cancels the settlement, while opening the same address
  // without one just shows the sheet. The debt returns and the expense is gone from the books.
  await openPage(`pos-settle-share?sn=${batch.uuid}`, {});
  expect([openFor(batch), spent(), findFaults()]).toEqual([open, [], []]);
});

test('a settlement takes what is left off the counter after a question, and brings it back when it is cancelled', async () => {
  const { batch, offered, openSettlement, openPage } = await openBatches();
  const before = await offered();
  expect(await (await openPage(`app-settlement?sn=${batch.uuid}`)).text()).toContain('该批次还有库存');
  await (await openSettlement(batch)).settle();
  expect([batch.closed, await offered()]).toEqual([true, []]);
  await openPage(`pos-settle-share?sn=${batch.uuid}`, {});
  // Comparing with the list from before shows that the same goods return in the same order.
  expect([batch.closed, await offered()]).toEqual([false, before]);
});

test('goods whose sale is stopped leave the counter until it starts again', async () => {
  const { ask, batch, offered, books } = await openBatches();
  const [goods] = allGoods(books).filter(({ batchId, headId }) => batchId === batch.id && headId === 0);
  const names = async () => (await offered()).map(({ productName }) => productName);
  // Status 6 stops the sale and 5 starts it again, as the checks below show.
  const turn = (status: number) =>
    ask('POST saas batch/product/status/update', { productId: goods.batchItemId, batchId: batch.id, status });
  await turn(6);
  expect(await names()).not.toContain(goods.productName);
  const detail = (await ask(`GET saas storage/stuff/view/${batch.uuid}`)).data;
  // The goods leave the counter but stay in the details of their stock-in. Exactly one row with
  // status 6 means that the others were left alone.
  expect(detail.productList.filter(({ status }: { status: number }) => status === 6)).toHaveLength(1);
  await turn(5);
  expect(await names()).toContain(goods.productName);
});

test('a batch is deleted with its goods, but not once something was sold from it', async () => {
  const { ask, books, batch, sell, findFaults } = await openBatches();
  // A second open batch, other than the one that gets the sale, so that both outcomes can be tried
  // on one stall.
  const unsold = books.batches.filter(({ closed, id }) => !closed && id !== batch.id)[0];
  await sell(batch);
  const remove = ({ uuid }: Batch) => ask('POST saas storage/v790/delete', { uuid });
  expect(await remove(batch)).toMatchObject({ code: 4001, msg: '批次已有销售，无法删除' });
  // Deleting twice gives 200 and then 4000, as the batch can't be found any more.
  expect([(await remove(unsold)).code, (await remove(unsold)).code]).toEqual([200, 4000]);
  expect(allGoods(books).filter(({ batchId }) => batchId === unsold.id)).toEqual([]);
  expect(books.batches).not.toContain(unsold);
  expect(findFaults()).toEqual([]);
});

test('who is not chosen doesn’t get a batch at the counter, but the owner does', async () => {
  const { ask, backend, batch } = await openBatches();
  const colleague = await logIn(backend, '13800000002');
  const sees = async (one: Pick<typeof colleague, 'ask'>) => {
    const { data }: { data: Batch[] } = await one.ask('GET saas batch/cashier/list');
    return data.some(({ id }) => id === batch.id);
  };
  expect(await sees(colleague)).toBe(true);
  // An empty list shuts the colleague out; it doesn't mean that there is no limit. Before anyone
  // was assigned he did see the batch.
  await ask('POST main batchResource/assignInvoicer', { batchId: batch.id, personIds: [] });
  expect([await sees(colleague), await sees({ ask })]).toEqual([false, true]);
});

/*
 * Tests how a memo order gets its missing weights and prices through the routes that open it and
 * send it back. Each test starts from openMemo, which writes a memo order of two lines and returns
 * helpers bound to that one order.
 */
import type { MemoReplenishDetail, MemoReplenishItem } from '@/core/api/memoApi';
import { logIn } from '../testing/testClient';
import { openStall } from '../testing/testStall';
import { watchBooks } from '../testing/watchBooks';

const SECOND_CASHIER = '13800000002';

async function openMemo() {
  const stall = await openStall();
  const { ask, books, backend, line, order } = stall;
  const { orderNo } = (
    await ask('POST saas order/memo/add', order([line('苹果', { saleNumber: 2 }), line('小白菜', {})]))
  ).data;
  const open = async (who = ask) => who(`GET saas cartMemo/getMemoReplenish/detail?orderNo=${orderNo}`);
  /** Sends the record back with what was filled into its second line. */
  const fillIn = async (figures: MemoReplenishItem, who = ask) => {
    // Reads as the first cashier even when somebody else sends, so an unheld memo order ends up
    // held by person 1.
    const { data }: { data: MemoReplenishDetail } = await open();
    const itemList = data.itemList?.map((item, index) => (index === 1 ? { ...item, ...figures } : item));
    return who('PUT saas cartMemo/app/replenish', { ...data, itemList });
  };
  const giveBack = () => ask(`DELETE saas cartMemo/unlock/${orderNo}`);
  const second = (await logIn(backend, SECOND_CASHIER)).ask;
  return { orderNo, open, fillIn, giveBack, second, memos: books.memos, findFaults: watchBooks(books) };
}

test('what is filled in prices the memo order anew and completes it', async () => {
  const { orderNo, fillIn, memos, findFaults } = await openMemo();
  const weights = { originSaleWeight: '101', iceExclude: 0.5, saleNumber: '2', saleWeight: 100 };
  const reply = await fillIn({ ...weights, unitPrice: '1.5', packStatus: true });
  // The first line keeps its 171; the second gives 100 × 1.5 = 150, together 321.
  expect(reply).toMatchObject({
    code: 200,
    data: { orderNo, todayNo: 1, completeStatus: true, orderSaleAmount: 171 + 150 },
  });
  // The original weight went in as the text '101' and is kept as a number.
  expect(memos.get(orderNo)?.calculationItemList[1]).toMatchObject({
    saleWeight: 100,
    originSaleWeight: 101,
    packStatus: true,
  });
  expect(findFaults()).toEqual([]);
});

// The negative weight and the unknown batch fail in the route's own fillIn; the two prices pass it
// and are stopped later.
test.each<[string, MemoReplenishItem]>([
  ['a net weight below 0', { saleWeight: -1, originSaleWeight: 0 }],
  ['a price below 0', { unitPrice: '-1' }],
  ['a slip in the price', { unitPrice: '9999' }],
  ['a batch that lacks the goods', { batchId: 999_999 }],
])('%s is refused', async (_, figures) => {
  const { orderNo, fillIn, memos } = await openMemo();
  const before = memos.get(orderNo);
  expect((await fillIn(figures)).code).not.toBe(200);
  // Opening it has marked it as held by person 1; that mark is all that may be new.
  expect(memos.get(orderNo)).toEqual({ ...before, takenOutBy: 1 });
});

test('one person at a time completes a memo order', async () => {
  const { open, fillIn, giveBack, second } = await openMemo();
  expect((await open()).code).toBe(200);
  expect(await open(second)).toMatchObject({ code: 3000, msg: '该码单正在被其他人处理' });
  // Refused because person 1 still holds it, not because of the price.
  expect((await fillIn({ unitPrice: 2 }, second)).code).toBe(4001);
  await giveBack();
  expect((await open(second)).code).toBe(200);
});

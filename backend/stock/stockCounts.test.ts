/*
 * Tests counts and losses of stock through the backend's routes and through the page that lists a
 * goods' movements. Each test opens a stall of its own, sends bookings with `book` and then reads
 * the stock straight from the books. The last check of each is that the watched books report no
 * faults.
 */
import { PACK_KIND } from '@/core/enums';
import { allGoods } from '../goods/findGoods';
import { openWatchedStall } from '../testing/testStall';
import { smallestIn } from './stock';

async function openStock() {
  const stall = await openWatchedStall();
  const { ask, books } = stall;
  const ownGoods = (packKind: number) => {
    const goods = allGoods(books).find(
      (one) => one.batchId === 0 && one.packKind === packKind && one.grades.length === 0 && !one.closed,
    );
    if (!goods) throw new Error(`No own goods of the pack kind ${packKind}`);
    return goods;
  };
  // Without a `token` each booking gets a new one and counts as another booking. A test passes its
  // own to send the same booking again.
  const book = async (kind: 'takeStock' | 'lostStock', item: object, token?: string) =>
    ask(
      `POST saas stock/v782/${kind}`,
      { productList: [{ remark: '', ...item }] },
      token ?? (await stall.token()),
    );
  return { ...stall, ownGoods, book };
}

test('a count sets the stock and a loss lowers it, once for each token', async () => {
  const { ownGoods, book, token, findFaults } = await openStock();
  // `stock` is the object in the books, not a copy: later bookings show in it without another
  // lookup.
  const { stock, packWeight, batchItemId } = ownGoods(PACK_KIND.ding_zhuang);
  const [count, loss] = [await token(), await token()];
  await book('takeStock', { batchItemId, number: '20.' }, count);
  await book('lostStock', { batchItemId, number: 3 }, loss);
  // '20.' is a number as it stands while someone is typing, and is read as 20. The loss of 3
  // leaves 17.
  expect(stock).toEqual({ number: 17, weight: 17 * packWeight });
  // Their answers were lost: the same comes again.
  await book('takeStock', { batchItemId, number: '20.' }, count);
  await book('lostStock', { batchItemId, number: 3 }, loss);
  expect(stock.number).toBe(17);
  // The loss was mended before it was sent again.
  await book('lostStock', { batchItemId, number: 5 }, loss);
  // The new 5 takes the place of the 3 that this token had booked: 20 - 5 = 15, and not 17 - 5 =
  // 12.
  expect(stock.number).toBe(15);
  expect((await book('lostStock', { batchItemId, number: 0 })).msg).toBe('请先输入重量或数量！');
  expect([...findFaults()]).toEqual([]);
});

test('split packs are counted by their units', async () => {
  const { books, book, findFaults } = await openStock();
  const goods = allGoods(books).find(
    ({ packKind, unitList }) => packKind === PACK_KIND.chai_bao && unitList.length > 1,
  );
  if (!goods) throw new Error('The demo stall lacks split packs');
  const { batchItemId, batchId, unitList, stock } = goods;
  // Two of the first unit and one of each other.
  const unitChangeVOS = unitList.map(({ level }, place) => ({ level, number: place === 0 ? 2 : 1 }));
  await book('takeStock', { batchItemId, batchId, unitChangeVOS });
  // The books keep split packs in the smallest unit. With two units and 10 small ones in a big
  // one, this would be 2 × 10 + 1 × 1 = 21.
  const pieces = unitChangeVOS.map(({ number }, place) => number * smallestIn(unitList, unitList[place]));
  expect(stock.number).toBe(pieces.reduce((sum, count) => sum + count));
  expect([...findFaults()]).toEqual([]);
});

test('the page of goods lists whatever has moved them, and ends at their stock', async () => {
  const { ownGoods, book, openPage, findFaults } = await openStock();
  const { batchItemId, productName, numberUnit } = ownGoods(PACK_KIND.ding_zhuang);
  await book('takeStock', { batchItemId, number: 20 });
  await book('lostStock', { batchItemId, number: 3, remark: '压坏' });
  const page = await openPage(`app-batch-stock-detail-v630?type=byGood&productId=${batchItemId}`);
  // Tags and runs of white space become single blanks, so the pattern can check the order of the
  // text: the loss, booked last, stands above the count.
  const text = (await page.text()).replace(/<[^>]*>|\s+/g, ' ');
  expect(text).toMatch(
    new RegExp(`${productName}.*当前库存.* 17${numberUnit}.*报损.*压坏.* -3${numberUnit}.*盘点.*入库`),
  );
  expect([...findFaults()]).toEqual([]);
});

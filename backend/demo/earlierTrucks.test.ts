/*
 * Fills a stall with a week of orders and checks that the trucks of earlier days are complete.
 */
import { findGoods } from '../goods/findGoods';
import { openStall } from '../testing/testStall';
import { WEEK_OF_ORDERS } from './sales';

test('a week of sales leaves pages of batches that are sold out or settled, with what they brought', async () => {
  const { ask, books } = await openStall({ orders: WEEK_OF_ORDERS });
  // A total above the page size of 10 means more than one page.
  const count = async (filter: object): Promise<number> =>
    (await ask('POST saas batchSettlement/list', { pageNo: 1, pageSize: 10, ...filter })).data.totalSize;
  expect(await count({ saleStatus: '0' })).toBeGreaterThan(10);
  expect(await count({ settlementStatus: '1' })).toBeGreaterThan(10);

  const lines = [...books.orders.values()].flatMap(({ calculationItemList }) => calculationItemList);
  // Lines were moved to earlier trucks, so their goods must exist there too.
  expect(lines.filter((line) => !findGoods(books, line))).toEqual([]);
  const earlier = books.batches.filter(({ closedAt }) => closedAt);
  const arrived = earlier.map(({ uuid }) => books.stockIns.get(uuid)?.lines.length);
  // A truck without a stock-in gives NaN here, which fails as well.
  expect(Math.min(...arrived.map(Number))).toBeGreaterThan(0);
});

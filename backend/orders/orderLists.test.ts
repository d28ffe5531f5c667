/*
 * Reads the order and memo lists of a stall that already has sales and checks their order, pages
 * and filters. Helpers send the filters on top of a page of 100, which is large enough to hold
 * every row at once. Most expectations compare one answer with another, such as two short pages
 * with the whole list, so they don't depend on particular orders. The test of pages also adds a
 * sale and changes it, and follows the number of rows.
 */
import { decryptString } from '@/core/http/encryption';
import { openStall } from '../testing/testStall';
import { watchBooks } from '../testing/watchBooks';

/**
 * The fields of a row that these tests look at.
 */
interface Row {
  orderNo: string;
  todayNo: number;
  buyerName: string;
  mainBuyerName?: string;
  createTime: number;
  /**
   * 1 stands for a paid order here, and 3 for one with credit.
   */
  statusWatermark: number;
  creditAmount: number;
  orderSaleAmount: number;
  orderItemList: { saleAmount: number; otherAmount: number; goodsAmount: number }[];
}

/** 60 sales, three returns, and the credit slips of ten buyers. */
const ALL = 73;

const openSelling = async () => {
  const stall = await openStall({ orders: 60 });
  const list = async (filter: object = {}): Promise<Row[]> => {
    const body = { pageNo: 1, pageSize: 100, searchName: '', ...filter };
    const { data } = await stall.ask('POST saas order/app/list', body);
    // This answer comes encrypted, unlike that of the memos. If it can't be decrypted, parsing the
    // empty string throws and the test fails.
    return JSON.parse(decryptString(data) ?? '').saleOrderPage.pageList;
  };
  const memos = async (filter: object = {}): Promise<Record<string, unknown>[]> => {
    const body = { pageNo: 1, pageSize: 100, searchName: '', ...filter };
    return (await stall.ask('POST saas cartMemo/app/memoList', body)).data.pageList;
  };
  return { ...stall, list, memos };
};

test('the stall has sold before, and its books agree', async () => {
  const { books, list, memos } = await openSelling();
  // Called at once, so it judges the books as they were opened, before any request.
  expect(watchBooks(books)()).toEqual([]);
  const rows = await list();
  expect([rows.length, (await memos()).length]).toEqual([ALL, 14]);
  // Mapped anew for the comparison, because sorting changes the array it is called on.
  expect(rows.map(({ createTime }) => createTime)).toEqual(
    rows.map(({ createTime }) => createTime).sort((a, b) => b - a),
  );
  for (const { orderItemList } of rows) {
    for (const { saleAmount, goodsAmount, otherAmount } of orderItemList) {
      // Sums of decimal amounts can be off by a tiny fraction.
      expect(saleAmount).toBeCloseTo(goodsAmount + otherAmount);
    }
  }
});

test('pages follow each other, and a changed order stands once', async () => {
  const { ask, list, line, order } = await openSelling();
  const all = (await list()).map(({ orderNo }) => orderNo);
  // Two pages of 7 must be the first 14 rows of the long list, without a gap or a repeated row.
  const pages = [await list({ pageSize: 7 }), await list({ pageSize: 7, pageNo: 2 })].flat();
  expect(pages.map(({ orderNo }) => orderNo)).toEqual(all.slice(0, 14));

  const first = await ask('POST saas order/add', order([line('苹果', { saleNumber: 1 })]));
  // Until it is paid the order has no checkout, so the list doesn't grow yet.
  expect(await list()).toHaveLength(ALL);
  const pay = { orderNo: first.data.orderNo, payMethodAmountList: [{ payMethod: 1, amount: 85.5 }] };
  await ask('POST saas order/v640/normalCashier', pay);
  // One apple costs 85.5, so the payment leaves no credit, and the latest sale stands on top.
  expect((await list())[0]).toMatchObject({
    orderNo: first.data.orderNo,
    statusWatermark: 1,
    creditAmount: 0,
  });

  const change = { strategyEnum: 'MODIFY_ORDER', originOrderNo: first.data.orderNo };
  // Two apples make 171. The change gets a number of its own, under which it is settled next.
  const changed = await ask('POST saas order/add', order([line('苹果', { saleNumber: 2 })], change));
  await ask('POST saas order/v640/modifyCashier', {
    orderNo: changed.data.orderNo,
    payMethodAmountList: [{ payMethod: 1, amount: 171 }],
  });
  // 74 rows and not 75: the first order was replaced and is hidden, while the changed one stands
  // in its place.
  const rows = await list();
  expect([rows.length, rows[0]]).toEqual([
    ALL + 1,
    expect.objectContaining({ changeFlag: 2, orderSaleAmount: 171 }),
  ]);
});

test('filters combine, and a search finds buyers, their people and tickets', async () => {
  const { list, memos } = await openSelling();
  const owed = await list({ orderStatusList: ['CREDIT'] });
  expect(owed.length).toBeGreaterThan(0);
  for (const row of owed) expect([row.statusWatermark, row.creditAmount > 0]).toEqual([3, true]);
  const [newest] = owed;
  const ofHour = { startDate: newest.createTime, endDate: newest.createTime + 1 };
  // The same time with another status finds nothing below, which shows that both filters have to
  // hold.
  expect(await list({ orderStatusList: ['CREDIT'], ...ofHour })).toEqual([newest]);
  expect(await list({ orderStatusList: ['PAYMENT'], ...ofHour })).toEqual([]);

  const rows = await list();
  const ofSubBuyer = rows.find(({ mainBuyerName }) => mainBuyerName);
  // Searching for the main buyer also finds the orders of his people, though the name isn't their
  // own.
  const found = await list({ searchName: ofSubBuyer?.mainBuyerName });
  expect(found).toContainEqual(ofSubBuyer);
  // Padded to four digits, as the search compares tickets.
  const ticket = String(rows[0].todayNo).padStart(4, '0');
  for (const { todayNo } of await list({ searchName: ticket })) expect(todayNo).toBe(rows[0].todayNo);

  const incomplete = await memos({ completeStatus: false });
  // Each of the 14 memos is either complete or not, so the two lists together must have them all.
  expect(incomplete.length + (await memos({ completeStatus: true })).length).toBe(14);
  // The stall has exactly one memo of this type, so nothing may be left beside it.
  const [booking, ...others] = await memos({ orderTypeList: [9] });
  expect([booking, others]).toEqual([expect.objectContaining({ orderType: 9 }), []]);
});

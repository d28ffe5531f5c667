/*
 * Tests deleting, reading and taking out a memo order through its routes, and checks the books
 * behind them. The tests share only write, which makes a memo order of one line and returns its
 * number.
 */
import { ORDER_TYPE } from '@/core/constants';
import { openStall, openWatchedStall } from '../testing/testStall';

const write = async ({ ask, order, line }: Awaited<ReturnType<typeof openWatchedStall>>) =>
  (await ask('POST saas order/memo/add', order([line('苹果', { saleNumber: 3 })]))).data.orderNo;

test('a deleted memo order takes the unpaid order with it that a cart has made of it', async () => {
  const stall = await openWatchedStall();
  const { ask, books, order, line, findFaults } = stall;
  const orderNo = await write(stall);
  // The order is added under the memo order's own number, which is how the deletion finds it
  // later.
  await ask(`GET saas cartMemo/takeOutMemo?orderNo=${orderNo}`);
  await ask('POST saas order/add', order([line('苹果', { saleNumber: 3 })], { orderNo }));
  expect([books.memos.size, books.orders.size]).toEqual([1, 1]);

  expect(await ask(`DELETE saas cartMemo/delete/${orderNo}`)).toMatchObject({ code: 200 });
  expect([books.memos.size, books.orders.size]).toEqual([0, 0]);
  expect(findFaults()).toEqual([]);
});

test('whoever has taken a memo order out keeps it; others can read it meanwhile', async () => {
  const stall = await openWatchedStall();
  const { ask, books } = stall;
  const orderNo = await write(stall);
  // Set straight in the books: person 2 stands for somebody other than the one who is logged in.
  Object.assign(books.memos.get(orderNo) ?? {}, { takenOutBy: 2 });
  expect(await ask(`DELETE saas cartMemo/delete/${orderNo}`)).toMatchObject({
    msg: '该码单正在被其他人处理',
  });
  // Reading goes through another lookup than deleting, one that doesn't mind who holds the memo
  // order.
  expect(await ask(`GET saas cartMemo/app/view?orderNo=${orderNo}`)).toMatchObject({ data: { orderNo } });
});

test('a booking says what it is when it is taken out, so that the cart asks for the trucks of its goods', async () => {
  // The stall is filled with 60 orders so that there is a booking among its memo orders.
  const { ask, books } = await openStall({ orders: 60 });
  const booked = [...books.memos.values()].find(({ booking }) => booking);
  const { data } = await ask(`GET saas cartMemo/takeOutMemo?orderNo=${booked?.orderNo}`);
  expect(data.orderType).toBe(ORDER_TYPE.booking);
  const [first, ...others] = data.calculationItemList;
  expect(first).toMatchObject({ supplierName: expect.any(String), carNo: expect.any(Number) });
  expect(others.at(-1)).toMatchObject({ batchId: 0 });
});

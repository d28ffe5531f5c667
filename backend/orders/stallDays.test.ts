/*
 * Moves a backend's clock across midnight to pin down which day an order belongs to. One test pays
 * an order on the day after it was placed and compares the list with the day's figures; the other
 * places three orders and reads their numbers from the books. Each test opens its own backend, so
 * no orders carry over.
 */
import { decryptString } from '@/core/http/encryption';
import { createBackend } from '../createBackend';
import { openBooks } from '../openBooks';
import { logIn } from '../testing/testClient';
import { by, CASH, createOrderWriter, MORNING, pay } from '../testing/testStall';

/**
 * Hour 24 rolls over, so MIDNIGHT is the start of 21 May; months count from 0.
 */
const [NOON, MIDNIGHT] = [12, 24].map((hour) => new Date(2027, 4, 20, hour).getTime());
const MINUTE = 60_000;

async function openStallAt(phone: string, stallId: number) {
  // The backend reads this variable at each call of `now`, so goOnTo takes effect from the next
  // request on.
  let now = NOON;
  const backend = createBackend({ now: () => now });
  const { ask } = await logIn(backend, phone);
  const books = openBooks(backend.state, stallId, MORNING);
  const writer = createOrderWriter(books);
  const [{ productName }] = books.goods;
  const place = async (cartId: number) => {
    const lines = [writer.line(productName, { saleNumber: 1, saleWeight: 1, originSaleWeight: 1 })];
    return (await ask('POST saas order/add', writer.order(lines, { cartId }))).data;
  };
  const goOnTo = (time: number) => {
    now = time;
  };
  return { ask, books, place, goOnTo };
}

test('an order of last night that is paid today is in today’s list, as it is in today’s figures', async () => {
  const { ask, place, goOnTo } = await openStallAt('13800000001', 102);
  goOnTo(MIDNIGHT - MINUTE);
  const { orderNo, orderSaleAmount } = await place(1);
  goOnTo(MIDNIGHT + MINUTE);
  await ask('POST saas order/v640/normalCashier', { ...pay(0, orderNo), ...by(CASH, orderSaleAmount) });
  expect((await ask('GET saas index')).data.todaySaleCount).toBe(1);
  const listFrom = async (startDate: number) => {
    const period = { startDate, endDate: startDate + 24 * 60 * MINUTE };
    const { data } = await ask('POST saas order/app/list', { pageNo: 1, pageSize: 10, ...period });
    return JSON.parse(decryptString(data) ?? '').saleOrderPage.pageList.length;
  };
  // Placed at 23:59 and paid at 00:01, the order counts for the day of its payment and is missing
  // from the day before.
  expect([await listFrom(MIDNIGHT), await listFrom(MIDNIGHT - 24 * 60 * MINUTE)]).toEqual([1, 0]);
});

test('the buyers’ numbers begin anew with the stall’s day, not at midnight', async () => {
  const { books, place, goOnTo } = await openStallAt('13800000016', 106);
  // The orders come at 23:59, 00:01 and 05:01. The second still gets number 2, so the new day
  // starts after 00:01 and by 05:01. Each needs its own cart, since findOpenOrder takes an unpaid
  // order of the same cart for the one to replace.
  for (const [cartId, minutes] of [-1, 1, 5 * 60 + 1].entries()) {
    goOnTo(MIDNIGHT + minutes * MINUTE);
    await place(cartId + 1);
  }
  expect([...books.orders.values()].map(({ todayNo }) => todayNo)).toEqual([1, 2, 1]);
});

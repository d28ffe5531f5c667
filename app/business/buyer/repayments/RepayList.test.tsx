/*
 * Checks the list of repayments of a period: paging by scrolling, reloading after the books have
 * changed, searching, failures, and the wording of the period. `open` puts 25 known repayments
 * into the books, opens the page and returns helpers that scroll, search and read the rows from
 * the `FlatList`. The figures expected for paging and searching follow from these 25, so a change
 * to that loop changes them too.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { FlatList } from 'react-native';
import { SearchHeader } from '@/base/common/components/VRNSearch/SearchHeader';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { RepaidOrder } from '@/core/api/statisticsApi';
import { noteBooksChange } from '@/core/http/booksRevision';
import { timeFormat } from '@/core/timeFormat';
import { fakeTime } from '@/testing/fakeTime';
import { openCounter, refuse } from '@/testing/openCounter';
import { openScreen } from '@/testing/openScreen';
import { addPastRepayment } from '../../../../backend/demo/repayments';
import { describePeriod } from './describePeriod';

jest.spyOn(Toast, 'show').mockImplementation();
const PATH = 'vrnOrder/sale/duty/repays';
const HOUR = 3_600_000;
// Has to come before `end` is computed: the period is fixed once for all tests, as the hour that
// ends at the faked time.
fakeTime();
const end = Date.now();
const start = end - HOUR;

async function open() {
  const counter = await openCounter();
  const debtors = counter.books.buyers.filter(({ debts }) => debts.length > 0);
  // Five debtors take turns, so each gets five repayments, a second apart. The amounts run from 10
  // to 34, which makes 25 × 22 = 550, and no two are equal, so an amount identifies its row.
  for (let count = 0; count < 25; count++) {
    addPastRepayment(counter.books, debtors[count % 5], 10 + count, start + count * 1000, false);
  }
  const { comeBack } = await openScreen(counter, 'RepayList', { startDate: start, endDate: end });
  screen.getByText('总还款额：550元  还款人数：5人  还款订单数：25单');
  const settle = () => act(() => counter.settled());
  const list = () => screen.UNSAFE_getByType(FlatList);
  const rows = (): RepaidOrder[] => list().props.data;
  // An offset of 900 and a visible height of 100 reach the content's height of 1000, which is the
  // end of the list.
  const scrollToEnd = async () => {
    const nativeEvent = {
      contentOffset: { y: 900 },
      layoutMeasurement: { height: 100 },
      contentSize: { height: 1000 },
    };
    fireEvent.scroll(list(), { nativeEvent });
    await settle();
  };
  // Calls the header's callback directly. The answer isn't awaited here, so a test can let another
  // search follow before it settles.
  const search = (condition: string) =>
    act(() => screen.UNSAFE_getByType(SearchHeader).props.onValueChange(condition));
  return { ...counter, comeBack, debtors, settle, rows, scrollToEnd, search };
}

test('what was repaid on a page above it is listed when it is shown again, and nobody loses his place', async () => {
  const { books, debtors, comeBack, rows, scrollToEnd } = await open();
  await scrollToEnd();
  addPastRepayment(books, debtors[0], 77, end - 1, false);
  // The repayment went straight into the books, so the change has to be announced by hand before
  // the page is shown again.
  noteBooksChange();
  await comeBack();
  // Two pages of ten were listed, and as many rows come back, now with the 77 at the top. The
  // total becomes 550 + 77 = 627, and the next scroll brings the remaining 6 of 26.
  expect([rows()[0].repayAmount, rows().length]).toEqual([77, 20]);
  screen.getByText('总还款额：627元  还款人数：5人  还款订单数：26单');
  await scrollToEnd();
  expect(rows()).toHaveLength(26);

  // All are there by now: the oldest one doesn't give way to the new one.
  addPastRepayment(books, debtors[0], 78, end - 1, false);
  noteBooksChange();
  await comeBack();
  expect(rows()).toHaveLength(27);
});

test('a page that failed comes with the next scroll, and the last one ends it', async () => {
  const { disturb, requests, rows, scrollToEnd } = await open();
  disturb(PATH, refuse);
  await scrollToEnd();
  screen.getByText('系统繁忙');
  expect(screen.queryByText('没有更多了')).toBeNull();
  expect(rows()).toHaveLength(10);
  // The page that failed isn't skipped: 10 rows become 20, then 25, and a further scroll asks for
  // nothing. That makes four requests: the first page, the refused one and two more. With 25
  // different amounts, no page was added twice.
  for (const length of [20, 25, 25]) {
    await scrollToEnd();
    expect(rows()).toHaveLength(length);
  }
  expect(screen.getByText('没有更多了')).toBeTruthy();
  expect(requests.filter(({ path }) => path === PATH)).toHaveLength(4);
  expect(new Set(rows().map(({ repayAmount }) => repayAmount)).size).toBe(25);
});

test('a search that failed leaves no rows and no totals of another one, and is tried again', async () => {
  const { disturb, debtors, rows, search, settle } = await open();
  disturb(PATH, refuse);
  search(debtors[0].name);
  await settle();
  // The rows from before the search must go, or they would pass for its result. The retry has to
  // repeat the search with its condition, which finds the five repayments of this debtor.
  expect(rows()).toEqual([]);
  screen.getByText('总还款额：--  还款人数：--  还款订单数：--');
  fireEvent.press(screen.getByText('重新刷新'));
  await settle();
  expect(rows().map(({ buyerName }) => buyerName)).toEqual(Array(5).fill(debtors[0].name));
});

test('an answer that was overtaken by a search changes nothing', async () => {
  const { disturb, debtors, settle, rows, search } = await open();
  let release = () => {};
  // Fetches the real answer at once but holds it back until `release` is called, so the first
  // search is answered after the second has begun.
  disturb(PATH, async (answer) => {
    const late = await answer();
    await new Promise<void>((resolve) => {
      release = resolve;
    });
    return late;
  });
  search(debtors[1].name);
  // Gives the first search time to send its request and to set `release`. Called too early, that
  // would still be the empty function, and the answer would stay held.
  await act(() => new Promise(setImmediate));
  search(debtors[0].name);
  await act(() => new Promise(setImmediate));
  release();
  await settle();
  expect(new Set(rows().map(({ buyerName }) => buyerName))).toEqual(new Set([debtors[0].name]));
  screen.getByText(/还款人数：1人\s+还款订单数：5单/);
});

// The second opening gets no params and has to show the same totals, so the period must outlive
// the page that was unmounted.
test('without a period it lists the one that was listed last', async () => {
  const counter = await open();
  screen.unmount();
  await openScreen(counter, 'RepayList');
  screen.getByText('总还款额：550元  还款人数：5人  还款订单数：25单');
});

const today = timeFormat.currentDayZeroClock();
// Hours count from today's midnight: -18 is 06:00 yesterday, and 30 is 06:00 tomorrow. The span
// from 0 to 24 is named by the day alone, and when both ends lie in one day it is named once.
test.each([
  [0, 24, '今天'],
  [-24, 0, '昨天 00:00 至 今天 00:00'],
  [-18, -1, '昨天 06:00 至 23:00'],
  [6, 30, '今天 06:00 至 明天 06:00'],
])('a period from %i to %i o’clock reads %s', (from, to, text) => {
  jest.spyOn(Date, 'now').mockReturnValue(today + 10 * HOUR);
  expect(describePeriod(today + from * HOUR, today + to * HOUR)).toBe(text);
});

test('no sum is claimed before there is one', async () => {
  const counter = await openCounter();
  // Without a status `Response.json` answers with 200, so the failure shows in the code of the
  // body alone. The totals still have to stay open instead of reading 0.
  counter.disturb(PATH, () => Response.json({ code: 4001, msg: '统计维护中' }));
  await openScreen(counter, 'RepayList', { startDate: start, endDate: end });
  screen.getByText('统计维护中');
  screen.getByText('总还款额：--  还款人数：--  还款订单数：--');
});

/*
 * Pins the texts above the goods of a memo order: ticket number, note on the amount and lines of
 * time. The inputs mix numbers, texts and null, since the record may hold any of them.
 */
import type { MemoDetailData } from '@/core/api/memoApi';
import { amountNote, ticketText, timeLines } from './memoTexts';

test.each<[MemoDetailData['extend5'], string]>([
  [7, '码单号：0007'],
  ['12345', '码单号：12345'],
  ['', ''],
  [null, ''],
])('ticket %j is shown as "%s"', (extend5, text) => {
  expect(ticketText({ extend5 })).toBe(text);
});

// The two parts share one 已: an overcharge gets its own only when it stands alone. A '0.00' counts
// as no discount.
test.each<[MemoDetailData['orderDiscountAmount'], MemoDetailData['orderOverchargeAmount'], string]>([
  [5, 3.5, '(已优惠5元  多收3.5元)'],
  ['5.50', 0, '(已优惠5.50元)'],
  [null, '3', '(已多收3元)'],
  ['0.00', '', ''],
])('discount %j and overcharge %j make the note "%s"', (orderDiscountAmount, orderOverchargeAmount, note) => {
  expect(amountNote({ orderDiscountAmount, orderOverchargeAmount })).toBe(note);
});

test('a booking tells who has booked and when; times come as numbers, texts or dates', () => {
  // Months count from 0 here, so this is 2 January in local time.
  const createTime = new Date(2027, 0, 2, 4, 5).getTime();
  const written = { createTime, deliveryTime: String(createTime) };
  const lines = ['开单时间：2027-01-02 04:05', '送达日期：2027-01-02'];
  expect(timeLines({ ...written, orderType: 7, reserverPersonName: '赵经理' })).toEqual(lines);
  expect(timeLines({ ...written, orderType: '9', reserverPersonName: '赵经理', reserverTime: null })).toEqual(
    ['预  订  人：赵经理  ', '预订时间：', ...lines],
  );
  // A createTime of 0 means no time and leaves its line out.
  expect(timeLines({ createTime: 0, deliveryTime: '2027-01-03' })).toEqual(['送达日期：2027-01-03']);
});

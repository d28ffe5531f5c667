/*
 * Rows of order fields check which time an order shows and which stamp it gets, mainly where
 * several conditions compete.
 */
import { getStatusWaterMark, getTimeDesc } from './constants';

/**
 * Months count from zero, so 2 is March.
 */
const createTime = new Date(2026, 2, 5, 8, 3).getTime();
const updateTime = new Date(2026, 2, 6, 19, 30).getTime();
const deliveryTime = new Date(2026, 2, 9).getTime();

// A void, return or refund stamp outranks the delivery date, which in turn outranks credit.
test.each([
  [{ statusWatermark: 3 }, '赊欠时间:', '2026-03-05 08:03'],
  [{ statusWatermark: 13, deliveryTime }, '作废时间:', '2026-03-06 19:30'],
  [{ statusWatermark: 25, deliveryTime }, '退货时间:', '2026-03-05 08:03'],
  [{ statusWatermark: 11, deliveryTime }, '退款时间:', '2026-03-06 19:30'],
  [{ statusWatermark: 3, deliveryTime }, '送达日期:', '2026-03-09'],
  [{ statusWatermark: 1, payStatus: 5 }, '支付时间:', '2026-03-05 08:03'],
  [{ statusWatermark: 1, payStatus: 20 }, '支付时间:', '2026-03-06 19:30'],
  [{ statusWatermark: 13, updateTime: undefined }, '作废时间:', ''],
])('time line of %p', (order, timeDesc, time) => {
  // The row is spread last, so its undefined `updateTime` replaces the shared one.
  expect(getTimeDesc({ createTime, updateTime, ...order })).toEqual({ timeDesc, time });
});

// Credit needs a matching pair, 1 with 15 or 5 with 20; the mixed pair 5 with 15 falls through to
// paid.
test.each([
  [{ enable: false, orderStatus: 20 }, 13],
  [{ orderStatus: 1, payStatus: 15 }, 3],
  [{ orderStatus: 5, payStatus: 20 }, 3],
  [{ orderStatus: 5, payStatus: 15 }, 1],
  [{ enable: true, orderStatus: 20, payStatus: 10 }, 11],
  [{ orderStatus: 10, payStatus: 1 }, 1],
  [{ orderStatus: 25 }, 25],
])('stamp of %p is %d', (order, stamp) => {
  expect(getStatusWaterMark(order)).toBe(stamp);
});

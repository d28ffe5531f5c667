/*
 * Feeds date headers to the clock under a fixed `Date.now` and checks that the derived time is
 * late enough and whole.
 */
import { noteServerTime, serverNow } from './serverClock';

test('a phone whose clock is slow learns the time from answers, and never places itself before one', () => {
  const now = 1_700_000_000_000;
  jest.spyOn(Date, 'now').mockReturnValue(now);
  // The header drops the 999 ms and reads 600_000 ahead; the added second makes it 601_000, just
  // past the booking.
  const booked = now + 600_999;
  noteServerTime(new Date(booked).toUTCString(), now);
  expect(serverNow()).toBeGreaterThan(booked);
  expect(serverNow() - booked).toBeLessThanOrEqual(1000);
  // Pages of another host don't see the header.
  noteServerTime(null, now);
  expect(serverNow()).toBeGreaterThan(booked);
});

test('an answer that is read after a night says nothing of the night', () => {
  const asked = 1_700_000_000_000;
  const morning = asked + 8 * 3_600_000;
  jest.spyOn(Date, 'now').mockReturnValue(morning);
  noteServerTime(new Date(asked).toUTCString(), asked);
  expect(serverNow()).toBeGreaterThanOrEqual(morning);
});

test('the backend is told of whole milliseconds, though the steady clock counts parts of them', () => {
  const now = 1_700_000_000_000;
  jest.spyOn(Date, 'now').mockReturnValue(now);
  // The offset becomes 999.7 ms here, so only the rounding up in `serverNow` gives a whole number.
  noteServerTime(new Date(now).toUTCString(), now + 0.3);
  expect(Number.isInteger(serverNow())).toBe(true);
});

/*
 * Checks where number, tip, arrow and strip are placed, using boxes whose results can be worked
 * out by hand.
 */
import { placeNumber, placeTip } from './markLayout';

const window = { width: 400, height: 800 };

test('the number moves to the right corner of a view at the left edge, and never off the screen', () => {
  const box = { top: 100, width: 80, height: 40 };
  expect(placeNumber({ ...box, left: 50 }, window)).toEqual({ left: 38, top: 88 });
  // 4 - 12 is below 0, so the right corner counts: 4 + 80 - 12 = 72.
  expect(placeNumber({ ...box, left: 4 }, window)).toEqual({ left: 72, top: 88 });
  expect(placeNumber({ ...box, left: 0, width: 400 }, window).left).toBe(376);
});

test('the tip stands where there is more room, its arrow touching the view', () => {
  const upper = placeTip({ left: 10, top: 100, width: 80, height: 40 }, window);
  expect(upper).toMatchObject({ isBelow: true, tip: { top: 148, left: 10, maxWidth: 382 } });
  expect(upper.arrow).toEqual({ top: 125, left: 18 });

  // No room is left beside the view, 400 - 320 - 80 = 0, so the gap of 8 replaces it.
  const lower = placeTip({ left: 320, top: 700, width: 80, height: 40 }, window);
  expect(lower).toMatchObject({ isBelow: false, tip: { bottom: 108, right: 8, maxWidth: 384 } });
  expect(lower.arrow).toEqual({ bottom: 100, right: 16 });
});

test('the arrow of a tip as wide as the screen stands under the tip, the strip in the middle of the arrow', () => {
  // At 750 wide a design unit is one point; the strip lies at 50 + 8 + (30 - 5) / 2 = 70.5.
  const screen = { width: 750, height: 1600 };
  const { tip, arrow, strip } = placeTip({ left: 10, top: 1000, width: 700, height: 40 }, screen, true);
  expect(tip).toEqual({ bottom: 608, left: 50, width: 649 });
  expect([arrow.left, strip.left]).toEqual([58, 70.5]);
});

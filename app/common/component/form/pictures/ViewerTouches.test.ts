/*
 * Checks how finger movements become a resting picture, a zoom and a shift, with three pictures in
 * a window of 400 by 800.
 */
import { ViewerTouches } from './ViewerTouches';

const at = (...xs: number[]) => xs.map((pageX) => ({ pageX, pageY: 300 }));
const viewer = (current = 1) => new ViewerTouches({ width: 400, height: 800 }, 3, current);

// A swipe needs 0.15 × 400 = 60 points, so 20 fall short and 200 suffice. The last two rows pull
// past an end, where the picture stays.
test.each([
  [1, [200, 205], 1, 'tap'],
  [1, [200, 180], 1, 'moved'],
  [1, [300, 100], 2, 'moved'],
  [1, [100, 300], 0, 'moved'],
  [0, [100, 300], 0, 'moved'],
  [2, [300, 100], 2, 'moved'],
])('from picture %d a finger moves over %j', (first, [from, to], current, kind) => {
  const touches = viewer(first);
  touches.start(at(from));
  touches.move(at(to));
  expect([touches.end(), touches.current]).toEqual([kind, current]);
  expect(touches.strip).toBeCloseTo(-400 * current);
});

test('two fingers enlarge a picture, which one finger then moves within its edges', () => {
  const touches = viewer();
  touches.start(at(180));
  // Another number of fingers just sets a new start: a spread of 40 here, then 80, makes scale 2.
  touches.move(at(180, 220));
  touches.move(at(160, 240));
  expect(touches.scale).toBe(2);
  touches.move(at(160));
  // A move of 740 points is held at (2 - 1) × 400 / 2 = 200.
  touches.move(at(900));
  expect([touches.x, touches.strip]).toEqual([200, -400]);
  expect([touches.end(), touches.current]).toEqual(['moved', 1]);
});

let last: { wall: number; steady: number; now: number } | undefined;

/**
 * The time, on a clock that goes on when somebody puts the phone's back. The browser's own steady clock may stand still
 * while the device sleeps, so whichever of the two has moved more counts.
 */
export function steadyNow(): number {
  const wall = Date.now();
  const steady = performance.now();
  const passed = last ? Math.max(wall - last.wall, steady - last.steady, 0) : 0;
  last = { wall, steady, now: last ? last.now + passed : wall };
  return last.now;
}

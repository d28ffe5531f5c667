/** As much as a sleep of the device takes from the time at most, in ms. */
const STEP = 1000;

/**
 * Runs `end` after so many milliseconds in which the device was awake; returns what cancels it. A device that wakes up
 * runs all timers that are due before it reads the answers that wait for it: each would count as lost.
 */
export function startAwakeTimer(end: () => void, milliseconds: number): () => void {
  let left = milliseconds;
  let timer: ReturnType<typeof setTimeout>;
  const goOn = () => {
    const step = Math.min(left, STEP);
    left -= step;
    timer = setTimeout(left > 0 ? goOn : end, step);
  };
  goOn();
  return () => clearTimeout(timer);
}

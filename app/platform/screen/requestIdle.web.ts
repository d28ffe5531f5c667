/**
 * In ms. A browser may never count a page as idle that nobody touches and that draws nothing: without a limit the rows below
 * the window would wait for somebody who scrolls.
 */
const LONGEST_WAIT = 200;

/** By this, lists draw the rows that aren't in sight yet. Safari can't tell when it is idle. */
export default function requestIdle(run: () => void): number {
  if (!('requestIdleCallback' in globalThis)) return Number(setTimeout(run, 1));
  return requestIdleCallback(run, { timeout: LONGEST_WAIT });
}

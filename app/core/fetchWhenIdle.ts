/** In ms. A browser may never count a page as idle that nobody touches and that draws nothing. */
const LONGEST_WAIT = 3000;

/** Runs it once nothing else is going on. */
export function whenIdle(run: () => void): void {
  // Some browsers can't tell when they are idle.
  if (!globalThis.requestIdleCallback) setTimeout(run, 200);
  else requestIdleCallback(run, { timeout: LONGEST_WAIT });
}

/** A page that has just been opened still waits for its data, and the browser is idle meanwhile. */
const FIRST_AFTER = 500;

/**
 * Fetches code before it is needed, one piece after the other while nothing else is going on. What fails is fetched
 * when it is needed. Returns the function that stops it.
 */
export function fetchWhenIdle(fetches: readonly (() => Promise<unknown>)[]): () => void {
  const waiting = [...fetches];
  const fetchNext = async () => {
    await waiting
      .shift()?.()
      .catch(() => undefined);
    if (waiting.length > 0) whenIdle(fetchNext);
  };
  const start = setTimeout(() => whenIdle(fetchNext), FIRST_AFTER);
  return () => {
    clearTimeout(start);
    waiting.length = 0;
  };
}

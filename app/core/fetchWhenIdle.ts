// Some browsers can't tell when they are idle.
const whenIdle: (run: () => void) => void = globalThis.requestIdleCallback ?? ((run) => setTimeout(run, 200));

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
  whenIdle(fetchNext);
  return () => {
    waiting.length = 0;
  };
}

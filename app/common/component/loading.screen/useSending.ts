import { useCallback, useRef } from 'react';
import { Loading } from './Loading';

/** Longer than all tries to get a token take, and the request after them. */
const LONGEST_WAIT = 60_000;

/**
 * `send` runs one request at a time, and blocks the screens meanwhile, for `longestWait` milliseconds at most: a page
 * that leaves with a late answer takes along what was typed after that. `isSending` tells the page to stay when the back
 * key is pressed: whoever left would never learn what came of it.
 */
export function useSending() {
  const isRunning = useRef(false);
  const send = useCallback(async (request: () => Promise<unknown>, longestWait = LONGEST_WAIT) => {
    if (isRunning.current) return;
    isRunning.current = true;
    const endWait = Loading.waiting(longestWait);
    try {
      await request();
    } finally {
      endWait();
      isRunning.current = false;
    }
  }, []);
  const isSending = useCallback(() => isRunning.current, []);
  return { send, isSending };
}

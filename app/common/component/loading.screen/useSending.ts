import { useCallback, useRef } from 'react';
import { Loading } from './Loading';

/**
 * `send` runs one request at a time, and blocks the screens meanwhile: for 15 seconds at most, or `longestWait`
 * milliseconds. `isSending` tells the page to stay when the back key is pressed: whoever left would never learn what
 * came of it.
 */
export function useSending() {
  const isRunning = useRef(false);
  const send = useCallback(async (request: () => Promise<unknown>, longestWait?: number) => {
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

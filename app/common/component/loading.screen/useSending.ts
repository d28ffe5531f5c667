import { useState } from 'react';
import { Loading } from './Loading';

/** Longer than it takes to look at what is stored by now, to try for a token, and to send the request after that. */
const LONGEST_WAIT = 80_000;

/**
 * Runs one request at a time, and blocks the screens meanwhile, for `longestWait` milliseconds at most: a page that leaves
 * with a late answer takes along what was typed after that.
 */
export type Send = (request: () => Promise<unknown>, longestWait?: number) => Promise<void>;

/** As `useSending`, for pages that are classes. */
export function createSending() {
  let isRunning = false;
  const send: Send = async (request, longestWait = LONGEST_WAIT) => {
    if (isRunning) return;
    isRunning = true;
    const endWait = Loading.waiting(longestWait);
    try {
      await request();
    } finally {
      endWait();
      isRunning = false;
    }
  };
  return { send, isSending: () => isRunning };
}

/** `isSending` tells the page to stay when the back key is pressed: whoever left would never learn what came of it. */
export const useSending = () => useState(createSending)[0];

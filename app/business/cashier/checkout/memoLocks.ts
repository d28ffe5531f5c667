import { apiService } from '@/core/api/apiService';
import type { Id, Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { isAnswer } from '@/core/http/isAnswer';
import type { AppThunk } from '@/core/store/types';
import { takeLoginTicket } from '@/login/loginTicket';
import { otherTabs } from '@/platform/otherTabs';
import { getLocalMemoCashNo, isMemoNoted, removeLocalMemoCashNo, saveMemoCashNo } from './memoCashNo';

// The backend keeps a memo order that is changed, completed or paid from everybody else until it is given back.

/** What a cart or a page of this login holds. */
const held = new Map<string, () => boolean>();

/** What this login has given back without hearing an answer: it may still be kept from everybody else. */
const unheard = new Map<string, () => boolean>();

/** Requests under way that give a memo order back. */
const unlocks = new Map<string, Promise<unknown>>();

/**
 * Sends a request that takes a memo order out, once it is no longer being given back: a late unlock would free what was
 * just taken, and somebody else's changes would be lost.
 */
export async function takeMemo<Reply>(
  memoNo: Id,
  request: () => Promise<ApiResult<Reply>>,
): Promise<ApiResult<Reply>> {
  const key = String(memoNo);
  const unlock = unlocks.get(key);
  if (unlock) await unlock;
  const wasNoted = isMemoNoted(key);
  // Before the request: the app may end while the answer is on its way.
  saveMemoCashNo(key);
  held.set(key, takeLoginTicket());
  otherTabs.tell(key);
  const reply = await request();
  if (reply.code !== 200) {
    held.delete(key);
    // An earlier try may have taken it out, though its answer was lost.
    if (isAnswer(reply) && !wasNoted) removeLocalMemoCashNo(key);
  }
  return reply;
}

/** It was saved or sold, which frees it. */
export function forgetMemo(memoNo: Id): void {
  held.delete(String(memoNo));
  unheard.delete(String(memoNo));
  removeLocalMemoCashNo(memoNo);
}

/** Gives a memo order back. */
export async function cancelMemoWithComplement(memoNo: Maybe<Id>): Promise<void> {
  if (!memoNo) return;
  const key = String(memoNo);
  held.delete(key);
  saveMemoCashNo(key);
  const isLoggedIn = takeLoginTicket();
  const unlock = Promise.all([apiService.cancelMemo(memoNo), unlocks.get(key)]);
  unlocks.set(key, unlock);
  const [reply] = await unlock;
  if (unlocks.get(key) !== unlock) return;
  unlocks.delete(key);
  // Without an answer it is still locked: it is tried again, by the next start of the app at the latest.
  if (isAnswer(reply)) {
    unheard.delete(key);
    removeLocalMemoCashNo(key);
  } else unheard.set(key, isLoggedIn);
}

/** The same as an action. */
export const cancelLocalMemo =
  (memoNo: Maybe<Id>): AppThunk<Promise<void>> =>
  () =>
    cancelMemoWithComplement(memoNo);

/** Gives back what nothing holds any more: the app or the login has ended, or the answer to taking it out was lost. */
async function cancelUnlessHeld(memoNo: string): Promise<void> {
  if (await otherTabs.hold(memoNo)) return;
  if (!held.get(memoNo)?.() && !unlocks.has(memoNo)) await cancelMemoWithComplement(memoNo);
}

/** The page of a memo order closes. */
export async function leaveMemo(memoNo: Id): Promise<void> {
  if (isMemoNoted(memoNo)) await cancelUnlessHeld(String(memoNo));
}

/** The app has started, or somebody has logged in. */
export async function cancelForgottenMemos(): Promise<void> {
  const noted = await getLocalMemoCashNo();
  await Promise.all((noted?.split(',') ?? []).map(cancelUnlessHeld));
}

/** The network may be better by now. */
export async function retryUnlocks(): Promise<void> {
  const memos = [...unheard].filter(([, isLoggedIn]) => isLoggedIn());
  await Promise.all(memos.map(([memoNo]) => cancelUnlessHeld(memoNo)));
}

import { apiService } from '../../../core/api/apiService';
import type { Id, Maybe } from '../../../core/api/types';
import { isAnswer } from '../../../core/http/isAnswer';
import type { AppThunk } from '../../../core/store/types';
import { removeLocalMemoCashNo } from './memoCashNo';

/** Gives a memo order back that was opened to be completed or paid. */
export async function cancelMemoWithComplement(memoNo: Maybe<Id>): Promise<void> {
  if (!memoNo) return;
  // Without an answer the memo order is still locked: the next start tries again.
  if (isAnswer(await apiService.cancelMemo(memoNo))) removeLocalMemoCashNo(memoNo);
}

/** The same as an action. */
export const cancelLocalMemo =
  (memoNo: Maybe<Id>): AppThunk<Promise<void>> =>
  () =>
    cancelMemoWithComplement(memoNo);

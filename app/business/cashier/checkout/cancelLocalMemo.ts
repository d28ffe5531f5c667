import { apiService } from '../../../core/api/apiService';
import type { Id, Maybe } from '../../../core/api/types';
import type { AppThunk } from '../../../core/store/types';
import { isWithoutAnswer } from '../../../login/configActions';
import { removeLocalMemoCashNo } from './memoCashNo';

/** Gives a memo order back that was opened to be completed or paid. */
export async function cancelMemoWithComplement(memoNo: Maybe<Id>): Promise<void> {
  if (!memoNo) return;
  const result = await apiService.cancelMemo(memoNo);
  // Without an answer the memo order is still locked: the next start tries again.
  if (result.code === 200 || !isWithoutAnswer(result)) removeLocalMemoCashNo();
}

/** Gives back a memo order that an earlier run of the app left locked. */
export const cancelLocalMemo =
  (memoNo: Maybe<Id>, _isLeftOver?: boolean): AppThunk<Promise<void>> =>
  () =>
    cancelMemoWithComplement(memoNo);

import { apiService } from '../../../core/api/apiService';
import type { AppThunk } from '../../../core/store/types';
import { isWithoutAnswer } from '../../../login/configActions';
import { removeLocalMemoCashNo } from './memoCashNo';

/** Gives back a memo order that an earlier run of the app left locked. */
export const cancelLocalMemo =
  (memoNo?: string | number | null, _isLeftOver?: boolean): AppThunk<Promise<void>> =>
  async () => {
    if (!memoNo) return;
    const result = await apiService.cancelMemo(memoNo);
    // Without an answer the memo order is still locked: the next start tries again.
    if (result.code === 200 || !isWithoutAnswer(result)) removeLocalMemoCashNo();
  };

/*
 * Holds the open memo orders and the last memo number issued.
 */
import type { Memo } from '../records';

export interface MemoBooks {
  memos: Map<string, Memo>;
  issuedMemoNos: number;
}

export const createMemoBooks = (): MemoBooks => ({ memos: new Map(), issuedMemoNos: 0 });

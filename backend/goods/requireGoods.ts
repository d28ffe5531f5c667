/*
 * Looks goods up in the call's books and throws if none match, so callers needn't check the
 * result.
 */
import { booksOf, type Call } from '../call';
import { badInput } from '../protocol';
import type { Goods } from '../records';
import { findGoods } from './findGoods';

export function requireGoods(call: Call, batchItemId: unknown, batchId: unknown): Goods {
  const goods = findGoods(booksOf(call), { batchItemId, batchId });
  if (!goods) throw badInput('货品不存在');
  return goods;
}

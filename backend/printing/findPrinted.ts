import { booksOf, type Call } from '../call';
import { badInput } from '../protocol';
import type { Memo, Repayment } from '../records';

export function findRepayment(call: Call, uuid: string): Repayment {
  const repayment = booksOf(call).repayments.get(uuid);
  if (!repayment) throw badInput('还款记录不存在');
  return repayment;
}

/** A memo order can be read whoever has taken it out. */
export function findMemoToRead(call: Call, orderNo: string): Memo {
  const memo = booksOf(call).memos.get(orderNo);
  if (!memo) throw badInput('码单不存在');
  return memo;
}

import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, requireRight, seesBuyers } from '../call';
import { badInput } from '../protocol';
import type { Memo, Repayment } from '../records';

export function findRepayment(call: Call, uuid: string): Repayment {
  requireRight(call, seesBuyers);
  const repayment = booksOf(call).repayments.get(uuid);
  if (!repayment) throw badInput('还款记录不存在');
  return repayment;
}

/** Everybody may read his own; the others need the right to their list. */
export function refuseOthersMemo(call: Call, { salerUid, createUid }: Memo): void {
  const { personId } = call.session;
  if (salerUid !== personId && createUid !== personId) requireRight(call, Permission.PERMISSION_MEMO_LIST);
}

/** A memo order can be read whoever has taken it out. */
export function findMemoToRead(call: Call, orderNo: string): Memo {
  const memo = booksOf(call).memos.get(orderNo);
  if (!memo) throw badInput('码单不存在');
  refuseOthersMemo(call, memo);
  return memo;
}

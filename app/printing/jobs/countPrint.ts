import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import type { Operand } from '@/core/num';
import { Stall_Roles_Enum, UserInfoManager } from '@/login/UserInfoManager';
import type { PrintRequest } from '../PrintRequest';

const { STALL_CASHIER, STALL_SALER, STALL_OWNER, STALL_FINANCE } = Stall_Roles_Enum;

/** Counts this print of an order and tells how many there have been; an answer without a number means the first. */
async function requestCount(orderNo: Id, payStatus: Operand): Promise<ApiResult<Operand>> {
  const roles = UserInfoManager.getInstance().getRoles();
  const role = [STALL_CASHIER, STALL_SALER, STALL_OWNER, STALL_FINANCE].find((name) => roles.includes(name));
  const reply = await quietly(() =>
    apiService.countSalePrint({ orderNo, roleName: role ?? STALL_CASHIER, payStatus }),
  );
  return reply.code === 200 ? { ...reply, data: reply.data?.printerCount ?? 1 } : reply;
}

/** The receipt of a sale is printed whether or not it was counted. */
export async function countPrint(orderNo: Id, payStatus: Operand): Promise<Operand> {
  const reply = await requestCount(orderNo, payStatus);
  return reply.code === 200 ? reply.data : 1;
}

/** Nothing when the print wasn't counted: an order isn't printed again then. Whoever pressed the button learns why. */
export async function countReprint({ orderNo, options, force }: PrintRequest): Promise<Operand> {
  const reply = await requestCount(orderNo, options.payStatus);
  if (reply.code === 200) return reply.data;
  if (force) tellOfFailure(reply);
  return undefined;
}

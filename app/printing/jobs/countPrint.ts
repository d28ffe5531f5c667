import { apiService } from '../../core/api/apiService';
import type { Id } from '../../core/api/types';
import type { Operand } from '../../core/num';
import { Stall_Roles_Enum, UserInfoManager } from '../../login/UserInfoManager';

const { STALL_CASHIER, STALL_SALER, STALL_OWNER, STALL_FINANCE } = Stall_Roles_Enum;

/** Counts this print of an order and tells how many there have been; nothing when the backend doesn't say. */
export async function countPrint(orderNo: Id, payStatus: Operand): Promise<Operand> {
  const roles = UserInfoManager.getInstance().getRoles();
  const role = [STALL_CASHIER, STALL_SALER, STALL_OWNER, STALL_FINANCE].find((name) => roles.includes(name));
  const reply = await apiService.countSalePrint({ orderNo, roleName: role ?? STALL_CASHIER, payStatus });
  return reply.code === 200 ? reply.data?.printerCount : undefined;
}

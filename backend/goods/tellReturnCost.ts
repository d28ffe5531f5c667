import { Permission } from '@/login/permissions/permissionKeys';
import { type Call, hasPermission } from '../call';
import type { Goods } from '../records';
import { returnCostOf } from './returnCostOf';

/** Who may not know the costs learns in which measure they count, nothing more. */
export function tellReturnCost(call: Call, goods: Goods, unitKey: unknown) {
  const cost = returnCostOf(goods, unitKey);
  const mayKnow = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  return mayKnow ? cost : { ...cost, costUnitPrice: null };
}

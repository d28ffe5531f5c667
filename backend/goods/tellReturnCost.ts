import { Permission } from '@/login/permissions/permissionKeys';
import { booksOf, type Call, hasPermission } from '../call';
import type { Goods } from '../records';
import { readCosts } from '../stock/goodsCosts';
import { returnCostOf } from './returnCostOf';

/** Who may not know the costs learns in which measure they count, nothing more. */
export function tellReturnCost(call: Call, goods: Goods, unitKey: unknown, time = call.now) {
  const cost = returnCostOf(goods, readCosts(booksOf(call))(goods, time), unitKey);
  const mayKnow = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  return mayKnow ? cost : { ...cost, costUnitPrice: null };
}

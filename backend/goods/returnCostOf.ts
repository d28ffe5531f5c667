import { PACK_KIND } from '../../app/core/enums';
import { num } from '../../app/core/num';
import { Permission } from '../../app/login/permissions/permissionKeys';
import { type Call, hasPermission } from '../call';
import type { Goods } from '../records';

/** What goods have cost: per unit of a split pack, else in the measure that they are sold by. */
export function returnCostOf({ unitList, packKind, unitPrice, costUnitPrice }: Goods, unitKey: unknown) {
  const unit = unitList.find(({ key }) => key === unitKey) ?? unitList[0];
  const isPerCount = unit !== undefined || packKind === PACK_KIND.ding_zhuang;
  return {
    // The units' prices tell how the cost is shared among them.
    costUnitPrice: unit
      ? num.round(num.divide(num.times(costUnitPrice, unit.price), unitPrice), 2)
      : costUnitPrice,
    purchaseUnitType: isPerCount ? 0 : 2,
    unitKey: unit?.key ?? '',
    unitList: unitList.map(({ key, unitName }) => ({ key, unitName })),
  };
}

/** The same for whoever asks. Who may not know the costs learns in which measure they count, nothing more. */
export function tellReturnCost(call: Call, goods: Goods, unitKey: unknown) {
  const cost = returnCostOf(goods, unitKey);
  const mayKnow = hasPermission(call, Permission.PERMISSION_PROCUREMENT_COSTS);
  return mayKnow ? cost : { ...cost, costUnitPrice: null };
}

import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { Goods } from '../records';

type Sold = Pick<Goods, 'unitList' | 'packKind' | 'unitPrice'>;

/** What goods have cost: per unit of a split pack, else in the measure that they are sold by. */
export function returnCostOf({ unitList, packKind, unitPrice }: Sold, cost: number, unitKey?: unknown) {
  const unit = unitList.find(({ key }) => key === unitKey) ?? unitList[0];
  const isPerCount = unit !== undefined || packKind === PACK_KIND.ding_zhuang;
  return {
    // The units' prices tell how the cost is shared among them.
    costUnitPrice: unit ? num.round(num.divide(num.times(cost, unit.price), unitPrice), 2) : cost,
    purchaseUnitType: isPerCount ? 0 : 2,
    unitKey: unit?.key ?? '',
    unitList: unitList.map(({ key, unitName }) => ({ key, unitName })),
  };
}

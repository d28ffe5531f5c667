import { PACK_KIND } from '@/core/enums';
import { num } from '@/core/num';
import type { Goods } from '../records';
import { piecesIn } from '../stock/stock';

type Sold = Pick<Goods, 'unitList' | 'packKind'>;

/** What goods have cost: per unit of a split pack, else in the measure that they are sold by. */
export function returnCostOf({ unitList, packKind }: Sold, cost: number, unitKey?: unknown) {
  const unit = unitList.find(({ key }) => key === unitKey) ?? unitList[0];
  const isPerCount = unit !== undefined || packKind === PACK_KIND.ding_zhuang;
  return {
    costUnitPrice: unit ? num.round(num.times(cost, piecesIn(unitList, 1, unit.key)), 2) : cost,
    purchaseUnitType: isPerCount ? 0 : 2,
    unitKey: unit?.key ?? '',
    unitList: unitList.map(({ key, unitName }) => ({ key, unitName })),
  };
}

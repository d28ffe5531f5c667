import { PACK_KIND, STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import { num } from '@/core/num';
import { sumOf } from '../common/sumOf';
import type { Goods, Stock } from '../records';
import type { StockIn, StockInLine } from './StockIn';
import { smallestIn } from './stock';

type Packed = Pick<Goods, 'packKind' | 'unitList'>;

/** How much came in with a line, as stock counts it. */
export const arrivedWith = ({ unitList }: Packed, { number, weight, units }: StockInLine): Stock => ({
  number: num.plus(
    number,
    sumOf(units, (entry) => {
      const unit = unitList.find(({ key }) => key === entry.unitKey);
      return unit && num.times(entry.number, smallestIn(unitList, unit));
    }),
  ),
  weight,
});

const PER_WEIGHT = 2;

/** The same in what a price is for: main units, pieces or weight. */
export function measuredBy(priceUnit: number, goods: Packed, line: StockInLine): number {
  const { number, weight } = arrivedWith(goods, line);
  if (goods.packKind === PACK_KIND.chai_bao) {
    return num.divide(number, smallestIn(goods.unitList, goods.unitList[0]));
  }
  return goods.packKind === PACK_KIND.ding_zhuang && priceUnit !== PER_WEIGHT ? number : weight;
}

export const isBatch = ({ managerType }: Pick<StockIn, 'managerType'>): boolean =>
  managerType === STALL_SALE_MANAGE_TYPE.sale_batch;

import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { PACK_KIND } from '@/core/enums';
import type { GridGoods } from './goodsList';

/** A way to sell goods that the cashier has to choose: a level, a unit, or a unit of a level. */
export interface GoodsOption {
  title: string;
  level?: GridGoods;
  unit?: CashGoodsUnit;
}

const unitsOf = ({ packKind, unitList }: GridGoods): CashGoodsUnit[] | undefined =>
  packKind === PACK_KIND.chai_bao ? (unitList ?? []) : undefined;

/** None for goods that are sold in one way. */
export function createGoodsOptions(goods: GridGoods): GoodsOption[] {
  const { headId = 0, productResultVOList } = goods;
  if (headId > 0) {
    return (productResultVOList ?? []).flatMap((level): GoodsOption[] => {
      const name = level.level ?? '';
      return (
        unitsOf(level)?.map((unit) => ({ title: `${name}-${unit.unitName}`, level, unit })) ?? [
          { title: name, level },
        ]
      );
    });
  }
  return unitsOf(goods)?.map((unit) => ({ title: unit.unitName, unit })) ?? [];
}

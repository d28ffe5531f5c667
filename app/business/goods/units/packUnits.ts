/*
 * Translates pack kinds into their full and short names, and the configured unit rules into the
 * text beside a figure. Both take numbers or numeric texts, and what they don't know gives an
 * empty text.
 */
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';

const packNames: Readonly<Record<number, readonly [name: string, simpleName: string] | undefined>> = {
  [PACK_KIND.ding_zhuang]: ['定装', '定'],
  [PACK_KIND.fei_ding_zhuang]: ['非定装', '非'],
  [PACK_KIND.san_zhuang]: ['散装', '散'],
  [PACK_KIND.jiao_cai]: ['郊菜', '郊'],
  [PACK_KIND.chai_bao]: ['拆包', '拆'],
};

/**
 * Number makes '1' and 1 the same kind; undefined becomes NaN, which finds no name.
 */
type PackKind = number | string | null | undefined;

export const getGoodsPackName = (packKind: PackKind): string => packNames[Number(packKind)]?.[0] ?? '';

export const getGoodsPackSimpleName = (packKind: PackKind): string => packNames[Number(packKind)]?.[1] ?? '';

/** The unit text of a cell, by the number that the stall's configuration gives it. */
export function getUnitByRule(rule: number | string | null | undefined, countUnit = ''): string {
  const weightUnit = configManager.getWeightUnit();
  // With 件 as countUnit, rule 3 gives 元/件. A missing rule counts as 0 and gives no unit.
  switch (Number(rule ?? 0)) {
    case 1:
      return countUnit;
    case 2:
      return weightUnit;
    case 3:
      return `元/${countUnit}`;
    case 4:
      return `元/${weightUnit}`;
    case 5:
      return `${weightUnit}/${countUnit}`;
    case 6:
      return '元';
    default:
      return '';
  }
}

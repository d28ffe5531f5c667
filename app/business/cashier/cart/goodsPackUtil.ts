import { PACK_KIND } from '../../../core/enums';
import { configManager } from '../../../login/config/configManager';

// Pack kinds, units and what a cell may be filled from.

const packNames: Readonly<Record<number, readonly [name: string, simpleName: string] | undefined>> = {
  [PACK_KIND.ding_zhuang]: ['定装', '定'],
  [PACK_KIND.fei_ding_zhuang]: ['非定装', '非'],
  [PACK_KIND.san_zhuang]: ['散装', '散'],
  [PACK_KIND.jiao_cai]: ['郊菜', '郊'],
  [PACK_KIND.chai_bao]: ['拆包', '拆'],
};

type PackKind = number | string | null | undefined;

export const getGoodsPackName = (packKind: PackKind): string => packNames[Number(packKind)]?.[0] ?? '';

export const getGoodsPackSimpleName = (packKind: PackKind): string => packNames[Number(packKind)]?.[1] ?? '';

/** The unit text of a cell, by the number that the stall's configuration gives it. */
export function getUnitByRule(rule: number | string | null | undefined, countUnit = ''): string {
  const weightUnit = configManager.getWeightUnit();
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

/** The 累加 calculator may fill the cell. */
export const isEnableAccumulateKey = (key: string): boolean => key === 'saleNumber' || key === 'saleWeight';

/** A scale may fill the cell. */
export const isEnableScaleKey = (key: string): boolean =>
  key === 'tareWeight' || key === 'grossWeight' || key === 'saleWeight';

const scaleUnits: Readonly<Record<string, string | undefined>> = { kg: '公斤', sj: '斤' };

/** A unit as a scale sends it, under the name that cells have for it. */
export const getScaleUnitName = (unit: string): string => scaleUnits[unit.toLowerCase()] ?? unit;

/** What a scale's reading is multiplied by to stand in a cell. */
export function getWeightUnitExChange4BtScale(scaleUnit: string, cellUnit: string): number {
  const unit = getScaleUnitName(scaleUnit);
  if (unit === '公斤' && cellUnit === '斤') return 2;
  if (unit === '斤' && cellUnit === '公斤') return 0.5;
  return 1;
}

import type { SplitPackUnit, StallUnit } from '../models';

const toLevel = (
  { unitKey, unitType, unitName }: StallUnit,
  level: number,
  factor: number,
): SplitPackUnit => ({ level, key: unitKey, type: unitType, unitName, factor, price: 0 });

/** The units that a split pack begins with: the first one or two of the stall's library. */
export const getInitUnits = (units: readonly StallUnit[]): SplitPackUnit[] =>
  units.slice(0, 2).map((unit, index) => toLevel(unit, index + 1, index === 0 ? 1 : 0));

/** A third unit: the one that follows the second in the library. Null where there are no more than two. */
export function getExtraUnit(units: readonly StallUnit[], unitKey: string): SplitPackUnit | null {
  if (units.length <= 2) return null;
  const next = units.findIndex((unit) => unit.unitKey === unitKey) + 1;
  return toLevel(units[next % units.length], 3, 0);
}

/** Old units may lack a name. */
export const NAMELESS = '未命名';

/** The unit with the way it measures, such as "件 (计数)". */
export const nameWithType = (unitName: string, unitType: number): string =>
  `${unitName || NAMELESS} (${unitType === 1 ? '计数' : '计重'})`;

/** A list with other values for one of its units. A new main unit counts itself once. */
export const withUnit = (
  units: readonly SplitPackUnit[],
  index: number,
  change: Partial<SplitPackUnit>,
): SplitPackUnit[] =>
  units.map((unit, place) => {
    if (place !== index) return unit;
    return index === 0 && change.key !== undefined
      ? { ...unit, ...change, factor: '1' }
      : { ...unit, ...change };
  });

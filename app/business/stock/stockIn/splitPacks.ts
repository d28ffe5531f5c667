import type { Maybe } from '@/core/api/types';
import { num, type Operand } from '@/core/num';

// Split packs are stocked in up to three units: a box of ten bags of five pieces.

interface UnitStock {
  level: number;
  /** How many of it are in one of the unit above. */
  factor?: Operand;
  stock?: Operand;
  unitName?: Maybe<string>;
}

export const byLevel = <Unit extends { level: number }>(units: readonly Unit[]): Unit[] =>
  [...units].sort((a, b) => a.level - b.level);

/** A unit of which nobody says how many fill the one above is as large as that. */
const factorOf = ({ factor }: UnitStock): number => Number(factor) || 1;

/** The units, each with how many of the smallest one it holds. */
const withSizes = (units: readonly UnitStock[]) =>
  byLevel(units).map((unit, place, sorted) => ({
    unit,
    size: sorted.slice(place + 1).reduce((size, below) => num.times(size, factorOf(below)), 1),
  }));

const inSmallest = (units: ReturnType<typeof withSizes>): number =>
  units.reduce((count, { unit, size }) => num.plus(count, num.times(unit.stock, size)), 0);

/** How much that is in main units. */
export function getMultiUnitMainUnitNumber(unitList: Maybe<readonly UnitStock[]>): number {
  const units = withSizes(unitList ?? []);
  return units.length === 0 ? 0 : num.round(num.divide(inSmallest(units), units[0].size), 2);
}

/** 2箱5袋0个: whole units, carried upwards. */
export function getMultipleNumber(unitList: Maybe<readonly UnitStock[]>): string {
  const units = withSizes(unitList ?? []);
  let rest = inSmallest(units);
  return units
    .map(({ unit, size }) => {
      const whole = Math.floor(num.divide(rest, size));
      rest = num.minus(rest, num.times(whole, size));
      return `${whole}${unit.unitName ?? ''}`;
    })
    .join('');
}

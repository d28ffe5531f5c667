// What a cell may be filled from.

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

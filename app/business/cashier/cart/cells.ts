import type { Operand } from '@/core/num';
import type { GoodsEditItemModel } from './state';

type CellValue = GoodsEditItemModel['value'];

/** The cell with this key. Without one the caller gets a record of its own: what it writes there goes nowhere. */
export const fetchItemWithKey = (
  items: readonly GoodsEditItemModel[] | null | undefined,
  key: string,
): Partial<GoodsEditItemModel> => items?.find((item) => item.key === key) ?? {};

/** A cell's value for the exact arithmetic: a switch is no number and counts 0. */
export const toOperand = (value: unknown): Operand =>
  typeof value === 'number' || typeof value === 'string' ? value : 0;

export const cellValue = (
  items: readonly GoodsEditItemModel[] | null | undefined,
  key: string,
  missing: CellValue = 0,
): CellValue => fetchItemWithKey(items, key).value ?? missing;

import { num } from '@/core/num';
import type { GatheringModel } from './types';

const LONGEST_WHOLE_PART = 7;

/** Each amount with what the cashier is told when it is too large, in the order of the checks. */
const LIMITS = [
  ['amount', '付款金额超出最大限额'],
  ['overchargeAmount', '多收金额超过最大限额'],
  ['discountAmount', '优惠金额超过最大限额'],
] as const;

type Limited = { [Field in (typeof LIMITS)[number][0]]?: number | string };

/** Whether the backend takes amounts of this size. A minus sign counts as a digit. */
export function isCanPayAmount(
  model: GatheringModel | Limited,
): { error: false } | { error: true; msg: string } {
  const amounts: Limited = model;
  const tooLarge = LIMITS.find(
    ([field]) => num.removeZero(amounts[field] ?? 0).split('.')[0].length > LONGEST_WHOLE_PART,
  );
  return tooLarge ? { error: true, msg: tooLarge[1] } : { error: false };
}

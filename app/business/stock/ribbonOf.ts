import { isDisabled, isStopped } from '@/core/goodsState';

/** Goods can't be sold now, and the corner of their row says why. */
export const ribbonOf = (goods: Parameters<typeof isStopped>[0] & Parameters<typeof isDisabled>[0]) =>
  isStopped(goods) ? ('停售' as const) : isDisabled(goods) ? ('停用' as const) : undefined;

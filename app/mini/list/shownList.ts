import type { Load } from '@/core/useLoad';

/** What a page of rows shows of a load. Rows that are there stay when they can't be loaded again. */
export const shownList = ({ data, refusal, load }: Load<unknown>) => ({
  isLoading: data === undefined && !refusal,
  refusal: data === undefined ? refusal : undefined,
  load,
});

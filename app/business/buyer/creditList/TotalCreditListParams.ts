import type { ScreenProps } from '@/core/navigation/RouteParams';

/** All that is owed, or only what was bought on credit today. */
export const TotalCreditListType = { all: 0, day: 1 } as const;

/** The filters with which the list can open. */
export const CREDITLIST_JUMP_TYPE = {
  EXCEEDING_COUNT: 'exceedingCount',
  OVERDUE_COUNT: 'overdueCount',
} as const;

/** Pages of the backend open the list, too, with values of any kind. */
export interface TotalCreditListParams {
  type?: number | string | null;
  /** A `CREDITLIST_JUMP_TYPE`; anything else filters nothing. */
  filterType?: string | null;
  /** "1" shows only the debts that can be handed to a collector. */
  filterDelegable?: string | null;
  /** Who opens it; of no effect. */
  tag?: string;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    TotalCreditList: TotalCreditListParams;
  }
}

export type TotalCreditListPage = ScreenProps<'TotalCreditList'>;

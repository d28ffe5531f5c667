import type { Id } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';

/** What the chosen orders are for. */
export type CreditOrderShareTag = 'shareByOrder' | 'repaymentByOrder';

export interface SelectCreditOrderShareParams {
  buyerId: Id;
  buyerName: string;
  tag: CreditOrderShareTag;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SelectCreditOrderShare: SelectCreditOrderShareParams;
  }
}

export type SelectCreditOrderSharePage = ScreenProps<'SelectCreditOrderShare'>;

import type { RepayingBuyer } from '@/business/cashier/cart/cashPayload';
import type { Id } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';

export type SelectCreditOrderShareParams = {
  buyerId: Id;
  buyerName: string;
} & (
  | { tag: 'shareByOrder' }
  /** Orders are chosen that he pays for; `onChosen` gets what they come to by now. */
  | { tag: 'repaymentByOrder'; onChosen: (repayment: RepayingBuyer) => void }
);

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    SelectCreditOrderShare: SelectCreditOrderShareParams;
  }
}

export type SelectCreditOrderSharePage = ScreenProps<'SelectCreditOrderShare'>;

import type { ScreenProps } from '@/core/navigation/RouteParams';

/** Where baskets come back: at the counter from anybody, or from a buyer whose debts are settled. */
export type ReturnBasketParams =
  | { from: 'CashHome' }
  | {
      from?: undefined;
      buyerId: number;
      buyerName: string;
      /** All that the buyer owes. */
      buyerCreditAmount: number;
      /** What he owes for the chosen orders. */
      orderCreditAmount: number;
      orderNoList?: string[];
    };

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    ReturnBasket: ReturnBasketParams;
  }
}

export type ReturnBasketPage = ScreenProps<'ReturnBasket'>;

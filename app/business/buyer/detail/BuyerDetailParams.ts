import type { Id } from '@/core/api/types';
import type { ScreenProps } from '@/core/navigation/RouteParams';

export interface BuyerDetailParams {
  /** 0 for the temporary buyer. */
  buyerId: Id;
  /** Whether the buyer's name may be changed. */
  canEditBuyer?: boolean;
}

/** Of both lists that a buyer's page leads to. */
export interface BuyerListParams {
  buyerId: Id;
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    BuyerDetail: BuyerDetailParams;
    /** `type` 2 begins with the orders on credit. */
    BuyerCreditList: BuyerListParams & { type?: Id };
    BuyerRepaymentList: BuyerListParams;
  }
}

export type BuyerDetailPage = ScreenProps<'BuyerDetail'>;

import type { ShowResult } from '@/common/component/business/share/PicShareParams';
import type { CashType } from '@/core/CashType';
import type { ScreenProps } from '@/core/navigation/RouteParams';

export interface GatheringParams {
  /** What is paid. The caller has put the checkout and its buyer into the store. */
  type: CashType;
  /** Hears once how the checkout ended. */
  callback: ShowResult;
  /** "OrderDetailForCode": a memo order is paid. "assignOrder": the repaid orders were chosen on the page below. */
  tag?: 'OrderDetailForCode' | 'assignOrder';
}

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    Gathering: GatheringParams;
  }
}

export type GatheringPage = ScreenProps<'Gathering'>;

import type { Id } from '../core/api/types';

// Each entry moves beside its screen once that is built.

declare module '../core/navigation/RouteParams' {
  interface RouteParams {
    MiniBuyerDetail: { buyerId: Id };
    MiniBuyerList: object;
    /** `isChange`: the slip that is in the store is changed; without it a new one is written. */
    MiniChangeWhiteOrder: { isChange?: boolean };
    VideoTutorial: object;
  }
}

declare module '../core/navigation/RefreshMarks' {
  interface RefreshMarks {
    /** "detail": only the buyer himself has changed, not what he owes. */
    MiniBuyerDetail: { refresh: 'detail' };
  }
}

import type { Id, Maybe } from '../core/api/types';
import type { PlainRoute } from '../core/navigation/RouteParams';

/** Names of the device events between the home page and other screens. */
export const homeEventKeys = {
  /** The home page and its cards reload. */
  HOME_REFRESH_KEY: 'HomeDataRefresh',
  /** The mine tab reloads. */
  MINE_REFRESH_KEY: 'MINE_REFRESH_KEY',
  /** The home page was pulled down. */
  HOME_DROP_DOWN_KEY: 'HOME_DROP_DOWN_KEY',
  /** The home page opens that screen. */
  JUMP_PAGE: 'NOTEFORJUMPPAGE',
  /** An import of historical credit has ended. */
  IMPORT_HISTOTY_CREDIT: 'importHistoryCredit',
  /** The tab bar has switched to the home tab. */
  HOME_EXPOSURE: 'HOME_EXPOSURE',
} as const;

export interface EnteredCredit {
  /** Absent when nobody has to be led to the slip. */
  orderNo?: Maybe<Id>;
  creditAmount: Id;
  buyerName?: string;
}

declare module '../platform/deviceEvents' {
  interface DeviceEvents {
    [homeEventKeys.HOME_REFRESH_KEY]: { loading: boolean } | undefined;
    [homeEventKeys.MINE_REFRESH_KEY]: undefined;
    [homeEventKeys.HOME_DROP_DOWN_KEY]: undefined;
    [homeEventKeys.JUMP_PAGE]: { routeName: PlainRoute };
    [homeEventKeys.IMPORT_HISTOTY_CREDIT]: { newData: EnteredCredit };
    [homeEventKeys.HOME_EXPOSURE]: undefined;
    /** The person has gone on to another stall. */
    SWITCH_STALL_NOTICE: undefined;
  }
}

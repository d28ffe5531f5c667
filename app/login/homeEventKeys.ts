/** Names of the device events between the home page and other screens. */
export const homeEventKeys = {
  /** The home page and its cards reload. */
  HOME_REFRESH_KEY: 'HomeDataRefresh',
  /** The mine tab reloads. */
  MINE_REFRESH_KEY: 'MINE_REFRESH_KEY',
  /** The home page was pulled down. */
  HOME_DROP_DOWN_KEY: 'HOME_DROP_DOWN_KEY',
  /** {routeName}: the home page opens that screen. */
  JUMP_PAGE: 'NOTEFORJUMPPAGE',
  /** An import of historical credit has ended. */
  IMPORT_HISTOTY_CREDIT: 'importHistoryCredit',
  /** The tab bar has switched to the home tab. */
  HOME_EXPOSURE: 'HOME_EXPOSURE',
} as const;

/**
 * Action types shared by several features, and keys of key-value entries. Every value equals its name; the names
 * stay as they are, slips included, because stored entries go by them.
 */
export const appActionTypes = {
  // Session.
  LOGGED_IN: 'LOGGED_IN',
  LOGGED_OUT: 'LOGGED_OUT',
  LOGGED_STATE_DEFAULT: 'LOGGED_STATE_DEFAULT',
  LOGGED_STATE_LOGIN: 'LOGGED_STATE_LOGIN',
  LOGGED_STATE_SHOW: 'LOGGED_STATE_SHOW',
  LOGGED_STATE_HIDE: 'LOGGED_STATE_HIDE',
  NOT_CODE_POWER: 'NOT_CODE_POWER',
  LOGINED_NO_PERMISSION: 'LOGINED_NO_PERMISSION',
  CLEAN_LOGINED_NO_PERMISSION: 'CLEAN_LOGINED_NO_PERMISSION',
  USER_UPDATE: 'USER_UPDATE',
  STALL_LEFT: 'STALL_LEFT',
  USER_PRINTER_STATUS_CHANGE: 'USER_PRINTER_STATUS_CHANGE',
  USER_SCALE_STATUS_CHANGE: 'USER_SCALE_STATUS_CHANGE',

  // Stall configuration.
  VOICE_CONFIG: 'VOICE_CONFIG',
  LOADED_CONFIG: 'LOADED_CONFIG',
  DELETE_CONFIG: 'DELETE_CONFIG',
  PRINTER_CONFIG: 'PRINTER_CONFIG',
  CHANGED_CONFIG: 'CHANGED_CONFIG',

  // First-use guide.
  NOVICE_INITIAL: 'NOVICE_INITIAL',
  NOVICE_NEW_VERSION_FIRST: 'NOVICE_NEW_VERSION_FIRST',
  NOVICE_CLEAR: 'NOVICE_CLEAR',
  NOVICE_CLEAR_WITH_KEY: 'NOVICE_CLEAR_WITH_KEY',

  // Idempotency token.
  GET_IDEMPOTENT_TOKEN: 'GET_IDEMPOTENT_TOKEN',
  CLEAN_IDEMPOTENT_TOKEN: 'CLEAN_IDEMPOTENT_TOKEN',

  // Display of the order list.
  ORDER_MODE_SWITCH: 'ORDER_MODE_SWITCH',

  /** Phone number of the last successful login. */
  STORAGE_KEY_PHONE: 'STORAGE_KEY_PHONE',
  /** Time of a login on another device; blanked with the empty text once the login screen has told it. */
  STORAGE_KEY_RELOGIN: 'STORAGE_KEY_RELOGIN',
  /** Why the account was taken offline; blanked in the same way. */
  STORAGE_KEY_STAFF_OPERATION_CHANGED: 'STORAGE_KEY_STAFF_OPERATION_CHANGED',
  /** "1" once the contacts import was opened. */
  STORAGE_KEY_CONTACT: 'STORAGE_KEY_CONTACT',

  /** Prefix; person and stall follow, joined by "_". */
  SORT_GOOS_KEY: 'SORT_GOOS_KEY',
  /** Prefix; batch, person and stall follow, joined by "_". */
  SORT_BATCH_GOOS_KEY: 'SORT_BATCH_GOOS_KEY',
} as const;

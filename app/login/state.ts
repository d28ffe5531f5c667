import type { BaseData } from '../core/api/sessionApi';
import type { Id, Maybe } from '../core/api/types';
import type { StallInfo } from '../core/context/appContext';
import { appActionTypes } from './appActionTypes';
import type { StallConfig } from './config/configManager';
import { resetPermissionList } from './permissions/heldPermissionCodes';
import type { UserInfo } from './UserInfo';

// The login and who is logged in.

/** Several actions replace the whole record, so every field may be absent. */
export interface UserState {
  /** From a login's good answer until its data is loaded. */
  loginState?: boolean;
  /** The login screen shows why it was refused. */
  dialogState?: boolean;
  isLoggedIn?: boolean;
  userInfo?: UserInfo;
  /** The answer of a login refused for want of rights. */
  notCodePowerRes?: { code: number; msg: string };
  noPermissionRemindContent?: string;
  showNoPermissionRemind?: boolean;
  printerEnable?: boolean;
  scaleEnable?: boolean;
  scaleDeviceConnected?: boolean;
}

export type UserAction =
  | { type: typeof appActionTypes.LOGGED_IN | typeof appActionTypes.USER_UPDATE; userInfo: UserInfo }
  | { type: typeof appActionTypes.USER_PRINTER_STATUS_CHANGE; enable: boolean }
  | { type: typeof appActionTypes.USER_SCALE_STATUS_CHANGE; enable: boolean; isDeviceConnected: boolean }
  | { type: typeof appActionTypes.NOT_CODE_POWER; res?: { code?: number; msg?: string } }
  | { type: typeof appActionTypes.LOGINED_NO_PERMISSION; msg: string }
  | {
      type:
        | typeof appActionTypes.LOGGED_OUT
        | typeof appActionTypes.LOGGED_STATE_DEFAULT
        | typeof appActionTypes.LOGGED_STATE_LOGIN
        | typeof appActionTypes.LOGGED_STATE_SHOW
        | typeof appActionTypes.LOGGED_STATE_HIDE
        | typeof appActionTypes.CLEAN_LOGINED_NO_PERMISSION;
    };

const initialUserState: UserState = {
  loginState: false,
  dialogState: false,
  isLoggedIn: false,
  notCodePowerRes: { code: 0, msg: '' },
  noPermissionRemindContent: '',
  showNoPermissionRemind: false,
};

/** What the login screen still has to tell when a refused login has ended. */
export const untoldRefusal = ({
  dialogState,
  notCodePowerRes,
  noPermissionRemindContent,
  showNoPermissionRemind,
}: UserState): UserState => ({
  ...initialUserState,
  dialogState,
  notCodePowerRes,
  noPermissionRemindContent,
  showNoPermissionRemind,
});

export function userReducer(state: UserState = initialUserState, action: UserAction): UserState {
  switch (action.type) {
    // These begin a new state of the login: nothing of the old one stays.
    case appActionTypes.LOGGED_IN:
      return { isLoggedIn: true, userInfo: action.userInfo };
    case appActionTypes.LOGGED_OUT:
      return { loginState: false, isLoggedIn: false };
    case appActionTypes.LOGGED_STATE_DEFAULT:
      return { loginState: false };
    case appActionTypes.LOGGED_STATE_LOGIN:
      return { loginState: true };
    case appActionTypes.LOGGED_STATE_SHOW:
      return { loginState: false, dialogState: true };
    case appActionTypes.LOGGED_STATE_HIDE:
      return { dialogState: false };
    case appActionTypes.NOT_CODE_POWER:
      return { notCodePowerRes: { code: action.res?.code || 0, msg: action.res?.msg || '' } };
    case appActionTypes.CLEAN_LOGINED_NO_PERMISSION:
      return { noPermissionRemindContent: '', showNoPermissionRemind: false };

    case appActionTypes.USER_UPDATE:
      return { ...state, userInfo: action.userInfo };
    case appActionTypes.USER_PRINTER_STATUS_CHANGE:
      return { ...state, printerEnable: action.enable };
    case appActionTypes.USER_SCALE_STATUS_CHANGE:
      return { ...state, scaleEnable: action.enable, scaleDeviceConnected: action.isDeviceConnected };
    case appActionTypes.LOGINED_NO_PERMISSION:
      return { ...state, noPermissionRemindContent: action.msg, showNoPermissionRemind: true };
    default:
      return state;
  }
}

// The stall's configuration.

export interface ConfigState {
  /** The current stall's configuration is loaded. */
  haveConfig: boolean;
  /**
   * Changes on the device are made inside this one object. A screen that has to redraw then selects the whole `config`
   * record, which is new each time.
   */
  configManager?: StallConfig | null;
}

export type ConfigAction =
  | {
      type:
        | typeof appActionTypes.LOADED_CONFIG
        | typeof appActionTypes.VOICE_CONFIG
        | typeof appActionTypes.PRINTER_CONFIG
        | typeof appActionTypes.CHANGED_CONFIG;
      configManager: StallConfig;
    }
  | { type: typeof appActionTypes.DELETE_CONFIG };

export function configReducer(
  state: ConfigState = { haveConfig: false, configManager: null },
  action: ConfigAction,
): ConfigState {
  switch (action.type) {
    case appActionTypes.LOADED_CONFIG:
      return { haveConfig: true, configManager: action.configManager };
    case appActionTypes.DELETE_CONFIG:
      return { haveConfig: false };
    case appActionTypes.VOICE_CONFIG:
    case appActionTypes.PRINTER_CONFIG:
    case appActionTypes.CHANGED_CONFIG:
      return { ...state, configManager: action.configManager };
    default:
      return state;
  }
}

// The token that keeps an order from being submitted twice.

export interface IdempotentTokenState {
  /** When the token was fetched, in milliseconds. */
  time: number | null;
  idempotentToken: string | null;
}

export type IdempotentTokenAction =
  | { type: typeof appActionTypes.GET_IDEMPOTENT_TOKEN; data: IdempotentTokenState }
  | { type: typeof appActionTypes.CLEAN_IDEMPOTENT_TOKEN };

const noIdempotentToken: IdempotentTokenState = { time: null, idempotentToken: null };

export function idempotentTokenReducer(
  state: IdempotentTokenState = noIdempotentToken,
  action: IdempotentTokenAction,
): IdempotentTokenState {
  switch (action.type) {
    case appActionTypes.GET_IDEMPOTENT_TOKEN:
      return action.data;
    case appActionTypes.CLEAN_IDEMPOTENT_TOKEN:
      return noIdempotentToken;
    default:
      return state;
  }
}

// When the permissions were last loaded.

export const REFRESH_PERMISSION = {
  LOAD_USER_PERMISSION: 'REFRESH_PERMISSION.LOAD_USER_PERMISSION',
  CLEAN_USER_PERMISSION: 'REFRESH_PERMISSION.CLEAN_USER_PERMISSION',
  /** A refresh was not due. */
  DEFAULT: 'REFRESH_PERMISSION.DEFAULT',
} as const;

export interface RefreshPermissionState {
  refreshPermission: {
    /** In milliseconds, 0 for never. */
    refreshTime: number;
  };
}

export type RefreshPermissionAction =
  | { type: typeof REFRESH_PERMISSION.LOAD_USER_PERMISSION; payload?: BaseData | null }
  | { type: typeof REFRESH_PERMISSION.CLEAN_USER_PERMISSION | typeof REFRESH_PERMISSION.DEFAULT };

export function refreshPermissionReducer(
  state: RefreshPermissionState = { refreshPermission: { refreshTime: 0 } },
  action: RefreshPermissionAction,
): RefreshPermissionState {
  switch (action.type) {
    case REFRESH_PERMISSION.LOAD_USER_PERMISSION:
      // Permission checks read the held codes without the store. Must not dispatch.
      if (action.payload && Object.keys(action.payload).length > 0) {
        resetPermissionList(action.payload.permissionCodeList);
      }
      return { refreshPermission: { refreshTime: Date.now() } };
    case REFRESH_PERMISSION.CLEAN_USER_PERMISSION:
      return { refreshPermission: { refreshTime: 0 } };
    default:
      return state;
  }
}

// The account: version check, stall record, services and banners.

export const myActionTypes = {
  CHECK_VERSION: 'CHECK_VERSION',
  UPDATE_VERSION: 'UPDATE_VERSION',
  FETCH_STALL_INFO: 'FETCH_STALL_INFO',
  REFRESH_SERVE: 'REFRESH_SERVE',
  REFRESH_AD: 'REFRESH_AD',
} as const;

/** An advert of the backend. */
export interface AdvertEntry {
  id?: Id;
  name?: Maybe<string>;
  imgUrl?: Maybe<string>;
  /** Where it leads. What isn't named here goes on to the page. */
  extend?: Maybe<{
    /** "h5" for a page, "mini" for a mini program of WeChat. */
    jumpType?: Maybe<string>;
    pageUrl?: Maybe<string>;
    /** The business item that the page is named after. */
    id?: Maybe<Id>;
    path?: Maybe<string>;
    wxOriginId?: Maybe<string>;
    [further: string]: unknown;
  }>;
}

export interface MyState {
  /** The last check came from the app itself. */
  autoCheck?: boolean;
  /** The update dialog of the home pages and the login screen is open. */
  showIndexModal: boolean;
  /** The update dialog of the settings is open. */
  showMyModal: boolean;
  /** The update can't be put off. */
  force: boolean;
  content: string;
  url: string;
  version: string;
  stallInfo?: StallInfo;
  /** The services of the mine tab. */
  list?: Record<string, unknown>[];
  /** The banners of the home page. */
  adList?: AdvertEntry[];
}

export type MyAction =
  | { type: typeof myActionTypes.CHECK_VERSION | typeof myActionTypes.UPDATE_VERSION; data: Partial<MyState> }
  | { type: typeof myActionTypes.FETCH_STALL_INFO; data: Pick<MyState, 'stallInfo'> }
  | { type: typeof myActionTypes.REFRESH_SERVE; data: Record<string, unknown>[] }
  | { type: typeof myActionTypes.REFRESH_AD; data: AdvertEntry[] };

const initialMyState: MyState = {
  showIndexModal: false,
  showMyModal: false,
  force: false,
  content: '',
  url: '',
  version: '',
};

export function myReducer(state: MyState = initialMyState, action: MyAction): MyState {
  switch (action.type) {
    case myActionTypes.CHECK_VERSION:
    case myActionTypes.UPDATE_VERSION:
    case myActionTypes.FETCH_STALL_INFO:
      return { ...state, ...action.data };
    case myActionTypes.REFRESH_SERVE:
      return { ...state, list: action.data };
    case myActionTypes.REFRESH_AD:
      return { ...state, adList: action.data };
    default:
      return state;
  }
}

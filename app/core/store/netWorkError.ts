// Notices about the connection and about permissions that have to be loaded again.
export const ACTION_NET_NO_INTERNET_ERROR = 'ACTION_NET_NO_INTERNET_ERROR';
export const ACTION_NET_WORK_ERROR = 'ACTION_NET_WORK_ERROR';
export const ACTION_NET_NO_ERROR = 'ACTION_NET_NO_ERROR';
export const ACTION_NO_PERMISSION = 'ACTION_NO_PERMISSION';
export const ACTION_CLEAN_NO_PERMISSION = 'ACTION_CLEAN_NO_PERMISSION';

/** At most one of the flags is true. */
export interface NetWorkErrorState {
  isShowNoInternetError: boolean;
  isShowNetWorkError: boolean;
  noPermission: boolean;
}

export type NetWorkErrorAction = {
  type:
    | typeof ACTION_NET_NO_INTERNET_ERROR
    | typeof ACTION_NET_WORK_ERROR
    | typeof ACTION_NET_NO_ERROR
    | typeof ACTION_NO_PERMISSION
    | typeof ACTION_CLEAN_NO_PERMISSION;
};

const noError: NetWorkErrorState = {
  isShowNoInternetError: false,
  isShowNetWorkError: false,
  noPermission: false,
};

export function netWorkErrorReducer(
  state: NetWorkErrorState = noError,
  action: NetWorkErrorAction,
): NetWorkErrorState {
  switch (action.type) {
    case ACTION_NET_NO_INTERNET_ERROR:
      return { ...noError, isShowNoInternetError: true };
    case ACTION_NET_WORK_ERROR:
      return { ...noError, isShowNetWorkError: true };
    case ACTION_NO_PERMISSION:
      return { ...noError, noPermission: true };
    case ACTION_NET_NO_ERROR:
    case ACTION_CLEAN_NO_PERMISSION:
      // Every successful answer says that there is no error: screens need not hear it again.
      return state.isShowNoInternetError || state.isShowNetWorkError || state.noPermission ? noError : state;
    default:
      return state;
  }
}

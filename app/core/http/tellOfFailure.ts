import { Toast } from '@/base/common/components/VRNToast/Toast';
import { appContext } from '../context/appContext';
import { explainOnPage } from '../navigation/askOnPage';
import { watchPage } from '../navigation/pageEntries';
import { type ApiFailure, ErrorCode, type FailureCode } from './ApiResult';

/** How the client tells of a failure. false: by a toast; 'showTip': by a dialog; true: not at all. */
export type HideError = boolean | 'showTip';

export interface Telling {
  /** Refusals that the caller answers in a way of its own: the client doesn't tell of them. */
  answered?: readonly FailureCode[];
  /** What is told where the backend gives no reason. */
  unexplained?: string;
}

const { NO_POWER, CONT_SEND_MSG, NO_LGOIN_PERMISSION_CODE } = ErrorCode.BUSSINESS_CODE;

/** A second tap while the first one's request runs, and what opens a dialog of the login. */
const neverTold = [ErrorCode.FRAM_ERROR.FATCH_REPEAT_ERROR, CONT_SEND_MSG, NO_LGOIN_PERMISSION_CODE];

/** The backend may give no reason, but nobody should stand there without a word. */
export const reasonOf = ({ msg }: ApiFailure, unexplained = '接口无数据返回'): string => msg || unexplained;

/** For whoever has asked `quietly`. `unexplained` is said where the backend gives no reason. */
export const tellOfFailure = (failure: ApiFailure, unexplained?: string): void =>
  Toast.show(reasonOf(failure, unexplained));

let isQuiet = false;

/**
 * Sends a request of which the client tells nothing: the caller shows why it has failed, or nobody waits for it. That
 * goes for all that `send` sends at once. What follows after an `await` needs a `quietly` of its own.
 */
export function quietly<Result>(send: () => Result): Result {
  const wasQuiet = isQuiet;
  isQuiet = true;
  try {
    return send();
  } finally {
    isQuiet = wasQuiet;
  }
}

/**
 * Taken when a request goes out. It tells the user that the request has failed, unless somebody else is logged in by
 * then. Who has only asked for something, and has gone on to another page, doesn't care any more.
 */
export function createTeller(
  hideError: HideError,
  onlyAsks: boolean,
  { answered = [], unexplained }: Telling,
): ((failure: ApiFailure) => void) | undefined {
  if (isQuiet) return undefined;
  const { accessToken } = appContext;
  const isOnShow = watchPage();
  const untold: readonly unknown[] = [...neverTold, ...answered];
  return (failure) => {
    const { code } = failure;
    const hasGone = accessToken !== appContext.accessToken || (onlyAsks && !isOnShow());
    if (hasGone || untold.includes(code)) return;
    if (hideError === 'showTip') explainOnPage(isOnShow, reasonOf(failure, unexplained));
    // Whose rights were taken away learns it, whatever he asks for.
    else if (!hideError || code === NO_POWER) tellOfFailure(failure, unexplained);
  };
}

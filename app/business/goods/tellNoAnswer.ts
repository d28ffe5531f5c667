import { Toast } from '../../base/common/components/VRNToast/Toast';
import type { ApiResult } from '../../core/http/ApiResult';
import { isAnswer } from '../../core/http/isAnswer';

/** The client itself tells why something was refused, but not that no answer came. */
export function tellNoAnswer(result: ApiResult): void {
  if (!isAnswer(result) && result.msg) Toast.show(result.msg);
}

import { VrnToast } from '../../../../base/common/components/VRNToast/VrnToast';
import type { ToastType } from '../../../../core/ToastType';
import type { PicShareParams } from './PicShareParams';

/** By then the pages of the transaction have closed. */
const WAIT = 500;

/** The feedback after each transaction; a tap on the banner leads on. */
export function showToastOrPicShare(
  type: ToastType,
  { amount = 0 }: PicShareParams,
  onAction?: () => void,
): void {
  setTimeout(() => VrnToast.showTip(type, amount, onAction), WAIT);
}

import { type ConfirmModalOptions, Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';

/** Whether the page that has asked for something is on show: its navigation's `isFocused`, or what `watchPage` gives. */
type IsOnShow = () => boolean;

interface LateQuestion extends ConfirmModalOptions {
  isOnShow: IsOnShow;
  /** What is told on any other page: what hasn't been done, by a name that it is known by there. */
  undone: string;
}

/**
 * Asks what follows from an answer that the page has waited for. The user may do something else by then, and a tap that was
 * meant for that would decide: he reads what hasn't been done, and finds the page with its button as he has left it.
 */
export function askOnPage({ isOnShow, undone, ...question }: LateQuestion): void {
  if (isOnShow()) Modal.showConfirmModal(question);
  else Toast.show(undone);
}

/** Tells in a dialog why the page can't go on, and on any other page in passing. */
export function explainOnPage(isOnShow: IsOnShow, message: string): void {
  if (isOnShow()) Modal.showTip({ message });
  else Toast.show(message);
}

/*
 * Opens the login screen's dialogs from two sources: texts left in storage, read once on mount,
 * and values of the store's user state, watched by effects. What has been told is then blanked in
 * storage, or reported back through a dispatch or the caller's callback.
 */
import { useEffect, useEffectEvent } from 'react';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { getAppName } from '@/platform/brand';
import { storage } from '@/platform/storage';
import { appActionTypes } from '../appActionTypes';
import { changeDialogHide } from '../sessionActions';
import { NoticeLines, showLoginNotice } from './LoginNoticeContent';

/** Reads a notice that was left for the login screen, and blanks it: it is told once. */
function takeNotice(key: string): string {
  const text = (storage.getText(key) ?? '').trim();
  // Blanked before its dialog opens, so a later mount finds nothing to tell.
  if (text) storage.setText(key, '');
  return text;
}

function showStoredNotices(): void {
  const loginTime = takeNotice(appActionTypes.STORAGE_KEY_RELOGIN);
  if (loginTime) showLoginNotice({ loginTime });

  const change = takeNotice(appActionTypes.STORAGE_KEY_STAFF_OPERATION_CHANGED);
  if (change) {
    Modal.showTip({
      message: <NoticeLines lines={[change, `请重新登录${getAppName()}。`]} />,
      confirmTitle: '确定',
    });
  }
}

/** Tells the person once why they were logged out, or why a login was refused. */
export function useLoginNotices(cleanNoPermissionRemind: () => void): void {
  const dispatch = useAppDispatch();
  const isFinance = useAppSelector((state) => state.user.dialogState);
  const refusal = useAppSelector((state) => state.user.notCodePowerRes?.msg);
  const hasNoPermission = useAppSelector((state) => state.user.showNoPermissionRemind);
  const noPermissionText = useAppSelector((state) => state.user.noPermissionRemindContent);

  useEffect(showStoredNotices, []);

  // An effect event sees the latest text without making it a dependency.
  const showRefusal = useEffectEvent(() => {
    showLoginNotice({ msg: refusal });
    dispatch(changeDialogHide());
  });
  useEffect(() => {
    // Either value is enough: with `isFinance` alone the notice opens without a `msg`.
    if (isFinance || refusal) showRefusal();
  }, [isFinance, refusal]);

  const showNoPermission = useEffectEvent(() => {
    Modal.showTip({ message: noPermissionText || '暂无权限', confirmTitle: '好的' });
    cleanNoPermissionRemind();
  });
  useEffect(() => {
    // Hangs on the flag alone: a new text while it stays true opens no second dialog.
    if (hasNoPermission) showNoPermission();
  }, [hasNoPermission]);
}

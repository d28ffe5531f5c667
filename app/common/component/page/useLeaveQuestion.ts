import { NavigationContext } from '@react-navigation/native';
import { useContext, useEffect, useRef } from 'react';
import { Keyboard } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { useLatest } from '@/core/useLatest';

export interface LeaveQuestion {
  /**
   * What the user would miss, or a function that reads it where it changes without a drawing of the page. It has changed
   * when its JSON text isn't the one that it began with; `undefined` stands for what is still to be loaded.
   */
  value: unknown;
  /** Saves, and leaves once that has worked; or leaves with a draft. */
  keep: () => void;
  /** Leaves for good. */
  drop: () => void;
  /** Leaves with nothing to ask about, where `drop` does more than that. */
  leave?: () => void;
  /** What `keep` is called; "保存" without it. */
  title?: string;
  /** True while something is under way: nobody leaves. */
  isBusy?: () => boolean;
}

const readNow = (value: unknown): unknown => (typeof value === 'function' ? value() : value);

/**
 * The way out of a page that may hold unsaved entries, for `onPress` of the header's back and for `blockSideslipBack`.
 * The edge swipe, which could not be asked, is off. Pages on `BaseFormPage` have all this.
 */
export function useLeaveQuestion(question: LeaveQuestion): () => true {
  const latest = useLatest(question);
  const untouched = useRef<string>(undefined);
  useEffect(() => {
    const value = readNow(question.value);
    if (value === undefined) untouched.current = undefined;
    else untouched.current ??= JSON.stringify(value);
  });

  const navigation = useContext(NavigationContext);
  useEffect(() => navigation?.setOptions({ gestureEnabled: false }), [navigation]);

  return () => {
    const { value, drop, leave = drop, title, isBusy } = latest.current;
    if (isBusy?.()) return true;
    Keyboard.dismiss();
    const { current } = untouched;
    if (current === undefined || JSON.stringify(readNow(value)) === current) leave();
    else {
      // A field that loses the keyboard may still correct its text.
      Modal.showBlockModal({
        title,
        pressCancel: () => latest.current.drop(),
        pressConfirm: () => latest.current.keep(),
      });
    }
    return true;
  };
}

import { useEffect, useEffectEvent } from 'react';
import { Keyboard, Platform } from 'react-native';

// iOS tells of the keyboard early enough to move along with it.
const [showEvent, hideEvent] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const);

interface SoftKeyboardHooks {
  /** The keyboard reaches up to `top`, in points of the window, and may cover the input that has the focus. */
  onCover: (top: number) => void;
  onGone: () => void;
}

/** Follows the soft keyboard. The result belongs on the view around the inputs. */
export function useSoftKeyboard({ onCover, onGone }: SoftKeyboardHooks): { onFocus: () => void } {
  const cover = useEffectEvent(onCover);
  const goAway = useEffectEvent(onGone);
  useEffect(() => {
    const shown = Keyboard.addListener(showEvent, ({ endCoordinates }) => cover(endCoordinates.screenY));
    const gone = Keyboard.addListener(hideEvent, () => goAway());
    return () => {
      shown.remove();
      gone.remove();
    };
  }, []);

  return {
    // The next input may get the focus while the keyboard stays open, which tells nobody.
    onFocus: () => {
      const keyboard = Keyboard.isVisible() && Keyboard.metrics();
      if (keyboard) onCover(keyboard.screenY);
    },
  };
}

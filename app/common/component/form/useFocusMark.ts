import { useState } from 'react';
import type { TextInputProps } from 'react-native';

type FocusProps = Pick<TextInputProps, 'autoFocus' | 'onFocus' | 'onBlur'>;

/** Whether an input has the focus, for the look of its box. `focusProps` belong on the input. */
export function useFocusMark({ autoFocus = false, onFocus, onBlur }: FocusProps) {
  const [focused, setFocused] = useState(autoFocus);
  const focusProps: FocusProps = {
    autoFocus,
    onFocus: (event) => {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur: (event) => {
      setFocused(false);
      onBlur?.(event);
    },
  };
  return { focused, focusProps };
}

import { type RefObject, useState } from 'react';
import type { View } from 'react-native';
import { useSoftKeyboard } from '@/common/component/press/useSoftKeyboard';

const hidden = { isShown: false, covered: 0 };

/** Whether the platform's keyboard is there, and how many points of the frame lie behind it. */
export function useSystemKeyboard(frame: RefObject<View | null>) {
  const [keyboard, setKeyboard] = useState(hidden);
  useSoftKeyboard({
    // Where the system shrinks the window itself, nothing is covered.
    onCover: (keyboardTop) =>
      frame.current?.measureInWindow((_left, top, _width, height) =>
        setKeyboard({ isShown: true, covered: Math.max(0, top + height - keyboardTop) }),
      ),
    onGone: () => setKeyboard(hidden),
  });
  return keyboard;
}

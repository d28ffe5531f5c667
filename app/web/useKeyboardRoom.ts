import { useRef, useState } from 'react';
import type { View } from 'react-native';
import { useSoftKeyboard } from '../common/component/press/useSoftKeyboard';
import { isAndroid } from '../platform/flags';

/**
 * Keeps a page above the soft keyboard on Android; iOS moves pages by itself. The result belongs on the view around
 * the page.
 */
export function useKeyboardRoom() {
  const ref = useRef<View>(null);
  const [paddingBottom, setCovered] = useState(0);
  const makeRoom = (keyboardTop: number) => {
    // Where the system shrinks the window itself, nothing is covered.
    ref.current?.measureInWindow((_left, top, _width, height) =>
      setCovered(Math.max(0, top + height - keyboardTop)),
    );
  };
  const { onFocus } = useSoftKeyboard({
    onCover: (top) => isAndroid && makeRoom(top),
    onGone: () => setCovered(0),
  });
  return { ref, onFocus, style: { flex: 1, paddingBottom } };
}

import { type RefObject, useEffect, useState } from 'react';
import { Keyboard, Platform, type View } from 'react-native';

const showEvent = Platform.OS === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow';
const hideEvent = Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide';

/** Whether the platform's keyboard is there, and how many points of the frame lie behind it. */
export function useSystemKeyboard(frame: RefObject<View | null>) {
  const [keyboard, setKeyboard] = useState({ isShown: false, covered: 0 });
  useEffect(() => {
    const shown = Keyboard.addListener(showEvent, ({ endCoordinates }) =>
      // Where the system shrinks the window itself, nothing is covered.
      frame.current?.measureInWindow((_left, top, _width, height) =>
        setKeyboard({ isShown: true, covered: Math.max(0, top + height - endCoordinates.screenY) }),
      ),
    );
    const gone = Keyboard.addListener(hideEvent, () => setKeyboard({ isShown: false, covered: 0 }));
    return () => {
      shown.remove();
      gone.remove();
    };
  }, [frame]);
  return keyboard;
}

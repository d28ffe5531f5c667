import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  Keyboard,
  Platform,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TextInput,
  View,
  type ViewStyle,
} from 'react-native';
import { bs } from '../../style/bs';

/** Kept free between the focused input and the keyboard. */
const gap = bs.setHeight(50).height;

const showEvent = Platform.OS === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow';
const hideEvent = Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide';

export interface KeyboardAwareScrollProps {
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A scroll area that keeps the focused input above the soft keyboard. Browsers do that by themselves. */
export function KeyboardAwareScroll({ style, children }: KeyboardAwareScrollProps) {
  const scroll = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const offset = useRef(0);
  const [covered, setCovered] = useState(0);

  const showInput = (keyboardTop: number) => {
    const input = TextInput.State.currentlyFocusedInput();
    input?.measureInWindow((_left, top, _width, height) => {
      const hidden = top + height + gap - keyboardTop;
      if (hidden > 0) scroll.current?.scrollTo({ y: offset.current + hidden });
    });
  };

  const makeRoom = useEffectEvent((keyboardTop: number) => {
    // Where the system shrinks the window itself, nothing is covered.
    frame.current?.measureInWindow((_left, top, _width, height) => {
      setCovered(Math.max(0, top + height - keyboardTop));
      // The room must be there before the area can scroll into it.
      requestAnimationFrame(() => showInput(keyboardTop));
    });
  });

  useEffect(() => {
    const shown = Keyboard.addListener(showEvent, ({ endCoordinates }) => makeRoom(endCoordinates.screenY));
    const gone = Keyboard.addListener(hideEvent, () => setCovered(0));
    return () => {
      shown.remove();
      gone.remove();
    };
  }, []);

  // The next input may get the focus while the keyboard stays open, which tells nobody.
  const focusMoved = () => {
    const keyboard = Keyboard.isVisible() && Keyboard.metrics();
    if (keyboard) showInput(keyboard.screenY);
  };

  return (
    <View ref={frame} style={style} onFocus={focusMoved}>
      <ScrollView
        ref={scroll}
        style={styles.scroll}
        contentContainerStyle={{ paddingBottom: covered }}
        keyboardShouldPersistTaps="handled"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          offset.current = nativeEvent.contentOffset.y;
        }}
      >
        {children}
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ scroll: { flex: 1 } });

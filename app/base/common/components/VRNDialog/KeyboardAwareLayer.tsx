import { type ReactNode, useEffect, useRef } from 'react';
import { Animated, Keyboard, Platform, StyleSheet, TextInput, type View, type ViewProps } from 'react-native';
import { useNativeDriver } from '../../../../common/component/layers/nativeDriver';
import { designMetrics } from '../../../../common/style/designMetrics';

interface KeyboardAwareLayerProps extends ViewProps {
  /** Points kept free between the focused input and the soft keyboard. */
  extraHeight: number;
  children: ReactNode;
}

const showEvent = Platform.OS === 'ios' ? 'keyboardWillShow' : 'keyboardDidShow';
const hideEvent = Platform.OS === 'ios' ? 'keyboardWillHide' : 'keyboardDidHide';

/** How far the content has to rise for an input to be seen whole above the keyboard. */
export function riseAboveKeyboard(
  input: { top: number; height: number },
  keyboardTop: number,
  extraHeight: number,
): number {
  const wanted = input.top + input.height + extraHeight - keyboardTop;
  const room = input.top - designMetrics.statusBarHeight;
  return Math.max(0, Math.min(wanted, room));
}

const slide = (offset: Animated.Value, toValue: number) =>
  Animated.timing(offset, { toValue, duration: 200, useNativeDriver, isInteraction: false }).start();

/** A full-screen layer whose content rises when the soft keyboard would cover the focused input. */
export function KeyboardAwareLayer({ extraHeight, children, ...rest }: KeyboardAwareLayerProps) {
  const offset = useRef(new Animated.Value(0)).current;
  const content = useRef<View>(null);

  const makeWay = () => {
    const keyboard = Keyboard.metrics();
    const input = TextInput.State.currentlyFocusedInput();
    if (!keyboard || !input || !content.current) return;
    // Measured inside the content, so that the present offset plays no part.
    input.measureLayout(content.current, (_left, top, _width, height) =>
      slide(offset, -riseAboveKeyboard({ top, height }, keyboard.screenY, extraHeight)),
    );
  };
  const latest = useRef(makeWay);
  latest.current = makeWay;

  useEffect(() => {
    const shown = Keyboard.addListener(showEvent, () => latest.current());
    const gone = Keyboard.addListener(hideEvent, () => slide(offset, 0));
    return () => {
      shown.remove();
      gone.remove();
    };
  }, [offset]);

  return (
    <Animated.View {...rest} onFocus={makeWay}>
      <Animated.View
        ref={content}
        pointerEvents="box-none"
        style={[StyleSheet.absoluteFill, { transform: [{ translateY: offset }] }]}
      >
        {children}
      </Animated.View>
    </Animated.View>
  );
}

import { type ReactNode, useRef } from 'react';
import { Animated, StyleSheet, TextInput, type View, type ViewProps } from 'react-native';
import { animate } from '@/common/component/layers/animate';
import { useSoftKeyboard } from '@/common/component/press/useSoftKeyboard';
import { designMetrics } from '@/common/style/designMetrics';
import { clamp } from '@/core/clamp';

interface KeyboardAwareLayerProps extends ViewProps {
  /** Points kept free between the focused input and the soft keyboard. */
  extraHeight: number;
  children: ReactNode;
}

/** How far the content has to rise for an input to be seen whole above the keyboard. */
export function riseAboveKeyboard(
  input: { top: number; height: number },
  keyboardTop: number,
  extraHeight: number,
): number {
  const wanted = input.top + input.height + extraHeight - keyboardTop;
  const room = input.top - designMetrics.statusBarHeight;
  return clamp(wanted, 0, room);
}

const slide = (offset: Animated.Value, toValue: number) =>
  animate(offset, { toValue, duration: 200 }).start();

/** A full-screen layer whose content rises when the soft keyboard would cover the focused input. */
export function KeyboardAwareLayer({ extraHeight, children, ...rest }: KeyboardAwareLayerProps) {
  const offset = useRef(new Animated.Value(0)).current;
  const content = useRef<View>(null);

  const makeWay = (keyboardTop: number) => {
    const input = TextInput.State.currentlyFocusedInput();
    if (!input || !content.current) return;
    // Measured inside the content, so that the present offset plays no part.
    input.measureLayout(content.current, (_left, top, _width, height) =>
      slide(offset, -riseAboveKeyboard({ top, height }, keyboardTop, extraHeight)),
    );
  };
  const keyboard = useSoftKeyboard({ onCover: makeWay, onGone: () => slide(offset, 0) });

  return (
    <Animated.View {...rest} {...keyboard}>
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

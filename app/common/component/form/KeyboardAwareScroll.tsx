import { type ReactNode, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { useSoftKeyboard } from '../press/useSoftKeyboard';
import { FaultyInputs } from './faultyInputs';

export interface FormScroll {
  /** Brings the first input that `useFaultMark` has marked into sight. */
  showFault: () => void;
}

export interface KeyboardAwareScrollProps {
  ref?: Ref<FormScroll>;
  style?: StyleProp<ViewStyle>;
  /** Units of the design that stay free between the focused input and the keyboard. */
  gap?: number;
  children?: ReactNode;
}

const placeOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<{ top: number; bottom: number }>((resolve) =>
    view.measureInWindow((_left, top, _width, height) => resolve({ top, bottom: top + height })),
  );

/** A scroll area that keeps the focused input above the soft keyboard. Browsers do that by themselves. */
export function KeyboardAwareScroll({ ref, style, gap = 50, children }: KeyboardAwareScrollProps) {
  const scroll = useRef<ScrollView>(null);
  const frame = useRef<View>(null);
  const offset = useRef(0);
  const [covered, setCovered] = useState(0);

  const showInput = (keyboardTop: number) => {
    const input = TextInput.State.currentlyFocusedInput();
    input?.measureInWindow((_left, top, _width, height) => {
      const hidden = top + height + bs.setHeight(gap).height - keyboardTop;
      if (hidden > 0) scroll.current?.scrollTo({ y: offset.current + hidden });
    });
  };

  const makeRoom = (keyboardTop: number) => {
    // Where the system shrinks the window itself, nothing is covered.
    frame.current?.measureInWindow((_left, top, _width, height) => {
      setCovered(Math.max(0, top + height - keyboardTop));
      // The room must be there before the area can scroll into it.
      requestAnimationFrame(() => showInput(keyboardTop));
    });
  };
  const keyboard = useSoftKeyboard({ onCover: makeRoom, onGone: () => setCovered(0) });

  const [faulty] = useState(() => new Set<TextInput>());
  const showFault = async () => {
    // The messages push down what stands below them.
    await new Promise(requestAnimationFrame);
    if (!frame.current || faulty.size === 0) return;
    const area = await placeOf(frame.current);
    const [first] = (await Promise.all([...faulty].map(placeOf))).sort((a, b) => a.top - b.top);
    if (first.top >= area.top && first.bottom <= area.bottom) return;
    scroll.current?.scrollTo({ y: offset.current + first.top - area.top - bs.setHeight(gap).height });
  };
  useImperativeHandle(ref, () => ({ showFault: () => void showFault() }));

  return (
    <View ref={frame} style={style} {...keyboard}>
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
        <FaultyInputs value={faulty}>{children}</FaultyInputs>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({ scroll: { flex: 1 } });

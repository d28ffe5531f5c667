import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '../../../../common/style/color';
import type { CursorProps } from './Cursor';

const fading = [
  { opacity: 0 },
  { opacity: 1, offset: 500 / 1100 },
  { opacity: 0, offset: 1000 / 1100 },
  { opacity: 0 },
];

/** As on phones, but the browser's own animation leaves the page alone while somebody types. */
export function Cursor({ blink, style }: CursorProps) {
  const bar = useRef<View>(null);
  const blinking = useRef<Animation>(undefined);
  useLayoutEffect(() => {
    // In a browser the handle of a view is its element.
    const element = bar.current as unknown as HTMLElement | null;
    blinking.current = element?.animate(fading, { duration: 1100, iterations: Number.POSITIVE_INFINITY });
    return () => blinking.current?.cancel();
  }, []);
  // biome-ignore lint/correctness/useExhaustiveDependencies: every key starts the blink anew
  useLayoutEffect(() => {
    if (blinking.current) blinking.current.currentTime = 0;
  }, [blink]);
  return <View ref={bar} style={[style, styles.bar]} />;
}

const styles = StyleSheet.create({ bar: { backgroundColor: color.text_green } });

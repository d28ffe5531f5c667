import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '@/common/style/color';
import type { CursorProps } from './Cursor';

const fading = [
  { opacity: 0 },
  { opacity: 1, offset: 500 / 1100 },
  { opacity: 0, offset: 1000 / 1100 },
  { opacity: 0 },
];

/** In milliseconds. */
const PAUSE = 200;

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
  // At a pause in the typing: each start costs the browser several pictures, which the next keys would wait for.
  // biome-ignore lint/correctness/useExhaustiveDependencies: every key starts the blink anew
  useEffect(() => {
    const timer = setTimeout(() => {
      if (blinking.current) blinking.current.currentTime = 0;
    }, PAUSE);
    return () => clearTimeout(timer);
  }, [blink]);
  return <View ref={bar} style={[style, styles.bar]} />;
}

const styles = StyleSheet.create({ bar: { backgroundColor: color.text_green } });

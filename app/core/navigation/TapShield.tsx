import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';

/** As long as a finger needs for a second tap, in ms. */
const SETTLE = 350;
/** As far as a second tap strays from the first, in points. */
const STRAY = 48;

const styles = StyleSheet.create({
  pages: { flex: 1 },
  shield: { position: 'absolute', width: 2 * STRAY, height: 2 * STRAY },
});

/**
 * A quick answer may close a page between two taps of a finger, and the second one would land on a button of the
 * page below. For a moment after a page has closed, the place of the last touch therefore takes no tap; all other
 * places answer at once.
 */
export function TapShield({ pages, children }: { pages: number; children: ReactNode }) {
  const before = useRef(pages);
  const touch = useRef({ left: 0, top: 0 });
  const [place, setPlace] = useState<{ left: number; top: number }>();

  const remember = ({ nativeEvent }: GestureResponderEvent) => {
    touch.current = { left: nativeEvent.pageX - STRAY, top: nativeEvent.pageY - STRAY };
    return false;
  };
  useLayoutEffect(() => {
    const hasClosed = pages < before.current;
    before.current = pages;
    setPlace(hasClosed ? touch.current : undefined);
    if (!hasClosed) return;
    const timer = setTimeout(() => setPlace(undefined), SETTLE);
    return () => clearTimeout(timer);
  }, [pages]);

  return (
    <View style={styles.pages} onStartShouldSetResponderCapture={remember}>
      {children}
      {place && <View collapsable={false} style={[styles.shield, place]} />}
    </View>
  );
}

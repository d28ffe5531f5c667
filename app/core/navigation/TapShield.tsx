import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

/** As long as a finger needs for a second tap. */
const SETTLE = 350;

/**
 * Lies over the pages for a moment after one has closed. A quick answer may close a page between two taps of a
 * finger, and the second one would land on a button of the page below.
 */
export function TapShield({ pages }: { pages: number }) {
  const before = useRef(pages);
  const [isUp, setIsUp] = useState(false);
  useLayoutEffect(() => {
    const hasClosed = pages < before.current;
    before.current = pages;
    setIsUp(hasClosed);
    if (!hasClosed) return;
    const timer = setTimeout(() => setIsUp(false), SETTLE);
    return () => clearTimeout(timer);
  }, [pages]);
  return isUp && <View collapsable={false} style={StyleSheet.absoluteFill} />;
}

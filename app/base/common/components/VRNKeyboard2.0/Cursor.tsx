import { useEffect, useRef } from 'react';
import { Animated, Easing, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '@/common/style/color';

export interface CursorProps {
  /** The blink starts anew when this changes. */
  blink: number;
  style: StyleProp<ViewStyle>;
}

/** The bar behind the text that is being typed: it fades in and out in a second, then rests for a tenth. */
export function Cursor({ blink, style }: CursorProps) {
  const time = useRef(new Animated.Value(0)).current;
  // biome-ignore lint/correctness/useExhaustiveDependencies: every key starts the blink anew
  useEffect(() => {
    time.setValue(0);
    const blinking = Animated.loop(
      Animated.timing(time, {
        toValue: 1100,
        duration: 1100,
        easing: Easing.linear,
        useNativeDriver: true,
        isInteraction: false,
      }),
    );
    blinking.start();
    return () => blinking.stop();
  }, [time, blink]);
  const opacity = time.interpolate({ inputRange: [0, 500, 1000, 1100], outputRange: [0, 1, 0, 0] });
  return <Animated.View style={[style, styles.bar, { opacity }]} />;
}

const styles = StyleSheet.create({ bar: { backgroundColor: color.text_green } });

import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '../../../../common/style/color';

/** As on phones, but the browser's own animation leaves the page alone while somebody types. */
export function Cursor({ style }: { style: StyleProp<ViewStyle> }) {
  return <View style={[style, styles.bar]} />;
}

const blinking = {
  animationKeyframes: {
    '0%': { opacity: 0 },
    '45.5%': { opacity: 1 },
    '91%': { opacity: 0 },
    '100%': { opacity: 0 },
  },
  animationDuration: '1100ms',
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

const styles = StyleSheet.create({
  bar: { backgroundColor: color.text_green, ...(blinking as object) },
});

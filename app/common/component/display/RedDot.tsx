/*
 * Draws a red circle, 14 units wide with corners of 7, that screen readers announce by its label.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';

/** Something here is new. */
export const RedDot = ({ style }: { style?: StyleProp<ViewStyle> }) => (
  <View accessibilityLabel="新" style={[styles.dot, style]} />
);

const styles = StyleSheet.create({
  dot: { ...bs.setSquareImageStyle(14), ...bs.setBorderRadius(7), backgroundColor: '#FF2A2A' },
});

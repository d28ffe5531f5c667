import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '@/common/style/color';

/** The thinnest line that the screen can draw, as wide as its container. */
export const HairlineDivide = memo(function HairlineDivide() {
  return <View style={styles.line} />;
});

const styles = StyleSheet.create({
  line: { width: '100%', height: StyleSheet.hairlineWidth, backgroundColor: color.border_common },
});

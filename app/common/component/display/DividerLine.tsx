/*
 * Draws a thin strip with the shared bottom border inside it; the caller's style comes last and so
 * wins over the strip's height and colour.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';

/** The line between two rows of a list. */
export function DividerLine({ style }: { style?: StyleProp<ViewStyle> }) {
  return (
    <View style={[styles.strip, style]}>
      <View style={styles.line} />
    </View>
  );
}

const styles = StyleSheet.create({
  strip: { ...bs.setHeight(2), backgroundColor: color.background_white_common },
  line: cs.borderBottomStyle,
});

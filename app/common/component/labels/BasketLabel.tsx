/*
 * Shows the name of a basket in a bordered tag, or an empty view with the caller's style when
 * there is nothing to name.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import type { Operand } from '@/core/num';

export interface BasketLabelProps {
  /** 0 means that the goods have no basket. */
  basketType?: Operand;
  basketName?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function BasketLabel({ basketType, basketName, style }: BasketLabelProps) {
  // A missing type doesn't hide the tag, but a missing or empty name does. The view is still
  // rendered, so spacing or width given through `style` is kept.
  if (basketType === 0 || !basketName) return <View style={style} />;
  return (
    <View style={[styles.tag, style]}>
      <Text style={styles.text}>{basketName}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  tag: {
    ...bs.rowCenterC,
    ...bs.setHeight(36),
    ...bs.setMinWidth(60),
    ...bs.setPaddingHorizontal(8),
    ...bs.setBorderRadius(4),
    ...bs.setBorderWidth(2),
    borderColor: '#9EA7BB',
  },
  text: { ...bs.setFont(24), color: '#666666' },
});

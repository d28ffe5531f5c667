/*
 * Draws an icon and a label side by side in one row. It handles no press itself: as custom content
 * it is wrapped in a press area by the header when the item has a handler.
 */
import { type ColorValue, Image, type ImageSourcePropType, StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface LabelledIconProps {
  icon: ImageSourcePropType;
  label: string;
  labelColor?: ColorValue;
}

/** The `customContent` of a header item that has both an icon and a label. */
export function LabelledIcon({ icon, label, labelColor }: LabelledIconProps) {
  // The given colour comes after the default in the style list and therefore wins; without one the
  // default stays.
  return (
    <View style={styles.item}>
      <Image source={icon} resizeMode="contain" style={styles.icon} />
      <Text style={[styles.label, labelColor && { color: labelColor }]}>{label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  item: { ...bs.rowCenterC, ...bs.setHeight(88), ...bs.setPaddingHorizontal(16) },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  label: { ...bs.setFont(28), color: color.text_normal_black },
});

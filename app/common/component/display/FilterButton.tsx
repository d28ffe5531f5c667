/*
 * Draws a button of an icon and a caption that shows whether a list is filtered. It keeps no
 * state: the parent passes `active` and changes it itself after a press.
 */
import { Image, StyleSheet, Text } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { DimPressArea } from '../press/DimPressArea';

export interface FilterButtonProps {
  /** True while no filter is set. */
  active?: boolean;
  onPress?: () => void;
}

/**
 * Without `active` the button looks as if a filter were set, since undefined counts as false for
 * both the icon and the caption's colour.
 */
export function FilterButton({ active, onPress }: FilterButtonProps) {
  return (
    <DimPressArea accessibilityRole="button" style={styles.button} onPress={() => onPress?.()}>
      <Image
        source={active ? img.filterConditionImg : img.filterConditionSelectedImg}
        resizeMode="contain"
        style={styles.icon}
      />
      <Text style={[styles.text, !active && styles.filtered]}>筛选</Text>
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  button: { ...bs.setWidth(160), ...bs.setHeight(80), ...bs.rowCenterC },
  icon: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(8) },
  text: { ...bs.setFont(28), color: color.text_normal_black },
  filtered: { color: color.text_green },
});

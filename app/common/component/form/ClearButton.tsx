import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { img } from '../../resources/images';
import { bs } from '../../style/bs';
import { DimPressArea } from '../press/DimPressArea';
import { keepFocus } from './keepFocus';

export interface ClearButtonProps {
  /** Places the icon. */
  style?: StyleProp<ViewStyle>;
  onClick: () => void;
}

/** The small cross that empties an input. */
export function ClearButton({ style, onClick }: ClearButtonProps) {
  return (
    <DimPressArea
      {...keepFocus}
      accessibilityRole="button"
      accessibilityLabel="清空"
      style={[styles.area, style]}
      onPress={onClick}
    >
      <Image source={img.inputClear} style={styles.icon} />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  // The area reaches beyond the icon, so that a wet thumb finds it, but takes no more room than the icon.
  area: { justifyContent: 'center', ...bs.setPadding(20), ...bs.setMargin(-20) },
  icon: bs.setSquareImageStyle(40),
});

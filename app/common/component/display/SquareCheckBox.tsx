/*
 * Draws a square box that can be ticked. It holds no state: a press just calls `onPress`, and the
 * look changes when the parent passes a new `isCheck`.
 */
import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { DimPressArea } from '../press/DimPressArea';

export interface SquareCheckBoxProps {
  isCheck?: boolean;
  onPress?: () => void;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

export function SquareCheckBox({ isCheck = false, onPress, disabled = false, style }: SquareCheckBoxProps) {
  // Being disabled wins over being checked: the box turns grey and loses its tick, though
  // `isCheck` is still announced. While enabled, the tick is there even when unchecked; what
  // changes then is the colour of the box behind it.
  return (
    <DimPressArea
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isCheck, disabled }}
      aria-checked={isCheck}
      disabled={disabled}
      hitSlop={12}
      style={[styles.box, disabled ? styles.disabled : isCheck && styles.checked, style]}
      onPress={() => onPress?.()}
    >
      {!disabled && <Image source={img.whiteConfirmImg} resizeMode="contain" style={styles.tick} />}
    </DimPressArea>
  );
}

/**
 * The tick fills the box inside its border: 40 - 2 × 2 = 36.
 */
const styles = StyleSheet.create({
  box: {
    ...bs.setSquareImageStyle(40),
    ...bs.setBorderRadius(8),
    ...bs.setBorderWidth(2),
    ...bs.rowCenterC,
    backgroundColor: color.background_white_common,
    borderColor: '#A6A6A6',
  },
  checked: { backgroundColor: color.lightGreen01B755, borderColor: color.lightGreen01B755 },
  disabled: { backgroundColor: '#f5f5f5', borderColor: color.text_gray },
  tick: bs.setSquareImageStyle(36),
});

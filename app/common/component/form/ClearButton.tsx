import { Image, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { DimPressArea } from '../press/DimPressArea';
import { keepFocus } from './keepFocus';

export interface ClearButtonProps {
  /** Places the icon. */
  style?: StyleProp<ViewStyle>;
  /** Lies over the input before it, so far from its right end. In design units. */
  inset?: number;
  /**
   * Whether the Tab key of a browser stops here. Beside a text input it must not: the button goes with the input's focus, and
   * what is typed next would be lost.
   */
  focusable?: boolean;
  onClick: () => void;
}

/** The small cross that empties an input. */
export function ClearButton({ style, inset, focusable = false, onClick }: ClearButtonProps) {
  return (
    <DimPressArea
      {...keepFocus}
      focusable={focusable}
      accessibilityRole="button"
      accessibilityLabel="清空"
      style={[styles.area, inset !== undefined && overInput(inset), style]}
      onPress={onClick}
    >
      <Image source={img.inputClear} style={styles.icon} />
    </DimPressArea>
  );
}

const ICON = 40;
const REACH = 20;

/** The margins take back all the room that the area needs: what stands behind the input stays beside it. */
const overInput = (inset: number): ViewStyle => ({
  alignSelf: 'center',
  ...bs.setMarginLeft(-(REACH + ICON + inset)),
  ...bs.setMarginRight(inset - REACH),
});

const styles = StyleSheet.create({
  // The area reaches beyond the icon, so that a wet thumb finds it, but takes no more room than the icon.
  area: { justifyContent: 'center', ...bs.setPadding(REACH), ...bs.setMargin(-REACH) },
  icon: bs.setSquareImageStyle(ICON),
});

import { Image, type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { kitImages } from '@/common/resources/kitImages';
import { bs } from '@/common/style/bs';
import { keepFocus } from '../form/keepFocus';
import { DimPressArea } from '../press/DimPressArea';

export interface SwitchImageProps {
  value?: boolean;
  /** Gets the opposite of `value`; the switch turns when its owner passes the new value. */
  valueChange?: (value: boolean) => void;
  style?: StyleProp<ImageStyle>;
  accessibilityLabel?: string;
}

export function SwitchImage({ value = false, valueChange, style, accessibilityLabel }: SwitchImageProps) {
  return (
    <DimPressArea
      {...keepFocus}
      accessibilityRole="switch"
      accessibilityLabel={accessibilityLabel}
      accessibilityState={{ checked: value }}
      // Browsers read the state of a switch from here only.
      aria-checked={value}
      hitSlop={8}
      onPress={() => valueChange?.(!value)}
    >
      <Image
        source={value ? kitImages.icon_open : kitImages.icon_close}
        resizeMode="contain"
        style={[styles.image, style]}
      />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({ image: bs.setRectangleImageStyle(80, 60) });

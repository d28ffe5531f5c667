import { Image, StyleSheet, Text } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { NOT_LOADED } from '@/core/figure';

export interface UnitSelectButtonProps {
  /** Nothing where the stall's units haven't come. */
  unitName?: string | null;
  onPress: () => void;
}

/** Shows a unit at the end of a field and opens its picker. */
export function UnitSelectButton({ unitName, onPress }: UnitSelectButtonProps) {
  return (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel={`单位${unitName ?? NOT_LOADED}`}
      style={styles.button}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={styles.name}>
        {unitName ?? '重试'}
      </Text>
      <Image source={img.bottomArrowGreen} resizeMode="contain" style={styles.arrow} />
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  button: {
    ...bs.setWidth(164),
    ...bs.setHeight(80),
    // Its border lies on that of the field.
    ...bs.setMargin(-2),
    ...bs.setPaddingHorizontal(20),
    ...bs.rowSbC,
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.background_green_common,
    backgroundColor: color.packTypeAreaBackgroundLightGreenColor,
  },
  name: { flexShrink: 1, ...bs.setFont(32), color: color.text_main_color },
  arrow: bs.setSquareImageStyle(24),
});

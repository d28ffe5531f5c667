/*
 * Draws options as round marks with names in one row that doesn't wrap. The owner holds the
 * choice; a press reports the value, and the mark moves once the owner passes that value back.
 */
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface RadioOptionGroupProps<Value> {
  options: readonly { value: Value; name: string }[];
  /** Nothing is chosen without it. */
  value?: Value;
  /**
   * Called for the option that is already chosen as well, so the owner has to bear the same value
   * twice.
   */
  onClick: (value: Value) => void;
}

/** One choice among marks in a row. */
export function RadioOptionGroup<Value extends string | number | boolean>({
  options,
  value,
  onClick,
}: RadioOptionGroupProps<Value>) {
  return (
    <View accessibilityRole="radiogroup" style={styles.group}>
      {options.map((option) => {
        // A strict comparison keeps false apart from undefined: with the options true and false, a
        // value of false ticks the second, and no value ticks neither.
        const isChosen = option.value === value;
        // Values become React keys as text, so they must differ in that form too.
        return (
          <DimPressArea
            key={String(option.value)}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={styles.option}
            onPress={() => onClick(option.value)}
          >
            <View style={[styles.mark, isChosen && styles.chosen]}>
              {isChosen && <Image source={img.whiteConfirmImg} style={styles.tick} />}
            </View>
            <Text style={styles.name}>{option.name}</Text>
          </DimPressArea>
        );
      })}
    </View>
  );
}

/**
 * The radius of 18 is half of the 36, which makes the mark a circle; change both together. Two
 * borders of 2 leave 32 inside, enough for the tick of 28.
 */
const styles = StyleSheet.create({
  group: { flexDirection: 'row', gap: bs.setWidth(32).width },
  option: { ...bs.rowStartC, ...bs.setHeight(80) },
  mark: {
    ...bs.setSquareImageStyle(36),
    ...bs.setBorderRadius(18),
    ...bs.setBorderWidth(2),
    ...bs.setMarginRight(12),
    ...bs.rowCenterC,
    borderColor: color.text_gray,
    backgroundColor: color.background_white_common,
  },
  chosen: {
    borderColor: color.background_green_common,
    backgroundColor: color.background_green_common,
  },
  tick: bs.setSquareImageStyle(28),
  name: { ...bs.setFont(32), color: color.text_main_color },
});

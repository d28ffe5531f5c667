/*
 * Draws a wrapping row of buttons that acts as a radio group. The owner holds the value; the group
 * marks the option whose key equals it and hands back the whole option on a press.
 */
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

export interface ButtonOption<Key> {
  key: Key;
  name: string;
}

export interface OptionButtonGroupProps<Key> {
  data: readonly ButtonOption<Key>[];
  /**
   * Without it, or with a value that no option has, no button is marked.
   */
  value?: Key;
  /** Also for the chosen option, and while the group is disabled: the owner says why it can't be. */
  onClick: (option: ButtonOption<Key>) => void;
  /** Of each button, such as its width. */
  style?: StyleProp<ViewStyle>;
  /**
   * Greys the buttons and their names. The chosen one keeps its green and its white name.
   */
  disable?: boolean;
}

/** One choice among buttons, five in a row. */
export function OptionButtonGroup<Key extends string | number | boolean>({
  data,
  value,
  onClick,
  style,
  disable = false,
}: OptionButtonGroupProps<Key>) {
  return (
    <View accessibilityRole="radiogroup" style={styles.group}>
      {data.map((option) => {
        // Compared strictly, so a value of '1' doesn't choose the key 1. The keys also serve as
        // React keys in text form, so 1 and '1' can't stand in one group.
        const isChosen = option.key === value;
        // Later styles win: chosen over disabled, and the owner's style over both.
        return (
          <DimPressArea
            key={String(option.key)}
            accessibilityRole="radio"
            aria-checked={isChosen}
            style={[styles.button, disable && styles.disabled, isChosen && styles.chosen, style]}
            onPress={() => onClick(option)}
          >
            <Text style={[styles.name, disable && styles.disabledName, isChosen && styles.chosenName]}>
              {option.name}
            </Text>
          </DimPressArea>
        );
      })}
    </View>
  );
}

/**
 * Five buttons need 5 × 124 + 4 × 16 = 684 design units. In a parent narrower than that, the fifth
 * goes to the next row.
 */
const GAP = 16;

const styles = StyleSheet.create({
  group: { flexDirection: 'row', flexWrap: 'wrap', gap: bs.setWidth(GAP).width },
  button: {
    ...bs.setWidth(124),
    ...bs.setHeight(80),
    ...bs.rowCenterC,
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_gray,
  },
  disabled: { backgroundColor: color.pageBackgroundGrayColor },
  chosen: { backgroundColor: color.background_green_common },
  name: { ...bs.setFont(32), color: color.text_main_color },
  disabledName: { color: color.text_gray },
  chosenName: { fontWeight: '500', color: color.text_white },
});

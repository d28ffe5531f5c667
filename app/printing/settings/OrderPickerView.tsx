/*
 * Builds a drop-down out of the guide overlay: `Intro` marks the box as a step of a group, and
 * `IntroManage` hangs the list of options on it. A tap on the box sets up the overlay with the
 * list as its content and starts it. A choice stops the overlay, keeps the value here and reports
 * it to the caller.
 */
import { useState } from 'react';
import { type ColorValue, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { Intro } from '@/common/component/form/Intro';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { IntroManage } from '@/common/novice/IntroManage';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { sz } from '@/common/style/sz';
import { shorten } from '@/core/shorten';

export interface PickerOption<Value> {
  label: string;
  value: Value;
}

interface OrderPickerViewProps<Value> {
  data: readonly PickerOption<Value>[];
  /** The value shown first. */
  defaultValue?: Value;
  /**
   * Called for every tap on an option, even when it is the current one.
   */
  onChange: (value: Value) => void;
  backgroundColor?: ColorValue;
  /** In design units. */
  minWidth?: number;
  /** In design units, in place of `minWidth`. */
  fixWidth?: number;
  /** The longest label that is shown whole, in characters. */
  maxNumber?: number;
  shadow?: boolean;
  /** Box and list span the screen. */
  isFullWidth?: boolean;
}

/**
 * Links the `Intro` around the box with the `setup` call; both have to use the same name.
 */
const GROUP = 'orderPickerView';

/** A small box with the current choice; a tap drops the list of all over it. */
export function OrderPickerView<Value extends string | number>({
  data,
  defaultValue,
  onChange,
  backgroundColor = color.background_white_common,
  minWidth = 243,
  fixWidth,
  maxNumber = 5,
  shadow = false,
  isFullWidth = false,
}: OrderPickerViewProps<Value>) {
  // `defaultValue` counts on the first render only; if the parent changes it later, the box keeps
  // its own value.
  const [value, setValue] = useState(defaultValue);
  // A value that is not among the options has no label, and the box then shows 请选择, as it does
  // when there is no value.
  const label = data.find((option) => option.value === value)?.label;
  const cut = (text: string) => shorten(text, maxNumber, '...');
  // Full width wins over `fixWidth`, and that over `minWidth`; a `fixWidth` of 0 counts as not
  // given. The list uses the same width as the box.
  const width: ViewStyle = isFullWidth
    ? { width: sz.screenWidth }
    : fixWidth
      ? bs.setWidth(fixWidth)
      : bs.setMinWidth(minWidth);

  const open = () => {
    // With one option or none there is nothing to choose, so the tap does nothing.
    if (data.length < 2) return;
    const guide = IntroManage.getInstance();
    // The overlay is stopped before `onChange` runs, so a caller that opens something or leaves
    // the page there is not called with the list still up.
    const choose = (option: PickerOption<Value>) => {
      guide.stop();
      setValue(option.value);
      onChange(option.value);
    };
    guide.setup({
      group: GROUP,
      location: isFullWidth ? 'bottom' : 'autoBottom',
      showStepNumber: false,
      hiddenInnerView: true,
      maskStyle: styles.mask,
      cusStyle: isFullWidth ? undefined : styles.overBox,
      // Uses the `value` of the render in which the box was tapped. That is enough for marking the
      // current row, since a choice ends the list.
      contentRender: () => (
        <View accessibilityRole="radiogroup" style={[styles.list, width]}>
          {data.map((option, index) => (
            <DimPressArea
              key={option.value}
              accessibilityRole="radio"
              aria-checked={option.value === value}
              style={styles.row}
              onPress={() => choose(option)}
            >
              <Text style={[styles.label, option.value === value && styles.current]}>
                {cut(option.label)}
              </Text>
              {index === 0 && !isFullWidth && <View style={styles.triangle} />}
            </DimPressArea>
          ))}
        </View>
      ),
    });
    // `start` takes no arguments: what it shows comes from the `setup` above, so the order
    // matters.
    guide.start();
  };

  return (
    <Intro group={GROUP} step={1} style={[styles.box, width, { backgroundColor }, shadow && styles.shadow]}>
      <DimPressArea
        accessibilityRole="button"
        style={[styles.row, isFullWidth && styles.centred]}
        onPress={open}
      >
        <Text style={styles.label}>{label ? cut(label) : '请选择'}</Text>
        <View style={styles.triangle} />
      </DimPressArea>
    </Intro>
  );
}

/**
 * The triangle is drawn by borders alone: the sides are transparent and the top is coloured, which
 * gives an arrow pointing down, 16 units wide and 10 high.
 */
const styles = StyleSheet.create({
  box: bs.setBorderRadius(8),
  shadow: { boxShadow: '0 1px 6px rgba(0, 0, 0, 0.16)' },
  row: { ...bs.setHeight(72), ...bs.setPaddingHorizontal(20), ...bs.rowSbC },
  centred: { justifyContent: 'center' },
  label: { ...bs.setFont(30), color: color.text_normal_black },
  current: { color: color.text_green, fontWeight: '500' },
  triangle: {
    ...bs.setMarginLeft(12),
    ...bs.setBorderTopWidth(10),
    ...bs.setBorderLeftWidth(8),
    ...bs.setBorderRightWidth(8),
    borderColor: 'transparent',
    borderTopColor: color.text_auxiliary,
  },
  mask: { backgroundColor: 'transparent' },
  // The guide hangs its content a little above and beside the view.
  overBox: { marginTop: 5, marginLeft: 5 },
  list: {
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_white_common,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.2)',
  },
});

import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, Text, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';

// A pad's window is low for its width: there a name and its number share a line, so that more rows have room.
export const CELL_HEIGHT = isPad ? 70 : 144;
export const CELL_GAP = isPad ? 10 : 16;

export interface NumberCellProps {
  /** Tells the cell apart in tests. */
  name: string;
  desc: string;
  value: string;
  unit: string;
  isSelected: boolean;
  /** The user can type into it. */
  isInput: boolean;
  /** In design units: by it the letters of the number are chosen. */
  width?: number;
  style?: StyleProp<ViewStyle>;
  onPress: () => void;
  children?: ReactNode;
}

export const CELL_WIDTH = 335;
const PADDING = 18;
const LARGEST = isPad ? 48 : 72;
const NAME_SIZE = 28;
/** Of the size of the letters. */
const DIGIT_WIDTH = 0.6;
const UNIT_SIZE = 26;
/** As high as the largest number, so that the smaller ones stand on the same line. */
const HAIR_SPACE = '\u200a';

/** The largest letters with which the number and its unit fit into the cell. */
function valueSize(desc: string, value: string, unit: string, width: number): number {
  const points = value.split('.').length - 1;
  const unitWidth = [...unit].reduce((sum, letter) => sum + (letter === '/' ? 0.4 : 1), 0) * UNIT_SIZE;
  const nameWidth = isPad ? (desc.length + 0.5) * NAME_SIZE : 0;
  const room = width - 2 * PADDING - nameWidth - unitWidth - 12;
  return Math.min(LARGEST, room / ((value.length - points) * DIGIT_WIDTH + points * 0.3));
}

/** A number with its name and unit, into which the number keyboard types while it is selected. */
export function NumberCell({
  name,
  desc,
  value,
  unit,
  isSelected,
  isInput,
  width = CELL_WIDTH,
  style,
  onPress,
}: NumberCellProps) {
  return (
    <DimPressArea
      testID={`cell-${name}`}
      accessibilityState={{ selected: isSelected, disabled: !isInput }}
      aria-selected={isSelected}
      activeOpacity={1}
      disabled={!isInput}
      style={[
        cellStyles.cell,
        isInput ? cellStyles.input : styles.computed,
        isSelected && styles.selected,
        style,
      ]}
      onPress={onPress}
    >
      <Text numberOfLines={1} style={[cellStyles.desc, !isInput && styles.computedDesc]}>
        {desc}
      </Text>
      <Text numberOfLines={1} style={styles.line}>
        <Text
          style={[
            styles.value,
            bs.setFont(valueSize(desc, value, unit, width)),
            !isInput && styles.computedValue,
          ]}
        >
          {value}
        </Text>
        {HAIR_SPACE}
        <Text style={[styles.unit, !isInput && styles.computedDesc]}>{unit}</Text>
      </Text>
    </DimPressArea>
  );
}

const BORDER = 2;
const SELECTED_BORDER = 6;
const PADDING_TOP = isPad ? 4 : 12;

/** For cells that hold something else. */
export const cellStyles = StyleSheet.create({
  cell: {
    flex: 1,
    ...(isPad ? bs.rowSbC : { justifyContent: 'space-between' }),
    ...bs.setBorderRadius(12),
    ...bs.setBorderWidth(BORDER),
    ...bs.setPaddingHorizontal(PADDING),
    ...bs.setPaddingTop(PADDING_TOP),
    ...bs.setPaddingBottom(4),
  },
  input: { backgroundColor: color.background_white_common, borderColor: color.text_gray },
  desc: { ...bs.setFont(NAME_SIZE), color: color.text_normal_black },
});

const styles = StyleSheet.create({
  computed: { backgroundColor: '#ECEEF1', borderColor: '#ECEEF1' },
  // The thicker frame takes its room from the padding: the number stays where it is.
  selected: {
    backgroundColor: '#DFF7E6',
    borderColor: color.text_green,
    ...bs.setBorderWidth(SELECTED_BORDER),
    ...bs.setPaddingHorizontal(PADDING - SELECTED_BORDER + BORDER),
    ...bs.setPaddingTop(PADDING_TOP - SELECTED_BORDER + BORDER),
    ...bs.setPaddingBottom(0),
  },
  line: { ...bs.setFont(LARGEST), textAlign: 'right' },
  value: { fontWeight: '700', color: color.text_main_color, fontVariant: ['tabular-nums'] },
  unit: { ...bs.setFont(UNIT_SIZE), color: color.text_auxiliary },
  computedDesc: { color: color.text_placeholder },
  computedValue: { color: color.text_auxiliary },
});

import { memo, type ReactNode } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import { SwitchImage } from '../../../common/component/texts/SwitchImage';
import { img } from '../../../common/resources/images';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { isPad } from '../../../platform/flags';
import type { CellListModel } from './CellListModel';

// A pad's window is low for its width: there a name and its number share a line, so that more rows have room.
export const CELL_HEIGHT = isPad ? 70 : 144;
export const CELL_GAP = isPad ? 10 : 16;

/** A cell is drawn anew only when one of these changes, so they are all plain values. */
interface CellProps {
  model: CellListModel;
  index: number;
  name: string;
  desc: string;
  value: string;
  unit: string;
  isSelected: boolean;
  /** The cashier can type into it. */
  isInput: boolean;
}

const WIDTH = 335;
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

function Content({
  desc,
  value,
  unit,
  isInput,
  width = WIDTH,
}: Omit<CellProps, 'model'> & { width?: number }) {
  return (
    <>
      <Text numberOfLines={1} style={[styles.desc, !isInput && styles.computedDesc]}>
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
    </>
  );
}

const look = ({ isSelected, isInput }: CellProps) => [
  styles.cell,
  isInput ? styles.input : styles.computed,
  isSelected && styles.selected,
];

/** A number of the line. `corner` stands at its top right. */
export const EditCell = memo(function EditCell({ corner, ...cell }: CellProps & { corner?: ReactNode }) {
  const { model, index, name, isInput, isSelected } = cell;
  return (
    <View style={styles.place}>
      <DimPressArea
        testID={`cell-${name}`}
        accessibilityState={{ selected: isSelected, disabled: !isInput }}
        activeOpacity={1}
        disabled={!isInput}
        style={look(cell)}
        onPress={() => model.tap(index)}
      >
        <Content {...cell} />
      </DimPressArea>
      {corner && <View style={styles.corner}>{corner}</View>}
    </View>
  );
});

/** The number of baskets, and the way to other baskets. */
export const BasketCell = memo(function BasketCell({
  changeBasket,
  ...cell
}: CellProps & { changeBasket: () => void }) {
  const { model, index, name, isInput, isSelected } = cell;
  return (
    <View style={[styles.place, styles.basket]}>
      <DimPressArea
        testID={`cell-${name}`}
        accessibilityState={{ selected: isSelected, disabled: !isInput }}
        activeOpacity={1}
        disabled={!isInput}
        style={[look(cell), styles.basketCount]}
        onPress={() => model.tap(index)}
      >
        <Content {...cell} width={WIDTH * 0.77} />
      </DimPressArea>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="换筐子"
        style={styles.change}
        onPress={changeBasket}
      >
        <Image source={img.iconRightArrowWhite} style={styles.arrow} />
      </DimPressArea>
    </View>
  );
});

/** A switch of the line. */
export const SwitchCell = memo(function SwitchCell({
  model,
  index,
  name,
  desc,
  isOn,
}: Pick<CellProps, 'model' | 'index' | 'name' | 'desc'> & { isOn: boolean }) {
  return (
    <View testID={`cell-${name}`} style={[styles.place, styles.cell, styles.input, styles.switch]}>
      <Text numberOfLines={1} style={styles.desc}>
        {desc}
      </Text>
      <SwitchImage value={isOn} accessibilityLabel={desc} valueChange={() => model.flip(index)} />
    </View>
  );
});

const BORDER = 2;
const SELECTED_BORDER = 6;
const PADDING_TOP = isPad ? 4 : 12;

const styles = StyleSheet.create({
  place: { flex: 1, ...bs.setHeight(CELL_HEIGHT) },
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
  desc: { ...bs.setFont(NAME_SIZE), color: color.text_normal_black },
  line: { ...bs.setFont(LARGEST), textAlign: 'right' },
  value: { fontWeight: '700', color: color.text_main_color, fontVariant: ['tabular-nums'] },
  unit: { ...bs.setFont(UNIT_SIZE), color: color.text_auxiliary },
  computedDesc: { color: color.text_placeholder },
  computedValue: { color: color.text_auxiliary },
  corner: { position: 'absolute', top: 0, right: 0 },
  basket: { flexDirection: 'row', justifyContent: 'space-between' },
  basketCount: { flex: 0, flexBasis: '77%' },
  change: {
    flexBasis: '20.6%',
    ...bs.columnCenterC,
    ...bs.setBorderRadius(12),
    backgroundColor: color.background_green_common,
  },
  arrow: bs.setSquareImageStyle(40),
  switch: { ...bs.rowSbC, ...bs.setPaddingTop(4) },
});

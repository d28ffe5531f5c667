import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { Cell, type CellProps } from './Cell';

export interface RowProps extends Omit<CellProps, 'width' | 'flex'> {
  /** The values of the cells or, with `cellNumber`, one record for all of them. */
  data?: unknown;
  /** How many cells share the record; 0 for a list of values. */
  cellNumber?: number;
  style?: StyleProp<ViewStyle>;
  // In design units, a figure for each cell.
  widthArr?: readonly number[];
  flexArr?: readonly number[];
  textStyleArr?: readonly StyleProp<TextStyle>[];
  /** Greys the texts. */
  disable?: boolean;
  /** The place of the row, for `renderItem`. */
  index?: number;
  /** May give a view in place of a value. */
  renderItem?: (index: number, cellIndex: number, value: unknown) => ReactNode;
}

export const sumOf = (figures: readonly number[]): number => figures.reduce((sum, figure) => sum + figure, 0);

/** Values side by side. */
export function Row({
  data,
  cellNumber = 0,
  style,
  widthArr,
  flexArr,
  height,
  textStyle,
  textStyleArr,
  disable,
  index = 0,
  renderItem,
  ...cell
}: RowProps) {
  if (data === undefined || data === null) return null;
  const values: unknown[] =
    cellNumber > 0 ? Array(cellNumber).fill(data) : Array.isArray(data) ? data : [data];
  return (
    <View
      style={[
        styles.row,
        height !== undefined && bs.setHeight(height),
        widthArr && bs.setWidth(sumOf(widthArr)),
        style,
      ]}
    >
      {values.map((value, place) => (
        <Cell
          // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place in the row
          key={place}
          {...cell}
          data={renderItem?.(index, place, value) || value}
          width={widthArr?.[place]}
          flex={flexArr?.[place]}
          height={height}
          textStyle={[textStyle, textStyleArr?.[place], disable && styles.disabled]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', overflow: 'hidden' },
  disabled: { color: color.lightGray999999 },
});

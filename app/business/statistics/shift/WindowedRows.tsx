import type { ReactElement } from 'react';
import { View } from 'react-native';
import { ROW_HEIGHT } from './useRowWindow';

export interface WindowedRowsProps<Row> {
  rows: readonly Row[];
  /** Of those that are drawn. */
  first: number;
  end: number;
  /** The place is the row's key: when the rows are sorted, each place shows another one and nothing moves. */
  drawRow: (row: Row, place: number) => ReactElement;
}

/** Draws some rows of a table, with room for the others. */
export const WindowedRows = <Row,>({ rows, first, end, drawRow }: WindowedRowsProps<Row>) => (
  <>
    <View style={{ height: first * ROW_HEIGHT }} />
    {rows.slice(first, end).map((row, index) => drawRow(row, first + index))}
    <View style={{ height: (rows.length - end) * ROW_HEIGHT }} />
  </>
);

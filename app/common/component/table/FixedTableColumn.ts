import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

export interface FixedTableColumn<Row> {
  title: string;
  /** The field of the row that the column shows; any other name where `render` needs no field. */
  key: string;
  /** In design units. */
  width?: number;
  /** The share of the room, for a column without a width. */
  flex?: number;
  align?: 'left' | 'center' | 'right';
  /** One that names the place of the row is drawn again wherever the row moves. */
  render?: (value: unknown, row: Row, index: number) => ReactNode;
  renderFooter?: () => ReactNode;
  headStyle?: StyleProp<TextStyle>;
  cellStyle?: StyleProp<ViewStyle>;
}

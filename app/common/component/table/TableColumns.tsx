import { memo, useMemo } from 'react';
import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { DimPressArea } from '../press/DimPressArea';
import { Cell } from './Cell';
import type { FixedTableColumn } from './FixedTableColumn';

/** Where columns stand. `whole` is a table without pinned ones. */
type Region = 'left' | 'middle' | 'right' | 'whole';

interface DrawnColumn<Row> extends FixedTableColumn<Row> {
  size: ViewStyle;
}

interface TableColumnsProps<Row> {
  columns: readonly FixedTableColumn<Row>[];
  region: Region;
  rows: readonly Row[];
  /** How many of the rows are drawn by now. */
  drawn: number;
  rowHeight?: number;
  /** Without it there is no footer. */
  footerHeight?: number;
  onRowPress?: (row: Row, index: number) => void;
  rowStyle?: (row: Row, index: number) => StyleProp<ViewStyle>;
}

/** Columns that move together: their heads, their part of each row, their totals. */
export function TableColumns<Row extends object>({
  columns,
  region,
  rows,
  drawn,
  rowHeight,
  footerHeight,
  onRowPress,
  rowStyle,
}: TableColumnsProps<Row>) {
  const drawnColumns = useMemo(
    () =>
      columns.map((column) => ({
        ...column,
        size: column.width === undefined ? { flex: column.flex ?? 1 } : bs.setWidth(column.width),
      })),
    [columns],
  );
  const inset = (region === 'middle' || region === 'whole') && styles.inset;
  const isWhole = region === 'whole';
  return (
    <>
      <View style={[styles.row, styles.head]}>
        {drawnColumns.map(({ key, title, size, align = 'right', headStyle }) => (
          <Text
            key={key}
            style={[
              styles.text,
              styles.title,
              size,
              inset,
              { textAlign: region === 'right' ? 'center' : align },
              headStyle,
            ]}
          >
            {title}
          </Text>
        ))}
      </View>
      {rows.slice(0, drawn).map((row, index) => (
        <TableRow
          key={keyOf(row)}
          columns={drawnColumns}
          region={region}
          row={row}
          index={index}
          height={isWhole ? undefined : rowHeight}
          onPress={onRowPress}
          style={rowStyle?.(row, index)}
        />
      ))}
      {/* What stands below keeps its place while the last rows come. */}
      {rowHeight !== undefined && drawn < rows.length && (
        <View style={heightOf(rowHeight, rows.length - drawn)} />
      )}
      {footerHeight !== undefined && (
        <View style={[styles.row, styles.line, !isWhole && heightOf(footerHeight)]}>
          {drawnColumns.map(({ key, size, renderFooter, cellStyle }) => (
            <Cell
              key={key}
              data={renderFooter?.()}
              style={[size, inset, isWhole && styles.free, cellStyle]}
            />
          ))}
        </View>
      )}
    </>
  );
}

interface TableRowProps<Row> {
  columns: readonly DrawnColumn<Row>[];
  region: Region;
  row: Row;
  index: number;
  height?: number;
  onPress?: (row: Row, index: number) => void;
  style?: StyleProp<ViewStyle>;
}

interface RowCellProps<Row> {
  column: DrawnColumn<Row>;
  row: Row;
  /** 0 for a column that doesn't ask for it: a row that only moves keeps its cells as they are. */
  index: number;
  isInset: boolean;
  isFree: boolean;
}

function PlainRowCell<Row extends object>({ column, row, index, isInset, isFree }: RowCellProps<Row>) {
  const { key, size, align = 'right', render, cellStyle } = column;
  const value = (row as Record<string, unknown>)[key];
  return (
    <Cell
      data={render ? render(value, row, index) : value}
      numberOfLines={1}
      textStyle={[styles.text, { textAlign: align }]}
      style={[size, isInset && styles.inset, isFree && styles.free, cellStyle]}
    />
  );
}

const RowCell = memo(PlainRowCell) as typeof PlainRowCell;

const asksForPlace = <Row,>({ render }: DrawnColumn<Row>): boolean =>
  render !== undefined && render.length > 2;

function PlainTableRow<Row extends object>(props: TableRowProps<Row>) {
  const { columns, region, row, index, height, onPress, style } = props;
  const cells = columns.map((column) => (
    <RowCell
      key={column.key}
      column={column}
      row={row}
      index={asksForPlace(column) ? index : 0}
      isInset={region === 'middle' || region === 'whole'}
      isFree={height === undefined}
    />
  ));
  const look = [
    styles.row,
    styles.line,
    index % 2 === 1 && styles.tinted,
    height !== undefined && heightOf(height),
    style,
  ];
  if (!onPress) return <View style={look}>{cells}</View>;
  return (
    <DimPressArea style={look} onPress={() => onPress(row, index)}>
      {cells}
    </DimPressArea>
  );
}

const TableRow = memo(PlainTableRow) as typeof PlainTableRow;

/** In whole points: between them, browsers leave out some of the thin lines. */
const heightOf = (units: number, rows = 1) => ({ height: Math.round(bs.setHeight(units).height) * rows });

const keys = new WeakMap<object, number>();
let lastKey = 0;

/** A row is known by its record: ids may repeat, as when two suppliers bring the same goods. */
function keyOf(row: object): number {
  const key = keys.get(row) ?? ++lastKey;
  keys.set(row, key);
  return key;
}

const styles = StyleSheet.create({
  // Not clipped: with a clip for each row, browsers need twice the time to scroll.
  row: { flexDirection: 'row', backgroundColor: color.background_white_common },
  head: {
    ...heightOf(80),
    ...bs.setBorderTopWidth(2),
    ...bs.setBorderBottomWidth(2),
    alignItems: 'center',
    borderColor: '#E3E9F2',
    backgroundColor: '#F0F4FA',
  },
  text: { ...bs.setFont(28), color: color.text_normal_black, fontVariant: ['tabular-nums'] },
  title: { lineHeight: bs.setHeight(34).height, fontWeight: '500' },
  line: { ...bs.setBorderBottomWidth(2), borderColor: '#E9EDF3' },
  tinted: { backgroundColor: '#F5F9FF' },
  free: bs.setPaddingVertical(8),
  inset: bs.setPaddingRight(16),
});

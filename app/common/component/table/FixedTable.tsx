import { useMemo, useState } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { color } from '@/common/style/color';
import { useSteady } from '@/core/useSteady';
import { useDrawnRows } from '../listView/useDrawnRows';
import type { FixedTableColumn } from './FixedTableColumn';
import { TableColumns } from './TableColumns';

export interface FixedTableProps<Row extends object> {
  /**
   * Made once (`useMemo`, with handlers from `useSteady`): all rows are drawn again when a column is another object.
   */
  columns?: readonly FixedTableColumn<Row>[];
  /** A changed row is a new record. */
  data?: readonly Row[];
  /** Pins the first column. */
  leftFixed?: boolean;
  /** Pins the last column. */
  rightFixed?: boolean;
  /** In design units. Counts beside a pinned column; otherwise a row is as high as its content. */
  rowHeight?: number;
  footerHeight?: number;
  hideFooter?: boolean;
  /** Pinned cells don't press the row. */
  onRowPress?: (row: Row, index: number) => void;
  rowStyle?: (row: Row, index: number) => StyleProp<ViewStyle>;
}

const noColumns: readonly never[] = [];

/**
 * Many figures for each row: the columns scroll sideways between pinned ones. It stands in a page that scrolls up and
 * down.
 */
export function FixedTable<Row extends object>({
  columns = noColumns,
  data = [],
  leftFixed = false,
  rightFixed = false,
  rowHeight,
  footerHeight = 150,
  hideFooter = false,
  onRowPress,
  rowStyle,
}: FixedTableProps<Row>) {
  const drawn = useDrawnRows(data.length);
  const press = useSteady((row: Row, index: number) => onRowPress?.(row, index));
  const steadyColumns = useSameList(columns);
  const regions = useMemo(() => {
    const first = leftFixed ? 1 : 0;
    const last = Math.max(first, steadyColumns.length - (rightFixed ? 1 : 0));
    return {
      left: steadyColumns.slice(0, first),
      middle: steadyColumns.slice(first, last),
      right: steadyColumns.slice(last),
    };
  }, [steadyColumns, leftFixed, rightFixed]);

  const body = {
    rows: data,
    drawn,
    rowHeight,
    rowStyle,
    footerHeight: !hideFooter && columns.some(({ renderFooter }) => renderFooter) ? footerHeight : undefined,
  };
  return (
    <View style={styles.table}>
      {leftFixed && (
        <View style={[styles.pinned, styles.left]}>
          <TableColumns {...body} columns={regions.left} region="left" />
        </View>
      )}
      <ScrollView
        horizontal
        bounces={false}
        showsHorizontalScrollIndicator={false}
        style={styles.scroller}
        contentContainerStyle={styles.middle}
      >
        <TableColumns
          {...body}
          columns={regions.middle}
          region={leftFixed || rightFixed ? 'middle' : 'whole'}
          onRowPress={onRowPress && press}
        />
      </ScrollView>
      {rightFixed && (
        <View style={[styles.pinned, styles.right]}>
          <TableColumns {...body} columns={regions.right} region="right" />
        </View>
      )}
    </View>
  );
}

/** The first list for as long as later ones hold the same entries: callers often filter their columns anew. */
function useSameList<Entry>(entries: readonly Entry[]): readonly Entry[] {
  const [kept, keep] = useState(entries);
  if (kept.length === entries.length && kept.every((entry, index) => entry === entries[index])) return kept;
  keep(entries);
  return entries;
}

const styles = StyleSheet.create({
  table: { flexDirection: 'row', backgroundColor: color.background_white_common },
  scroller: { flex: 1 },
  middle: { flexDirection: 'column', flexGrow: 1 },
  // Above the columns that pass below them.
  pinned: { zIndex: 1, flexShrink: 0, backgroundColor: color.background_white_common },
  left: { boxShadow: '2px 0 6px -2px rgba(0, 0, 0, 0.2)' },
  right: { boxShadow: '-2px 0 6px -2px rgba(0, 0, 0, 0.2)' },
});

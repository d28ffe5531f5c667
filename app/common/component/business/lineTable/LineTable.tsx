import {
  Fragment,
  memo,
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
} from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useDrawnRows } from '@/common/component/listView/useDrawnRows';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { columnStyles, LOWEST_ROW, lineStyle } from './columnStyles';
import { type PlaceRow, useRowScroll } from './useRowScroll';

export interface LineTableHandle {
  /** Brings the row above this one to the top, so that the row is the second one on show. */
  scrollToRow(row: number): void;
}

interface LineTableProps {
  ref: Ref<LineTableHandle>;
  count: number;
  /** The row to begin with. */
  scrollIndex?: number;
  /** Stands over the last column; without it there is none. */
  lastCaption?: string;
  renderRow: (row: number, place: PlaceRow) => ReactNode;
}

/** Goods lines whose figures are typed with the number keyboard below. */
export function LineTable({ ref, count, scrollIndex = 0, lastCaption, renderRow }: LineTableProps) {
  const { scroll, content, place, scrollToRow } = useRowScroll();
  const drawn = useDrawnRows(count, scrollIndex);
  useImperativeHandle(ref, () => ({ scrollToRow }));

  const scrollAtFirst = useEffectEvent(() => {
    if (scrollIndex > 0) scrollToRow(scrollIndex);
  });
  useEffect(() => {
    const timer = setTimeout(scrollAtFirst);
    return () => clearTimeout(timer);
  }, []);

  return (
    <>
      <Head lastCaption={lastCaption} />
      <ScrollView ref={scroll} style={styles.rows} keyboardShouldPersistTaps="handled">
        <View ref={content} collapsable={false}>
          {Array.from({ length: drawn }, (_, row) => (
            // Lines have no name of their own: two may order the same.
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell's place in the keyboard's order is its row
            <Fragment key={row}>{renderRow(row, place)}</Fragment>
          ))}
          {drawn < count && <View style={bs.setHeight((count - drawn) * LOWEST_ROW)} />}
        </View>
      </ScrollView>
    </>
  );
}

const Head = memo(function Head({ lastCaption }: Pick<LineTableProps, 'lastCaption'>) {
  return (
    <View style={styles.head}>
      <Text style={[styles.caption, columnStyles.name]}>货品</Text>
      <Text style={[styles.caption, styles.figure, columnStyles.saleNumber]}>数量</Text>
      <Text style={[styles.caption, styles.figure, columnStyles.saleWeight]}>重量</Text>
      <Text style={[styles.caption, styles.figure, columnStyles.unitPrice]}>单价</Text>
      {lastCaption !== undefined && (
        <Text style={[styles.caption, styles.figure, columnStyles.last]}>{lastCaption}</Text>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  head: {
    ...lineStyle,
    ...bs.setHeight(64),
    backgroundColor: color.background_page_common,
  },
  caption: { ...bs.setFont(26), color: color.text_subtitle },
  figure: { textAlign: 'center' },
  // On a low screen the keyboard needs the room more.
  rows: {
    ...bs.setHeight(628),
    flexGrow: 0,
    flexShrink: 1,
    backgroundColor: color.background_white_common,
  },
});

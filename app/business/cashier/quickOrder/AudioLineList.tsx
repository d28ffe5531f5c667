import { type Ref, useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import { useLatest } from '../../../core/useLatest';
import { useDrawnRows } from '../cartScreen/useDrawnRows';
import { AudioLineRow, type RowActions } from './AudioLineRow';
import { columnStyles, LOWEST_ROW, lineStyle } from './columnStyles';
import type { AudioGoodsModel } from './state';

export interface AudioLineListHandle {
  /** Brings the row above this one to the top, so that the row is the second one on show. */
  scrollToRow(row: number): void;
}

interface AudioLineListProps extends Omit<RowActions, 'place'> {
  ref: Ref<AudioLineListHandle>;
  lines: readonly AudioGoodsModel[];
  /** The row to begin with. */
  scrollIndex?: number;
  showsPriceHint: boolean;
}

/** The lines of a spoken order, to be corrected. */
export function AudioLineList({ ref, lines, scrollIndex = 0, showsPriceHint, ...own }: AudioLineListProps) {
  const scroll = useRef<ScrollView>(null);
  const content = useRef<View>(null);
  const rows = useRef<(View | null)[]>([]);
  const drawn = useDrawnRows(lines.length, scrollIndex);
  const latest = useLatest(own);

  const actions = useMemo<RowActions>(
    () => ({
      place: (row, view) => {
        rows.current[row] = view;
      },
      focus: (touchLevel) => latest.current.focus(touchLevel),
      change: (...change) => latest.current.change(...change),
      remove: (row) => latest.current.remove(row),
      pickGoods: (row) => latest.current.pickGoods(row),
      showToast: (text) => latest.current.showToast(text),
    }),
    [],
  );

  const scrollToRow = (row: number) => {
    if (row <= 0) scroll.current?.scrollTo({ y: 0, animated: true });
    if (!content.current) return;
    rows.current[row - 1]?.measureLayout(
      content.current,
      (_left, y) => scroll.current?.scrollTo({ y, animated: true }),
      () => console.warn('The row to scroll to could not be measured'),
    );
  };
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
      <View style={styles.head}>
        <Text style={[styles.caption, columnStyles.name]}>货品</Text>
        <Text style={[styles.caption, styles.figure, columnStyles.saleNumber]}>数量</Text>
        <Text style={[styles.caption, styles.figure, columnStyles.saleWeight]}>重量</Text>
        <Text style={[styles.caption, styles.figure, columnStyles.unitPrice]}>单价</Text>
        <View style={columnStyles.remove} />
      </View>
      <ScrollView ref={scroll} style={styles.rows} keyboardShouldPersistTaps="handled">
        <View ref={content} collapsable={false}>
          {lines.slice(0, drawn).map((line, row) => (
            <AudioLineRow
              // Lines have no name of their own: two may order the same.
              // biome-ignore lint/suspicious/noArrayIndexKey: a cell's place in the keyboard's order is its row
              key={row}
              line={line}
              row={row}
              showsPriceHint={showsPriceHint && row === 0}
              actions={actions}
            />
          ))}
          {drawn < lines.length && <View style={bs.setHeight((lines.length - drawn) * LOWEST_ROW)} />}
        </View>
      </ScrollView>
    </>
  );
}

const styles = StyleSheet.create({
  head: {
    ...lineStyle,
    ...bs.setHeight(64),
    backgroundColor: color.background_page_common,
  },
  caption: { ...bs.setFont(26), color: color.text_subtitle },
  figure: { textAlign: 'center' },
  // On a low screen the keyboard needs the room more.
  rows: { ...bs.setHeight(628), flexGrow: 0, flexShrink: 1 },
});

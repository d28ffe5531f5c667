import { type ReactNode, useEffect, useEffectEvent, useMemo, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { ownPaint } from '@/common/component/listView/ownPaint';
import { useDrawnRows } from '@/common/component/listView/useDrawnRows';

interface GoodsCardListProps {
  /** Of each card, in points. */
  heights: readonly number[];
  /** The card that is typed into: it comes into view whenever it is another one. */
  current: number;
  renderCard: (row: number) => ReactNode;
}

/** Cards that all stay drawn, as the keyboard goes through their inputs. Those around the first one come first. */
export function GoodsCardList({ heights, current, renderCard }: GoodsCardListProps) {
  const scroll = useRef<ScrollView>(null);
  const shown = useRef({ top: 0, height: 0 });
  const [first] = useState(current);
  const reach = useDrawnRows(heights.length);
  const tops = useMemo(() => {
    let top = 0;
    return heights.map((height) => {
      top += height;
      return top - height;
    });
  }, [heights]);

  const reveal = useEffectEvent((row: number) => {
    const { top, height } = shown.current;
    const isInView = tops[row] >= top && tops[row] + heights[row] <= top + height;
    if (!isInView) scroll.current?.scrollTo({ y: tops[row], animated: height > 0 });
  });
  useEffect(() => {
    // The first one has to be laid out before.
    const timer = setTimeout(() => reveal(current));
    return () => clearTimeout(timer);
  }, [current]);

  return (
    <ScrollView
      ref={scroll}
      style={styles.list}
      keyboardShouldPersistTaps="handled"
      scrollEventThrottle={16}
      onLayout={({ nativeEvent }) => {
        shown.current.height = nativeEvent.layout.height;
      }}
      onScroll={({ nativeEvent }) => {
        shown.current.top = nativeEvent.contentOffset.y;
      }}
    >
      {heights.map((height, row) => (
        // Goods may come twice, and none of them leaves its place.
        // biome-ignore lint/suspicious/noArrayIndexKey: the keyboard names the inputs by their row
        <View key={row} style={[ownPaint, { height }]}>
          {Math.abs(row - first) < reach && renderCard(row)}
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });

import { memo, useEffect, useLayoutEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { clamp } from '@/core/clamp';
import { useLatest } from '@/core/useLatest';
import { isiOS } from '@/platform/flags';

const rowHeight = bs.setHeight(88).height;
const VISIBLE_ROWS = 5;
const SETTLE_DELAY = 120;
/** So many rows are drawn on either side of the middle: more than a quick turn passes between two drawings. */
const REACH = 25;

const turn = (wheel: ScrollView | null, row: number, animated: boolean) =>
  wheel?.scrollTo({ y: row * rowHeight, animated });

interface WheelRowProps {
  label: string;
  row: number;
  isChosen: boolean;
  bringToMiddle: (row: number) => void;
}

const WheelRow = memo(function WheelRow({ label, row, isChosen, bringToMiddle }: WheelRowProps) {
  return (
    <DimPressArea
      accessibilityRole="radio"
      aria-checked={isChosen}
      style={styles.row}
      onPress={() => bringToMiddle(row)}
    >
      <Text style={[styles.label, isChosen && styles.chosen]}>{label}</Text>
    </DimPressArea>
  );
});

export interface WheelColumnProps {
  labels: readonly string[];
  index: number;
  onChange: (index: number) => void;
  /** Share of the width. */
  flex?: number;
}

/**
 * One turning column. The row in the middle is the chosen one; a tap brings any other there. While the wheel turns, its
 * owner follows, on a slow phone some rows behind; at rest it stands where its owner says.
 */
export const WheelColumn = memo(function WheelColumn({
  labels,
  index,
  onChange,
  flex = 1,
}: WheelColumnProps) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(index * rowHeight);
  /** The row to which it turns by itself. */
  const goal = useRef<number>(undefined);
  const [bringToMiddle] = useState(() => (row: number) => {
    goal.current = row;
    turn(scroll.current, row, true);
  });
  /** Runs while the wheel turns. */
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  // At once: a wheel that has become shorter is moved to its end, which would pass for a turn by a finger.
  useLayoutEffect(() => {
    const isTurning = settling.current !== undefined;
    if (!isTurning && Math.round(offset.current / rowHeight) !== index) turn(scroll.current, index, false);
  }, [index]);
  useEffect(() => () => clearTimeout(settling.current), []);

  const middle = () => clamp(Math.round(offset.current / rowHeight), 0, labels.length - 1);
  const report = () => {
    if (middle() !== index) onChange(middle());
  };

  // Browsers don't tell when scrolling has ended, nor do they stop on a row. A busy one may only have paused.
  const settle = useLatest(() => {
    settling.current = undefined;
    const row = goal.current ?? middle();
    if (Math.abs(offset.current - row * rowHeight) > 1) {
      bringToMiddle(row);
      return;
    }
    goal.current = undefined;
    report();
  });

  const moved = (y: number) => {
    const distance = (from: number) => Math.abs(from - (goal.current ?? 0) * rowHeight);
    // A finger has taken over and turns it elsewhere.
    if (distance(y) > distance(offset.current)) goal.current = undefined;
    offset.current = y;
    report();
    clearTimeout(settling.current);
    settling.current = setTimeout(() => settle.current(), SETTLE_DELAY);
  };

  const first = Math.max(index - REACH, 0);
  const last = Math.min(index + REACH, labels.length - 1);

  return (
    <View style={{ flex }}>
      <ScrollView
        ref={scroll}
        testID="wheel"
        style={styles.wheel}
        contentContainerStyle={styles.rows}
        contentOffset={{ x: 0, y: index * rowHeight }}
        showsVerticalScrollIndicator={false}
        snapToInterval={rowHeight}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onLayout={() => turn(scroll.current, index, false)}
        onScroll={({ nativeEvent }) => moved(nativeEvent.contentOffset.y)}
      >
        <View style={{ height: first * rowHeight }} />
        {labels.slice(first, last + 1).map((label, place) => (
          <WheelRow
            key={label}
            label={label}
            row={first + place}
            isChosen={first + place === index}
            bringToMiddle={bringToMiddle}
          />
        ))}
        <View style={{ height: (labels.length - 1 - last) * rowHeight }} />
      </ScrollView>
    </View>
  );
});

const itemText: TextStyle = isiOS ? { fontSize: 14 } : { ...bs.setFont(32), fontWeight: 'normal' };

const styles = StyleSheet.create({
  wheel: { height: VISIBLE_ROWS * rowHeight, flexGrow: 0 },
  rows: { paddingVertical: ((VISIBLE_ROWS - 1) / 2) * rowHeight },
  row: { height: rowHeight, alignItems: 'center', justifyContent: 'center' },
  label: { ...itemText, color: color.text_placeholder },
  chosen: { color: color.text_main_color },
});

export const wheelRowHeight = rowHeight;

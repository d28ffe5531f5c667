import { memo, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { clamp } from '../../../../core/clamp';
import { isiOS } from '../../../../platform/flags';
import { bs } from '../../../style/bs';
import { color } from '../../../style/color';
import { DimPressArea } from '../../press/DimPressArea';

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

/** One turning column. The row in the middle is the chosen one; a tap brings any other there. */
export const WheelColumn = memo(function WheelColumn({
  labels,
  index,
  onChange,
  flex = 1,
}: WheelColumnProps) {
  const scroll = useRef<ScrollView>(null);
  const offset = useRef(index * rowHeight);
  const [bringToMiddle] = useState(() => (row: number) => turn(scroll.current, row, true));
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    // While the user turns the wheel, it is already where it reports to be.
    if (Math.round(offset.current / rowHeight) !== index) turn(scroll.current, index, false);
  }, [index]);
  useEffect(() => () => clearTimeout(settling.current), []);

  const moved = (y: number) => {
    offset.current = y;
    const row = clamp(Math.round(y / rowHeight), 0, labels.length - 1);
    if (row !== index) onChange(row);
    // Browsers don't tell when scrolling has ended, nor do they stop on a row.
    clearTimeout(settling.current);
    settling.current = setTimeout(() => {
      if (Math.abs(y - row * rowHeight) > 1) turn(scroll.current, row, true);
    }, SETTLE_DELAY);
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

/*
 * Draws a bar chart out of plain views. getTrendScale turns the amounts into a range with lines,
 * and placeOf turns an amount into a share of the plot's height, which percent() makes a style
 * value. Bars, labels and dashed lines all go through the same scale, so they stay in line with
 * each other. The dates serve as React keys and must differ within one chart.
 */
import { StyleSheet, Text, View } from 'react-native';
import { FittingText } from '@/common/component/texts/FittingText';
import { bs } from '@/common/style/bs';
import { type DayFigure, getTrendScale, placeOf } from './trendScale';

/**
 * A share of 0.25 becomes '25%'. The const assertion keeps the template type that the styles ask
 * for; a plain string would not be accepted.
 */
const percent = (share: number) => `${share * 100}%` as const;

/** A line 2 high with a dashed border all around, cut to half: a border on one side alone is never dashed on iOS. */
const DashedLine = ({ at }: { at: number }) => (
  <View style={[styles.across, { bottom: percent(at) }]}>
    <View style={styles.dashes} />
  </View>
);

/** A bar for each day, with its amount above and its date below. */
export function TrendBars({ days }: { days: readonly DayFigure[] }) {
  // Missing amounts and text that is no number count as 0, so no NaN gets into the scale or a
  // height.
  const values = days.map(({ y }) => Number(y) || 0);
  const scale = getTrendScale(values);
  // The share at which bars start: the zero line if the scale reaches below 0, otherwise its lower
  // end. For amounts from 10 to 70 the scale starts at 10, so the day with 10 has a bar of no
  // height and shows just its label.
  const ground = placeOf(scale, Math.max(scale.bottom, 0));
  return (
    <View style={styles.chart}>
      <View style={styles.plot}>
        {scale.lines.map((line) => (
          <DashedLine key={line} at={placeOf(scale, line)} />
        ))}
        <View style={styles.columns}>
          {days.map(({ x, y }, index) => {
            const place = placeOf(scale, values[index]);
            // Amounts below zero hang down from the ground, so the two ends swap and the height
            // stays positive. With -20, 0 and 60 the first bar runs from the place of -20 up to
            // that of 0, the second has no height, and the third rises from 0. The label sits at
            // the upper end in each case.
            const [low, high] = place < ground ? [place, ground] : [ground, place];
            return (
              <View key={x} style={styles.column}>
                <View style={styles.upright}>
                  <View style={styles.uprightDashes} />
                </View>
                <View
                  style={[
                    styles.bar,
                    scale.bottom >= 0 && styles.rounded,
                    { bottom: percent(low), height: percent(high - low) },
                  ]}
                />
                <View style={[styles.label, { bottom: percent(high) }]}>
                  <FittingText style={styles.amount}>{y || 0}</FittingText>
                </View>
              </View>
            );
          })}
        </View>
      </View>
      <View style={styles.axis}>
        {days.map(({ x }) => (
          <Text key={x} numberOfLines={1} style={styles.day}>
            {x}
          </Text>
        ))}
      </View>
    </View>
  );
}

const LINE = '#E0E1E6';
const INK = '#666666';
/** Its width. */
const PHONE = 390;

/** Readable on small phones, and larger on pads, as everything there. */
const points = (size: number): number => size * Math.max(1, bs.setWidth(750).width / PHONE);

/**
 * The sizes are worked out once, when the module loads. If bs.setWidth(750) gives 390, points(10)
 * is 10; at 780 it is 20; at 320 it stays 10, as the factor doesn't fall below 1. Columns and
 * dates share the width equally inside the same padding, which keeps each date under its bar.
 */
const styles = StyleSheet.create({
  chart: { height: points(250), paddingRight: 5, paddingLeft: 5 },
  plot: { flex: 1, borderBottomWidth: 1, borderBottomColor: LINE },
  across: { position: 'absolute', right: 0, left: 0, height: 1, overflow: 'hidden' },
  dashes: { height: 2, borderWidth: 1, borderStyle: 'dashed', borderColor: LINE },
  columns: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  column: { flex: 1, alignItems: 'center' },
  upright: { position: 'absolute', top: 0, bottom: 0, width: 1, overflow: 'hidden' },
  uprightDashes: { flex: 1, width: 2, borderWidth: 1, borderStyle: 'dashed', borderColor: LINE },
  bar: { position: 'absolute', width: points(30), backgroundColor: '#34CA82' },
  rounded: { borderTopLeftRadius: points(5), borderTopRightRadius: points(5) },
  label: { position: 'absolute', right: 1, left: 1, paddingBottom: 5, alignItems: 'center' },
  amount: { maxWidth: '100%', fontSize: points(10), color: INK, backgroundColor: 'white' },
  axis: { flexDirection: 'row', height: points(30), alignItems: 'center' },
  day: { flex: 1, fontSize: points(12), color: INK, textAlign: 'center' },
});

import { StyleSheet, View } from 'react-native';
import { color } from '@/common/style/color';

const PERIOD = 10;

/** A light dashed line between two rows; `width` in the units of the screen. */
export function DashedLine({ width }: { width: number }) {
  const dashes = Array.from({ length: Math.ceil(width / PERIOD) }, (_, place) => place * PERIOD);
  return (
    <View style={[styles.line, { width }]}>
      {dashes.map((left) => (
        <View key={left} style={[styles.dash, { left }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  line: { height: 2, alignSelf: 'center', overflow: 'hidden' },
  dash: { position: 'absolute', width: PERIOD / 2, height: 2, backgroundColor: color.border_common },
});

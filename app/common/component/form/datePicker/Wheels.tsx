import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { color } from '@/common/style/color';
import { wheelRowHeight } from './WheelColumn';

/** The room for `WheelColumn`s that are turned together. The band lies under what is chosen. */
export function Wheels({ children }: { children: ReactNode }) {
  return (
    <View style={styles.wheels}>
      <View pointerEvents="none" style={styles.middle} />
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row' },
  middle: {
    position: 'absolute',
    left: 0,
    right: 0,
    top: 2 * wheelRowHeight,
    height: wheelRowHeight,
    backgroundColor: color.background_page_common,
  },
});

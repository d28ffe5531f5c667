import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The bar at the foot of a page, with its main action. */
export const BottomBar = ({ children }: { children: ReactNode }) => (
  <View style={styles.bar}>{children}</View>
);

const styles = StyleSheet.create({
  bar: {
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
    boxShadow: '0 -2px 8px rgba(0, 0, 0, 0.08)',
  },
});

import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardAwareScroll } from '@/common/component/form/KeyboardAwareScroll';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/** The fields of a short form, one below the other. */
export const ShortFormCard = ({ children }: { children: ReactNode }) => (
  <KeyboardAwareScroll style={styles.page}>
    <View style={styles.card}>{children}</View>
  </KeyboardAwareScroll>
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  card: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(24),
    backgroundColor: color.background_white_common,
    gap: bs.setHeight(24).height,
  },
});

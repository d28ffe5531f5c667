/*
 * Gives sections of the memo page one look: a white box with a bold title above the children it is
 * handed. The title is drawn even without children, so a caller with nothing to show must leave
 * out the whole block.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface MemoBlockProps {
  title: string;
  children?: ReactNode;
}

/** A part of the page with a title of its own. */
export function MemoBlock({ title, children }: MemoBlockProps) {
  return (
    <View style={styles.block}>
      <Text style={styles.title}>{title}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(24),
    backgroundColor: color.background_white_common,
  },
  title: { ...bs.setFont(32), fontWeight: '700', color: color.text_main_color },
});

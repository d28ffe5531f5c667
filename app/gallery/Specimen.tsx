/*
 * Puts a caption above whatever it is given. Only the caption is indented, so the piece itself
 * gets the full width and brings its own padding if it needs some.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '../common/style/bs';
import { color } from '../common/style/color';

/** One piece of the kit under its name. */
export function Specimen({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.box}>
      <Text style={styles.name}>{name}</Text>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  box: bs.setMarginBottom(24),
  name: {
    ...bs.setFont(24),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingVertical(12),
    color: color.text_subtitle,
  },
});

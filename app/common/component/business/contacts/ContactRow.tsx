/*
 * Draws one contact as a row of fixed height, with the texts at the left and the caller's control
 * at the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface ContactRowProps {
  name: string;
  phone: string;
  /** What can be done with the contact, at the right. */
  children: ReactNode;
}

/** A contact's name over the number. */
export const ContactRow = ({ name, phone, children }: ContactRowProps) => (
  <View testID="contact" style={styles.row}>
    <View style={styles.person}>
      <Text numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      <Text numberOfLines={1} style={styles.phone}>
        {phone}
      </Text>
    </View>
    {children}
  </View>
);

/**
 * `person` takes the width that the children leave. With `numberOfLines` a long name or number is
 * therefore cut at the end of its line and doesn't push the control out of the row, whose height
 * stays 124.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.setHeight(124),
    ...bs.rowSbC,
    ...bs.setPaddingHorizontal(32),
    ...bs.setBorderBottomWidth(1.5),
    borderBottomColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  person: { flex: 1, ...bs.setMarginRight(24) },
  name: { ...bs.setFont(32), fontWeight: '500', color: color.text_main_color },
  phone: { ...bs.setFont(28), ...bs.setMarginTop(4), color: color.text_subtitle },
});

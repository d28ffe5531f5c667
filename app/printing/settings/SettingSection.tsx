/*
 * Lays out settings as captioned groups of rows. A section puts its caption above whatever rows it
 * is given, and a row puts its title and subtitle beside a value or control; both keep no state,
 * so values and taps belong to the caller.
 */
import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Item } from '@/common/component/rows/Item';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface SettingSectionProps {
  title: string;
  children: ReactNode;
}

/**
 * The header role lets a screen reader announce the caption as a heading.
 */
export const SettingSection = ({ title, children }: SettingSectionProps) => (
  <View>
    <Text accessibilityRole="header" style={styles.caption}>
      {title}
    </Text>
    {children}
  </View>
);

interface SettingRowProps {
  title: string;
  subTitle: string;
  /** Opens the choice of a value; the row then has an arrow. */
  onPress?: () => void;
  /** The value or its control. */
  children: ReactNode;
}

/**
 * One prop decides both the arrow and the tap, so a row without onPress shows no arrow. The title
 * becomes the Item's content, while the children go to its extra slot.
 */
export const SettingRow = ({ title, subTitle, onPress, children }: SettingRowProps) => (
  <Item style={styles.row} subTitle={subTitle} extra={children} arrow={Boolean(onPress)} onClick={onPress}>
    {title}
  </Item>
);

const styles = StyleSheet.create({
  caption: {
    ...bs.setFont(28),
    ...bs.setPaddingHorizontal(32),
    ...bs.setPaddingTop(32),
    ...bs.setPaddingBottom(16),
    color: color.text_placeholder,
  },
  row: {
    ...bs.setMinHeight(112),
    ...bs.setPaddingVertical(20),
    ...bs.setBorderBottomWidth(1.5),
    borderBottomColor: color.border_common,
  },
});

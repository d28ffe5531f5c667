/*
 * Gives list rows their texts: subtitles, times, titles, labels, amounts and tags. Apart from the
 * tag, each puts its base style first and the caller's `style` last, so a caller can override one
 * property and keep the rest. Sizes go through `bs`.
 */
import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { cs } from '@/common/style/cs';

interface ListTextProps {
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
}

export function SubTitleText({ style, children }: ListTextProps) {
  return <Text style={[styles.subTitle, style]}>{children}</Text>;
}

export interface TimeTextProps {
  label?: string;
  time?: number | string | Date | null;
  format?: string;
  style?: StyleProp<TextStyle>;
}

/** A time behind its label; without a time the label stands alone. */
export function TimeText({ label, time, format = 'YYYY-MM-DD HH:mm', style }: TimeTextProps) {
  // Null, undefined, an empty text and 0 all count as no time. Other numbers are read as
  // milliseconds, and a text that dayjs can't read shows as `Invalid Date`.
  return (
    <Text style={[styles.time, style]}>
      {label}
      {time ? dayjs(time).format(format) : ''}
    </Text>
  );
}

export interface TitleTextProps extends ListTextProps {
  bold?: boolean;
  numberOfLines?: number;
}

export function TitleText({ bold = true, numberOfLines, style, children }: TitleTextProps) {
  // A `fontWeight` in `style` wins over `bold`. Without `numberOfLines` a title wraps freely,
  // while a label stays on one line by default.
  return (
    <Text numberOfLines={numberOfLines} style={[styles.title, bold && styles.bold, style]}>
      {children}
    </Text>
  );
}

export interface LabelTextProps extends ListTextProps {
  /**
   * Only `gary`, spelled this way, changes the colour; `black` looks the same as no value.
   */
  them?: 'black' | 'gary';
  numberOfLines?: number;
}

export function LabelText({ them, numberOfLines = 1, style, children }: LabelTextProps) {
  return (
    <Text numberOfLines={numberOfLines} style={[styles.label, them === 'gary' && styles.pale, style]}>
      {children}
    </Text>
  );
}

/** For amounts. */
export function ImportantText({ style, children }: ListTextProps) {
  return <Text style={[styles.important, style]}>{children}</Text>;
}

export interface TagTextProps {
  backgroundColor?: ColorValue;
  /** In design units. */
  fontSize?: number;
  fontWeight?: TextStyle['fontWeight'];
  fontColor?: ColorValue;
  children?: ReactNode;
}

/**
 * Takes no `style`: its look changes only through these props. Without `backgroundColor` the tag
 * has no fill, so `fontColor` must then stand out against whatever lies behind it.
 */
export function TagText({
  backgroundColor,
  fontSize = 20,
  fontWeight = '600',
  fontColor = color.text_white,
  children,
}: TagTextProps) {
  return (
    <View style={[styles.tag, { backgroundColor }]}>
      <Text style={{ ...bs.setFont(fontSize), fontWeight, color: fontColor, textAlign: 'center' }}>
        {children}
      </Text>
    </View>
  );
}

/**
 * The tag carries its own left margin, so a row that places it after a title needs no gap.
 */
const styles = StyleSheet.create({
  subTitle: cs.list_item_sub_title,
  time: { ...bs.setFont(24), color: '#666666' },
  title: { ...bs.setFont(32), color: color.text_main_title },
  bold: { fontWeight: '700' },
  label: { ...bs.setFont(28), color: color.text_title },
  pale: { color: '#B3B3B3' },
  important: { ...bs.setFont(28), color: color.text_importantAmount },
  tag: {
    ...bs.setBorderRadius(4),
    ...bs.setPaddingHorizontal(8),
    ...bs.setPaddingVertical(2),
    ...bs.setMarginLeft(8),
    ...bs.rowCenterC,
  },
});

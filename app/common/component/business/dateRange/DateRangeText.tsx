/*
 * Shows a period as the texts of its two days with 至 between them, both worded by one call of
 * `getStartAndEndTimeDesc`.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { getStartAndEndTimeDesc } from '@/core/timeFormat';

export interface DateRangeTextProps {
  startDate: number;
  endDate: number;
  /**
   * Comes after the default font and colour, so it wins over them.
   */
  style?: StyleProp<TextStyle>;
}

/** A period as text. */
export function DateRangeText({ startDate, endDate, style }: DateRangeTextProps) {
  const { firstDayDesc, secondDayDesc } = getStartAndEndTimeDesc(startDate, endDate);
  return (
    <Text style={[styles.text, style]}>
      {firstDayDesc}至{secondDayDesc}
    </Text>
  );
}

const styles = StyleSheet.create({ text: { ...bs.setFont(24), color: color.text_auxiliary } });

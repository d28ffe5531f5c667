/*
 * Draws the list of shifts: a header for each day and a row for each shift, both with a check box.
 * Neither keeps a state of its own: whether it is ticked comes from the parent, and a press hands
 * the whole section or shift back to it. The times of a shift are put into words by a function of
 * its own, which can be tested without rendering.
 */
import dayjs from 'dayjs';
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { SquareCheckBox } from '@/common/component/display/SquareCheckBox';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { timeFormat } from '@/core/timeFormat';
import type { DaySection, ShiftRecord } from './ChooseClassesDataHandle';

/** From when to when. The day of the hand-over is told only if it is another one. */
export function describeShiftTimes({ startTime, handTime }: Pick<ShiftRecord, 'startTime' | 'handTime'>) {
  // 0 stands for an unknown time; without this check it would be printed as a date in 1970.
  if (!startTime || !handTime) return '';
  // The comparison is strict, so a shift from 03-05 08:00 to midnight reads "03-05 08:00 至 00:00",
  // and one that ends at 00:01 gets "03-06" before the time.
  const isLater = handTime > timeFormat.tomorrowDayZeroClock(startTime);
  return `${dayjs(startTime).format('MM-DD HH:mm')} 至 ${dayjs(handTime).format(isLater ? 'MM-DD HH:mm' : 'HH:mm')}`;
}

interface ClassesDayHeaderProps {
  section: DaySection;
  isTicked: boolean;
  onPress: (section: DaySection) => void;
}

/** Ticks all shifts of a day. */
export const ClassesDayHeader = memo(function ClassesDayHeader({
  section,
  isTicked,
  onPress,
}: ClassesDayHeaderProps) {
  // The area and the box call the same handler, so the day is toggled wherever the press lands.
  return (
    <DimPressArea style={styles.header} onPress={() => onPress(section)}>
      <Text style={styles.date}>{timeFormat.handleTimeNoHourBySpacer(section.dayTime)}</Text>
      <SquareCheckBox isCheck={isTicked} onPress={() => onPress(section)} />
    </DimPressArea>
  );
});

interface ClassesDutyItemProps {
  shift: ShiftRecord;
  isTicked: boolean;
  onPress: (shift: ShiftRecord) => void;
}

/**
 * `memo` compares the props by identity, so a row is skipped only while `shift` and `onPress` stay
 * the same objects. The parent must not pass a new function at each render.
 */
export const ClassesDutyItem = memo(function ClassesDutyItem({
  shift,
  isTicked,
  onPress,
}: ClassesDutyItemProps) {
  // The row has a fixed height, so a long name is cut to one line to leave room for the times.
  return (
    <DimPressArea style={[styles.row, isTicked && styles.ticked]} onPress={() => onPress(shift)}>
      <View style={styles.texts}>
        <Text numberOfLines={1} style={styles.name}>
          {shift.personName}
        </Text>
        <Text style={styles.time}>{describeShiftTimes(shift)}</Text>
      </View>
      <SquareCheckBox isCheck={isTicked} onPress={() => onPress(shift)} />
    </DimPressArea>
  );
});

const styles = StyleSheet.create({
  header: {
    ...bs.rowSbC,
    ...bs.setHeight(72),
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_page_common,
  },
  date: { ...bs.setFont(28), color: color.text_subtitle },
  row: {
    ...bs.rowSbC,
    ...bs.setHeight(120),
    ...bs.setPaddingHorizontal(32),
    borderBottomWidth: 1,
    borderBottomColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  ticked: { backgroundColor: color.lightGreenEDFAF3 },
  texts: { flexShrink: 1, ...bs.setMarginRight(16) },
  name: { ...bs.setFont(32), fontWeight: '700', color: color.text_main_color },
  time: { ...bs.setFont(26), ...bs.setMarginTop(8), color: color.text_subtitle },
});

/*
 * Draws the head of a shift: the cashier's name, a badge for its state and a line with the time.
 * `isOnDuty` decides which fields of the model are read, as an open shift and a closed one keep
 * name and time in different places.
 */
import dayjs from 'dayjs';
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ClassesCountDataModel } from '../shift/ClassesCountDataModel';

interface ShiftHeadProps {
  model: ClassesCountDataModel;
  /**
   * Passed separately because it follows the page's selection, which can be ahead of the model.
   */
  isOnDuty: boolean;
}

/**
 * 0 stands for a shift that hasn't begun. It gives an empty text, which makes the head leave out
 * the whole line instead of showing a date in 1970.
 */
function describeStart(startTime: number): string {
  if (startTime === 0) return '';
  const start = dayjs(startTime);
  // The year is left out if it is the current one by the device's clock: 03-01 08:30, but
  // 2020-03-01 08:30 for an old shift.
  return `上班时间：${start.format(start.isSame(dayjs(), 'year') ? 'MM-DD HH:mm' : 'YYYY-MM-DD HH:mm')}`;
}

/** Whose shift it is, and whether it was handed over. */
export function ShiftHead({ model, isOnDuty }: ShiftHeadProps) {
  // For a closed shift the first entry counts. With an empty list the label stands there without a
  // name.
  const name = isOnDuty ? model.employName : model.dutyOperateList[0]?.personName;
  const badgeColor = isOnDuty ? color.text_green : '#FFA700';
  const time = isOnDuty ? describeStart(model.startTime) : model.handTimeStr;
  return (
    <View style={styles.head}>
      <View style={styles.line}>
        <Text numberOfLines={1} style={styles.name}>
          收银员工：{name}
        </Text>
        <View style={[styles.badge, { borderColor: badgeColor }]}>
          <Text style={[styles.badgeText, { color: badgeColor }]}>{isOnDuty ? '未交账' : '已交账'}</Text>
        </View>
      </View>
      {time !== '' && <Text style={styles.time}>{time}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  head: {
    ...bs.setPadding(24),
    ...bs.setMarginBottom(16),
    borderBottomWidth: 1,
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  line: bs.rowStartC,
  name: { ...bs.setFont(32), flexShrink: 1, fontWeight: '700', color: color.text_main_color },
  badge: {
    ...bs.rowCenterC,
    ...bs.setHeight(44),
    flexShrink: 0,
    ...bs.setPaddingHorizontal(12),
    ...bs.setMarginLeft(16),
    ...bs.setBorderRadius(6),
    borderWidth: 1,
  },
  badgeText: { ...bs.setFont(24), fontWeight: '500' },
  time: { ...bs.setFont(26), ...bs.setMarginTop(12), color: color.text_subtitle },
});

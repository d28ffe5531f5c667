/*
 * Shows one month at a time in a popup and turns taps on its days into a range. The picked days,
 * the span on offer and the month on show are state of the sheet; a tap passes `pickDay` and the
 * limit of the length before it changes anything. Days are plain numbers, the milliseconds of
 * their midnight, so cells, ends and limits are compared directly. Nothing reaches the caller
 * until the user confirms.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { CalendarRequest, ChosenDays } from '@/platform/rangeCalendar';
import { countDays, type Day, offeredDays, type Picked, pickDay, weeksOf } from './offeredDays';

interface MonthCalendarProps {
  /**
   * The range and the span on offer are taken from it once, when the sheet mounts; `maxLength` is
   * looked up at each tap.
   */
  request: CalendarRequest;
  closer: () => () => void;
  /**
   * Gets the first and the last day, the same one twice if only one was picked.
   */
  onConfirm: (days: ChosenDays) => void;
}

/**
 * The week begins on Monday, and the columns of `weeksOf` have to agree with that.
 */
const weekdays = ['一', '二', '三', '四', '五', '六', '日'];

/**
 * Also the accessibility label of a day's cell, by which the tests find it.
 */
const dayText = (day: Day) => dayjs(day).format('YYYY-MM-DD');

/**
 * A single picked day counts as both ends and reads, for instance, 2024-06-20 至 2024-06-20，共1天.
 */
function describe(picked: Picked): string {
  if (picked.length === 0) return '请选择开始日期';
  const [first, last = first] = picked;
  return `${dayText(first)} 至 ${dayText(last)}，共${countDays(picked)}天`;
}

/** A sheet with one month. The user taps the first and the last day of a range. */
export function MonthCalendar({ request, closer, onConfirm }: MonthCalendarProps) {
  // The range ends with the last moment of its last day, such as 23:59:59.999 on 1 May. Both ends
  // go back to midnight, or they would equal no cell and the marks of the ends would be missing.
  const [picked, setPicked] = useState<Picked>(() => {
    const { range } = request;
    return range
      ? [dayjs(range.start).startOf('day').valueOf(), dayjs(range.end).startOf('day').valueOf()]
      : [];
  });
  // Worked out once, so the limits don't move while the sheet is open, even past midnight.
  const [[first, last]] = useState(() => offeredDays(request));
  // Begins with the month of the range's last day, or with the present one, but not beyond the
  // last day on offer: on 15 May with a last day of 30 April it shows April.
  const [month, setMonth] = useState(() => dayjs(Math.min(picked[1] ?? Date.now(), last)).startOf('month'));

  const press = (day: Day) => {
    const next = pickDay(picked, day);
    const { maxLength } = request;
    // The new range is measured before it is stored, so a tap too far leaves the old choice as it
    // was. With a limit of 3, 1 May and then 4 May would make 4 days, and 1 May stays picked
    // alone. A limit of 0 means none.
    if (maxLength > 0 && countDays(next) > maxLength) Toast.show(`最多选择${maxLength}天`);
    else setPicked(next);
  };
  // The popup gets the result: false when there was nothing to hand over.
  const confirm = () => {
    if (picked.length === 0) {
      Toast.show('请选择日期');
      return false;
    }
    const [start, end = start] = picked;
    onConfirm([start, end]);
    return true;
  };

  // An arrow goes off when its side has no more days on offer. With a span from 15 April to 15
  // May, April has no way back and May none ahead. The other days of these two months are still
  // drawn, but disabled. Places of a week without a day get an empty view, which keeps the columns
  // under their weekdays.
  return (
    <PopupContainer title="选择日期" autoScroll={false} closer={closer} confirm={confirm}>
      <View style={styles.body}>
        <View style={styles.months}>
          <MonthArrow
            label="上个月"
            disabled={month.valueOf() <= first}
            onPress={() => setMonth(month.subtract(1, 'month'))}
          />
          <Text style={styles.month}>{month.format('YYYY年M月')}</Text>
          <MonthArrow
            isNext
            label="下个月"
            disabled={month.endOf('month').valueOf() >= last}
            onPress={() => setMonth(month.add(1, 'month'))}
          />
        </View>
        <View style={styles.week}>
          {weekdays.map((weekday) => (
            <Text key={weekday} style={styles.weekday}>
              {weekday}
            </Text>
          ))}
        </View>
        {weeksOf(month).map((week, row) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the weeks have places, not names
          <View key={row} style={styles.week}>
            {week.map((day, column) =>
              day === undefined ? (
                // biome-ignore lint/suspicious/noArrayIndexKey: it has a place, not a name
                <View key={column} style={styles.day} />
              ) : (
                <DayCell
                  key={day}
                  day={day}
                  picked={picked}
                  disabled={day < first || day > last}
                  onPress={() => press(day)}
                />
              ),
            )}
          </View>
        ))}
        <Text style={styles.chosen}>{describe(picked)}</Text>
      </View>
    </PopupContainer>
  );
}

interface MonthArrowProps {
  label: string;
  /**
   * There is one image, which points to the right; without this it is turned by 180 degrees.
   */
  isNext?: boolean;
  disabled: boolean;
  onPress: () => void;
}

function MonthArrow({ label, isNext = false, disabled, onPress }: MonthArrowProps) {
  return (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      style={[styles.arrow, disabled && styles.off]}
      onPress={onPress}
    >
      <Image
        source={img.iconRightArrowBlack}
        resizeMode="contain"
        style={[styles.arrowIcon, !isNext && styles.back]}
      />
    </DimPressArea>
  );
}

interface DayCellProps {
  day: Day;
  /**
   * The whole choice, as a cell between the two ends has to know both.
   */
  picked: Picked;
  disabled: boolean;
  onPress: () => void;
}

function DayCell({ day, picked, disabled, onPress }: DayCellProps) {
  // With one day picked `last` falls back to it, so that cell is both ends. With none both stay
  // undefined, and no cell is marked.
  const [first, last = first] = picked;
  const isInside = first !== undefined && last !== undefined && day >= first && day <= last;
  const isEnd = day === first || day === last;
  // The band behind the days is left out while both ends are the same day; only the circle shows
  // then. In a longer range the first day rounds the band's left side and the last day its right.
  return (
    <DimPressArea
      accessibilityRole="button"
      accessibilityLabel={dayText(day)}
      accessibilityState={{ selected: isInside, disabled }}
      aria-selected={isInside}
      disabled={disabled}
      style={[
        styles.day,
        isInside && first !== last && styles.inside,
        day === first && styles.firstDay,
        day === last && styles.lastDay,
      ]}
      onPress={onPress}
    >
      <View style={[styles.date, isEnd && styles.end]}>
        <Text style={[styles.dateText, isEnd && styles.endText, disabled && styles.offText]}>
          {dayjs(day).date()}
        </Text>
      </View>
    </DimPressArea>
  );
}

/**
 * The circle of a date is 80 wide with a radius of 40, and the height of a cell and the round ends
 * of the band use the same numbers. They need to change together, or the curves no longer match.
 */
const styles = StyleSheet.create({
  body: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingBottom(16) },
  months: bs.rowSbC,
  month: { ...bs.setFont(32), fontWeight: '700', color: color.text_normal_black },
  arrow: { ...bs.setSquareImageStyle(96), ...bs.rowCenterC },
  arrowIcon: bs.setSquareImageStyle(32),
  back: { transform: [{ rotate: '180deg' }] },
  off: { opacity: 0.25 },
  week: { flexDirection: 'row' },
  weekday: {
    ...bs.setFont(24),
    ...bs.setPaddingVertical(12),
    flex: 1,
    textAlign: 'center',
    color: color.listThreeLevelTextGrayColor,
  },
  day: { flex: 1, ...bs.setHeight(80), ...bs.setMarginVertical(4), ...bs.rowCenterC },
  inside: { backgroundColor: color.background_green_light },
  firstDay: { ...bs.setBorderTopLeftRadius(40), ...bs.setBorderBottomLeftRadius(40) },
  lastDay: { ...bs.setBorderTopRightRadius(40), ...bs.setBorderBottomRightRadius(40) },
  date: { ...bs.setSquareImageStyle(80), ...bs.setBorderRadius(40), ...bs.rowCenterC },
  end: { backgroundColor: color.background_green_common },
  dateText: { ...bs.setFont(32), color: color.text_normal_black },
  endText: { color: color.text_white, fontWeight: '700' },
  offText: { color: color.text_disable_title },
  chosen: {
    ...bs.setFont(28),
    ...bs.setPaddingVertical(20),
    textAlign: 'center',
    color: color.text_auxiliary,
  },
});

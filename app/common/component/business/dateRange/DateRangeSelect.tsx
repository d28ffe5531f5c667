import { useOwnName } from '@/core/navigation/useOwnName';
import { useDeviceEvent } from '@/core/useDeviceEvent';
import './showMonthCalendar';
import { useRef, useState } from 'react';
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { SECOND_TAP } from '@/common/component/press/lastPress';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { timeFormat } from '@/core/timeFormat';
import { useSteady } from '@/core/useSteady';
import { type ChosenDays, rangeCalendar } from '@/platform/rangeCalendar';
import { readChosenDays } from './readChosenDays';

export interface DateRangeSelectProps {
  /** The range to begin with. Another one needs another `key`. */
  startDate?: number;
  endDate?: number;
  /** Gets the first moment of the range and the first one after it; 0 and 0 once it is cleared. */
  onSelectDate?: (start: number, end: number) => void;
  placeholder?: string;
  /** Offers to clear the range. */
  cleanTime?: boolean;
  /** The latest day on offer, asked for when the calendar opens: the field may stay for days. */
  maxDate?: () => number;
  /** How many months after this one are on offer. */
  maxMonth?: number;
  /** How many months back days are on offer; the calendar then opens without the current range. */
  limitMonth?: number;
  /** How many days a range may have. */
  maxLength?: number;
  /** Fields that are alive at the same time need different names: all of one name take an answer. */
  eventName?: string;
  icon?: ImageSourcePropType;
  hideIcon?: boolean;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  cleanTimeStyle?: StyleProp<ImageStyle>;
}

interface Range {
  start: number;
  /** 0 while there is no range. */
  end: number;
}

const lastMomentOf = ({ end }: Range) => end - 1;

/** A range of whole days, chosen on a calendar. */
export function DateRangeSelect({
  startDate = 0,
  endDate = 0,
  onSelectDate,
  placeholder = '选择时间范围',
  cleanTime = false,
  maxDate,
  maxMonth,
  limitMonth = 0,
  maxLength = 0,
  eventName = '',
  icon = img.iconBottomTriangleBlack,
  hideIcon = false,
  style,
  textStyle,
  iconStyle,
  cleanTimeStyle,
}: DateRangeSelectProps) {
  const [range, setRange] = useState<Range>({ start: startDate, end: endDate });

  const onDateChange = (start: number, end: number) => {
    if (!cleanTime && start >= end) {
      Toast.show('结束时间必须大于开始时间');
      return;
    }
    onSelectDate?.(start, end);
    setRange({ start, end });
  };
  const take = useSteady(([first, last]: ChosenDays) =>
    onDateChange(timeFormat.getStartDate(first), timeFormat.getEndDate(last)),
  );
  const ownName = useOwnName(eventName);
  useDeviceEvent(`datepicker${ownName}`, (answer) => {
    const days = readChosenDays(answer);
    if (days) take(days);
  });

  const hasRange = range.start > 0 && range.end > 0;
  const clearedAt = useRef(Number.NEGATIVE_INFINITY);
  const clear = () => {
    clearedAt.current = performance.now();
    onDateChange(0, 0);
  };
  const open = () => {
    // The icon has gone from under the finger: its second tap lands here.
    if (performance.now() - clearedAt.current < SECOND_TAP) return;
    rangeCalendar.open(
      {
        eventName: ownName,
        range: hasRange && limitMonth === 0 ? { start: range.start, end: lastMomentOf(range) } : undefined,
        maxDate: maxDate?.(),
        maxMonth,
        limitMonth,
        maxLength,
      },
      take,
    );
  };

  return (
    <DimPressArea
      accessibilityRole="button"
      analyticTitle="orderManagementContentSelectTime"
      style={[styles.field, style]}
      onPress={open}
    >
      {cleanTime && range.start > 0 && (
        <DimPressArea accessibilityRole="button" accessibilityLabel="清除时间" hitSlop={12} onPress={clear}>
          <Image source={img.dateClosePng} style={[styles.clean, cleanTimeStyle]} />
        </DimPressArea>
      )}
      <Text numberOfLines={1} style={[styles.text, range.end > 0 && styles.chosen, textStyle]}>
        {range.end > 0
          ? `${timeFormat.handleTimeNoHourBySpacer(range.start)} 至 ${timeFormat.handleTimeNoHourBySpacer(lastMomentOf(range))}`
          : placeholder}
      </Text>
      {!hideIcon && <Image source={icon} resizeMode="contain" style={[styles.icon, iconStyle]} />}
    </DimPressArea>
  );
}

const styles = StyleSheet.create({
  field: bs.rowStartC,
  clean: { ...bs.setSquareImageStyle(32), ...bs.setMarginRight(12) },
  text: { ...bs.setFont(28), flexShrink: 1, fontWeight: '400', color: color.text_normal_black },
  chosen: { fontWeight: '500' },
  icon: { ...bs.setSquareImageStyle(24), ...bs.setMarginLeft(8) },
});

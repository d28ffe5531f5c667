/*
 * Shows a title and a time in a row that opens the `DatePicker` when tapped. The row keeps no
 * state: the owner passes the time as text, which is read back into a date to start the wheels,
 * and hears of a choice through `onChoose` and of a clearing through `onClear`. The icon at the
 * end follows the text: a clear button when there is one, an arrow when there is none.
 */
import dayjs from 'dayjs';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View, type ViewStyle } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { TimeHourFormat } from '@/core/constants';
import { readTimeHour } from '@/core/readTime';
import { DatePicker, type DatePickerProps } from './DatePicker';

/** Minutes from one choice to the next. */
export const TIME_STEP = 10;

/**
 * `maxDate` isn't among the props, so the picker takes the moment of the tap as its latest time,
 * and no future time can be chosen.
 */
interface TimeRowProps extends Pick<DatePickerProps, 'minDate' | 'onDisabledPress'> {
  title: string;
  /** As `TimeHourFormat` writes it; empty for the current time. */
  value: string;
  /**
   * Gets the same minute twice, as text to hand back in `value` and as a date.
   */
  onChoose: (value: string, time: Date) => void;
  /**
   * The row goes on showing the old time until the owner passes an empty `value`.
   */
  onClear: () => void;
  /**
   * With "left" the text moves to the start of its area while the icon stays at the end; otherwise
   * both stand together at the end.
   */
  valueAlign?: 'left' | 'right';
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
}

/** A row for the time of an entry that may be dated back. */
export function TimeRow({
  title,
  value,
  onChoose,
  onClear,
  valueAlign,
  style,
  titleStyle,
  valueStyle,
  ...bounds
}: TimeRowProps) {
  // Cuts the seconds before both results are made, so the date carries none: 09:20:37 is handed on
  // as 09:20:00.
  const choose = (date: Date) => {
    const time = dayjs(date).startOf('minute');
    onChoose(time.format(TimeHourFormat), time.toDate());
  };
  return (
    <DatePicker
      {...bounds}
      title={title}
      date={readTimeHour(value)}
      minuteInterval={TIME_STEP}
      style={[styles.row, style]}
      onDateChange={choose}
    >
      <Text style={[styles.title, titleStyle]}>{title}</Text>
      <View style={[styles.value, valueAlign === 'left' && styles.spread]}>
        <Text style={[styles.valueText, valueStyle]}>{value || '当前时间'}</Text>
        {value ? (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="清空"
            style={styles.clear}
            onPress={onClear}
          >
            <Image source={img.inputClear} style={styles.icon} />
          </DimPressArea>
        ) : (
          <Image source={img.iconRightArrowGray} style={styles.icon} />
        )}
      </View>
    </DatePicker>
  );
}

/**
 * In `clear` the margin of -24 cancels the padding of 24: the touch area grows to 36 + 2 × 24 =
 * 84, inside the row's 110, while the layout still counts only the icon's 36. Change the two
 * together.
 */
const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setHeight(110), backgroundColor: color.background_white_common },
  title: { ...bs.setFont(32), ...bs.setMarginRight(10), fontWeight: 'bold', color: color.text_normal_black },
  value: { flex: 1, ...bs.rowEndC },
  spread: { justifyContent: 'space-between' },
  valueText: {
    ...bs.setFont(32),
    ...bs.setMarginRight(12),
    fontWeight: 'normal',
    color: color.text_normal_black,
  },
  // Reaches beyond the icon, so that a wet thumb doesn't open the picker instead.
  clear: { ...bs.setPadding(24), ...bs.setMargin(-24) },
  icon: bs.setSquareImageStyle(36),
});

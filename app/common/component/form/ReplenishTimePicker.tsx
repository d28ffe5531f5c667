import dayjs from 'dayjs';
import type { ReactNode } from 'react';
import { Image, type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { apiService } from '../../../core/api/apiService';
import type { Id, Maybe } from '../../../core/api/types';
import { TimeHourFormat } from '../../../core/constants';
import { readTime } from '../../../core/readTime';
import { img } from '../../resources/images';
import { bs } from '../../style/bs';
import { color } from '../../style/color';
import { DimPressArea } from '../press/DimPressArea';
import { BaseInputItem, type InputItemProps } from './BaseInputItem';
import { type ItemState, initialItemState } from './baseItem';
import { DatePicker } from './datePicker/DatePicker';

const STEP = 10;

export interface ReplenishTimePickerProps
  extends Omit<InputItemProps<string>, 'onValueChange' | 'titleStyle'> {
  cellTitle?: string;
  isCard?: boolean;
  valueAlign?: 'left' | 'right';
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  /** Gets the chosen time in milliseconds, or null when the choice is cleared. */
  onValueChange?(time: number | null): void;
}

interface ReplenishTimePickerState extends ItemState<string> {
  minDate: Date | null;
}

/** The backend's time is the last one that is closed; times are offered in steps. */
export function earliestTime(closed: Maybe<Id>): Date | null {
  const next = readTime(closed)?.add(1, 'minute').startOf('minute');
  return next?.minute(Math.ceil(next.minute() / STEP) * STEP).toDate() ?? null;
}

/** The time that a text in `TimeHourFormat` stands for. */
function readChoice(text: string): Date | undefined {
  const [year, month, day, hour, minute] = (text.match(/\d+/g) ?? []).map(Number);
  return minute === undefined ? undefined : new Date(year, month - 1, day, hour, minute);
}

/** Dates an entry back. Without a choice the entry takes the current time. */
export class ReplenishTimePicker extends BaseInputItem<
  string,
  ReplenishTimePickerProps,
  ReplenishTimePickerState
> {
  override state: ReplenishTimePickerState = { ...initialItemState, minDate: null };
  private isGone = false;

  override componentDidMount(): void {
    super.componentDidMount();
    this.fetchMinDate();
  }

  override componentWillUnmount(): void {
    this.isGone = true;
    super.componentWillUnmount();
  }

  private async fetchMinDate(): Promise<void> {
    const result = await apiService.getRepaymentReplenishTime();
    if (!this.isGone && result.code === 200) this.setState({ minDate: earliestTime(result.data) });
  }

  /** The owner gave this value; telling it of a change without a time would mean "cleared". */
  protected override _onChange(value: string): void {
    this._setValue(value);
  }

  private readonly choose = (date: Date): void => {
    const time = dayjs(date).startOf('minute');
    this._setValue(time.format(TimeHourFormat));
    this.props.onValueChange?.(time.valueOf());
  };

  private readonly clear = (): void => {
    this._setValue('');
    this.props.onValueChange?.(null);
  };

  override render(): ReactNode {
    const {
      cellTitle = '时间选择',
      isCard = true,
      valueAlign = 'right',
      titleStyle,
      valueStyle,
    } = this.props;
    const { minDate, value } = this.state;
    if (!minDate) return null;
    return (
      <DatePicker
        title={cellTitle}
        date={readChoice(value)}
        minDate={minDate}
        minuteInterval={STEP}
        style={[styles.row, isCard && styles.card]}
        onDateChange={this.choose}
        onDisabledPress={() => Toast.show('交账一小时内不支持选择时间')}
      >
        <Text style={[styles.title, titleStyle]}>{cellTitle}</Text>
        <View style={[styles.value, valueAlign === 'left' && styles.spread]}>
          <Text style={[styles.valueText, valueStyle]}>{value || '当前时间'}</Text>
          {value ? (
            <DimPressArea
              accessibilityRole="button"
              accessibilityLabel="清空"
              style={styles.clear}
              onPress={this.clear}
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
}

const styles = StyleSheet.create({
  row: { ...bs.rowStartC, ...bs.setHeight(110), backgroundColor: color.background_white_common },
  card: bs.setPaddingHorizontal(24),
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

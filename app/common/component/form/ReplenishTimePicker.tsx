import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { bs } from '@/common/style/bs';
import { apiService } from '@/core/api/apiService';
import type { Id, Maybe } from '@/core/api/types';
import { readTime } from '@/core/readTime';
import { BaseInputItem, type InputItemProps } from './BaseInputItem';
import { type ItemState, initialItemState } from './baseItem';
import { TIME_STEP, TimeRow } from './datePicker/TimeRow';

export interface ReplenishTimePickerProps extends Omit<InputItemProps<string>, 'titleStyle'> {
  cellTitle?: string;
  isCard?: boolean;
  valueAlign?: 'left' | 'right';
  titleStyle?: StyleProp<TextStyle>;
  valueStyle?: StyleProp<TextStyle>;
  /** Gets the chosen time in milliseconds, or null when the choice is cleared. */
  onValueChange?(time: number | null): void;
}

interface ReplenishTimePickerState extends ItemState<string> {
  /** Nothing until it has come, `never` once it was asked for in vain. */
  minDate: Date | null;
}

/** Nobody knows from when on times may be chosen: none is offered. */
const never = new Date(8_640_000_000_000_000);

/** The backend's time is the last one that is closed; times are offered in steps. */
export function earliestTime(closed: Maybe<Id>): Date | null {
  const next = readTime(closed)?.add(1, 'minute').startOf('minute');
  return next?.minute(Math.ceil(next.minute() / TIME_STEP) * TIME_STEP).toDate() ?? null;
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
    if (!this.isGone) this.setState({ minDate: result.code === 200 ? earliestTime(result.data) : never });
  }

  private readonly explain = (): void => {
    if (this.state.minDate === never) {
      Toast.show('请稍后重试');
      void this.fetchMinDate();
    } else Toast.show('交账一小时内不支持选择时间');
  };

  /** The owner gave this value; telling it of a change without a time would mean "cleared". */
  protected override _onChange(value: string): void {
    this._setValue(value);
  }

  private readonly choose = (text: string, time: Date): void => {
    this._setValue(text);
    this.props.onValueChange?.(time.getTime());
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
      <TimeRow
        title={cellTitle}
        value={value}
        minDate={minDate}
        style={isCard && styles.card}
        titleStyle={titleStyle}
        valueStyle={valueStyle}
        valueAlign={valueAlign}
        onChoose={this.choose}
        onClear={this.clear}
        onDisabledPress={this.explain}
      />
    );
  }
}

const styles = StyleSheet.create({ card: bs.setPaddingHorizontal(24) });

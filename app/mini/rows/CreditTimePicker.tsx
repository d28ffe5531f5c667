import { StyleSheet, Text, View } from 'react-native';
import { earliestDebt } from '@/common/component/form/datePicker/earliestDebt';
import { TimeRow } from '@/common/component/form/datePicker/TimeRow';
import { rowStyles } from './rowStyles';

const TITLE = '赊欠时间';

type CreditTimePickerProps =
  | { time: string | null; disable: true }
  | {
      /** As `TimeHourFormat` writes it; null for the current time. */
      time: string | null;
      disable?: false;
      /** Gets null when the time is cleared. */
      onChange: (time: Date | null) => void;
    };

/** When an order or a credit slip is booked. No later time than now can be chosen. */
export function CreditTimePicker(props: CreditTimePickerProps) {
  const time = props.time ?? '';
  if (props.disable) {
    return (
      <View style={rowStyles.row}>
        <Text style={rowStyles.title}>{TITLE}</Text>
        <Text style={[rowStyles.value, styles.time]}>{time || '当前时间'}</Text>
      </View>
    );
  }
  const { onChange } = props;
  return (
    <TimeRow
      title={TITLE}
      value={time}
      minDate={earliestDebt(time)}
      style={rowStyles.row}
      titleStyle={rowStyles.title}
      valueStyle={rowStyles.value}
      onChoose={(_text, chosen) => onChange(chosen)}
      onClear={() => onChange(null)}
    />
  );
}

const styles = StyleSheet.create({ time: { flex: 1, textAlign: 'right' } });

import { useEffect, useEffectEvent, useRef } from 'react';
import { AppState, StyleSheet, Text } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { readCashierTime } from '@/business/cashier/checkout/amounts/cashierTime';
import { showCashDatePicker } from '@/common/component/business/datePickers/datePickers';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { apiService } from '@/core/api/apiService';
import type { Id, Maybe } from '@/core/api/types';
import { readTime } from '@/core/readTime';
import { useLoad } from '@/core/useLoad';
import { HeaderCard } from './HeaderCard';
import type { ClosePicker } from './types';

interface CashierTimeCellProps {
  /** Such as 24年05月06日13时; nothing for now. */
  value: string | null;
  isRepayment: boolean;
  onChange: (time: string | null) => void;
  /** Gets the way to close the picker while it is open, then null. */
  onPicker?: (close: ClosePicker | null) => void;
}

/** The first full hour after the stall's last hand-over: what lies before it is settled. */
const earliestTime = (handOver: Maybe<Id>): number | undefined =>
  readTime(handOver)?.add(1, 'hour').startOf('hour').valueOf();

/** The day and its hour, which is always three characters long. */
const onWheels = (time: string | null) => time && [time.slice(0, -3), time.slice(-3)];

/** Dates a checkout back. */
export function CashierTimeCell({ value, isRepayment, onChange, onPicker }: CashierTimeCellProps) {
  const { data: handOver } = useLoad(
    isRepayment ? apiService.getRepaymentReplenishTime : apiService.getReplenishTime,
  );
  const earliest = earliestTime(handOver);
  const close = useRef<ClosePicker | null>(null);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') close.current?.();
    });
    return () => subscription.remove();
  }, []);

  // A time that was remembered before the last hand-over.
  const dropSettledTime = useEffectEvent(() => {
    const time = readCashierTime(value);
    if (time !== undefined && earliest !== undefined && time < earliest) onChange(null);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: once the earliest time is known
  useEffect(() => dropSettledTime(), [earliest]);

  const hold = (closePicker: ClosePicker | null) => {
    close.current = closePicker;
    onPicker?.(closePicker);
  };

  const open = () => {
    if (earliest === undefined) Toast.show('请稍后重试');
    else if (earliest > Date.now()) Toast.show('交账一小时内不支持选择时间');
    else {
      showCashDatePicker(onWheels(value), earliest, (choice, wheel) => {
        if (choice) onChange(choice.join(''));
        hold(wheel ? wheel.hide : null);
      });
    }
  };

  return (
    <HeaderCard
      caption={isRepayment ? '还款时间' : '收银时间'}
      value={value ?? '当前时间'}
      valueStyle={styles.value}
      onPress={open}
      corner={
        value ? (
          <DimPressArea accessibilityRole="button" style={styles.reset} onPress={() => onChange(null)}>
            <Text style={styles.resetText}>重置</Text>
          </DimPressArea>
        ) : null
      }
    />
  );
}

const styles = StyleSheet.create({
  value: bs.setFont(29),
  // Reaches beyond its word, so that a wet thumb doesn't open the picker instead.
  reset: { ...bs.setPaddingHorizontal(24), ...bs.setPaddingVertical(18) },
  resetText: { ...bs.setFont(26), fontWeight: '500', color: color.text_green },
});

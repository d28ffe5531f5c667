import { useEffect, useRef } from 'react';
import { AppState } from 'react-native';
import { showPutStorageDatePicker } from '@/common/component/business/datePickers/datePickers';
import { EntryRow } from './EntryRow';

const MONTHS = 3;

interface PutStorageTimeCellProps {
  /** As `TimeHourFormat` writes it; null for now. */
  value: string | null;
  /** Without it the time can't be changed. */
  onChange?: (time: string) => void;
}

/** The day and its full hour, which is always five characters long. */
const onWheels = (time: string | null) => time && [time.slice(0, -5), `${time.slice(-5, -2)}00`];

/** When the goods came in: an hour of the last months. */
export function PutStorageTimeCell({ value, onChange }: PutStorageTimeCellProps) {
  const close = useRef<() => void>(undefined);
  useEffect(() => {
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'background') close.current?.();
    });
    return () => subscription.remove();
  }, []);

  const open = () =>
    showPutStorageDatePicker(
      onWheels(value),
      (choice, wheel) => {
        if (choice) onChange?.(choice.join(''));
        close.current = wheel?.hide;
      },
      MONTHS,
    );
  return <EntryRow label="入库时间" value={value} hint="当前时间" onPress={onChange && open} />;
}

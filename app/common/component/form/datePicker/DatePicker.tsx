import { type ReactNode, useState } from 'react';
import { Keyboard, type StyleProp, type ViewStyle } from 'react-native';
import { PopupContainer } from '@/common/component/popup/PopupContainer';
import { showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { canChoose, dayChoices, hasDay, type TimeRange, timeChoices, twoDigits } from './timeChoices';
import { WheelColumn } from './WheelColumn';
import { Wheels } from './Wheels';

interface TimeWheelsProps {
  mode: DatePickerProps['mode'];
  range: TimeRange;
  start: Date;
  onChange: (time: Date) => void;
}

function TimeWheels({ mode, range, start, onChange }: TimeWheelsProps) {
  const [time, setTime] = useState(start);
  const [days] = useState(() => dayChoices(range));
  const { hours, minutes, chosen } = timeChoices(range, time);

  const change = (wished: Date) => {
    const next = timeChoices(range, wished).chosen.toDate();
    setTime(next);
    onChange(next);
  };

  return (
    <Wheels>
      <WheelColumn
        flex={2}
        labels={days.names}
        index={chosen.startOf('day').diff(days.first, 'day')}
        onChange={(row) =>
          change(days.first.add(row, 'day').hour(chosen.hour()).minute(chosen.minute()).toDate())
        }
      />
      {mode !== 'date' && (
        <>
          <WheelColumn
            labels={hours.map((hour) => `${twoDigits(hour)}时`)}
            index={hours.indexOf(chosen.hour())}
            onChange={(row) => change(chosen.hour(hours[row]).toDate())}
          />
          <WheelColumn
            labels={minutes.map((minute) => `${twoDigits(minute)}分`)}
            index={minutes.indexOf(chosen.minute())}
            onChange={(row) => change(chosen.minute(minutes[row]).toDate())}
          />
        </>
      )}
    </Wheels>
  );
}

export interface DatePickerProps {
  title?: string;
  /** "date" asks for the day alone; its time means nothing. */
  mode?: 'date' | 'datetime';
  /** The time to start with; now, when there is none or its day isn't offered any more. */
  date?: Date;
  minDate: Date;
  /** The moment of the tap, when none is given. */
  maxDate?: Date;
  /** Minutes from one choice to the next. */
  minuteInterval?: number;
  onDateChange: (date: Date) => void;
  /** Called instead of opening when no time lies inside the bounds. */
  onDisabledPress?: () => void;
  style?: StyleProp<ViewStyle>;
  /** What the user taps to choose a time. */
  children: ReactNode;
}

/** Chooses a date, and a time unless only the day counts, on wheels. */
export function DatePicker({
  title,
  mode = 'datetime',
  date,
  minDate,
  maxDate,
  minuteInterval = 1,
  onDateChange,
  onDisabledPress,
  style,
  children,
}: DatePickerProps) {
  const open = () => {
    const now = new Date();
    const range = { earliest: minDate, latest: maxDate ?? now, step: minuteInterval };
    if (!canChoose(range)) {
      onDisabledPress?.();
      return;
    }
    Keyboard.dismiss();
    const start = timeChoices(range, date && hasDay(range, date) ? date : now).chosen.toDate();
    let chosen = start;
    const confirm = () => {
      onDateChange(chosen);
      return true;
    };
    showPopupWithContent(
      <PopupContainer title={title} autoScroll={false} confirm={confirm}>
        <TimeWheels
          mode={mode}
          range={range}
          start={start}
          onChange={(time) => {
            chosen = time;
          }}
        />
      </PopupContainer>,
    );
  };

  return (
    <DimPressArea accessibilityRole="button" style={style} onPress={open}>
      {children}
    </DimPressArea>
  );
}

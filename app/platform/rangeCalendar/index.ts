/*
 * Opens a calendar of the phone for choosing a range of days: the iOS module first, then the
 * Android one, and `draw` when neither has its method. The iOS calendar answers through a callback
 * that leads to `onChosen`. The Android call takes no callback, so there the choice comes back by
 * the event that `eventName` belongs to.
 */
import dayjs from 'dayjs';
import { Platform } from 'react-native';
import { nativeModule } from '../nativeModule';
import type { CalendarRequest, RangeCalendar } from './types';

export type { CalendarRequest, ChosenDays } from './types';

interface RangeTexts {
  startDate: string;
  endDate: string;
}

interface CustomCalendar {
  showCalendar(
    limitMonth: number,
    maxLength: string,
    maxMonth: number | undefined,
    range: RangeTexts | undefined,
    callback: (answer: { startDate?: string | number; endDate?: string | number; cancel?: unknown }) => void,
  ): void;
}

interface AndroidCalendar {
  showDatePicker(
    limitMonth: number,
    maxLength: number,
    options: (Partial<RangeTexts> & { maxDate?: string; eventName?: string }) | undefined,
  ): void;
}

/**
 * The day is taken in the device's time zone, with month and day padded: a moment on 5 March 2024
 * becomes 2024年03月05日.
 */
const dayText = (time: number) => dayjs(time).format('YYYY年MM月DD日');

const rangeTexts = ({ range }: CalendarRequest): RangeTexts | undefined =>
  range && { startDate: dayText(range.start), endDate: dayText(range.end) };

export const rangeCalendar: RangeCalendar = {
  open(request, onChosen) {
    const { limitMonth, maxLength, maxMonth, maxDate, eventName } = request;
    const iosCalendar = Platform.OS === 'ios' ? nativeModule<CustomCalendar>('CustomCalendar') : undefined;
    const androidCalendar = nativeModule<AndroidCalendar>('vrnEnv');
    if (iosCalendar?.showCalendar) {
      const range = rangeTexts(request);
      iosCalendar.showCalendar(limitMonth, String(maxLength), maxMonth, range, (answer) => {
        // The days may come as text or as numbers, and `Number` makes numbers of both. After a
        // cancel `onChosen` isn't called.
        if (!answer.cancel) onChosen([Number(answer.startDate), Number(answer.endDate)]);
      });
    } else if (androidCalendar?.showDatePicker) {
      const options = {
        ...rangeTexts(request),
        ...(maxDate ? { maxDate: String(maxDate) } : undefined),
        ...(eventName ? { eventName } : undefined),
      };
      // Spreading undefined adds no key, so a request without range, `maxDate` and `eventName`
      // leaves an empty object, and the module gets undefined instead of it.
      const hasOptions = Object.keys(options).length > 0;
      androidCalendar.showDatePicker(limitMonth, maxLength, hasOptions ? options : undefined);
    } else rangeCalendar.draw?.(request);
  },
};

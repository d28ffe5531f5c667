import dayjs, { type ConfigType, type Dayjs } from 'dayjs';
import type { WheelChoice, WheelData } from '@/common/component/form/datePicker/showWheelPicker';

/** How a picker writes its days and hours. */
export interface TimeLabels {
  day: string;
  hour: string;
}

export const storageLabels: TimeLabels = { day: 'YYYY年MM月DD日', hour: 'HH:00' };
export const cashLabels: TimeLabels = { day: 'YY年MM月DD日', hour: 'HH时' };

/** The days up to now. The first begins with its hour, today ends with the present one. */
function daysSince(earliest: Dayjs, labels: TimeLabels): WheelData {
  const now = dayjs();
  // So does a time that can't be read.
  if (!earliest.isBefore(now)) return [];
  const midnight = now.startOf('day');
  const hours = Array.from({ length: 24 }, (_, hour) => midnight.hour(hour).format(labels.hour));
  const days: Record<string, string[]>[] = [];
  for (let day = earliest; !day.isAfter(now); day = day.add(1, 'day').startOf('day')) {
    const end = day.isSame(now, 'day') ? now.hour() + 1 : hours.length;
    days.push({ [day.format(labels.day)]: hours.slice(day.hour(), end) });
  }
  return days;
}

/** The days of the last months, each from its first hour. */
export const createMonthRangeData = (months = 2): WheelData =>
  daysSince(dayjs().subtract(months, 'month').startOf('day'), storageLabels);

/** The hours from `minTime` on. There are none when it lies ahead. */
export const createDataWithLimit = (minTime: ConfigType): WheelData => daysSince(dayjs(minTime), cashLabels);

export const presentTime = (labels: TimeLabels): WheelChoice => {
  const now = dayjs();
  return [now.format(labels.day), now.format(labels.hour)];
};

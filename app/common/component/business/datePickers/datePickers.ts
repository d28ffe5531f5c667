import type { ConfigType } from 'dayjs';
import {
  showWheelPicker,
  type WheelChoice,
  type WheelData,
  type WheelPicker,
} from '@/common/component/form/datePicker/showWheelPicker';
import {
  cashLabels,
  createDataWithLimit,
  createMonthRangeData,
  presentTime,
  storageLabels,
  type TimeLabels,
} from './timeWheels';

export { createDataWithLimit, createMonthRangeData };

/**
 * Told three things: right after opening '' and the open wheel, which a screen that is left hides; on 确定 the labels
 * of the chosen day and hour; and nothing at all when the wheel goes without a choice.
 */
export type TimeCallback = (choice?: WheelChoice | '', wheel?: WheelPicker) => void;

/** The labels that were chosen before. Anything else starts with the present hour. */
export type ChosenTime = readonly string[] | string | null;

/** Gets the way to close the wheel, for an app that goes to the background. */
export type RegisterClose = (close: () => void) => void;

function open(
  data: WheelData,
  labels: TimeLabels,
  value: ChosenTime | undefined,
  callback: TimeCallback,
  registerClose?: RegisterClose,
): void {
  const wheel = showWheelPicker({
    title: '时间选择',
    data,
    selected: Array.isArray(value) ? value : presentTime(labels),
    onConfirm: callback,
    onCancel: callback,
  });
  callback('', wheel);
  registerClose?.(wheel.hide);
}

/** Chooses an hour of the last months, for goods that were stored earlier. */
export function showPutStorageDatePicker(
  value: ChosenTime | undefined,
  callback: TimeCallback,
  months?: number,
  registerClose?: RegisterClose,
): void {
  open(createMonthRangeData(months), storageLabels, value, callback, registerClose);
}

/** Chooses an hour between `minTime` and now, for a payment that was taken earlier. */
export function showCashDatePicker(
  value: ChosenTime | undefined,
  minTime: ConfigType,
  callback: TimeCallback,
  registerClose?: RegisterClose,
): void {
  open(createDataWithLimit(minTime), cashLabels, value, callback, registerClose);
}

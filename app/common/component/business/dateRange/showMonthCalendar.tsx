/*
 * Shows a month calendar in a sheet for a range request and sends the confirmed days back as a
 * device event. Importing the module is what installs it, through the assignment to
 * `rangeCalendar.draw`.
 */
import { StyleSheet } from 'react-native';
import { createSingleLayer } from '@/common/component/layers/createSingleLayer';
import { MaskPressArea } from '@/common/component/press/MaskPressArea';
import { color } from '@/common/style/color';
import { deviceEvents } from '@/platform/deviceEvents';
import { type CalendarRequest, type ChosenDays, rangeCalendar } from '@/platform/rangeCalendar';
import { MonthCalendar } from './MonthCalendar';

/** A layer of its own: the field that asks may stand in a popup, which the next popup would close. */
const layer = createSingleLayer('sheet');

function showMonthCalendar(request: CalendarRequest): void {
  // For the `eventName` `Order` the event is `datepickerOrder`. The two days go as JSON text,
  // which `readChosenDays` can parse.
  const answer = (days: ChosenDays) =>
    deviceEvents.emit(`datepicker${request.eventName}`, JSON.stringify(days));
  layer.show(
    <MaskPressArea style={styles.mask} onPress={layer.hide}>
      <MonthCalendar request={request} closer={layer.closer} onConfirm={answer} />
    </MaskPressArea>,
  );
}

rangeCalendar.draw = showMonthCalendar;

const styles = StyleSheet.create({
  mask: { ...StyleSheet.absoluteFill, backgroundColor: color.background_modal, overflow: 'hidden' },
});

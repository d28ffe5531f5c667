/*
 * Plays the range field and its calendar together, from the tap on the field to `onSelectDate`, at
 * noon on 15 May 2024. The LayerHost is rendered beside the field because the calendar appears
 * there. The last test goes round the calendar and sends its answers as device events, the field's
 * other source of days.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { deviceEvents } from '@/platform/deviceEvents';
import { rangeCalendar } from '@/platform/rangeCalendar';
import { DateRangeSelect, type DateRangeSelectProps } from './DateRangeSelect';

/**
 * Date counts months from 0, so 4 is May.
 */
const NOON = new Date(2024, 4, 15, 12);
/**
 * Takes months as people count them: day(5, 16) is the first moment of 16 May in local time.
 */
const day = (month: number, date: number) => new Date(2024, month - 1, date).getTime();
const onSelectDate = jest.fn();

beforeEach(() => {
  onSelectDate.mockClear();
  jest.useFakeTimers({ now: NOON });
});
afterEach(() => jest.useRealTimers());

const show = (props: DateRangeSelectProps = {}) =>
  render(
    <>
      <DateRangeSelect onSelectDate={onSelectDate} {...props} />
      <LayerHost />
    </>,
  );

/**
 * Days, arrows and the clearing icon are all found by their labels, so one list can change the
 * month between two days.
 */
const choose = (...labels: string[]) => {
  for (const label of labels) fireEvent.press(screen.getByLabelText(label));
};
const confirm = () => act(async () => fireEvent.press(screen.getByText('确定')));

test('a range goes from the first moment of its first day to the end of its last', async () => {
  show();
  fireEvent.press(screen.getByText('选择时间范围'));
  // The later day is tapped first and the range still comes out in order: 2 days of April and 15
  // of May make 17.
  choose('2024-05-15', '上个月', '2024-04-29');
  expect(screen.getByText('2024-04-29 至 2024-05-15，共17天')).toBeTruthy();
  await confirm();
  // The end is the first moment after the range, so 15 May as the last day gives 16 May.
  expect(onSelectDate).toHaveBeenCalledWith(day(4, 29), day(5, 16));
  expect(screen.getByText('2024-04-29 至 2024-05-15')).toBeTruthy();
});

test('one day is a range, and a range can be cleared', async () => {
  // The given end is exclusive as well: one millisecond before 2 May is still 1 May, and the field
  // shows a single day.
  show({ startDate: day(5, 1), endDate: day(5, 2), cleanTime: true });
  expect(screen.getByText('2024-05-01 至 2024-05-01')).toBeTruthy();
  choose('清除时间');
  expect(onSelectDate).toHaveBeenLastCalledWith(0, 0);
  // The second tap on the icon.
  const opened = jest.spyOn(rangeCalendar, 'open');
  // The clock hasn't moved since the range was cleared, so this tap counts as the second one on
  // the icon and opens nothing.
  fireEvent.press(screen.getByText('选择时间范围'));
  expect(opened).not.toHaveBeenCalled();
  jest.advanceTimersByTime(400);
  fireEvent.press(screen.getByText('选择时间范围'));
  choose('2024-05-03');
  await confirm();
  expect(onSelectDate).toHaveBeenLastCalledWith(day(5, 3), day(5, 4));
});

// Each row has the outermost day on offer and its neighbour beyond. One month back from 15 May
// begins on 15 April, so there the refused day is the earlier one.
test.each([
  ['today', {}, '2024-05-15', '2024-05-16'],
  ['the latest date', { maxDate: () => day(5, 10) }, '2024-05-10', '2024-05-11'],
  ['the first of the months back', { limitMonth: 1 }, '2024-04-15', '2024-04-14'],
])('days are offered up to %s', (_name, props, offered, refused) => {
  show(props);
  fireEvent.press(screen.getByText('选择时间范围'));
  if (offered.startsWith('2024-04')) choose('上个月');
  const isOff = (label: string) => screen.getByLabelText(label).props.accessibilityState.disabled;
  expect([isOff(offered), isOff(refused)]).toEqual([false, true]);
});

test('delivery days reach to the end of the next month, and a range no further than allowed', async () => {
  show({ maxDate: () => day(7, 1) - 1, maxMonth: 1, maxLength: 7 });
  fireEvent.press(screen.getByText('选择时间范围'));
  // 20 to 30 June would be 11 days where 7 are allowed, so the second day isn't taken. 26 June
  // then makes exactly 7.
  choose('下个月', '2024-06-20', '2024-06-30');
  expect(screen.getByText('2024-06-20 至 2024-06-20，共1天')).toBeTruthy();
  choose('2024-06-26');
  await confirm();
  expect(onSelectDate).toHaveBeenCalledWith(day(6, 20), day(6, 27));
});

test('only fields of the name take an answer, and a reversed range is refused', () => {
  show({ eventName: 'orders' });
  const answer = (name: string, days: unknown[]) =>
    act(() => deviceEvents.emit(`datepicker${name}`, JSON.stringify(days)));
  // None of these three gets through: another field's name, a first day after the last, and one
  // day where two are needed.
  answer('', [day(5, 1), day(5, 2)]);
  answer('orders', [day(5, 9), day(5, 2)]);
  answer('orders', [day(5, 1)]);
  expect(onSelectDate).not.toHaveBeenCalled();
  // A day may also come as a string of digits. The last day, 2 May, again ends at the midnight
  // after it.
  answer('orders', [String(day(5, 1)), day(5, 2)]);
  expect(onSelectDate).toHaveBeenCalledWith(day(5, 1), day(5, 3));
});

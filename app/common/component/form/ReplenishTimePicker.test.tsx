/*
 * Checks the time picker from its arithmetic up to the drawn row. The first tests call
 * `earliestTime`, `dayChoices` and `timeChoices` directly; the later ones render a picker next to
 * a `LayerHost`, where the popup appears, and press through it. The clock is fixed, since the
 * offered times depend on the current one, and the backend's answer is mocked.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { Text } from 'react-native';
import { apiService } from '@/core/api/apiService';
import { LayerHost } from '../layers/LayerHost';
import { releasePopup } from '../popup/popupLayer';
import { DatePicker } from './datePicker/DatePicker';
import { dayChoices, timeChoices } from './datePicker/timeChoices';
import { earliestTime, ReplenishTimePicker } from './ReplenishTimePicker';

const day = '2027-03-05';
const at = (time: string) => dayjs(`${day} ${time}`).toDate();

// The expected results hang on this moment: 11:40 is the last ten-minute step before it, and 12:00
// is still to come.
beforeEach(() => jest.useFakeTimers({ now: at('11:47:20') }));
afterEach(() => {
  act(releasePopup);
  jest.useRealTimers();
});

// The closed minute itself is excluded, then the next one is rounded up to a step. 10:23:45 gives
// 10:24 and so 10:30; 10:29:30 gives 10:30, which already is a step; 10:55:10 gives 10:56 and
// rolls over to 11:00. The last row rolls over to midnight of the next day.
test.each([
  ['10:23:45', '10:30'],
  ['10:55:10', '11:00'],
  ['10:29:30', '10:30'],
  ['23:59:00', '24:00'],
])('closed until %s: entries from %s on', (closed, earliest) => {
  // The backend's time may come as a number or as a string of digits; both must give the same
  // result.
  const time = at(closed).getTime();
  expect([earliestTime(time), earliestTime(String(time))]).toEqual([at(earliest), at(earliest)]);
});

test('the wheels offer only times inside the bounds', () => {
  // The range runs over midnight, from 22:30 on the 4th to 01:25 on the 5th, so each day is cut at
  // one end only.
  const range = { earliest: dayjs(at('22:30')).subtract(1, 'day').toDate(), latest: at('01:25'), step: 10 };
  const offered = (wished: Date) => {
    const { hours, minutes, chosen } = timeChoices(range, wished);
    return [hours, minutes, chosen.format('DD HH:mm')];
  };
  expect(dayChoices(range).names).toEqual(['2027年03月04日', '2027年03月05日']);
  // 01:59 lies behind the end and falls back to 01:20, the last step not after 01:25.
  expect(offered(at('01:59'))).toEqual([[0, 1], [0, 10, 20], '05 01:20']);
  // 22:10 lies before the start and is raised to 22:30; the minutes of that hour begin at 30.
  expect(offered(dayjs(at('22:10')).subtract(1, 'day').toDate())).toEqual([
    [22, 23],
    [30, 40, 50],
    '04 22:30',
  ]);
});

// The date is three months old while the bounds reach one month either way. Confirming without
// turning a wheel shows where the picker opened.
test('a date that is no longer offered opens on today, not on the oldest day', async () => {
  const onDateChange = jest.fn();
  const monthsFromNow = (months: number) => dayjs().add(months, 'month').toDate();
  render(
    <>
      <DatePicker
        mode="date"
        date={monthsFromNow(-3)}
        minDate={monthsFromNow(-1)}
        maxDate={monthsFromNow(1)}
        onDateChange={onDateChange}
      >
        <Text>送达日期</Text>
      </DatePicker>
      <LayerHost />
    </>,
  );
  fireEvent.press(screen.getByText('送达日期'));
  await act(async () => fireEvent.press(screen.getByText('确定')));
  expect(dayjs(onDateChange.mock.calls[0][0]).format('YYYY-MM-DD')).toBe(day);
});

/**
 * Renders the picker with a request that stays open until `answer` is called, so that the time
 * before the answer can be checked too. Returns the mock that hears of the chosen times.
 */
async function show(closed: string) {
  const onValueChange = jest.fn();
  let answer: () => void = () => {};
  const request = jest.spyOn(apiService, 'getRepaymentReplenishTime').mockReturnValue(
    new Promise((resolve) => {
      answer = () => resolve({ code: 200, data: at(closed).getTime() });
    }),
  );
  render(
    <>
      <ReplenishTimePicker cellTitle="收筐时间" onValueChange={onValueChange} />
      <LayerHost />
    </>,
  );
  // The row isn't drawn at all until the earliest time is known.
  expect(screen.queryByText('当前时间')).toBeNull();
  await act(async () => answer());
  request.mockRestore();
  return onValueChange;
}

test('a chosen time is told in milliseconds, a cleared one as nothing', async () => {
  const onValueChange = await show('09:05:00');
  fireEvent.press(screen.getByText('当前时间'));
  await act(async () => jest.advanceTimersByTime(300));
  fireEvent.press(screen.getByText('确定'));
  // Closed until 09:05 means open from 09:10, so the current 11:47:20 is only rounded down to its
  // step.
  expect(onValueChange).toHaveBeenLastCalledWith(at('11:40').getTime());
  expect(screen.getByText('2027年03月05日11:40')).toBeTruthy();
  fireEvent.press(screen.getByLabelText('清空'));
  expect(onValueChange).toHaveBeenLastCalledWith(null);
  expect(screen.getByText('当前时间')).toBeTruthy();
});

test('a time can be chosen once the earliest has come, though it was refused at first', async () => {
  const request = jest.spyOn(apiService, 'getRepaymentReplenishTime');
  // The first answer meets the request made on mounting, the second the one that the press on the
  // refused row sends.
  request.mockResolvedValueOnce({ code: 500, msg: '系统繁忙' });
  request.mockResolvedValue({ code: 200, data: at('09:05').getTime() });
  render(
    <>
      <ReplenishTimePicker />
      <LayerHost />
    </>,
  );
  await act(async () => {});
  await act(async () => fireEvent.press(screen.getByText('当前时间')));
  expect(screen.getByText('请稍后重试')).toBeTruthy();
  await act(async () => jest.advanceTimersByTime(3000));
  fireEvent.press(screen.getByText('当前时间'));
  expect(screen.getByText('确定')).toBeTruthy();
  request.mockRestore();
});

test('right after a hand-over there is nothing to choose', async () => {
  // Closed until 11:55 makes 12:00 the earliest time, which is later than now. The press then
  // explains this in a toast and opens no popup.
  await show('11:55:00');
  fireEvent.press(screen.getByText('当前时间'));
  expect(screen.getByText('交账一小时内不支持选择时间')).toBeTruthy();
  expect(screen.queryByText('确定')).toBeNull();
});

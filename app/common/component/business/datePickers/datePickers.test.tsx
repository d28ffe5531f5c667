/*
 * Sets the clock and checks the hour wheels twice: as plain data, and as an open sheet in a
 * LayerHost. `open` shows a picker, checks the first call of its callback, which brings the handle
 * of the wheel, and then forgets that call. What the tests see afterwards is just how the wheel
 * ended: a pair of labels on 确定, or a call without arguments.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { LayerHost } from '@/common/component/layers/LayerHost';
import {
  createDataWithLimit,
  createMonthRangeData,
  showCashDatePicker,
  showPutStorageDatePicker,
} from './datePickers';

/**
 * The pickers read the present from dayjs, so their labels and last hours follow this time. Timers
 * stand still, too, until a test advances them.
 */
const setNow = (time: string) => jest.useFakeTimers({ now: dayjs(time).toDate() });

afterEach(() => jest.useRealTimers());

// Only the first and the last hour of each day are compared. At 01:10 with a start at 22:00 the
// evening before, the first day has 22 to 23 and today 00 to 01: the hour of the start and the
// present one both count. A start that lies ahead or can't be read gives no days at all.
test.each<[now: string, earliest: string, days: Record<string, string>]>([
  ['2027-05-06 16:30', '2027-05-06 14:00', { '27年05月06日': '14时 16时' }],
  ['2027-05-06 01:10', '2027-05-05 22:00', { '27年05月05日': '22时 23时', '27年05月06日': '00时 01时' }],
  ['2027-05-06 00:00', '2027-05-05 23:00', { '27年05月05日': '23时 23时', '27年05月06日': '00时 00时' }],
  [
    '2027-03-01 08:00',
    '2027-02-27 09:00',
    { '27年02月27日': '09时 23时', '27年02月28日': '00时 23时', '27年03月01日': '00时 08时' },
  ],
  ['2027-05-06 16:30', '2027-05-06 17:00', {}],
  ['2027-05-06 16:30', 'no time', {}],
])('at %s, hours from %s on', (now, earliest, days) => {
  setNow(now);
  const offered = createDataWithLimit(earliest).flatMap((day) =>
    Object.entries(day).map(([label, hours]) => [label, `${hours[0]} ${hours.at(-1)}`]),
  );
  expect(Object.fromEntries(offered)).toEqual(days);
});

test('goods may have been stored at any hour of the last months, up to now', () => {
  setNow('2027-05-06 10:25');
  const days = createMonthRangeData(3);
  // Three months before 6 May is 6 February: 23 days of February, 31 of March, 30 of April and 6
  // of May make 90.
  expect(days).toHaveLength(90);
  expect(Object.entries(days[0])).toEqual([['2027年02月06日', expect.arrayContaining(['00:00', '23:00'])]]);
  // At 10:25 the hour that has begun is still on offer, the next one isn't.
  expect(days.at(-1)?.['2027年05月06日'].at(-1)).toBe('10:00');
});

/**
 * The earliest time is fixed at 09:00 on 4 May, so a cash wheel opened on 6 May has three days.
 */
async function open(show: typeof showCashDatePicker, value: string[] | string | null) {
  const callback = jest.fn();
  const registerClose = jest.fn();
  render(<LayerHost />);
  act(() => show(value, dayjs('2027-05-04 09:00').valueOf(), callback, registerClose));
  await act(async () => jest.advanceTimersByTime(300));
  expect(callback.mock.calls).toEqual([['', { hide: expect.any(Function) }]]);
  const [[, wheel]] = callback.mock.calls;
  callback.mockClear();
  return { callback, wheel, close: registerClose.mock.calls[0][0] as () => void };
}

// Without a usable pair the wheel starts at the present hour. 07时 on 4 May lies before the
// earliest time, so that day's first hour, 09时, is taken instead.
test.each([
  ['nothing chosen yet', null, ['27年05月06日', '16时']],
  ['a text that is no pair', '27年05月05日13时', ['27年05月06日', '16时']],
  ['an earlier choice', ['27年05月05日', '13时'], ['27年05月05日', '13时']],
  ['an hour that is no longer offered', ['27年05月04日', '07时'], ['27年05月04日', '09时']],
])('确定 with %s', async (_name, value, chosen) => {
  setNow('2027-05-06 16:30');
  const { callback } = await open(showCashDatePicker, value);
  await act(async () => fireEvent.press(screen.getByText('确定')));
  await act(async () => jest.advanceTimersByTime(300));
  expect(callback.mock.calls).toEqual([[chosen]]);
  expect(screen.queryByText('时间选择')).toBeNull();
});

// 5 May has 22时, but 6 May ends with the present hour, so the choice drops to 10时.
test('another day keeps the hour if it has it', async () => {
  setNow('2027-05-06 10:30');
  const { callback } = await open(showCashDatePicker, ['27年05月05日', '22时']);
  const [days] = screen.getAllByTestId('wheel');
  // Offsets count in rows of this height: two rows down from 4 May is 6 May.
  const rowHeight = days.props.snapToInterval;
  fireEvent.scroll(days, { nativeEvent: { contentOffset: { y: 2 * rowHeight } } });
  await act(async () => fireEvent.press(screen.getByText('确定')));
  expect(callback).toHaveBeenLastCalledWith(['27年05月06日', '10时']);
});

test.each(['取消', 'its handle', 'its close function'])('%s ends it without a choice', async (way) => {
  setNow('2027-05-06 16:30');
  // The storage picker takes no earliest time and wants the months before the close function, so
  // the arguments are put in its order.
  const { callback, wheel, close } = await open(
    (value, _earliest, ...rest) => showPutStorageDatePicker(value, rest[0], 3, rest[1]),
    null,
  );
  act(() => {
    if (way === '取消') fireEvent.press(screen.getByText('取消'));
    else if (way === 'its handle') wheel.hide();
    else close();
  });
  await act(async () => jest.advanceTimersByTime(300));
  // One call without arguments, whichever way the wheel went.
  expect(callback.mock.calls).toEqual([[]]);
  expect(screen.queryByText('时间选择')).toBeNull();
});

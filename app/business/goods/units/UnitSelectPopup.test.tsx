/*
 * Opens the popup in a LayerHost, as showPopupWithContent does for callers, and checks the marked
 * row, the option handed back and the text for an empty list.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { LayerHost } from '@/common/component/layers/LayerHost';
import { checkAndHiddenPopup, showPopupWithContent } from '@/common/component/popup/showPopupWithContent';
import { UnitSelectPopup } from './UnitSelectPopup';

const units = [
  { unitKey: '', unitName: '默认' },
  { unitKey: 'U1', unitName: '件', unitType: 1 },
  { unitKey: 'U2', unitName: '箱', unitType: 1 },
];
const onClick = jest.fn();

/**
 * The fake clock moves on by 400 ms after opening, so the fake timers from beforeEach must already
 * be in place.
 */
function open(data: typeof units, value?: { unitKey?: string }): void {
  render(<LayerHost />);
  act(() =>
    showPopupWithContent(<UnitSelectPopup title="计数单位" data={data} value={value} onClick={onClick} />),
  );
  act(() => jest.advanceTimersByTime(400));
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
// The popup is closed before real timers return, so timers started by closing are still fake. void
// keeps act from getting a return value.
afterEach(() => {
  act(() => void checkAndHiddenPopup());
  jest.useRealTimers();
});

// A value without a key marks no row, just like no value at all; a key that an option carries
// marks that one.
test.each([
  [{ unitKey: 'U2' }, 1],
  [{ unitKey: '' }, 1],
  [{}, 0],
  [undefined, 0],
])('of %j marks %i rows', (value, count) => {
  open(units, value);
  expect(screen.queryAllByRole('radio', { checked: true })).toHaveLength(count);
});

test('hands back the whole option, and closes', () => {
  open(units);
  fireEvent.press(screen.getByText('箱'));
  expect(onClick.mock.calls).toEqual([[units[2]]]);
  expect(screen.queryByText('计数单位')).toBeNull();
});

test('says when there is nothing to choose', () => {
  open([]);
  expect(screen.getByText('暂无数据')).toBeTruthy();
});

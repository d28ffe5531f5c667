/*
 * Tests the scale bar by itself, with the native scale module spied on. Readings are emitted as
 * device events, the way the bar receives them, and a listener on the goods input event records
 * what the bar sends on. Connection answers come from a mock, so a test can lose the scale and
 * find it again by moving the fake clock.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { httpRequest } from '@/core/http/httpRequest';
import { deviceEvents } from '@/platform/deviceEvents';
import { ScaleModule } from '@/platform/scale';
import type { GoodsEditItemModel } from '../cart/state';
import { goodsInputEditViewValueChangeNoteKey } from './goodsInputEvents';
import { ScaleReader } from './ScaleReader';

const entered = jest.fn();
const status = jest.fn();
const receive = jest.spyOn(ScaleModule, 'updateReceiveData');
const isConnected = jest.spyOn(ScaleModule, 'getConnectStatus');
const toast = jest.spyOn(Toast, 'show').mockImplementation();
const report = jest.spyOn(httpRequest, 'sassPostWithoutChange').mockResolvedValue({ code: 200, data: null });
// Registered once for all tests here; the calls are cleared before each one.
deviceEvents.addListener(goodsInputEditViewValueChangeNoteKey, entered);

beforeEach(() => {
  jest.useFakeTimers();
  // Clears the recorded calls only. The implementations given to the spies above stay in force.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

async function openBar(cell: Partial<GoodsEditItemModel>, connected = true) {
  isConnected.mockResolvedValue(connected);
  const item = { key: 'grossWeight', value: 0, unit: '公斤', ...cell };
  const bar = render(<ScaleReader currentInputItem={item} onScaleStatusChange={status} />);
  // Lets the promise with the connection state settle; until then the bar draws nothing.
  await act(async () => {});
  return bar;
}
const weigh = (reading: string) => act(() => deviceEvents.emit('onScaleValueNotify', reading));

// One 公斤 is two 斤, so 1.25 kg gives 2.5 and 3 sj gives 1.5. The 0.015 row checks the rounding to
// two places, and 7 lb passes into 斤 unchanged.
it.each([
  ['1.25 kg', '斤', 2.5],
  ['3 sj', '公斤', 1.5],
  ['1.25 KG', '公斤', 1.25],
  ['0.015 kg', '公斤', 0.02],
  ['7 lb', '斤', 7],
  // Without a unit it is no reading.
  ['7', '斤', undefined],
  ['', '斤', undefined],
])('a scale at "%s" fills a cell in %s with %p', async (reading, unit, value) => {
  await openBar({ unit });
  weigh(reading);
  fireEvent.press(screen.getByText('读磅'));
  expect(entered.mock.calls).toEqual(value === undefined ? [] : [[{ value }]]);
  // The press is reported even when no value comes of it.
  expect(report).toHaveBeenCalledTimes(1);
});

it('shows a weight below 0 and never copies it', async () => {
  await openBar({});
  weigh('-0.4 kg');
  expect(screen.getByText('-0.4')).toBeTruthy();
  fireEvent.press(screen.getByText('读磅'));
  expect(toast).toHaveBeenCalledWith('不可小于0');
  expect(entered).not.toHaveBeenCalled();
});

it('asks for readings while it is open, and frees the keys when it closes', async () => {
  const bar = await openBar({});
  expect(status.mock.calls).toEqual([[true]]);
  bar.unmount();
  // 1 turns the readings on at mount and 0 turns them off at unmount.
  expect(receive.mock.calls).toEqual([[1], [0]]);
  expect(status.mock.calls).toEqual([[true], [false]]);
});

it('knows no weight any more once the scale is lost, nor the old one when it is back', async () => {
  await openBar({});
  weigh('12.5 kg');
  // Sets the next connection answer, then lets one second pass so that the bar notices it.
  const wait = (connected: boolean) => {
    isConnected.mockResolvedValue(connected);
    return act(() => jest.advanceTimersByTimeAsync(1000));
  };
  await wait(false);
  expect(screen.queryByText('12.5')).toBeNull();
  expect(status).toHaveBeenLastCalledWith(false);
  await wait(true);
  expect(status).toHaveBeenLastCalledWith(true);
  // The scale is back but has sent nothing yet, so the 12.5 from before must not be entered.
  fireEvent.press(screen.getByText('读磅'));
  expect(entered).not.toHaveBeenCalled();
  weigh('3 kg');
  fireEvent.press(screen.getByText('读磅'));
  expect(entered.mock.calls).toEqual([[{ value: 3 }]]);
});

// Both bars use the same native module. The upper one must not leave the readings turned off for
// the lower one when it goes, hence the last call has to be 1.
it('goes on with the page below when the one above it closes', async () => {
  await openBar({});
  const above = await openBar({});
  above.unmount();
  expect(receive).toHaveBeenLastCalledWith(1);
});

it('tells where to connect a scale', async () => {
  await openBar({}, false);
  expect(screen.getByText('请到设置中连接蓝牙秤')).toBeTruthy();
  expect(screen.queryByText('读磅')).toBeNull();
});

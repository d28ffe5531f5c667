/*
 * Checks how `findNativeDevices` gathers devices from a listing, from discovery events and from
 * the saved device, and when it falls silent. Fake timers stand in for the 20 seconds of a scan.
 */
import { Platform } from 'react-native';
import { deviceEvents } from './deviceEvents';
import { findNativeDevices } from './findNativeDevices';

const known = { id: 'A1', name: 'ZZB-30', bondState: 12 };
const saved = { id: 'B2', name: 'ZZB-60' };

function look(answer: unknown, savedDevice = saved) {
  const source = {
    list: jest.fn(async () => answer),
    startDiscovery: jest.fn(),
    stopDiscovery: jest.fn(),
    emitterName: 'NoEmitter',
    event: 'onDeviceDiscovery' as const,
  };
  const onDevices = jest.fn();
  const stop = findNativeDevices(source)(onDevices, savedDevice);
  return { source, onDevices, stop };
}

/**
 * Moves no time, but lets the promises of the listing and the queued saved device come through.
 */
const settle = () => jest.advanceTimersByTimeAsync(0);

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

// Entries that are null or lack an id are dropped. The saved device is reported only when no
// usable one is listed.
test.each([
  ['its devices', JSON.stringify([known, null, { name: 'without an id' }]), [known]],
  ['nothing', '', [saved]],
  ['an empty list', '[]', [saved]],
])('Android answers with %s', async (_, answer, listed) => {
  const { onDevices, source } = look(answer);
  await settle();
  expect(onDevices.mock.calls).toEqual([[listed]]);
  expect(source.startDiscovery).not.toHaveBeenCalled();
});

test('iOS looks around for 20 seconds, beside the saved device', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  jest.spyOn(console, 'warn').mockImplementation();
  const { onDevices, source } = look(null);
  await settle();
  expect(onDevices).toHaveBeenLastCalledWith([saved]);
  deviceEvents.emit('onDeviceDiscovery', JSON.stringify(known));
  deviceEvents.emit('onDeviceDiscovery', JSON.stringify(saved));
  deviceEvents.emit('onDeviceDiscovery', 'no JSON {');
  // The saved device made the first call and the known one the second. A repeated id and a text
  // that is no JSON add nothing, so they cause no call.
  expect(onDevices).toHaveBeenCalledTimes(2);
  expect(onDevices).toHaveBeenLastCalledWith([saved, known]);
  await jest.advanceTimersByTimeAsync(20_000);
  deviceEvents.emit('onDeviceDiscovery', JSON.stringify({ id: 'C3' }));
  expect(source.stopDiscovery).toHaveBeenCalledTimes(1);
  expect(onDevices).toHaveBeenCalledTimes(2);
});

test('nobody hears of devices after he has stopped', async () => {
  jest.replaceProperty(Platform, 'OS', 'ios');
  const { onDevices, source, stop } = look(JSON.stringify([known]));
  stop();
  // The listing still answers after the stop, but is ignored. Stopping also clears the timer, or
  // the discovery would be stopped a second time here.
  await jest.advanceTimersByTimeAsync(20_000);
  expect(onDevices).not.toHaveBeenCalled();
  expect(source.stopDiscovery).toHaveBeenCalledTimes(1);
});

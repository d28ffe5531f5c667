import { Platform } from 'react-native';
import type { BluetoothDevice, FindDevices } from './bluetooth';
import { askNative } from './nativeModule';
import { type NativeEvent, onNativeEvent } from './onNativeEvent';

/** What a native module offers to find its devices. */
export interface DeviceSource {
  /** Answers with a list as JSON text, or with nothing. */
  list?: () => unknown;
  startDiscovery?: () => unknown;
  stopDiscovery?: () => unknown;
  /** Where a discovery reports each device, as JSON text. */
  emitterName: string;
  event: NativeEvent;
}

const SCAN_TIME = 20_000;

function readDevices(text: unknown): BluetoothDevice[] {
  if (typeof text !== 'string' || !text) return [];
  try {
    const read: unknown = JSON.parse(text);
    const devices: (Partial<BluetoothDevice> | null)[] = Array.isArray(read)
      ? read
      : [read as BluetoothDevice];
    return devices.filter((device): device is BluetoothDevice => Boolean(device?.id));
  } catch (error) {
    console.warn('Devices were reported that are no JSON', error);
    return [];
  }
}

const listDevices = async ({ list }: DeviceSource): Promise<BluetoothDevice[]> =>
  readDevices(await askNative('The devices were not listed', () => list?.()));

/**
 * Android lists the devices that it knows. iOS looks around for a while, and a device that is connected already stays
 * silent there.
 */
export const findNativeDevices =
  (source: DeviceSource): FindDevices =>
  (onDevices, saved) => {
    const found = new Map<string, BluetoothDevice>();
    let isStopped = false;
    const add = (devices: readonly BluetoothDevice[]) => {
      const unknown = devices.filter(({ id }) => !found.has(id));
      if (isStopped || !unknown.length) return;
      for (const device of unknown) found.set(device.id, device);
      onDevices([...found.values()]);
    };
    const addListed = async () => add(await listDevices(source));

    if (Platform.OS !== 'ios') {
      void listDevices(source).then((devices) => add(devices.length || !saved ? devices : [saved]));
      return () => {
        isStopped = true;
      };
    }

    const stopListening = onNativeEvent(source.emitterName, source.event, (text) => add(readDevices(text)));
    const stopScan = () => {
      clearTimeout(ending);
      stopListening();
      source.stopDiscovery?.();
    };
    const ending = setTimeout(() => {
      stopScan();
      if (!found.size) void addListed();
    }, SCAN_TIME);
    if (saved) queueMicrotask(() => add([saved]));
    void addListed();
    source.startDiscovery?.();
    return () => {
      isStopped = true;
      stopScan();
    };
  };

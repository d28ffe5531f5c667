import type { BluetoothDevice, FindDevices } from './bluetooth';

export interface DeviceBesidePhone<State> {
  /** What the page around the phone tells about it. */
  readState(): Partial<State>;
  isOn(): boolean;
  isConnected(): boolean;
  connect(id: string): void;
  disconnect(): void;
  findDevices: FindDevices;
  /** Hears of every change that the page around the phone makes; returns the way to stop. */
  onChange(listener: () => void): () => void;
}

/**
 * A Bluetooth device for browsers. It stands on the page around the phone, which switches it on and off and keeps that
 * in the entry `key`; the app has an entry of its own for the connection, which ends when the device is switched off.
 */
export function standBesidePhone<State extends { isOn: boolean }>(
  key: string,
  device: BluetoothDevice,
  isOnAtFirst: boolean,
): DeviceBesidePhone<State> {
  const connectionKey = `${key}Connection`;

  const readState = (): Partial<State> => {
    try {
      return JSON.parse(localStorage.getItem(key) ?? '{}') ?? {};
    } catch {
      return {};
    }
  };
  const isOn = () => readState().isOn ?? isOnAtFirst;

  const onChange = (listener: () => void) => {
    const hear = (event: StorageEvent) => {
      if (event.key === key) listener();
    };
    window.addEventListener('storage', hear);
    return () => window.removeEventListener('storage', hear);
  };

  return {
    readState,
    isOn,
    isConnected: () => isOn() && localStorage.getItem(connectionKey) === device.id,
    connect(id) {
      if (isOn() && id === device.id) localStorage.setItem(connectionKey, id);
    },
    disconnect: () => localStorage.removeItem(connectionKey),
    findDevices(onDevices) {
      const report = () => onDevices(isOn() ? [device] : []);
      const first = setTimeout(report);
      const stop = onChange(report);
      return () => {
        clearTimeout(first);
        stop();
      };
    },
    onChange,
  };
}

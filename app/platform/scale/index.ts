/*
 * Drives a Bluetooth scale through the phone's native module. Commands go out without an answer,
 * so the connection has to be asked for with `getConnectStatus`. Found devices and readings come
 * as events of one emitter. Without the module the commands do nothing.
 */
import { findNativeDevices } from '../findNativeDevices';
import { askNative, nativeModule } from '../nativeModule';
import { onNativeEvent } from '../onNativeEvent';
import type { Scale } from './types';

export type { Scale } from './types';

interface NativeScale {
  connect(id: string): unknown;
  disconnect(): unknown;
  getConnectStatus(): Promise<unknown>;
  getScaleDevice(): Promise<unknown>;
  startDiscovery(): unknown;
  stopDiscovery(): unknown;
  updateReceiveData(flag: 0 | 1): unknown;
}

/**
 * Merges the scale's two event names into the shared `DeviceEvents` interface.
 */
declare module '../deviceEvents' {
  interface DeviceEvents {
    onScaleDeviceDiscovery: unknown;
    onScaleValueNotify: unknown;
  }
}

const EMITTER = 'ScaleMessageEmitter';
const native = nativeModule<NativeScale>('ScaleModule');

export const ScaleModule: Scale = {
  connect(id) {
    native?.connect?.(id);
  },

  disconnect() {
    native?.disconnect?.();
  },

  findDevices: findNativeDevices({
    // Wrapped in functions, so that the module is called when a search needs it and not while this
    // object is built.
    list: () => native?.getScaleDevice?.(),
    startDiscovery: () => native?.startDiscovery?.(),
    stopDiscovery: () => native?.stopDiscovery?.(),
    emitterName: EMITTER,
    event: 'onScaleDeviceDiscovery',
  }),

  // Whatever comes back is made a boolean, so undefined counts as not connected.
  getConnectStatus: async () =>
    Boolean(
      await askNative('The scale did not tell whether it is connected', () => native?.getConnectStatus?.()),
    ),

  updateReceiveData(flag) {
    native?.updateReceiveData?.(flag);
  },

  // Readings reach the listener as text, whatever type the event carries.
  onScaleValueNotify: (listener) =>
    onNativeEvent(EMITTER, 'onScaleValueNotify', (reading) => listener(String(reading))),
};

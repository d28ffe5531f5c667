import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import { deviceEvents } from '../deviceEvents';
import { nativeModule } from '../nativeModule';
import type { Scale } from './types';

export type { Scale } from './types';

interface NativeScale {
  connect(id: string): unknown;
  disconnect(): unknown;
  getConnectStatus(): Promise<unknown>;
  updateReceiveData(flag: 0 | 1): unknown;
}

const VALUE_EVENT = 'onScaleValueNotify';
const native = nativeModule<NativeScale>('ScaleModule');

export const ScaleModule: Scale = {
  connect(id) {
    native?.connect?.(id);
  },

  disconnect() {
    native?.disconnect?.();
  },

  // No device is found yet.
  findDevices: () => () => undefined,

  async getConnectStatus() {
    try {
      return Boolean(await native?.getConnectStatus?.());
    } catch (error) {
      console.warn('The scale did not tell whether it is connected', error);
      return false;
    }
  },

  updateReceiveData(flag) {
    native?.updateReceiveData?.(flag);
  },

  onScaleValueNotify(listener) {
    const emitter = Platform.OS === 'ios' && NativeModules.ScaleMessageEmitter;
    const subscription = emitter
      ? new NativeEventEmitter(emitter).addListener(VALUE_EVENT, (reading) => listener(String(reading)))
      : deviceEvents.addListener<string>(VALUE_EVENT, listener);
    return () => subscription.remove();
  },

  watchConnection(listener) {
    let isWatching = true;
    void ScaleModule.getConnectStatus().then((isConnected) => {
      if (isWatching) listener(isConnected);
    });
    return () => {
      isWatching = false;
    };
  },
};

import { DeviceEventEmitter } from 'react-native';

export interface DeviceEventSubscription {
  remove(): void;
}

/**
 * Events that cross features, and those that native modules send. Listeners run in the order in which they
 * were added, before `emit` returns.
 */
export const deviceEvents = {
  emit(name: string, payload?: unknown): void {
    DeviceEventEmitter.emit(name, payload);
  },
  // Each listener knows the payload of its own event; the emitter doesn't.
  addListener<T = unknown>(name: string, listener: (payload: T) => void): DeviceEventSubscription {
    return DeviceEventEmitter.addListener(name, (payload?: unknown) => listener(payload as T));
  },
};

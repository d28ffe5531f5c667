import { NativeEventEmitter, NativeModules, Platform } from 'react-native';
import { type DeviceEvents, deviceEvents } from './deviceEvents';

/** Those of native modules. Whoever hears one checks what it brings. */
export type NativeEvent = {
  [Name in keyof DeviceEvents]: unknown extends DeviceEvents[Name] ? Name : never;
}[keyof DeviceEvents];

/** Hears what a native module sends: on iOS through an emitter of its own. Returns the way to stop. */
export function onNativeEvent(
  emitterName: string,
  event: NativeEvent,
  listener: (payload: unknown) => void,
): () => void {
  const emitter = Platform.OS === 'ios' ? NativeModules[emitterName] : undefined;
  const subscription = emitter
    ? new NativeEventEmitter(emitter).addListener(event, listener)
    : deviceEvents.addListener(event, listener);
  return () => subscription.remove();
}

import { NativeEventEmitter, NativeModules } from 'react-native';
import { deviceEvents } from './deviceEvents';

/** Hears texts that a native module sends: on iOS through an emitter of its own. Returns the way to stop. */
export function onNativeEvent(
  emitterName: string,
  event: string,
  listener: (payload: string) => void,
): () => void {
  const emitter = NativeModules[emitterName];
  const subscription = emitter
    ? new NativeEventEmitter(emitter).addListener(event, (payload) => listener(String(payload)))
    : deviceEvents.addListener<string>(event, listener);
  return () => subscription.remove();
}

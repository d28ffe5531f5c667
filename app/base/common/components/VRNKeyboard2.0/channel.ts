import { deviceEvents } from '@/platform/deviceEvents';
import type { FocusPayload, KeyItem, KeyPayload, Level } from './types';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    [inputEvent: `inputEvent${string}`]: FocusPayload | KeyPayload;
  }
}

const eventName = (tag: string) => `inputEvent${tag}` as const;

/** Gives the focus to the field of a level; -1 takes it from all fields of the channel. */
export function sendFocus(tag: string, level: Level): void {
  const payload: FocusPayload = { touchLevel: String(level), keyboradTag: tag };
  deviceEvents.emit(eventName(tag), payload);
}

/** Types a key. The listeners have run when this returns. */
export function sendKey(tag: string, level: Level, item: KeyItem): void {
  const payload: KeyPayload = { touchLevel: String(level), keyboradTag: tag, item };
  deviceEvents.emit(eventName(tag), payload);
}

/** Hears all that is sent on a channel; returns the way to stop it. */
export function listen(tag: string, listener: (payload: FocusPayload | KeyPayload) => void): () => void {
  const subscription = deviceEvents.addListener(eventName(tag), listener);
  return () => subscription.remove();
}

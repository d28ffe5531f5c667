import { NativeModules } from 'react-native';

/**
 * One of the app's own native modules, or nothing when this build was made without it. Every member is
 * optional, so that a door falls back operation by operation.
 */
export function nativeModule<T>(name: string): Partial<T> | undefined {
  return NativeModules[name] ?? undefined;
}

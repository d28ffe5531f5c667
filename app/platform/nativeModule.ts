import { NativeModules } from 'react-native';

/**
 * One of the app's own native modules, or nothing when this build was made without it. Every member is
 * optional, so that a door falls back operation by operation.
 */
export function nativeModule<T>(name: string): Partial<T> | undefined {
  return NativeModules[name] ?? undefined;
}

/** What a native module answers, or nothing if it fails: a device that can't be reached must not stop the app. */
export async function askNative<T>(failure: string, ask: () => T): Promise<Awaited<T> | undefined> {
  try {
    return await ask();
  } catch (error) {
    console.warn(failure, error);
    return undefined;
  }
}

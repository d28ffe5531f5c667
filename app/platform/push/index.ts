/*
 * Puts the native push module behind `Push`. Calls that ask the service to do something go through
 * `request`, which turns the native code into `isSuccess`; plain questions go to `askNative`
 * directly and fall back to a default value. Events reach listeners by way of a table of native
 * names, and only if they carry an object.
 */
import { askNative, nativeModule } from '../nativeModule';
import { type NativeEvent, onNativeEvent } from '../onNativeEvent';
import type { Push, PushAnswer, PushEvent, PushRecord } from './types';

export type { NotificationChannel, Push, PushAnswer, PushRecord } from './types';

interface NativeAnswer {
  code: string;
  errorMsg?: string;
  aliasList?: string;
}

/**
 * Found by exclusion: a method added to `Push` counts as a request answered with a code unless it
 * is listed here.
 */
type Request = Exclude<
  keyof Push,
  'listen' | 'getDeviceId' | 'isNotificationEnabled' | 'isIOSChannelOpened' | 'getApnsDeviceToken'
>;

/**
 * Arguments are `unknown` here, so the compiler checks them against `Push` only and not against
 * what the module expects.
 */
interface NativePush extends Record<Request, (...given: unknown[]) => Promise<NativeAnswer>> {
  /** The code of an answer that is no failure. */
  successCode: string;
  getDeviceId(): Promise<string>;
  isNotificationEnabled(channel: null): Promise<boolean>;
  isIOSChannelOpened(): Promise<boolean>;
  getApnsDeviceToken(): Promise<string>;
}

/**
 * Looked up again for each call rather than kept from the time of loading.
 */
const native = () => nativeModule<NativePush>('AliyunPush');

async function request(name: Request, ...given: unknown[]): Promise<PushAnswer & { aliasList?: string }> {
  const module = native();
  const failure = `The push service failed to ${name}`;
  const answer = await askNative(failure, () => module?.[name]?.(...given));
  // Without an answer, as when the module is absent, the caller gets a failed result that names
  // the request.
  if (!answer) return { isSuccess: false, errorMsg: failure };
  const { code, errorMsg, aliasList } = answer;
  // The module itself says which code means success. A refused request still resolves, so callers
  // must look at `isSuccess`; `aliasList` is passed along for `listAlias`.
  return { isSuccess: code === module?.successCode, errorMsg, aliasList };
}

declare module '../deviceEvents' {
  interface DeviceEvents {
    onPushMessage: unknown;
    onPushNotification: unknown;
    onPushNotificationOpened: unknown;
  }
}

/**
 * `satisfies` makes a missing event or an undeclared native name a compile error, yet keeps the
 * exact names as types.
 */
const events = {
  message: 'onPushMessage',
  notification: 'onPushNotification',
  notificationOpened: 'onPushNotificationOpened',
} as const satisfies Record<PushEvent, NativeEvent>;

export const AliyunPush: Push = {
  // Without keys the native method gets no arguments at all, instead of two undefined ones.
  init: (keys) => (keys ? request('init', keys.appKey, keys.appSecret) : request('init')),
  getDeviceId: async () => (await askNative('The push id is unknown', () => native()?.getDeviceId?.())) ?? '',
  // No answer counts as not enabled.
  isNotificationEnabled: async () =>
    (await askNative('Unknown whether notifications may show', () =>
      native()?.isNotificationEnabled?.(null),
    )) ?? false,
  listen: (event, listener) =>
    onNativeEvent('AliyunPush', events[event], (record) => {
      // `typeof null` is 'object' too, hence the second test. The cast checks no fields, so
      // listeners can't rely on their being there.
      if (typeof record === 'object' && record !== null) listener(record as PushRecord);
    }),

  addAlias: (alias) => request('addAlias', alias),
  removeAlias: (alias) => request('removeAlias', alias),
  listAlias: () => request('listAlias'),

  initThirdPush: () => request('initThirdPush'),
  setLogLevel: (level) => request('setLogLevel', level),
  createAndroidChannel: (channel) => request('createAndroidChannel', channel),

  turnOnDebug: () => request('turnOnDebug'),
  showNotificationForeground: (isShown) => request('showNotificationForeground', isShown),
  setIOSBadgeNumber: (count) => request('setIOSBadgeNumber', count),
  syncIOSBadgeNumber: (count) => request('syncIOSBadgeNumber', count),
  isIOSChannelOpened: async () =>
    (await askNative('Unknown whether the push channel is open', () => native()?.isIOSChannelOpened?.())) ??
    false,
  getApnsDeviceToken: async () =>
    (await askNative('The device token is unknown', () => native()?.getApnsDeviceToken?.())) ?? '',
};

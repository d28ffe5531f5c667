/** What the service says to a request; `errorMsg` tells why it failed. */
export interface PushAnswer {
  isSuccess: boolean;
  errorMsg?: string;
}

/** As the system delivers it. What it holds differs between Android and iOS. */
export type PushRecord = Readonly<Record<string, unknown>>;

/** A silent message, a notification that arrives, and one that the person opens. */
export type PushEvent = 'message' | 'notification' | 'notificationOpened';

/** Notifications of a kind, which Android's settings can silence on their own. */
export interface NotificationChannel {
  id: string;
  name: string;
  /** 3 is what the system takes by default. */
  importance: number;
  desc: string;
}

/** The cloud push service. Nothing here rejects; a build without the service answers with failures. */
export interface Push {
  /** iOS names the app to the service; on Android the service knows it. */
  init(keys?: { appKey: string; appSecret: string }): Promise<PushAnswer>;
  /** As the service knows this device; empty when it doesn't. */
  getDeviceId(): Promise<string>;
  /** Whether the person lets the app show notifications. */
  isNotificationEnabled(): Promise<boolean>;
  listen(event: PushEvent, listener: (record: PushRecord) => void): () => void;

  addAlias(alias: string): Promise<PushAnswer>;
  removeAlias(alias: string): Promise<PushAnswer>;
  /** The device's aliases, with commas between them. */
  listAlias(): Promise<PushAnswer & { aliasList?: string }>;

  // On Android only.
  /** The phone makers' own channels. */
  initThirdPush(): Promise<PushAnswer>;
  setLogLevel(level: number): Promise<PushAnswer>;
  createAndroidChannel(channel: NotificationChannel): Promise<PushAnswer>;

  // On iOS only.
  turnOnDebug(): Promise<PushAnswer>;
  showNotificationForeground(isShown: boolean): Promise<PushAnswer>;
  /** The badge on the app's icon. */
  setIOSBadgeNumber(count: number): Promise<PushAnswer>;
  /** The number that the service counts on from. */
  syncIOSBadgeNumber(count: number): Promise<PushAnswer>;
  isIOSChannelOpened(): Promise<boolean>;
  getApnsDeviceToken(): Promise<string>;
}

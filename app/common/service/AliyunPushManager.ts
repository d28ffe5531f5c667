import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { appBaseConfigInfo } from '@/core/context/appBaseConfigInfo';
import { settings } from '@/core/settings';
import { getAppIsBellquin } from '@/platform/brand';
import { isAndroid, isiOS } from '@/platform/flags';
import { AliyunPush, type NotificationChannel, type PushAnswer, type PushRecord } from '@/platform/push';
import { parsePushText } from './pushMessages';

/** Each id is also the `type` of the notifications of its kind. */
export const MESSAGE_CENTER_CHANNELS: readonly NotificationChannel[] = [
  { id: 'messageCenter_repay', name: '还款提醒', importance: 3, desc: '还款提醒' },
  { id: 'messageCenter_reserveOrder', name: '小店订单提醒', importance: 3, desc: '小店订单提醒' },
  { id: 'messageCenter_systemNotice', name: '系统公告提醒', importance: 3, desc: '每月大约3条通知' },
];

/** A silent message of the backend: a login elsewhere, a changed configuration, a changed employee. */
export interface PushCustomMessage {
  type?: string;
  code?: number | string;
  data?: string;
  phone?: string;
  lastLoginTime?: number | string;
}

type Listener<Heard> = (heard: Heard) => void;

type KeyTable = (typeof settings.pushKeys)['varno'];

const keysOf = new Map<string, keyof KeyTable>([
  ['portal', 'portal'],
  ['store', 'portal'],
  ['prep', 'prep'],
  ['test', 'test'],
  ['dev', 'dev'],
]);

/** Known only once the app runs: neither the environment nor the brand is part of the code. */
function findKeys() {
  const table = settings.pushKeys[getAppIsBellquin() ? 'bellquin' : 'varno'];
  const name = keysOf.get(appBaseConfigInfo.envName);
  return name ? table[name] : { appKey: '', appSecret: '' };
}

const toAlias = (text: string) => bytesToHex(md5(utf8ToBytes(text)));

/** Nobody is told how a request to the service went; a failure leaves a warning. */
function hasWorked({ isSuccess, errorMsg }: PushAnswer): boolean {
  if (!isSuccess) console.warn(errorMsg ?? 'The push service refused');
  return isSuccess;
}

/** The app's one way to the push service. It doesn't know what a message means. */
export class AliyunPushManager {
  private static readonly instance = new AliyunPushManager();

  static getInstance(): AliyunPushManager {
    return AliyunPushManager.instance;
  }

  private registered: { listener: unknown; stop: () => void }[] = [];
  private aliasChange: Promise<void> = Promise.resolve();

  addReceiveCustomMsgListener(listener: Listener<PushCustomMessage>): void {
    const stop = AliyunPush.listen('message', (record) => {
      if (record) listener(parsePushText(isiOS ? record.body : record.content));
    });
    this.registered.push({ listener, stop });
  }

  addNotificationListener(listener: Listener<PushRecord>): void {
    this.registered.push({ listener, stop: AliyunPush.listen('notification', listener) });
  }

  addNotificationOpenedCallback(listener: Listener<PushRecord>): void {
    this.registered.push({ listener, stop: AliyunPush.listen('notificationOpened', listener) });
  }

  removeMsgListener(listener: unknown): void {
    for (const entry of this.registered) if (entry.listener === listener) entry.stop();
    this.registered = this.registered.filter((entry) => entry.listener !== listener);
  }

  removePushCallback(): void {
    for (const { stop } of this.registered) stop();
    this.registered = [];
  }

  /** Starts the service. `callback` runs once it has answered, well or badly. */
  async loadJs(callback?: () => void): Promise<void> {
    const steps = [this.setLog(), this.init(callback), this.initThirdPush(), this.setChannel()];
    await Promise.all(steps);
  }

  async setLog(): Promise<void> {
    if (appBaseConfigInfo.envName !== 'dev') return;
    hasWorked(await (isiOS ? AliyunPush.turnOnDebug() : AliyunPush.setLogLevel(2)));
  }

  async init(callback?: () => void): Promise<void> {
    hasWorked(await (isiOS ? AliyunPush.init(findKeys()) : AliyunPush.init()));
    callback?.();
    await this.setChannel();
  }

  async initThirdPush(): Promise<void> {
    if (isAndroid) hasWorked(await AliyunPush.initThirdPush());
  }

  async setChannel(): Promise<void> {
    await Promise.all(MESSAGE_CENTER_CHANNELS.map((channel) => this.createAndroidChannel(channel)));
  }

  async createAndroidChannel(channel: NotificationChannel): Promise<void> {
    if (isAndroid) hasWorked(await AliyunPush.createAndroidChannel(channel));
  }

  /** Replaces the device's aliases by the digests of these texts. */
  setAlias(aliasTexts: readonly string[]): Promise<void> {
    return this.changeAliases(async () => {
      await this.removeListed();
      await Promise.all(aliasTexts.map((text, index) => this.addAlias(text, index === 0)));
    });
  }

  /** `callback` runs when the device has no alias left. */
  removeAlias(callback?: () => void): Promise<void> {
    return this.changeAliases(async () => {
      if (await this.removeListed()) callback?.();
    });
  }

  async listAlias(): Promise<string[]> {
    const answer = await AliyunPush.listAlias();
    return hasWorked(answer) && answer.aliasList ? answer.aliasList.split(',') : [];
  }

  /** One change after the other: a logout must find the aliases that are still being added. */
  private changeAliases(change: () => Promise<void>): Promise<void> {
    this.aliasChange = this.aliasChange
      .then(change)
      .catch((error) => console.warn('The push aliases were not changed', error));
    return this.aliasChange;
  }

  private async removeListed(): Promise<boolean> {
    const listed = await this.listAlias();
    const answers = await Promise.all(listed.map((alias) => AliyunPush.removeAlias(alias)));
    return answers.map(hasWorked).every(Boolean);
  }

  private async addAlias(text: string, isFirst: boolean): Promise<void> {
    if (!hasWorked(await AliyunPush.addAlias(toAlias(text))) || !isFirst) return;
    void this.getApnsDeviceToken();
    void this.showNotificationForeground();
    void this.isIOSChannelOpened();
  }

  async getDeviceId(): Promise<void> {
    console.log('push id', await AliyunPush.getDeviceId());
  }

  async isIOSChannelOpened(): Promise<void> {
    if (isiOS) console.log('push channel open', await AliyunPush.isIOSChannelOpened());
  }

  /** The system registers the device when it is asked for its token. */
  async getApnsDeviceToken(): Promise<void> {
    if (isiOS) await AliyunPush.getApnsDeviceToken();
  }

  async showNotificationForeground(): Promise<void> {
    if (isiOS) hasWorked(await AliyunPush.showNotificationForeground(true));
  }

  async setIOSBadgeNumber(count: number): Promise<void> {
    if (isiOS) hasWorked(await AliyunPush.setIOSBadgeNumber(count));
  }

  async syncIOSBadgeNumber(count: number): Promise<void> {
    if (isiOS) hasWorked(await AliyunPush.syncIOSBadgeNumber(count));
  }
}

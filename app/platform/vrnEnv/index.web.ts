import { settings } from '@/core/settings';
import { notes } from '../notes';
import { assertPackageAddress } from './packageAddress';
import type { InstalledReply, NativeVersionReply, VrnEnv } from './types';

export type { DeviceInfo, InstalledReply, NativeVersion, NativeVersionReply, VrnEnv } from './types';

const deviceIdKey = 'browserDeviceId';

/** A browser tells nothing that names it, so it gets a random id that stays with its storage. */
function deviceId(): string {
  const known = notes.getText(deviceIdKey);
  if (known) return known;
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  const made = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  notes.setText(deviceIdKey, made);
  return made;
}

const browserName = () => /(Edg|Firefox|Chrome|Safari)\/[\d.]+/.exec(navigator.userAgent)?.[0] ?? 'browser';

/** The browser stands in for an Android phone without a status bar. */
export const vrnEnv: VrnEnv = {
  getEnvName: async () => settings.build.environment,
  getNativeVersion(callback) {
    const { environment, versionCode, versionName, channel } = settings.build;
    const reply: NativeVersionReply = {
      success: true,
      data: { versionCode, versionName, channel, envName: environment },
    };
    callback(JSON.stringify(reply));
  },
  getDeviceId: (callback) => callback(deviceId()),
  getDeviceInfo: async () => ({ vendor: 'browser', model: browserName() }),
  getStatusBarHeight: async () => 0,
  initAfterPrivacy: () => undefined,
  downloadApk(address) {
    assertPackageAddress(address);
    window.open(address, '_blank', 'noopener');
  },
  // A page can't open the system's settings.
  openNetSettings: () => undefined,
  openSettings: (callback) => callback?.(),
  // Its devices stand beside the phone and need no Bluetooth.
  getBtStatus: async () => 1,
  // The share sheet stands in for WeChat.
  isWXAppInstalled(callback) {
    const reply: InstalledReply = { success: 'share' in navigator };
    callback(JSON.stringify(reply));
  },
  // Browsers bring the focused input into view by themselves.
  setSoftInputModeScroll: () => undefined,
  setSoftInputModeGeneral: () => undefined,
  checkCameraPermission: async () => 'granted',
  checkSavePermission: async () => 'granted',
};

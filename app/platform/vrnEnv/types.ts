import type { PermissionAnswer } from '../authorize/types';

export interface DeviceInfo {
  vendor: string;
  model: string;
}

export interface NativeVersion {
  versionCode: number;
  versionName: string;
  channel: string;
  envName: string;
}

/** What the callback of `getNativeVersion` gets, as JSON text. */
export interface NativeVersionReply {
  success: boolean;
  data?: NativeVersion;
}

/** What the callback of `isWXAppInstalled` gets, as JSON text. */
export interface InstalledReply {
  success: boolean;
}

declare module '../deviceEvents' {
  interface DeviceEvents {
    /** The person has cancelled the download of a package. */
    EVENT_CANCEL_DOWNLOAD_APK: undefined;
  }
}

/** What the app asks about the build it runs in and the device it runs on. */
export interface VrnEnv {
  /** The application id; only iOS offers it here, Android has it in `AppInfo`. */
  readonly applicationId?: string;
  /** "portal", "store", "prep", "test", "dev" or "local". */
  getEnvName(): Promise<string>;
  getNativeVersion(callback: (reply: string) => void): void;
  getDeviceId(callback: (deviceId: string) => void): void;
  getDeviceInfo(): Promise<string | DeviceInfo>;
  getStatusBarHeight(): Promise<number>;
  /** Starts the parts of the platform that have to wait for the privacy consent. */
  initAfterPrivacy(): void;
  /** Downloads and installs a package; a cancelled download emits "EVENT_CANCEL_DOWNLOAD_APK". */
  downloadApk(address: string, force: boolean): void;
  openNetSettings(): void;
  /** Opens the app's own page of the system settings. */
  openSettings(callback?: () => void): void;
  /** 1 while Bluetooth is switched on. */
  getBtStatus(): Promise<number>;
  isWXAppInstalled(callback: (reply: string) => void): void;
  /** Lets the window scroll an input above the keyboard; only Android has to be told. */
  setSoftInputModeScroll(): void;
  /** Ends that. */
  setSoftInputModeGeneral(): void;
  checkCameraPermission(): Promise<PermissionAnswer>;
  checkSavePermission(): Promise<PermissionAnswer>;
}

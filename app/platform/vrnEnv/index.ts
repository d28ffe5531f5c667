/*
 * Answers questions about the device and the installed package, and opens system screens. The
 * native module comes first; where it or the method is missing, a library or a fixed answer steps
 * in, and calls without a substitute do nothing. Methods are tested one by one, because a module
 * may lack some of them. Answers come as promises or through callbacks, and the callbacks for the
 * version and for `isWXAppInstalled` get JSON text.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Linking, Platform, StatusBar } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { settings } from '@/core/settings';
import { checkPermissionAnswer } from '../authorize/permissions';
import { nativeModule } from '../nativeModule';
import { assertPackageAddress } from './packageAddress';
import type { InstalledReply, NativeVersionReply, VrnEnv } from './types';

export type { DeviceInfo, InstalledReply, NativeVersion, NativeVersionReply, VrnEnv } from './types';

const native = () => nativeModule<VrnEnv>('vrnEnv');

/**
 * A build number such as "1.2.3" becomes NaN and a missing one 0; both are falsy, so the settings'
 * `versionCode` is taken instead.
 */
function versionOfBuild(): string {
  const { environment, versionCode, versionName, channel } = settings.build;
  const reply: NativeVersionReply = {
    success: true,
    data: {
      versionCode: Number(Application.nativeBuildVersion) || versionCode,
      versionName: Application.nativeApplicationVersion ?? versionName,
      channel,
      envName: environment,
    },
  };
  return JSON.stringify(reply);
}

/**
 * Android gives its id at once. The vendor id of iOS can be null, which becomes an empty text.
 */
async function deviceId(): Promise<string> {
  if (Platform.OS === 'android') return Application.getAndroidId();
  return (await Application.getIosIdForVendorAsync()) ?? '';
}

const reportFailure = (error: unknown) => console.warn(error);

export const vrnEnv: VrnEnv = {
  get applicationId() {
    // Other platforms get undefined even where the library knows an id.
    if (Platform.OS !== 'ios') return undefined;
    return native()?.applicationId ?? Application.applicationId ?? undefined;
  },
  async getEnvName() {
    return (await native()?.getEnvName?.()) ?? settings.build.environment;
  },
  getNativeVersion(callback) {
    const module = native();
    if (module?.getNativeVersion) module.getNativeVersion(callback);
    else callback(versionOfBuild());
  },
  getDeviceId(callback) {
    const module = native();
    // If the fallback fails, the error is logged and the callback isn't called.
    if (module?.getDeviceId) module.getDeviceId(callback);
    else deviceId().then(callback, reportFailure);
  },
  async getDeviceInfo() {
    const given = await native()?.getDeviceInfo?.();
    return given ?? { vendor: Device.manufacturer ?? '', model: Device.modelName ?? '' };
  },
  async getStatusBarHeight() {
    const given = await native()?.getStatusBarHeight?.();
    // `currentHeight` has a value on Android only; elsewhere the top inset measured at the start
    // serves, and then 0. With `??` a height of 0 from the module counts as an answer.
    return given ?? StatusBar.currentHeight ?? initialWindowMetrics?.insets.top ?? 0;
  },
  initAfterPrivacy() {
    native()?.initAfterPrivacy?.();
  },
  downloadApk(address, force) {
    // Stands before both branches, so a throw here keeps the address from the native download and
    // from `openURL` alike.
    assertPackageAddress(address);
    const module = native();
    if (module?.downloadApk) module.downloadApk(address, force);
    else Linking.openURL(address).catch(reportFailure);
  },
  openNetSettings() {
    const module = native();
    // The fallback is an intent of Android's; a failure to send it is logged and not thrown.
    if (module?.openNetSettings) module.openNetSettings();
    else Linking.sendIntent('android.settings.WIRELESS_SETTINGS').catch(reportFailure);
  },
  openSettings(callback) {
    const module = native();
    // The fallback calls back once the settings have opened, not when the person returns from
    // them.
    if (module?.openSettings) module.openSettings(callback);
    else Linking.openSettings().then(callback, reportFailure);
  },
  async getBtStatus() {
    return (await native()?.getBtStatus?.()) ?? 0;
  },
  isWXAppInstalled(callback) {
    const module = native();
    // Without the native method nothing can be detected, so the reply says no, as JSON text like
    // the other replies of this type.
    const missing: InstalledReply = { success: false };
    if (module?.isWXAppInstalled) module.isWXAppInstalled(callback);
    else callback(JSON.stringify(missing));
  },
  setSoftInputModeScroll() {
    native()?.setSoftInputModeScroll?.();
  },
  setSoftInputModeGeneral() {
    native()?.setSoftInputModeGeneral?.();
  },
  async checkCameraPermission() {
    // A false from the module stands as the answer; the app's own check runs only after null or
    // undefined.
    return (await native()?.checkCameraPermission?.()) ?? checkPermissionAnswer('camera');
  },
  async checkSavePermission() {
    return (await native()?.checkSavePermission?.()) ?? checkPermissionAnswer('savePictures');
  },
};

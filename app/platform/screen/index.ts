import { lockAsync, OrientationLock } from 'expo-screen-orientation';
import { hideAsync, preventAutoHideAsync } from 'expo-splash-screen';
import type { Screen } from './types';

// None of these can be put right by the caller: a splash that is gone already, or a split screen that
// won't be locked, must not stop the start.
const report = (error: unknown) => console.warn(error);

export const keepSplash: Screen['keepSplash'] = () => {
  preventAutoHideAsync().catch(report);
};

export const hideSplash: Screen['hideSplash'] = () => {
  hideAsync().catch(report);
};

export const lockPortrait: Screen['lockPortrait'] = () => {
  lockAsync(OrientationLock.PORTRAIT_UP).catch(report);
};

export const lockLandscape: Screen['lockLandscape'] = () => {
  lockAsync(OrientationLock.LANDSCAPE).catch(report);
};

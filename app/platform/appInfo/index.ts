/*
 * Gives the application id from the native module, or else from `expo-application`, looked up at
 * each read.
 */
import * as Application from 'expo-application';
import { nativeModule } from '../nativeModule';
import type { AppInfoModule } from './types';

export const AppInfo: AppInfoModule = {
  get APPLICATION_ID() {
    return nativeModule<AppInfoModule>('AppInfo')?.APPLICATION_ID ?? Application.applicationId ?? '';
  },
};

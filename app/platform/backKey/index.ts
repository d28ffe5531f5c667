import { BackHandler } from 'react-native';
import type { OnBackKey } from './types';

export type { BackKeyHandler } from './types';

/** The hardware back key of Android; phones without one never call the handler. */
export const onBackKey: OnBackKey = (handler) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
};

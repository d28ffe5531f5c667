import { Platform } from 'react-native';

/** Phones run animations beside the app's logic, so they stay smooth while it is busy. Browsers can't. */
export const useNativeDriver = Platform.OS !== 'web';

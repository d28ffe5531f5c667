import { Platform, type TextStyle } from 'react-native';

/** Browsers frame the focused input in black; the app marks it in its own way. */
export const inputReset: TextStyle =
  Platform.OS === 'web' ? ({ outlineStyle: 'none' } as unknown as TextStyle) : {};

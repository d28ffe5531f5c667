import { Platform, type ViewStyle } from 'react-native';

/** A style that only browsers know, and the toolkit's types don't. Phones get an empty one. */
export const browserStyle = (style: Readonly<Record<string, string>>): ViewStyle =>
  Platform.OS === 'web' ? (style as ViewStyle) : {};

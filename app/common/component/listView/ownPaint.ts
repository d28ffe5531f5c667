import type { ViewStyle } from 'react-native';

/**
 * For the rows of long lists that draw nothing outside their bounds. While the user scrolls, browsers then leave out
 * the rows that are out of sight; phones always do.
 */
export const ownPaint: ViewStyle = {};

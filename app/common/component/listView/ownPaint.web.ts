import type { ViewStyle } from 'react-native';

export const ownPaint = { contain: 'paint' } as ViewStyle;

import type { ViewStyle } from 'react-native';

// React Native's types know only what phones have.
export const blockFlow = { display: 'block' } as unknown as ViewStyle;

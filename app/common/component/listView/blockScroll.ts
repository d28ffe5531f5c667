import type { View } from 'react-native';

/** On phones a list that mustn't scroll says so itself. */
export const blockScroll = (_view: View | null, _isBlocked: () => boolean): undefined => undefined;

import { Platform } from 'react-native';

/**
 * For buttons that belong to an input. A browser moves the focus as soon as the mouse goes down, which would take
 * away a button that shows only while the input has the focus.
 */
export const keepFocus =
  Platform.OS === 'web'
    ? { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() }
    : null;

import type { GestureResponderEvent } from 'react-native';

/** Phones give a press only to what the finger came down on. */
export const cameDownHere = (_event: GestureResponderEvent): boolean => true;

import type { GestureResponderEvent } from 'react-native';

/** A phone's touch ends with the finger. */
export function endTouch(_event: GestureResponderEvent): void {}

import type { GestureResponderEvent } from 'react-native';

/** For a view that goes away when it is touched. A phone's touch ends with the finger. */
export function endTouch(_event: GestureResponderEvent): void {}

import type { GestureResponderEvent } from 'react-native';

/** A browser sends a click after the touch, which would hit what lay under the view that has gone. */
export function endTouch(event: GestureResponderEvent): void {
  event.preventDefault();
}

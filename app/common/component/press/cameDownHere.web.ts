import type { GestureResponderEvent } from 'react-native';

/** What each finger came down on, with all that is around it. */
const touched = new Map<number, EventTarget[]>();

document.addEventListener(
  'pointerdown',
  (event) => {
    if (event.isPrimary) touched.clear();
    touched.set(event.pointerId, event.composedPath());
  },
  true,
);

/**
 * Whether the finger came down on the area that gets the press. A browser gives it to what lies there when the finger
 * lifts: while it rests, a search may have put another row in the place of the touched one.
 */
export function cameDownHere({ nativeEvent, currentTarget }: GestureResponderEvent): boolean {
  // The Enter key comes without a finger.
  const under = touched.get((nativeEvent as unknown as PointerEvent).pointerId);
  return under === undefined || under.includes(currentTarget as unknown as EventTarget);
}

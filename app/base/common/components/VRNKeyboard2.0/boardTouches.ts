import type { GestureResponderEvent, ViewProps } from 'react-native';
import type { KeyPresses } from './KeyPresses';

type TouchProps = Pick<
  ViewProps,
  | 'style'
  | 'pointerEvents'
  | 'onStartShouldSetResponder'
  | 'onResponderTerminationRequest'
  | 'onResponderGrant'
  | 'onTouchStart'
  | 'onTouchEnd'
  | 'onTouchCancel'
>;

/**
 * Hands the touches on a view to the keyboard. A press area would follow one finger at a time, and phones tell
 * the view under the first finger of all others too, so the view itself takes every touch, and its keys none.
 */
export function boardTouches(presses: KeyPresses): TouchProps {
  return {
    pointerEvents: 'box-only',
    onStartShouldSetResponder: () => true,
    onResponderTerminationRequest: () => false,
    // True keeps a list around the keyboard from taking a sliding thumb for a scroll.
    onResponderGrant: () => true,
    onTouchStart: ({ nativeEvent }: GestureResponderEvent) => {
      for (const touch of nativeEvent.changedTouches) {
        presses.down(touch.identifier, touch.locationX, touch.locationY);
      }
    },
    onTouchEnd: ({ nativeEvent }: GestureResponderEvent) => {
      for (const touch of nativeEvent.changedTouches) {
        presses.up(touch.identifier, touch.locationX, touch.locationY);
      }
    },
    onTouchCancel: ({ nativeEvent }: GestureResponderEvent) => {
      for (const touch of nativeEvent.changedTouches) presses.cancel(touch.identifier);
    },
  };
}

/** For screen readers, which press a key without touching it. */
export const keyTap = (onPress: () => void): ViewProps => ({ onAccessibilityTap: onPress });

import { Animated, Easing, PanResponder } from 'react-native';
import { clamp } from '@/core/clamp';
import { animate } from '../layers/animate';

/** What the list does for the row that is dragged. */
export interface RowDragOwner {
  place: number;
  lastPlace: number;
  /** From one row to the next. */
  pitch: number;
  /** Whether a row is picked up by a long press, not at the first touch. */
  byLongPress: boolean;
  /** How far the list has scrolled. */
  scrolled: () => number;
  onHold: () => void;
  /** The row's new top, from the start of the list, and where the finger has gone since it came down. */
  onMove: (top: number, dy: number) => void;
  onDrop: () => void;
}

const LONG_PRESS = 350;
/** A finger that has moved further scrolls. */
const SLOP = 8;

/** The place of one row and the finger that drags it. */
export function createRowDrag(first: RowDragOwner, latest: () => RowDragOwner) {
  const top = new Animated.Value(first.place * first.pitch);
  const lift = new Animated.Value(0);
  let isHeld = false;
  let heldAt = 0;
  let lastDy = 0;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const settle = () => {
    const { place, pitch } = latest();
    if (!isHeld) animate(top, { toValue: place * pitch, duration: 150 }).start();
  };
  const setHeld = (isNowHeld: boolean) => {
    isHeld = isNowHeld;
    animate(lift, { toValue: isHeld ? 1 : 0, duration: 300, easing: Easing.bounce }).start();
  };
  const hold = () => {
    const { place, pitch, scrolled, onHold } = latest();
    heldAt = place * pitch - scrolled();
    setHeld(true);
    onHold();
  };
  /** Also called while the list scrolls under a finger that rests. */
  const follow = () => {
    const { lastPlace, pitch, scrolled, onMove } = latest();
    const y = clamp(heldAt + lastDy + scrolled(), 0, lastPlace * pitch);
    top.setValue(y);
    onMove(y, lastDy);
  };
  const drop = () => {
    clearTimeout(timer);
    if (!isHeld) return;
    setHeld(false);
    latest().onDrop();
    settle();
  };

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => true,
    // Once a row is held, the list around it must not start to scroll.
    onPanResponderTerminationRequest: () => !isHeld,
    onShouldBlockNativeResponder: () => !latest().byLongPress,
    onPanResponderGrant: () => {
      lastDy = 0;
      if (latest().byLongPress) timer = setTimeout(hold, LONG_PRESS);
      else hold();
    },
    onPanResponderMove: (_event, { dx, dy }) => {
      if (isHeld) {
        lastDy = dy;
        follow();
      } else if (Math.hypot(dx, dy) > SLOP) clearTimeout(timer);
    },
    onPanResponderRelease: drop,
    onPanResponderTerminate: drop,
  });
  return { top, lift, settle, follow, panHandlers, stop: () => clearTimeout(timer) };
}

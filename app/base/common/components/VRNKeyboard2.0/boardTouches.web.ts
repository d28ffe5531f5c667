import type { MouseEvent, PointerEvent } from 'react';
import { isSecondTapElsewhere, rememberPress } from '@/common/component/press/lastPress';
import type { KeyPresses } from './KeyPresses';

type BoardEvent = PointerEvent<HTMLElement>;

const place = ({ currentTarget, clientX, clientY }: BoardEvent): [number, number] => {
  const { left, top } = currentTarget.getBoundingClientRect();
  return [clientX - left, clientY - top];
};

/**
 * Browsers follow each touch with a made-up mouse and a click, and every press area around the keyboard looks at
 * it. All that comes between a key and its drawing, and nobody needs it.
 */
const takeTouch = (event: TouchEvent) => {
  event.preventDefault();
  event.stopPropagation();
};

function takeTouches(board: HTMLElement | null) {
  // The app's root listens to touches in a way that can't prevent anything.
  board?.addEventListener('touchstart', takeTouch, { passive: false });
  board?.addEventListener('touchend', takeTouch, { passive: false });
}

/** Hands the touches on a view to the keyboard. Pointer events tell of fingers and mouse alike, once each. */
export function boardTouches(presses: KeyPresses) {
  return {
    ref: takeTouches,
    style: { touchAction: 'none', userSelect: 'none' } as object,
    onPointerDown: (event: BoardEvent) => {
      if (event.button !== 0) return;
      event.preventDefault();
      // A key that is drawn anew under the finger would take the end of the touch along.
      event.currentTarget.setPointerCapture(event.pointerId);
      // A busy browser hands it on when the keyboard lies there already.
      if (isSecondTapElsewhere(event, presses)) return;
      presses.down(event.pointerId, ...place(event));
    },
    onPointerUp: (event: BoardEvent) => {
      // The pages around the keyboard don't hear of its touches.
      rememberPress(event);
      presses.up(event.pointerId, ...place(event));
    },
    onPointerCancel: (event: BoardEvent) => presses.cancel(event.pointerId),
    onClick: (event: MouseEvent) => event.stopPropagation(),
    onContextMenu: (event: MouseEvent) => event.preventDefault(),
  };
}

/** For screen readers, which click a key without touching it. Clicks that follow a touch have a count. */
export const keyTap = (onPress: () => void) => ({
  onClick: (event: MouseEvent) => {
    if (event.detail === 0) onPress();
  },
});

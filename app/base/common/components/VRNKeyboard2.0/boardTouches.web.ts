import type { MouseEvent, PointerEvent } from 'react';
import type { KeyPresses } from './KeyPresses';

type BoardEvent = PointerEvent<HTMLElement>;

const place = ({ currentTarget, clientX, clientY }: BoardEvent): [number, number] => {
  const { left, top } = currentTarget.getBoundingClientRect();
  return [clientX - left, clientY - top];
};

const noMenu = (event: MouseEvent) => event.preventDefault();

/** Hands the touches on a view to the keyboard. Pointer events tell of fingers and mouse alike, once each. */
export function boardTouches(presses: KeyPresses) {
  return {
    style: { touchAction: 'none', userSelect: 'none' } as object,
    onStartShouldSetResponder: () => true,
    onPointerDown: (event: BoardEvent) => {
      if (event.button !== 0) return;
      // The mouse events that browsers add to a touch are of no use here, and the focus stays where it is.
      event.preventDefault();
      // A key that is drawn anew under the finger would take the end of the touch along.
      event.currentTarget.setPointerCapture(event.pointerId);
      presses.down(event.pointerId, ...place(event));
    },
    onPointerUp: (event: BoardEvent) => presses.up(event.pointerId, ...place(event)),
    onPointerCancel: (event: BoardEvent) => presses.cancel(event.pointerId),
    // Press areas around the keyboard listen to clicks.
    onClick: (event: MouseEvent) => event.stopPropagation(),
    onContextMenu: noMenu,
  };
}

/** For screen readers, which click a key without touching it. Clicks that follow a touch have a count. */
export const keyTap = (onPress: () => void) => ({
  onClick: (event: MouseEvent) => {
    if (event.detail === 0) onPress();
  },
});

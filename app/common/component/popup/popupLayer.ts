import type { ReactNode } from 'react';
import { type Layer, openLayer } from '../layers/layers';
import { releaseFocus } from '../layers/releaseFocus';

let layer: Layer | null = null;

/** Removes the open popup at once, without its slide-out. Returns whether there was one. */
export function checkAndHiddenPopup(): boolean {
  const open = layer;
  layer = null;
  open?.close();
  return open !== null;
}

export function releasePopup(): void {
  checkAndHiddenPopup();
}

/** Closes the popup that is open now, and not one that has taken its place by then. */
export function popupCloser(): () => void {
  const own = layer;
  return () => {
    if (layer === own) releasePopup();
  };
}

/** Opens the one popup of the app in place of the one that is open. */
export function openPopup(element: ReactNode): void {
  releasePopup();
  releaseFocus(true);
  layer = openLayer('popup', element);
}

import type { ReactNode } from 'react';
import { createSingleLayer } from '../layers/createSingleLayer';

/** The one popup of the app. */
const popup = createSingleLayer('sheet');

/** Removes the open popup at once, without its slide-out. Returns whether there was one. */
export const checkAndHiddenPopup = popup.hide;

export function releasePopup(): void {
  popup.hide();
}

/** Closes the popup that is open now, and not one that has taken its place by then. */
export const popupCloser = popup.closer;

/** Opens a popup in place of the one that is open. */
export function openPopup(element: ReactNode): void {
  popup.show(element);
}

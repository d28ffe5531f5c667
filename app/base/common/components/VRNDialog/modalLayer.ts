import type { ReactNode } from 'react';
import { type Layer, openLayer } from '../../../../common/component/layers/layers';
import { releaseFocus } from '../../../../common/component/layers/releaseFocus';
import { deviceEvents } from '../../../../platform/deviceEvents';

/** The one modal layer of the app, or none. The dialog cards close it without knowing who opened it. */
export const modalLayer = {
  layer: null as Layer | null,

  isHidden(): boolean {
    return modalLayer.layer === null;
  },

  hidden(): void {
    const { layer } = modalLayer;
    if (!layer) return;
    // Forgotten first, so that a listener may ask or open the next modal.
    modalLayer.layer = null;
    layer.close();
    deviceEvents.emit('ModalWillHidden');
  },

  open(element: ReactNode): void {
    modalLayer.hidden();
    deviceEvents.emit('ModalWillShow');
    releaseFocus(true);
    modalLayer.layer = openLayer('modal', element);
  },
};

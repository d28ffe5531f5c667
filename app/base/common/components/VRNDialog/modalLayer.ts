import type { ReactNode } from 'react';
import { type Layer, openLayer } from '@/common/component/layers/layers';
import { deviceEvents } from '@/platform/deviceEvents';

declare module '@/platform/deviceEvents' {
  interface DeviceEvents {
    ModalWillShow: undefined;
    ModalWillHidden: undefined;
  }
}

/** The modals that lie under the open one, waiting for it to go. */
const covered: Layer[] = [];

const openOne = (): Layer | null => modalLayer.layer;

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
    modalLayer.layer = covered.pop() ?? null;
    layer.close();
    deviceEvents.emit('ModalWillHidden');
  },

  open(element: ReactNode): void {
    while (openOne()) modalLayer.hidden();
    deviceEvents.emit('ModalWillShow');
    modalLayer.layer = openLayer('dialog', element, { leave: modalLayer.hidden });
  },

  /**
   * The modal that `show` opens lies over the open one instead of replacing it: a question asked in the middle of
   * a dialog must not cost what was entered there. Returns what closes that modal and no other.
   */
  over(show: () => void): () => void {
    const below = modalLayer.layer;
    modalLayer.layer = null;
    show();
    const own = openOne();
    if (!own) modalLayer.layer = below;
    else if (below) covered.push(below);
    return () => {
      if (own && openOne() === own) modalLayer.hidden();
    };
  },
};

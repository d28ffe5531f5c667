import type { ReactNode } from 'react';
import { type Layer, type LayerLevel, type LayerOptions, openLayer } from './layers';

/** A layer of which one at most is open: what it shows next takes the place of what it shows now. */
export function createSingleLayer(level: LayerLevel) {
  let layer: Layer | undefined;
  const isShown = () => layer?.isOpen() ?? false;
  /** Tells whether there was anything to close. */
  const hide = (): boolean => {
    const wasShown = isShown();
    layer?.close();
    return wasShown;
  };
  return {
    isShown,
    hide,
    show(element: ReactNode, options?: LayerOptions): Layer {
      hide();
      layer = openLayer(level, element, options);
      return layer;
    },
    /** Gives what closes the layer that is open now, and not one that has taken its place by then. */
    closer(): () => void {
      const own = layer;
      return () => own?.close();
    },
  };
}

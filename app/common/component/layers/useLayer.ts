import { type ReactNode, useEffect, useRef } from 'react';
import { type Layer, type LayerLevel, openLayer } from './layers';

/** Draws an element above all screens for as long as there is one. `leave` has to end that. */
export function useLayer(level: LayerLevel, element: ReactNode, leave: () => void): void {
  const layer = useRef<Layer>(undefined);
  useEffect(() => {
    if (!element) {
      layer.current?.close();
      layer.current = undefined;
    } else if (layer.current) layer.current.update(element);
    else layer.current = openLayer(level, element, { leave });
  });
  useEffect(() => () => layer.current?.close(), []);
}

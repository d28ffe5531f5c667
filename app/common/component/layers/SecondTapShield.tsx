import { useEffect, useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { type Place, pressedPlace } from '../press/lastPress';
import type { LayerLevel, OpenLayer } from './layers';

/** As long as a finger needs for a second tap, in ms. */
const SECOND_TAP = 350;
/** As far as a second tap strays from the first, in points. */
const STRAY = 24;

/** Layers that ask for an answer. The others come and go by themselves. */
const asking: readonly LayerLevel[] = ['search', 'popup', 'modal'];

/**
 * Whoever answers a dialog with a double tap means the dialog alone, not the button under it. So the place of a press
 * that has closed a layer takes no other for a moment.
 */
export function SecondTapShield({ layers }: { layers: readonly OpenLayer[] }) {
  const before = useRef(layers);
  const [place, setPlace] = useState<Place>();

  useLayoutEffect(() => {
    const hasClosed = before.current.some((layer) => asking.includes(layer.level) && !layers.includes(layer));
    before.current = layers;
    if (hasClosed) setPlace(pressedPlace());
  }, [layers]);

  useEffect(() => {
    if (!place) return;
    const timer = setTimeout(() => setPlace(undefined), SECOND_TAP);
    return () => clearTimeout(timer);
  }, [place]);

  if (!place) return null;
  const { left, top } = place;
  return <View collapsable={false} style={[styles.shield, { left: left - STRAY, top: top - STRAY }]} />;
}

const styles = StyleSheet.create({
  shield: { position: 'absolute', width: 2 * STRAY, height: 2 * STRAY },
});

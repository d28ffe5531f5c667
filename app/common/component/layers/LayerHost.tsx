import { memo, useEffect, useSyncExternalStore } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { onBackKey } from '@/platform/backKey';
import { isEscape } from '@/platform/backKey/isEscape';
import { deviceEvents } from '@/platform/deviceEvents';
import '@/common/style/browserLook';
import { PressGround } from '../press/PressGround';
import { SecondTapShield } from '../press/SecondTapShield';
import { leaveLayersOfLogin, leaveTopLayer, type OpenLayer, openLayers, waitsForAnswer } from './layers';

const hasClosed = (before: readonly OpenLayer[], now: readonly OpenLayer[]): boolean =>
  before.some((layer) => waitsForAnswer(layer) && !now.includes(layer));

/**
 * A dialog is there at once, maybe with its 确定 under the finger, and a guide hangs a picker's choices right on its button.
 * Sheets cover themselves.
 */
const hasAsked = (before: readonly OpenLayer[], now: readonly OpenLayer[]): boolean =>
  now.some((layer) => (layer.level === 'dialog' || layer.level === 'guide') && !before.includes(layer));

const hasChanged = (before: readonly OpenLayer[], now: readonly OpenLayer[]): boolean =>
  hasClosed(before, now) || hasAsked(before, now);

interface KeyPress {
  target: Element;
  nativeEvent: KeyboardEvent;
  stopPropagation: () => void;
}

const LayerSlot = memo(function LayerSlot({ layer }: { layer: OpenLayer }) {
  const element = useSyncExternalStore(layer.element.subscribe, layer.element.get, layer.element.get);
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <PressGround>{element}</PressGround>
    </View>
  );
});

// In a browser text fields keep their keys to themselves, Escape too, which is the back key there.
const leaveFields =
  Platform.OS === 'web'
    ? {
        onKeyDownCapture(event: KeyPress) {
          if (!isEscape(event.nativeEvent)) return;
          // A field that has gone with its dialog can't keep the key from the page below any more.
          if (event.target.matches('input, textarea') && leaveTopLayer()) event.stopPropagation();
        },
      }
    : null;

/** Draws the open layers. It stands once, above the navigators, and lets touches through where no layer is. */
export function LayerHost() {
  const layers = useSyncExternalStore(openLayers.subscribe, openLayers.get, openLayers.get);
  useEffect(() => {
    // Pages ask for themselves; this is for whatever else stands below the layers.
    const stopBackKey = onBackKey(() => leaveTopLayer() !== undefined);
    const logout = deviceEvents.addListener('resetVrnStore', leaveLayersOfLogin);
    return () => {
      stopBackKey();
      logout.remove();
    };
  }, []);
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none" {...leaveFields}>
      {layers.map((layer) => (
        <LayerSlot key={layer.id} layer={layer} />
      ))}
      <SecondTapShield shown={layers} hasChanged={hasChanged} />
    </View>
  );
}

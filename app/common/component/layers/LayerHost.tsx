import { memo, useEffect, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { LAYERS_ID, onBackKey } from '../../../platform/backKey';
import { deviceEvents } from '../../../platform/deviceEvents';
import '../../style/browserLook';
import { SecondTapShield } from '../press/SecondTapShield';
import { leaveLayersOfLogin, leaveTopLayer, type OpenLayer, openLayers, waitsForAnswer } from './layers';

const hasClosed = (before: readonly OpenLayer[], now: readonly OpenLayer[]): boolean =>
  before.some((layer) => waitsForAnswer(layer) && !now.includes(layer));

const LayerSlot = memo(function LayerSlot({ layer }: { layer: OpenLayer }) {
  const element = useSyncExternalStore(layer.element.subscribe, layer.element.get, layer.element.get);
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {element}
    </View>
  );
});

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
    <View id={LAYERS_ID} style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {layers.map((layer) => (
        <LayerSlot key={layer.id} layer={layer} />
      ))}
      <SecondTapShield shown={layers} hasClosed={hasClosed} />
    </View>
  );
}

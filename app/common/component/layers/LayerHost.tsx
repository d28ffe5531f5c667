import { memo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import '../../style/browserLook';
import { type OpenLayer, openLayers } from './layers';
import { SecondTapShield } from './SecondTapShield';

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
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {layers.map((layer) => (
        <LayerSlot key={layer.id} layer={layer} />
      ))}
      <SecondTapShield layers={layers} />
    </View>
  );
}

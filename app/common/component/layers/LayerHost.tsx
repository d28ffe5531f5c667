import { memo, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import '../../style/browserLook';
import { SecondTapShield } from '../press/SecondTapShield';
import { type LayerLevel, type OpenLayer, openLayers } from './layers';

/** Layers that ask for an answer. The others come and go by themselves. */
const asking: readonly LayerLevel[] = ['search', 'popup', 'modal'];

const hasClosed = (before: readonly OpenLayer[], now: readonly OpenLayer[]): boolean =>
  before.some((layer) => asking.includes(layer.level) && !now.includes(layer));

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
      <SecondTapShield shown={layers} hasClosed={hasClosed} />
    </View>
  );
}

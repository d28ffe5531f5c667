import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { openLayer } from '@/common/component/layers/layers';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { PinFace } from './PinFace';

export interface Place {
  x: number;
  y: number;
  width: number;
  height: number;
}

/** Where it leads to the top, and where to the bottom. */
export interface PinLabels {
  top: string;
  bottom: string;
}

interface PinOverlayProps {
  /** Of the tile, in the window. */
  tile: Place;
  onSort: (top: boolean) => void;
  labels?: PinLabels;
  close: () => void;
}

function PinOverlay({ tile, onSort, labels, close }: PinOverlayProps) {
  const area = useRef<View>(null);
  // The layer may not begin where the window does.
  const [origin, setOrigin] = useState<{ x: number; y: number }>();
  const choose = (top: boolean) => {
    close();
    onSort(top);
  };
  return (
    <View
      ref={area}
      style={StyleSheet.absoluteFill}
      onLayout={() => area.current?.measureInWindow((x, y) => setOrigin({ x, y }))}
    >
      <DimPressArea
        testID="pin-background"
        accessible={false}
        focusable={false}
        activeOpacity={1}
        style={StyleSheet.absoluteFill}
        onPress={close}
      />
      {origin && (
        <View
          accessibilityRole="menu"
          style={[
            styles.box,
            {
              left: tile.x - origin.x,
              top: tile.y - origin.y,
              width: tile.width,
              height: tile.height,
            },
          ]}
        >
          <DimPressArea accessibilityRole="menuitem" onPress={() => choose(true)}>
            <PinFace top label={labels?.top} />
          </DimPressArea>
          <DimPressArea accessibilityRole="menuitem" onPress={() => choose(false)}>
            <PinFace label={labels?.bottom} />
          </DimPressArea>
        </View>
      )}
    </View>
  );
}

/** Asks over a tile whether its goods shall be the first or the last. Returns the function that takes it away. */
export function openPinOverlay(tile: Place, onSort: (top: boolean) => void, labels?: PinLabels): () => void {
  const layer = openLayer(
    'menu',
    <PinOverlay tile={tile} onSort={onSort} labels={labels} close={() => layer.close()} />,
  );
  return () => layer.close();
}

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    justifyContent: 'center',
    ...bs.setBorderRadius(16),
    overflow: 'hidden',
    backgroundColor: 'rgba(0, 0, 0, 0.5)',
  },
});

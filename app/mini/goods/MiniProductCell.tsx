/*
 * Draws one tile of the goods grid and turns touches into calls of its parent. A tap passes the
 * goods to `onPress`. A long press measures the tile and opens an overlay at its place, whose
 * answer goes to `onSort`. The cell is memoized, so it skips renders only as long as the parent
 * hands in the same goods and callbacks.
 */
import { memo, useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { GridGoods } from '@/business/cashier/grid/goodsList';
import { openPinOverlay } from '@/business/cashier/grid/pinOverlay';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

const labels = { top: '排在最前', bottom: '排在最后' };

interface MiniProductCellProps {
  item: GridGoods;
  onPress: (goods: GridGoods) => void;
  /** Pins the goods to the start of the grid, or to its end. */
  onSort: (goods: GridGoods, top: boolean) => void;
}

/** Goods to choose; a long press asks for their place in the grid. */
export const MiniProductCell = memo(function MiniProductCell({
  item,
  onPress,
  onSort,
}: MiniProductCellProps) {
  const tile = useRef<View>(null);
  // The overlay lies outside the grid and needs the tile's place in the window, not in its row.
  // Measuring answers through a callback, and without a mounted tile nothing opens.
  const hold = () =>
    tile.current?.measureInWindow((x, y, width, height) => {
      openPinOverlay({ x, y, width, height }, (top) => onSort(item, top), labels);
    });
  return (
    <DimPressArea testID="goods" accessibilityRole="button" onPress={() => onPress(item)} onLongPress={hold}>
      <View ref={tile} style={styles.tile}>
        <View style={styles.mark} />
        <Text numberOfLines={3} style={styles.name}>
          {item.productName}
        </Text>
      </View>
    </DimPressArea>
  );
});

/**
 * `bs.setWidth` returns a style object, so the radii of the mark take the scaled number out of its
 * `width`.
 */
const styles = StyleSheet.create({
  tile: {
    ...bs.rowCenterC,
    ...bs.setWidth(334),
    ...bs.setHeight(200),
    ...bs.setPaddingHorizontal(24),
    ...bs.setBorderRadius(12),
    ...bs.setBorderWidth(2),
    borderColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  mark: {
    position: 'absolute',
    ...bs.setTop(20),
    left: 0,
    ...bs.setWidth(8),
    ...bs.setHeight(36),
    borderTopRightRadius: bs.setWidth(4).width,
    borderBottomRightRadius: bs.setWidth(4).width,
    backgroundColor: color.background_green_common,
  },
  name: {
    flexShrink: 1,
    ...bs.setFont(36),
    fontWeight: 'bold',
    textAlign: 'center',
    color: color.text_main_color,
  },
});

import { memo, useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { CARD_HEIGHT } from './GoodsCard';
import { GoodsTile, type TileSettings } from './GoodsTile';
import type { GridGoods } from './goodsList';

export interface GoodsRowProps {
  /** Counted from the top. */
  row: number;
  left: GridGoods;
  /** The last row of an odd number of goods has none. */
  right?: GridGoods;
  settings: TileSettings;
}

/** As many rows as a search shows at first. */
const FIRST_ROWS = 7;

/** Two tiles. Those that a search doesn't show at first change once the others have. */
export const GoodsRow = memo(function GoodsRow({ row, left, right, settings }: GoodsRowProps) {
  const isFirst = row < FIRST_ROWS;
  const laterLeft = useDeferredValue(left);
  const laterRight = useDeferredValue(right);
  return (
    <GoodsPair
      row={row}
      left={isFirst ? left : laterLeft}
      right={isFirst ? right : laterRight}
      settings={settings}
    />
  );
});

const GoodsPair = memo(function GoodsPair({ row, left, right, settings }: GoodsRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.cell}>
        <GoodsTile index={row * 2} model={left} settings={settings} />
      </View>
      <View style={styles.cell}>
        {right && <GoodsTile index={row * 2 + 1} model={right} settings={settings} />}
      </View>
    </View>
  );
});

export const rowHeight = bs.setHeight(CARD_HEIGHT + 16).height;

const styles = StyleSheet.create({
  row: { height: rowHeight, ...bs.rowStartS, ...bs.setPaddingHorizontal(12), gap: bs.setWidth(8).width },
  cell: { flex: 1 },
});

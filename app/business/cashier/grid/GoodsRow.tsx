import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { bs } from '../../../common/style/bs';
import { STALL_SALE_TYPE } from '../../../core/enums';
import { useAppSelector } from '../../../core/store/hooks';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import { DMCashGoodsItem } from './DMCashGoodsItem';
import { CARD_HEIGHT } from './GoodsCard';
import type { GoodsTileProps } from './GoodsTile';
import type { GridGoods } from './goodsList';
import { ZYCashGoodsItem } from './ZYCashGoodsItem';

export interface TileSettings extends Omit<GoodsTileProps, 'index' | 'model' | 'isSelected'> {
  /** What is in the cart is framed. */
  marksCart: boolean;
}

interface TileProps {
  index: number;
  model: GridGoods;
  settings: TileSettings;
}

/** A tile that follows the cart by itself: the others stay as they are. */
const Tile = memo(function Tile({ index, model, settings: { marksCart, ...tile } }: TileProps) {
  const isSelected = useAppSelector(
    ({ shop }) => marksCart && ShopDataHandle.check.shoppingCardContentMapHasGoods(shop.contentMap, model),
  );
  const Item = model.saleType === STALL_SALE_TYPE.self_support_goods ? ZYCashGoodsItem : DMCashGoodsItem;
  return <Item {...tile} index={index} model={model} isSelected={isSelected} />;
});

export interface GoodsRowProps {
  /** Counted from the top. */
  row: number;
  left: GridGoods;
  /** The last row of an odd number of goods has none. */
  right?: GridGoods;
  settings: TileSettings;
}

export const GoodsRow = memo(function GoodsRow({ row, left, right, settings }: GoodsRowProps) {
  return (
    <View style={styles.row}>
      <View style={styles.cell}>
        <Tile index={row * 2} model={left} settings={settings} />
      </View>
      <View style={styles.cell}>
        {right && <Tile index={row * 2 + 1} model={right} settings={settings} />}
      </View>
    </View>
  );
});

export const rowHeight = bs.setHeight(CARD_HEIGHT + 16).height;

const styles = StyleSheet.create({
  row: { height: rowHeight, ...bs.rowStartS, ...bs.setPaddingHorizontal(12), gap: bs.setWidth(8).width },
  cell: { flex: 1 },
});

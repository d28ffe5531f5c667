import { memo, useRef } from 'react';
import type { View } from 'react-native';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { useRowGuard } from '@/common/component/press/useRowGuard';
import type { CashGoodsUnit } from '@/core/api/cashierApi';
import { useAppSelector } from '@/core/store/hooks';
import { ShopDataHandle } from '../cart/ShopDataHandle';
import { GoodsCard } from './GoodsCard';
import type { GridGoods } from './goodsList';
import { createGoodsOptions } from './goodsOptions';
import { openPinOverlay } from './pinOverlay';
import { tileKindOf } from './tileKinds';

/** What all tiles of a grid share. */
export interface TileSettings {
  /** The grid shows the goods of the whole stall, so that each tells where it comes from. */
  isAll: boolean;
  /** Whose goods they are is told in a corner. */
  showFlag: boolean;
  showsStock: boolean;
  /** What is in the open cart is framed. */
  marksCart: boolean;
  onClick: (goods: GridGoods, index: number) => void;
  onClickUnit: (goods: GridGoods, unit: CashGoodsUnit) => void;
  onClickMultiLevel: (level: GridGoods, unit?: CashGoodsUnit) => void;
  /** Pins the goods to the top of the list, or to its bottom. */
  onSort: (goods: GridGoods, top: boolean) => void;
}

export interface GoodsTileProps {
  /** Place in the grid; even ones stand in the left column. */
  index: number;
  model: GridGoods;
  settings: TileSettings;
}

/**
 * Goods of the grid. A tap takes them, or asks how they are to be sold; a long press asks for their place in the list.
 * Each tile follows the cart by itself, so that the others stay as they are.
 */
export const GoodsTile = memo(function GoodsTile({ index, model, settings }: GoodsTileProps) {
  const { isAll, showFlag, showsStock, marksCart, onClick, onSort } = settings;
  const isSelected = useAppSelector(
    ({ shop }) => marksCart && ShopDataHandle.check.shoppingCardContentMapHasGoods(shop.contentMap, model),
  );
  const tile = useRef<View>(null);
  const guard = useRowGuard(`${model.batchId} ${model.batchItemId}`);
  const hold = () =>
    tile.current?.measureInWindow((x, y, width, height) => {
      openPinOverlay({ x, y, width, height }, (top) => onSort(model, top));
    });
  const { flag, originOf } = tileKindOf(model);
  const card = (
    <GoodsCard
      ref={tile}
      goods={model}
      origin={isAll ? originOf(model) : undefined}
      flag={showFlag ? flag : undefined}
      showsStock={showsStock}
      isSelected={isSelected}
    />
  );

  const options = createGoodsOptions(model);
  if (options.length === 0) {
    return (
      <DimPressArea
        {...guard}
        accessibilityRole="button"
        activeOpacity={0.7}
        onPress={() => onClick(model, index)}
        onLongPress={hold}
      >
        {card}
      </DimPressArea>
    );
  }
  return (
    <PopoverMenu
      data={options.map(({ title }, value) => ({ title, value }))}
      minWidth={240}
      veritalModel
      placement={index % 2 === 0 ? 'right' : 'left'}
      activeOpacity={0.7}
      onLongPress={hold}
      onSelect={(_value, position) => {
        const { level, unit } = options[position];
        if (level) settings.onClickMultiLevel(level, unit);
        else if (unit) settings.onClickUnit(model, unit);
      }}
    >
      {card}
    </PopoverMenu>
  );
});

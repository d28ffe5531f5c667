import { type ReactNode, useRef } from 'react';
import { View } from 'react-native';
import { PopoverMenu } from '../../../common/component/popover/PopoverMenu';
import { DimPressArea } from '../../../common/component/press/DimPressArea';
import type { CashGoodsUnit } from '../../goods/models';
import type { ColumnEntry } from '../home/columnEntries';
import type { GridGoods } from './goodsList';
import { createGoodsOptions } from './goodsOptions';
import { openPinOverlay } from './pinOverlay';

/** What the grid gives each of its tiles. */
export interface GoodsTileProps {
  /** Place in the grid; even ones stand in the left column. */
  index: number;
  model: GridGoods;
  /** What the grid's goods are narrowed to. */
  batch: ColumnEntry;
  /** Whose goods they are is told in a corner. */
  showFlag: boolean;
  showsStock: boolean;
  /** The open cart holds the goods. */
  isSelected: boolean;
  onClick: (goods: GridGoods, index: number) => void;
  onClickUnit: (goods: GridGoods, unit: CashGoodsUnit) => void;
  onClickMultiLevel: (level: GridGoods, unit?: CashGoodsUnit) => void;
  /** Pins the goods to the top of the list, or to its bottom. */
  onSort: (goods: GridGoods, top: boolean) => void;
}

type TouchProps = Pick<
  GoodsTileProps,
  'index' | 'model' | 'onClick' | 'onClickUnit' | 'onClickMultiLevel' | 'onSort'
> & { children: ReactNode };

/**
 * The touches of a tile: a tap takes the goods or asks how they are to be sold, a long press asks for their place in
 * the list.
 */
export function GoodsTile({
  index,
  model,
  onClick,
  onClickUnit,
  onClickMultiLevel,
  onSort,
  children,
}: TouchProps) {
  const tile = useRef<View>(null);
  const hold = () =>
    tile.current?.measureInWindow((x, y, width, height) => {
      openPinOverlay({ x, y, width, height }, (top) => onSort(model, top));
    });
  const card = (
    <View ref={tile} testID="goods" collapsable={false}>
      {children}
    </View>
  );

  const options = createGoodsOptions(model);
  if (options.length === 0) {
    return (
      <DimPressArea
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
        if (level) onClickMultiLevel(level, unit);
        else if (unit) onClickUnit(model, unit);
      }}
    >
      {card}
    </PopoverMenu>
  );
}

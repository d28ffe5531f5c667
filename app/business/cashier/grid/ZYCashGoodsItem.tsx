/*
 * Puts a GoodsCard into a GoodsTile for goods that carry the orange corner flag 自. Unlike a plain
 * supplier line, the origin can also be a category.
 */
import { memo } from 'react';
import { type ColumnEntry, isAllEntry } from '../home/columnEntries';
import { type CornerFlag, GoodsCard } from './GoodsCard';
import { GoodsTile, type GoodsTileProps } from './GoodsTile';
import type { GridGoods } from './goodsList';
import { supplierLine } from './originLine';

const flag: CornerFlag = { text: '自', color: '#F98940', ground: '#FFF1E6' };

/**
 * Goods with a batchId above 0 name their supplier; with 0 or none they name their category. An
 * empty category name counts as missing and gives 未分类.
 */
function originOf(goods: GridGoods, batch: ColumnEntry): string | undefined {
  if (!isAllEntry(batch)) return undefined;
  return (goods.batchId ?? 0) > 0 ? supplierLine(goods) : goods.categoryName || '未分类';
}

/** The stall's own goods. */
export const ZYCashGoodsItem = memo(function ZYCashGoodsItem({
  batch,
  showFlag,
  showsStock,
  isSelected,
  ...touches
}: GoodsTileProps) {
  const { model } = touches;
  return (
    <GoodsTile {...touches}>
      <GoodsCard
        goods={model}
        origin={originOf(model, batch)}
        flag={showFlag ? flag : undefined}
        showsStock={showsStock}
        isSelected={isSelected}
      />
    </GoodsTile>
  );
});

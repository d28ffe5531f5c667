/*
 * Puts a GoodsCard into a GoodsTile for goods that carry the blue corner flag 代. The supplier line
 * is passed only while the batch is an entry for all goods, and the remaining props go on to the
 * tile unchanged.
 */
import { memo } from 'react';
import { isAllEntry } from '../home/columnEntries';
import { type CornerFlag, GoodsCard } from './GoodsCard';
import { GoodsTile, type GoodsTileProps } from './GoodsTile';
import { supplierLine } from './originLine';

const flag: CornerFlag = { text: '代', color: '#158FEE', ground: '#E3F3FF' };

/** Goods of a batch. */
export const DMCashGoodsItem = memo(function DMCashGoodsItem({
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
        origin={isAllEntry(batch) ? supplierLine(model) : undefined}
        flag={showFlag ? flag : undefined}
        showsStock={showsStock}
        isSelected={isSelected}
      />
    </GoodsTile>
  );
});

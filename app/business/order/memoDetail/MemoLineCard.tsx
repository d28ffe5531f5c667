/*
 * Turns one goods line into a bordered card: name and subtotal, origin and flags, remark, a grid
 * of figures and a row for its baskets. `getProduceVoLstData` makes the cells from the line, its
 * pack kind and its unit, and `FigureGrid` only lays them out. `memo` keeps cards with an
 * unchanged line and place from being drawn again, which counts because `MemoGoodsList` renders
 * anew each time it lets more lines in.
 */
import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isOn } from '@/common/component/business/orderRows/orderRowTexts';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { IncludeTrade, ReplenishFlag } from '@/common/component/labels/LineFlag';
import { SupplierBatchCarNo } from '@/common/component/labels/SupplierBatchCarNo';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoGoodsLine } from '@/core/api/memoApi';
import { num } from '@/core/num';
import { configManager } from '@/login/config/configManager';
import { getProduceVoLstData, type MemoLineCell } from './getProduceVoLstData';

interface MemoLineCardProps {
  /**
   * Compared by identity: a line changed in place would leave the card as it was, so a change has
   * to come as a new object.
   */
  line: MemoGoodsLine;
  /** Counted from 1. */
  place: number;
}

/** A goods line with all its figures. */
export const MemoLineCard = memo(function MemoLineCard({ line, place }: MemoLineCardProps) {
  // Converted once, so that the label and the grid work from the same number even if the field
  // holds text. A missing kind becomes NaN.
  const packKind = Number(line.packKind);
  const { packWeight, remark } = line;
  // Supplier, remark and baskets take up room only when there is something to show. The unit is
  // read from the settings during rendering, so a change of settings alone doesn't redraw a
  // memoised card.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.name}>{`${place}.${line.goodsAttrName ?? ''}`}</Text>
        <Text style={styles.subtotal}>{`小计：${line.saleAmount || 0}元`}</Text>
      </View>
      <View style={styles.head}>
        <View style={styles.origin}>
          <GoodsLabel goodsKindType={packKind} packWeight={packWeight} />
          {line.supplierName ? <SupplierBatchCarNo model={line} style={styles.supplier} /> : null}
        </View>
        <View style={styles.flags}>
          <IncludeTrade visible={isOn(line.isIncludeTrade)} />
          <ReplenishFlag visible={isOn(line.replenishFlag)} />
        </View>
      </View>
      {remark ? <Text style={styles.remark}>{`备注：${remark}`}</Text> : null}
      <View style={styles.grid}>
        <FigureGrid cells={getProduceVoLstData(line, packKind, configManager.getUnitWithData(line))} />
      </View>
      {!num.lessOrEqualZero(line.basketCount) && <BasketRow line={line} />}
    </View>
  );
});

/**
 * Puts the cells into rows of three, from left to right in the order given.
 */
function FigureGrid({ cells }: { cells: readonly MemoLineCell[] }) {
  // Each index divisible by three starts a row, and the others add nothing. Seven cells start rows
  // at 0, 3 and 6, which hold three, three and one. An empty list gives no rows.
  const rows = cells.flatMap((_, start) => (start % 3 === 0 ? [cells.slice(start, start + 3)] : []));
  // A cell without a label is still drawn, blank, and so keeps its column in line with the rows
  // above. In a row of fewer than three, the cells would stretch to fill the width. Only columns 0
  // and 1 have a line on their right, since the third ends at the card's border.
  return rows.map((row, rowIndex) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: the cells have places, not names
    <View key={rowIndex} style={styles.row}>
      {row.map(({ label, value }, column) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the cells have places, not names
        <View key={column} style={[styles.cell, column < 2 && styles.lineAfter]}>
          {label ? (
            <Text numberOfLines={2} adjustsFontSizeToFit style={styles.figure}>
              {`${label}：${value}`}
            </Text>
          ) : null}
        </View>
      ))}
    </View>
  ));
}

/**
 * Drawn only for a basket count above zero, which the card has checked. The count is therefore
 * printed as it is, while a missing price or deposit shows as 0.
 */
function BasketRow({ line }: { line: MemoGoodsLine }) {
  return (
    <View style={[styles.row, styles.baskets]}>
      <Text style={[styles.figure, styles.bold]}>{line.basketName}</Text>
      <Text style={styles.figure}>{`数量：${line.basketCount}个`}</Text>
      <Text style={styles.figure}>{`单价：${line.basketUnitPrice || 0}元/个`}</Text>
      <Text style={[styles.figure, styles.atEnd]}>{`小计：${line.subTotalDepositAmount || 0}元`}</Text>
    </View>
  );
}

/**
 * `columnGap` needs a plain number, hence `.width` on what the helper returns. The basket row may
 * wrap on a narrow screen, and `marginLeft: 'auto'` in `atEnd` takes up the free space, so the
 * subtotal stands at the right edge of whichever line it lands on.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setMarginTop(24),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    borderColor: color.border_common,
  },
  head: { ...bs.rowSbC, ...bs.setPaddingHorizontal(16), ...bs.setPaddingTop(16) },
  name: { ...bs.setFont(30), flex: 1, fontWeight: '700', color: color.text_main_color },
  subtotal: { ...bs.setFont(28), ...bs.setMarginLeft(16), flexShrink: 0, color: color.text_main_color },
  origin: { flexDirection: 'row', alignItems: 'center', flex: 1 },
  supplier: { ...bs.setMarginLeft(12), flex: 1 },
  flags: { flexDirection: 'row', columnGap: bs.setWidth(8).width },
  remark: {
    ...bs.setFont(26),
    ...bs.setPaddingHorizontal(16),
    ...bs.setPaddingTop(8),
    color: color.text_auxiliary,
  },
  grid: bs.setMarginTop(16),
  row: { flexDirection: 'row', ...bs.setBorderTopWidth(2), borderTopColor: color.border_common },
  cell: {
    flex: 1,
    justifyContent: 'center',
    ...bs.setMinHeight(58),
    ...bs.setPaddingHorizontal(12),
    ...bs.setPaddingVertical(8),
  },
  lineAfter: { ...bs.setBorderRightWidth(2), borderRightColor: color.border_common },
  figure: { ...bs.setFont(24), color: color.text_main_color },
  baskets: {
    alignItems: 'center',
    alignContent: 'center',
    flexWrap: 'wrap',
    columnGap: bs.setWidth(24).width,
    ...bs.setMinHeight(58),
    ...bs.setPaddingHorizontal(12),
    ...bs.setPaddingVertical(8),
  },
  bold: { fontWeight: '700' },
  atEnd: { marginLeft: 'auto' },
});

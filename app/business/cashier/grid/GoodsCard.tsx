/*
 * Draws one goods tile from its props alone: the name, a row of labels, up to two lines for origin
 * and stock, and a corner flag. It reads no store and handles no touches; GoodsTile works out the
 * selection, the origin and the flag, and wraps the card in something that can be pressed. The
 * height is fixed, so whatever is left out leaves a gap instead of making the tile shorter.
 */
import type { Ref } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { getStockDescModel } from '@/common/component/business/goodsEntry/stockText';
import { BasketLabel } from '@/common/component/labels/BasketLabel';
import { GoodsLabel, GoodsLevelLabel } from '@/common/component/labels/GoodsLabel';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { GridGoods } from './goodsList';
import type { TileKind } from './tileKinds';

export interface GoodsCardProps {
  /**
   * Reaches the outer View, which GoodsTile measures on a long press to place the pin overlay.
   * That View keeps collapsable={false} because Android may otherwise flatten it away and leave
   * nothing to measure.
   */
  ref?: Ref<View>;
  goods: GridGoods;
  /** Where the goods come from; nothing when the list says it already. */
  origin?: string;
  flag?: TileKind['flag'];
  /** The user may see stocks. */
  showsStock: boolean;
  isSelected: boolean;
}

/**
 * In design units. GoodsRow adds 16 to it for the height of a row, so a change here moves the rows
 * as well.
 */
export const CARD_HEIGHT = 210;
/**
 * Length from which a name takes the smaller text: six characters stay at font 36 with lines of
 * 46, seven get font 32 with lines of 40. Two lines then need 80 units instead of 92.
 */
const LONG_NAME = 7;

/** What a tile shows of its goods. */
export function GoodsCard({ ref, goods, origin, flag, showsStock, isSelected }: GoodsCardProps) {
  const { productName, headId = 0, uniteStock, packKind, packWeight, basketType = 0, basketName } = goods;
  const hasLevels = headId > 0;
  // Goods with levels show a stock only when uniteStock is set; those without levels need nothing
  // but showsStock. In the other cases no text is worked out and the line is missing.
  const stock = showsStock && (!hasLevels || uniteStock) ? getStockDescModel(goods) : undefined;
  return (
    <View ref={ref} testID="goods" collapsable={false} style={[styles.card, isSelected && styles.selected]}>
      <Text
        testID="goods-name"
        numberOfLines={2}
        style={[styles.name, productName.length >= LONG_NAME && styles.longName, flag && styles.besideFlag]}
      >
        {productName}
      </Text>
      <View style={styles.labels}>
        {hasLevels ? <GoodsLevelLabel /> : <GoodsLabel goodsKindType={packKind} packWeight={packWeight} />}
        {basketType !== 0 && (
          <BasketLabel basketType={basketType} basketName={basketName} style={styles.basket} />
        )}
      </View>
      <View style={styles.lines}>
        {origin ? (
          <Text numberOfLines={1} style={styles.line}>
            {origin}
          </Text>
        ) : null}
        {stock && (
          <Text numberOfLines={1} style={[styles.line, stock.warning && styles.warning]}>
            存:{stock.desc}
          </Text>
        )}
      </View>
      {flag && (
        <Text style={[styles.flag, { backgroundColor: flag.ground, color: flag.color }]}>{flag.text}</Text>
      )}
    </View>
  );
}

/**
 * Border and padding add up to the same in both states: 2 + 14 = 5 + 11 across and 2 + 10 = 5 + 7
 * down. Change one of them and the content jumps when the tile is selected.
 */
const styles = StyleSheet.create({
  card: {
    ...bs.setHeight(CARD_HEIGHT),
    ...bs.setBorderRadius(16),
    ...bs.setBorderWidth(2),
    ...bs.setPaddingHorizontal(14),
    ...bs.setPaddingVertical(10),
    borderColor: color.border_common,
    backgroundColor: color.text_white,
    overflow: 'hidden',
  },
  // The frame grows inwards and the content stays where it is.
  selected: {
    ...bs.setBorderWidth(5),
    ...bs.setPaddingHorizontal(11),
    ...bs.setPaddingVertical(7),
    borderColor: color.background_green_common,
  },
  name: {
    ...bs.setFont(36),
    lineHeight: bs.setHeight(46).height,
    fontWeight: '700',
    color: color.text_main_color,
  },
  longName: { ...bs.setFont(32), lineHeight: bs.setHeight(40).height },
  // Six characters of the larger text just have room.
  besideFlag: bs.setPaddingRight(28),
  labels: { ...bs.rowStartC, ...bs.setMaxWidth(200), ...bs.setMarginTop(2) },
  basket: bs.setMarginLeft(8),
  // At the bottom, so that neighbours line up whatever their names need.
  lines: { flex: 1, justifyContent: 'flex-end' },
  line: { ...bs.setFont(24), lineHeight: bs.setHeight(30).height, color: color.text_normal_black },
  warning: { color: color.text_red_warning },
  flag: {
    position: 'absolute',
    top: 0,
    right: 0,
    ...bs.setSquareImageStyle(42),
    ...bs.setBorderBottomLeftRadius(12),
    ...bs.setFont(26),
    ...bs.setVerticalCenter(42),
    fontWeight: '600',
    textAlign: 'center',
    overflow: 'hidden',
  },
});

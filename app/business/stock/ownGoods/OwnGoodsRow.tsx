/*
 * Draws a row of the stock table and the head above it. A press on the stock figures opens the
 * goods, and the menu at the end hands the chosen action and the same goods to count. The row
 * drops its menu when count is missing and the head drops its title when canCount is false, so the
 * caller has to derive both from one right. Nothing but equal widths and paddings keeps the
 * columns of head and rows in line.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { GoodDetailCell } from '@/common/component/business/orderRows/GoodDetailCell';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { PopoverMenu } from '@/common/component/popover/PopoverMenu';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isDisabled } from '@/core/goodsState';
import type { StockProductRow } from '../requests';

export type CountAction = 'takeStock' | 'lostStock';

/**
 * The menu gives a chosen value back to onSelect, where it is cast to CountAction. The type of
 * this list is what makes that cast hold.
 */
const actions: { value: CountAction; title: string }[] = [
  { value: 'takeStock', title: '盘点' },
  { value: 'lostStock', title: '报损' },
];

export interface OwnGoodsActions {
  open: (goods: StockProductRow) => void;
  /** Missing for who may not. */
  count?: (action: CountAction, goods: StockProductRow) => void;
}

interface OwnGoodsRowProps extends OwnGoodsActions {
  goods: StockProductRow;
  /** Counted from 0. */
  place: number;
}

/**
 * Redrawn only when the goods, the place or one of the functions changes, so callers should pass
 * functions that stay the same. Place 0 is written "1." and stays white, place 1 is written "2."
 * and gets the tint. Goods without a name show their number alone.
 */
export const OwnGoodsRow = memo(({ goods, place, open, count }: OwnGoodsRowProps) => {
  const { productName, packKind, packWeight, numberUnit, stockNumber, stockWeight, stockDesc } = goods;
  // Disabled goods get a ribbon and pale text, but can still be opened and counted.
  const isOff = isDisabled(goods);
  // Puts the stock fields under the names that GoodDetailCell reads.
  const stock = { packKind, numberUnit, number: stockNumber, weight: stockWeight, desc: stockDesc };
  return (
    <View testID="own-goods" style={[styles.row, place % 2 === 1 && styles.oddRow]}>
      {isOff && <CornerRibbon text="停用" />}
      <View style={styles.goods}>
        <Text numberOfLines={3} style={[styles.name, isOff && styles.off]}>
          {`${place + 1}.${productName ?? ''}`}
        </Text>
        <GoodsLabel goodsKindType={Number(packKind)} packWeight={packWeight} disable={isOff} />
      </View>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel={`${productName}库存详情`}
        style={styles.stock}
        onPress={() => open(goods)}
      >
        <GoodDetailCell data={stock} style={styles.amount} styleStop={[styles.figure, isOff && styles.off]} />
        <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />
      </DimPressArea>
      {count && (
        <PopoverMenu
          veritalModel
          itemWidth={124}
          placement="auto"
          data={actions}
          onSelect={(action) => count(action as CountAction, goods)}
        >
          <View accessibilityRole="button" accessibilityLabel={`操作${productName}`} style={styles.more}>
            <Image source={img.iconMore} resizeMode="contain" style={styles.icon} />
          </View>
        </PopoverMenu>
      )}
    </View>
  );
});

interface HeadProps {
  /**
   * Has to agree with whether the rows get count. Otherwise the stock column of the head would
   * stand 112 design units beside that of the rows.
   */
  canCount: boolean;
}

/** Over the rows, in their columns. */
export const OwnGoodsHead = ({ canCount }: HeadProps) => (
  <View style={styles.head}>
    <Text style={[styles.headText, styles.goods]}>货品</Text>
    <Text style={[styles.headText, styles.headStock]}>库存</Text>
    {canCount && <Text style={[styles.headText, styles.headMore]}>操作</Text>}
  </View>
);

/**
 * Used by the title in the head and by the button in the row, which keeps that column in line.
 */
const OPERATE_WIDTH = 112;

/**
 * Head and row share the side paddings of 32 and 16 and the stock width of 260, each written
 * twice: change them in pairs. The 40 to the right of the stock title equal the arrow of 32 and
 * its margin of 8, so the title ends where the figures end. The goods column takes what is left.
 */
const styles = StyleSheet.create({
  head: {
    ...bs.rowStartC,
    ...bs.setHeight(72),
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingRight(16),
    backgroundColor: color.background_gray,
  },
  headText: { ...bs.setFont(28), color: color.text_subtitle },
  headStock: { ...bs.setWidth(260), ...bs.setPaddingRight(40), textAlign: 'right' },
  headMore: { ...bs.setWidth(OPERATE_WIDTH), textAlign: 'center' },
  row: {
    ...bs.rowStartC,
    ...bs.setMinHeight(128),
    ...bs.setPaddingLeft(32),
    ...bs.setPaddingRight(16),
    backgroundColor: color.background_white_common,
  },
  oddRow: { backgroundColor: '#FAFAFA' },
  goods: { flex: 1, alignItems: 'flex-start', ...bs.setPaddingVertical(16), ...bs.setMarginRight(16) },
  name: { ...bs.setFont(32), ...bs.setMarginBottom(8), color: color.text_main_color },
  off: { color: color.text_placeholder },
  stock: { ...bs.rowEndC, ...bs.setWidth(260), ...bs.setMinHeight(128) },
  amount: { justifyContent: 'flex-end', flexShrink: 1 },
  figure: { ...bs.setFont(30), lineHeight: bs.setHeight(42).height },
  arrow: { ...bs.setSquareImageStyle(32), ...bs.setMarginLeft(8) },
  more: { ...bs.rowCenterC, ...bs.setWidth(OPERATE_WIDTH), ...bs.setHeight(128) },
  icon: bs.setSquareImageStyle(40),
});

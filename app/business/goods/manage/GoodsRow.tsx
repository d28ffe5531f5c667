/*
 * Draws one entry of the catalogue with its name, its tags and, if disabled, a ribbon. The
 * handlers decide what the row can do: without onPress it has no arrow and doesn't react, and with
 * onDelete it is wrapped in a SwipeItem. As it is memoised, it is drawn again only when a prop
 * changes, which pays off only if the parent passes the same handlers each time.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { BasketLabel } from '@/common/component/labels/BasketLabel';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel, GoodsLevelLabel } from '@/common/component/labels/GoodsLabel';
import { SwipeItem } from '@/common/component/listView/SwipeItem';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { STALL_SALE_METHOD } from '@/core/enums';
import type { ProductVO } from '../models';

interface GoodsRowProps {
  /**
   * Handed back whole to both handlers, so that they can read from it what they need, such as
   * productId and existLevel.
   */
  goods: ProductVO;
  /** The stall sells on consignment and its own goods. */
  showsSaleType: boolean;
  /** Missing for who may not open goods. */
  onPress?: (goods: ProductVO) => void;
  /** Missing for who may not delete any. */
  onDelete?: (goods: ProductVO) => void;
}

/** Goods in the list of the catalogue. */
export const GoodsRow = memo(function GoodsRow({ goods, showsSaleType, onPress, onDelete }: GoodsRowProps) {
  // With existLevel the label for levels takes the place of the one for pack kind and weight. The
  // basket label needs a type above 0 and a name: type 2 with a name shows it, while type 0, a
  // missing type (NaN once converted) or a missing name doesn't.
  const { productName, productStatus, existLevel, packKind, packWeight, basketType, basketName } = goods;
  // Only 0 counts as disabled. Goods whose status is missing look like enabled ones.
  const isDisabled = productStatus === 0;
  // Built before the decision on swiping, so that the same content can stand alone or inside
  // SwipeItem.
  const row = (
    <DimPressArea
      testID="goods-row"
      accessibilityRole={onPress && 'button'}
      disabled={!onPress}
      style={styles.row}
      onPress={() => onPress?.(goods)}
    >
      <View style={[styles.texts, !showsSaleType && styles.oneLine]}>
        <Text numberOfLines={2} style={[styles.name, isDisabled && styles.disabled]}>
          {productName}
        </Text>
        <View style={styles.tags}>
          {showsSaleType && <SaleTypeTag saleType={goods.saleType} />}
          {existLevel ? (
            <GoodsLevelLabel fontSize={28} style={styles.levels} />
          ) : (
            <GoodsLabel size="big" goodsKindType={packKind} packWeight={packWeight} disable={isDisabled} />
          )}
          {Number(basketType) > 0 && basketName ? (
            <BasketLabel basketType={basketType} basketName={basketName} style={styles.basket} />
          ) : null}
        </View>
      </View>
      {onPress && <Image source={img.iconRightArrowGray} resizeMode="contain" style={styles.arrow} />}
      {isDisabled && <CornerRibbon text="停用" />}
    </DimPressArea>
  );
  // Swiping to delete doesn't depend on onPress: somebody who may delete but not open goods gets a
  // row that can be swiped but not pressed.
  return onDelete ? <SwipeItem deleteItem={() => onDelete(goods)}>{row}</SwipeItem> : row;
});

/**
 * Any sale type other than self_support, even a missing one, is shown as 代卖. GoodsRow uses the tag
 * only where showsSaleType is set.
 */
function SaleTypeTag({ saleType }: Pick<ProductVO, 'saleType'>) {
  const isOwn = saleType === STALL_SALE_METHOD.self_support;
  return (
    <View style={[styles.saleType, isOwn ? styles.own : styles.consigned]}>
      <Text style={[styles.saleTypeName, isOwn ? styles.ownName : styles.consignedName]}>
        {isOwn ? '自营' : '代卖'}
      </Text>
    </View>
  );
}

/**
 * With a sale type the tags stand below the name, 12 apart. Without one, oneLine puts them beside
 * the name and lets them wrap when there is no room. The height of 104 is a minimum, so a name of
 * two lines can make the row taller. Gaps take a plain number, which is why the height or width is
 * picked out of what bs returns.
 */
const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setMinHeight(104),
    // The ribbon of disabled goods ends where their name begins.
    ...bs.setPaddingLeft(36),
    ...bs.setPaddingRight(24),
    ...bs.setPaddingVertical(20),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, ...bs.setMarginRight(16), rowGap: bs.setHeight(12).height },
  oneLine: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: bs.setWidth(12).width },
  name: { ...bs.setFont(34), color: color.text_main_color },
  disabled: { color: '#A6A6A6' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: bs.setWidth(12).width },
  levels: bs.setHeight(44),
  basket: bs.setHeight(44),
  arrow: bs.setSquareImageStyle(32),
  saleType: {
    ...bs.rowCenterC,
    ...bs.setHeight(44),
    ...bs.setPaddingHorizontal(8),
    ...bs.setBorderRadius(4),
  },
  own: { backgroundColor: '#E4F7EC' },
  consigned: { backgroundColor: '#FFF1DC' },
  saleTypeName: { ...bs.setFont(26), fontWeight: '600' },
  ownName: { color: '#00AB4F' },
  consignedName: { color: '#E08A00' },
});

/*
 * Draws one row of the goods list: name, pack and basket labels, and a tick. It holds no state;
 * the parent says what is picked and locked, and a press hands the same goods back to it. `memo`
 * spares a row whose props are unchanged, which works only while the parent passes a steady
 * `onPress`.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { ProductVO } from '@/business/goods/models';
import { BasketLabel } from '@/common/component/labels/BasketLabel';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

interface ChoiceRowProps {
  goods: ProductVO;
  isPicked: boolean;
  /** It stays picked. */
  isLocked: boolean;
  /**
   * Called for locked rows too, as the row doesn't check `isLocked` first. The receiver has to
   * cope; `drop` does so by returning its map unchanged.
   */
  onPress: (goods: ProductVO) => void;
}

/** Goods that may be picked. */
export const ChoiceRow = memo(function ChoiceRow({ goods, isPicked, isLocked, onPress }: ChoiceRowProps) {
  // `basketType` is compared as a number: 2 and '2' show the basket label, while 0, null and
  // undefined (NaN) don't. A basket without a name isn't shown either.
  const { productName, packKind, packWeight, basketType, basketName } = goods;
  const tick = isLocked ? img.itemSelectDisable : img.itemSelectSelected;
  return (
    <DimPressArea
      testID="goods-choice"
      accessibilityRole="checkbox"
      aria-checked={isPicked}
      aria-disabled={isLocked}
      style={styles.row}
      onPress={() => onPress(goods)}
    >
      <View style={styles.texts}>
        <Text numberOfLines={2} style={styles.name}>
          {productName}
        </Text>
        <View style={styles.tags}>
          <GoodsLabel size="big" goodsKindType={packKind} packWeight={packWeight} />
          {Number(basketType) > 0 && basketName ? (
            <BasketLabel basketType={basketType} basketName={basketName} style={styles.basket} />
          ) : null}
        </View>
      </View>
      <Image source={isPicked ? tick : img.itemSelectNormal} resizeMode="contain" style={styles.tick} />
    </DimPressArea>
  );
});

const styles = StyleSheet.create({
  row: {
    ...bs.rowSbC,
    ...bs.setMinHeight(136),
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  texts: { flex: 1, ...bs.setMarginRight(16), rowGap: bs.setHeight(12).height },
  name: { ...bs.setFont(34), fontWeight: '600', color: color.text_main_color },
  tags: { flexDirection: 'row', alignItems: 'center', columnGap: bs.setWidth(12).width },
  basket: bs.setHeight(44),
  tick: bs.setSquareImageStyle(48),
});

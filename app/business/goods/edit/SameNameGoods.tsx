import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { BasketLabel } from '@/common/component/labels/BasketLabel';
import { CornerRibbon } from '@/common/component/labels/CornerRibbon';
import { GoodsLabel } from '@/common/component/labels/GoodsLabel';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { ProductVO } from '../models';

interface SameNameGoodsProps {
  goods: readonly ProductVO[];
  onChoose: (goods: ProductVO) => void;
}

/** Goods that have the new name already: one of them may be meant. */
export const SameNameGoods = ({ goods, onChoose }: SameNameGoodsProps) => (
  <View style={styles.area}>
    <Text style={styles.hint}>货品已存在，请选择货品</Text>
    <ScrollView nestedScrollEnabled keyboardShouldPersistTaps="handled" style={styles.card}>
      {goods.map((one) => {
        const isDisabled = one.productStatus === 0;
        return (
          <DimPressArea
            key={one.productId}
            accessibilityRole="button"
            style={styles.row}
            onPress={() => onChoose(one)}
          >
            <Text numberOfLines={1} style={[styles.name, isDisabled && styles.disabled]}>
              {one.productName}
            </Text>
            <GoodsLabel
              size="big"
              goodsKindType={one.packKind}
              packWeight={one.packWeight}
              disable={isDisabled}
            />
            <BasketLabel
              basketType={Number(one.basketType ?? 0)}
              basketName={one.basketName}
              style={styles.basket}
            />
            <Text style={styles.choose}>{isDisabled ? '启用并选择' : '选择'}</Text>
            {isDisabled && <CornerRibbon text="停用" />}
          </DimPressArea>
        );
      })}
    </ScrollView>
  </View>
);

const styles = StyleSheet.create({
  area: bs.setPaddingBottom(24),
  hint: { ...bs.setFont(28), ...bs.setPaddingVertical(12), color: color.text_importantAmount },
  card: {
    ...bs.setMaxHeight(400),
    ...bs.setBorderRadius(8),
    backgroundColor: color.background_white_common,
    boxShadow: '0 2px 12px rgba(0, 0, 0, 0.15)',
  },
  // The ribbon of disabled goods ends where their name begins.
  row: { ...bs.rowStartC, ...bs.setMinHeight(96), ...bs.setPaddingLeft(36), ...bs.setPaddingRight(24) },
  name: { flexShrink: 1, ...bs.setFont(32), ...bs.setMarginRight(12), color: color.text_main_color },
  disabled: { color: '#A6A6A6' },
  basket: bs.setMarginLeft(8),
  choose: { flexShrink: 0, marginLeft: 'auto', ...bs.setFont(30), color: color.text_green },
});

/*
 * Shows the cart's total, the deposits within it and the number of kinds of goods, as one wide
 * button. It keeps no state and does no sums: the figures come in as props, and a press calls the
 * handler it was given.
 */
import { memo } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bottomBarShadow } from '@/common/style/bottomBarShadow';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';

/**
 * Missing figures are shown as 0, since the defaults stand in for undefined.
 */
export interface CashHomeBottomProps {
  goodKindNumber?: number;
  orderSaleAmount?: number;
  /** The part of the total that is deposits for baskets. */
  orderDepositAmount?: number;
  /**
   * Has to stay the same function between renders, or memo renders the bar each time its parent
   * does.
   */
  jumpCard: () => void;
}

/** The cart's total. A press anywhere on it leads to the cart. */
export const CashHomeBottom = memo(function CashHomeBottom({
  goodKindNumber = 0,
  orderSaleAmount = 0,
  orderDepositAmount = 0,
  jumpCard,
}: CashHomeBottomProps) {
  // Deposits are named beside the total, not added to it: a total of 120 with deposits of 20 reads
  // 合计：120元 and 含筐：20元. At 0 the second part is left out.
  return (
    <View style={styles.bar}>
      {/* Two quick taps must not go two pages back. */}
      <DimPressArea
        accessibilityRole="button"
        activeOpacity={0.8}
        clickInterval={1000}
        style={styles.area}
        onPress={jumpCard}
      >
        <View style={styles.total}>
          <Text style={styles.text}>
            合计：<Text style={styles.amount}>{orderSaleAmount}</Text>元
          </Text>
          {orderDepositAmount !== 0 && <Text style={styles.deposit}>含筐：{orderDepositAmount}元</Text>}
        </View>
        <Text style={styles.text}>({goodKindNumber}种) </Text>
        <Text style={styles.done}>选好了</Text>
        <Image source={img.iconRightArrowWhite} style={styles.arrow} />
      </DimPressArea>
    </View>
  );
});

/**
 * The green area starts at the left edge and is rounded on the right only. A radius of 56 at a
 * height of 120 makes that end almost a half circle.
 */
const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(160),
    justifyContent: 'center',
    ...bs.setPaddingRight(16),
    backgroundColor: color.text_white,
    ...bottomBarShadow,
  },
  area: {
    ...bs.setHeight(120),
    ...bs.rowStartC,
    ...bs.setPaddingLeft(24),
    ...bs.setPaddingRight(24),
    ...bs.setBorderTopRightRadius(56),
    ...bs.setBorderBottomRightRadius(56),
    backgroundColor: color.background_green_common,
  },
  // A long total takes the deposits to a second line.
  total: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: bs.setWidth(16).width,
  },
  text: { ...bs.setFont(28), color: color.text_white },
  amount: { ...bs.setFont(52), fontWeight: '700', color: color.text_white },
  deposit: { ...bs.setFont(26), color: color.text_white },
  done: { ...bs.setFont(36), fontWeight: '600', color: color.text_white },
  arrow: bs.setSquareImageStyle(36),
});

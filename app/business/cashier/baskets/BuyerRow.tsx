/*
 * Draws the row that names the buyer, with the main buyer's name in brackets if there is one and
 * the debt below. The debt needs a buyerId above 0, so it is left out both while nobody is chosen
 * and for a buyer with id 0.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { AmountRow } from '../gathering/panels/AmountRow';
import type { BasketAccount } from './BasketAccount';

interface BuyerRowProps {
  account: BasketAccount;
  /** Nothing for a buyer who can't be changed. */
  onPress?: () => void;
}

/** Who brings the baskets, and what he owes. */
export function BuyerRow({ account: { buyer, buyerCreditAmount }, onPress }: BuyerRowProps) {
  // Without a buyer the id falls back to 0, which hides the debt, and the missing name brings up
  // the placeholder.
  const { buyerId = 0, buyerName, mainBuyerName } = buyer ?? {};
  return (
    <View style={styles.row}>
      <AmountRow caption="选择买家" onPress={onPress}>
        <View style={styles.texts}>
          <Text numberOfLines={1} style={[styles.name, !buyer && styles.none]}>
            {buyerName || '请选择买家'}
            {mainBuyerName ? `(${mainBuyerName})` : ''}
          </Text>
          {buyerId > 0 && <Text style={styles.credit}>下欠：{buyerCreditAmount}元</Text>}
        </View>
      </AmountRow>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(11),
    backgroundColor: color.background_white_common,
  },
  texts: { flexShrink: 1, alignItems: 'flex-end', ...bs.setMarginLeft(24) },
  name: { ...bs.setFont(34), fontWeight: '700', color: color.text_main_color },
  none: { fontWeight: '400', color: color.text_placeholder },
  credit: { ...bs.setFont(26), color: color.text_importantAmount },
});

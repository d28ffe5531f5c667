/*
 * Draws the outcome of a basket return as right-aligned lines. The total is there in each state,
 * while the other lines depend on the account and the amounts. Nothing is computed here, so both
 * props have to come from the same state of the account. For example, 130 yuan of baskets against
 * a debt of 99.9 arrive as a deduction of 99.9 and an excess of 30.1, and both lines show.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { isPad } from '@/platform/flags';
import type { BasketAccount } from './BasketAccount';
import type { BasketAmounts } from './basketAmounts';
import { TOO_FEW_ORDERS } from './collectKeys';

/** As wide as the captions above it. */
const EXCESS = '应       退：';

interface BasketSummaryProps {
  /**
   * The line for the chosen credit needs a buyerId above 0, so it is absent without a buyer and
   * for id 0.
   */
  account: BasketAccount;
  amounts: BasketAmounts;
}

/** What the baskets come to, and what happens with it. */
export const BasketSummary = ({
  account: { buyer, orderCreditAmount },
  amounts: { total, deduction, excess, isShort },
}: BasketSummaryProps) => (
  <View style={styles.summary}>
    {buyer && buyer.buyerId > 0 && <Text style={styles.line}>已选赊欠：{orderCreditAmount}元</Text>}
    <Text style={[styles.line, styles.total]}>收筐合计：{total}元</Text>
    {deduction !== 0 && <Text style={styles.line}>抵扣赊欠：{deduction}元</Text>}
    {excess !== 0 && (
      <Text style={[styles.line, styles.excess]}>
        {EXCESS}
        {excess}元
      </Text>
    )}
    {isShort && (
      <Text accessibilityLiveRegion="polite" style={styles.warning}>
        {TOO_FEW_ORDERS}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  summary: {
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(12),
    ...bs.setBorderTopWidth(1.5),
    borderTopColor: color.border_common,
    backgroundColor: color.background_white_common,
  },
  line: {
    ...bs.setFont(30),
    // On a pad the row that is typed into would be cut off otherwise.
    lineHeight: bs.setHeight(isPad ? 42 : 48).height,
    color: color.text_subtitle,
    textAlign: 'right',
    fontVariant: ['tabular-nums'],
  },
  total: { fontWeight: '700', color: color.text_main_color },
  excess: { fontWeight: '700', color: color.text_red_warning },
  warning: {
    ...bs.setFont(26),
    ...bs.setPaddingVertical(6),
    color: color.text_red_warning,
    textAlign: 'right',
  },
});

/*
 * Draws the top line of an order, the buyer on the left and the sale amount on the right, and
 * offers the debt as a text of its own. That text can stand under the amount or be placed
 * elsewhere by the caller.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { OrderListItem } from '@/core/api/orderLists';
import { num } from '@/core/num';
import { isAmount, mainBuyerText } from './orderRowTexts';

/** What is still owed on the order. */
export function OwedText({ creditAmount }: Pick<OrderListItem, 'creditAmount'>) {
  // Draws nothing when the credit amount doesn't count as an amount, so callers needn't check
  // first.
  return isAmount(creditAmount) ? <Text style={styles.owed}>下欠 {num.removeZero(creditAmount)}</Text> : null;
}

interface BuyerLineProps {
  model: OrderListItem;
  /** Puts what is owed under the amount. */
  showOwed?: boolean;
}

/**
 * The main buyer is nested in the buyer's text, so both share one line and are cut off together.
 * The amounts don't shrink; a long name gives way to them.
 */
export function BuyerLine({ model, showOwed = false }: BuyerLineProps) {
  return (
    <View style={styles.line}>
      <Text numberOfLines={1} style={styles.buyer}>
        {model.buyerName}
        <Text style={styles.mainBuyer}>{mainBuyerText(model)}</Text>
      </Text>
      <View style={styles.amounts}>
        <Text style={styles.amount}>{num.thousands(num.plus(model.orderSaleAmount, 0))}</Text>
        {showOwed && <OwedText creditAmount={model.creditAmount} />}
      </View>
    </View>
  );
}

/** Figures and Chinese letters stand on one line only if it is equally high. */
const line = { lineHeight: bs.setHeight(46).height };

const styles = StyleSheet.create({
  line: { ...bs.rowSbS, ...bs.setPaddingBottom(10) },
  buyer: { ...bs.setFont(32), ...line, flex: 1, fontWeight: '700', color: color.text_normal_black },
  mainBuyer: { fontWeight: '400' },
  amounts: { ...bs.setMarginLeft(16), alignItems: 'flex-end', flexShrink: 0 },
  amount: { ...bs.setFont(32), ...line, fontWeight: '700', color: color.text_normal_black },
  owed: { ...bs.setFont(28), color: color.text_important, flexShrink: 0 },
});

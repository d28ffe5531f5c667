import { StyleSheet, Text, View } from 'react-native';
import { FittingText } from '../../../common/component/texts/FittingText';
import { bs } from '../../../common/style/bs';
import { color } from '../../../common/style/color';
import type { PaymentAmounts } from '../checkout/amounts/types';

/** What comes in now, and what stays owed. */
export const TotalsBar = ({ amount, oweAmount, amountCanChange }: PaymentAmounts) => (
  <View style={styles.bar}>
    <Text style={styles.caption}>实收(元)</Text>
    <FittingText style={styles.received}>{String(amount)}</FittingText>
    <View style={styles.gap} />
    {amountCanChange && (
      <>
        <Text style={styles.caption}>下欠(元)</Text>
        <FittingText style={styles.owed}>{String(oweAmount)}</FittingText>
      </>
    )}
  </View>
);

const styles = StyleSheet.create({
  bar: {
    ...bs.setHeight(80),
    ...bs.rowStartC,
    ...bs.setPaddingHorizontal(32),
    backgroundColor: color.background_white_common,
  },
  caption: { flexShrink: 0, ...bs.setFont(28), ...bs.setMarginRight(12), color: color.text_subtitle },
  received: {
    ...bs.setFont(48),
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_main_color,
  },
  gap: { flex: 1, ...bs.setMinWidth(16) },
  owed: {
    ...bs.setFont(36),
    fontWeight: '700',
    fontVariant: ['tabular-nums'],
    color: color.text_importantAmount,
  },
});

/*
 * Draws the row that states the sale amount in yuan, with a smaller note from `amountNote` beside
 * it. It keeps no state and works from `orderDetail` alone.
 */
import { StyleSheet, Text, View } from 'react-native';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { MemoDetailData } from '@/core/api/memoApi';
import { isPad } from '@/platform/flags';
import { amountNote } from './memoTexts';

/** What the buyer has to pay. */
export function MemoAmountView({ orderDetail }: { orderDetail: MemoDetailData }) {
  // A missing or zero amount shows as 0, so the row reads 0元 and not a bare 元 while the order is
  // still an empty object.
  return (
    <View style={[styles.block, isPad && styles.onPad]}>
      <Text style={styles.text}>应收</Text>
      <Text style={styles.amounts}>
        <Text style={styles.amount}>{orderDetail.orderSaleAmount || 0}</Text>元
        <Text style={styles.note}>{amountNote(orderDetail)}</Text>
      </Text>
    </View>
  );
}

/**
 * `onPad` comes after `block` in the style array, so its margin of 48 replaces the 16. `amount`
 * names no colour and takes it from the enclosing `amounts` text.
 */
const styles = StyleSheet.create({
  block: {
    ...bs.rowSbC,
    ...bs.setMarginTop(16),
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(20),
    backgroundColor: color.background_white_common,
  },
  onPad: bs.setMarginTop(48),
  text: { ...bs.setFont(32), ...bs.setMarginRight(24), color: color.text_main_color },
  amounts: { ...bs.setFont(28), flex: 1, color: color.text_main_color },
  amount: { ...bs.setFont(40), fontWeight: '700' },
  note: { ...bs.setFont(26), color: color.text_auxiliary },
});

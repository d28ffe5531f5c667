/*
 * Turns a list of payment types and amounts into a tip dialog with one row per entry. The rows are
 * built from the list at the moment of the call, so an open dialog doesn't follow figures that
 * load later.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { PayTypeResult } from '@/core/api/statisticsApi';
import { num } from '@/core/num';

/** How today's money came in, by the ways to pay. */
export function showReceiptBreakdown(payList: readonly PayTypeResult[]): void {
  // An empty list opens nothing, rather than a dialog with only a title and a button.
  if (payList.length === 0) return;
  // Descriptions must differ within one list, since payTypeDesc is also the React key of its row.
  Modal.showTip({
    title: '总收款',
    confirmTitle: '知道了',
    message: (
      <View style={styles.list}>
        {payList.map(({ payTypeDesc, payAmount }) => (
          <View key={payTypeDesc} style={styles.row}>
            <Text style={styles.name}>{payTypeDesc}</Text>
            <Text style={styles.amount}>{num.thousands(payAmount)}</Text>
          </View>
        ))}
      </View>
    ),
  });
}

/**
 * Only the name may shrink, so a long description wraps and leaves the amount whole.
 */
const styles = StyleSheet.create({
  list: {
    ...bs.setPaddingHorizontal(40),
    ...bs.setPaddingTop(8),
    ...bs.setPaddingBottom(24),
    alignSelf: 'stretch',
    rowGap: bs.setHeight(16).height,
  },
  row: bs.rowSbC,
  name: { ...bs.setFont(30), flexShrink: 1, color: color.text_main_title },
  amount: { ...bs.setFont(30), fontWeight: '700', color: color.text_main_title },
});

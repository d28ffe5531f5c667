import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type BatchFeeEntry, FINANCE_TYPE } from '../models';

/** Expenses of the stall that older versions settled with the supplier. Saving ends that. */
export const expensesToSettle = (fees: readonly BatchFeeEntry[]): BatchFeeEntry[] =>
  fees.filter(({ financeType, sendBack }) => financeType === FINANCE_TYPE.stallExpense && sendBack);

/** Tells what saving makes of them, and saves if the user wants that. */
export function askAboutExpenses(fees: readonly BatchFeeEntry[], save: () => void): void {
  Modal.showConfirmModal({
    message: (
      <View style={styles.message}>
        <Text style={styles.text}>保存后</Text>
        {fees.map(({ value, amount }, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the dialog never changes
          <Text key={place} style={[styles.text, styles.bold]}>
            {value} {amount}元
          </Text>
        ))}
        <Text style={styles.text}>将变更为“商行支出”(不与货主结算)，</Text>
        <Text style={styles.text}>若需结算，请删除后重新添加为“货主</Text>
        <Text style={styles.text}>垫付”费用</Text>
      </View>
    ),
    cancelTitle: '返回',
    confirmTitle: '保存',
    pressConfirm: save,
  });
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', ...bs.setPadding(24) },
  text: { ...bs.setFont(30), lineHeight: bs.setHeight(44).height, color: color.text_main_color },
  bold: { fontWeight: 'bold' },
});

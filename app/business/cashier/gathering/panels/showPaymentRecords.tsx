import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { PaymentRecord } from '@/business/cashier/checkout/amounts/types';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { readTime } from '@/core/readTime';
import { getPayDescWithPayMethod } from '@/login/config/configManager';

/** When a payment was made, and what it was made of. */
function describePayment(record: PaymentRecord): string {
  const { createTime, discountAmount, overchargeAmount, payMethodList } = record;
  const parts = [
    Number(discountAmount) ? `优惠${discountAmount}元` : '',
    Number(overchargeAmount) ? `多收${overchargeAmount}元` : '',
    ...(payMethodList ?? []).map(
      ({ payMethod, amount }) => `${getPayDescWithPayMethod(payMethod)}${amount}元`,
    ),
  ];
  const time = readTime(createTime)?.format('YYYY-MM-DD HH:mm:ss') ?? '';
  return `${time}    ${parts.filter(Boolean).join(',')}`;
}

export const showPaymentRecords = (records: PaymentRecord[]): void =>
  Modal.showTip({
    title: '付款记录',
    confirmTitle: '确定',
    message: (
      <View style={styles.list}>
        <Text style={styles.banner}>改单将保留之前的付款记录</Text>
        {records.map(describePayment).map((line, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes, and two payments may read the same
          <Text key={index} style={styles.line}>
            {line}
          </Text>
        ))}
      </View>
    ),
  });

const styles = StyleSheet.create({
  list: { width: '100%', ...bs.setPaddingHorizontal(24), ...bs.setPaddingBottom(32) },
  banner: {
    ...bs.setFont(26),
    ...bs.setPaddingVertical(12),
    ...bs.setPaddingHorizontal(16),
    ...bs.setBorderRadius(8),
    color: color.tipTextOrangeColor,
    backgroundColor: color.tipTextAreaBackgroudOrange,
  },
  line: { ...bs.setFont(26), ...bs.setMarginTop(16), color: color.text_normal_black },
});

import { Text } from 'react-native';
import type { OrderModel, PaymentRecord } from '@/business/cashier/checkout/amounts/types';
import { color } from '@/common/style/color';
import { AmountRow, RowWarning } from './AmountRow';
import { panelStyles } from './panelStyles';
import { showPaymentRecords } from './showPaymentRecords';

interface PlainChangeRowsProps {
  model: OrderModel;
  /** The payments that the changed order keeps. */
  records: PaymentRecord[];
}

/** An order change that takes no money shows what was paid and what stays owed. */
export function PlainChangeRows({
  model: { modifyPaymentAmount, oweAmount },
  records,
}: PlainChangeRowsProps) {
  const isOverpaid = oweAmount < 0;
  return (
    <>
      {records.length > 0 && (
        <AmountRow caption="已付" onPress={() => showPaymentRecords(records)}>
          {modifyPaymentAmount}
        </AmountRow>
      )}
      <AmountRow caption="赊欠">
        <Text style={[panelStyles.amount, isOverpaid && { color: color.text_red_warning }]}>{oweAmount}</Text>
      </AmountRow>
      {isOverpaid && <RowWarning text="赊欠不能为负，请先撤销还款后操作" />}
    </>
  );
}

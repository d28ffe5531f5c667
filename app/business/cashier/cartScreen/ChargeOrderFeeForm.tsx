import { useRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { MultiLineTextInput } from '@/common/component/form/MultiLineTextInput';
import { VRNTextInput } from '@/common/component/form/VRNTextInput';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { FormValidateType } from '@/core/form/FormValidateType';
import { configManager } from '@/login/config/configManager';

export interface OrderFee {
  amount: number;
  remark: string;
  isValid: boolean;
  remarkValidator: boolean;
}

export interface ChargeOrderFeeFormProps {
  chargeOrderFree: number;
  remark: string;
  /** Gets the whole fee after every change. */
  callback: (fee: OrderFee) => void;
}

/** The order-level fee and what it is for. */
export function ChargeOrderFeeForm({ chargeOrderFree, remark, callback }: ChargeOrderFeeFormProps) {
  const fee = useRef<OrderFee>({ amount: chargeOrderFree, remark, isValid: true, remarkValidator: true });
  const change = (changed: Partial<OrderFee>) => {
    fee.current = { ...fee.current, ...changed };
    callback(fee.current);
  };
  return (
    <View style={styles.form}>
      <VRNTextInput
        size="small"
        align="left"
        autoFocus
        selectTextOnFocus
        keyboardType="decimal-pad"
        placeholder={`请输入${configManager.getChargeOrderFreeName().chargeOrderFeeTitle}`}
        value={chargeOrderFree}
        validType={FormValidateType.tricycle}
        extraButton={<Text style={styles.unit}>元</Text>}
        onChangeText={(text, isValid) => change({ amount: Number(text), isValid })}
      />
      <View style={styles.gap} />
      <MultiLineTextInput
        placeholder="请输入备注"
        value={remark}
        maxLength={200}
        onChangeText={(text, remarkValidator) => change({ remark: text, remarkValidator })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { ...bs.setPaddingHorizontal(32), ...bs.setPaddingTop(16), ...bs.setPaddingBottom(32) },
  unit: { ...bs.setFont(32), ...bs.setMarginRight(16), color: color.text_main_color },
  gap: bs.setHeight(24),
});

/*
 * Shows one of two dialogs, depending on a setting. The strict one is a bare tip and ends the
 * matter: neither callback runs. The other offers three buttons, two that share a bill or a
 * signature request and one that goes on with the sale through proceed.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { CreditShareType } from '@/common/component/business/billShare/CreditShareData';
import { BottomButton } from '@/common/component/button/VRNButton';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { configManager } from '@/login/config/configManager';

/** Tells that the buyer would owe more than he may. Some stalls stop there, others let the cashier decide. */
export function showCreditLimit(proceed: () => void, share: (type: CreditShareType) => void): void {
  if (configManager.getEnableStopCashier()) {
    Modal.showTip({ message: '该买家已超过赊欠限额，不可继续下单，请提醒买家还款后再下单' });
    return;
  }
  // Wraps an action as a press handler. The dialog is hidden before the action runs; in the other
  // order, hidden() could close a dialog that the action has just opened.
  const closeThen = (action: () => void) => () => {
    Modal.hidden();
    action();
  };
  // Sharing doesn't call proceed, so the sale goes on from here only through the last button.
  Modal.showNoFooterModal({
    closeIcon: true,
    message: (
      <View style={styles.content}>
        <Text style={styles.message}>该买家已超过赊欠限额，请发送账单提示其还款，或发送签字确认</Text>
        <BottomButton title="发送账单" style={styles.button} onPress={closeThen(() => share('all'))} />
        <BottomButton
          title="发送签字确认"
          style={styles.button}
          onPress={closeThen(() => share('signature'))}
        />
        <BottomButton
          title="我知道了"
          theme="borderGray"
          borderWidth={2}
          style={styles.button}
          onPress={closeThen(proceed)}
        />
      </View>
    ),
  });
}

const styles = StyleSheet.create({
  content: { width: '100%', ...bs.setPaddingHorizontal(32), ...bs.setPaddingBottom(32) },
  message: { ...bs.setFont(32), ...bs.setMarginBottom(8), color: color.text_main_color, textAlign: 'center' },
  button: { width: '100%', ...bs.setHeight(80), ...bs.setMarginTop(24) },
});

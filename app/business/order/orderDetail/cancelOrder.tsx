/*
 * Asks the cashier to confirm that an order is to be made void, then leaves the request to
 * cancelRefoundOrder. The warnings are chosen from the order as its page reported it, and nothing
 * is sent before the confirm button is pressed. The callbacks tie the outcome to the page: success
 * reloads it, while a failure may be explained on it or make it look again.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { ORDER_STATUS, ORDER_TYPE } from '@/core/constants';
import { explainOnPage } from '@/core/navigation/askOnPage';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { foundInBooks } from '@/core/once/openTries';
import { cancelRefoundOrder } from './cancelRefoundOrder';
import type { OrderDetailPageData } from './OrderDetailPageData';
import type { OrderPage } from './OrderPage';

/** What happens to the order; the last line says that it is for good. */
function getWarnings({ orderStatus, hasBaskets }: OrderDetailPageData): string[] {
  // A returned order gets one plain question. With any other status there are two lines, or three
  // when hasBaskets is true.
  if (orderStatus === ORDER_STATUS.ORDER_STATUS_RETURN) return ['确定要作废订单吗？'];
  return ['赊欠订单将直接作废', '有付款的将处理为退款', ...(hasBaskets ? ['有收筐的将取消收筐'] : [])];
}

/** 作废, once the cashier has confirmed it. */
export function cancelOrder(order: OrderDetailPageData, page: OrderPage): void {
  const { orderNo, handId, orderType, buyerUid } = order;
  const onOk = () => {
    if (page.tag === 'buyerDetail') navigatorTool.close(page);
    page.reload();
  };
  // isFocused is handed over as a function, so focus can be asked for when the message arrives and
  // not when the dialog opens.
  const explain = (message: string) => explainOnPage(page.navigation.isFocused, message);
  Modal.showConfirmModal({
    message: (
      <View style={styles.message}>
        {getWarnings(order).map((warning) => (
          <Text key={warning} style={[styles.text, styles.warning]}>
            {warning}
          </Text>
        ))}
        <Text style={styles.text}>（作废后不可恢复）</Text>
      </View>
    ),
    confirmTheme: 'danger',
    confirmTitle: '作废',
    pressConfirm: () => {
      if (orderType === ORDER_TYPE.whiteOrder) foundInBooks('credit slip', buyerUid);
      void page.dispatch(cancelRefoundOrder(orderNo, handId, onOk, explain, page.lookAgain));
    },
  });
}

const styles = StyleSheet.create({
  message: { alignItems: 'center', ...bs.setPaddingVertical(40), ...bs.setPaddingHorizontal(32) },
  text: { ...bs.setFont(30), lineHeight: bs.setHeight(48).height, color: color.text_main_title },
  warning: { fontWeight: '700' },
});

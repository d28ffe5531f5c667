/*
 * Shows one credit order with a checkbox whose state comes from the shared choice rather than from
 * a prop.
 */
import { useSyncExternalStore } from 'react';
import { ORDER_TAB, OrderListCell } from '@/common/component/business/orderRows/OrderListCell';
import type { CreditOrder } from '@/core/api/creditApi';
import type { CallerProps } from '@/core/navigation/navigatorTool';
import type { OrderChoice } from './useOrderChoice';

interface CreditOrderRowProps {
  order: CreditOrder;
  choice: OrderChoice;
  navigation: CallerProps['navigation'];
}

export function CreditOrderRow({ order, choice, navigation }: CreditOrderRowProps) {
  // The snapshot is a boolean, so ticking another order leaves it equal and this row isn't drawn
  // again for it.
  const isChecked = useSyncExternalStore(choice.subscribe, () => choice.get().has(order.orderNo));
  return (
    <OrderListCell
      model={order}
      tabId={ORDER_TAB.order}
      showModel="1"
      showCheckBox
      isChecked={isChecked}
      showOrderStatus={false}
      hideRemark
      navigation={navigation}
      onCheckBoxClick={choice.toggle}
    />
  );
}

/*
 * Draws the bar that switches between memo orders and orders. A press reports the ORDER_TAB key of
 * the chosen entry, not its position in the bar.
 */
import { ORDER_TAB, type OrderTab } from '@/common/component/business/orderRows/OrderListCell';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { configManager } from '@/login/config/configManager';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';

export interface OrderManageTabsProps {
  tabIndex: OrderTab;
  onValueChange: (value: string | undefined, index: OrderTab) => void;
}

const tabs = [
  { key: ORDER_TAB.memo, value: '码单' },
  { key: ORDER_TAB.order, value: '订单' },
] as const;

/** Nothing where there are no memo orders to choose. */
export function OrderManageTabs({ tabIndex, onValueChange }: OrderManageTabsProps) {
  // Both are needed, the right to list memo orders and a configuration that lets them be created.
  // Just the bar goes; which list is shown is up to the parent.
  if (!checkPermission(Permission.PERMISSION_MEMO_LIST) || !configManager.getEnableCreateMemo()) return null;
  return (
    <TabBar
      dataSource={tabs}
      defaultIndex={tabIndex}
      onValueChange={(value, _index, { key }) => onValueChange(value, key)}
    />
  );
}

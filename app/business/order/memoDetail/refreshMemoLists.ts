import { navigatorTool } from '@/core/navigation/navigatorTool';

/** The pages that list memo orders load them again when they are next shown. */
export function refreshMemoLists(): void {
  navigatorTool.setPageNeedRefreshWithRouteName('OrderManage');
  navigatorTool.setPageNeedRefreshWithRouteName('CashHome');
}

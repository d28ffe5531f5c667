import { navigatorTool } from '@/core/navigation/navigatorTool';

/** Name or phone of a buyer may have changed: what he owes has not. */
export function refreshBuyers(): void {
  navigatorTool.setPageNeedRefreshWithRouteName('MiniBuyerList');
  navigatorTool.setPageNeedRefreshWithRouteName('MiniSelectBuyer');
  navigatorTool.setPageNeedRefreshWithRouteName('MiniBuyerDetail', { refresh: 'detail' });
}

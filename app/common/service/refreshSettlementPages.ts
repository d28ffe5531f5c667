import { navigatorTool } from '@/core/navigation/navigatorTool';

/** Pages of the web that show settlements. */
const SETTLEMENT_PAGES =
  'app-batch-detail-v630,app-settlement-goods-detail,app-sale-statistic-batch-detail,app-sale-statistic-goods-detail';

/** What a supplier gets has changed with an order: the open pages that tell it load again when they are next shown. */
export function refreshSettlementPages(): void {
  navigatorTool.setPageNeedRefreshWithRouteName('PublicWeb', { path: SETTLEMENT_PAGES });
  for (const page of ['SaleCountWeb', 'BatchCountV630', 'SupplierDetails', 'SupplierManage'] as const) {
    navigatorTool.setPageNeedRefreshWithRouteName(page);
  }
}

import { navigatorTool } from '@/core/navigation/navigatorTool';

const pages = [
  'StockManage',
  'StorageRecord',
  'StorageGoods',
  'CashHome',
  // What a supplier gets goes by what came in.
  'SupplierDetails',
  'SupplierManage',
] as const;

/** Goods have come in, or a stock-in was changed or deleted: each open page that may show it loads again when it is next shown. */
export function refreshStockPages(): void {
  for (const page of pages) navigatorTool.setPageNeedRefreshWithRouteName(page);
}

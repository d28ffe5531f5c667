import type { ApiResult } from '../../../core/http/ApiResult';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { bookOnce } from '../../../core/once/bookOnce';
import type { StockCountItem } from '../requests';
import type { CountedGoods } from './EditStockParams';
import { type CountType, typeList } from './stockInputs';

function refreshCountedStock(): void {
  const isOfBatch = navigatorTool.pageRouteNameIndex('DMStockDetail') >= 0;
  navigatorTool.setPageNeedRefreshWithRouteName(isOfBatch ? 'DMStockDetail' : 'StorageGoods');
  // Its tiles tell the stock, too.
  navigatorTool.setPageNeedRefreshWithRouteName('CashHome');
}

/**
 * Books a count or a loss. Whoever has got no answer and enters it again, on this screen or another one, repeats it; with
 * other figures it takes the place of the first.
 */
export const bookCount = (
  type: CountType,
  { productName, batchId }: CountedGoods,
  item: StockCountItem,
  tell: () => void,
): Promise<ApiResult<unknown>> =>
  bookOnce({
    // Levels that share a heap have only their head in common, the others each a name of their own.
    subject: `${type} of ${item.batchItemId ?? `head ${item.headId}`} in ${batchId}`,
    content: { productList: [item] as [StockCountItem] },
    send: typeList[type].request,
    refresh: refreshCountedStock,
    toCheck: () =>
      `“${productName}”的${type === 'takeStock' ? '盘点' : '报损'}提交后未收到回复，请核对该货品的库存`,
    tell,
  });

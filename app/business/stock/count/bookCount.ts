import type { ApiResult } from '../../../core/http/ApiResult';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { bookOnce } from '../../../core/once/bookOnce';
import type { StockCountItem } from '../requests';
import type { CountedGoods } from './EditStockParams';
import { type CountType, typeList } from './stockInputs';

function refreshStockPages(): void {
  const isOfBatch = navigatorTool.pageRouteNameIndex('DMStockDetail') >= 0;
  navigatorTool.setPageNeedRefreshWithRouteName(isOfBatch ? 'DMStockDetail' : 'StorageGoods');
}

/**
 * Books a count or a loss. Whoever has got no answer and enters it again, on this screen or another one, repeats it; with
 * other figures it takes the place of the first.
 */
export const bookCount = (
  type: CountType,
  { productName, productId, headId, batchItemId, batchId }: CountedGoods,
  item: StockCountItem,
  tell: () => void,
): Promise<ApiResult<unknown>> =>
  bookOnce({
    subject: `${type} of ${headId || batchItemId || productId} in ${batchId}`,
    content: { productList: [item] as [StockCountItem] },
    send: typeList[type].request,
    refresh: refreshStockPages,
    toCheck: () =>
      `“${productName}”的${type === 'takeStock' ? '盘点' : '报损'}提交后未收到回复，请核对该货品的库存`,
    tell,
  });

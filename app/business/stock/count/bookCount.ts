import type { ApiResult } from '@/core/http/ApiResult';
import { bookOnce } from '@/core/once/bookOnce';
import type { StockCountItem } from '../requests';
import type { CountedGoods } from './EditStockParams';
import { type CountType, typeList } from './stockInputs';

/** Books a count or a loss. What a form sends again takes the place of what it sent before. */
export const bookCount = (
  formId: number,
  type: CountType,
  { productName }: CountedGoods,
  item: StockCountItem,
  tell: () => void,
): Promise<ApiResult<unknown>> =>
  bookOnce({
    kind: type,
    id: formId,
    entered: item,
    send: (token) => typeList[type].request({ productList: [item] }, token),
    unheard: `“${productName}”此前有一次${type === 'takeStock' ? '盘点' : '报损'}未收到回复，可能已入账，请核对该货品的库存`,
    tell,
  });

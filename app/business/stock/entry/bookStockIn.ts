import { STALL_SALE_MANAGE_TYPE } from '../../../core/enums';
import type { ApiResult } from '../../../core/http/ApiResult';
import { navigatorTool } from '../../../core/navigation/navigatorTool';
import { bookOnce } from '../../../core/once/bookOnce';
import type { StorageSaveParams } from '../models';
import { requestBatchAddSubmit, requestBatchUpdateSubmit } from '../requests';

/** The pages that show stock. The counter loads its batches again when there is a new one. */
function refreshStockPages({ managerType, uuid }: StorageSaveParams): void {
  const isNew = uuid === undefined;
  if (managerType === STALL_SALE_MANAGE_TYPE.sale_batch) {
    navigatorTool.setPageNeedRefreshWithRouteName('StockManage');
    navigatorTool.setPageNeedRefreshWithRouteName('CashHome', { refreshLeft: isNew });
    navigatorTool.setPageNeedRefreshWithRouteName('SelectCashGood', { refreshLeft: isNew });
    if (!isNew) navigatorTool.setPageNeedRefreshWithRouteName('DMStockDetail');
    return;
  }
  navigatorTool.setPageNeedRefreshWithRouteName('StorageRecord');
  navigatorTool.setPageNeedRefreshWithRouteName('StorageGoods');
  navigatorTool.setPageNeedRefreshWithRouteName('CashHome');
  navigatorTool.setPageNeedRefreshWithRouteName('SelectCashGood');
  if (!isNew) navigatorTool.setPageNeedRefreshWithRouteName('ZYStockDetail');
}

/** Books goods that come in, or a change of them. What a form sends again takes the place of what it sent before. */
export const bookStockIn = (
  formId: number,
  params: StorageSaveParams,
  tell: () => void,
): Promise<ApiResult<unknown>> =>
  bookOnce({
    subject: `stock-in ${formId}`,
    content: params,
    send: params.uuid === undefined ? requestBatchAddSubmit : requestBatchUpdateSubmit,
    refresh: () => refreshStockPages(params),
    toCheck: null,
    tell,
  });

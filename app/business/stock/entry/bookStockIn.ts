import { STALL_SALE_MANAGE_TYPE } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { bookOnce } from '@/core/once/bookOnce';
import type { StorageSaveParams } from '../models';
import { refreshStockPages } from '../refreshStockPages';
import { requestBatchAddSubmit, requestBatchUpdateSubmit } from '../requests';

/** The pages that show stock. The counter's column of batches changes only with a new one. */
function refreshPages({ managerType, uuid }: StorageSaveParams): void {
  refreshStockPages();
  const isBatch = managerType === STALL_SALE_MANAGE_TYPE.sale_batch;
  const isNew = uuid === undefined;
  for (const counter of ['CashHome', 'SelectCashGood'] as const) {
    navigatorTool.setPageNeedRefreshWithRouteName(counter, isBatch ? { refreshLeft: isNew } : undefined);
  }
  if (!isNew) navigatorTool.setPageNeedRefreshWithRouteName(isBatch ? 'DMStockDetail' : 'ZYStockDetail');
}

/**
 * Books goods that come in, or a change of them. What a form sends again takes the place of what it sent before.
 * `isProposed`: the batch has the number that is next. After a lost answer that may be another one.
 */
export const bookStockIn = (
  formId: number,
  params: StorageSaveParams,
  tell: () => void,
  isProposed = false,
): Promise<ApiResult<unknown>> =>
  bookOnce({
    subject: params.uuid === undefined ? `stock-in ${formId}` : `change of a stock-in in ${formId}`,
    forms: 'stock-in ',
    isChange: params.uuid !== undefined,
    unheard: '上次提交的入库未收到回复，可能已入库，请核对，以免重复',
    content: params,
    entered: isProposed ? { ...params, carNo: undefined } : params,
    send: params.uuid === undefined ? requestBatchAddSubmit : requestBatchUpdateSubmit,
    refresh: () => refreshPages(params),
    toCheck: null,
    tell,
  });

import type { ApiResult } from '@/core/http/ApiResult';
import { bookOnce } from '@/core/once/bookOnce';
import { foundInBooks } from '@/core/once/openTries';
import type { StorageSaveParams } from '../models';
import { requestBatchAddSubmit, requestBatchUpdateSubmit } from '../requests';

/**
 * Books goods that come in, or a change of them. What a form sends again takes the place of what it sent before. `entered`
 * is what its user has made of it.
 */
export function bookStockIn(
  formId: number,
  params: StorageSaveParams,
  tell: () => void,
  entered: object = params,
): Promise<ApiResult<unknown>> {
  const isNew = params.uuid === undefined;
  const request = isNew ? requestBatchAddSubmit : requestBatchUpdateSubmit;
  if (!isNew) foundInBooks('stock-in');
  return bookOnce({
    kind: isNew ? 'stock-in' : 'stock-in change',
    id: formId,
    entered,
    send: (token) => request(params, token),
    unheard: isNew ? '上次提交的入库未收到回复，可能已入库，请核对，以免重复' : undefined,
    tell,
  });
}

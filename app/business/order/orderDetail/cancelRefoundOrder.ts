import { Loading } from '@/common/component/loading.screen/Loading';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { ErrorCode } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { reasonOf } from '@/core/http/tellOfFailure';
import type { AppThunk } from '@/core/store/types';

/**
 * Makes an order void; what was paid for it goes back. `handId` is above 0 for orders of a shift that was handed over.
 * `onFail` hears why the backend can't do it as things stand, `lookAgain` runs after
 * any failure: without an answer the order may be void all the same, and a refusal may come of a change made elsewhere.
 */
export const cancelRefoundOrder =
  (
    orderNo: Id,
    handId: number,
    onOk?: () => void,
    onFail?: (message: string) => void,
    lookAgain?: () => void,
  ): AppThunk<Promise<void>> =>
  async () => {
    const isHandOrder = handId > 0;
    const endWaiting = Loading.waiting();
    const reply = await (isHandOrder ? apiService.abandonHandOrder : apiService.abandonOrder)(orderNo);
    endWaiting();
    if (reply.code !== 200 && reply.code !== ErrorCode.NET_STATUS.NO_INTERNET) lookAgain?.();
    if (reply.code === 200) onOk?.();
    else if (reply.code === RefusalCode.ABNORMAL && !isHandOrder) onFail?.(reasonOf(reply));
  };

import { type RefObject, useCallback, useEffect } from 'react';
import { Toast } from '../../../base/common/components/VRNToast/Toast';
import { useHasLeft } from '../../../common/component/page/useHasLeft';
import { apiService } from '../../../core/api/apiService';
import type { Id } from '../../../core/api/types';
import { RefusalCode } from '../../../core/http/RefusalCode';
import { useLoad } from '../../../core/useLoad';
import { CashAction } from '../../cashier/checkout/CashAction';
import { saveMemoCashNo } from '../../cashier/checkout/memoCashNo';
import { type CompletionDetail, readDetail } from './readDetail';

/** The screen that each memo order was opened in last: an earlier one must not give back what this one holds. */
const holders = new Map<string, RefObject<boolean>>();

/** Takes a memo order out, and gives it back when the screen has gone. */
export function useHeldMemo(orderNo: Id, take: (detail: CompletionDetail) => void, close: () => void) {
  const hasLeft = useHasLeft();

  const giveBack = useCallback(() => {
    if (holders.get(String(orderNo)) === hasLeft) void CashAction.cancelMemoWithComplement(orderNo);
  }, [orderNo]);
  useEffect(() => {
    holders.set(String(orderNo), hasLeft);
    return giveBack;
  }, [orderNo, giveBack]);

  return useLoad(async () => {
    const result = await apiService.getMemoReplenishDetail(orderNo);
    saveMemoCashNo(orderNo);
    // The memo order was locked after it had been given back.
    if (hasLeft.current) giveBack();
    else if (result.code === RefusalCode.MEMO_GONE) {
      if (result.msg) Toast.show(result.msg);
      close();
    }
    if (result.code !== 200) return result;
    const data = readDetail(result.data);
    take(data);
    return { ...result, data };
  });
}

import { type RefObject, useCallback, useEffect } from 'react';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { takeMemo } from '@/business/cashier/checkout/memoLocks';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { apiService } from '@/core/api/apiService';
import type { Id } from '@/core/api/types';
import { RefusalCode } from '@/core/http/RefusalCode';
import { quietly, tellOfFailure } from '@/core/http/tellOfFailure';
import type { PageNavigation } from '@/core/navigation/pageProps';
import { useLoadOnce } from '@/core/useLoad';
import { type CompletionDetail, readDetail } from './readDetail';

/** The screen that each memo order was opened in last: an earlier one must not give back what this one holds. */
const holders = new Map<string, RefObject<boolean>>();

/** Takes a memo order out, and gives it back when the screen goes. */
export function useHeldMemo(
  orderNo: Id,
  navigation: Pick<PageNavigation, 'addListener'>,
  take: (detail: CompletionDetail) => void,
  close: () => void,
) {
  const hasLeft = useHasLeft();

  const giveBack = useCallback(() => {
    if (holders.get(String(orderNo)) === hasLeft) void CashAction.cancelMemoWithComplement(orderNo);
  }, [orderNo]);
  useEffect(() => {
    holders.set(String(orderNo), hasLeft);
    let isHeld = true;
    const leave = () => {
      if (isHeld) giveBack();
      isHeld = false;
      hasLeft.current = true;
    };
    // Not only once it has slid out: by then the page below may have taken the memo order into the cart.
    const stopWatching = navigation.addListener('beforeRemove', leave);
    return () => {
      stopWatching();
      leave();
    };
  }, [orderNo, navigation, giveBack]);

  return useLoadOnce(async () => {
    const result = await takeMemo(orderNo, () => quietly(() => apiService.getMemoReplenishDetail(orderNo)));
    // The memo order was locked after it had been given back.
    if (hasLeft.current) giveBack();
    else if (result.code === RefusalCode.MEMO_GONE) {
      tellOfFailure(result);
      close();
    }
    if (result.code !== 200) return result;
    const data = readDetail(result.data);
    take(data);
    return { ...result, data };
  });
}

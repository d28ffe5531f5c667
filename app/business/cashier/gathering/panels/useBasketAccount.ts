import type { CreditBasketItem } from '@/business/cashier/checkout/amounts/types';
import { Loading } from '@/common/component/loading.screen/Loading';
import { useHasLeft } from '@/common/component/page/useHasLeft';
import { apiService } from '@/core/api/apiService';
import { quietly } from '@/core/http/tellOfFailure';
import { watchPage } from '@/core/navigation/pageEntries';
import { useLatest } from '@/core/useLatest';

/**
 * Loads the baskets of the buyer's account. Gives nothing when they can't be had, or when the cashier has left or
 * chosen another buyer meanwhile. `isAwaited`: the cashier has asked for them, waits, and hears of a failure.
 */
export function useBasketAccount(buyerUid: number) {
  const hasLeft = useHasLeft();
  const buyer = useLatest(buyerUid);
  return async (isAwaited: boolean): Promise<CreditBasketItem[] | undefined> => {
    const isOnShow = watchPage();
    const endWait = isAwaited ? Loading.show() : undefined;
    const ask = () => apiService.requestBuyerCreditBasketInfo(buyerUid);
    const reply = await (isAwaited ? ask() : quietly(ask));
    endWait?.();
    // The sheet that shows them would come up over another page.
    if (isAwaited && !isOnShow()) return undefined;
    if (hasLeft.current || buyer.current !== buyerUid || reply.code !== 200) return undefined;
    return reply.data?.pageList ?? [];
  };
}

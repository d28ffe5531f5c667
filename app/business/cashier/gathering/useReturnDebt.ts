import { useEffect, useMemo, useReducer } from 'react';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { usePageLoad } from '@/core/navigation/OpenPage';
import { useLoadOnce } from '@/core/useLoad';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';

/**
 * A return first lowers what the buyer owes. What is known of that may be missing or old, and he would be paid out and
 * still owe it: the amounts wait for the debt as it is now, also after something was booked above the page.
 */
export function useReturnDebt(inputs: CheckoutInputs) {
  const { buyer, pageType } = inputs;
  const { buyerId } = buyer;
  const isNeeded = pageType === CashType.returnGood && buyerId > 0;
  const [returns, countReturn] = useReducer((count: number) => count + 1, 0);
  const onPage = usePageLoad(countReturn, isNeeded);
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is asked for after each return
  useEffect(() => onPage.begin(), [onPage, returns]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: after each return it is unknown again
  const { data, refusal, load } = useLoadOnce(
    async () => (isNeeded ? apiService.fetchBuyerCreditAmount(buyerId) : { code: 200, data: {} }),
    [isNeeded, buyerId, returns],
  );

  const creditAmount = data === undefined ? undefined : Number(data?.creditAmount ?? 0);
  const known = useMemo(() => ({ ...buyer, creditAmount, lookUp: undefined }), [buyer, creditAmount]);
  return { inputs: isNeeded ? { ...inputs, buyer: known } : inputs, refusal, load };
}

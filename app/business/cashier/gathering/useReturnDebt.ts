import { useEffect, useMemo } from 'react';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { useLoadOnDemand } from '@/core/useLoad';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';

/**
 * A return first lowers what the buyer owes. What is known of that may be missing or old, and he would be paid out and
 * still owe it: the amounts wait for the debt as it is now.
 */
export function useReturnDebt(inputs: CheckoutInputs) {
  const { buyer, pageType } = inputs;
  const { buyerId } = buyer;
  const isNeeded = pageType === CashType.returnGood && buyerId > 0;
  const { data, refusal, load } = useLoadOnDemand(() => apiService.fetchBuyerCreditAmount(buyerId));
  useEffect(() => {
    if (isNeeded) void load();
  }, [isNeeded, load]);

  const creditAmount = data === undefined ? undefined : Number(data?.creditAmount ?? 0);
  const known = useMemo(() => ({ ...buyer, creditAmount }), [buyer, creditAmount]);
  return { inputs: isNeeded ? { ...inputs, buyer: known } : inputs, refusal, load };
}

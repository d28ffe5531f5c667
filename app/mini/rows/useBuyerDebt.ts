import { apiService } from '@/core/api/apiService';
import { readFigure } from '@/core/figure';
import type { Operand } from '@/core/num';
import { useLoad } from '@/core/useLoad';

export interface BuyerDebt {
  /** Undefined until it has come. */
  amount: Operand;
  /** Only after it was asked for in vain: asks once more. */
  reload?: () => void;
}

/** What the buyer of an order or a credit slip owes by now. The temporary buyer owes nothing. */
export function useBuyerDebt(buyerId = 0): BuyerDebt {
  const { data, refusal, load } = useLoad(
    async () => (buyerId > 0 ? apiService.fetchBuyerCreditAmount(buyerId) : { code: 200, data: null }),
    [buyerId],
  );
  return {
    amount: readFigure(data, ({ creditAmount }) => creditAmount),
    reload: refusal && (() => void load()),
  };
}

import { num } from '@/core/num';
import { getCreditBasketListCountAmount } from '../checkout/amounts/collectedBaskets';
import type { BasketAccount } from './BasketAccount';

export interface BasketAmounts {
  /** What the baskets are worth. */
  total: number;
  /** Taken off what the buyer owes. */
  deduction: number;
  /** Goes back to the buyer, who owes less than the baskets are worth. */
  excess: number;
  /** The chosen orders are worth less than the baskets, though the buyer owes more: he has to choose more of them. */
  isShort: boolean;
}

export function getBasketAmounts(account: BasketAccount): BasketAmounts {
  const { buyer, buyerCreditAmount, orderCreditAmount, baskets } = account;
  const total = getCreditBasketListCountAmount(baskets);
  const isShort = buyer !== undefined && orderCreditAmount < buyerCreditAmount && total > orderCreditAmount;
  const isOver = buyer !== undefined && !isShort && total > buyerCreditAmount;
  return {
    total,
    deduction: orderCreditAmount > 0 ? Math.min(total, orderCreditAmount) : 0,
    excess: isOver ? num.minus(total, buyerCreditAmount) : 0,
    isShort,
  };
}

import { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import { CashType } from '@/core/CashType';
import { getOwner } from '@/login/getLocalStorageKey';
import { CashAction } from '../checkout/CashAction';
import type { Day, Moves } from './testDay';
import type { Selling } from './testSelling';

/** What buyers bring back: money that they owe, and baskets. */
export function playDebts(day: Day, { tell, someBuyer, settle }: Selling): Moves {
  const { roll, pick, cashier, network, notebook } = day;
  return {
    repay: async () => {
      const { personId: buyerId, name: buyerName, creditAmount, debts } = someBuyer();
      if (creditAmount === 0) return;
      const { orderNo, amount } = debts[debts.length - 1];
      const debt = roll(2) ? { creditAmount } : { creditAmount: amount, orderNoList: [orderNo] };
      const type = CashType.repayment;
      void cashier.dispatch(CashAction.changeBuyer(buyerName, buyerId, type));
      cashier.dispatch(CashAction.createCashData({ buyerId, buyerName, ...debt }, type));
      if (!(await settle({ type, callback: tell })) && network.isUnheard)
        notebook.miss(`repayment ${buyerId} to ${getOwner().personId}`);
    },
    collect: async () => {
      const { personId: buyerId, name: buyerName } = someBuyer();
      const key = pick([KeyType.DEFAULT_SURE, KeyType.DEFAULT_SURE, KeyType.DEFAULT_CASH]);
      if (!(await cashier.collect({ buyerId, buyerName }, 1 + roll(9), key)) && network.isUnheard)
        notebook.miss(`baskets ${buyerId} to ${getOwner().personId}`);
    },
  };
}

/*
 * Gives the moves in which a buyer pays back debts or returns baskets, each entered by the cashier
 * and then squared with the notebook. The form is sent first; only then does `goAfter` see which
 * tips came up and whether an answer was missed.
 */
import { KeyType } from '@/base/common/components/VRNKeyboard2.0/types';
import { CashType } from '@/core/CashType';
import { getOwner } from '@/login/getLocalStorageKey';
import { CashAction } from '../checkout/CashAction';
import type { Day, Moves } from './testDay';
import type { Selling } from './testSelling';

const MAY_BE_BOOKED = '可能已入账';

/** What buyers bring back: money that they owe, and baskets. */
export function playDebts(day: Day, { tell, someBuyer, settle }: Selling): Moves {
  const { roll, pick, books, cashier, network, notebook, wasTold } = day;
  /** Where answers to earlier ones are missing, the cashier is told with the next one, and looks for them. */
  const goAfter = (kind: 'repayment' | 'baskets', buyerId: number, isHeard: boolean) => {
    // Has to read exactly like the source in `describeRepayment`, such as "repayment 7 to 4", or
    // the notebook finds nothing.
    const sourceOf = (id: number) => `${kind} ${id} to ${getOwner().personId}`;
    if (wasTold(MAY_BE_BOOKED)) notebook.lookUp(...books.buyers.map(({ personId }) => sourceOf(personId)));
    else if (!isHeard && network.isUnheard) notebook.missForm(sourceOf(buyerId));
  };
  return {
    repay: async () => {
      const { personId: buyerId, name: buyerName, creditAmount, debts } = someBuyer();
      if (creditAmount === 0) return;
      const { orderNo, amount } = debts[debts.length - 1];
      // With 50 owed and a last debt of 20, this repays either 50 without naming orders, or 20 for
      // that last order alone.
      const debt = roll(2) ? { creditAmount } : { creditAmount: amount, orderNoList: [orderNo] };
      const type = CashType.repayment;
      void cashier.dispatch(CashAction.changeBuyer(buyerName, buyerId, type));
      cashier.dispatch(CashAction.createCashData({ buyerId, buyerName, ...debt }, type));
      goAfter('repayment', buyerId, await settle({ type, callback: tell }));
    },
    collect: async () => {
      const { personId: buyerId, name: buyerName } = someBuyer();
      // Listed twice, the first key comes up in two of three rolls.
      const key = pick([KeyType.DEFAULT_SURE, KeyType.DEFAULT_SURE, KeyType.DEFAULT_CASH]);
      goAfter('baskets', buyerId, await cashier.collect({ buyerId, buyerName }, 1 + roll(9), key));
    },
  };
}

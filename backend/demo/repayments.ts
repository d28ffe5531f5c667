import { num } from '@/core/num';
import type { Books } from '../books';
import { DAY } from '../common/days';
import { lowerDebts, setDebt } from '../credit/accounts';
import { createSlip } from '../credit/creditSlips';
import { ONLINE_METHODS } from '../orders/settlement';
import type { Buyer, Repayment } from '../records';

const WECHAT = 2;

/** Books a payment for the oldest debt. */
function repayOldest(books: Books, buyer: Buyer, amount: number, time: number, payMethod: number): Repayment {
  const [debt] = buyer.debts;
  const payMethodAmountList = [{ payMethod, amount }];
  // Also of those that were undone: another one must not take the place of one that is left.
  const number = books.repayments.size + books.undoneRepayments.size + 1;
  const repayment: Repayment = {
    uuid: `HK${buyer.personId}-${number}`,
    buyerUid: buyer.personId,
    time,
    payMethodAmountList,
    discountAmount: 0,
    basketVoList: [],
    refundAmount: 0,
    refundPayMethod: 0,
    prestoreAmount: 0,
    settled: [{ orderNo: debt.orderNo, discountAmount: 0, payMethodAmountList }],
    createUid: 0,
    remark: '',
    idempotentToken: '',
    debts: [debt],
    beforeCreditAmount: buyer.creditAmount,
    remainPrestoreAmount: buyer.prestoreAmount,
  };
  lowerDebts(buyer, repayment);
  books.repayments.set(repayment.uuid, repayment);
  return repayment;
}

/** What a buyer pays without coming to the counter. */
export const repayByPhone = (books: Books, buyer: Buyer, amount: number, time: number): Repayment =>
  repayOldest(books, buyer, amount, time, ONLINE_METHODS[0]);

/** One of the past: what is owed today is what it has left. */
export function addPastRepayment(
  books: Books,
  buyer: Buyer,
  amount: number,
  time: number,
  isOnline: boolean,
): Repayment {
  const [debt] = buyer.debts;
  const slip = books.slips.get(debt.orderNo);
  if (slip) {
    const earlier = { orderNo: debt.orderNo, amount: num.plus(slip.orderSaleAmount, amount) };
    const createTime = Math.min(slip.createTime, time - DAY);
    books.slips.set(debt.orderNo, createSlip(buyer, { ...earlier, createTime, enteredAt: createTime }));
    setDebt(buyer, { ...debt, time: createTime, amount: num.plus(debt.amount, amount) });
  }
  return repayOldest(books, buyer, amount, time, isOnline ? ONLINE_METHODS[0] : WECHAT);
}

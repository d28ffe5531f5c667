import { num } from '../../app/core/num';
import { lowerDebts, setDebt } from '../accounts';
import type { Books } from '../books';
import type { Buyer, Repayment } from '../records';

const WECHAT = 2;

/** Books what a buyer pays for the oldest debt without coming to the counter. */
export function repayByPhone(books: Books, buyer: Buyer, amount: number, time: number): Repayment {
  const [debt] = buyer.debts;
  const payMethodAmountList = [{ payMethod: WECHAT, amount }];
  const repayment: Repayment = {
    uuid: `HK${buyer.personId}-${books.repayments.size + 1}`,
    buyerUid: buyer.personId,
    time,
    payMethodAmountList,
    discountAmount: 0,
    basketVoList: [],
    refundAmount: 0,
    refundPayMethod: WECHAT,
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

/** One of the past: what is owed today is what it has left. */
export function addPastRepayment(books: Books, buyer: Buyer, amount: number, time: number): Repayment {
  const [debt] = buyer.debts;
  setDebt(buyer, { ...debt, amount: num.plus(debt.amount, amount) });
  return repayByPhone(books, buyer, amount, time);
}

/*
 * Builds the receipt of a repayment from two lists in its record: `debts`, as they stood before
 * it, and `settled`, what went into each of them. They are matched by `orderNo`. Goods and tickets
 * are looked up in the books at the time of printing, so the amounts are those of the repayment
 * while the goods come from the order.
 */
import type { RepaidOrder, RepayPrintData } from '@/core/api/printRecords';
import { num } from '@/core/num';
import { booksOf, type Call, findPerson } from '../call';
import { sumOf } from '../common/sumOf';
import { settledAmount } from '../orders/settlement';
import { buyerFields } from '../orders/submission';
import type { Debt, Repayment } from '../records';
import { buyerToPrint, linesToPrint, orderFeeToPrint } from './cartToPrint';
import { basketsToPrint, usedPrestore } from './saleToPrint';

/** What the buyer owed before the stall kept these books has no goods. */
function repaidOrderToPrint(
  call: Call,
  { settled }: Repayment,
  { orderNo, time, amount }: Debt,
): RepaidOrder {
  // Without an order under this number, the time and amount of the debt stand in for the order's,
  // and the goods fields are left out.
  const order = booksOf(call).orders.get(orderNo);
  // A debt that has no part in `settled` gets no `lastRepayAmount`, rather than 0.
  const part = settled.find((one) => one.orderNo === orderNo);
  return {
    createTime: time,
    orderCreateTime: order?.createTime ?? time,
    cashierTime: time,
    lastRepayAmount: part && settledAmount(part),
    orderSaleAmount: amount,
    originOrderSaleAmount: order?.orderSaleAmount ?? amount,
    ...(order && {
      todayNo: order.todayNo,
      orderItemLst: linesToPrint(call, order),
      ...orderFeeToPrint(order),
    }),
  };
}

/** The receipt of a repayment. */
export function repaymentToPrint(call: Call, repayment: Repayment): RepayPrintData {
  const { settled, debts, payMethodAmountList, discountAmount, refundAmount, prestoreAmount } = repayment;
  const basketVO = basketsToPrint(repayment);
  // `owed` is the state before the repayment and `lowered` what it took off: with 200 owed and
  // parts worth 60, `creditAmount` is 140.
  const owed = sumOf(debts, ({ amount }) => amount);
  const lowered = sumOf(settled, settledAmount);
  // `payableAmount` stops at 0 when discount and baskets exceed the debts. If 30 is paid out and
  // 20 kept as prepaid, `refundableAmount` is 50; if all of it is kept, the refund fields are
  // missing and `prestoreAmount` alone tells it.
  return {
    uuid: repayment.uuid,
    ...buyerFields(booksOf(call).buyersById.get(repayment.buyerUid)),
    ...buyerToPrint(call, repayment.buyerUid),
    orderList: debts.map((debt) => repaidOrderToPrint(call, repayment, debt)),
    cashierTime: repayment.time,
    cashierName: findPerson(call, repayment.createUid)?.name,
    printerTime: call.now,
    basketVO,
    totalAmount: owed,
    discountAmount,
    totalDiscountAmount: discountAmount,
    payableAmount: Math.max(num.minus(owed, discountAmount, basketVO.totalBasketAmount), 0),
    payMethodAmountList,
    actualPaymentAmount: sumOf(payMethodAmountList, ({ amount }) => amount),
    creditAmount: num.minus(owed, lowered),
    // Only money that goes back makes a refund of it.
    ...(refundAmount > 0 && {
      refundableAmount: num.plus(refundAmount, prestoreAmount),
      actualRefundAmount: refundAmount,
      refundPayMethod: repayment.refundPayMethod,
    }),
    prestoreAmount,
    usePrestoreAmount: usedPrestore(repayment),
    remainPrestoreAmount: repayment.remainPrestoreAmount,
    beforeCreditAmount: repayment.beforeCreditAmount,
    buyerCreditAmount: num.minus(repayment.beforeCreditAmount, lowered),
  };
}

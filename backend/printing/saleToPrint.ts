/*
 * Gathers what a receipt tells about an order. `saleToPrint` lays the cart, the order's record,
 * the settlement and the present standing over each other, and later parts win where names repeat.
 * The reprint and the phone edition reshape its result, so a change there reaches all three.
 * Amounts mix two times: the settlement starts from the checkout and adds later payments, while
 * debts and balances are read as they are now.
 */
import type { PayMethodAmount, SettledOrder } from '@/core/api/orderApi';
import type { SalePrintData, SimpleSalePrintData } from '@/core/api/printRecords';
import { groupBy } from '@/core/groupBy';
import { num } from '@/core/num';
import { booksOf, type Call, findPerson } from '../call';
import { sumOf } from '../common/sumOf';
import { openDebt } from '../credit/accounts';
import { documentTime } from '../credit/creditSlips';
import { creditOf } from '../credit/debtors';
import { orderTypeOf } from '../memos/orderTypeOf';
import { laterPayments } from '../orders/changes';
import { orderRecord } from '../orders/orderRoutes';
import { IN_KIND, PRESTORE, settledAmount } from '../orders/settlement';
import type { Order, Settlement } from '../records';
import { cartToPrint, memoToPrint } from './cartToPrint';

/**
 * `basketAmount` already covers the count of its kind, so it is summed as it is.
 */
export const basketsToPrint = ({ basketVoList }: Settlement) => ({
  basketList: basketVoList,
  totalBasketAmount: sumOf(basketVoList, ({ basketAmount }) => basketAmount),
});

export const usedPrestore = ({ payMethodAmountList }: Settlement): number =>
  sumOf(payMethodAmountList, ({ payMethod, amount }) => (payMethod === PRESTORE ? amount : 0));

/**
 * Each method appears once: 56.5 in cash at the checkout and 50 in cash later become 106.5.
 * Methods that come to 0 or less are dropped.
 */
export const sumByMethod = (payments: readonly PayMethodAmount[]): PayMethodAmount[] =>
  [...groupBy(payments, ({ payMethod }) => payMethod)]
    .map(([payMethod, same]) => ({ payMethod, amount: sumOf(same, ({ amount }) => Number(amount)) }))
    .filter(({ amount }) => amount > 0);

/** How the order stands by now: what was paid later, and what the buyer owes with it and without it. */
function standingToPrint(call: Call, order: Order): SalePrintData {
  const books = booksOf(call);
  const buyer = books.buyersById.get(order.buyerUid);
  const owed = buyer && creditOf(buyer);
  const later = laterPayments(books, order.orderNo);
  // What is still open of this order today, not what the checkout left open.
  const ownDebt = openDebt(books, order);
  // Earlier debts that this checkout lowered, as a return does.
  const lowered = sumOf(order.checkout?.settled ?? [], settledAmount);
  // `beforeCreditAmount` is worked out backwards: today's debt, less this order's share, plus what
  // it took off earlier debts. A return that lowers a debt of 500 by 100 gives 400 - 0 + 100 =
  // 500. A later repayment of this order lowers both `owed` and `ownDebt`, so it cancels out.
  return {
    updateTime: Math.max(order.checkout?.time ?? order.createTime, ...later.map(({ time }) => time)),
    creditAmount: ownDebt,
    buyerCreditAmount: owed,
    beforeCreditAmount: num.plus(num.minus(owed, ownDebt), lowered),
    remainPrestoreAmount: buyer?.prestoreAmount,
  };
}

/** What was due, and how it was settled. Baskets that come back are taken off the total. */
function settlementToPrint(
  call: Call,
  { checkout, orderNo, orderSaleAmount, isReturn }: Order,
): SalePrintData {
  // An order that isn't settled adds nothing here, so the amounts from its cart and record stay in
  // place.
  if (!checkout) return {};
  const { overchargeAmount, refundAmount, prestoreAmount } = checkout;
  const basketVO = basketsToPrint(checkout);
  // What goes back to the buyer, whether paid out or kept as prepaid.
  const handedBack = num.plus(refundAmount, prestoreAmount);
  const totalAmount = num.minus(orderSaleAmount, basketVO.totalBasketAmount);
  const later = laterPayments(booksOf(call), orderNo).map(({ part }) => part);
  const laterPaid = later.flatMap(({ payMethodAmountList }) => payMethodAmountList);
  const discountAmount = sumOf([checkout, ...later], (part) => part.discountAmount);
  // Baskets count as a payment only for what stays with the stall: worth 300 with 43.5 handed
  // back, they enter as 256.5. Without baskets and with nothing handed back the amount is 0 and
  // adds nothing to the list.
  const baskets = { payMethod: IN_KIND, amount: num.minus(basketVO.totalBasketAmount, handedBack) };
  // For goods of 256.5, baskets of 30 and 3.5 paid over, `orderSaleAmount` is 260, `totalAmount`
  // 226.5 and `payableAmount` 230. A return lists no payments: of 171 refundable and 71 paid out,
  // `returnPaymentAmount` is the 100 that goes against debts.
  return {
    basketVO,
    receiveBasketAmount: basketVO.totalBasketAmount,
    totalAmount,
    orderDiscountAmount: discountAmount,
    totalDiscountAmount: discountAmount,
    orderSaleAmount: num.minus(num.plus(orderSaleAmount, overchargeAmount), discountAmount),
    payableAmount: num.minus(num.plus(totalAmount, overchargeAmount), discountAmount),
    payMethodAmountList: isReturn
      ? []
      : sumByMethod([...checkout.payMethodAmountList, baskets, ...laterPaid]),
    refundableAmount: isReturn ? orderSaleAmount : handedBack,
    actualRefundAmount: refundAmount,
    returnPaymentAmount: isReturn ? num.minus(orderSaleAmount, refundAmount) : 0,
    usePrestoreAmount: usedPrestore(checkout),
  };
}

/** The receipt of a sale or a return. Whoever has missed the answer to the checkout asks for it, too. */
export function saleToPrint(call: Call, order: Order): SalePrintData & SettledOrder {
  const { checkout, memo, createTime, originOrderNo, isReturn, cancelTime } = order;
  const cart = cartToPrint(call, order);
  // The order of the spreads matters: the settlement must follow the cart and the record to
  // replace `orderSaleAmount`, and the standing comes last so that `creditAmount` is today's.
  // Returns have an `originOrderNo` too, so `changeFlag` has to exclude them. Before a checkout
  // the cashier is whoever created the order.
  return {
    ...cart,
    ...orderRecord(booksOf(call), order),
    stallId: call.session.stallId,
    enable: !cancelTime,
    changeFlag: originOrderNo && !isReturn ? 2 : 0,
    ...(memo && {
      orderType: orderTypeOf(memo),
      memoOrderVoList: [memoToPrint(call, memo)],
    }),
    createTime: documentTime(order),
    orderCreateTime: createTime,
    cashierName: findPerson(call, checkout?.createUid ?? order.createUid)?.name,
    printSumSaleNum: cart.orderSaleNumber,
    printSumSaleWeight: cart.orderSaleWeight,
    ...settlementToPrint(call, order),
    ...standingToPrint(call, order),
    printerTime: call.now,
  };
}

/** The same sale when it's printed again: its baskets have become one of the payments by now. */
export function saleToReprint(call: Call, order: Order): SalePrintData {
  // `payMethodAmountList` holds the baskets already; with `basketVO` left in, the reprint would
  // tell them twice.
  const { basketVO, ...sale } = saleToPrint(call, order);
  return sale;
}

/** The same sale for the phone minimal edition, which tells the trade fee below the goods. */
export function simpleSaleToPrint(call: Call, order: Order): SimpleSalePrintData {
  const { orderItemLst, ...sale } = saleToPrint(call, order);
  // The reduced amount has to follow `...line`, or the spread would put the one with the fee back:
  // 258 - 1.5 = 256.5. The order's own total keeps the fee.
  return {
    ...sale,
    productVOList: orderItemLst?.map(({ goodsAttrName, packKind, ...line }) => ({
      ...line,
      originOrderSaleAmount: num.minus(line.originOrderSaleAmount, line.tradeFee),
      attrName: goodsAttrName,
      goodsKindType: packKind,
    })),
  };
}

/*
 * Answers requests for receipt data: each route finds the order or repayment by the number it is
 * given and hands it to the function that builds the fields. Counting prints is the one that
 * writes to the books here.
 */
import { booksOf, type Call, type Routes, seesBuyers } from '../call';
import { findOrder } from '../orders/orderRoutes';
import { findRepayment } from './findPrinted';
import { repaymentToPrint } from './repaymentToPrint';
import { saleToPrint, saleToReprint, simpleSaleToPrint } from './saleToPrint';

// What the app lays out itself, for printers that take rows from it.

function countPrint(call: Call) {
  // The count is kept under the number of the order found. Without an entry it starts from 0, so
  // the first print answers 1 and the second 2.
  const { orderNo } = findOrder(call, call.body.orderNo);
  const { printCounts } = booksOf(call);
  const printerCount = (printCounts.get(orderNo) ?? 0) + 1;
  printCounts.set(orderNo, printerCount);
  return { printerCount };
}

export const printingRoutes: Routes = {
  'GET saas orderPrint/orderPay/*': {
    right: 'everybody',
    answer: (call) => saleToPrint(call, findOrder(call, call.segments[0])),
  },
  'GET main orderPrinter/v408/orderInfoReprint': {
    right: 'everybody',
    answer: (call) => saleToReprint(call, findOrder(call, call.query.orderNo)),
  },
  'GET main vrnOrder/sale/v3140/view/*': {
    right: 'everybody',
    answer: (call) => simpleSaleToPrint(call, findOrder(call, call.segments[0])),
  },
  'POST main orderPrinter/getSaleBillPrintCount': { right: 'everybody', answer: countPrint },
  'GET main orderPrinter/v330/orderRepay/*': {
    right: seesBuyers,
    answer: (call) => repaymentToPrint(call, findRepayment(call, call.segments[0])),
  },
};

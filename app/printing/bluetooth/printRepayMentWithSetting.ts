/*
 * Builds the buyer's copy for a repayment on one Receipt, which openBuyerCopy starts and
 * closeBuyerCopy finishes. In between come a goods block for each order, then the baskets, the
 * amounts, the balance and the issuer, in the order of the calls. Whether refundableAmount equals
 * 0 settles the wording of the title and the time row.
 */
import type { RepaidOrder, RepayPrintData } from '@/core/api/printRecords';
import { num } from '@/core/num';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import type { Receipt } from '../Receipt';
import { formatTime } from '../recordParts';
import { closeBuyerCopy, openBuyerCopy } from './buyerCopy';
import { printBalance } from './printBalance';
import { printBasketsOfOrder } from './printBaskets';
import { printGoodsLines } from './printGoodsLines';
import { printIssuer } from './printIssuer';
import { printAmounts, printBoldRow, printRule, printSectionTitle, printSmallRow } from './rows';
import {
  describeBuyer,
  describeOrderFee,
  describePayMethod,
  describePayments,
  labelled,
  labelledAmount,
  numbered,
} from './texts';

const { middle } = FONT_SIZE;
const { right } = PRINT_ALIGN;

/**
 * The closing move by two lines leaves an empty row, which keeps this block apart from the next
 * order or the baskets.
 */
function printRepaidOrder(receipt: Receipt, order: RepaidOrder): void {
  printSectionTitle(receipt, '货品信息');
  printSmallRow(receipt, `赊欠时间:${formatTime(order.createTime)}${numbered(' 票号:', order.todayNo)}`);
  printGoodsLines(receipt, order.orderItemLst ?? [], { linesPerPause: 20 });
  const fee = describeOrderFee(order);
  if (fee) receipt.printText(fee, middle, right, true).gotoNextLine();
  receipt.printText(`合计:${order.originOrderSaleAmount ?? ''}`, middle, right, true).gotoNextLine(2);
}

/**
 * Amounts may come as texts, and '0' is truthy, hence the checks through Number() before a label
 * is written. Rows that end up empty are dropped by printAmounts.
 */
function describeAmounts(data: RepayPrintData): string[] {
  const { totalAmount, payableAmount, actualRefundAmount, prestoreAmount } = data;
  // The payable amount is told only when it adds something: 110 against a total of 121.5 is
  // printed, 100 against 100 isn't, nor is it when part of the money is prestored.
  const isPartly = num.isEqual(prestoreAmount, 0) && !num.isEqual(payableAmount, totalAmount);
  return [
    Number(totalAmount) > 0 ? `总  计:${totalAmount}` : '',
    labelledAmount('总优惠:', data.totalDiscountAmount),
    labelledAmount('已  还:', data.alreadyRepayAmount),
    isPartly ? labelledAmount('应  付:', payableAmount) : '',
    ...describePayments('实  付:', data.payMethodAmountList),
    labelledAmount('应  退:', data.refundableAmount),
    Number(actualRefundAmount)
      ? `实  退:${actualRefundAmount}${describePayMethod(data.refundPayMethod)}`
      : '',
    labelledAmount('转入预存:', prestoreAmount),
  ];
}

/** The receipt of a repayment, or of money that goes back to the buyer. */
export function printRepayMentWithSetting(data: RepayPrintData): Receipt {
  // Compared as a number, so that the text '0' also means a repayment.
  const kind = num.isEqual(data.refundableAmount, 0) ? '还款' : '退款';
  const orders = data.orderList ?? [];

  const receipt = openBuyerCopy(`${kind}凭证`);
  printBoldRow(receipt, describeBuyer(data, Number(data.buyerUid) > 0));
  printBoldRow(receipt, labelled('车牌：', data.buyerPlateNumber));
  printSmallRow(receipt, `${kind}时间:${formatTime(data.cashierTime)}`);
  receipt.gotoNextLine();

  for (const order of orders) printRepaidOrder(receipt, order);
  printBasketsOfOrder(receipt, data.basketVO);
  receipt.gotoNextLine();

  printRule(receipt);
  printAmounts(receipt, describeAmounts(data));
  printBalance(receipt, data, data.printerTime);

  // The issuer block stands once at the foot, so it gets the lines of all orders as one flat list.
  printIssuer(receipt, {
    cashierName: data.cashierName,
    lines: orders.flatMap(({ orderItemLst }) => orderItemLst ?? []),
    printTime: data.printerTime,
  });
  return closeBuyerCopy(receipt);
}

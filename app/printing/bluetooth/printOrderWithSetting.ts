/*
 * Lays out the paper of one order by passing a single Receipt through a fixed chain of print
 * helpers, each of which appends where the one before stopped, so the order of the calls is the
 * layout. The status stamp is worked out once and shared by the title and the time row. The
 * printer type decides which amounts, baskets and balances appear, the copy label whether the
 * paper suits the buyer or the stall. Text helpers return an empty string for what the record
 * lacks, and the row helpers then print no row for it.
 */
import { asNumbers } from '@/core/api/asNumbers';
import type { SalePrintData } from '@/core/api/printRecords';
import {
  getStatusWaterMark,
  getTimeDesc,
  STATUS_WATER_MARK,
  STATUS_WATER_MARK_TEXT,
  type StatusWaterMark,
} from '@/core/constants';
import type { Operand } from '@/core/num';
import { readStamp } from '@/core/readTime';
import { configManager } from '@/login/config/configManager';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import { PrinterType } from '../PrinterType';
import { Receipt } from '../Receipt';
import { getOrderCode } from '../receiptCodes';
import { formatTime, wasMemo } from '../recordParts';
import { getShowAmount } from './getShowAmount';
import { printBalance } from './printBalance';
import { printBasketsOfOrder } from './printBaskets';
import { printGoodsLines } from './printGoodsLines';
import { printIssuer } from './printIssuer';
import { printMarketAndStallName } from './printMarketAndStallName';
import { RECEIPT_COPY, type ReceiptCopy, type SaleReceiptType } from './receiptKinds';
import {
  printAmounts,
  printBoldRow,
  printCaption,
  printRule,
  printSectionTitle,
  printSmallRow,
} from './rows';
import {
  describeBuyer,
  describeOrderFee,
  describePayMethod,
  describePayments,
  labelled,
  labelledAmount,
  numbered,
} from './texts';

const { small, middle, big } = FONT_SIZE;
const { left, center, right } = PRINT_ALIGN;
const { ORDER_CANCEL, ORDER_RETURN } = STATUS_WATER_MARK;

type PrintedSale = SalePrintData & { printerCount?: Operand };

/** What the receipt says, and the numbers under which the stall finds the sale. */
function printTitle(receipt: Receipt, data: PrintedSale, stamp: StatusWaterMark, copy: ReceiptCopy): void {
  // Number() lets the text '2' count as well; a missing flag fails the comparison and the order
  // passes for unchanged.
  const isChanged = Number(data.changeFlag) === 2;
  // The gap shrinks from 10 to 7 spaces for a changed order because its label below is longer and
  // shares the row.
  receipt
    .printText(STATUS_WATER_MARK_TEXT[stamp] ?? '', big, left, true)
    .printText(' '.repeat(isChanged ? 7 : 10), big, left, true);
  if (data.todayNo) {
    const label = isChanged ? '(改单)票号：' : '票号：';
    receipt.printText(numbered(label, data.todayNo), middle, left, true);
  }
  receipt.gotoNextLine().printText(`[${copy}]`, small, left, true);
  // A missing or non-numeric value becomes NaN or 0 here, so neither the gap nor the label is
  // printed.
  if (Number(data.extend5) > 0) {
    receipt
      .printText(' '.repeat(14), big, left, true)
      .printText(numbered('码单：', data.extend5), middle, left, true);
  }
  // Moving on by two ends the title row and leaves one empty row under it.
  receipt.gotoNextLine(2);
}

function printBuyerAndTimes(receipt: Receipt, data: PrintedSale, statusWatermark: StatusWaterMark): void {
  const { mainBuyerName, plateNumber1, buyerPlateNumber, remark, printerCount } = data;
  // A name alone isn't enough: without a positive buyerUid the row shows the guest text, even if
  // the record has a buyerName.
  printBoldRow(receipt, describeBuyer(data, Number(data.buyerUid) > 0, mainBuyerName));
  // `||` and not `??`, so that an empty plateNumber1 also gives way to buyerPlateNumber.
  printBoldRow(receipt, labelled('车牌：', plateNumber1 || buyerPlateNumber));
  printBoldRow(receipt, labelled('备注：', remark));

  // Read once for two uses: getTimeDesc picks the time to show, and deliveryTime decides further
  // down whether the billing time gets a row.
  const times = {
    createTime: readStamp(data.createTime),
    updateTime: readStamp(data.updateTime),
    deliveryTime: readStamp(data.deliveryTime),
  };
  const { payStatus } = asNumbers({ ...data }, ['payStatus']);
  const { timeDesc, time } = getTimeDesc({ ...times, payStatus, statusWatermark });
  // A missing or zero count is printed as the first time, 第1次打印.
  printSmallRow(receipt, `${timeDesc}${time}   第${printerCount || 1}次打印`);
  const isSettled = statusWatermark !== ORDER_CANCEL && statusWatermark !== ORDER_RETURN;
  // The extra row needs all three: an order neither void nor returned, a type that wasMemo
  // accepts, and no delivery time.
  if (isSettled && wasMemo(data.orderType) && !times.deliveryTime)
    printSmallRow(receipt, labelled('开票时间:', formatTime(data.orderCreateTime, 'YYYY-MM-DD HH:mm')));
}

/**
 * Puts the sums and the amount into one row on the right. parseFloat turns a null sum into NaN,
 * which fails `>= 0`; Number() would make it 0 and print the word null. With the setting on, sums
 * of 3 and 60 and an amount of 61.5 give "总数:3 总重:60 合计:61.5"; with it off, just "合计:61.5" is
 * left.
 */
function printTotals(receipt: Receipt, data: PrintedSale): void {
  // A count of 0 is told, a missing one isn't.
  const summed = (label: string, sum: Operand) =>
    configManager.getShowPrintSumNumAndWeight() && Number.parseFloat(String(sum)) >= 0
      ? `${label}${sum} `
      : '';
  const sums = `${summed('总数:', data.printSumSaleNum)}${summed('总重:', data.printSumSaleWeight)}`;
  receipt.printText(`${sums}合计:${data.originOrderSaleAmount ?? ''}`, middle, right, true).gotoNextLine();
}

/**
 * The array has the order of the rows on paper, and its empty strings are dropped by printAmounts.
 * The two label helpers differ for the text '0': labelled prints it, labelledAmount leaves it out.
 */
function describeAmounts(data: PrintedSale, printerType: SaleReceiptType): string[] {
  const amounts = getShowAmount(data, printerType);
  const { payableAmount, actualRefundAmount } = amounts;
  // Looked up only if the record names a method, as describePayMethod would otherwise add its
  // brackets to the refund all the same.
  const refundMethod = data.refundPayMethod ? describePayMethod(data.refundPayMethod) : '';
  return [
    labelled('总    计:', amounts.totalAmount),
    labelledAmount('总 优 惠:', amounts.orderDiscountAmount),
    Number(payableAmount) > 0 ? `应    付:${payableAmount}` : '',
    ...describePayments('实    付:', amounts.paymentAmountList),
    labelledAmount('本单下欠:', amounts.creditAmount),
    labelled('应    退:', amounts.refundableAmount),
    labelledAmount('抵扣赊欠:', amounts.returnPaymentAmount),
    actualRefundAmount ? `实    退:${actualRefundAmount}${refundMethod}` : '',
    labelled('转入预存:', amounts.prestoreAmount),
  ];
}

/** The buyer confirms that the goods can be traced. */
function printInspection(receipt: Receipt): void {
  // Ends with a rule of its own, which parts these rows from the balance that follows.
  for (const text of ['客户签字:', '( √ )已查验承诺达标合格证', '(    )已抽样检验或者快速检测'])
    receipt.printText(text, small, left, true).gotoNextLine();
  printRule(receipt);
}

/** A code to scan, or an advertisement. */
function printFoot(receipt: Receipt, data: PrintedSale, copyLabel: ReceiptCopy): void {
  const isForBuyer = copyLabel === RECEIPT_COPY.buyerPrint;
  // Only the buyer's copy asks for a code; the stall's copy goes straight to the advertisement.
  const code = isForBuyer ? getOrderCode(data) : undefined;
  if (code) receipt.printQrCode(center, code.qrCode);
  const caption = code ? code.mark : configManager.getAdContent();
  // printCaption moves the paper on even without a text. So the stall's copy gets this row in any
  // case, while a buyer's copy with nothing to say gets none.
  if (caption || !isForBuyer) printCaption(receipt, caption);
}

/** The receipt of a sale, a return or a void order. */
export function printOrderWithSetting(
  data: PrintedSale,
  printerType: SaleReceiptType,
  copyLabel: ReceiptCopy,
): Receipt {
  const receipt = new Receipt();
  const isForBuyer = copyLabel === RECEIPT_COPY.buyerPrint;
  const isReprint = printerType === PrinterType.major_order_again;
  const lines = data.orderItemLst ?? [];
  // One time for both the balance and the issuer block, so that the two can't disagree.
  const printTime = data.printerTime || data.printTime;
  const stamp = getStatusWaterMark(asNumbers({ ...data }, ['orderStatus', 'payStatus']));

  printTitle(receipt, data, stamp, copyLabel);
  printMarketAndStallName(receipt);
  printBuyerAndTimes(receipt, data, stamp);
  receipt.gotoNextLine();

  printSectionTitle(receipt, '货品信息');
  // The stall's copy alone asks for the supplier of the goods.
  printGoodsLines(receipt, lines, { showsSupplier: !isForBuyer, showsOrigin: true, linesPerPause: 30 });
  const fee = describeOrderFee(data);
  if (fee) receipt.printText(fee, middle, right, true).gotoNextLine();
  printTotals(receipt, data);
  if (!isReprint) printBasketsOfOrder(receipt, data.basketVO);
  receipt.gotoNextLine();

  printRule(receipt);
  printAmounts(receipt, describeAmounts(data, printerType));
  if (configManager.getPrintTxtSimpleShowTraceability()) printInspection(receipt);
  const { beforeCreditAmount, buyerCreditAmount } = data;
  // For a reprint just the two balances are handed over, so no other field of the record can reach
  // printBalance.
  printBalance(receipt, isReprint ? { beforeCreditAmount, buyerCreditAmount } : data, printTime);

  printIssuer(receipt, { cashierName: data.cashierName, lines, printTime, isForBuyer });
  printFoot(receipt, data, copyLabel);
  return receipt.gotoNextLine().cutPager();
}

/*
 * Lays out sales and repayments for the printer of a hand POS by sending rows to a PhoneReceipt
 * from top to bottom. Nothing is collected first: each call prints, so the order of the statements
 * is the order on the paper. After a text the first feed ends its row and each further one leaves
 * an empty row, whereas cells and rules need no feed. Both receipts share printStall and
 * printFoot.
 */
import { PrinterType } from '@/printing/PrinterType';
import { isAboveZero } from '../templates/receiptParts';
import type { SimpleRepayment, SimpleSale } from './createSimpleData';
import type { PhoneReceipt } from './PhoneReceipt';
import { printFoot } from './printFoot';

// Receipts on the printer that is built into a hand POS. Its rows end with a feed.

const halves = [
  { width: 1, align: 'left' },
  { width: 1, align: 'right' },
] as const;
/**
 * Widths are shares, so the name gets half of the row. The amount of a line has no column on this
 * paper.
 */
const goodsColumns = [
  { width: 2, align: 'left' },
  { width: 1, align: 'center' },
  { width: 1, align: 'right' },
] as const;

const bold = { isBold: true } as const;

/** The stall's name, with an empty row below. */
const printStall = (receipt: PhoneReceipt, stallName: string) =>
  receipt.text(stallName, { size: 'large', align: 'center' }).feed().feed();

/**
 * Prints a sale that is paid or on credit; printerType decides the title and whether the open
 * amount is shown.
 */
export function printSaleOnHandPos(receipt: PhoneReceipt, sale: SimpleSale & { printerType: PrinterType }) {
  const isOnCredit = sale.printerType === PrinterType.credit;
  receipt.cells([isOnCredit ? '赊账' : '已付款', `票号:${sale.orderNo}`], halves);
  printStall(receipt, sale.stallName);
  receipt.text(`买家:${sale.buyerName}`, bold).feed().feed();
  receipt.cells(['品名', '销量', '单价'], goodsColumns).rule();
  for (const { name, saleDes, price } of sale.productList)
    receipt.cells([name, saleDes, price], goodsColumns);
  receipt.rule();
  // Fee and discount get a row only above zero, so a sale without them has no gap there.
  if (isAboveZero(sale.tradeFee)) receipt.text(`附加费:${sale.tradeFee}`, bold).feed();
  receipt.text(`总计:${sale.saleAmount}`, bold).feed();
  if (isOnCredit) receipt.text(`下欠:${sale.oweAmount}`, bold).feed();
  if (isAboveZero(sale.discountAmount)) receipt.text(`优惠:${sale.discountAmount}`, bold).feed();
  // The row above has already ended, so this first feed leaves an empty row before the cashier.
  receipt.feed().text(`收银员:${sale.cashierName}`).feed().text(`收银时间:${sale.cashTime}`).feed();
  // The foot ends in an open row: one feed closes it and three more leave empty paper.
  printFoot(receipt).feed().feed(3);
}

/**
 * Prints the sums of a repayment without the orders it covers. What is still owed and the discount
 * are left out when they aren't above zero.
 */
export function printRepaymentOnHandPos(receipt: PhoneReceipt, repayment: SimpleRepayment) {
  const { oweAmount, discountAmount } = repayment;
  receipt.text('还款').feed();
  printStall(receipt, repayment.stallName);
  receipt.text(`买家:${repayment.buyerName}`, bold).feed();
  receipt.text(`还款时间:${repayment.repayTime}`).feed().feed();
  receipt.text(`还款票数:${repayment.repayOrderCount}`, bold).feed();
  receipt.text(`总计金额:${repayment.totalCreditAmount}`, bold).feed();
  receipt.text(`本次还款:${repayment.currentRepayAmount}`, bold).feed();
  if (isAboveZero(oweAmount)) receipt.text(`下欠:${oweAmount}`, bold).feed();
  if (isAboveZero(discountAmount)) receipt.text(`还款优惠:${discountAmount}`, bold).feed();
  printFoot(receipt).feed().feed(3);
}

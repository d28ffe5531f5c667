import { PrinterType } from '@/printing/PrinterType';
import { isAboveZero } from '../templates/receiptParts';
import {
  describeRepaidOrder,
  type SimpleGoods,
  type SimpleRepayment,
  type SimpleSale,
} from './createSimpleData';
import type { PhoneReceipt } from './PhoneReceipt';
import { printFoot } from './printFoot';

// Receipts on an SPRT printer, whose paper is 48 columns wide. Each text is a row of its own.

const goodsColumns = [
  { width: 14, align: 'left' },
  { width: 14, align: 'center' },
  { width: 8, align: 'right' },
  { width: 12, align: 'center' },
] as const;

const bold = { isBold: true } as const;

const printStall = (receipt: PhoneReceipt, stallName: string) =>
  receipt.text(stallName, { align: 'center', isBold: true });

const printBuyer = (receipt: PhoneReceipt, buyerName: string) =>
  receipt.text(`买家:${buyerName || '贵宾客户'}`, bold);

function printGoods(receipt: PhoneReceipt, lines: readonly SimpleGoods[]) {
  receipt.cells(['品名', '销量', '单价', '小计'], goodsColumns);
  for (const { name, saleDes, price, saleAmount } of lines) {
    receipt.cells([name, saleDes, price, saleAmount], goodsColumns);
  }
  receipt.endTable();
}

export function printSaleOnSprt(receipt: PhoneReceipt, sale: SimpleSale & { printerType: PrinterType }) {
  const isOnCredit = sale.printerType === PrinterType.credit;
  receipt.text(isOnCredit ? `赊账${sale.orderNo.padStart(44)}` : `已结清${sale.orderNo.padStart(42)}`, bold);
  printStall(receipt, sale.stallName);
  printBuyer(receipt, sale.buyerName).rule();
  printGoods(receipt, sale.productList);
  receipt.rule().feed();
  if (isAboveZero(sale.tradeFee)) receipt.text(`附加费:${sale.tradeFee}`, bold);
  receipt.text(`总计:${sale.saleAmount}`, bold);
  if (isOnCredit) receipt.text(`下欠:${sale.oweAmount}`, bold);
  if (isAboveZero(sale.discountAmount)) receipt.text(`优惠:${sale.discountAmount}`, bold);
  receipt.feed().text(`收银员:${sale.cashierName}`, bold);
  receipt.text(`${isOnCredit ? '赊账' : '收银'}时间:${sale.cashTime}`, bold);
  printFoot(receipt).feed(3);
}

export function printRepaymentOnSprt(receipt: PhoneReceipt, repayment: SimpleRepayment) {
  const { oweAmount, currentTime, orderList, discountAmount } = repayment;
  receipt.text('还款', bold);
  printStall(receipt, repayment.stallName);
  printBuyer(receipt, repayment.buyerName);
  if (isAboveZero(oweAmount)) {
    const owed = String(oweAmount).padEnd(32 - currentTime.length);
    receipt.text(`下欠总金额:${owed}截止:${currentTime}`, bold);
  }
  receipt.rule();
  for (const [index, order] of orderList.entries()) {
    if (index > 0) receipt.feed();
    receipt.text(describeRepaidOrder(order, 2), bold);
    if (!order.isHistorical) printGoods(receipt, order.productList);
  }
  receipt.rule().feed();
  receipt.text(`还款票数:${repayment.repayOrderCount}`, bold);
  receipt.text(`还款:${repayment.currentRepayAmount}`, bold);
  if (isAboveZero(discountAmount)) receipt.text(`还款优惠:${discountAmount}`, bold);
  receipt.feed().text(`收银员:${repayment.cashierName}`, bold).text(`还款时间:${repayment.repayTime}`, bold);
  printFoot(receipt).feed(3);
}

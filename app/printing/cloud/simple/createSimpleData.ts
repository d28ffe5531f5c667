/*
 * Builds the fields of the simple sale and repayment receipts from backend records. Both creators
 * spread createBaseData first and add their own amounts, times and goods, and both send goods
 * through getProductVolist, so a line looks the same on either. Absent values become defaults
 * here, which lets the layouts print fields without checking for null. The types are derived from
 * the creators and follow every change to them.
 */
import type { SimpleRepayPrintData, SimpleSaleLine, SimpleSalePrintData } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { ORDER_TYPE } from '@/core/constants';
import { fixedZeroTo4Bit } from '@/core/math';
import { configManager } from '@/login/config/configManager';
import { formatTime } from '@/printing/recordParts';
import { createBaseData } from '../createBaseData';
import { MINUTES } from '../receiptTime';

// What the receipts of the phone minimal edition show.

/** The quantity, such as "3(25.5)"; the weight alone for goods without a count. */
function describeQuantity(line: SimpleSaleLine): string {
  // A count of 3 with a weight of 25.5 gives "3(25.5)", and a count without a weight just "3".
  // With no count, or zero, `number` is used, or an empty text if that is missing too.
  const { number, saleNumber, saleWeight } = configManager.getSaleWithData(line);
  if (!saleNumber) return String(number ?? '');
  return saleWeight ? `${saleNumber}(${saleWeight})` : String(saleNumber);
}

/**
 * A missing list gives an empty one, so the layouts can loop without a check.
 */
const getProductVolist = (lines: Maybe<SimpleSaleLine[]>) =>
  (lines ?? []).map((line) => ({
    name: line.attrName || '',
    saleDes: describeQuantity(line),
    price: line.unitPrice || 0,
    saleAmount: line.originOrderSaleAmount || 0,
  }));

export type SimpleGoods = ReturnType<typeof getProductVolist>[number];

/**
 * A total of 0 stays 0 and only a missing one turns into an empty text, while a fee of 0 becomes
 * empty as well. Fields after the spread win over base fields of the same name.
 */
export const createSimpleSale = (data: SimpleSalePrintData & { stallName?: string }) => ({
  ...createBaseData(data),
  /** The order's number of the day. */
  orderNo: fixedZeroTo4Bit(data.todayNo, 4),
  productList: getProductVolist(data.productVOList),
  saleAmount: data.orderSaleAmount ?? '',
  tradeFee: data.orderTradeFee || '',
  discountAmount: data.orderDiscountAmount || 0,
  /** What stays open of a sale on credit. */
  oweAmount: data.creditAmount || 0,
  cashTime: formatTime(data.createTime),
});

export type SimpleSale = ReturnType<typeof createSimpleSale>;

/**
 * A count of orders that is missing or 0 becomes 1. Number() lets orderType arrive as text or as a
 * number. currentTime is the moment of this call, unlike repayTime, which comes from the record.
 */
export const createSimpleRepayment = (data: SimpleRepayPrintData & { stallName?: string }) => ({
  ...createBaseData(data),
  tradeFee: data.orderTradeFee || '',
  totalCreditAmount: data.totalCreditAmount || 0,
  repayOrderCount: data.repayOrderCount || 1,
  currentRepayAmount: data.currentRepayAmount || 0,
  discountAmount: data.discountAmount || 0,
  /** What the buyer owes after it. */
  oweAmount: data.buyerCreditAmount || 0,
  repayTime: formatTime(data.repayTime),
  currentTime: formatTime(Date.now(), MINUTES),
  orderList: (data.orderList ?? []).map((order) => ({
    isHistorical: Number(order.orderType) === ORDER_TYPE.whiteOrder,
    orderNo: fixedZeroTo4Bit(order.todayNo, 4),
    productList: getProductVolist(order.productVOList),
    createTime: formatTime(order.createTime, 'YYYY-MM-DD'),
    creditAmount: order.creditAmount || 0,
    repayAmount: order.repayAmount || 0,
  })),
});

export type SimpleRepayment = ReturnType<typeof createSimpleRepayment>;
export type SimpleRepaidOrder = SimpleRepayment['orderList'][number];

/** The line above a repaid order's goods. */
export function describeRepaidOrder(order: SimpleRepaidOrder, gap: number): string {
  // The space after the first name makes it as wide as "票号:0007": four wide characters and a space
  // are 9 columns, as are two wide ones, a colon and four digits. The dates of both sorts
  // therefore line up for any gap.
  const { isHistorical, orderNo, createTime, creditAmount, repayAmount } = order;
  const name = isHistorical ? '历史赊欠 ' : `票号:${orderNo}`;
  return `${name}${' '.repeat(gap)}${createTime}  赊欠:${creditAmount}  还:${repayAmount}`;
}

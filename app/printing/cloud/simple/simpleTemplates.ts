import { PrinterType } from '@/printing/PrinterType';
import { fillingStrWithBlank } from '@/printing/printTextUtil';
import { isAboveZero } from '../templates/receiptParts';
import {
  describeRepaidOrder,
  type SimpleGoods,
  type SimpleRepaidOrder,
  type SimpleRepayment,
  type SimpleSale,
} from './createSimpleData';

// Receipts of the phone minimal edition on a net printer of the stall.

const blanks = (count: number): string => ' '.repeat(count);

/** The receipt of a sale. */
export function simpleSaleTemplate(sale: SimpleSale & { printerType: PrinterType }) {
  const isOnCredit = sale.printerType === PrinterType.credit;
  const { discountAmount, tradeFee } = sale;
  return {
    tmpcode: 'app_sale_order',
    orderTitle: isOnCredit ? '赊账' : '已结清',
    memoNo: sale.orderNo,
    stallName: sale.stallName,
    buyerName: sale.buyerName,
    orderItemList: sale.productList.map(({ name, saleDes, price, saleAmount }) => ({
      goodsAttrName: name,
      saleDesc: saleDes,
      unitPrice: price,
      originOrderSaleAmount: saleAmount,
    })),
    orderSaleAmount: sale.saleAmount,
    remark: sale.remark,
    creditAmount: isOnCredit ? sale.oweAmount : undefined,
    cashierName: sale.cashierName,
    timeDesc: isOnCredit ? '赊账时间' : '收银时间',
    time: sale.cashTime,
    orderDiscountAmount: isAboveZero(discountAmount) ? discountAmount : undefined,
    tradeFee: isAboveZero(tradeFee) ? tradeFee : undefined,
  };
}

const QUANTITY_LENGTH = 10;

/** A row of text, and below it what the quantity finds no room for. */
function describeGoods({ name, saleDes, price, saleAmount }: SimpleGoods): string {
  const cells = [
    fillingStrWithBlank(name, 14),
    fillingStrWithBlank(saleDes.slice(0, QUANTITY_LENGTH), 12),
    fillingStrWithBlank(String(price), 10),
    saleAmount,
  ];
  const rest = saleDes.slice(QUANTITY_LENGTH);
  return `${cells.join('')}\n${rest ? `${blanks(14)}${rest}\n` : ''}`;
}

function createOrder(order: SimpleRepaidOrder) {
  const repayDetail = describeRepaidOrder(order, 4);
  if (order.isHistorical) return { repayDetail };
  return {
    repayDetail,
    title: `品名${blanks(10)}销量${blanks(8)}单价${blanks(6)}小计`,
    goodsDetail: order.productList.map(describeGoods).join(''),
  };
}

/** The receipt of a repayment. */
export function simpleRepayTemplate(repayment: SimpleRepayment) {
  const { discountAmount, oweAmount } = repayment;
  return {
    tmpcode: 'app_repay_order',
    orderTitle: '还款',
    stallName: repayment.stallName,
    buyerName: repayment.buyerName,
    endDate: repayment.currentTime,
    repayOrderCount: repayment.repayOrderCount,
    currentRepayAmount: repayment.currentRepayAmount,
    tradeFee: repayment.tradeFee,
    cashierName: repayment.cashierName,
    repayTime: repayment.repayTime,
    orderList: repayment.orderList.map(createOrder),
    discountAmount: isAboveZero(discountAmount) ? discountAmount : undefined,
    buyerCreditAmount: isAboveZero(oweAmount) ? String(oweAmount) : undefined,
  };
}

import type { RepaidOrder, SaleLine } from '@/core/api/printRecords';
import { fixedZeroTo4Bit } from '@/core/math';
import { configManager } from '@/login/config/configManager';
import { getStallCode } from '@/printing/receiptCodes';
import { formatTime, getBalance } from '@/printing/recordParts';
import type { RepayReceipt } from '../createPrinterData';
import { printTimeOf } from '../receiptTime';
import { getAttributeRows, getLineAmount, getLineBaskets } from './goodsLine';
import {
  getBuyerName,
  getMarketHeading,
  getOrderFeeFields,
  getPaymentLines,
  getStallContact,
  isAboveZero,
} from './receiptParts';

/** The attributes stand in the line itself: key11 to key13 in the first row, key21 to key23 in the next. */
const createLine = (line: SaleLine, index: number) => ({
  goodsAttrName: `${index + 1}.${line.goodsAttrName ?? ''}`,
  saleAmount: `小计:${getLineAmount(line)}`,
  ...Object.fromEntries(
    getAttributeRows(line).flatMap((texts, row) =>
      texts.map((text, position) => [`key${row + 1}${position + 1}`, text]),
    ),
  ),
  ...getLineBaskets(line),
});

const createOrder = (order: RepaidOrder, index: number) => ({
  index: `${index + 1}.`,
  amount: order.orderSaleAmount || 0,
  billTime: formatTime(order.orderCreateTime),
  ...getOrderFeeFields(order),
  orderTime: formatTime(order.cashierTime),
  saleAmount: `小计：${order.originOrderSaleAmount ?? ''}`,
  repayAmount: order.lastRepayAmount ?? '',
  showItem: '购货列表',
  todayNo: `票号: ${fixedZeroTo4Bit(order.todayNo, 4)}`,
  total: order.originOrderSaleAmount,
  orderItemList: (order.orderItemLst ?? []).map(createLine),
});

function getBaskets({ basketVO }: RepayReceipt) {
  const baskets = basketVO?.basketList ?? [];
  return {
    totalBasketAmount: isAboveZero(basketVO?.totalBasketAmount) ? basketVO?.totalBasketAmount : undefined,
    showBasket: baskets.length ? '收筐记录' : undefined,
    basketList: baskets.map(
      ({ basketCount, basketName, basketType, basketUnitPrice, basketAmount }, index) => ({
        basketCount,
        basketName,
        basketType,
        basketUnitPrice,
        index: `${index + 1}.`,
        subTotalDepositAmount: basketAmount,
      }),
    ),
  };
}

/** The receipt of a repayment. */
export function repayTemplate(repayment: RepayReceipt) {
  const { actualPaymentAmount, discountAmount, prestoreAmount } = repayment;
  const balance = getBalance(repayment);
  return {
    tmpcode: 'ORDER_REPAY_V640',
    orderTitle: '还款凭证',
    cashierName: repayment.cashierName,
    ...getStallContact(),
    ...(configManager.getEnableOrderQrcode() ? undefined : (getStallCode() ?? { key: repayment.key })),
    ...getMarketHeading(),
    actualRefundAmount: repayment.actualRefundAmount ?? '',
    alreadyRepayAmount: repayment.alreadyRepayAmount ?? '',
    billName: '买家联',
    endDate: balance && printTimeOf(repayment),
    ...balance,
    buyerName: getBuyerName(repayment.buyerName),
    operateTime1: formatTime(repayment.cashierTime),
    operation1: '支付时间',
    payableAmount: isAboveZero(discountAmount) ? (repayment.payableAmount ?? '') : undefined,
    paymentAmount: actualPaymentAmount ?? '',
    paymentAmount1: actualPaymentAmount ?? '',
    paymentAmountList: getPaymentLines(repayment.payMethodAmountList),
    printerTime: printTimeOf(repayment),
    stallName: repayment.stallName,
    totalAmount: repayment.totalAmount,
    creditAmount: repayment.creditAmount,
    totalDiscountAmount: repayment.totalDiscountAmount ?? '',
    ...getBaskets(repayment),
    prestoreAmount: prestoreAmount ?? '',
    orderList: (repayment.orderList ?? []).map(createOrder),
  };
}

import { PrinterType } from '@/printing/PrinterType';
import type { SaleReceipt } from '../createPrinterData';
import { getPaymentLines, isAboveZero } from './receiptParts';
import { getSaleState, isReprint } from './saleState';

/** Payments by this method stay off a first print. */
const HIDDEN_METHOD = 9;

const hasOtherPrice = (sale: SaleReceipt) =>
  isAboveZero(sale.orderDiscountAmount) || isAboveZero(sale.orderOverchargeAmount);

/** Of goods that came back. */
function getReturnAmounts(sale: SaleReceipt) {
  const isFirstPrint = sale.printerType === PrinterType.major_cash;
  return {
    refundableAmount: sale.originOrderSaleAmount ?? '',
    actualRefundAmount: (isFirstPrint ? sale.actualRefundAmount : sale.refundAmount) ?? '',
    returnPaymentAmount: sale.returnPaymentAmount ?? '',
  };
}

/** What was to be paid. Baskets that were handed in with a sale may have paid it, or turned it into a refund. */
function getTotals(sale: SaleReceipt) {
  const { actualRefundAmount, refundableAmount, basketVO } = sale;
  if (!isReprint(sale)) {
    if (isAboveZero(actualRefundAmount)) {
      return { orderTitle: '退款凭证', refundableAmount, actualRefundAmount };
    }
    if (isAboveZero(basketVO?.totalBasketAmount) && String(actualRefundAmount ?? '') !== '') {
      return { totalAmount: sale.totalAmount || '0' };
    }
  }
  return {
    totalAmount: sale.originOrderSaleAmount || '0',
    paymentAmount: sale.paymentAmount ?? '',
    ...(hasOtherPrice(sale) ? { payableAmount: sale.orderSaleAmount ?? '' } : undefined),
  };
}

function getPaidAmounts(sale: SaleReceipt) {
  const payments = sale.payMethodAmountList ?? [];
  return {
    ...getTotals(sale),
    creditAmount: sale.creditAmount ?? '',
    totalDiscountAmount: sale.totalDiscountAmount ?? '',
    orderDiscountAmount: sale.orderDiscountAmount ?? '',
    paymentAmountList: getPaymentLines(
      isReprint(sale) ? payments : payments.filter(({ payMethod }) => Number(payMethod) !== HIDDEN_METHOD),
    ),
  };
}

function getAmountsByState(sale: SaleReceipt) {
  switch (getSaleState(sale)) {
    case 'void':
      return { refundableAmount: '0', actualRefundAmount: '0', paymentAmountList: [] };
    case 'returned':
      return { ...getReturnAmounts(sale), paymentAmountList: [] };
    case 'refunded':
      return {
        refundableAmount: sale.refundAmount ?? '',
        actualRefundAmount: sale.refundAmount ?? '',
        returnPaymentAmount: sale.returnPaymentAmount ?? '',
        paymentAmountList: [],
      };
    default:
      return getPaidAmounts(sale);
  }
}

/** The amounts below the goods of a sale. */
export const getSaleAmounts = (sale: SaleReceipt) => ({
  ...(hasOtherPrice(sale) ? { payableAmount: sale.payableAmount } : undefined),
  ...getAmountsByState(sale),
  // What went into the prepaid balance takes the place of the payment.
  ...(isReprint(sale) ? undefined : { prestoreAmount: sale.prestoreAmount ?? '' }),
  ...(!isReprint(sale) && isAboveZero(sale.prestoreAmount)
    ? { totalAmount: '', paymentAmountList: [] }
    : undefined),
});

import type { PayMethodAmount } from '@/core/api/orderApi';
import type { SalePrintData } from '@/core/api/printRecords';
import { ORDER_STATUS } from '@/core/constants';
import type { Operand } from '@/core/num';
import { PrinterType } from '../PrinterType';
import type { SaleReceiptType } from './receiptKinds';

/** Payments of this method stand on reprints only. */
const REPRINTED_PAY_METHOD = 9;

/** What the receipt of a sale tells of its money; what is absent isn't printed. */
interface ShownAmounts {
  totalAmount?: Operand;
  orderDiscountAmount?: Operand;
  payableAmount?: Operand;
  paymentAmountList?: PayMethodAmount[];
  creditAmount?: Operand;
  refundableAmount?: Operand;
  returnPaymentAmount?: Operand;
  actualRefundAmount?: Operand;
  prestoreAmount?: Operand;
}

const hasDiscount = ({ orderDiscountAmount, orderOverchargeAmount }: SalePrintData): boolean =>
  Number(orderDiscountAmount) > 0 || Number(orderOverchargeAmount) > 0;

/** What a valid order costs, or gives back when baskets were worth more than the goods. */
function getDue(data: SalePrintData): ShownAmounts {
  if (Number(data.actualRefundAmount) > 0) {
    return { refundableAmount: data.refundableAmount, actualRefundAmount: data.actualRefundAmount };
  }
  if (Number(data.basketVO?.totalBasketAmount) > 0) return { totalAmount: data.totalAmount || '0' };
  return {
    totalAmount: data.originOrderSaleAmount || '0',
    ...(hasDiscount(data) && { payableAmount: data.orderSaleAmount }),
  };
}

function getSettlement(data: SalePrintData, printerType: SaleReceiptType): ShownAmounts {
  const { returnPaymentAmount, creditAmount, orderDiscountAmount } = data;
  const refundAmount = data.refundAmount || '0';
  if (data.enable === false) return { refundableAmount: '0', actualRefundAmount: '0' };
  switch (Number(data.orderStatus)) {
    case ORDER_STATUS.ORDER_STATUS_ALL_REFUND:
      return { refundableAmount: refundAmount, actualRefundAmount: refundAmount, returnPaymentAmount };
    case ORDER_STATUS.ORDER_STATUS_RETURN:
      return {
        refundableAmount: data.originOrderSaleAmount,
        actualRefundAmount: printerType === PrinterType.major_cash ? data.actualRefundAmount : refundAmount,
        returnPaymentAmount,
      };
    default:
      return {
        ...getDue(data),
        paymentAmountList: data.payMethodAmountList ?? [],
        creditAmount,
        orderDiscountAmount,
      };
  }
}

export function getShowAmount(data: SalePrintData, printerType: SaleReceiptType): ShownAmounts {
  const amounts: ShownAmounts = {
    ...(hasDiscount(data) && { payableAmount: data.payableAmount }),
    ...getSettlement(data, printerType),
  };
  if (printerType === PrinterType.major_order_again) return amounts;

  const { prestoreAmount } = data;
  // Money that goes into the prepaid balance is told in place of the sale.
  if (Number(prestoreAmount) > 0)
    return { ...amounts, prestoreAmount, totalAmount: undefined, paymentAmountList: [] };
  return {
    ...amounts,
    paymentAmountList: amounts.paymentAmountList?.filter(
      ({ payMethod }) => Number(payMethod) !== REPRINTED_PAY_METHOD,
    ),
  };
}

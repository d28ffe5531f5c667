/*
 * Sorts a sale into one of five states, on which the title and the amounts of its receipt depend.
 * The order of the checks matters: a disabled order is void whatever its status, and returns and
 * refunds are settled before the printer type is looked at.
 */
import { ORDER_STATUS } from '@/core/constants';
import { PrinterType } from '@/printing/PrinterType';
import type { SaleReceipt } from '../createPrinterData';

export type SaleState = 'void' | 'onCredit' | 'paid' | 'refunded' | 'returned';

export const isReprint = ({ printerType }: SaleReceipt): boolean =>
  printerType === PrinterType.major_order_again;

/** How the order stands; a first print tells how it was just settled. Nothing for states that no receipt knows. */
export function getSaleState(sale: SaleReceipt): SaleState | undefined {
  if (sale.enable === false) return 'void';
  const status = Number(sale.orderStatus);
  if (status === ORDER_STATUS.ORDER_STATUS_RETURN) return 'returned';
  if (status === ORDER_STATUS.ORDER_STATUS_ALL_REFUND) return 'refunded';
  // From here a first print ignores the order status: the printer type alone tells credit from
  // paid.
  if (!isReprint(sale)) return sale.printerType === PrinterType.major_credit ? 'onCredit' : 'paid';
  if (status === ORDER_STATUS.ORDER_STATUS_ALL_PAYMENT) return 'paid';
  const isOpen =
    status === ORDER_STATUS.ORDER_STATUS_WAIT_PAYMENT || status === ORDER_STATUS.ORDER_STATUS_PORTION_PAYMENT;
  return isOpen ? 'onCredit' : undefined;
}

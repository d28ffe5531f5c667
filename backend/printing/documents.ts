import type { Call } from '../call';
import { findOrder } from '../orders/orderRoutes';
import { cartToPrint, memoToPrint } from './cartToPrint';
import {
  basketFields,
  memoFields,
  repaymentFields,
  type SaleCopy,
  type SlipKind,
  saleFields,
} from './documentFields';
import { findMemoToRead, findRepayment } from './findPrinted';
import { layOutTemplate } from './layOutTemplate';
import type { PlainRow } from './PlainRow';

// The documents that the backend prints itself: on printers that it reaches, and on pages for the A4 printer.

export const layOutSale = (call: Call, orderNo: unknown, copy?: Partial<SaleCopy>): PlainRow[] =>
  layOutTemplate('ORDER_PAY_V640', saleFields(call, findOrder(call, orderNo), copy));

/** A slip of a memo order, or of an order that was one or was never one. */
export function layOutSlip(call: Call, orderNo: string, kind: SlipKind, isOrder = false): PlainRow[] {
  const order = isOrder ? findOrder(call, orderNo) : undefined;
  const memo = order ? order.memo : findMemoToRead(call, orderNo);
  const record = memo ? memoToPrint(call, memo) : order && cartToPrint(call, order);
  return layOutTemplate('MEMO_V507', memoFields(call, record ?? {}, kind));
}

export const layOutRepayment = (call: Call, uuid: string): PlainRow[] =>
  layOutTemplate('ORDER_REPAY_V640', repaymentFields(call, findRepayment(call, uuid)));

export const layOutBaskets = (call: Call, uuid: string): PlainRow[] =>
  layOutTemplate('BASKET_REPAY_V640', basketFields(call, findRepayment(call, uuid)));

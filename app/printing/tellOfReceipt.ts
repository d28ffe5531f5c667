import { Toast } from '../base/common/components/VRNToast/Toast';
import type { Id, Maybe } from '../core/api/types';
import { num } from '../core/num';
import { PrinterType } from './PrinterType';

/** By what a cashier knows a document again. */
interface KnownReceipt {
  /** The ticket number. */
  todayNo?: Maybe<Id>;
  /** The number of a memo order. */
  extend5?: Maybe<Id>;
  buyerName?: Maybe<string>;
}

const memos: readonly PrinterType[] = [PrinterType.memo, PrinterType.memoAgain];

function nameReceipt(printerType: PrinterType, { todayNo, extend5, buyerName }: KnownReceipt): string {
  const isMemo = memos.includes(printerType);
  const number = isMemo ? extend5 : todayNo;
  if (Number(number)) return `${isMemo ? '码单' : '票号'}${num.fillAtLeast4Number(number)}的小票`;
  return buyerName ? `“${buyerName}”的小票` : '小票';
}

/**
 * Says what has become of a receipt that didn't come out. By then the cashier may serve the next buyer but one: it names
 * whose it is, and lies in nobody's way. The receipts of several sales may fail at once.
 */
export const tellOfReceipt = (printerType: PrinterType, record: KnownReceipt, outcome: string): void =>
  Toast.showKept(`${nameReceipt(printerType, record)}${outcome}`);

/** Nobody has answered: it may lie in the printer. */
export const MAYBE_PRINTED = '可能未打印，请查看打印机';

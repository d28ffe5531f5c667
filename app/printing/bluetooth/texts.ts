import dayjs from 'dayjs';
import type { PayMethodAmount } from '../../core/api/orderApi';
import type { Buyer, OrderFee, SaleLine } from '../../core/api/printRecords';
import type { Id, Maybe } from '../../core/api/types';
import { check } from '../../core/check';
import { ORDER_TYPE } from '../../core/constants';
import { fixedZeroTo4Bit } from '../../core/math';
import type { Operand } from '../../core/num';
import { configManager, getPayDescWithPayMethod } from '../../login/config/configManager';
import { countStrLength } from '../printTextUtil';

// Texts that several receipts print. What the record lacks leaves no trace.

/** A value behind its label, unless it's missing or the number 0. */
export const labelled = (label: string, value: Operand): string => (value ? `${label}${value}` : '');

/** A number of the day, which has four digits. */
export const numbered = (label: string, number: Maybe<Id>): string =>
  number ? `${label}${fixedZeroTo4Bit(number, 4)}` : '';

/** A missing time stays empty: a receipt must not invent when something happened. */
export const formatTime = (time: Operand, pattern = 'YYYY-MM-DD HH:mm:ss'): string =>
  Number(time) ? dayjs(Number(time)).format(pattern) : '';

/** Whether an order was a memo order, or came from the online shop, before it was settled. */
export const wasMemo = (orderType: Operand): boolean =>
  Number(orderType) === ORDER_TYPE.memo || Number(orderType) === ORDER_TYPE.booking;

/** Buyers without a record are guests. */
export function describeBuyer(
  { buyerName, buyerPhone }: Buyer,
  isKnown: boolean,
  mainBuyerName?: Maybe<string>,
): string {
  if (!buyerName || !isKnown) return '买家：贵宾客户';
  const phone = configManager.getEnableMaskBuyerPhone4Print()
    ? check.hide4PhoneNumber(buyerPhone)
    : buyerPhone;
  return [
    `买家：${buyerName}`,
    mainBuyerName ? `(${mainBuyerName})` : '',
    configManager.getEnablePrintBuyerPhone() ? labelled(' ', phone) : '',
  ].join('');
}

/** Whose goods a line had, and from which truck load. */
export const describeSupplier = ({ supplierName, batchCarNo }: SaleLine): string =>
  supplierName ? `(${supplierName}${numbered('', batchCarNo)})` : '';

/** Everybody who looked after a line. */
export function describeSalers(lines: readonly SaleLine[]): string {
  const salers = lines.map(({ salerName, salerPhone }) =>
    salerName && salerPhone ? `${salerName}(${salerPhone})` : salerName,
  );
  return [...new Set(salers.filter(Boolean))].join(' ');
}

/** The fee for a whole order under the stall's own name, if the buyer pays it. */
export function describeOrderFee(
  { chargeOrderFree, chargeOrderFeeType }: OrderFee,
  colon: ':' | '：' = ':',
): string {
  const { chargeOrderFeeTitle, enableChargeOrderFee } = configManager.getChargeOrderFreeName();
  const isCharged = enableChargeOrderFee && String(chargeOrderFeeType) === '0';
  return isCharged ? labelled(chargeOrderFeeTitle + colon, chargeOrderFree) : '';
}

export const describePayMethod = (payMethod: Operand): string =>
  `(${getPayDescWithPayMethod(Number(payMethod))})`;

/** What was paid in which way; the later ones stand below the first. */
export function describePayments(label: string, payments: Maybe<readonly PayMethodAmount[]>): string[] {
  const indent = ' '.repeat(countStrLength(label));
  return (payments ?? []).map(
    ({ amount, payMethod }, index) => `${index ? indent : label}${amount}${describePayMethod(payMethod)}`,
  );
}

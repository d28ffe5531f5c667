import type { PayMethodAmount } from '@/core/api/orderApi';
import type { Buyer, OrderFee, SaleLine } from '@/core/api/printRecords';
import type { Id, Maybe } from '@/core/api/types';
import { check } from '@/core/check';
import { fixedZeroTo4Bit } from '@/core/math';
import type { Operand } from '@/core/num';
import { getOrderFee } from '@/login/config/chargedFees';
import { configManager } from '@/login/config/configManager';
import { countStrLength } from '../printTextUtil';
import { getPayMethodName } from '../recordParts';

// Texts that several receipts print. What the record lacks leaves no trace.

/** A value behind its label, unless it's missing or the number 0. */
export const labelled = (label: string, value: Operand): string => (value ? `${label}${value}` : '');

/** Amounts that come as texts count as missing too when they are 0. */
export const labelledAmount = (label: string, amount: Operand): string =>
  Number(amount) === 0 ? '' : labelled(label, amount);

/** A number of the day, which has four digits. */
export const numbered = (label: string, number: Maybe<Id>): string =>
  number ? `${label}${fixedZeroTo4Bit(number, 4)}` : '';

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
export function describeOrderFee(order: OrderFee, colon: ':' | '：' = ':'): string {
  const fee = getOrderFee(order);
  return fee ? `${fee.name}${colon}${fee.amount}` : '';
}

export const describePayMethod = (payMethod: Operand): string => `(${getPayMethodName(payMethod)})`;

/** What was paid in which way; the later ones stand below the first. */
export function describePayments(label: string, payments: Maybe<readonly PayMethodAmount[]>): string[] {
  const indent = ' '.repeat(countStrLength(label));
  return (payments ?? []).map(
    ({ amount, payMethod }, index) =>
      `${index ? indent : label}${amount || 0}${describePayMethod(payMethod)}`,
  );
}

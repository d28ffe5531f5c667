import { asNumbers } from '../core/api/asNumbers';
import type { Balance, SalePrintData, SettledMemo } from '../core/api/printRecords';
import { ORDER_TYPE } from '../core/constants';
import type { Operand } from '../core/num';
import { showBeforeAndeNowCredit } from '../core/orderDisplay';
import { showTime } from '../core/readTime';
import { getPayDescWithPayMethod } from '../login/config/configManager';

// What all layouts read out of a record, whatever printer they are for.

/** A missing time stays empty: a receipt must not invent when something happened. */
export const formatTime = (time: Operand, pattern = 'YYYY-MM-DD HH:mm:ss'): string => showTime(time, pattern);

/** The method may come as a text. */
export const getPayMethodName = (payMethod: Operand): string => getPayDescWithPayMethod(Number(payMethod));

/** Whether an order was a memo order, or came from the online shop, before it was settled. */
export const wasMemo = (orderType: Operand): boolean =>
  Number(orderType) === ORDER_TYPE.memo || Number(orderType) === ORDER_TYPE.booking;

/** What the slips after a sale show: the memo order that was sold, else the sale itself. */
export const getSlipRecord = (sale: SalePrintData): SettledMemo =>
  (wasMemo(sale.orderType) && sale.memoOrderVoList?.[0]) || sale;

/** How the buyer stands with the stall, as far as receipts tell it; nothing when they don't. */
export function getBalance(balance: Balance) {
  const credit = asNumbers({ ...balance }, ['beforeCreditAmount', 'buyerCreditAmount']);
  const { previousCreditInfo, totalCreditInfo } = showBeforeAndeNowCredit(
    credit.beforeCreditAmount,
    credit.buyerCreditAmount,
  );
  const hasPrestore = Number(balance.prestoreAmount) > 0 || Number(balance.usePrestoreAmount) > 0;
  if (!previousCreditInfo && !totalCreditInfo && !hasPrestore) return undefined;
  return {
    beforeCreditAmount: previousCreditInfo ? String(balance.beforeCreditAmount || 0) : undefined,
    buyerCreditAmount: totalCreditInfo ? String(balance.buyerCreditAmount || 0) : undefined,
    remainPrestoreAmount: hasPrestore ? balance.remainPrestoreAmount : undefined,
  };
}

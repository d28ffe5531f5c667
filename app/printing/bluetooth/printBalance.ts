import { asNumbers } from '../../core/api/asNumbers';
import type { Balance } from '../../core/api/printRecords';
import type { Operand } from '../../core/num';
import { showBeforeAndeNowCredit } from '../../core/orderDisplay';
import { FONT_SIZE, PRINT_ALIGN } from '../../platform/printers/textStyle';
import type { Receipt } from '../Receipt';
import { printSmallRow } from './rows';
import { formatTime } from './texts';

/** How the buyer stands with the stall at a time: what is owed, and what is left of money paid in advance. */
export function printBalance(receipt: Receipt, balance: Balance, time: Operand): void {
  const { beforeCreditAmount, buyerCreditAmount } = asNumbers({ ...balance }, [
    'beforeCreditAmount',
    'buyerCreditAmount',
  ]);
  const { previousCreditInfo, totalCreditInfo } = showBeforeAndeNowCredit(
    beforeCreditAmount,
    buyerCreditAmount,
  );
  const hasPrestore = Number(balance.prestoreAmount) > 0 || Number(balance.usePrestoreAmount) > 0;
  if (!previousCreditInfo && !totalCreditInfo && !hasPrestore) return;

  const remaining = String(balance.remainPrestoreAmount ?? '');
  const lines = [
    previousCreditInfo && `前欠:${balance.beforeCreditAmount}`,
    totalCreditInfo && `总欠:${balance.buyerCreditAmount ?? 0}`,
    hasPrestore && remaining && `预存余额:${remaining}`,
  ].filter(Boolean);
  printSmallRow(receipt, `截止 ${formatTime(time || Date.now())} 您在本商行:`);
  if (lines.length)
    receipt.printText(lines.join('\n'), FONT_SIZE.middle, PRINT_ALIGN.left, true).gotoNextLine(2);
}

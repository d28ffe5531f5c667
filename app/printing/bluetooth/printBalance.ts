import type { Balance } from '@/core/api/printRecords';
import type { Operand } from '@/core/num';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import type { Receipt } from '../Receipt';
import { formatTime, getBalance } from '../recordParts';
import { printSmallRow } from './rows';

/** How the buyer stands with the stall at a time: what is owed, and what is left of money paid in advance. */
export function printBalance(receipt: Receipt, record: Balance, time: Operand): void {
  const balance = getBalance(record);
  if (!balance) return;
  const { beforeCreditAmount, buyerCreditAmount, remainPrestoreAmount } = balance;
  const remaining = String(remainPrestoreAmount ?? '');
  const lines = [
    beforeCreditAmount && `前欠:${beforeCreditAmount}`,
    buyerCreditAmount && `总欠:${buyerCreditAmount}`,
    remaining && `预存余额:${remaining}`,
  ].filter(Boolean);
  printSmallRow(receipt, `截止 ${formatTime(time || Date.now())} 您在本商行:`);
  if (lines.length)
    receipt.printText(lines.join('\n'), FONT_SIZE.middle, PRINT_ALIGN.left, true).gotoNextLine(2);
}

import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import type { Receipt } from '../Receipt';

// What all receipts are made of. Most rows without a text are left out.

const { small, middle } = FONT_SIZE;
const { left, center } = PRINT_ALIGN;

export function printSmallRow(receipt: Receipt, text: string): void {
  if (text) receipt.printText(text, small).gotoNextLine();
}

export function printBoldRow(receipt: Receipt, text: string): void {
  if (text) receipt.printText(text, middle, left, true).gotoNextLine();
}

/** An advertisement, or the caption of a code. Without a text its row stays empty. */
export function printCaption(receipt: Receipt, text: string): void {
  if (text) receipt.printText(text, small, center);
  receipt.gotoNextLine();
}

export function printRule(receipt: Receipt): void {
  receipt.printLine().gotoNextLine();
}

/** What was paid, owed or given back, closed by a rule. */
export function printAmounts(receipt: Receipt, amounts: readonly string[]): void {
  for (const amount of amounts) printBoldRow(receipt, amount);
  if (amounts.some(Boolean)) printRule(receipt);
}

/** Titles have four characters, with which the row is as wide as the paper. */
export function printSectionTitle(receipt: Receipt, title: string): void {
  const rule = '-'.repeat(20);
  printSmallRow(receipt, `${rule}${title}${rule}`);
}

/** A long receipt gives the printer a pause after every `count` lines. */
export function catchUpEvery(
  count: number,
  { receipt, index, lines }: { receipt: Receipt; index: number; lines: readonly unknown[] },
): void {
  if ((index + 1) % count === 0 && index + 1 < lines.length) receipt.catchUp();
}

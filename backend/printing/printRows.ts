/*
 * Prints laid out rows on a receipt printer: codes go straight to it, while texts are first broken
 * to the width of the paper by `fitRow`.
 */
import { FONT_SIZE, PAPER_COLUMNS, PRINT_ALIGN } from '@/platform/printers/textStyle';
import { columnsOf } from '@/platform/printers/textWidth';
import type { ReceiptPrinter } from '@/platform/printers/types';
import { fitRow } from './fitRow';
import type { PlainRow, TextRow } from './PlainRow';

const fonts = {
  title: FONT_SIZE.big,
  centered: FONT_SIZE.middle,
  bold: FONT_SIZE.middle,
  rule: FONT_SIZE.small,
} as const;

function printText(printer: ReceiptPrinter, { text, end = '', look }: TextRow): void {
  const isCentered = look === 'title' || look === 'centered';
  // `fitRow` leaves at least one column free, unless `end` alone is too wide; then this is 0 or
  // less, and one blank still parts the two.
  const free = PAPER_COLUMNS - columnsOf(text) - columnsOf(end);
  // Style is set anew for each row, so none takes over the look of the one before.
  printer.setBold(look !== undefined && look !== 'rule');
  printer.setAlign(isCentered ? PRINT_ALIGN.center : PRINT_ALIGN.left);
  printer.setFont(look ? fonts[look] : FONT_SIZE.small);
  if (look === 'rule') printer.printText('-'.repeat(PAPER_COLUMNS));
  else printer.printText(end ? `${text}${' '.repeat(Math.max(free, 1))}${end}` : text);
  printer.gotoNextLine(1);
}

/** Prints a document on paper, and tears it off. */
export function printRows(printer: ReceiptPrinter, rows: readonly PlainRow[]): void {
  for (const row of rows) {
    if ('qrCode' in row) printer.printQrCode(PRINT_ALIGN.center, row.qrCode);
    else if ('barCode' in row) printer.printBarCode(PRINT_ALIGN.center, row.barCode);
    else for (const fitting of fitRow(row, PAPER_COLUMNS)) printText(printer, fitting);
  }
  printer.cutPager();
}

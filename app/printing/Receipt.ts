import {
  FONT_SIZE,
  type FontSize,
  PAPER_COLUMNS,
  PRINT_ALIGN,
  type PrintAlign,
} from '../platform/printers/textStyle';
import type { ReceiptPrinter } from '../platform/printers/types';
import { fillingStrWithBlank, spliceStrToArray } from './printTextUtil';

/** A call to the receipt printer, with its arguments. */
export type PrintCall = {
  [Name in keyof ReceiptPrinter]: readonly [Name, ...Parameters<ReceiptPrinter[Name]>];
}[keyof ReceiptPrinter];

/**
 * A receipt while it is laid out: the calls that will print it, in their order. Texts without a `gotoNextLine` between
 * them share a row.
 */
export class Receipt {
  readonly calls: PrintCall[] = [];

  printText(text: string, font: FontSize, align: PrintAlign = PRINT_ALIGN.left, isBold = false): this {
    this.calls.push(['setBold', isBold], ['setAlign', align], ['setFont', font], ['printText', text]);
    return this;
  }

  /** 1 ends the row. */
  gotoNextLine(rows = 1): this {
    this.calls.push(['setFont', FONT_SIZE.small], ['gotoNextLine', rows]);
    return this;
  }

  /** A rule across the paper. */
  printLine(): this {
    return this.printText('-'.repeat(PAPER_COLUMNS), FONT_SIZE.small);
  }

  /**
   * Cells side by side, each as wide as its share of the paper; long ones go on below. They are printed in the font and
   * weight that were set before, and measured in `font`.
   */
  printTable(
    cells: readonly string[],
    percents: readonly number[],
    aligns: readonly PrintAlign[],
    font: FontSize = FONT_SIZE.middle,
  ): this {
    const columns = percents.map((percent, index) => {
      const width = Math.floor((PAPER_COLUMNS * percent) / 100);
      return { width, align: aligns[index], pieces: spliceStrToArray(cells[index], width, font) };
    });
    const rows = Math.max(1, ...columns.map(({ pieces }) => pieces.length));
    for (let row = 0; row < rows; row += 1) {
      if (row > 0) this.calls.push(['gotoNextLine', 1]);
      for (const { width, align, pieces } of columns) {
        this.calls.push(['printText', fillingStrWithBlank(pieces[row], width, align, font)]);
      }
    }
    return this;
  }

  setFont(font: FontSize): this {
    this.calls.push(['setFont', font]);
    return this;
  }

  setBold(isBold: boolean): this {
    this.calls.push(['setBold', isBold]);
    return this;
  }

  printQrCode(align: PrintAlign, content: string): this {
    this.calls.push(['printQrCode', align, content]);
    return this;
  }

  printBarCode(align: PrintAlign, content: string): this {
    this.calls.push(['printBarCode', align, content]);
    return this;
  }

  /** For long receipts: some printers need a while before they take more. */
  catchUp(): this {
    this.calls.push(['catchUp']);
    return this;
  }

  cutPager(): this {
    this.calls.push(['cutPager']);
    return this;
  }
}

/**
 * Prints a receipt; done when its last call is made. No call tells whether the printer is still there: `isConnected` is
 * asked after each wait and at the end. False when the printer was lost on the way.
 */
export async function printReceipt(
  { calls }: Receipt,
  printer: ReceiptPrinter,
  isConnected: () => Promise<boolean> = async () => true,
): Promise<boolean> {
  for (const [name, ...args] of calls) {
    // Each call was made with the arguments of its name, which the compiler can't follow through the list.
    const answer = (printer[name] as (...args: unknown[]) => unknown)(...args);
    if (name !== 'catchUp') continue;
    await answer;
    if (!(await isConnected())) return false;
  }
  return isConnected();
}

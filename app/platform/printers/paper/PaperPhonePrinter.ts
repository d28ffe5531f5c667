/*
 * Turns the calls of a phone printer into writes on a `Paper`, translating that printer's
 * alignment codes and font sizes on the way. `printText1` brings its own letters, while those kept
 * by `setFont` serve the rows of columns only. Whatever prints or feeds also restarts one timer,
 * which tears the paper off once the calls pause; `cutPager` stops that timer and tears at once.
 */
import { PAPER_COLUMNS, PRINT_ALIGN, type PrintAlign } from '../textStyle';
import type { PhonePrinter } from '../types';
import { type Letters, Paper, type PaperRow } from './Paper';

const { left, center, right } = PRINT_ALIGN;
const textAligns: Readonly<Record<0 | 1 | 3, PrintAlign>> = { 0: left, 1: right, 3: center };

function lettersOf(fontSize: number, isBold: boolean): Letters {
  // A size of 40 is not below 40 but below 50, so it doubles the letter; 30 leaves it single and
  // 50 triples it.
  const times = fontSize < 40 ? 1 : fontSize < 50 ? 2 : 3;
  return { width: times, height: times, isBold };
}

/** An SPRT printer whose paper is rows of letters. */
export class PaperPhonePrinter implements PhonePrinter {
  private readonly paper: Paper;
  private letters = lettersOf(30, false);
  private tearing: ReturnType<typeof setTimeout> | undefined;

  constructor(onTornOff: (piece: readonly PaperRow[]) => void) {
    this.paper = new Paper(onTornOff);
  }

  printText1(text: string, align: 0 | 1 | 3, fontSize: number, isBold: boolean): void {
    this.paper.write(text, lettersOf(fontSize, isBold), textAligns[align]);
    this.gotoNextLine(1);
  }

  setFont(fontSize: number, isBold: boolean): void {
    this.letters = lettersOf(fontSize, isBold);
  }

  printColumnsString(texts: string[], widths: number[], aligns: (0 | 1 | 2)[]): void {
    const total = widths.reduce((sum, width) => sum + width, 0);
    // Rounding down keeps the row within the paper: widths 1, 1 and 5 become 6, 6 and 34 of the 48
    // columns, and 2 stay blank.
    const cells = texts.map((text, index) => ({
      text,
      width: Math.floor((PAPER_COLUMNS * widths[index]) / total),
      align: aligns[index],
    }));
    this.paper.writeCells(cells, this.letters);
    this.tearOffSoon();
  }

  printLine(rows: number): void {
    for (let row = 0; row < rows; row += 1) this.printText1('-'.repeat(PAPER_COLUMNS), 0, 30, false);
  }

  gotoNextLine(rows: number): void {
    this.paper.feed(rows);
    this.tearOffSoon();
  }

  cutPager(): void {
    clearTimeout(this.tearing);
    this.paper.tearOff();
  }

  /** Its receipts end without a cut: whoever takes one tears it off. */
  private tearOffSoon(): void {
    clearTimeout(this.tearing);
    // The timer can't fire before the running code ends, so calls made in one go share a piece.
    this.tearing = setTimeout(() => this.paper.tearOff());
  }
}

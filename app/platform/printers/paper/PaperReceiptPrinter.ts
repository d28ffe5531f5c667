/*
 * Holds weight, alignment and font as state and reads them when text is written, so a setter
 * changes later text only. Codes ignore that state and bring their own alignment. No timer ends a
 * receipt here: the paper is torn off only by `cutPager`, which must therefore come last.
 */
import { FONT_SIZE, type FontSize, PRINT_ALIGN, type PrintAlign } from '../textStyle';
import type { ReceiptPrinter } from '../types';
import { type Letters, Paper, type PaperRow } from './Paper';

/**
 * `middle` grows in height only, so 48 letters still fit side by side; at double width 24 do.
 */
const sizes: Readonly<Record<FontSize, Pick<Letters, 'width' | 'height'>>> = {
  [FONT_SIZE.small]: { width: 1, height: 1 },
  [FONT_SIZE.middle]: { width: 1, height: 2 },
  [FONT_SIZE.big]: { width: 2, height: 2 },
  [FONT_SIZE.large]: { width: 3, height: 3 },
  [FONT_SIZE.middleLarge]: { width: 2, height: 2 },
};

/** A receipt printer whose paper is rows of letters. */
export class PaperReceiptPrinter implements ReceiptPrinter {
  private readonly paper: Paper;
  private isBold = false;
  private align: PrintAlign = PRINT_ALIGN.left;
  private font: FontSize = FONT_SIZE.small;

  constructor(onCut: (piece: readonly PaperRow[]) => void) {
    this.paper = new Paper(onCut);
  }

  setBold(isBold: boolean): void {
    this.isBold = isBold;
  }

  setAlign(align: PrintAlign): void {
    this.align = align;
  }

  setFont(font: FontSize): void {
    this.font = font;
  }

  printText(text: string): void {
    // A new object for each text: a later `setBold` can't alter letters already handed over.
    this.paper.write(text, { ...sizes[this.font], isBold: this.isBold }, this.align);
  }

  gotoNextLine(rows: number): void {
    this.paper.feed(rows);
  }

  printQrCode(align: PrintAlign, content: string): void {
    this.paper.addCode('qrCode', content, align);
  }

  printBarCode(align: PrintAlign, content: string): void {
    this.paper.addCode('barCode', content, align);
  }

  cutPager(): void {
    this.paper.tearOff();
  }

  /**
   * Resolves at once, as there is no device to wait for.
   */
  async catchUp(): Promise<void> {}
}

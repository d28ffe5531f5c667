import { PAPER_COLUMNS, PRINT_ALIGN, type PrintAlign } from '../textStyle';
import { breakText, columnsOf } from '../textWidth';

export interface Letters {
  /** How many times as wide and as high as small ones. */
  width: 1 | 2 | 3;
  height: 1 | 2 | 3;
  isBold: boolean;
}

/** A text in letters of one kind, at its column. */
export interface PrintedText extends Letters {
  column: number;
  text: string;
}

export interface TextRow {
  texts: readonly PrintedText[];
  /** In small rows. */
  height: number;
}

export interface CodeRow {
  code: 'qrCode' | 'barCode';
  content: string;
  align: PrintAlign;
}

/** What a printer puts onto paper, from one edge to the other. */
export type PaperRow = TextRow | CodeRow;

export interface Cell {
  text: string;
  /** In columns of the paper. */
  width: number;
  align: PrintAlign;
}

const TAB = 8;

/** The free columns that stand before an aligned text. */
function indent(free: number, align: PrintAlign): number {
  if (align === PRINT_ALIGN.left) return 0;
  return align === PRINT_ALIGN.right ? free : free >> 1;
}

/** Paper in a printer: puts letters at their columns, as the printer would, and hands over each piece torn off. */
export class Paper {
  private rows: PaperRow[] = [];
  private texts: PrintedText[] = [];
  private column = 0;
  private align: PrintAlign = PRINT_ALIGN.left;

  constructor(private readonly onTornOff: (piece: readonly PaperRow[]) => void) {}

  /** The first text of a row aligns all of it. What finds no room goes on in the next row. */
  write(text: string, letters: Letters, align: PrintAlign): void {
    for (const [index, line] of text.split('\n').entries()) {
      if (index > 0) this.endRow();
      this.writeLine(line, letters, align);
    }
  }

  private writeLine(line: string, letters: Letters, align: PrintAlign): void {
    let run: PrintedText | undefined;
    for (const letter of line) {
      const isTab = letter === '\t';
      const width = isTab ? TAB - (this.column % TAB) : columnsOf(letter) * letters.width;
      if (this.column + width > PAPER_COLUMNS) {
        this.endRow();
        run = undefined;
      }
      if (this.column === 0) this.align = align;
      if (isTab) run = undefined;
      else if (run) run.text += letter;
      else {
        run = { ...letters, column: this.column, text: letter };
        this.texts.push(run);
      }
      this.column += width;
    }
  }

  /** Cells side by side, which end their row; long ones go on below. */
  writeCells(cells: readonly Cell[], letters: Letters): void {
    let column = 0;
    const columns = cells.map(({ text, width, align }) => {
      const pieces = breakText(text, Math.floor(width / letters.width));
      column += width;
      return { pieces, start: column - width, width, align };
    });
    const rows = Math.max(1, ...columns.map(({ pieces }) => pieces.length));
    for (let row = 0; row < rows; row += 1) {
      const texts = columns.flatMap(({ pieces, start, width, align }) => {
        const text = pieces[row];
        if (!text) return [];
        return [{ ...letters, text, column: start + indent(width - columnsOf(text) * letters.width, align) }];
      });
      this.addRow(texts);
    }
  }

  /** An empty row is as high as small letters. */
  endRow(): void {
    const shift = indent(PAPER_COLUMNS - this.column, this.align);
    this.addRow(this.texts.map((text) => ({ ...text, column: text.column + shift })));
    this.texts = [];
    this.column = 0;
  }

  private addRow(texts: PrintedText[]): void {
    this.rows.push({ texts, height: Math.max(1, ...texts.map(({ height }) => height)) });
  }

  feed(rows: number): void {
    for (let row = 0; row < rows; row += 1) this.endRow();
  }

  addCode(code: CodeRow['code'], content: string, align: PrintAlign): void {
    if (this.column > 0) this.endRow();
    this.rows.push({ code, content, align });
  }

  tearOff(): void {
    if (this.column > 0) this.endRow();
    const piece = this.rows;
    this.rows = [];
    if (piece.length) this.onTornOff(piece);
  }
}

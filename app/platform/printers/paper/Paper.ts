import { PAPER_COLUMNS, PRINT_ALIGN, type PrintAlign } from '../textStyle';

export interface Letters {
  /** How many times as wide and as high as small ones. */
  width: 1 | 2 | 3;
  height: 1 | 2 | 3;
  isBold: boolean;
}

/** Texts of one kind of letters, at their column. */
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

export type PaperRow = TextRow | CodeRow;

const TAB = 8;

/** Columns of a small letter: Chinese characters and full-width signs take two. */
const columnsOf = (letter: string): number => (letter.charCodeAt(0) > 0xff ? 2 : 1);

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
      let run: PrintedText | undefined;
      for (const letter of line) {
        const width = letter === '\t' ? TAB - (this.column % TAB) : columnsOf(letter) * letters.width;
        if (this.column + width > PAPER_COLUMNS) {
          this.endRow();
          run = undefined;
        }
        if (this.column === 0) this.align = align;
        if (letter === '\t') run = undefined;
        else {
          if (!run) {
            run = { ...letters, column: this.column, text: '' };
            this.texts.push(run);
          }
          run.text += letter;
        }
        this.column += width;
      }
    }
  }

  /** An empty row is as high as small letters. */
  endRow(): void {
    const free = PAPER_COLUMNS - this.column;
    const indent = { [PRINT_ALIGN.left]: 0, [PRINT_ALIGN.center]: free >> 1, [PRINT_ALIGN.right]: free };
    this.rows.push({
      texts: this.texts.map((text) => ({ ...text, column: text.column + indent[this.align] })),
      height: Math.max(1, ...this.texts.map(({ height }) => height)),
    });
    this.texts = [];
    this.column = 0;
    this.align = PRINT_ALIGN.left;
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

import type { PhonePrinter } from '@/platform/printers/types';

const sizes = { small: 30, middle: 40, large: 50 } as const;
const textAligns = { left: 0, right: 1, center: 3 } as const;
const columnAligns = { left: 0, center: 1, right: 2 } as const;

interface TextStyle {
  size?: keyof typeof sizes;
  align?: keyof typeof textAligns;
  isBold?: boolean;
}

interface Column {
  /** Beside that of the others. */
  width: number;
  align: keyof typeof columnAligns;
}

/** A receipt on a printer of the phone, printed while it is laid out. */
export class PhoneReceipt {
  constructor(private readonly printer: PhonePrinter) {}

  /** On an SPRT printer this is a row of its own; on a hand POS a `feed` ends the row. */
  text(text: string, { size = 'small', align = 'left', isBold = false }: TextStyle = {}): this {
    this.printer.printText1(text, textAligns[align], sizes[size], isBold, false);
    return this;
  }

  /** One row of small letters. */
  cells(texts: readonly unknown[], columns: readonly Column[]): this {
    this.printer.setFont(sizes.small, false);
    this.printer.printColumnsString(
      texts.map(String),
      columns.map(({ width }) => width),
      columns.map(({ align }) => columnAligns[align]),
    );
    return this;
  }

  endTable(): this {
    this.printer.printTable?.();
    return this;
  }

  rule(): this {
    this.printer.printLine(1);
    return this;
  }

  feed(rows = 1): this {
    this.printer.gotoNextLine(rows);
    return this;
  }
}

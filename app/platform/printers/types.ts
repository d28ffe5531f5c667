import type { FindDevices } from '../bluetooth';
import type { FontSize, PrintAlign } from './textStyle';

/** Ends every printer connection. Never throws: a logout goes on whatever a printer does. */
export type DisconnectPrinters = () => void;

/** How the Bluetooth receipt printer is found and held. Nothing here rejects; without its module nothing connects. */
export interface ReceiptPrinterConnection {
  /** Whether it is connected. The flag is the module's own: checks that may lead to a reconnect pass true. */
  getPrintStatus(checkFlag: boolean): Promise<boolean>;
  /** Asks for the connection. Only `getPrintStatus` tells whether it came about. */
  connect(id: string): Promise<void>;
  disconnect(): Promise<void>;
  findDevices: FindDevices;
}

/**
 * What the receipt printer does, on paper 48 columns wide. Font, weight and alignment hold until they are changed.
 * No call has an answer.
 */
export interface ReceiptPrinter {
  setBold(isBold: boolean): void;
  setAlign(align: PrintAlign): void;
  setFont(font: FontSize): void;
  /** Prints at the current position and doesn't end the row; a "\n" in the text does. */
  printText(text: string): void;
  /** Advances the paper; 1 ends the current row. */
  gotoNextLine(rows: number): void;
  printQrCode(align: PrintAlign, content: string): void;
  printBarCode(align: PrintAlign, content: string): void;
  cutPager(): void;
  /** Some phones send faster than the printer prints: within a long receipt they wait here. */
  catchUp(): Promise<void>;
}

/** Printers of the phone itself: the built-in one of a hand POS, and an SPRT printer over Bluetooth. */
export type PhonePrinterKind = 'handPos' | 'sprt';

/** What a phone printer does. Its codes are its own and not those of the receipt printer. */
export interface PhonePrinter {
  /** Aligned left 0, right 1 or centred 3; `fontSize` is 30, 40 or 50. On an SPRT printer each text is a row of its own. */
  printText1(text: string, align: 0 | 1 | 3, fontSize: number, isBold: boolean, isUnderlined: boolean): void;
  setFont(fontSize: number, isBold: boolean): void;
  /** One row. Each column is aligned left 0, centred 1 or right 2; the widths are relative. */
  printColumnsString(texts: string[], widths: number[], aligns: (0 | 1 | 2)[]): void;
  /** A rule. */
  printLine(rows: number): void;
  gotoNextLine(rows: number): void;
  /** Ends a table. Only some printers need it. */
  printTable?(): void;
  cutPager(): void;
}

export interface PhonePrinters {
  /** The one that would take a job now; an SPRT printer goes before the built-in one. */
  findReady(): Promise<PhonePrinterKind | undefined>;
  /** Nothing where the phone can't have such a printer. */
  get(kind: PhonePrinterKind): PhonePrinter | undefined;
  /** Whether the phone is a hand POS with a printer built in. */
  isHandPos(): Promise<boolean>;
  disconnect(): Promise<void>;
}

/** "4x6" is known as A6 to some phones. */
export type PageTypeKey = 'A5' | 'A6' | '4x6';

export interface PrintableDocument {
  /** The document's address with "{model}" where the paper's size belongs. It holds the login: never log it. */
  filePath: string;
  pageTypeKey: PageTypeKey;
}

/** Hands a document to the phone's own printing. */
export type PrintDocument = (document: PrintableDocument) => Promise<void>;

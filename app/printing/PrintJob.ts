import type {
  BasketPrintData,
  MemoPrintData,
  RepayPrintData,
  SalePrintData,
  SimpleRepayPrintData,
  SimpleSalePrintData,
} from '../core/api/printRecords';
import type { Operand } from '../core/num';
import type { PrinterType } from './PrinterType';

/** What the app adds to a record before it is printed. */
interface Added {
  stallName?: string;
  /** How often the document has been printed, with this time. */
  printerCount?: Operand;
  /** The user asked for it, and waits: a stall that prints no copies of a sale gets one. */
  forcePrint?: boolean;
}

/**
 * A document with the record that it is printed from. The router hands it to `cloud/createPrinterData`, whose result
 * `cloud/printer` prints, or to `bluetooth/BlueToothPrinterManager`. Both folders are loaded with the first job.
 */
export type PrintJob =
  | { printerType: PrinterType.cash | PrinterType.credit; data: SimpleSalePrintData & Added }
  | { printerType: PrinterType.repayment; data: SimpleRepayPrintData & Added }
  | {
      printerType: PrinterType.major_cash | PrinterType.major_credit | PrinterType.major_order_again;
      data: SalePrintData & Added;
    }
  | {
      printerType: PrinterType.major_repayment | PrinterType.major_repayment_again;
      data: RepayPrintData & Added;
    }
  | { printerType: PrinterType.memo | PrinterType.memoAgain; data: MemoPrintData & Added }
  /** Slips for the counter, made from the record of the sale. */
  | { printerType: PrinterType.cashMemo; data: SalePrintData & Added }
  | {
      printerType: PrinterType.buyer_collect_basket | PrinterType.buyer_collect_basket_again;
      data: BasketPrintData & Added;
    };

/*
 * Flattens a print job into the plain fields that a receipt is laid out from, choosing the fields
 * by the job's kind. Each branch starts from createBaseData, directly or through a creator that
 * adds its own fields, and then sets printerType. That field tells the members of PrinterData
 * apart, so later code can narrow on it, and the receipt types below are picked out of the union
 * by it.
 */
import type { MemoPrintData, SalePrintData } from '@/core/api/printRecords';
import { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';
import { getSlipRecord } from '../recordParts';
import { createBaseData } from './createBaseData';
import { createSimpleRepayment, createSimpleSale } from './simple/createSimpleData';

type Named<Data> = Data & { stallName?: string };

/**
 * A plate goes in brackets behind the name: "Li" and "A1" give "Li(A1)". Without a plate the name
 * stays as it is.
 */
const withPlate = (buyerName: string, plate: unknown): string =>
  plate ? `${buyerName}(${plate})` : buyerName;

function createMemo(data: Named<MemoPrintData>) {
  const base = createBaseData(data);
  return { ...base, buyerName: withPlate(base.buyerName, data.plateNumber1), createdBy: data.personName };
}

export type MemoSlip = ReturnType<typeof createMemo>;

/**
 * Renames the fields of a sale's slip record to those of a memo, so that both kinds share one slip
 * shape.
 */
function createCashMemo(sale: Named<SalePrintData>): MemoSlip {
  const { orderItemLst, ...memo } = getSlipRecord(sale);
  return createMemo({
    ...memo,
    stallName: sale.stallName,
    productVOList: orderItemLst,
    plateNumber1: memo.buyerPlateNumber,
    personName: memo.createName,
  });
}

/** What a receipt of the cloud path is laid out from. */
export function createPrinterData(job: PrintJob) {
  switch (job.printerType) {
    case PrinterType.cash:
    case PrinterType.credit:
      return { ...createSimpleSale(job.data), printerType: job.printerType };
    case PrinterType.repayment:
      return { ...createSimpleRepayment(job.data), printerType: job.printerType };
    case PrinterType.memo:
    case PrinterType.memoAgain:
      return { ...createMemo(job.data), printerType: job.printerType };
    case PrinterType.cashMemo:
      return { ...createCashMemo(job.data), printerType: job.printerType };
    // Three times the same, so that each kind keeps the type of its record.
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again:
      return { ...createBaseData(job.data), printerType: job.printerType };
    case PrinterType.buyer_collect_basket:
    case PrinterType.buyer_collect_basket_again:
      return { ...createBaseData(job.data), printerType: job.printerType };
    default:
      return { ...createBaseData(job.data), printerType: job.printerType };
  }
}

export type PrinterData = ReturnType<typeof createPrinterData>;
/**
 * Extract keeps a member only if its whole printerType fits Type. A branch for two kinds therefore
 * needs both named; with one of them the result would be never. A kind added to PrintJob without a
 * case of its own lands in default and does the same to SaleReceipt.
 */
type DataOf<Type extends PrinterType> = Extract<PrinterData, { printerType: Type }>;

export type SaleReceipt = DataOf<
  PrinterType.major_cash | PrinterType.major_credit | PrinterType.major_order_again
>;
export type RepayReceipt = DataOf<PrinterType.major_repayment | PrinterType.major_repayment_again>;
export type BasketReceipt = DataOf<PrinterType.buyer_collect_basket | PrinterType.buyer_collect_basket_again>;

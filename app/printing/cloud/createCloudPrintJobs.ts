/*
 * Turns a printer document into the list of jobs for the cloud path, with the printer type
 * choosing the template and the stored settings the number of copies. Memos can yield several
 * jobs, other documents one at most. An empty list means that nothing is to be printed.
 */
import type { Id } from '@/core/api/types';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import { hasSlips } from '../printSettings';
import type { MemoSlip, PrinterData, SaleReceipt } from './createPrinterData';
import { simpleRepayTemplate, simpleSaleTemplate } from './simple/simpleTemplates';
import type { CloudTemplate } from './tavoCloud';
import { buyerCollectBasketTemplate } from './templates/buyerCollectBasketTemplate';
import {
  memoGoodsTemplate,
  memoPriceTemplate,
  memoTemplate,
  memoTotalAmountTemplate,
} from './templates/memoTemplate';
import { repayTemplate } from './templates/repayTemplate';
import { saleTemplate } from './templates/saleTemplate';

/** The slip for whoever hands the goods out. The backend has it printed. */
export interface DistributionSlip {
  memoOrderNo: Id;
  printNum: number;
  /** The slip follows the receipt of a sale. */
  orderPrintFlag?: true;
}

/**
 * The two kinds are told apart by their keys: a job has either a finished template or a
 * distributionSlip.
 */
export type CloudPrintJob =
  { template: CloudTemplate; copies: number } | { distributionSlip: DistributionSlip };

function createSlips(memo: MemoSlip, type: PrinterType): CloudPrintJob[] {
  const isAfterSale = type === PrinterType.cashMemo;
  // Slips that follow a sale have settings of their own. Where a repeated memo needs a slip, the
  // count is raised in a copy, so the stored settings stay unchanged.
  const stored = isAfterSale ? PrintConfig.getCashMemoPrintConfig() : PrintConfig.getMemoPrintConfig();
  // Who asks for a slip gets one.
  const counts =
    type === PrinterType.memoAgain && !hasSlips(stored) ? { ...stored, memoPrintCount: 1 } : stored;
  // The order here is the order of the jobs. Templates are listed as functions, so only those with
  // a count above 0 are built.
  const templates = [
    { createTemplate: memoTemplate, copies: counts.memoPrintCount },
    { createTemplate: memoPriceTemplate, copies: counts.memoPricePrintCount },
    { createTemplate: memoTotalAmountTemplate, copies: counts.memoTotalAmountCount },
    { createTemplate: memoGoodsTemplate, copies: counts.memoGoodsPrintCount },
  ];
  const slips: CloudPrintJob[] = templates
    .filter(({ copies }) => copies > 0)
    .map(({ createTemplate, copies }) => ({ template: createTemplate(memo), copies }));
  const printNum = counts.memoGoodsDistributionPrintCount;
  // Comes last, after the slips made here. The flag's key is left out for slips that don't follow
  // a sale.
  if (printNum > 0) {
    const orderPrintFlag = isAfterSale ? ({ orderPrintFlag: true } as const) : undefined;
    slips.push({ distributionSlip: { memoOrderNo: memo.orderNo, printNum, ...orderPrintFlag } });
  }
  return slips;
}

function countSaleCopies({ printerType, forcePrint }: SaleReceipt): number {
  // The setting wins whenever it isn't 0: 3 gives 3 copies even for a reprint. With 0, a reprint
  // or a forced print still gets 1, anything else none.
  const isWanted = printerType === PrinterType.major_order_again || forcePrint;
  return PrintConfig.getSalePrintConfig().salePrintCount || (isWanted ? 1 : 0);
}

/** What the cloud service has to print for a document, in as many copies as the person has set. */
export function createCloudPrintJobs(data: PrinterData): CloudPrintJob[] {
  switch (data.printerType) {
    case PrinterType.memo:
    case PrinterType.memoAgain:
    case PrinterType.cashMemo:
      return createSlips(data, data.printerType);
    case PrinterType.cash:
    case PrinterType.credit:
      return [{ template: simpleSaleTemplate(data), copies: 1 }];
    case PrinterType.buyer_collect_basket:
    case PrinterType.buyer_collect_basket_again:
      return [{ template: buyerCollectBasketTemplate(data), copies: 1 }];
    case PrinterType.repayment:
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again: {
      const isReprint = data.printerType === PrinterType.major_repayment_again;
      // The count acts as a switch here, since the job below has one copy whatever its value.
      // Reprints skip the check.
      if (!isReprint && !PrintConfig.getRepayPrintConfig().repayPrintCount) return [];
      const template =
        data.printerType === PrinterType.repayment ? simpleRepayTemplate(data) : repayTemplate(data);
      return [{ template, copies: 1 }];
    }
    // By now `data` must be narrowed to a sale receipt, so a new printer type needs a case above
    // unless it prints as a sale.
    default: {
      const copies = countSaleCopies(data);
      return copies > 0 ? [{ template: saleTemplate(data), copies }] : [];
    }
  }
}

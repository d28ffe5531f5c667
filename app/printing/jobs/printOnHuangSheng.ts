/*
 * Turns each kind of document into a server path and a set of counts, and sends both through
 * `askServerToPrint`; no record is fetched here. The counts come from the saved settings, from
 * `countPrint` or `countReprint`, or are fixed at 1. A sale can lead to two calls in a row,
 * receipt before slips; other documents lead to one at most. Reprints go ahead even where the
 * saved count is 0.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { SalePrintTypeKey } from '@/core/constants';
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import type { Operand } from '@/core/num';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintRequest } from '../PrintRequest';
import { hasSlips, type MemoPrintCounts } from '../printSettings';
import { askServerToPrint } from './askServerToPrint';
import { countPrint, countReprint } from './countPrint';
import { saleCopies } from './saleCopies';
import { statisticsQuery } from './statisticsQuery';

const NO_COPIES = '打印张数为0';

/** The server's names for the five slips. */
const slipQuery = (counts: MemoPrintCounts) => ({
  printPriceAndTotalNum: counts.memoPrintCount,
  printPriceNum: counts.memoPricePrintCount,
  printTotalNum: counts.memoTotalAmountCount,
  printWithoutPriceAndTotalNum: counts.memoGoodsPrintCount,
  printDeliverNum: counts.memoGoodsDistributionPrintCount,
});

async function printReceipt(request: PrintRequest, topic: string, printNum: Operand = 1): Promise<void> {
  const { printerType, orderNo, force } = request;
  const { salePrintCount, salePrintType } = PrintConfig.getSalePrintConfig();
  const reprintFlag = printerType === PrinterType.major_order_again;
  // `saleCopies` has already held back major sales without a receipt, so this stop matters mainly
  // for cash and credit.
  if (salePrintCount === 0 && !reprintFlag && !force) {
    Toast.show(NO_COPIES);
    return;
  }
  // The buyer's copy is fixed at 1 and the stall gets one from a saved count of 2 on: a count of 1
  // sends 1 and 0, a count of 3 sends 1 and 1.
  await askServerToPrint(request, 'mqtt/print/v640/order', {
    topic,
    orderNo,
    printNum,
    reprintFlag,
    simpleFlag: salePrintType === SalePrintTypeKey.jianBanWenBenDaYin,
    buyerPrintNum: 1,
    stallPrintNum: salePrintCount > 1 ? 1 : 0,
  });
}

async function printMemo(request: PrintRequest, topic: string): Promise<void> {
  const { printerType, orderNo } = request;
  const counts = PrintConfig.getMemoPrintConfig();
  if (!hasSlips(counts)) {
    if (printerType === PrinterType.memo) {
      Toast.show(NO_COPIES);
      return;
    }
    // A reprint with all counts at 0 still gives one slip, the one with prices and total. The
    // change stays in the object just read; no setter saves it.
    counts.memoPrintCount = 1;
  }
  await askServerToPrint(request, `mqtt/print/memo/${orderNo}/${topic}`, slipQuery(counts));
}

/** Has the server print on a HuangSheng printer, which it knows by its topic. */
export async function printOnHuangSheng(request: PrintRequest, topic: string): Promise<void> {
  const { printerType, orderNo, options } = request;
  // Without the fallback, a missing uuid would put the word "undefined" into the paths below.
  const uuid = options.uuid ?? '';
  switch (printerType) {
    case PrinterType.cash:
    case PrinterType.credit:
      return printReceipt(request, topic);
    case PrinterType.major_cash:
    case PrinterType.major_credit: {
      const copies = saleCopies(request);
      if (copies.hasReceipt) {
        // The pay status comes from the request's options, as there is no fetched record to read
        // it from.
        await printReceipt(request, topic, await countPrint(orderNo, options.payStatus));
      }
      if (copies.hasSlips) {
        // Same path as for a memo order, but with the counts set for slips after a sale and with
        // `orderPrintFlag`.
        await askServerToPrint(request, `mqtt/print/memo/${orderNo}/${topic}`, {
          ...slipQuery(PrintConfig.getCashMemoPrintConfig()),
          orderPrintFlag: true,
        });
      }
      return;
    }
    case PrinterType.major_order_again: {
      const printNum = await countReprint(request);
      if (printNum !== undefined) await printReceipt(request, topic, printNum);
      return;
    }
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again:
      // The saved count only decides whether a first print happens; the number sent is 1 either
      // way.
      if (printerType === PrinterType.major_repayment && !PrintConfig.getRepayPrintConfig().repayPrintCount)
        return;
      return askServerToPrint(request, `mqtt/print/v640/repay/${uuid}/${topic}`, { printRepayNum: 1 });
    case PrinterType.memo:
    case PrinterType.memoAgain:
      return printMemo(request, topic);
    case PrinterType.buyer_collect_basket:
    case PrinterType.buyer_collect_basket_again: {
      const isAgain = printerType === PrinterType.buyer_collect_basket_again;
      // The first print sends the saved count, so 3 sends 3 and 0 sends no request. A reprint
      // sends 1.
      const printNum = isAgain ? 1 : PrintConfig.getBasketPrintConfig().basketPrintCount;
      if (printNum) await askServerToPrint(request, `mqtt/print/v640/basket/${uuid}/${topic}`, { printNum });
      return;
    }
    case PrinterType.memo_statistics: {
      const { path, buyer, filters } = statisticsQuery(options);
      return askServerToPrint(request, `mqtt/print/${path}`, {
        topic,
        ...filters,
        ...getRemovedEmptyKey(buyer),
      });
    }
    default:
      printerType satisfies never;
  }
}

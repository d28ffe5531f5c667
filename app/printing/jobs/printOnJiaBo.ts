/*
 * Sends each kind of document to a `poscom/print` path together with the device id, in at most one
 * call to `askServerToPrint`. Orders and memo orders pass a settings check first, which a forced
 * request skips. Saved copy counts aren't read here, and sales get no separate call for slips.
 */
import { getRemovedEmptyKey } from '@/core/http/httpRequest';
import { configManager } from '@/login/config/configManager';
import { PrinterType } from '../PrinterType';
import type { PrintRequest } from '../PrintRequest';
import { askServerToPrint } from './askServerToPrint';
import { statisticsQuery } from './statisticsQuery';

/** Has the server print on a JiaBo printer. Orders and memo orders have a switch for what prints on its own. */
export async function printOnJiaBo(request: PrintRequest, deviceId: string): Promise<void> {
  const { printerType, orderNo, options, force } = request;
  const uuid = options.uuid ?? '';
  switch (printerType) {
    case PrinterType.cash:
    case PrinterType.credit:
    case PrinterType.major_cash:
    case PrinterType.major_credit:
    case PrinterType.major_order_again: {
      // The switch is the one that `printOnDesktop` reads for orders. When it is off, an unforced
      // request ends without a message.
      if (!force && !configManager.getPrintA4PrintOrder()) return;
      const reprintFlag = printerType === PrinterType.major_order_again;
      return askServerToPrint(request, 'poscom/print/v640/order', { orderNo, deviceId, reprintFlag });
    }
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again:
      // Repayments, like baskets and statistics below, have no switch and go out whether forced or
      // not.
      return askServerToPrint(request, 'poscom/print/v640/repay', { uuid, deviceId });
    case PrinterType.memo:
    case PrinterType.memoAgain:
      if (!force && !configManager.getPrintA4PrintMemo()) return;
      return askServerToPrint(request, 'poscom/print/memo', { orderNo, deviceId });
    case PrinterType.buyer_collect_basket:
    case PrinterType.buyer_collect_basket_again:
      return askServerToPrint(request, 'poscom/print/v640/basket', { uuid, deviceId });
    case PrinterType.memo_statistics: {
      // `filters` has already been through `getRemovedEmptyKey` in `statisticsQuery`, but `buyer`
      // has not, so that is done here.
      const { path, buyer, filters } = statisticsQuery(options);
      return askServerToPrint(request, `poscom/print/${path}`, {
        deviceId,
        ...filters,
        ...getRemovedEmptyKey(buyer),
      });
    }
    default:
      printerType satisfies never;
  }
}

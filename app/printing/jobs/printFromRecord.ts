/*
 * Loads a document's record from the API, by the document's type, and passes it as a print job to
 * the `handOver` function that the caller chose. A ticket taken at the start guards both ways out:
 * hand-overs and failure messages are dropped once it is no longer current. Sales can yield two
 * jobs, the receipt and then the slips. Baskets need no fetch, as the request's options are their
 * data.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import type { Maybe } from '@/core/api/types';
import { NoPrintTip } from '@/core/constants';
import type { ApiResult } from '@/core/http/ApiResult';
import { quietly, reasonOf } from '@/core/http/tellOfFailure';
import { takeLoginTicket } from '@/login/loginTicket';
import { UserInfoManager } from '@/login/UserInfoManager';
import { PrintConfig } from '../PrintConfig';
import { PrinterType } from '../PrinterType';
import type { PrintJob } from '../PrintJob';
import type { PrintRequest } from '../PrintRequest';
import { tellOfReceipt } from '../tellOfReceipt';
import { countPrint, countReprint } from './countPrint';
import { saleCopies } from './saleCopies';

type Print = (job: PrintJob, force: boolean) => unknown;

/** For printers that get their rows from the app: fetches the document's record and hands it over. */
export async function printFromRecord(request: PrintRequest, handOver: Print): Promise<void> {
  const { printerType, orderNo, options, force } = request;
  // Must be taken before the first await, or a change made during the fetch would go unnoticed.
  const isCurrent = takeLoginTicket();
  /** After a change of stall it would come out there, under that stall's name. */
  const print: Print = (job, isForced) => (isCurrent() ? handOver(job, isForced) : undefined);
  // Spread after the record or the options, so these two win over fields of the same name there.
  const added = { stallName: UserInfoManager.getInstance().getStallName(), forcePrint: force };

  /** The record to print. Without one there is no paper, and the cashier learns whose is missing. */
  const fetched = async <Data extends object>(fetchRecord: () => Promise<ApiResult<Maybe<Data>>>) => {
    const reply = await quietly(fetchRecord);
    if (reply.code === 200 && reply.data) return { ...reply.data, ...added };
    const reason = reply.code === 200 ? '单据不存在' : reasonOf(reply);
    if (isCurrent()) tellOfReceipt(printerType, options, `未打印：${reason}`);
    return undefined;
  };

  switch (printerType) {
    case PrinterType.cash:
    case PrinterType.credit: {
      const data = await fetched(() => apiService.fetchOrderDetailByOrderNo(orderNo));
      if (data) await print({ printerType, data }, force);
      return;
    }
    case PrinterType.major_cash:
    case PrinterType.major_credit: {
      const data = await fetched(() => apiService.requestMajorCashPrintData(orderNo));
      if (!data) return;
      const { hasReceipt, hasSlips } = saleCopies(request);
      if (hasReceipt) {
        // The number goes into the job's data, so it must be known before the hand-over. Without a
        // receipt nothing is counted.
        const printerCount = await countPrint(orderNo, data.payStatus);
        await print({ printerType, data: { ...data, printerCount } }, force);
      }
      // The slips wait for the receipt. Their job passes false even for a forced request, so
      // `printOnMachine` doesn't ask for a missing printer a second time.
      if (hasSlips) await print({ printerType: PrinterType.cashMemo, data }, false);
      return;
    }
    case PrinterType.major_order_again: {
      const printerCount = await countReprint(request);
      // Compared with undefined, so a count of 0 would still print.
      if (printerCount === undefined) return;
      const data = await fetched(() => apiService.requestSearchOrderForPrint(orderNo));
      if (data) await print({ printerType, data: { ...data, printerCount } }, force);
      return;
    }
    case PrinterType.major_repayment:
    case PrinterType.major_repayment_again: {
      const data = await fetched(() => apiService.requestMajorRepayPrintData(options.uuid ?? ''));
      if (data) await print({ printerType, data }, force);
      return;
    }
    case PrinterType.memo:
    case PrinterType.memoAgain: {
      const data = await fetched(() => apiService.fetchOrderDetailForCodeByOrderNo(orderNo));
      if (data) await print({ printerType, data }, force);
      return;
    }
    case PrinterType.buyer_collect_basket:
      // A saved count of 0 stops the first print of a basket, even a forced one; the reprint below
      // ignores the setting.
      if (PrintConfig.getBasketPrintConfig().basketPrintCount > 0)
        await print({ printerType, data: { ...options, ...added } }, force);
      return;
    case PrinterType.buyer_collect_basket_again:
      await print({ printerType, data: { ...options, ...added } }, force);
      return;
    case PrinterType.memo_statistics:
      Toast.show(NoPrintTip);
      return;
    default:
      // Fails the type check when a printer type is added without a case above; at run time it
      // does nothing.
      printerType satisfies never;
  }
}

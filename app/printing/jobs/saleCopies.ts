import { PrintConfig } from '../PrintConfig';
import type { PrintRequest } from '../PrintRequest';
import { hasSlips } from '../printSettings';

/** Whether a sale gets a receipt, and whether memo slips for the counter follow it. */
export function saleCopies({ options, force }: PrintRequest) {
  return {
    hasReceipt: force || PrintConfig.getSalePrintConfig().salePrintCount > 0,
    hasSlips: options.enablePrintCashMemo !== false && hasSlips(PrintConfig.getCashMemoPrintConfig()),
  };
}

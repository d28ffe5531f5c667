import { PrintConfig } from '../PrintConfig';

/** How many copies this person gets of each document. */
export const readPrintCopies = () => ({
  memo: PrintConfig.getMemoPrintConfig(),
  /** The slips that follow the receipt of a sale. */
  cashMemo: PrintConfig.getCashMemoPrintConfig(),
  sale: PrintConfig.getSalePrintConfig(),
  repay: PrintConfig.getRepayPrintConfig(),
  basket: PrintConfig.getBasketPrintConfig(),
});

export type PrintCopies = ReturnType<typeof readPrintCopies>;

/** Stores all of them, so that what was shown here holds from now on. */
export function storePrintCopies({ memo, cashMemo, sale, repay, basket }: PrintCopies): void {
  PrintConfig.setMemoPrintConfig(memo);
  PrintConfig.setCashMemoPrintConfig(cashMemo);
  PrintConfig.setSalePrintConfig(sale);
  PrintConfig.setRepayPrintConfig(repay);
  PrintConfig.setBasketPrintConfig(basket);
}

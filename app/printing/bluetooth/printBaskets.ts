/*
 * Prints the section of returned baskets, either on their own receipt or within that of a payment.
 * The payment's variant reuses the plain one and adds a total below it.
 */
import type { BasketRow, Baskets } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import type { Receipt } from '../Receipt';
import { printSectionTitle } from './rows';

const { left, right } = PRINT_ALIGN;

/** Baskets that the buyer has handed back. */
export function printCollectedBaskets(receipt: Receipt, baskets: readonly BasketRow[]): void {
  printSectionTitle(receipt, '收筐信息');
  receipt.setBold(false).setFont(FONT_SIZE.small);
  for (const [index, basket] of baskets.entries()) {
    // Missing figures print as 0, a missing name as nothing after its number. A cell is a quarter
    // of the row, 12 of 48 columns, so a name such as 2.大号加厚黑筐 with 14 columns wraps onto the next
    // row.
    const { basketName, basketCount, basketUnitPrice, basketAmount } = basket;
    const cells = [
      `${index + 1}.${basketName ?? ''}`,
      `${basketCount || 0}个`,
      `${basketUnitPrice || 0}元/个`,
      `${basketAmount || 0}元`,
    ];
    receipt.printTable(cells, [25, 25, 25, 25], [left, left, left, left]).gotoNextLine();
  }
}

/** The same within the receipt of a payment. Their total ends with the row of whatever follows. */
export function printBasketsOfOrder(receipt: Receipt, baskets: Maybe<Baskets>): void {
  // Without a list the whole section is dropped, even when a total was sent.
  if (!baskets?.basketList?.length) return;
  receipt.gotoNextLine();
  printCollectedBaskets(receipt, baskets.basketList);
  receipt.gotoNextLine().printText(`合计:${baskets.totalBasketAmount || 0}`, FONT_SIZE.middle, right, true);
}

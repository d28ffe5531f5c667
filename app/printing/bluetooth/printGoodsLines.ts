/*
 * Prints the goods of a sale, line by line. Each line gives a bold row with name and sum, then
 * optional origin, rows of small figures, remark and basket deposit. The figures come ready
 * grouped from getGoodItemList; this code adds the layout and the pauses for the printer.
 */
import type { SaleLine } from '@/core/api/printRecords';
import { configManager } from '@/login/config/configManager';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import type { Receipt } from '../Receipt';
import { getGoodItemList } from './getGoodItemList';
import { catchUpEvery, printSmallRow } from './rows';
import { describeSupplier, labelled } from './texts';

const { left, right } = PRINT_ALIGN;

interface GoodsLineOptions {
  /** The stall's own copy tells whose goods they were. */
  showsSupplier?: boolean;
  /**
   * Not enough by itself: the stall's setting for traceability must be on as well.
   */
  showsOrigin?: boolean;
  /** How many lines the printer takes before it needs a pause. */
  linesPerPause: number;
}

/** What it is and what it costs. */
function printNameAndSum(receipt: Receipt, name: string, sum: string): void {
  receipt
    .setBold(true)
    .setFont(FONT_SIZE.middle)
    .printTable([name, sum], [60, 40], [left, right])
    .gotoNextLine();
}

function printFigures(receipt: Receipt, figures: readonly string[]): void {
  receipt
    .setBold(false)
    .setFont(FONT_SIZE.small)
    .printTable(figures, [33, 33, 34], [left, left, left])
    .gotoNextLine();
}

function printBaskets(receipt: Receipt, line: SaleLine): void {
  const { basketName, basketCount, basketUnitPrice, subTotalDepositAmount } = line;
  // Number also catches a count of '0', which is truthy as a text. Goods without baskets get no
  // basket rows.
  if (!Number(basketCount)) return;
  // The deposit stands twice: as the sum beside the basket's name and as the last of its figures.
  const deposit = subTotalDepositAmount ?? '';
  printNameAndSum(receipt, basketName ?? '', `小计:${deposit}`);
  printFigures(receipt, [`数量:${basketCount}`, `单价:${basketUnitPrice ?? ''}`, `筐金额:${deposit}`]);
}

export function printGoodsLines(
  receipt: Receipt,
  lines: readonly SaleLine[],
  { showsSupplier, showsOrigin, linesPerPause }: GoodsLineOptions,
): void {
  for (const [index, line] of lines.entries()) {
    const supplier = showsSupplier ? describeSupplier(line) : '';
    const marks = `${line.isIncludeTrade ? '(包)' : ''}${line.replenishFlag ? '(补)' : ''}`;
    printNameAndSum(
      receipt,
      `${index + 1}.${line.goodsAttrName ?? ''}${supplier}`,
      `小计:${line.originOrderSaleAmount ?? ''}${marks}`,
    );
    if (showsOrigin && configManager.getPrintTxtSimpleShowTraceability())
      printSmallRow(receipt, labelled('产地：', line.growingRegion));
    // Each entry is one row of up to three cells, matching the three columns of printFigures.
    for (const figures of getGoodItemList(line)) printFigures(receipt, figures);
    printSmallRow(receipt, labelled('备注：', line.remark));
    printBaskets(receipt, line);
    // Comes after all rows of the line, so that a pause does not fall between a product and its
    // figures.
    catchUpEvery(linesPerPause, { receipt, index, lines });
  }
}

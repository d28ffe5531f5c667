/*
 * Lays out one slip of a memo order on a new Receipt: head, goods, rule, totals and foot, appended
 * in that order. The kind decides what is told: prices, sums, both or neither, and whether the
 * goods stand in a table or in large rows. Stall settings are read on the way and add or remove
 * single rows. Fonts set on the receipt stay in force for the tables that follow, so a step that
 * needs another font sets it itself.
 */
import type { MemoLine, MemoPrintData } from '@/core/api/printRecords';
import { DeliveryTimeShowFormat, TemporaryBuyerName } from '@/core/constants';
import type { Operand } from '@/core/num';
import { getChargedFees } from '@/login/config/chargedFees';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { FONT_SIZE, PAPER_COLUMNS, PRINT_ALIGN } from '@/platform/printers/textStyle';
import { getSaleDesc } from '../getSaleDesc';
import { countStrLength } from '../printTextUtil';
import { Receipt } from '../Receipt';
import { getMemoBarCodeWithOrderNo } from '../receiptCodes';
import { formatTime } from '../recordParts';
import { MEMO_PRINT_TYPE, type MemoPrintType } from './receiptKinds';
import { catchUpEvery, printBoldRow, printCaption, printRule, printSmallRow } from './rows';
import { describeOrderFee, describeSupplier, labelled, labelledAmount, numbered } from './texts';

const { small, middle, big, large } = FONT_SIZE;
const { left, center, right } = PRINT_ALIGN;
const { withAll, withPrice, withTotal, withOutAll, distributionWithOutAll } = MEMO_PRINT_TYPE;

/**
 * Counts goods, not rows on paper. It is handed to catchUpEvery for both layouts.
 */
const LINES_PER_PAUSE = 30;
/** Slips with no more lines than this are spread out. */
const FEW_LINES = 5;
/** As wide as a tab at the beginning of a row. */
const TAB = 8;

/** Unlike other receipts, slips tell an amount of 0. */
const inYuan = (label: string, amount: Operand): string => String(amount ?? '') && `${label}${amount}元`;

function printBigRow(receipt: Receipt, text: string): void {
  // Callers pass an empty text for whatever is not to be told, which saves them a condition for
  // each row.
  if (text) receipt.printText(text, big, left, true).gotoNextLine();
}

/** The number by which goods and slip are brought together. */
function printHead(receipt: Receipt, record: MemoPrintData, kind: MemoPrintType): void {
  const { extend5, orderNo, buyerName, mainBuyerName } = record;
  // The kinds without any money go with the goods. They show the bare number in the largest font,
  // while the others label it with 码单.
  const isForGoods = kind === withOutAll || kind === distributionWithOutAll;
  const number = numbered(isForGoods ? '' : '码单：', extend5);
  if (number) receipt.printText(number, isForGoods ? large : big, right, true);
  receipt
    .gotoNextLine(2)
    .printText(UserInfoManager.getInstance().getStallName(), big, center, true)
    .gotoNextLine();
  if (configManager.getEnableMemoBarcode()) receipt.printBarCode(center, getMemoBarCodeWithOrderNo(orderNo));
  receipt.gotoNextLine();

  const isKnown = buyerName !== TemporaryBuyerName;
  const mainBuyer = mainBuyerName ? `(${mainBuyerName})` : '';
  // A placeholder name says nothing about the buyer, so it gets no row, and neither does the main
  // buyer in brackets.
  printBoldRow(receipt, buyerName && isKnown ? `买家：${buyerName}${mainBuyer}` : '');
  printBoldRow(receipt, labelled('车牌：', record.plateNumber1));
  printBoldRow(receipt, labelled('备注：', record.remark));
  printRule(receipt);
}

function printGoodsTable(receipt: Receipt, lines: readonly MemoLine[]): void {
  const printCells = (...cells: string[]) => receipt.printTable(cells, [10, 42, 46], [left, left, left]);
  receipt.setBold(false).setFont(small);
  printCells('序', '货品', ' 数量/重量').gotoNextLine();
  for (const [index, line] of lines.entries()) {
    // The header row has set the small font without bold, and printTable takes no font of its own,
    // so it is set again for each product.
    receipt.setBold(true).setFont(middle);
    printCells(String(index + 1), line.goodsAttrName ?? '', ` ${getSaleDesc(line)}`);
    // A remark follows directly on the next row; without one, a blank row separates the products.
    receipt.gotoNextLine(line.remark ? 1 : 2);
    printSmallRow(receipt, labelled('    备注：', line.remark));
    catchUpEvery(LINES_PER_PAUSE, { receipt, index, lines });
  }
}

function printGoods(receipt: Receipt, lines: readonly MemoLine[], kind: MemoPrintType): void {
  const isSmall = configManager.getDockGoodsPrintSmallMode();
  const nameFont = isSmall ? small : big;
  const detailFont = isSmall ? small : middle;
  // A single product needs neither a number nor the indent that sets quantities off from numbered
  // names.
  const isOnly = lines.length === 1;
  const hasFewLines = lines.length <= FEW_LINES;

  for (const [index, line] of lines.entries()) {
    const { goodsAttrName, categoryName, remark, unitPrice, extend3, goodsAmount } = line;
    // The supplier goes before the category, which is told just where no supplier can be.
    const origin = describeSupplier(line) || (categoryName ? `(${categoryName})` : '');
    receipt.printText(`${isOnly ? '' : `${index + 1}.`}${goodsAttrName ?? ''}`, nameFont, left, true);
    if (origin) receipt.printText(` ${origin}`, detailFont, left, true);
    receipt.gotoNextLine();
    if (remark) receipt.printText(`备注：${remark}`, detailFont, left, true).gotoNextLine();
    if (hasFewLines) receipt.gotoNextLine();

    const indent = isOnly ? '' : '\t ';
    const quantity = getSaleDesc(line);
    receipt.printText(indent + quantity, nameFont, left, true);
    // A price of 0 is printed, since its text is not empty; only a missing one is skipped.
    if ((kind === withAll || kind === withPrice) && String(unitPrice ?? '')) {
      const price = ` X ${unitPrice}${extend3 ?? ''}`;
      // An estimate of the row's width in columns. The tab counts 8, and the space behind it is
      // measured together with the quantity in the font of the name, as big letters take more
      // room. For 100袋(1050.55斤) and X 2.35元/斤 in a list of several products the sum passes the
      // paper's width, so the price moves to a row of its own.
      const taken = (isOnly ? 0 : TAB) + countStrLength(` ${quantity}`, nameFont) + countStrLength(price);
      // Cut at the edge of the paper, a price would read like another one.
      if (taken > PAPER_COLUMNS) receipt.gotoNextLine().printText(indent, detailFont, left, true);
      receipt.printText(price, detailFont, left, true);
    }
    if (kind === withAll && configManager.getShowPrintMemoGoodsAmount())
      receipt.gotoNextLine().printText(inYuan('货款：', goodsAmount), small);
    // Ends the row of quantity or amount, and on short slips leaves one blank row more.
    receipt.gotoNextLine(hasFewLines ? 2 : 1);
    catchUpEvery(LINES_PER_PAUSE, { receipt, index, lines });
  }
}

function printTotals(receipt: Receipt, record: MemoPrintData, kind: MemoPrintType): void {
  const { orderSaleNumber, orderSaleWeight, orderGoodsAmount, orderTradeFee, orderSaleAmount } = record;
  const showsSums = configManager.getShowPrintSumNumAndWeight();
  // The slip without prices tells the number of pieces even when the setting for sums is off; the
  // weight depends on the setting alone.
  if (showsSums || kind === withOutAll) printBigRow(receipt, labelledAmount('总数量：', orderSaleNumber));
  if (showsSums) printBigRow(receipt, labelledAmount('总重量：', orderSaleWeight));
  // From here on it is all money, which the other kinds must not show.
  if (kind !== withAll && kind !== withTotal) return;

  // The list can be empty, for instance for a fee of 0. tradeFee is then undefined and its row is
  // left out below, while its configured name still decides the width of the labels.
  const [tradeFee] = getChargedFees({ tradeFee: orderTradeFee }, ['tradeFee']);
  const { showName: tradeFeeName = tradeFee?.name ?? '' } = configManager.customFreeConfigWithKey('tradeFee');
  const orderFee = describeOrderFee(record, '：');
  // The labels get as wide as the fee's.
  const gap = tradeFeeName.length > 2 ? '  ' : '';
  if (configManager.getShowPrintMemoGoodsAmount())
    printBigRow(receipt, inYuan(`货${gap}款：`, orderGoodsAmount));
  if (tradeFee) printBigRow(receipt, inYuan(`${tradeFee.name}：`, tradeFee.amount));
  // The unit is added to a fee that exists; otherwise the empty text goes on and prints nothing.
  printBigRow(receipt, orderFee && `${orderFee}元`);
  printBigRow(receipt, inYuan(`总${gap}计：`, orderSaleAmount));
}

function printFoot(receipt: Receipt, record: MemoPrintData, again: boolean): void {
  const { createName, personName, createTime, deliveryTime } = record;
  // With a delivery date on the slip, the time of creation is dropped.
  const time = deliveryTime ? '' : labelled('  ', formatTime(createTime, 'YYYY-MM-DD HH:mm'));
  printSmallRow(receipt, `开单员：${createName || personName || ''}${time}`);
  printSmallRow(receipt, labelled('送达日期：', formatTime(deliveryTime, DeliveryTimeShowFormat)));
  if (configManager.getEnablePrintMarket()) {
    printSmallRow(receipt, `市场名称：${UserInfoManager.getInstance().getMarketName()}`);
    receipt.gotoNextLine();
  }
  // A reprint carries the advertisement even where the setting is off.
  if (again || configManager.getEnableAd()) printCaption(receipt, configManager.getAdContent());
  receipt.gotoNextLine().cutPager();
}

/** One slip of a memo order. */
export function printMemoWithSetting(record: MemoPrintData, kind: MemoPrintType, again: boolean): Receipt {
  // A new receipt for each slip, so several slips of one memo share no state.
  const receipt = new Receipt();
  const lines = record.productVOList ?? [];
  printHead(receipt, record, kind);
  if (kind === distributionWithOutAll) printGoodsTable(receipt, lines);
  else printGoods(receipt, lines, kind);
  printRule(receipt);
  printTotals(receipt, record, kind);
  receipt.gotoNextLine();
  printFoot(receipt, record, again);
  return receipt;
}

/*
 * Provides an issuer, sample sale lines and a way to draw a receipt as text. `setUpIssuer` writes
 * to shared singletons, which keep these values until something overwrites them.
 */
import type { SaleLine } from '../core/api/printRecords';
import { appContext } from '../core/context/appContext';
import { configManager } from '../login/config/configManager';
import { UserInfoManager } from '../login/UserInfoManager';
import { PaperReceiptPrinter } from '../platform/printers/paper/PaperReceiptPrinter';
import { printReceipt, type Receipt } from '../printing/Receipt';
import { drawPaper } from './drawPaper';

/** Prints a receipt as a reader sees it, with an empty row above and below. */
export async function draw(receipt: Receipt): Promise<string> {
  const pieces: string[] = [];
  // The printer hands over its pieces through the callback; they are complete once the printing
  // has been awaited.
  await printReceipt(receipt, new PaperReceiptPrinter((piece) => pieces.push(drawPaper(piece))));
  // Pieces A and B become "\nA\n✂\nB\n".
  return `\n${pieces.join('\n✂\n')}\n`;
}

/** The stall that issues the receipts, with its own settings. */
export function setUpIssuer(config: Record<string, string> = {}): void {
  UserInfoManager.getInstance().setUserInfo({
    personId: 5,
    stallId: 9,
    name: '陈立',
    stallName: '青禾蔬菜商行',
    marketName: '江北农产品批发市场',
    marketTitle: '放心菜',
    type: 6,
  });
  appContext.stallInfo = { address: 'A区12号', stallPhone: '' };
  // `config` is spread last, so a `tradeFee` of the test's own replaces this one whole; it has to
  // be JSON text as well.
  configManager.init({
    config: { tradeFee: JSON.stringify({ enable: true, showName: '交易费' }), ...config },
    payMethodConfigList: [
      { payMethod: 1, description: '现金', enable: true, sort: 1 },
      { payMethod: 2, description: '微信', enable: true, sort: 2 },
    ],
  });
}

/** In the night of 10 May 2024. */
export const at = (hour: number, minute: number, second = 0): number =>
  new Date(2024, 4, 10, hour, minute, second).getTime();

/**
 * Priced by number: 3 × 20 = 60, and the fee of 1.5 makes 61.5.
 */
export const cabbage: SaleLine = {
  goodsAttrName: '上海青',
  supplierName: '老周',
  batchCarNo: 12,
  packKind: 1,
  goodsSaleType: '2',
  saleNumber: 3,
  numberUnit: '件',
  saleWeight: 60,
  unitPrice: 20,
  goodsAmount: 60,
  tradeFee: 1.5,
  originOrderSaleAmount: 61.5,
  salerName: '周敏',
};

/**
 * Priced by weight: 52.5 − 2.5 = 50, and 50 × 1.2 = 60, with no fee on top.
 */
export const potatoes: SaleLine = {
  goodsAttrName: '土豆',
  packKind: 3,
  goodsSaleType: '1',
  saleNumber: 2,
  numberUnit: '袋',
  grossWeight: 52.5,
  tareWeight: 2.5,
  saleWeight: 50,
  unitPrice: 1.2,
  goodsAmount: 60,
  originOrderSaleAmount: 60,
  isIncludeTrade: true,
  salerName: '周敏',
};

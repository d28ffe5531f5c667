import { configManager } from '@/login/config/configManager';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import { Receipt } from '../Receipt';
import { printMarketAndStallName } from './printMarketAndStallName';
import { RECEIPT_COPY } from './receiptKinds';
import { printCaption } from './rows';

// Head and foot of the receipts that only the buyer gets.

const { small, big } = FONT_SIZE;
const { left } = PRINT_ALIGN;

export function openBuyerCopy(title: string): Receipt {
  const receipt = new Receipt()
    .printText(title, big, left, true)
    .gotoNextLine()
    .printText(`[${RECEIPT_COPY.buyerPrint}]`, small, left, true)
    .gotoNextLine(2);
  printMarketAndStallName(receipt);
  return receipt;
}

export function closeBuyerCopy(receipt: Receipt): Receipt {
  printCaption(receipt, configManager.getAdContentForBasicApp() || configManager.getAdContent());
  return receipt.gotoNextLine().cutPager();
}

/*
 * Prints the centred heading with the market's title, the market's name and the stall's name.
 */
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { FONT_SIZE, PRINT_ALIGN } from '@/platform/printers/textStyle';
import type { Receipt } from '../Receipt';

const { middle, big, middleLarge } = FONT_SIZE;
const { center } = PRINT_ALIGN;

/** Whose receipt it is. Style 1 stresses the market, the usual one the stall. */
export function printMarketAndStallName(receipt: Receipt): void {
  const user = UserInfoManager.getInstance();
  // Any other value means the usual style. Font and boldness swap together: with style 1 the
  // market is large and the stall's name middle-sized and not bold.
  const stressesMarket = configManager.getPrintHeaderStyle() === '1';
  const marketFont = stressesMarket ? middleLarge : middle;
  // False when switched off, empty when the stall has none; either way the row is skipped.
  const title = configManager.getEnablePrintMarketTitle() && user.getMarketTitle();
  const market = configManager.getEnablePrintMarket() && user.getMarketName();

  if (title) receipt.printText(title, marketFont, center, true).gotoNextLine();
  if (market) receipt.printText(market, marketFont, center, true);
  // The gap belongs to the market's rows, so without them the stall's name moves up.
  if (title || market) receipt.gotoNextLine(2);
  receipt
    .printText(user.getStallName(), stressesMarket ? middle : big, center, !stressesMarket)
    .gotoNextLine(2);
}

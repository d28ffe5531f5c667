/*
 * Builds the buyer's receipt for returned baskets. The buyer copy is opened first, then buyer,
 * baskets, amounts, balance and issuer are appended to that one receipt, and closing it gives the
 * value returned. The order of the calls is the order on paper.
 */
import type { BasketPrintData } from '@/core/api/printRecords';
import { TemporaryBuyerName } from '@/core/constants';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { Receipt } from '../Receipt';
import { formatTime } from '../recordParts';
import { closeBuyerCopy, openBuyerCopy } from './buyerCopy';
import { printBalance } from './printBalance';
import { printCollectedBaskets } from './printBaskets';
import { printIssuer } from './printIssuer';
import { printAmounts, printBoldRow, printRule, printSmallRow } from './rows';
import { describeBuyer, describePayMethod, labelled, labelledAmount } from './texts';

function describeAmounts(data: BasketPrintData): string[] {
  // Amounts may come as texts. '0.00' is truthy as a text, so the refund goes through Number
  // before it is tested; an amount of 0 gives an empty entry instead of a row.
  const { totalBasketAmount, creditAmount, refundAmount, refundPayMethod, prestoreAmount } = data;
  return [
    labelledAmount('收筐合计:', totalBasketAmount),
    labelledAmount('抵扣赊欠:', creditAmount),
    Number(refundAmount) ? `实    退:${refundAmount}${describePayMethod(refundPayMethod)}` : '',
    labelledAmount('转入预存:', prestoreAmount),
  ];
}

/** The receipt for baskets that a buyer has handed back. */
export function printBasket(data: BasketPrintData): Receipt {
  // Read once, so that the balance and the foot of the receipt tell the same time.
  const now = Date.now();

  const receipt = openBuyerCopy('收筐凭证');
  printBoldRow(receipt, describeBuyer(data, data.buyerName !== TemporaryBuyerName));
  printBoldRow(receipt, labelled('车牌：', data.buyerPlateNumber));
  printSmallRow(receipt, `收筐时间:${formatTime(data.operaTime)}`);
  if (data.basketVoList?.length) printCollectedBaskets(receipt, data.basketVoList);
  printRule(receipt);

  printAmounts(receipt, describeAmounts(data));
  printBalance(receipt, data, now);

  printIssuer(receipt, { cashierName: UserInfoManager.getInstance().getLoginName(), printTime: now });
  return closeBuyerCopy(receipt);
}

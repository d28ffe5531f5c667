import type { PayMethodAmount } from '../../../core/api/orderApi';
import type { RepaidOrder, SalePrintData } from '../../../core/api/printRecords';
import type { Maybe } from '../../../core/api/types';
import { TemporaryBuyerName } from '../../../core/constants';
import { appContext } from '../../../core/context/appContext';
import { num, type Operand } from '../../../core/num';
import { showBeforeAndeNowCredit } from '../../../core/orderDisplay';
import { configManager, getPayDescWithPayMethod } from '../../../login/config/configManager';
import { UserInfoManager } from '../../../login/UserInfoManager';
import { getPrintedMarketName } from '../marketName';

// What several receipts of the cloud service have in common. A field without a value doesn't travel; the service then
// leaves its line out.

export const isAboveZero = (value: Operand): boolean => !num.lessOrEqualZero(value);

export const getBuyerName = (name: string): string => (name === TemporaryBuyerName ? '贵宾客户' : name);

/** Above the stall's name, or in a line of its own below. */
export function getMarketHeading() {
  const marketName = getPrintedMarketName();
  return configManager.getEnablePrintMarketTitle()
    ? { title: UserInfoManager.getInstance().getMarketTitle(), titleMarketName: marketName }
    : { marketName };
}

export const getStallContact = () => ({
  address: appContext.stallInfo.address || '',
  stallTelephone: appContext.stallInfo.stallPhone || '',
});

/** The code that the stall has put on its receipts, if it has a caption too. */
export function getCustomCode() {
  const qrCode = configManager.getQrcodeForBasicApp();
  const mark = configManager.getAdContentForBasicApp();
  return qrCode && mark ? { qrCode, mark } : undefined;
}

/** The backend may send the method as a text. */
export const getPayMethodName = (payMethod: Operand): string => getPayDescWithPayMethod(Number(payMethod));

export const getPaymentLines = (payments: Maybe<PayMethodAmount[]>) =>
  (payments ?? []).map(({ payMethod, amount }, index) => ({
    paymentTitle: index === 0 ? '实    付：' : ' '.repeat(10),
    paymentAmount: amount,
    paymentMethod: `(${getPayMethodName(payMethod)})`,
  }));

const toNumber = (amount: Operand) =>
  amount === undefined || amount === null || amount === '' ? undefined : Number(amount);

/** What the buyer owed before and owes now, as far as the stall prints it; nothing when neither is printed. */
export function getCreditLines({
  beforeCreditAmount: before,
  buyerCreditAmount: now,
}: Pick<SalePrintData, 'beforeCreditAmount' | 'buyerCreditAmount'>) {
  const lines = showBeforeAndeNowCredit(toNumber(before), toNumber(now));
  return lines.show
    ? {
        beforeCreditAmount: lines.previousCreditInfo ? String(before) : undefined,
        buyerCreditAmount: lines.totalCreditInfo ? String(now ?? 0) : undefined,
      }
    : undefined;
}

/** The fee on a whole order, when the buyer pays it. */
export function getOrderFee({
  chargeOrderFree,
  chargeOrderFeeType,
}: Pick<RepaidOrder, 'chargeOrderFree' | 'chargeOrderFeeType'>) {
  const { enableChargeOrderFee, chargeOrderFeeTitle } = configManager.getChargeOrderFreeName();
  return isAboveZero(chargeOrderFree) && enableChargeOrderFee && String(chargeOrderFeeType) === '0'
    ? { chargeOrderFee: chargeOrderFree, chargeOrderFeeName: chargeOrderFeeTitle }
    : undefined;
}

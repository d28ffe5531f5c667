import type { PayMethodAmount } from '@/core/api/orderApi';
import type { OrderFee } from '@/core/api/printRecords';
import type { Maybe } from '@/core/api/types';
import { TemporaryBuyerName } from '@/core/constants';
import { appContext } from '@/core/context/appContext';
import { num, type Operand } from '@/core/num';
import { getOrderFee } from '@/login/config/chargedFees';
import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { getPayMethodName } from '@/printing/recordParts';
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

export const getPaymentLines = (payments: Maybe<PayMethodAmount[]>) =>
  (payments ?? []).map(({ payMethod, amount }, index) => ({
    paymentTitle: index === 0 ? '实    付：' : ' '.repeat(10),
    paymentAmount: amount || 0,
    paymentMethod: `(${getPayMethodName(payMethod)})`,
  }));

/** The fee on a whole order, when the buyer pays it. */
export function getOrderFeeFields(order: OrderFee) {
  const fee = getOrderFee(order);
  return fee && { chargeOrderFee: fee.amount, chargeOrderFeeName: fee.name };
}

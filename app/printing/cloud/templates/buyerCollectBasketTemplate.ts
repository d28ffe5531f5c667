import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { getStallCode } from '@/printing/receiptCodes';
import { formatTime, getBalance, getPayMethodName } from '@/printing/recordParts';
import type { BasketReceipt } from '../createPrinterData';
import { printTimeOf } from '../receiptTime';
import { getBuyerName, getMarketHeading, getStallContact, isAboveZero } from './receiptParts';

/** The stall's code with its caption, or the advertisement. Half of a code leaves no room for either. */
function getFoot({ key }: BasketReceipt) {
  if (configManager.getEnableOrderQrcode()) return { key };
  const hasHalf = configManager.getQrcodeForBasicApp() || configManager.getAdContentForBasicApp();
  return getStallCode() ?? (hasHalf ? {} : { key });
}

/** The receipt for baskets that a buyer has handed in. */
export function buyerCollectBasketTemplate(collection: BasketReceipt) {
  const { prestoreAmount, totalBasketAmount, refundPayMethod } = collection;
  const balance = getBalance(collection);
  return {
    tmpcode: 'BASKET_REPAY_V640',
    ...getStallContact(),
    ...getFoot(collection),
    ...getMarketHeading(),
    prestoreAmount: isAboveZero(prestoreAmount) ? prestoreAmount : undefined,
    remainPrestoreAmount: balance?.remainPrestoreAmount,
    totalBasketAmount: isAboveZero(totalBasketAmount) ? totalBasketAmount : undefined,
    buyerName: getBuyerName(collection.buyerName),
    cashierName: UserInfoManager.getInstance().getLoginName(),
    operateTime: formatTime(collection.operaTime),
    printerTime: formatTime(Date.now()),
    stallName: collection.stallName,
    creditAmount: collection.creditAmount ?? '',
    refundAmount: collection.refundAmount ?? '',
    refundPayMethod: refundPayMethod ? getPayMethodName(refundPayMethod) : '',
    basketList: (collection.basketVoList ?? []).map((basket, index) => ({
      basketCount: `${basket.basketCount || 0}个`,
      basketName: basket.basketName,
      basketType: basket.basketType,
      basketUnitPrice: `${basket.basketUnitPrice || 0}元/个`,
      index: `${index + 1}.`,
      subTotalDepositAmount: `${basket.basketAmount || 0}元`,
    })),
    endDate: balance && printTimeOf(collection),
    beforeCreditAmount: balance && (balance.beforeCreditAmount ?? ''),
    buyerCreditAmount: balance && (balance.buyerCreditAmount ?? ''),
  };
}

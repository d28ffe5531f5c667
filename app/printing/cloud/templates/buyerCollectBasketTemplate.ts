import { configManager } from '../../../login/config/configManager';
import { UserInfoManager } from '../../../login/UserInfoManager';
import type { BasketReceipt } from '../createPrinterData';
import { printTimeOf, toSecond } from '../receiptTime';
import {
  getBuyerName,
  getCreditLines,
  getCustomCode,
  getMarketHeading,
  getPayMethodName,
  getStallContact,
  isAboveZero,
} from './receiptParts';

/** The receipt for baskets that a buyer has handed in. */
export function buyerCollectBasketTemplate(collection: BasketReceipt) {
  const { prestoreAmount, usePrestoreAmount, totalBasketAmount, refundPayMethod } = collection;
  const credit = getCreditLines(collection);
  const hasPrestore = isAboveZero(prestoreAmount) || isAboveZero(usePrestoreAmount);
  return {
    tmpcode: 'BASKET_REPAY_V640',
    ...getStallContact(),
    ...((!configManager.getEnableOrderQrcode() && getCustomCode()) || { key: collection.key }),
    ...getMarketHeading(),
    prestoreAmount: isAboveZero(prestoreAmount) ? prestoreAmount : undefined,
    remainPrestoreAmount: hasPrestore ? collection.remainPrestoreAmount : undefined,
    totalBasketAmount: isAboveZero(totalBasketAmount) ? totalBasketAmount : undefined,
    buyerName: getBuyerName(collection.buyerName),
    cashierName: UserInfoManager.getInstance().getLoginName(),
    operateTime: toSecond(collection.operaTime),
    printerTime: toSecond(Date.now()),
    stallName: collection.stallName,
    creditAmount: collection.creditAmount ?? '',
    refundAmount: collection.refundAmount ?? '',
    refundPayMethod: refundPayMethod ? getPayMethodName(refundPayMethod) : '',
    basketList: (collection.basketVoList ?? []).map((basket, index) => ({
      basketCount: `${basket.basketCount ?? 0}个`,
      basketName: basket.basketName,
      basketType: basket.basketType,
      basketUnitPrice: `${basket.basketUnitPrice ?? 0}元/个`,
      index: `${index + 1}.`,
      subTotalDepositAmount: `${basket.basketAmount ?? 0}元`,
    })),
    endDate: credit || hasPrestore ? printTimeOf(collection) : undefined,
    beforeCreditAmount: credit && (credit.beforeCreditAmount ?? ''),
    buyerCreditAmount: credit && (credit.buyerCreditAmount ?? ''),
  };
}

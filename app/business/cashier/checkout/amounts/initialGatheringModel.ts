import { configManager } from '@/login/config/configManager';
import type { PaymentAmounts } from './types';

/** Nothing due, nothing paid. */
export const initialGatheringModel = (): PaymentAmounts => ({
  payMethod: configManager.getDefaultPayMethod(),
  payMethodAmountList: [],
  amount: 0,
  amountCanChange: true,
  orderDynamicShowAmount: 0,
  oweAmount: 0,
  discountAmount: 0,
  buyerCreditBasketList: [],
  collectBasketAmount: 0,
  prestoreAmountDeduct: 0,
  warning: false,
  discountWarning: false,
  prestoreWarning: false,
  prestoreWarningTip: '',
  replenishCreateTime: null,
});

import { isRepayment } from '@/base/common/components/VRNKeyboard2.0/rightColumn';
import type { CashType } from '@/core/CashType';
import { useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';
import type { Checkout } from './Checkout';

const mayDateRepaymentBack = (pageType: CashType): boolean =>
  isRepayment(pageType) &&
  configManager.getEnableRepayTime() &&
  !configManager.getEnableCreditBalance() &&
  !configManager.getIsShouJiJiJianBan();

/** What the amounts depend on: the checkout in the store, for as long as the page works on it. */
export function useCheckoutInputs(pageType: CashType, checkout: Checkout): CheckoutInputs {
  const currentCashData = useAppSelector(
    ({ cash }) => cash,
    (held, next) => held === next || checkout.isOver || checkout.isCovered,
  );
  const { buyer } = currentCashData;
  return { pageType, currentCashData, buyer, isRepayment: mayDateRepaymentBack(pageType) };
}

import type { Amount, PaymentAmounts } from '@/business/cashier/checkout/amounts/types';

/** What the field of the chosen pay method shows: its part of the payment, or what the buyer gets back. */
export const getShownAmount = ({ amount, payMethod, payMethodAmountList }: PaymentAmounts): Amount =>
  amount < 0 ? amount : (payMethodAmountList.find((entry) => entry.payMethod === payMethod)?.amount ?? 0);

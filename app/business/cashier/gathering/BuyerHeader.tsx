/*
 * Turns the checkout's inputs into the props of SelectBuyerHeader, deciding by page type whether
 * the buyer and the time can be changed. Choosing a buyer goes through checkout, while a chosen
 * time is written to the held state with change.
 */
import { memo } from 'react';
import { CashType } from '@/core/CashType';
import { TemporaryBuyerName } from '@/core/constants';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';
import type { Checkout } from './Checkout';
import { SelectBuyerHeader } from './panels/SelectBuyerHeader';
import type { ClosePicker } from './panels/types';
import type { HeldModel } from './useGatheringModel';

/**
 * memo compares these props shallowly, so a new inputs object or a new callback from the parent
 * draws the header again.
 */
interface BuyerHeaderProps extends Pick<HeldModel, 'change'> {
  inputs: CheckoutInputs;
  checkout: Checkout;
  getAndroidPicker: (close: ClosePicker | null) => void;
}

const CHANGEABLE_BUYER: readonly CashType[] = [CashType.cash, CashType.cashMemo, CashType.quickRepayment];
/**
 * A quick repayment is missing here although its buyer can be changed; its time can be selected
 * only if isRepayment is set.
 */
const DATED_BACK: readonly CashType[] = [CashType.cash, CashType.cashMemo];

/** The buyer and the time of the checkout. Typed amounts don't draw them anew. */
export const BuyerHeader = memo(function BuyerHeader({
  inputs: { pageType, buyer, isRepayment },
  checkout,
  change,
  getAndroidPicker,
}: BuyerHeaderProps) {
  const { buyerId, buyerName, mainBuyerName, creditAmount, lookUp } = buyer;
  // An empty name also falls back to the temporary one.
  const name = buyerName || TemporaryBuyerName;
  return (
    <SelectBuyerHeader
      userName={mainBuyerName ? `${name}(${mainBuyerName})` : name}
      buyerId={buyerId}
      creditAmount={creditAmount}
      reload={lookUp === 'failed' ? checkout.reloadBuyer : undefined}
      canClick={CHANGEABLE_BUYER.includes(pageType)}
      select={() => checkout.goToChooseBuyer()}
      canSelectTime={isRepayment || DATED_BACK.includes(pageType)}
      isRepayment={isRepayment}
      selectTime={(replenishCreateTime) => change((held) => ({ ...held, replenishCreateTime }))}
      getAndroidPicker={getAndroidPicker}
    />
  );
});

/*
 * Shows the amounts of a repayment and passes each entry to the parent as a function over the
 * repayment, which leaves the sums to the repayment functions. Unlike an order it has a discount
 * but no extra charge. The basket sheet opens from the list in the model, or loads the buyer's
 * account first if that list is empty.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { takeLoadedBaskets } from '@/business/cashier/checkout/amounts/basketAccount';
import { getShownPrestore } from '@/business/cashier/checkout/amounts/CheckoutInputs';
import {
  changeRepayBaskets,
  changeRepayDiscount,
  changeRepayPrestore,
  rePayAmountChange,
} from '@/business/cashier/checkout/amounts/repaymentAmounts';
import { canCollectBaskets } from '@/business/cashier/checkout/canCollectBaskets';
import { useSteady } from '@/core/useSteady';
import { configManager, getPayDescWithPayMethod } from '@/login/config/configManager';
import { AmountField, ReceivedField } from './AmountField';
import { AmountRow, RowWarning } from './AmountRow';
import { BasketRow } from './BasketRow';
import { getShownAmount } from './getShownAmount';
import { PrestoreRow } from './PrestoreRow';
import { panelStyles } from './panelStyles';
import { showCollectBasketsModal } from './showCollectBasketsModal';
import { CashField, type RepaymentPanelProps } from './types';
import { useBasketAccount } from './useBasketAccount';
import { useKeptPlace } from './useKeptPlace';

/** The credit that is repaid, what lowers it, and what the buyer pays now. */
export function RepaymentPanel({ model, inputs, onChange, reloadBuyer }: RepaymentPanelProps) {
  const { buyer } = inputs;
  const loadAccount = useBasketAccount(buyer.buyerId);
  const [mayCollect] = useState(canCollectBaskets);
  const balance = getShownPrestore(inputs);
  // On its own, a balance of 0 hides the prepaid row. Undefined isn't 0, so the row also stands
  // while the balance is unknown, and keepsPlace can hold it at 0.
  const keepsPlace = useKeptPlace(balance);

  // With three kinds in the model the sheet opens without a request; with none the press waits for
  // the account.
  const openBaskets = useSteady(async () => {
    let baskets = model.buyerCreditBasketList;
    if (baskets.length === 0) {
      // A load that gives undefined is treated like an account without baskets: both end on the
      // next line, with no sheet and the repayment unchanged.
      const loaded = (await loadAccount(true)) ?? [];
      if (loaded.length === 0) return;
      // The loaded list goes into the repayment before the sheet opens, so entries are applied to
      // a repayment that has it, and a later press finds it there.
      onChange((repayment, latest) => takeLoadedBaskets(repayment, loaded, latest, changeRepayBaskets));
      // The model in this closure is still that of the earlier render, without the list just
      // stored, so the sheet gets the loaded one directly.
      baskets = loaded;
    }
    showCollectBasketsModal(true, baskets, (entered) =>
      onChange((repayment, latest) => changeRepayBaskets(repayment, entered, latest)),
    );
  });
  // Keeps its identity for the memoized PrestoreRow, as openBaskets does for BasketRow. The inline
  // handlers further down go to fields that aren't memoized, where this gains nothing.
  const changePrestore = useSteady((typed: string) =>
    onChange((repayment, latest) => changeRepayPrestore(repayment, typed, latest)),
  );

  return (
    <View style={panelStyles.card}>
      <AmountRow caption="应收">{model.totalRepayAmount}</AmountRow>
      <AmountRow caption="优惠">
        <AmountField
          level={CashField.repaymentDiscount}
          textMark="- "
          value={model.discountAmount}
          warning={model.discountWarning}
          onChange={(typed) => onChange((repayment, latest) => changeRepayDiscount(repayment, typed, latest))}
        />
      </AmountRow>
      {model.discountWarning && <RowWarning text="优惠金额大于应收金额，请核对" />}
      {mayCollect && <BasketRow value={model.collectBasketAmount} onPress={openBaskets} />}
      {(balance !== 0 || keepsPlace) && !configManager.getEnableRefund() && (
        <PrestoreRow
          balance={balance}
          value={model.prestoreAmountDeduct}
          warning={model.prestoreWarning ? model.prestoreWarningTip : undefined}
          onChange={changePrestore}
          reload={buyer.lookUp === 'failed' ? reloadBuyer : undefined}
        />
      )}
      <ReceivedField
        name={configManager.getIsShouJiJiJianBan() ? '还款' : getPayDescWithPayMethod(model.payMethod)}
        level={CashField.repayment}
        value={getShownAmount(model)}
        disable={!model.amountCanChange}
        warning={model.warning}
        defaultFocus
        onChange={(typed) => onChange((repayment) => rePayAmountChange(repayment, typed))}
      />
      {model.warning && <RowWarning text="实收金额不能大于应收金额" />}
    </View>
  );
}

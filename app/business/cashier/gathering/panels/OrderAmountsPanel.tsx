/*
 * Shows the amounts of an order and turns typing and presses into changes of its model. The sums
 * aren't worked out here: each change goes to onChange as a function that gets the order from the
 * parent and passes it to one of the amount functions. The lower part is either the field for the
 * received money or, for a plain change, rows that take none. Baskets go a longer way, as their
 * account may have to be loaded and merged with the order before the sheet can open.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { mergeBaskets, takeLoadedBaskets } from '@/business/cashier/checkout/amounts/basketAccount';
import { getShownPrestore, isPlainChange } from '@/business/cashier/checkout/amounts/CheckoutInputs';
import {
  changeOrderBaskets,
  changeOrderPrestore,
  updateCashAmount,
} from '@/business/cashier/checkout/amounts/orderAmounts';
import { canCollectBaskets } from '@/business/cashier/checkout/canCollectBaskets';
import { CashType } from '@/core/CashType';
import { useLatest } from '@/core/useLatest';
import { useSteady } from '@/core/useSteady';
import { configManager, getPayDescWithPayMethod } from '@/login/config/configManager';
import { ReceivedField } from './AmountField';
import { AmountRow, RowWarning } from './AmountRow';
import { BasketRow } from './BasketRow';
import { DiscountRow } from './DiscountRow';
import { getShownAmount } from './getShownAmount';
import { PlainChangeRows } from './PlainChangeRows';
import { PrestoreRow } from './PrestoreRow';
import { panelStyles } from './panelStyles';
import { showCollectBasketsModal } from './showCollectBasketsModal';
import { CashField, type OrderAmountsPanelProps } from './types';
import { useBasketAccount } from './useBasketAccount';
import { useKeptPlace } from './useKeptPlace';

/**
 * On other page types the basket row is left out, even where collecting is allowed.
 */
const WITH_BASKETS: readonly CashType[] = [CashType.cash, CashType.orderChange, CashType.cashMemo];

/** What is due for an order, what changes it, and what the buyer pays now. */
export function OrderAmountsPanel({ model, inputs, onChange, reloadBuyer }: OrderAmountsPanelProps) {
  const openBaskets = useBaskets({ model, inputs, onChange });
  // Steady because PrestoreRow is memoized: a new function on each render would make it render
  // each time.
  const changePrestore = useSteady((typed: string) =>
    onChange((order, latest) => changeOrderPrestore(order, typed, latest)),
  );
  // Given as an initializer, so it is asked once when the panel mounts and the row doesn't come or
  // go while the panel is open.
  const [mayCollect] = useState(canCollectBaskets);
  const balance = getShownPrestore(inputs);
  const isPlain = isPlainChange(inputs);
  const keepsPlace = useKeptPlace(balance);
  // A deduction that an order change brings along must stay in reach, even if the balance is gone.
  const isDeducted = Number(model.prestoreAmountDeduct) > 0;
  // An unknown balance shows the row, and so does one of 30. A balance of 0 shows it only with a
  // deduction above 0 or while its place is kept. A plain change or enabled refunds hide it below
  // all the same.
  const hasPrestore = balance === undefined || balance > 0 || isDeducted || keepsPlace;

  return (
    <View style={panelStyles.card}>
      <AmountRow caption="应收">{model.orderOriginalAmount}</AmountRow>
      <DiscountRow
        isDiscount={model.isDiscount}
        discountAmount={model.discountAmount}
        overchargeAmount={model.overchargeAmount}
        discountWarning={model.discountWarning}
        onChange={onChange}
      />
      {mayCollect && WITH_BASKETS.includes(inputs.pageType) && (
        <BasketRow value={model.collectBasketAmount} onPress={openBaskets} />
      )}
      {hasPrestore && !isPlain && !configManager.getEnableRefund() && (
        <PrestoreRow
          balance={balance}
          value={model.prestoreAmountDeduct}
          warning={model.prestoreWarning ? model.prestoreWarningTip : undefined}
          onChange={changePrestore}
          reload={inputs.buyer.lookUp === 'failed' ? reloadBuyer : undefined}
        />
      )}
      {isPlain ? (
        <PlainChangeRows model={model} records={inputs.currentCashData.modifyRepayTrackVOS ?? []} />
      ) : (
        <>
          <ReceivedField
            name={getPayDescWithPayMethod(model.payMethod)}
            level={CashField.order}
            value={getShownAmount(model)}
            disable={!model.amountCanChange}
            warning={model.warning}
            defaultFocus
            onChange={(typed) => onChange((order, latest) => updateCashAmount(order, typed, latest))}
          />
          {model.warning && <RowWarning text="实收金额不得大于应收金额" />}
        </>
      )}
    </View>
  );
}

/** Keeps the basket account that of the current buyer. Gives what opens the sheet. */
function useBaskets({ model, inputs, onChange }: Omit<OrderAmountsPanelProps, 'reloadBuyer'>) {
  const buyerUid = inputs.buyer.buyerId;
  const loadAccount = useBasketAccount(buyerUid);
  // The account arrives after an await, when the model of the render that began the load may be
  // outdated.
  const latestModel = useLatest(model);
  // Whose account was loaded last. It stays undefined until a load succeeds, so a list that merely
  // came with the model doesn't count as loaded.
  const ownerOfList = useRef<number>(undefined);

  // Gives the merged list, or undefined without touching the order if no account came.
  const load = async (isAwaited: boolean) => {
    const loaded = await loadAccount(isAwaited);
    if (!loaded) return undefined;
    ownerOfList.current = buyerUid;
    // Merged here for the caller, and once more within the change, against the order that the
    // parent hands in then. Storing this first result instead could lose what was entered in
    // between.
    const baskets = mergeBaskets(loaded, latestModel.current);
    onChange((order, latest) =>
      takeLoadedBaskets(order, mergeBaskets(loaded, order), latest, changeOrderBaskets),
    );
    return baskets;
  };

  // Not whenever the entered baskets change: each answer changes them.
  const start = useEffectEvent(() => {
    // Only an order that already has basket records loads the account by itself; otherwise the
    // first press does.
    if (model.modifyBasketRecordVOS.length > 0) load(false);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: another buyer has another account
  useEffect(() => start(), [buyerUid]);

  return useSteady(async () => {
    // The list is reused only if it is this buyer's and has entries. After a change of buyer, or
    // with an empty list, the press loads again.
    const isLoaded = ownerOfList.current === buyerUid && model.buyerCreditBasketList.length > 0;
    const baskets = isLoaded ? model.buyerCreditBasketList : await load(true);
    // An empty list means that the account came without any kinds, which the toast tells.
    // Undefined means that no account came, and then nothing is opened or said here.
    if (baskets?.length === 0) Toast.show('请先配置筐子');
    else if (baskets) {
      showCollectBasketsModal(buyerUid !== 0, baskets, (entered) =>
        onChange((order, latest) => changeOrderBaskets(order, entered, latest)),
      );
    }
  });
}

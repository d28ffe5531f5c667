import { StyleSheet } from 'react-native';
import { sendFocus } from '@/base/common/components/VRNKeyboard2.0/channel';
import { PayMethodSelector } from '@/common/component/business/payMethod/PayMethodSelector';
import { bs } from '@/common/style/bs';
import { useOwnName } from '@/core/navigation/useOwnName';
import { sound } from '@/core/sound';
import { configManager } from '@/login/config/configManager';
import { type CheckoutInputs, isPlainChange } from '../checkout/amounts/CheckoutInputs';
import { changeOrderPayMethod } from '../checkout/amounts/orderAmounts';
import { changeRepayPayMethod } from '../checkout/amounts/repaymentAmounts';
import { type GatheringModel, OperatorType } from '../checkout/amounts/types';
import { CASH_KEYBOARD, CashField } from './panels/types';
import type { HeldModel } from './useGatheringModel';

function changePayMethod(held: GatheringModel, payMethod: number, inputs: CheckoutInputs): GatheringModel {
  switch (held.operatorType) {
    case OperatorType.order:
      return changeOrderPayMethod(held, payMethod, inputs);
    case OperatorType.repayment:
      return changeRepayPayMethod(held, payMethod);
    case OperatorType.returnGood:
      return { ...held, payMethod };
  }
}

/** Whether money changes hands here at all. */
function hasPayment(model: GatheringModel, inputs: CheckoutInputs): boolean {
  if (configManager.getIsShouJiJiJianBan() || isPlainChange(inputs)) return false;
  return model.operatorType !== OperatorType.returnGood || model.shitui > 0;
}

/** What each method pays; while the buyer gets money back, the chosen one pays it. */
function amountsOf(model: GatheringModel) {
  if (model.operatorType === OperatorType.returnGood) return undefined;
  const { amount, payMethod, payMethodAmountList } = model;
  return amount < 0 ? [{ payMethod, amount }] : payMethodAmountList;
}

interface PayMethodsProps extends Omit<HeldModel, 'model'> {
  model: GatheringModel;
  inputs: CheckoutInputs;
}

/** The ways to pay. Another one takes over the payment, or what is left open of it. */
export function PayMethods({ model, inputs, latest, change }: PayMethodsProps) {
  const keyboard = useOwnName(CASH_KEYBOARD);
  if (!hasPayment(model, inputs)) return null;
  const choose = (payMethod: number, description: string) => {
    sound.speech(description);
    const held = latest();
    if (held && held.operatorType !== OperatorType.returnGood && held.amountCanChange) {
      const isOrder = held.operatorType === OperatorType.order;
      sendFocus(keyboard, isOrder ? CashField.order : CashField.repayment);
    }
    change((current, now) => changePayMethod(current, payMethod, now));
  };
  const payMethodAmountList = amountsOf(model);
  return (
    <PayMethodSelector
      selected={model.payMethod}
      mixMode={payMethodAmountList !== undefined}
      payMethodAmountList={payMethodAmountList}
      onPressIndex={choose}
      style={styles.methods}
    />
  );
}

const styles = StyleSheet.create({
  methods: { ...bs.setMarginHorizontal(24), ...bs.setMarginTop(16) },
});

import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { KeyType, VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { CheckoutInputs } from '../checkout/amounts/CheckoutInputs';
import { OperatorType } from '../checkout/amounts/types';
import type { Checkout } from './Checkout';
import { CASH_KEYBOARD, CashField } from './panels/types';
import { getDisabledKeys, getKeyboardType, type Outcome, type Payment, pressPayKey } from './payKeys';
import type { HeldModel } from './useGatheringModel';

interface PayKeyboardProps extends Pick<HeldModel, 'latest'> {
  model: Payment;
  inputs: CheckoutInputs;
  checkout: Checkout;
}

const levels = Object.values(CashField);

function follow(outcome: Outcome, checkout: Checkout): void {
  switch (outcome.kind) {
    case 'message':
      Toast.show(outcome.text);
      break;
    case 'chooseBuyer':
      Modal.showConfirmModal({
        message: outcome.reason,
        confirmTitle: '选择客户',
        pressConfirm: () => checkout.goToChooseBuyer(),
      });
      break;
    case 'order':
      void checkout.cashier(outcome.params);
      break;
    case 'repayment':
      void checkout.repayment(outcome.params, outcome.debt);
  }
}

/** Types the amounts and pays. */
export function PayKeyboard({ model, inputs, latest, checkout }: PayKeyboardProps) {
  const pay = (isCash: boolean) => {
    const held = latest();
    if (!held || held.operatorType === OperatorType.returnGood || !checkout.canRequest) return;
    follow(pressPayKey(held, isCash, checkout.cartOrderNo, inputs), checkout);
  };
  return (
    <VRNKeyboard
      keyboardType={getKeyboardType(model, inputs)}
      cashType={inputs.pageType}
      keyboradTag={CASH_KEYBOARD}
      defaultTouchLevel={
        model.operatorType === OperatorType.repayment ? CashField.repayment : CashField.order
      }
      touchLevelList={levels}
      disenableAction={getDisabledKeys(model, inputs)}
      paddingTop={16}
      onKeyClickListener={({ keyType }) => {
        if (keyType === KeyType.DEFAULT_CASH) pay(true);
        else if (keyType === KeyType.DEFAULT_CREDIT) pay(false);
      }}
    />
  );
}

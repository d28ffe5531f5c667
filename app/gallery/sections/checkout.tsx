/*
 * Shows the pay screen's panels for four made-up checkouts, with tabs to change between them. The
 * chosen name picks the sample data, from which `setModelWithData` makes the model; its operator
 * type decides which panel is drawn, and the panel's changes come back into that model. Login and
 * backend are replaced before the first drawing of the panels, which would otherwise ask for
 * things that aren't there.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { VRNKeyboard } from '@/base/common/components/VRNKeyboard2.0/VRNKeyboard';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { CheckoutInputs } from '@/business/cashier/checkout/amounts/CheckoutInputs';
import { setModelWithData } from '@/business/cashier/checkout/amounts/setModelWithData';
import {
  type CreditBasketItem,
  type GatheringModel,
  OperatorType,
} from '@/business/cashier/checkout/amounts/types';
import type { CashData } from '@/business/cashier/checkout/state';
import { OrderAmountsPanel } from '@/business/cashier/gathering/panels/OrderAmountsPanel';
import { RepaymentPanel } from '@/business/cashier/gathering/panels/RepaymentPanel';
import { ReturnPanel } from '@/business/cashier/gathering/panels/ReturnPanel';
import { SelectBuyerHeader } from '@/business/cashier/gathering/panels/SelectBuyerHeader';
import { CASH_KEYBOARD, CashField, type ChangeModel } from '@/business/cashier/gathering/panels/types';
import { TabBar } from '@/common/component/tabbar/TabBar';
import { apiService } from '@/core/api/apiService';
import { CashType } from '@/core/CashType';
import { configManager } from '@/login/config/configManager';
import { resetPermissionList } from '@/login/permissions/heldPermissionCodes';
import { CodeMappingCodePermission } from '@/login/permissions/permissionKeys';

export const title = 'Pay screen';

/**
 * Pays the whole amount with method 1. `more` is spread last, so it can replace any of these
 * fields.
 */
const order = (amount: number, more: CashData = {}): CashData => ({
  operatorType: OperatorType.order,
  orderDynamicShowAmount: amount,
  payMethodAmountList: [{ payMethod: 1, amount }],
  ...more,
});

/**
 * The keys are the tab texts, and `Component` compares the chosen name with some of them, so a
 * renamed key must be changed there too. In the changed order the two earlier payments, 100 and 20
 * an hour apart, add up to the 120 in `modifyPaymentAmount`; the discount of 5 is not part of it.
 */
const checkouts: Record<string, [CashType, CashData]> = {
  收银: [CashType.cash, order(256.5)],
  改单: [
    CashType.orderChange,
    order(180, {
      modifyPaymentAmount: 120,
      modifyRepayTrackVOS: [
        { createTime: 1_714_960_800_000, payMethodList: [{ payMethod: 1, amount: 100 }] },
        { createTime: 1_714_964_400_000, discountAmount: 5, payMethodList: [{ payMethod: 2, amount: 20 }] },
      ],
    }),
  ],
  还款: [CashType.repayment, { operatorType: OperatorType.repayment, creditAmount: 640 }],
  退货: [CashType.returnGood, { operatorType: OperatorType.returnGood, orderDynamicShowAmount: 75.5 }],
};
/**
 * The record is keyed by string, so this is plain `string` and the compiler doesn't notice a
 * misspelt name.
 */
type Name = keyof typeof checkouts;
const names = Object.keys(checkouts);

const inputsOf = (name: Name): CheckoutInputs => ({
  pageType: checkouts[name][0],
  currentCashData: checkouts[name][1],
  buyer: { buyerId: 7, buyerName: '张三', creditAmount: 20.5, prestoreAmount: 80 },
  isRepayment: false,
});

/**
 * The last kind has a count of zero beside a high price, to show how an empty one is treated.
 */
const kinds: CreditBasketItem[] = [
  { basketName: '大筐', creditCount: 12, basketUnitPrice: 15 },
  { basketName: '小塑料筐', creditCount: 3, basketUnitPrice: 8.5 },
  { basketName: '泡沫箱', creditCount: 0, basketUnitPrice: 1000 },
];

/** Stands in for the login and the backend, which the gallery has not. */
function openDemoStall(): void {
  // Reckoned at each call, so the answer is 30 hours before that moment however long the gallery
  // has been open.
  const handOver = async () => ({ code: 200 as const, data: Date.now() - 30 * 3_600_000 });
  Object.assign(apiService, {
    getReplenishTime: handOver,
    getRepaymentReplenishTime: handOver,
    requestBuyerCreditBasketInfo: async () => ({ code: 200 as const, data: { pageList: kinds } }),
  } satisfies Partial<typeof apiService>);
  // The numbers start at 1: 现金 is 1 and 微信 is 2, the two methods that the sample payments use.
  configManager.init({
    config: { enableBasket: 'true' },
    payMethodConfigList: ['现金', '微信'].map((description, index) => ({
      payMethod: index + 1,
      description,
      enable: true,
      sort: index,
    })),
  });
  resetPermissionList([
    CodeMappingCodePermission.PERMISSION_BASKET_RETURN,
    CodeMappingCodePermission.PERMISSION_CREATE_ORDER_TIME,
  ]);
}

function Checkout({ name }: { name: Name }) {
  const inputs = inputsOf(name);
  // The model is made on the first drawing only. Later drawings build new but equal inputs, while
  // the model keeps what has been entered.
  const [model, setModel] = useState(() => setModelWithData(inputs));
  // Binds a panel's changes to its kind of model. A change for another kind, or one that comes
  // while there is no model, leaves the state as it is; the cast to `Model` rests on this check.
  const changeOf =
    <Model extends GatheringModel>(operatorType: Model['operatorType']): ChangeModel<Model> =>
    (change) =>
      setModel((held) => (held?.operatorType === operatorType ? change(held as Model, inputs) : held));
  switch (model?.operatorType) {
    case OperatorType.order:
      return (
        <OrderAmountsPanel
          model={model}
          inputs={inputs}
          onChange={changeOf(OperatorType.order)}
          reloadBuyer={() => {}}
        />
      );
    case OperatorType.repayment:
      return (
        <RepaymentPanel
          model={model}
          inputs={inputs}
          onChange={changeOf(OperatorType.repayment)}
          reloadBuyer={() => {}}
        />
      );
    case OperatorType.returnGood:
      return <ReturnPanel model={model} />;
    default:
      return null;
  }
}

export function Component() {
  // In the initialiser, because it runs before the children are drawn. An effect here would come
  // too late, as the children's effects run before their parent's.
  const [name, setName] = useState<Name>(() => {
    openDemoStall();
    return '收银';
  });
  // The keys holding the name make header, panel and keyboard start afresh with each tab. Without
  // them the panel would go on with the model of the previous checkout, and the keyboard could
  // keep the field chosen before.
  return (
    <View>
      <TabBar
        dataSource={names.map((value) => ({ key: value, value }))}
        defaultIndex={names.indexOf(name)}
        onValueChange={(value) => setName(String(value))}
      />
      <SelectBuyerHeader
        key={`buyer ${name}`}
        userName={name === '收银' ? '张三(红星果品批发)' : '张三'}
        buyerId={7}
        creditAmount={20.5}
        canClick={name === '收银'}
        select={() => Toast.show('选择买家')}
        canSelectTime={name === '收银' || name === '还款'}
        isRepayment={name === '还款'}
        selectTime={(time) => Toast.show(time ?? '当前时间')}
      />
      <Checkout key={name} name={name} />
      <View style={styles.keyboard}>
        <VRNKeyboard
          key={name}
          keyboardType="cash"
          cashType={checkouts[name][0]}
          keyboradTag={CASH_KEYBOARD}
          defaultTouchLevel={name === '还款' ? CashField.repayment : CashField.order}
          touchLevelList={Object.values(CashField)}
          paddingTop={16}
          paddingBottom={32}
          marginBottom={0}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ keyboard: { marginTop: 16 } });

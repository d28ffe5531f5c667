import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { BottomButton } from '@/common/component/button/VRNButton';
import { RemarkModal } from '@/common/component/form/remark/RemarkModal';
import { RefusalNotice } from '@/common/component/page/RefusalNotice';
import { useIsSettled } from '@/common/component/press/useIsSettled';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { type CheckoutInputs, isPlainChange } from '../checkout/amounts/CheckoutInputs';
import { getReturnGoodParmaWithModel } from '../checkout/amounts/checkoutParams';
import { type GatheringModel, OperatorType } from '../checkout/amounts/types';
import { BuyerHeader } from './BuyerHeader';
import type { Checkout } from './Checkout';
import { PayKeyboard } from './PayKeyboard';
import { PayMethods } from './PayMethods';
import { OrderAmountsPanel } from './panels/OrderAmountsPanel';
import { panelStyles } from './panels/panelStyles';
import { RepaymentPanel } from './panels/RepaymentPanel';
import { ReturnPanel } from './panels/ReturnPanel';
import type { ChangeModel, ClosePicker } from './panels/types';
import { TotalsBar } from './TotalsBar';
import { useGatheringModel } from './useGatheringModel';
import { useKeptInView } from './useKeptInView';
import { useReturnDebt } from './useReturnDebt';

interface GatheringBodyProps {
  inputs: CheckoutInputs;
  checkout: Checkout;
  /** Gets the way to close the time picker while it is open, then null. */
  getAndroidPicker: (close: ClosePicker | null) => void;
  /** Learns whether the screen is too low to show the buyer with all that is typed. */
  onBuyerHidden: (isHidden: boolean) => void;
}

type ModelOf<Type extends OperatorType> = Extract<GatheringModel, { operatorType: Type }>;

const forKind =
  <Type extends OperatorType>(kind: Type, change: ChangeModel<GatheringModel>): ChangeModel<ModelOf<Type>> =>
  (changeModel) =>
    change((held, inputs) =>
      held.operatorType === kind ? changeModel(held as ModelOf<Type>, inputs) : held,
    );

/** All of the pay screen below its title: whose checkout it is, its amounts, and the keys that pay. */
export function GatheringBody({
  inputs: held,
  checkout,
  getAndroidPicker,
  onBuyerHidden,
}: GatheringBodyProps) {
  const { inputs, refusal, load } = useReturnDebt(held);
  const { model, latest, change } = useGatheringModel(inputs);
  const [{ changeOrder, changeRepayment }] = useState(() => ({
    changeOrder: forKind(OperatorType.order, change),
    changeRepayment: forKind(OperatorType.repayment, change),
  }));
  const { area, shown } = useKeptInView(onBuyerHidden);
  const isSettled = useIsSettled();
  if (!model) return null;
  return (
    <View style={styles.body}>
      <ScrollView
        {...area}
        style={styles.upper}
        contentContainerStyle={styles.content}
        alwaysBounceVertical={false}
      >
        <View onLayout={shown.onLayout}>
          <BuyerHeader
            inputs={inputs}
            checkout={checkout}
            change={change}
            getAndroidPicker={getAndroidPicker}
          />
          {model.operatorType === OperatorType.order && (
            <OrderAmountsPanel
              model={model}
              inputs={inputs}
              onChange={changeOrder}
              reloadBuyer={checkout.reloadBuyer}
            />
          )}
          {model.operatorType === OperatorType.repayment && (
            <RepaymentPanel
              model={model}
              inputs={inputs}
              onChange={changeRepayment}
              reloadBuyer={checkout.reloadBuyer}
            />
          )}
          {model.operatorType === OperatorType.returnGood && <ReturnPanel model={model} />}
          {refusal && <RefusalNotice refusal={refusal} load={load} style={styles.refusal} />}
          <PayMethods model={model} inputs={inputs} latest={latest} change={change} />
        </View>
        {model.operatorType === OperatorType.repayment && (
          <View style={panelStyles.card}>
            <RemarkModal
              itemStyle={1}
              hideImg
              title="还款备注"
              remarkMaxLength={200}
              batchRemark={model.remark}
              onChange={(remark) => changeRepayment((held) => ({ ...held, remark }))}
            />
          </View>
        )}
      </ScrollView>
      {model.operatorType === OperatorType.returnGood ? (
        <BottomButton
          title="确定退货"
          viewStyle={styles.footer}
          style={styles.confirm}
          disable={!model.isDebtKnown}
          onPress={() => {
            // 退货 lay there a moment ago.
            if (isSettled()) void checkout.clickReturnGood(getReturnGoodParmaWithModel(model, inputs));
          }}
        />
      ) : (
        <>
          {!isPlainChange(inputs) && <TotalsBar model={model} />}
          <PayKeyboard model={model} inputs={inputs} latest={latest} checkout={checkout} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  body: { flex: 1, backgroundColor: color.background_page_common },
  upper: { flex: 1 },
  content: bs.setPaddingBottom(16),
  refusal: bs.setPaddingVertical(48),
  footer: {
    ...bs.setPaddingHorizontal(24),
    ...bs.setPaddingVertical(16),
    backgroundColor: color.background_white_common,
  },
  confirm: { width: '100%', ...bs.setHeight(88) },
});

import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, Text } from 'react-native';
import { Loading } from '@/common/component/loading.screen/Loading';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { TemporaryBuyerName } from '@/core/constants';
import { sound } from '@/core/sound';
import { useAppDispatch } from '@/core/store/hooks';
import { configManager, getPayDescWithPayMethod } from '@/login/config/configManager';
import { OperatorType } from '../checkout/amounts/types';
import { CashAction } from '../checkout/CashAction';
import { Checkout } from './Checkout';
import { GatheringBody } from './GatheringBody';
import type { GatheringPage } from './GatheringParams';
import { checkAndHiddenCollectBasketsModal } from './panels/showCollectBasketsModal';
import type { ClosePicker } from './panels/types';
import { useCheckoutInputs } from './useCheckoutInputs';

const titles: Partial<Record<CashType, string>> = {
  [CashType.repayment]: '还款',
  [CashType.quickRepayment]: '还款',
  [CashType.orderRepayment]: '还款',
  [CashType.returnGood]: '退货',
};

/** Pads and small phones are so low that the buyer's row opens scrolled out of sight: his name stands in the header, too. */
const BuyerInHeader = ({ name }: { name: string }) => (
  <Text numberOfLines={1} style={styles.buyer}>
    {name}
  </Text>
);

/** The pay screen: here every sale, repayment and return is settled. */
export function Gathering(props: GatheringPage) {
  const { navigation } = props;
  const { type } = props.route.params;
  const dispatch = useAppDispatch();
  const [checkout] = useState(() => new Checkout(dispatch, props));
  const inputs = useCheckoutInputs(type, checkout);
  const [isBuyerHidden, setIsBuyerHidden] = useState(false);
  const closePicker = useRef<ClosePicker | null>(null);

  const open = useEffectEvent(() => {
    const { currentCashData, buyer } = inputs;
    const { operatorType, orderDynamicShowAmount } = currentCashData;
    if (operatorType === OperatorType.order || operatorType === OperatorType.repayment) {
      const method = getPayDescWithPayMethod(configManager.getDefaultPayMethod());
      sound.speech(`应收${orderDynamicShowAmount}元,${method}`);
    }
    // The credit limit is checked against what the buyer owes by now.
    if (type === CashType.cash && buyer.buyerId !== 0) {
      const { buyerName, buyerId, mainBuyerName } = buyer;
      void dispatch(CashAction.changeBuyer(buyerName, buyerId, type, mainBuyerName || ''));
    }
  });
  useEffect(() => open(), []);
  useEffect(() => {
    const subscriptions = [
      navigation.addListener('beforeRemove', checkout.leave),
      navigation.addListener('blur', checkout.cover),
      navigation.addListener('focus', checkout.uncover),
    ];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
    };
  }, [navigation, checkout]);

  const clearScreen = () => {
    checkAndHiddenCollectBasketsModal();
    closePicker.current?.();
    Loading.hidden();
  };

  const buyerName = inputs.buyer.buyerName || TemporaryBuyerName;

  return (
    <PageContainer
      title={titles[type] ?? '收银台'}
      leftItem={{ layout: 'back', onPress: checkout.goBack }}
      rightItem={isBuyerHidden ? { customContent: <BuyerInHeader name={buyerName} /> } : null}
      blockSideslipBack={() => !checkout.canRequest}
      onWillBlur={clearScreen}
    >
      <GatheringBody
        inputs={inputs}
        checkout={checkout}
        onBuyerHidden={setIsBuyerHidden}
        getAndroidPicker={(close) => {
          closePicker.current = close;
        }}
      />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  buyer: {
    ...bs.setFont(32),
    ...bs.setMaxWidth(240),
    ...bs.setMarginRight(12),
    fontWeight: '700',
    color: color.text_main_color,
  },
});

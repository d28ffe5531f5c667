/*
 * Holds an order that is being changed from the moment it opens until it is left.
 * `useChangedOrder` joins the cart with the state of the order, and `MiniNormalOrder` shows the
 * result and sends it through `send`. Leaving, whether after booking or by cancelling, runs the
 * `beforeRemove` listener, which keeps a last picture of the order and then empties both stores.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { ShopAction } from '@/business/cashier/cart/ShopAction';
import { useSending } from '@/common/component/loading.screen/useSending';
import { PageContainer } from '@/common/component/page/PageContainer';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import type { CashType } from '@/core/CashType';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import type { ScreenProps } from '@/core/navigation/RouteParams';
import { useAppDispatch } from '@/core/store/hooks';
import { useLatest } from '@/core/useLatest';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import type { ChangedOrder } from './ChangedOrder';
import { MiniNormalOrder } from './MiniNormalOrder';
import { useChangedOrder } from './useChangedOrder';

declare module '@/core/navigation/RouteParams' {
  interface RouteParams {
    MiniChangeOrder: { cashType?: CashType };
  }
}

/** Changes an order: its goods, its buyer, and what he pays. */
export function MiniChangeOrder({ navigation, route }: ScreenProps<'MiniChangeOrder'>) {
  const dispatch = useAppDispatch();
  const order = useChangedOrder();
  // Lets the listener below read the order of the latest render without being subscribed again at
  // each change.
  const latest = useLatest(order);
  /** What the page shows while it slides out: by then the cart is empty. */
  const [last, setLast] = useState<ChangedOrder>();
  const { send, isSending } = useSending();

  // However the page is left. Otherwise no order could be changed any more, as this edition has no page for the cart.
  useEffect(
    () =>
      navigation.addListener('beforeRemove', () => {
        // Comes before the two cleanings: from here on `last ?? order` draws this copy and not the
        // emptied order.
        setLast(latest.current);
        // Both dispatches are needed, as the order is read from two parts of the store: buyer and
        // amounts here, the goods in the cart.
        dispatch({ type: MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_CLEAN });
        dispatch(ShopAction.cleanShop());
      }),
    [navigation, dispatch],
  );

  const cancelChangeOrder = () => {
    // While a change is being sent it may already be booked, so no cancelling is offered then.
    if (!isSending()) {
      Modal.showConfirmModal({
        message: '确定要取消修改吗？',
        confirmTheme: 'danger',
        // Closing is enough, since the listener above does the cleaning.
        pressConfirm: () => navigatorTool.close({ navigation }),
      });
    }
    // Returned also when no question was asked, so a swipe back is held up while the change is
    // being sent too.
    return true as const;
  };

  return (
    <PageContainer
      title="改单"
      leftItem={{ layout: 'back', onPress: cancelChangeOrder }}
      rightItem={{
        title: '取消修改',
        onPress: cancelChangeOrder,
        customContent: (
          <View style={styles.cancel}>
            <Text style={styles.cancelText}>取消修改</Text>
          </View>
        ),
      }}
      blockSideslipBack={cancelChangeOrder}
    >
      <MiniNormalOrder navigation={navigation} route={route} order={last ?? order} send={send} />
    </PageContainer>
  );
}

const styles = StyleSheet.create({
  cancel: {
    ...bs.rowCenterC,
    ...bs.setHeight(60),
    ...bs.setPaddingHorizontal(20),
    ...bs.setBorderRadius(8),
    ...bs.setBorderWidth(2),
    borderColor: color.border_red_warning,
  },
  cancelText: { ...bs.setFont(28), color: color.text_red_warning },
});

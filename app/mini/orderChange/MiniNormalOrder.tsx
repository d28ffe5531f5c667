/*
 * Lays out buyer, time, goods and payment of the order and connects them with the store and the
 * pages that edit them. Goods are changed by cart actions, buyer and amounts through `update`;
 * both come back as a new `order` in the props. Confirming goes to `useOrderSubmission`, which
 * gets callbacks from here for leading the user to whatever needs correcting. The number keyboard
 * is closed before a goods page or the question about removing a line opens.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { ShopAction } from '@/business/cashier/cart/ShopAction';
import type { ShopGoodsModel } from '@/business/cashier/cart/state';
import { useRowScroll } from '@/common/component/business/lineTable/useRowScroll';
import { NormalButton } from '@/common/component/button/VRNButton';
import { usePageFocus } from '@/common/component/page/usePageFocus';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch } from '@/core/store/hooks';
import { useSteady } from '@/core/useSteady';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import { isPad } from '@/platform/flags';
import { askToConfirm } from '../askToConfirm';
import type { ChosenBuyer } from '../MiniBuyerInfo';
import { CreditTimePicker } from '../rows/CreditTimePicker';
import { MiniBuyerRow } from '../rows/MiniBuyerRow';
import { useBuyerDebt } from '../rows/useBuyerDebt';
import { GoodsTable } from './GoodsTable';
import { PaymentPanel, useCloseKeyboard, useFocusedField } from './PaymentPanel';
import type { NormalOrderState } from './state';
import { type OrderPage, useOrderSubmission } from './useOrderSubmission';

/** The order while it is changed: whose it is, its goods and what is paid for them. */
export function MiniNormalOrder(props: OrderPage) {
  const { order } = props;
  const dispatch = useAppDispatch();
  const { buyerInfo, lines, hasPayments, orderSaleAmount, replenishCreateTime } = order;
  const { scroll, content, place, scrollToRow } = useRowScroll();
  // Beside the number keyboard a pad has room for the goods or for these rows, not for both.
  const field = useFocusedField();
  const closeKeyboard = useCloseKeyboard();
  // Made when something is pressed, from the props of that render, and used to open further pages
  // from this one.
  const page = () => navigatorTool.setProps(props);

  // A page that is covered doesn't scroll in browsers.
  const hasNewLine = useRef(false);
  // The flag is set while the picker still covers this page, and the scrolling waits until this
  // page has the focus again. Clearing it keeps a later return, say from choosing a buyer, from
  // jumping to the end.
  usePageFocus({
    didFocus: () => {
      if (hasNewLine.current) scroll.current?.scrollToEnd({ animated: true });
      hasNewLine.current = false;
    },
  });

  // Merged over the state one level deep: fields left out of `data` stay, but a given `buyerInfo`
  // replaces the old one entirely.
  const update = (data: Partial<NormalOrderState>) =>
    dispatch({ type: MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_UPDATE, data });

  const debt = useBuyerDebt(buyerInfo.personId);
  // Takes just these two fields from the chosen buyer, and nothing of the previous buyer remains.
  const selectBuyerItem = ({ personId, name }: ChosenBuyer) => update({ buyerInfo: { personId, name } });
  const goSelectBuyer = () => {
    // Once a payment is recorded for the order, its buyer is fixed.
    if (hasPayments) Toast.show('订单存在付款记录，无法修改买家');
    else page().push('MiniSelectBuyer', { selectBuyerItem });
  };

  const updateProduct = useSteady((line: ShopGoodsModel) => {
    closeKeyboard();
    // A line with its `productInputInfoList` is what makes that page update the cart instead of
    // adding to it. It gets a shallow copy, and no `callBack`, so changing a line doesn't scroll
    // the list to its end.
    page().push('MiniCashGoodsAdd', { transitionType: 'forVertical', navMode: true, goods: { ...line } });
  });
  const deleteProduct = useSteady((line: ShopGoodsModel) => {
    closeKeyboard();
    // The line leaves the cart only after this question is confirmed.
    askToConfirm({
      title: '移除',
      name: line.productName,
      pressConfirm: () => void dispatch(ShopAction.deleteShopGoods(line)),
    });
  });

  const submit = useOrderSubmission({
    ...props,
    goSelectBuyer,
    // `indexOf` compares by identity, so the line must be an object of this very `lines`. The
    // submission filters the same array without copying its lines, which keeps that true; a copy
    // would give -1.
    showLine: (line) => scrollToRow(lines.indexOf(line)),
    correctLine: updateProduct,
  });

  return (
    <View style={styles.page}>
      {!(isPad && field) && (
        <>
          <MiniBuyerRow buyerName={buyerInfo.name} debt={debt} goSelectBuyer={goSelectBuyer} />
          <CreditTimePicker time={replenishCreateTime ?? null} disable />
        </>
      )}
      <ScrollView ref={scroll} style={styles.goods}>
        <View ref={content} collapsable={false}>
          <GoodsTable
            lines={lines}
            orderSaleAmount={orderSaleAmount}
            place={place}
            onPress={updateProduct}
            onDelete={deleteProduct}
          />
          <NormalButton
            title="选货录单"
            theme="borderGreen"
            borderWidth={2}
            icon={img.saleGreenAdd}
            style={styles.add}
            onPress={() => {
              closeKeyboard();
              page().push('MiniCashProduct', {
                callBack: () => {
                  // A ref, as nothing has to be drawn anew for it; `didFocus` reads it later.
                  hasNewLine.current = true;
                },
              });
            }}
          />
        </View>
      </ScrollView>
      <PaymentPanel order={order} update={update} confirm={submit} field={field} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.background_page_common },
  goods: { flex: 1, ...bs.setMarginTop(16), backgroundColor: color.background_white_common },
  add: {
    ...bs.setHeight(80),
    ...bs.setMarginHorizontal(32),
    ...bs.setMarginVertical(28),
    ...bs.setBorderRadius(8),
  },
});

/*
 * Shows the buyers being served as tabs and lets the cashier switch, add, change or remove them.
 * The buyers and the state of the cart come from the store, and each action goes back there as a
 * dispatch or opens another page. Pressing an inactive tab switches to it, pressing the active one
 * changes its buyer. All these actions share one moment in a ref, before which further changes are
 * ignored.
 */
import { memo, useRef } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { DimPressArea } from '@/common/component/press/DimPressArea';
import { img } from '@/common/resources/images';
import { bs } from '@/common/style/bs';
import { color } from '@/common/style/color';
import { CashType } from '@/core/CashType';
import { PAY_STATUS } from '@/core/constants';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import { useAppDispatch, useAppSelector } from '@/core/store/hooks';
import { configManager } from '@/login/config/configManager';
import type { BaseBuyerModel } from '../cart/buyerModel';
import { isOrderEditingCart } from '../cart/cartIdentity';
import { ShopAction } from '../cart/ShopAction';
import { BuyerTab } from './BuyerTab';
import { addBuyerTab, isSameTab, MOST_TABS, switchBuyer } from './buyerTabs';
import { VoiceButton } from './VoiceButton';

export interface CashHomeBuyerBarProps {
  navigation: CallerProps['navigation'];
  onCloseClick: () => void;
}

/** After the tabs have moved a second tap of the same finger may land on something else. */
const SETTLE = 400;

/** The buyers that are served now, one tab each, between the way out and the way to order by voice. */
export const CashHomeBuyerBar = memo(function CashHomeBuyerBar({
  navigation,
  onCloseClick,
}: CashHomeBuyerBarProps) {
  const dispatch = useAppDispatch();
  const buyer = useAppSelector(({ cash }) => cash.buyer);
  const buyerList = useAppSelector(({ cash }) => cash.buyerList);
  const cashType = useAppSelector(({ shop }) => shop.cashType);
  // A cart that edits an order belongs to that order's buyer, so the bar then shows this one tab,
  // without number, bin or plus.
  const isLocked = useAppSelector(({ shop }) => isOrderEditingCart(shop));
  const isEmpty = useAppSelector(({ shop }) => shop.isEmpty);
  const payStatus = useAppSelector(({ shop }) => shop.payStatus);
  // In a return made from an order the buyer is fixed: the arrow is hidden and a press on the
  // active tab does nothing.
  const isReturnOfOrder = useAppSelector(
    ({ shop }) => shop.cashType === CashType.returnGood && Boolean(shop.returnOrderNo),
  );
  // A ref rather than state, as a new value must count for the very next tap and needs no render.
  const settledAt = useRef(0);

  const tabs = isLocked ? [buyer] : buyerList;
  const hasSeveralCarts = configManager.getEnableMultipleShoppingCart();
  const hasVoice = configManager.getEnableOrderByAsr() && cashType !== CashType.returnGood;

  /** Runs a change of the tabs, unless they have just moved under the finger. */
  const change = (run: () => void) => {
    // A change at 1000 ms sets the mark to 1400: a tap at 1399 is dropped, one at 1400 runs.
    // performance.now does not jump when the device's clock is set.
    if (performance.now() < settledAt.current) return;
    settledAt.current = performance.now() + SETTLE;
    run();
  };
  const changeBuyer = () => {
    if (isReturnOfOrder) return;
    // An order under change that has this pay status keeps its buyer; the cashier gets a message
    // instead of the page for choosing one.
    if (cashType === CashType.orderChange && payStatus === PAY_STATUS.ORDER_PAY_STATUS_REPAY) {
      Toast.show('订单存在付款记录，无法修改买家');
    } else {
      navigatorTool.setProps({ navigation }).push('AddBuyer', { tag: 'CashBuyer' });
    }
  };
  // The active tab opens the choice of a buyer, any other becomes active.
  const press = (tab: BaseBuyerModel) => {
    if (isSameTab(tab, buyer)) {
      change(changeBuyer);
      return;
    }
    // Switching sets the mark but does not wait for it, so quick switches between tabs all count.
    // The pressed tab becomes active, widens and gets a bin, and the mark keeps a second tap from
    // opening the buyer page or removing the buyer.
    settledAt.current = performance.now() + SETTLE;
    dispatch(switchBuyer(tab, tabs));
  };
  // Cleans the cart of the current buyer without naming a tab. That fits because only the active
  // tab has a bin.
  const remove = () => {
    const clean = () => dispatch(ShopAction.cleanCurrentBuyerShop());
    // An empty cart has nothing to lose and goes at once; otherwise the cleaning waits for the
    // confirmation.
    if (isEmpty) clean();
    else {
      Modal.showConfirmModal({
        message: '此买家购物车将清空，请确认是否删除',
        confirmTheme: 'danger',
        pressConfirm: clean,
      });
    }
  };

  // A tab's key is its timestamp where it has one, so it does not depend on the index. The plus
  // disappears once there are MOST_TABS tabs.
  return (
    <View style={styles.bar}>
      <DimPressArea
        accessibilityRole="button"
        accessibilityLabel="退出开单"
        clickInterval={1000}
        style={styles.close}
        onPress={onCloseClick}
      >
        <Image source={img.closeBlack} style={styles.closeIcon} />
      </DimPressArea>
      <View accessibilityRole="tablist" style={styles.tabs}>
        {tabs.map((tab) => (
          <BuyerTab
            key={tab.timestamp ?? tab.buyerIndex ?? 0}
            buyer={tab}
            isActive={isSameTab(tab, buyer)}
            isNumbered={hasSeveralCarts && !isLocked}
            count={tabs.length}
            hasVoice={hasVoice}
            hasArrow={!isReturnOfOrder}
            onPress={() => press(tab)}
            onRemove={() => change(remove)}
          />
        ))}
        {hasSeveralCarts && !isLocked && tabs.length < MOST_TABS && (
          <DimPressArea
            accessibilityRole="button"
            accessibilityLabel="新增买家"
            style={styles.add}
            onPress={() => change(() => dispatch(addBuyerTab(tabs)))}
          >
            <Image source={img.iconAdd666} style={styles.addIcon} />
          </DimPressArea>
        )}
      </View>
      {hasVoice && <VoiceButton navigation={navigation} />}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: { flex: 1, height: '100%', ...bs.rowStartC, ...bs.setPaddingRight(12) },
  close: { ...bs.setWidth(80), height: '100%', ...bs.rowCenterC },
  closeIcon: bs.setSquareImageStyle(44),
  tabs: { flex: 1, ...bs.rowStartC, gap: bs.setWidth(8).width },
  add: {
    ...bs.setSquareImageStyle(80),
    ...bs.setBorderWidth(2),
    ...bs.setBorderRadius(8),
    ...bs.rowCenterC,
    borderColor: color.border_gray,
  },
  addIcon: bs.setSquareImageStyle(44),
});

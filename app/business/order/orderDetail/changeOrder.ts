/*
 * Starts the change of an order or a credit slip, by a way that depends on the edition. In the
 * phone minimal edition a slip is put into the store before its form opens, and an order is taken
 * back only while the cart is empty. Elsewhere a slip travels to its form as route parameters, and
 * an order goes through reopenOrder, which opens the cart once the take-back reports that it is
 * ready.
 */
import dayjs from 'dayjs';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { fetchGoodsArrayFromContentMap } from '@/business/cashier/cart/contentMap';
import { ShopAction } from '@/business/cashier/cart/ShopAction';
import { CashAction } from '@/business/cashier/checkout/CashAction';
import { SWITCH_TAB, TABS } from '@/business/home/state';
import { CashType } from '@/core/CashType';
import { ORDER_TYPE, TimeHourFormat } from '@/core/constants';
import { navigatorTool } from '@/core/navigation/navigatorTool';
import { foundInBooks } from '@/core/once/openTries';
import type { AppThunk } from '@/core/store/types';
import { configManager } from '@/login/config/configManager';
import { MINI_ORDER_ACTION_TYPES } from '@/login/miniActionTypes';
import type { OrderDetailPageData } from './OrderDetailPageData';
import { type OrderPage, reopenOrder } from './OrderPage';

const showTip = (message: string) => Modal.showTip({ message });

/** Puts a credit slip into the form of the phone minimal edition. */
const fillMiniSlip =
  (slip: OrderDetailPageData): AppThunk =>
  (dispatch) => {
    const { orderNo, imgs, remark, createTime, originOrderSaleAmount, btModifyFlag } = slip;
    const now = Date.now();
    // The index keeps the timestamps apart although the clock is read once: with now at 1000,
    // three pictures get 1000, 1001 and 1002.
    const pictures = imgs.map((address, index) => ({
      timestamp: now + index,
      type: 'image' as const,
      path: address,
      uri: address,
    }));
    // The button entry stands after the pictures, and alone when there are none. A createTime of 0
    // means that the page gave no usable time, so creditTime becomes null and not a formatted date
    // of the epoch.
    dispatch({
      type: MINI_ORDER_ACTION_TYPES.CHANGE_WHITE_ORDER_UPDATE,
      data: {
        orderNo,
        createTime,
        remark,
        btModifyFlag,
        buyerInfo: { name: slip.buyerName, personId: slip.buyerUid },
        imgs: [...pictures, { type: 'button' }],
        creditTime: createTime ? dayjs(createTime).format(TimeHourFormat) : null,
        creditAmount: originOrderSaleAmount,
      },
    });
  };

/** The cart of the phone minimal edition can't be parked: what is in it has to be finished first. */
const changeMiniOrder =
  ({ orderNo }: OrderDetailPageData, page: OrderPage): AppThunk =>
  (dispatch, getState) => {
    const { navigation } = page;
    if (fetchGoodsArrayFromContentMap(getState().shop.contentMap).length === 0) {
      const open = () =>
        navigatorTool.setProps({ navigation }).push('MiniChangeOrder', { cashType: CashType.orderChange });
      // Passing a function makes reopenOrder call it in place of opening ShopCar, which it does
      // for a cash type.
      void reopenOrder(page, (onReady) => CashAction.changeBasicOrder(orderNo, onReady, showTip), open);
      return;
    }
    Modal.showConfirmModal({
      message: '购物车中存在货品',
      confirmTheme: 'danger',
      confirmTitle: '去处理',
      // The order isn't taken back here: the cashier ends on the home tab and has to start the
      // change again.
      pressConfirm: () => {
        // This edition has no page for a cart: what is left in one would be in the way for ever.
        dispatch({ type: MINI_ORDER_ACTION_TYPES.NORMAL_ORDER_CLEAN });
        dispatch(ShopAction.cleanShop());
        navigatorTool.close({ navigation });
        dispatch({ type: SWITCH_TAB, tab: TABS.HOME });
      },
    });
  };

function changeSlip(slip: OrderDetailPageData, { navigation }: OrderPage): void {
  const { buyerUid: buyerId, buyerName, createTime, remark, btModifyFlag, orderNo } = slip;
  // The form gets the text originOrderSaleAmount as its creditAmount, not the slip's own numeric
  // creditAmount.
  navigatorTool.setProps({ navigation }).push('CreditImportFormPage', {
    buyerId,
    buyerName,
    createTime,
    remark,
    btModifyFlag,
    orderNo,
    creditAmount: slip.originOrderSaleAmount,
    imageList: slip.imgs,
    back2Parent: true,
  });
}

/** 改单: an order goes back into the cart, a credit slip into its form. */
export function changeOrder(order: OrderDetailPageData, page: OrderPage): void {
  const { navigation, dispatch } = page;
  const isSlip = order.orderType === ORDER_TYPE.whiteOrder;
  if (isSlip) foundInBooks('credit slip', order.buyerUid);
  if (configManager.getIsShouJiJiJianBan()) {
    if (!isSlip) {
      dispatch(changeMiniOrder(order, page));
      return;
    }
    // The slip has to be in the store before the push, as the route carries nothing but isChange.
    dispatch(fillMiniSlip(order));
    navigatorTool.setProps({ navigation }).push('MiniChangeWhiteOrder', { isChange: true });
    return;
  }
  if (isSlip) {
    changeSlip(order, page);
    return;
  }
  const { orderNo, handId, signPicUrl } = order;
  const change = () => {
    const takeBack = (onReady: () => void) => CashAction.changeOrder(orderNo, handId, onReady, showTip);
    void reopenOrder(page, takeBack, CashType.orderChange);
  };
  // An empty signPicUrl means that no signature can be lost, so the change starts without a
  // question.
  if (!signPicUrl) change();
  else {
    Modal.showConfirmModal({
      message: '改单后将导致客户签字失效，是否继续？',
      confirmTheme: 'danger',
      confirmTitle: '确定改单',
      pressConfirm: change,
    });
  }
}

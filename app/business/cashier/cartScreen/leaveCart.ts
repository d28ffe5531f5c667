import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import type { AppThunk } from '@/core/store/types';
import { ShopAction } from '../cart/ShopAction';
import { CashAction } from '../checkout/CashAction';
import { cartModeOf } from './cartMode';
import { ShopCardPopType } from './ShopCardPopType';

/** Back to the counter, where the app has come from. */
function goToCounter(page: PlacedPage): void {
  if (navigatorTool.isBelow(page, 'CashHome')) navigatorTool.goBackToFirst(page);
  else navigatorTool.close(page);
}

/** The memo order was made anew, so that the page that shows the old one goes too. */
function leaveAfterMemo(page: PlacedPage): void {
  if (navigatorTool.isBelow(page, 'OrderDetailForCode'))
    navigatorTool.closeThrough(page, 'OrderDetailForCode');
  else goToCounter(page);
}

function leaveCancelledMemo(page: PlacedPage): void {
  if (navigatorTool.isBelow(page, 'OrderDetailForCode')) navigatorTool.goBackTo(page, ['OrderDetailForCode']);
  else goToCounter(page);
}

const confirm = (message: string, pressConfirm: () => void) =>
  Modal.showConfirmModal({ title: '提示', message, confirmTheme: 'danger', pressConfirm });

/** Asks first where the cart edits an order; a new sale stays parked. */
const goBack =
  (page: PlacedPage): AppThunk =>
  (dispatch, getState) => {
    switch (cartModeOf(getState().shop)) {
      case 'memoEdit':
        return confirm('确定要取消修改吗？', () => {
          void dispatch(CashAction.cancelMemo());
          dispatch(leaveCart(page, ShopCardPopType.cancelEditMemo));
        });
      case 'orderChange':
        return confirm('确定要取消修改吗？', () => {
          dispatch(ShopAction.cleanShop());
          navigatorTool.goBackTo(page, ['OrderDetail']);
        });
      case 'return':
        return confirm('确定要取消退货吗？', () => {
          dispatch(ShopAction.cleanShop());
          navigatorTool.goBackTo(page, ['OrderDetail', 'BuyerDetail']);
        });
      default:
        return navigatorTool.close(page);
    }
  };

/** Closes the cart screen and whatever else has to go with it. */
export const leaveCart =
  (page: PlacedPage, cause: ShopCardPopType): AppThunk =>
  (dispatch) => {
    switch (cause) {
      case ShopCardPopType.createMemo:
        return leaveAfterMemo(page);
      case ShopCardPopType.cancelEditMemo:
        return leaveCancelledMemo(page);
      case ShopCardPopType.addGoods:
        return navigatorTool.close(page);
      default:
        return dispatch(goBack(page));
    }
  };

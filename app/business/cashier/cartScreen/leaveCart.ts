import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { type CallerProps, navigatorTool } from '@/core/navigation/navigatorTool';
import type { RouteName } from '@/core/navigation/routes';
import type { AppThunk } from '@/core/store/types';
import { ShopAction } from '../cart/ShopAction';
import { CashAction } from '../checkout/CashAction';
import { cartModeOf } from './cartMode';
import { ShopCardPopType } from './ShopCardPopType';

const indexOf = (route: RouteName) => navigatorTool.pageRouteNameIndex(route);

/** Pages to take off so that the highest page of these routes is on top; one, when none of them is open. */
function countAbove(...routes: RouteName[]): number {
  const index = Math.max(...routes.map(indexOf));
  return index < 0 ? 1 : navigatorTool.currentNavPageCount() - index - 1;
}

/** Pages to take off so that the counter is on top, where the app has come from. */
const countToCounter = () => (indexOf('CashHome') < 0 ? 1 : navigatorTool.currentNavPageCount() - 1);

/** The memo order was made anew, so that the page that shows the old one goes too. */
function countAfterMemo(): number {
  const detail = indexOf('OrderDetailForCode');
  if (detail < 0) return countToCounter();
  navigatorTool.setPageNeedRefreshWithRouteName('OrderManage');
  return navigatorTool.currentNavPageCount() - detail;
}

const countAfterCancelledMemo = () =>
  indexOf('OrderDetailForCode') < 0 ? countToCounter() : countAbove('OrderDetailForCode');

const confirm = (message: string, pressConfirm: () => void) =>
  Modal.showConfirmModal({ title: '提示', message, confirmTheme: 'danger', pressConfirm });

/** Asks first where the cart edits an order; a new sale stays parked. */
const goBack =
  (page: CallerProps, pop: (count: number) => void): AppThunk =>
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
          pop(countAbove('OrderDetail'));
        });
      case 'return':
        return confirm('确定要取消退货吗？', () => {
          dispatch(ShopAction.cleanShop());
          pop(countAbove('OrderDetail', 'BuyerDetail'));
        });
      default:
        return pop(1);
    }
  };

/** Closes the cart screen and whatever else has to go with it. */
export const leaveCart =
  (page: CallerProps, cause: ShopCardPopType): AppThunk =>
  (dispatch) => {
    const pop = (count: number) => navigatorTool.setProps(page).pop(count);
    switch (cause) {
      case ShopCardPopType.createMemo:
        return pop(countAfterMemo());
      case ShopCardPopType.cancelEditMemo:
        return pop(countAfterCancelledMemo());
      case ShopCardPopType.addGoods:
        return pop(1);
      default:
        return dispatch(goBack(page, pop));
    }
  };

import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { ApiFailure } from '@/core/http/ApiResult';
import { RefusalCode } from '@/core/http/RefusalCode';
import { tellOfFailure } from '@/core/http/tellOfFailure';
import type { AppThunk } from '@/core/store/types';
import { askToGoOnWithout } from '../cart/pricing';
import { ShopAction } from '../cart/ShopAction';
import { openSale } from './openSale';
import { isPaidBefore } from './paidBefore';
import { endedElsewhere } from './tokens';

/** The cart at the counter is not what was sent any more: what was made of it can't be paid. */
export const explainLateChange =
  (cartId: number | undefined): AppThunk =>
  (dispatch) => {
    if (dispatch(openSale()).cartId === cartId) Toast.show('购物车有变动，请核对后重新提交');
  };

interface Submission {
  /** Whether the cart is still at the counter. */
  isOpen: () => boolean;
  /** Whether the cashier has gone on to another page. */
  hasGoneOn: () => boolean;
  submitAgain: () => void;
}

/** Tells why the backend did not take the cart. Goods that can't be sold may be left out and the rest sent again. */
export const explainRefusal =
  (reply: ApiFailure, { isOpen, hasGoneOn, submitAgain }: Submission): AppThunk =>
  (dispatch) => {
    if (reply.code === RefusalCode.ABNORMAL && isOpen()) {
      askToGoOnWithout(reply, hasGoneOn, (abnormal) => {
        // The dialog must not take lines out of a cart that has come to the counter meanwhile.
        if (isOpen()) dispatch(ShopAction.batchDeleteShopGoods(abnormal.map(String), submitAgain));
      });
    } else if (reply === endedElsewhere) {
      const pressConfirm = () => {
        if (isOpen()) dispatch(ShopAction.cleanShop());
      };
      Modal.showTip({ message: reply.msg, pressConfirm });
    } else if (isPaidBefore(reply)) {
      Modal.showTip({ message: reply.msg });
    } else if (reply.code !== RefusalCode.STOCK_SHORT) {
      // The cart screen lists what is short.
      tellOfFailure(reply);
    }
  };

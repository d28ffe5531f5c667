/*
 * Checks an order when it is confirmed, asks about what seems wrong, and books the change. The
 * returned function puts at most one question per press; choosing a buyer or correcting goods
 * leads away from booking, and the next press checks from the start. Booking runs inside `send`,
 * and when `bookOrderChange` reports back, the result is shown and the page closed.
 */
import { Keyboard } from 'react-native';
import { Emphasis, MessageText } from '@/base/common/components/VRNDialog/MessageArea';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import type { ShopGoodsModel } from '@/business/cashier/cart/state';
import { showToastOrPicShare } from '@/common/component/business/share/showToastOrPicShare';
import type { Send } from '@/common/component/loading.screen/useSending';
import { navigatorTool, type PlacedPage } from '@/core/navigation/navigatorTool';
import { num } from '@/core/num';
import { useAppDispatch } from '@/core/store/hooks';
import { ToastType } from '@/core/ToastType';
import { bookOrderChange } from './bookOrderChange';
import { type ChangedOrder, createOrderParams, getCreditAmount } from './ChangedOrder';
import { useCloseKeyboard } from './PaymentPanel';

/** The change takes up to three requests, one after another. */
const LONGEST_WAIT = 60_000;

/** The page on which an order is changed. */
export interface OrderPage extends PlacedPage {
  order: ChangedOrder;
  send: Send;
}

interface Submission extends OrderPage {
  goSelectBuyer: () => void;
  /** Shows a line of goods that may be wrong. */
  showLine: (line: ShopGoodsModel) => void;
  /** Opens it. */
  correctLine: (line: ShopGoodsModel) => void;
}

/**
 * Cancelling this question changes nothing, and the order stays unsent.
 */
const askForBuyer = (message: string, pressConfirm: () => void) =>
  Modal.showConfirmModal({ message, confirmTitle: '选择买家', pressConfirm });

/** What 确定修改 does: it asks about whatever seems wrong, and books the change. */
export function useOrderSubmission(submission: Submission): () => void {
  const { order, send, goSelectBuyer, showLine, correctLine } = submission;
  const dispatch = useAppDispatch();
  const closeKeyboard = useCloseKeyboard();
  const { buyerInfo, lines, orderSaleAmount, payAmount } = order;

  const submit = () =>
    void send(() => {
      // Credit and order come from the same render, so what is announced later matches what was
      // sent.
      const credit = getCreditAmount(order);
      return bookOrderChange(createOrderParams(order), (orderNo, isAsSent) => {
        // If an earlier try was booked instead, these figures may not be those in the books, so
        // they are not announced.
        if (isAsSent) {
          showToastOrPicShare(credit > 0 ? ToastType.credit : ToastType.cash, {
            // Nothing may have been typed, or a point after the last figure.
            amount: credit > 0 ? credit : Number(payAmount),
            orderSaleAmount,
            orderNo: orderNo ?? undefined,
            buyerName: buyerInfo.name,
            dispatch,
          });
        }
        // Closes in both cases, as the order has been changed either way. Leaving the page then
        // empties the cart.
        navigatorTool.close(submission);
      });
    }, LONGEST_WAIT);

  const askAboutFreeGoods = (free: readonly ShopGoodsModel[]) => {
    // The question names the free goods together, but the list scrolls to the first of them, and
    // that one is opened for correction.
    showLine(free[0]);
    Modal.showConfirmModal({
      message: (
        <MessageText>
          <Emphasis>{free.map(({ productName }) => productName).join('、')}</Emphasis>
          {' 货款为0，请点击货品检查售卖方式是否正确'}
        </MessageText>
      ),
      cancelTitle: '仍要下单',
      pressCancel: submit,
      confirmTitle: '去检查',
      pressConfirm: () => correctLine(free[0]),
    });
  };

  // The order of the checks matters. No buyer at all comes first; a temporary buyer, id 0, is
  // stopped when 8 stays owed but passes when nothing does. Free goods come last, since the way
  // past that question submits at once without any further check.
  return () => {
    Keyboard.dismiss();
    closeKeyboard();
    const free = lines.filter(({ goodsAmount }) => num.isEqual(goodsAmount, 0));
    // Compared with undefined and not by truthiness, because 0 is a valid choice.
    if (buyerInfo.personId === undefined) askForBuyer('买家不能为空，请选择买家', goSelectBuyer);
    else if (buyerInfo.personId === 0 && getCreditAmount(order) > 0)
      askForBuyer('临时客户无法赊账，请选择买家', goSelectBuyer);
    else if (free.length > 0) askAboutFreeGoods(free);
    else submit();
  };
}

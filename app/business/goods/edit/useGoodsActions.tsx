/*
 * Offers the form's actions that change the status of goods or remove them. Deleting and disabling
 * ask first, while enabling starts at once; the requests all run inside `send`. What follows a
 * success is left to the callbacks, so this hook keeps no state of its own.
 */
import { Keyboard } from 'react-native';
import { Emphasis, MessageText } from '@/base/common/components/VRNDialog/MessageArea';
import { Modal } from '@/base/common/components/VRNDialog/Modal';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { Id } from '@/core/api/types';
import { isWithoutAnswer } from '@/core/http/isAnswer';
import { useAppDispatch } from '@/core/store/hooks';
import { deleteGoods, startUseGoods, stopUseGoods } from './goodsEditModel';
import type { GoodsForm } from './goodsForm';
import { isInCart } from './isInCart';

interface GoodsActionsOptions {
  /** The goods as the catalogue has them. */
  id: Id | undefined;
  form: GoodsForm | undefined;
  send: Send;
  close: () => void;
  reload: () => Promise<void>;
  onStopped: () => void;
  onStarted: () => Promise<void>;
}

const ask = (question: string, name: string, rest: string, pressConfirm: () => void) =>
  Modal.showConfirmModal({
    message: (
      <MessageText>
        {question} <Emphasis>{name}</Emphasis> {rest}
      </MessageText>
    ),
    confirmTheme: 'danger',
    pressConfirm,
  });

/** Deletes, disables and enables goods. These count at once, whatever else is changed on the form. */
export function useGoodsActions({
  id,
  form,
  send,
  close,
  reload,
  onStopped,
  onStarted,
}: GoodsActionsOptions) {
  const dispatch = useAppDispatch();
  // Stands after the hook call above, so that the same hooks run on each render, whether or not
  // the goods have loaded.
  if (id === undefined || !form) return undefined;
  const { productName, existLevel, levels } = form;

  const remove = async () => {
    const { success, res } = await deleteGoods(id, existLevel);
    if (success) {
      Toast.show('删除成功');
      // A refusal means that the catalogue may differ from the form, so the goods are loaded
      // again. Without any answer nothing new is known, and the form stays as it is.
      close();
    } else if (!isWithoutAnswer(res)) await reload();
  };

  const stop = async () => {
    // Set inside `send` and read after it, so the message and `onStopped` come only once the
    // sending is over.
    let isStopped = false;
    await send(async () => {
      isStopped = (await stopUseGoods(id, existLevel)).success;
    });
    if (!isStopped) return;
    Toast.show('停用成功');
    onStopped();
  };
  const stopUnlessInCart = () => {
    // The cart is read when the user confirms, not when the question opens. The id of the goods
    // joins those of the levels: with id 7 and levels 8 and 9, a line naming any of the three
    // prevents disabling.
    if (dispatch(isInCart([...levels, { productId: Number(id) }]))) {
      Toast.show(`停用失败：购物车中存在【${productName}】`);
    } else void stop();
  };

  return {
    askToDelete: () => {
      Keyboard.dismiss();
      ask('确定删除', productName, '吗？', () => void send(remove));
    },
    askToStop: () => {
      Keyboard.dismiss();
      ask('确定要停用', productName, '吗?停用后货品无法售卖', stopUnlessInCart);
    },
    start: () =>
      void send(async () => {
        const { success } = await startUseGoods(id, existLevel);
        if (!success) return;
        Toast.show('启用成功');
        // Awaited within `send`, so the sending lasts until the form has dealt with the new
        // status.
        await onStarted();
      }),
  };
}

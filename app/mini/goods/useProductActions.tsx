/*
 * Turns stored goods into an object of actions that each send one request through the caller's
 * send. A request without success ends there without a toast; after a success a toast comes first,
 * then the page closes or, for enabling, the goods are loaded again. Removing and stopping are
 * confirmed beforehand, starting is not.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { deleteGoods, startUseGoods, stopUseGoods } from '@/business/goods/edit/goodsEditModel';
import { isInCart } from '@/business/goods/edit/isInCart';
import type { Send } from '@/common/component/loading.screen/useSending';
import type { Id } from '@/core/api/types';
import { useAppDispatch } from '@/core/store/hooks';
import { askToConfirm } from '../askToConfirm';

interface ProductActionsOptions {
  stored: { id: Id; load: () => Promise<void> } | undefined;
  /** As the catalogue has it, whatever is being typed. */
  productName: string;
  send: Send;
  close: () => void;
}

/** Deletes, disables and enables goods; nothing of it for new ones. */
export function useProductActions(options: ProductActionsOptions) {
  const { stored, productName: name, send, close } = options;
  // Called before the early return, so that the hooks run in the same order with and without
  // stored goods.
  const dispatch = useAppDispatch();
  if (!stored) return undefined;
  const { id, load } = stored;

  const run = (request: () => ReturnType<typeof deleteGoods>, text: string, then: () => unknown) =>
    void send(async () => {
      const { success } = await request();
      if (!success) return;
      Toast.show(text);
      await then();
    });
  const stop = () => {
    // Looked up once the stop is confirmed, not when it is offered; goods in the cart get a toast
    // and no request.
    if (dispatch(isInCart([{ productId: Number(id) }]))) {
      Toast.show(`停用失败：购物车中存在【${name}】`);
    } else run(() => stopUseGoods(id, false), '停用成功', close);
  };

  return {
    remove: () =>
      askToConfirm({
        title: '删除',
        name,
        pressConfirm: () => run(() => deleteGoods(id, false), '删除成功', close),
      }),
    stop: () => askToConfirm({ title: '停用', name, more: '\n停用后货品无法售卖', pressConfirm: stop }),
    start: () => run(() => startUseGoods(id, false), '启用成功', load),
  };
}

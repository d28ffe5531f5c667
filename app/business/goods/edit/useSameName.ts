import { useRef, useState } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { Send } from '@/common/component/loading.screen/useSending';
import { quietly } from '@/core/http/tellOfFailure';
import { checkPermission } from '@/login/permissions/checkPermission';
import { Permission } from '@/login/permissions/permissionKeys';
import type { ProductVO } from '../models';
import { requestStorageGoodsListData } from '../requests';
import { startUseGoods } from './goodsEditModel';

interface SameNameOptions {
  isAsked: boolean;
  send: Send;
  /** Gets the goods that are meant. */
  handOver: (goods: ProductVO) => void;
}

/** For the picker of goods: whether the stall has goods of the new name, one of which may be meant. */
export function useSameName({ isAsked, send, handOver }: SameNameOptions) {
  const [goods, setGoods] = useState<readonly ProductVO[]>([]);
  /** Nobody could tell. */
  const [isUnknown, setUnknown] = useState(false);
  const asked = useRef('');

  /** Goods of another name than the one in the field don't count any more. */
  const forget = () => {
    asked.current = '';
    setGoods([]);
    setUnknown(false);
  };
  const find = async (name: string, saleType: number) => {
    if (!isAsked) return;
    // A tap on one of them takes the focus from the field, too: they have to stay for it.
    if (name !== asked.current) forget();
    if (!name.trim()) return;
    asked.current = name;
    const reply = await quietly(() => requestStorageGoodsListData({ productNameEqual: name, saleType }));
    if (asked.current !== name) return;
    setGoods(reply.code === 200 ? reply.data : []);
    setUnknown(reply.code !== 200);
  };

  const choose = (one: ProductVO) => {
    const { headId = 0, productId = 0, productStatus } = one;
    if (productStatus !== 0) {
      handOver(one);
      return;
    }
    if (!checkPermission(Permission.PERMISSION_GOODS_ENABLE)) {
      Toast.show('暂无权限');
      return;
    }
    void send(async () => {
      const { success } = await startUseGoods(headId || productId, headId > 0);
      if (success) handOver(one);
    });
  };

  return { goods, isUnknown, find, forget, choose };
}

import { Toast } from '@/base/common/components/VRNToast/Toast';
import { apiService } from '@/core/api/apiService';
import type { SupplierAccount } from '@/core/api/supplierApi';
import type { ApiResult } from '@/core/http/ApiResult';
import type { AppThunk } from '@/core/store/types';
import { createSupplier } from './createSupplier';

type Action = AppThunk<Promise<void>>;

/** `reload` shows who is there by now: without an answer he may have gone, and a refusal may come of what others did. */
export const deleteSupplierItemById =
  (personId: number, reload: () => void): Action =>
  async () => {
    await apiService.deleteSupplierItem(personId);
    reload();
  };

/** Adds somebody; hands over the person's id. */
export const addSupplier =
  (
    name: string,
    phone: string,
    address: string,
    remark: string,
    saleType: number,
    onAdded: (personId: number) => void,
    showSupplier: boolean,
    transferGoods: boolean,
  ): Action =>
  async () => {
    const reply = await createSupplier(name, phone, address, remark, saleType, showSupplier, transferGoods);
    if (reply.code !== 200) {
      return;
    }
    Toast.show('已添加');
    onAdded(Number(reply.data));
  };

export const updateSupplierInfo =
  (account: SupplierAccount, onDone: () => void): AppThunk<Promise<ApiResult<unknown>>> =>
  async () => {
    const reply = await apiService.fetchUpdateSupplierInfo(account);
    if (reply.code === 200) {
      Toast.show('已修改');
      onDone();
    }
    return reply;
  };

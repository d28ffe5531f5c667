/*
 * Creates the supplier first and, only when the reply code is 200, shows the success toast and
 * passes the new id on as a number; with another code onAdded isn't called.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import type { AppThunk } from '@/core/store/types';
import { createSupplier } from './actions/createSupplier';

/** Makes a contact a supplier; hands over the person's id. */
export const choiceContactSupplier =
  (
    name: string,
    phone: string,
    saleMethod: number,
    onAdded: (personId: number) => void,
  ): AppThunk<Promise<void>> =>
  async () => {
    const reply = await createSupplier(name, phone, '', '', saleMethod);
    if (reply.code !== 200) {
      return;
    }
    Toast.show('添加成功');
    onAdded(Number(reply.data));
  };

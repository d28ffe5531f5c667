import { Toast } from '@/base/common/components/VRNToast/Toast';
import { changeShipperName } from '@/business/stock/stockIn/changeShipperName';
import { apiService } from '@/core/api/apiService';
import type { SupplierAccount } from '@/core/api/supplierApi';
import type { AppThunk } from '@/core/store/types';
import type { SupplierFormParams } from '../form/SupplierFormParams';
import { SUPPLIER_LIST_PAGE } from '../state';

type Action = AppThunk<Promise<void>>;

export const deleteSupplierItemById =
  (personId: number, onDone: () => void): Action =>
  async () => {
    const reply = await apiService.deleteSupplierItem(personId);
    if (reply.code === 200) onDone();
  };

/** Adds somebody for the page that the form was opened for; with a batch among them he becomes its supplier at once. */
export const addSupplier =
  (
    name: string,
    phone: string,
    address: string,
    remark: string,
    saleType: number,
    onAdded: (personId?: number) => void,
    routeParams: SupplierFormParams,
    showSupplier: boolean,
    transferGoods: boolean,
  ): Action =>
  async (dispatch) => {
    const reply = await apiService.fetchAddSupplier(
      name,
      phone,
      address,
      remark,
      saleType,
      showSupplier,
      transferGoods,
    );
    if (reply.code !== 200) {
      return;
    }
    Toast.show('已添加');
    dispatch({ type: SUPPLIER_LIST_PAGE.SET_REFRESH_SUPPLIER_LIST });
    if (routeParams.tag !== 'NewBatchAddSupplier') {
      onAdded();
      return;
    }
    const personId = Number(reply.data);
    const { isSaleBatch, addFromGoodPutStock } = routeParams;
    if (isSaleBatch && !addFromGoodPutStock) void dispatch(changeShipperName(name, personId, saleType));
    onAdded(personId);
  };

export const updateSupplierInfo =
  (account: SupplierAccount, onDone: () => void): Action =>
  async (dispatch) => {
    const reply = await apiService.fetchUpdateSupplierInfo(account);
    if (reply.code !== 200) {
      return;
    }
    Toast.show('已修改');
    dispatch({ type: SUPPLIER_LIST_PAGE.SET_REFRESH_SUPPLIER_LIST });
    onDone();
  };

import { STALL_SALE_METHOD } from '../enums';
import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { Id, Maybe } from './types';

/** A supplier, as his form changes him. */
export interface SupplierAccount {
  supplierPersonId: Id;
  supplierName?: Maybe<string>;
  phone?: Maybe<string>;
  address?: Maybe<string>;
  remark?: Maybe<string>;
  showSupplier?: Maybe<boolean>;
  saleType?: Maybe<Id>;
  /** Only of those whom the stall buys from. */
  transferGoods?: Maybe<boolean>;
}

/** A supplier as their list has them. Further fields come along unchanged. */
export interface SupplierModel {
  personId: number;
  name?: Maybe<string>;
  phone?: Maybe<string>;
  /** false: disabled. */
  enable?: Maybe<boolean>;
  noPaidAmount?: Operand;
  /** 1 on consignment, 2 the stall buys from them. */
  saleType: number;
}

export interface SupplierChoice {
  /** The supplier's person id. */
  id: number;
  name: string;
}

export const supplierApi = {
  getSupplierListDropDown: (query: { saleType?: number; enable?: boolean }) =>
    httpRequest.sassParamGet<SupplierChoice[]>('supplier/dropDown/list', query),
  fetchSupplierList: (query: { saleType?: number } = {}) =>
    httpRequest.sassParamGet<{ supplierList: Pick<SupplierModel, 'name' | 'phone'>[] }>(
      'supplier/v623/list',
      query,
    ),
  fetchSupplierListV630: (query: { saleType?: number }) =>
    httpRequest.sassParamGet<{ supplierList: SupplierModel[]; noPaidAmount: number }>(
      'supplier/indexList',
      query,
    ),
  /** Answers the new supplier's person id. Only own stock can be handed over to the supplier's own stall. */
  fetchAddSupplier: (
    supplierName: string,
    phone: string,
    address: string,
    remark: string,
    saleType: Id,
    showSupplier = false,
    transferGoods = false,
  ) =>
    httpRequest.sassPost<number>('supplier/add', {
      supplierName,
      phone,
      address,
      remark,
      saleType,
      showSupplier,
      ...(Number(saleType) === STALL_SALE_METHOD.self_support ? { transferGoods } : undefined),
    }),
  fetchUpdateSupplierInfo: (body: SupplierAccount) => httpRequest.sassPut<unknown>('supplier/update', body),
  deleteSupplierItem: (id: Id) => httpRequest.sassDelete<unknown>(`supplier/delete/${id}`),
  getSupplierInfoById: (id: Id) => httpRequest.sassGet<Maybe<SupplierAccount>>(`supplier/account/view/${id}`),
};

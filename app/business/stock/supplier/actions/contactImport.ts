/*
 * Turns phone contacts into entries for the supplier import and tells which of them are suppliers
 * already. `getSupplierList` first stores the contacts, then the names and phones of the fetched
 * suppliers; `isSupplier` looks an entry up in those, and `addSupper` extends them. The dispatches
 * share one action type but carry different fields, so they rely on its reducer to keep the fields
 * that are left out.
 */
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { getJoinedName } from '@/common/component/business/contacts/contactEntries';
import { apiService } from '@/core/api/apiService';
import type { Maybe } from '@/core/api/types';
import { STALL_SALE_METHOD } from '@/core/enums';
import type { ApiResult } from '@/core/http/ApiResult';
import math from '@/core/math';
import { getStallSaleMethod } from '@/core/saleType';
import type { AppThunk } from '@/core/store/types';
import type { PhoneContact } from '@/platform/contacts/types';
import { SUPPLIER_LIST_PAGE, type SupplierContactEntry } from '../state';
import { createSupplier } from './createSupplier';

/** Unlike a buyer's, a supplier's number keeps the country's prefix. */
const createEntry = (contact: PhoneContact): SupplierContactEntry => ({
  name: contact.displayName || getJoinedName(contact),
  phone: (contact.phoneNumbers?.[0]?.number ?? '').replace(/\D/g, ''),
});

/** Sections by letter are exact once `loadPinyin` is done. */
export const getResultFromOriginalContacts =
  (contacts: readonly PhoneContact[]): AppThunk =>
  (dispatch) => {
    const supplierContactData = contacts.map(createEntry);
    const supplierContactList = math.transformDataToArray(supplierContactData, 'name');
    dispatch({
      type: SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST,
      data: { supplierContactData, supplierContactList },
    });
  };

/**
 * Dropping blank texts matters for `isSupplier`: a contact without a number has the phone '',
 * which would otherwise match any supplier without one.
 */
const distinct = (texts: readonly Maybe<string>[]): string[] => [
  ...new Set(texts.filter((text): text is string => Boolean(text?.trim()))),
];

/** Renews the import's contacts, then the names and phones that are suppliers already. */
export const getSupplierList =
  (contacts: readonly PhoneContact[]): AppThunk<Promise<ApiResult<unknown>>> =>
  async (dispatch) => {
    dispatch(getResultFromOriginalContacts(contacts));
    const saleType = getStallSaleMethod();
    // A mixed stall names no sale type, so its request isn't narrowed to one kind.
    const reply = await apiService.fetchSupplierList(
      saleType === STALL_SALE_METHOD.mixed ? {} : { saleType },
    );
    // After a failure the contacts are already renewed, but no names or phones are dispatched; the
    // caller gets the reply to deal with.
    if (reply.code !== 200) return reply;
    const suppliers = reply.data?.supplierList ?? [];
    const data = {
      supplierNameList: distinct(suppliers.map(({ name }) => name)),
      supplierPhoneList: distinct(suppliers.map(({ phone }) => phone)),
    };
    dispatch({ type: SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST, data });
    return reply;
  };

export const isSupplier =
  ({ name, phone }: SupplierContactEntry): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const { supplierNameList, supplierPhoneList } = getState().supplierManage.supplierListPage;
    // Either match is enough: a contact with a new number still counts if a supplier has the same
    // name.
    return supplierNameList.includes(name) || supplierPhoneList.includes(phone);
  };

/** Makes a contact a supplier. He counts as one at once: the next tap may come before the list does. */
export const addSupper =
  (
    name: string,
    phone: string,
    saleType: number,
    contacts: readonly PhoneContact[],
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // The two empty texts are the address and the remark, which a contact doesn't bring.
    const reply = await createSupplier(name, phone, '', '', saleType);
    if (reply.code !== 200) return;
    Toast.show('已添加');
    // Read after the wait, so that suppliers added by other taps in the meantime aren't
    // overwritten.
    const { supplierNameList, supplierPhoneList } = getState().supplierManage.supplierListPage;
    const data = {
      supplierNameList: distinct([...supplierNameList, name]),
      supplierPhoneList: distinct([...supplierPhoneList, phone]),
    };
    dispatch({ type: SUPPLIER_LIST_PAGE.GET_SUPPLIER_LIST, data });
    // Not awaited: the caller goes on while the list loads, and its names and phones then replace
    // the ones put together here.
    void dispatch(getSupplierList(contacts));
  };

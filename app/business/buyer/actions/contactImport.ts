import { createContactEntry } from '@/common/component/business/contacts/contactEntries';
import { apiService } from '@/core/api/apiService';
import type { Maybe } from '@/core/api/types';
import type { ApiResult } from '@/core/http/ApiResult';
import math from '@/core/math';
import type { AppThunk } from '@/core/store/types';
import type { PhoneContact } from '@/platform/contacts/types';
import { BUYER_ACTION_TYPES, type BuyerContactEntry } from '../state';
import { createBuyer } from './createBuyer';
import { enableBuyer } from './enableBuyer';

/** Sections by letter are exact once `loadPinyin` is done. */
export const getResultFromOriginalContacts =
  (contacts: readonly PhoneContact[]): AppThunk =>
  (dispatch) => {
    const buyerContactData = contacts.map(createContactEntry);
    const buyerContactList = math.transformDataToArray(buyerContactData, 'name');
    dispatch({ type: BUYER_ACTION_TYPES.BUYER_GET_LIST, data: { buyerContactData, buyerContactList } });
  };

const distinct = (texts: readonly Maybe<string>[]): string[] => [
  ...new Set(texts.filter((text): text is string => Boolean(text))),
];

/** Renews the import's contacts, then the names and phones that are buyers already. */
export const getBuyerData =
  (contacts: readonly PhoneContact[]): AppThunk<Promise<ApiResult<unknown>>> =>
  async (dispatch) => {
    dispatch(getResultFromOriginalContacts(contacts));
    const reply = await apiService.fetchBuyerLst();
    if (reply.code !== 200) return reply;
    const buyers = reply.data?.pageList ?? [];
    const data = {
      buyerNameList: distinct(buyers.map(({ buyerName }) => buyerName)),
      buyerPhoneList: distinct(buyers.map(({ buyerPhone }) => buyerPhone)),
    };
    dispatch({ type: BUYER_ACTION_TYPES.BUYER_GET_LIST, data });
    return reply;
  };

export const isBuyer =
  ({ name, phone }: BuyerContactEntry): AppThunk<boolean> =>
  (_dispatch, getState) => {
    const { buyerNameList, buyerPhoneList } = getState().buyerList;
    return buyerNameList.includes(name) || buyerPhoneList.includes(phone);
  };

/** The stall has the contact as a buyer now. It shows at once: a large stall's list takes seconds to come. */
const takeIn =
  (name: string, phone: string, contacts: readonly PhoneContact[]): AppThunk =>
  (dispatch, getState) => {
    const { buyerNameList, buyerPhoneList } = getState().buyerList;
    const data = {
      buyerNameList: distinct([...buyerNameList, name]),
      buyerPhoneList: distinct([...buyerPhoneList, phone]),
    };
    dispatch({ type: BUYER_ACTION_TYPES.BUYER_GET_LIST, data });
    void dispatch(getBuyerData(contacts));
  };

/** Makes a contact a buyer. A disabled buyer of this name or phone has to be enabled first: the user is asked. */
export const importCreateBuyer =
  (
    name: string,
    phone: string,
    contacts: readonly PhoneContact[],
    isOnShow: () => boolean,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const reply = await createBuyer({ buyerName: name, name, phone });
    if (reply.code !== 200) return;
    const finish = () => dispatch(takeIn(name, phone, contacts));
    if (reply.data?.enable === false) enableBuyer(reply.data, false, isOnShow, finish);
    else finish();
  };

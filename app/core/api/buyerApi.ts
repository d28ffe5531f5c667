import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { CreditBasketItem } from './orderApi';
import type { Flag, OrderListItem } from './orderLists';
import { type Id, type Maybe, type Page, period } from './types';

export interface CreatedBuyer {
  personId: Id;
  name?: Maybe<string>;
  /** false: the answer is a disabled buyer of the same identity. */
  enable: boolean;
}

export interface CashierBuyer {
  /** 2: created now; anything else: the backend knew this buyer already. */
  type?: Maybe<Id>;
  buyerUid: Id;
  buyerName?: Maybe<string>;
}

/** A buyer as the list of the phone minimal edition has him, with or without debt. */
export interface FreeStallBuyer {
  buyerUid: Id;
  buyerName?: Maybe<string>;
  buyerPhone?: Maybe<string>;
  /** The first letters of the name's pinyin. */
  allFirstSpell?: Maybe<string>;
  /** What he owes. */
  creditAmount?: Operand;
  /** The buyers who were merged into this one. */
  mergeCustomList?: Maybe<Pick<FreeStallBuyer, 'buyerName' | 'allFirstSpell'>[]>;
}

/** A buyer as the pickers list them. */
export interface ListedBuyer {
  personId: Id;
  name?: Maybe<string>;
  phone?: Maybe<string>;
  categoryId?: Maybe<Id>;
  /** People who buy for this buyer. */
  alias?: Maybe<Pick<ListedBuyer, 'personId' | 'name' | 'phone'>[]>;
}

/** A buyer as the management list shows it. */
export interface ManagedBuyer {
  buyerId: Id;
  buyerName?: Maybe<string>;
  buyerPhone?: Maybe<string>;
  /** Only false means disabled. */
  enable?: Maybe<boolean>;
  /** Uses the buyers' mini program. */
  bindProgram?: Maybe<boolean>;
  creditAmount?: Operand;
  prestoreAmount?: Operand;
  lastPurchaseTime?: Maybe<Id>;
  /** 0 for none. */
  categoryId?: Maybe<Id>;
  /** The first letters of the name's pinyin. */
  allFirstSpell?: Maybe<string>;
  /** The buyer's sub-buyers. */
  nicknameVOList?: Maybe<{ name?: Maybe<string>; allFirstSpell?: Maybe<string> }[]>;
}

export interface BuyerAccount {
  /** What the buyer owes. */
  creditAmount?: Operand;
  prestoreAmount?: Operand;
  /** The most that the buyer may owe; 0 for no limit. */
  creditAlarm?: Operand;
  firstCreditTime?: Maybe<Id>;
}

/** Everything about a buyer that pages and forms show. */
export interface BuyerRecord {
  buyerId: Id;
  buyerName?: Maybe<string>;
  /** Whose buyer this one is; only of sub-buyers. */
  mainBuyerName?: Maybe<string>;
  phone?: Maybe<string>;
  plateNumberList?: Maybe<string[]>;
  purchaseCount?: Maybe<Id>;
  /** Uses the buyers' mini program. */
  bindProgram?: Maybe<boolean>;
  shareBillPermission?: Maybe<boolean>;
  creditAlarm?: Operand;
  creditRemindTime?: Operand;
  creditAmount?: Operand;
  /** Only false means disabled. */
  status?: Maybe<boolean>;
  categoryId?: Maybe<Id>;
  categoryName?: Maybe<string>;
}

/** One that is linked to a main buyer, or could be. */
export interface LinkedBuyer {
  personID: Id;
  buyerName?: Maybe<string>;
}

/** An order of one buyer. It comes without the code of its stamp. */
export interface PurchasedOrder extends OrderListItem {
  /** Only no means void. */
  enable?: Flag;
  orderStatus?: Maybe<Id>;
  payStatus?: Maybe<Id>;
  /** Whether the buyer has signed for what he owes. */
  signFlag?: Flag;
}

export interface PurchaseQuery {
  buyerUid: Id;
  pageNo: number;
  pageSize: number;
  startTime?: number | null;
  endTime?: number | null;
}

export const buyerApi = {
  fetchBuyerLst: (nameOrPhone?: string) =>
    httpRequest.sassPostWithoutChange<Maybe<Page<ManagedBuyer>>>(
      'customer/list',
      nameOrPhone ? { buyerNameOrPhone: nameOrPhone } : {},
    ),
  fetchBuyerListWithAlias: (searchName?: string) =>
    httpRequest.sassParamGet<Maybe<Page<ListedBuyer>>>(
      'customer/cashier/list',
      searchName ? { searchName } : {},
    ),
  fetchFreeBuyerList: (nameOrPhone?: string) =>
    httpRequest.sassParamGet<Maybe<{ freeStallCustomerItemVOList?: Maybe<FreeStallBuyer[]> }>>(
      'customer/free/stall/list',
      nameOrPhone ? { buyerNameOrPhone: nameOrPhone } : {},
    ),
  getAllCustomerName: () =>
    httpRequest.sassParamGet<Maybe<Maybe<string>[]>>('customer/getAllCustomerName', {}),
  fetchBuyerDetail: (buyerId: Id) => httpRequest.sassGet<Maybe<BuyerRecord>>(`customer/view/${buyerId}`),
  fetchBuyerInfo: (id: Id) => httpRequest.get<Maybe<BuyerRecord>>(`vrnUser/custom/getBuyerInfo/${id}`),
  fetchBuyerCreditAmount: (buyerId: Id) =>
    httpRequest.getWithHideError<Maybe<BuyerAccount>>(`vrnUser/custom/buyer/purchase/${buyerId}`),
  /** The baskets that the buyer owes, one entry a kind; for buyer 0 the kinds of the stall. */
  requestBuyerCreditBasketInfo: (buyerUid: Id) =>
    httpRequest.paramGet<Maybe<Page<CreditBasketItem>>>('vrnUser/custom/v401/creditBasketInfo', { buyerUid }),
  addBuyer: (body: object) => httpRequest.sassPost<Maybe<CreatedBuyer>>('customer/add', body),
  addCashierBuyer: (body: object) => httpRequest.sassPost<Maybe<CashierBuyer>>('customer/cashier/add', body),
  updateBuyerNew: (body: object) => httpRequest.sassPut<unknown>('customer/update', body),
  /** `status` true enables the buyer, false disables it. */
  forbiddenBuyer: (buyerUid: Id, status: boolean) =>
    httpRequest.sassPut<unknown>('customer/enable', { buyerUid, status }),
  deleteBuyer: (buyerId: Id) => httpRequest.deleteRequest<unknown>(`vrnUser/custom/buyers/${buyerId}`),
  /** Finds or creates the buyer of a phone contact; answers the buyer's id. */
  choiceContactBuyer: (name: string, phone: string) =>
    httpRequest.post<number>('vrnUser/custom/buyer/choice', { name, phone }),
  contactsImportBuyer: (buyerList: object[]) =>
    httpRequest.post<unknown>('vrnUser/custom/buyers/import', { buyerList }),
  relevancyBuyerList: ({
    buyerUid = '',
    containsMasterFlag = false,
  }: {
    buyerUid?: Id;
    containsMasterFlag?: boolean;
  }) =>
    httpRequest.sassParamGet<Maybe<Page<LinkedBuyer>>>(
      'customer/merger/list',
      { buyerUid, containsMasterFlag },
      true,
    ),
  unRelevancyBuyerList: (name: string | undefined, pageNo: number, pageSize: number) =>
    httpRequest.paramGet<Maybe<Page<LinkedBuyer>>>(
      `buyerMerge/unMergerList/${pageNo}/${pageSize}`,
      name ? { name } : {},
    ),
  mergeBuyer: (masterPersonID: Id, personIdList: Id[]) =>
    httpRequest.sassPost<unknown>('customer/merge', { masterPersonID, personIdList }),
  deleteMergeBuyer: (masterPersonID: Id, personID: Id) =>
    httpRequest.post<unknown>('buyerMerge/remove', { masterPersonID, personID }),
  fetchAllPurchaseList: ({ buyerUid, pageNo, pageSize, startTime, endTime }: PurchaseQuery) =>
    httpRequest.sassParamGet<Maybe<PurchasedOrder[]>>(
      'customer/v730/order/list',
      { ...period(startTime, endTime), buyerUid, pageNo, pageSize },
      false,
      true,
    ),
  fetchAllPurchaseTotal: (buyerUid: Id, startTime?: number | null, endTime?: number | null) =>
    httpRequest.sassParamGet<Maybe<{ saleAmount?: Operand }>>(
      `customer/order/stat/${buyerUid}`,
      period(startTime, endTime),
    ),
};

import type { StallInfo } from '../context/appContext';
import { httpRequest } from '../http/httpRequest';
import type { Operand } from '../num';
import type { Id, Maybe } from './types';

export interface LoginBody {
  phone: string;
  code: string;
  loginMode: number;
  selectStallId?: Id;
  mac: string;
  address: string;
  deviceId: string;
}

export interface StallLookupBody {
  phone: string;
  code: string;
  loginMode: number;
  smsType: string;
  systemType: number;
  mac: string;
}

export interface StallChoice {
  stallId: Id;
  stallName: string;
}

/** The selected stall as a login answers it. */
export interface LoginStall {
  id?: Maybe<Id>;
  name?: Maybe<string>;
  nickname?: Maybe<string>;
  /** The stall's edition. */
  type?: Operand;
  saleType?: Operand;
  businessHours?: Operand;
  createTime?: Maybe<Id>;
  address?: Maybe<string>;
  marketId?: Maybe<Id>;
  marketName?: Maybe<string>;
  marketTitle?: Maybe<string>;
  marketType?: Operand;
}

/** What a login, a token refresh and a stall switch answer alike. */
export interface LoginReply {
  accessToken?: Maybe<string>;
  personId?: Maybe<Id>;
  phone?: Maybe<string>;
  name?: Maybe<string>;
  /** A list or its JSON text, as are the permission codes. */
  roles?: Maybe<string | string[]>;
  permissionCodeList?: Maybe<string | string[]>;
  shopList?: Maybe<string>;
  /** 1 marks the stall's administrator. */
  accountType?: Operand;
  /** The person has accounts in further stalls. */
  existAccounts?: Maybe<boolean>;
  /** The account was opened with this login. */
  newUser?: Maybe<boolean>;
  vrnStall?: Maybe<LoginStall>;
}

export interface BaseData {
  permissionCodeList?: Maybe<string[]>;
  stallVO?: Maybe<StallInfo>;
}

export interface VersionOffer {
  /** 0 up to date, 1 optional, 2 recommended, 3 forced. */
  checkResult?: Operand;
  content?: Maybe<string>;
  url?: Maybe<string>;
  bellquinUrl?: Maybe<string>;
  version?: Maybe<string>;
}

type LoginResult = Maybe<LoginReply>;

export const sessionApi = {
  login: (body: LoginBody) => httpRequest.sassPostWithoutChange<LoginResult>('v720/login', body),
  updateToken: (body: { selectStallId: Id; mac: string }) =>
    httpRequest.sassPostWithoutChange<LoginResult>('v720/loginByToken', body),
  /** Call it before the session ends on the device: it is the token of this moment that gets invalid. */
  cleanToken: () => httpRequest.getOnce<unknown>('vrnUser/logoutByToken', true),
  loginPhoneCode: (phone: string) => httpRequest.postWithoutChange<unknown>('vrnUser/smsSend', { phone }),
  loginPhoneCodeV640: ({ phone, smsType }: { phone: string; smsType: string }) =>
    httpRequest.sassPostWithoutChange<unknown>('send/code', { phone, smsType }),
  getLoginStallList: (body: StallLookupBody) =>
    httpRequest.sassPostWithoutChange<
      Maybe<{ firstLogin?: Maybe<boolean>; stallRelationVOS?: Maybe<StallChoice[]> }>
    >('org/v640/account/stall/list', body),
  getStallListV640: () => httpRequest.sassGet<Maybe<StallChoice[]>>('org/stall/list'),
  requestGetAllStallList: () => httpRequest.get<Maybe<unknown[]>>('vrnUser/orgStall/getAllStallList'),
  selectStall: (body: { selectStallId: Id; mac: string; loginMode: number }) =>
    httpRequest.sassPostWithoutChange<LoginResult>('v720/switchover/stall', body),
  fetchBaseData: () => httpRequest.sassPostWithoutChange<Maybe<BaseData>>('user/baseData', {}, true),
  /** A token for one submission that must not happen twice. */
  getIdempotentToken: () => httpRequest.sassGet<string>('system/idempotent/get'),
  checkVersion: (query: { channel: Id; system: number }) =>
    httpRequest.sassParamGet<Maybe<VersionOffer>>('version/app/versionCheck', query),
  updatePassword: (body: object) => httpRequest.post<unknown>('vrnUser/pwd/update', body),
  disableStallSmsSend: (phone: string) =>
    httpRequest.getOnce<unknown>(`vrnUser/disableStallSmsSend/${phone}`, false, { unexplained: '发送失败' }),
  // The code is typed by the user: unencoded it could turn the request into another one.
  disableStall: (phone: string, smsCode: string) =>
    httpRequest.put<unknown>(
      `vrnUser/disableStall/${encodeURIComponent(phone)}/${encodeURIComponent(smsCode)}`,
    ),
  cancelAccount: (body: object) => httpRequest.postWithoutChange<unknown>('vrnUser/smsSend', body),
};

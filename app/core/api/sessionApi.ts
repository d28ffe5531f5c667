import { httpRequest } from '../http/httpRequest';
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
  stallId: number;
  stallName: string;
}

/** The selected stall as a login answers it. */
export interface LoginStall {
  id?: number;
  name?: string;
  nickname?: string;
  /** The stall's edition. */
  type?: number;
  saleType?: number;
  businessHours?: number;
  createTime?: number | string;
  address?: string;
  marketId?: number;
  marketName?: string;
  marketTitle?: string;
  marketType?: number;
}

/** What a login, a token refresh and a stall switch answer alike. */
export interface LoginReply {
  accessToken?: string;
  personId?: number;
  phone?: string;
  name?: string;
  /** A list or its JSON text, as are the permission codes. */
  roles?: string | string[];
  permissionCodeList?: string | string[];
  shopList?: string;
  /** 1 marks the stall's administrator. */
  accountType?: number;
  /** The person has accounts in further stalls. */
  existAccounts?: boolean;
  vrnStall?: LoginStall;
}

export interface BaseData {
  permissionCodeList?: string[];
  stallVO?: { type: number; [field: string]: unknown };
}

export interface VersionOffer {
  /** 0 up to date, 1 optional, 2 recommended, 3 forced. */
  checkResult: number;
  content?: string;
  url?: string;
  bellquinUrl?: string;
  version?: string;
}

type LoginResult = LoginReply | undefined;

export const sessionApi = {
  login: (body: LoginBody) => httpRequest.sassPost<LoginResult>('v720/login', body),
  updateToken: (body: { selectStallId: Id; mac: string }) =>
    httpRequest.sassPost<LoginResult>('v720/loginByToken', body),
  /** Call it before the session ends on the device: it is the token of this moment that gets invalid. */
  cleanToken: () => httpRequest.getOnce<unknown>('vrnUser/logoutByToken', true),
  loginPhoneCode: (phone: string) => httpRequest.post<unknown>('vrnUser/smsSend', { phone }, true),
  loginPhoneCodeV640: ({ phone, smsType }: { phone: string; smsType: string }) =>
    httpRequest.sassPost<unknown>('send/code', { phone, smsType }),
  getLoginStallList: (body: StallLookupBody) =>
    httpRequest.sassPost<Maybe<{ firstLogin?: boolean; stallRelationVOS?: StallChoice[] }>>(
      'org/v640/account/stall/list',
      body,
    ),
  getStallListV640: () => httpRequest.sassGet<Maybe<StallChoice[]>>('org/stall/list'),
  requestGetAllStallList: <Stall = unknown>() =>
    httpRequest.get<Maybe<Stall[]>>('vrnUser/orgStall/getAllStallList'),
  selectStall: (body: { selectStallId: Id; mac: string; loginMode: number }) =>
    httpRequest.sassPost<LoginResult>('v720/switchover/stall', body),
  fetchBaseData: () => httpRequest.sassPost<BaseData>('user/baseData', {}),
  /** A token for one submission that must not happen twice. */
  getIdempotentToken: () => httpRequest.sassGet<string>('system/idempotent/get'),
  checkVersion: (query: { channel: Id; system: number }) =>
    httpRequest.sassParamGet<VersionOffer>('version/app/versionCheck', query),
  updatePassword: (body: object) => httpRequest.post<unknown>('vrnUser/pwd/update', body),
  disableStallSmsSend: (phone: string) =>
    httpRequest.getOnce<unknown>(`vrnUser/disableStallSmsSend/${phone}`),
  // The code is typed by the user: unencoded it could turn the request into another one.
  disableStall: (phone: string, smsCode: string) =>
    httpRequest.put<unknown>(
      `vrnUser/disableStall/${encodeURIComponent(phone)}/${encodeURIComponent(smsCode)}`,
    ),
  cancelAccount: (body: object) => httpRequest.post<unknown>('vrnUser/smsSend', body),
};

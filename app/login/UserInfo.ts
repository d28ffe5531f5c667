import type { Operand } from '../core/num';

/** The logged-in person together with the selected stall. */
export interface UserInfo {
  address: string;
  personId: number;
  accessToken: string;
  stallId: number;
  marketId: number;
  phone: string;
  name: string;
  stallName: string;
  marketTitle: string;
  shortStallName: string;
  marketName: string;
  /** 1: the stall weighs in 公斤 unless its configuration says otherwise. */
  marketType: number;
  /** JSON text of the role codes. */
  roles: string;
  /** JSON text of the permission menu codes. */
  permissionCodeList: string;
  /** The stall's edition. */
  type: number;
  shopList: string;
  /** 1 when the person has accounts in further stalls, else 0. */
  orgId: number;
  saleType: number;
  /** The hour at which the stall's business day starts. */
  businessHours: number;
  /** "true" or "false". */
  adminFlag: string;
  createTime?: number | string;
  /** The account was opened with this login. Only the reply tells it: the next start no longer knows. */
  newUser: boolean;
  location?: { longitude: number | string; latitude: number | string };
}

/** What a login brings, from the backend or from the table of the saved login. Any of it may be missing. */
export type LoginRecord = {
  [K in keyof Omit<
    UserInfo,
    'location' | 'roles' | 'permissionCodeList' | 'shopList' | 'adminFlag' | 'newUser'
  >]?: UserInfo[K] extends number ? Operand : UserInfo[K] | null;
} & {
  roles?: string | readonly string[] | null;
  permissionCodeList?: string | readonly string[] | null;
  shopList?: unknown;
  adminFlag?: unknown;
  newUser?: unknown;
};

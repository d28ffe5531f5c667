import { apiService } from '../core/api/apiService';
import { setAccessToken } from '../core/context/appContext';
import { notes } from '../platform/notes';
import { DBManager } from './database/DBManager';
import { completedRow } from './database/rows';
import { loginSchema } from './database/schemas';
import { resetPermissionList } from './permissions/heldPermissionCodes';
import { ROLE_PRIORITY, Stall_Roles_Enum, type StallRole } from './stallRoles';
import type { LoginRecord, UserInfo } from './UserInfo';

export { Stall_Roles_Enum, type StallRole } from './stallRoles';
export type { UserInfo } from './UserInfo';

const HOUR = 3_600_000;

type BuyerUid = number | string;
/** Two-digit day of the month, then the buyers whose bill was shared on that business day. */
export type BuyerSharedMarks = Record<string, Record<string, BuyerUid>>;

/** A list as JSON text; a text as it is. */
function asText(value: unknown): string {
  return typeof value === 'string' ? value : value ? JSON.stringify(value) : '';
}

function parseList(text: string | undefined): string[] {
  try {
    const list: unknown = JSON.parse(text || '[]');
    return Array.isArray(list) ? list : [];
  } catch {
    return [];
  }
}

/**
 * Holds the logged-in person and keeps the login across starts. Without a person the text getters give "",
 * the number getters 0, and the setters do nothing: a late reply must not bring a login back to life.
 *
 * `userInfo` stays the only field, since hosted pages receive the instance as JSON.
 */
export class UserInfoManager {
  private static instance?: UserInfoManager;
  private userInfo?: UserInfo;

  static getInstance(): UserInfoManager {
    UserInfoManager.instance ??= new UserInfoManager();
    return UserInfoManager.instance;
  }

  setUserInfo(record: LoginRecord): this {
    const userInfo: UserInfo = {
      address: record.address ?? '',
      personId: Number(record.personId ?? 0),
      accessToken: record.accessToken ?? '',
      stallId: Number(record.stallId ?? 0),
      marketId: Number(record.marketId ?? 0),
      phone: record.phone ?? '',
      name: record.name ?? '',
      stallName: record.stallName ?? '',
      marketTitle: record.marketTitle ?? '',
      shortStallName: record.shortStallName ?? '',
      marketName: record.marketName ?? '',
      marketType: Number(record.marketType ?? 0),
      roles: asText(record.roles),
      permissionCodeList: asText(record.permissionCodeList),
      type: Number(record.type ?? 0),
      shopList: asText(record.shopList),
      orgId: Number(record.orgId ?? 0),
      saleType: Number(record.saleType ?? 1),
      businessHours: Number(record.businessHours ?? 0),
      adminFlag: String(record.adminFlag === true || record.adminFlag === 'true'),
      createTime: record.createTime ?? undefined,
      newUser: record.newUser === true || record.newUser === 'true',
    };
    this.userInfo = userInfo;
    setAccessToken(userInfo.accessToken, userInfo.personId, userInfo.stallId);
    resetPermissionList(parseList(userInfo.permissionCodeList));
    return this;
  }

  getUserInfo(): UserInfo | undefined {
    return this.userInfo;
  }

  getPersonId(): number {
    return this.userInfo?.personId ?? 0;
  }

  getAdminFlag(): string {
    return this.userInfo?.adminFlag ?? '';
  }

  getLoginName(): string {
    return this.userInfo?.name ?? '';
  }

  getMarketTitle(): string {
    return this.userInfo?.marketTitle ?? '';
  }

  getRoles(): string[] {
    return parseList(this.userInfo?.roles);
  }

  getPriorityRole(): StallRole | undefined {
    const roles = this.getRoles();
    return ROLE_PRIORITY.find((role) => roles.includes(role));
  }

  isStallOwner(): boolean {
    return this.getPriorityRole() === Stall_Roles_Enum.STALL_OWNER;
  }

  isStallCashier(): boolean {
    return this.getPriorityRole() === Stall_Roles_Enum.STALL_CASHIER;
  }

  isStallSellGoods(): boolean {
    return this.getPriorityRole() === Stall_Roles_Enum.STALL_SELLGOODS;
  }

  isStallSaler(): boolean {
    return this.getPriorityRole() === Stall_Roles_Enum.STALL_SALER;
  }

  isStallSupplier(): boolean {
    return this.getPriorityRole() === Stall_Roles_Enum.STALL_SUPPLIER;
  }

  getAccessToken(): string {
    return this.userInfo?.accessToken ?? '';
  }

  getStallId(): number {
    return this.userInfo?.stallId ?? 0;
  }

  getStallName(): string {
    return this.userInfo?.stallName ?? '';
  }

  getShortStallName(): string {
    return this.userInfo?.shortStallName ?? '';
  }

  getMarketName(): string {
    return this.userInfo?.marketName ?? '';
  }

  getStallSaleType(): number {
    return this.userInfo?.saleType ?? 0;
  }

  getStallType(): number {
    return this.userInfo?.type ?? 0;
  }

  /** The phone minimal edition, which runs the mini mode. */
  getShouJiJiJianBanVersion(): boolean {
    return this.getStallType() === 1;
  }

  getMarketType(): number {
    return this.userInfo?.marketType ?? 0;
  }

  /** Nothing without a person, since 0 is an hour: the business day is then known to start at midnight. */
  getBusinessHours(): number | undefined {
    return this.userInfo?.businessHours;
  }

  getCreateTime(): number | string | undefined {
    return this.userInfo?.createTime;
  }

  getAddress(): string {
    return this.userInfo?.address ?? '';
  }

  getPhone(): string {
    return this.userInfo?.phone ?? '';
  }

  setAddress(address: string): this {
    return this.change({ address });
  }

  setStallName(stallName: string): this {
    return this.change({ stallName });
  }

  setLocation(longitude?: number | string | null, latitude?: number | string | null): this {
    const location = { longitude: longitude ?? '', latitude: latitude ?? '' };
    return location.longitude === '' || location.latitude === '' ? this : this.change({ location });
  }

  /** Keeps the login for the next start. A full store costs that one its login, not this one. */
  save(): this {
    if (!this.userInfo) return this;
    const row = completedRow(loginSchema, { ...this.userInfo, id: 0 });
    try {
      DBManager.getInstance().getLoginSchema().setLogin(row);
    } catch (error) {
      console.warn('The login was not saved', error);
    }
    return this;
  }

  saveShopList(shopList: unknown): this {
    if (this.userInfo) {
      const row = completedRow(loginSchema, { ...this.userInfo, id: 0, shopList: asText(shopList) });
      DBManager.getInstance().getLoginSchema().updateUserData(row);
    }
    return this;
  }

  /** Takes up the saved login. Without one, nobody is logged in. */
  fetch(): this {
    const saved = DBManager.getInstance().getLoginSchema().getLoginInfo();
    if (saved) return this.setUserInfo(saved);
    this.userInfo = undefined;
    return this;
  }

  logOut(): void {
    this.userInfo = undefined;
    this.cleanLogin();
    resetPermissionList([]);
  }

  /** Forgets the saved login; the person stays logged in until the app ends. */
  cleanLogin(): void {
    DBManager.getInstance().getLoginSchema().cleanLogin();
  }

  /**
   * Notes that this buyer's bill was shared on the current business day. A sales clerk's marks stay on the
   * device; for everybody else the backend keeps them.
   */
  async setBuyerShared(buyerUid: BuyerUid): Promise<void> {
    if (!this.isStallSaler()) {
      await apiService.customerCreditShare({ buyerUid });
      return;
    }
    const day = this.getBusinessDay();
    const buyers = this.readBuyerShared()[day] ?? {};
    if (Object.hasOwn(buyers, buyerUid)) return;
    // Only one day is kept: the first mark of a day drops those of earlier ones.
    const marks: BuyerSharedMarks = { [day]: { ...buyers, [buyerUid]: buyerUid } };
    notes.setRecord(this.buyerSharedKey(), marks);
  }

  /** The day on which the stall's day began. */
  getBusinessDay(): string {
    const businessTime = new Date(Date.now() - (this.getBusinessHours() ?? 0) * HOUR);
    return businessTime.toDateString();
  }

  resetBuyerShared(): void {
    notes.remove(this.buyerSharedKey());
  }

  async getBuyerSharedData(): Promise<BuyerSharedMarks> {
    return this.readBuyerShared();
  }

  private readBuyerShared(): BuyerSharedMarks {
    return notes.getRecord(this.buyerSharedKey()) ?? {};
  }

  private buyerSharedKey(): string {
    return `buyerShared-${this.getPersonId()}-share-${this.getStallId()}`;
  }

  /** A changed record is a new one, so that screens which hold the old one notice. */
  private change(fields: Partial<UserInfo>): this {
    if (this.userInfo) this.userInfo = { ...this.userInfo, ...fields };
    return this;
  }
}

import { configManager } from '@/login/config/configManager';
import { BaseDB, filterFor, shopSchema } from '@/login/database/BaseDB';
import type { ShopRow } from '@/login/database/schemas';
import type { Owner } from '@/login/getLocalStorageKey';
import { UserInfoManager } from '@/login/UserInfoManager';
import type { SaleManager } from '../checkout/state';
import { type BaseBuyerModel, initialBaseBuyerModel } from './buyerModel';
import { JsonUtils } from './JsonUtils';
import type { ShopGoodsModel, ShopModel } from './state';

type StoredLines = Record<string, Record<string, ShopGoodsModel[]>>;

/** A cart as it is stored: with plain objects for the maps of its lines. */
export type StoredCart = Omit<Partial<ShopModel>, 'contentMap'> & { contentMap: StoredLines };

/** A parked cart as the counter takes it back. */
export type ParkedCart = Partial<ShopModel> & { timestamp: number; saleManager: SaleManager | null };

const IS_ACTIVE = filterFor({ active: true });

const readBuyer = ({ buyerData, timestamp }: ShopRow): BaseBuyerModel => ({
  ...(buyerData ? JsonUtils.stringToJson<BaseBuyerModel>(buyerData) : initialBaseBuyerModel),
  timestamp,
});

/**
 * The carts that wait for their buyers, one a buyer tab, across restarts of the app. Everybody sees the own ones of the
 * current stall only. The phone minimal edition parks no carts.
 */
class ShopDB extends BaseDB<typeof shopSchema> {
  constructor() {
    super(shopSchema);
  }

  loadLocalShopModel(): ParkedCart | null {
    return this.isOff() ? null : this.transLocalDataToShoModel(this.shopFetch(IS_ACTIVE));
  }

  loadLocalShopModelByTimestamp(timestamp?: number | null): ParkedCart | null {
    return this.isOff() ? null : this.transLocalDataToShoModel(this.fetchRow(timestamp));
  }

  loadLocalShopModelBuyer(): BaseBuyerModel | null {
    const row = this.isOff() ? undefined : this.shopLoad(IS_ACTIVE)[0];
    return row?.buyerData ? readBuyer(row) : null;
  }

  loadLocalShopBuyerList(): BaseBuyerModel[] | null {
    return this.isOff() ? null : (this.shopFetch()?.map(readBuyer) ?? null);
  }

  /** Writes the cart into the buyer's record, which it makes if there is none. */
  updateLocalShopData(cart: ShopModel, buyer: BaseBuyerModel): void {
    if (this.isOff()) return;
    const stored = this.transShoModelToObj(cart);
    const isUpdated = this.change(buyer.timestamp, { data: JsonUtils.jsonToString(stored) });
    if (!isUpdated) this.createByShopModelObj(stored, buyer, buyer.timestamp);
  }

  updateLocalSaleManager(saleManager: SaleManager, timestamp?: number | null): void {
    if (!this.isOff()) this.change(timestamp, { saleManager: JsonUtils.jsonToString(saleManager) });
  }

  updateLocalShopDataActive(active: boolean, timestamp?: number | null): void {
    if (!this.isOff()) this.change(timestamp, { active });
  }

  /** A buyer without a record gets one, under the buyer's own key. */
  updateLocalShopDataBuyerData(buyer: BaseBuyerModel, timestamp?: number | null): void {
    if (this.isOff()) return;
    const isUpdated = this.change(timestamp, { buyerData: JsonUtils.jsonToString(buyer) });
    if (!isUpdated) this.createByShopModelObj('', buyer, buyer.timestamp);
  }

  /** Of the person who is logged in, or of the `owner`. */
  cleanShop(timestamp?: number | null, owner?: Owner): void {
    if (!this.isOff() && timestamp) this.removeDataByConditions(this.ownedBy({ timestamp, ...owner }));
  }

  /**
   * A tab that was never used has no record. When it was at the counter last, no cart is marked: the latest one comes
   * to the counter then, so that the parked carts are not taken for none.
   */
  ensureActiveCart(): void {
    const rows = this.shopLoad();
    if (!rows.some(({ active }) => active)) this.updateLocalShopDataActive(true, rows.at(-1)?.timestamp);
  }

  transShoModelToObj(cart: Partial<ShopModel> = {}): StoredCart {
    const batches = [...(cart.contentMap ?? [])].filter(([, goods]) => Boolean(goods));
    return {
      ...cart,
      contentMap: JsonUtils.mapToObj(
        batches.map(([mapId, goods]) => [mapId, JsonUtils.mapToObj(goods)] as const),
      ),
    };
  }

  transLocalDataToShoModel(rows: readonly ShopRow[] | null): ParkedCart | null {
    const row = rows?.[0];
    if (!row?.data) return null;
    // A cart that only has a buyer yet is stored as an empty text.
    const { contentMap = {}, ...cart } = JsonUtils.stringToJson<StoredCart | ''>(row.data) || {};
    const batches = Object.entries(contentMap).filter(([, goods]) => Boolean(goods));
    return {
      ...cart,
      contentMap: new Map(batches.map(([mapId, goods]) => [mapId, JsonUtils.objToMap(goods)])),
      timestamp: row.timestamp,
      saleManager: row.saleManager ? JsonUtils.stringToJson<SaleManager>(row.saleManager) : null,
    };
  }

  getPerSonId(): number {
    return UserInfoManager.getInstance().getPersonId();
  }

  getStallId(): number {
    return UserInfoManager.getInstance().getStallId();
  }

  shopLoad(condition?: string): ShopRow[] {
    return this.loadByConditions([this.ownedBy(), condition].filter(Boolean).join(' AND '));
  }

  shopFetch(condition?: string): ShopRow[] | null {
    const rows = this.shopLoad(condition);
    return rows.length > 0 ? rows : null;
  }

  createByShopModelObj(cart: StoredCart | '', buyer: BaseBuyerModel, timestamp?: number | null): void {
    this.createByObj({
      timestamp: timestamp || Date.now(),
      data: JsonUtils.jsonToString(cart),
      buyerData: JsonUtils.jsonToString(buyer),
      saleManager: '',
      personId: this.getPerSonId(),
      stallId: this.getStallId(),
      active: true,
    });
  }

  private isOff(): boolean {
    return configManager.getIsShouJiJiJianBan();
  }

  private ownedBy(values: Partial<ShopRow> = {}): string {
    return filterFor({ personId: this.getPerSonId(), stallId: this.getStallId(), ...values });
  }

  private fetchRow(timestamp?: number | null): ShopRow[] | null {
    return timestamp ? this.shopFetch(filterFor({ timestamp })) : null;
  }

  /** Tells whether there was a record to change. */
  private change(timestamp: number | null | undefined, fields: Partial<ShopRow>): boolean {
    const row = this.fetchRow(timestamp)?.[0];
    if (row) this.updateDataByObj({ ...row, ...fields });
    return row !== undefined;
  }
}

export const shopDB = new ShopDB();

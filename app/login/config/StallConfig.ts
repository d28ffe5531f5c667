import { printerTypeConst } from '@/core/constants';
import { PACK_KIND } from '@/core/enums';
import { MessageType } from '@/core/MessageType';
import { notes } from '@/platform/notes';
import { storage } from '@/platform/storage';
import { UserInfoManager } from '../UserInfoManager';
import { isMissing, jsonFlag, readJsonFlag, readJsonRecord } from './accessors';
import { getGoodsItems, getRuleItems, getRules, type RuleEntry } from './calculationRules';
import {
  describeSale,
  describeUnits,
  getPackWeightList,
  getUiRenderList,
  getUnitList,
  getUnitPrice,
  getWeightUnitList,
  type SaleDescription,
  type SoldGoods,
  type UnitDescription,
} from './goodsUnits';
import { HeldConfigWithAccessors } from './HeldConfig';
import {
  type InputItemConfig,
  isSameKey,
  type Key,
  type PayMethodConfig,
  type RoleGroup,
  type StallPrinter,
} from './roleGroup';
import { getPrinter, toPrinterEntry, updatePrinter } from './savedPrinter';

/** A fee or a finance item that the stall names itself. */
export interface CustomFreeConfig {
  showName?: string;
  enable?: boolean;
  desc?: string;
  code?: string;
  attribute?: string;
}

const DEFAULT_ORDER_FEE_NAME = '三轮车费';
const CASH_PAY_METHOD = 1;

/** Printers that the stall chooses for everybody; a Bluetooth or A4 printer is the device's own. */
const stallPrinterTypes: readonly number[] = [
  printerTypeConst.cloudPrinter,
  printerTypeConst.huangshengPrinter,
  printerTypeConst.jiaboPrinter,
];

/** Entries that hold the backend's message codes. When two hold the same code, the first one counts. */
const messageTypeEntries = [
  ['messageTypeBind', MessageType.bindBuyer],
  ['messageTypeRepay', MessageType.repaySuccess],
  ['messageTypeReserveOrder', MessageType.reserveOrder],
  ['messageTypeOnlineRepay', MessageType.onlineRepay],
  ['messageTypeSign', MessageType.signCredit],
  ['messageTypeServiceRecord', MessageType.serviceRecord],
  ['messageTypeReport', MessageType.exportData],
] as const;

const truckWeight = jsonFlag('enableTruckWeight');

const truckWeightKey = (): string => `TruckWeight${UserInfoManager.getInstance().getPersonId()}`;
const packWeightKey = (): string =>
  `nonFixedProductSupportPackWeight${UserInfoManager.getInstance().getPersonId()}`;

/** A person's switch on this device is on while its entry exists. */
function setLocalFlag(key: string, on: boolean): void {
  if (on) storage.setText(key, '{}');
  else storage.remove(key);
}

const hasLocalFlag = (key: string): boolean => notes.getText(key) !== undefined;

/**
 * What the backend has set up for the current stall. One object for the whole app: a new configuration and changes
 * made on the device go into it in place.
 */
export class StallConfig extends HeldConfigWithAccessors {
  /** Takes the data of the backend's reply; an empty record forgets the stall. */
  init(reply: unknown): this {
    const data = (reply ?? {}) as RoleGroup;
    this.roleGroup = {
      config: data.config,
      batchItemConfigVoLst: data.batchItemConfigVoLst,
      calcuStallConfigGroupLst: data.calcuStallConfigGroupLst,
      orderInterfaceConfigVoList: data.orderInterfaceConfigVoList,
      stallConfigGroupLst: data.stallConfigGroupLst,
      unitMap: data.unitMap,
      stallPrinterVOS: data.stallPrinterVOS,
      payMethodConfigList: data.payMethodConfigList ?? [],
    };
    this.setDefaultPrinter();
    return this;
  }

  getAllConfig(): RoleGroup {
    return this.roleGroup;
  }

  /** For a change that the backend has accepted. */
  setConfigWithKey(key: string, value: string | number | boolean = ''): void {
    if (this.roleGroup.config) this.roleGroup.config[key] = String(value);
  }

  setEnableAppVoice(on = true): void {
    if (this.roleGroup.config) this.roleGroup.config.enableAppVoice = on;
  }

  getIsShouJiJiJianBan(): boolean {
    return UserInfoManager.getInstance().getShouJiJiJianBanVersion();
  }

  // Settings that depend on more than their entry.

  /** Memo orders can be opened. */
  getEnableCreateMemo(): boolean {
    const entry = this.getEntry('orderTransientType');
    return !this.getIsShouJiJiJianBan() && (entry === '2' || entry === '3' || entry === true);
  }

  getEnableShowSalerPhone(): boolean {
    return !this.getIsShouJiJiJianBan() && readJsonFlag(this.getEntry('enableShowSalerPhone'));
  }

  /** Goods of this pack kind can be weighed on the truck scale. */
  getEnableTruckWeight(packKind?: Key): boolean {
    const isCountedPack =
      isSameKey(packKind, PACK_KIND.ding_zhuang) || isSameKey(packKind, PACK_KIND.chai_bao);
    return !isCountedPack && this.read(truckWeight);
  }

  /** Each piece of a non-fixed pack has a weight of its own. */
  getNonFixedProductSupportPackWeight(packKind: Key = PACK_KIND.fei_ding_zhuang): boolean {
    return (
      isSameKey(packKind, PACK_KIND.fei_ding_zhuang) &&
      !this.getEnableTruckWeight(packKind) &&
      this.getEntry('nonFixedProductSupportPackWeight') === '1'
    );
  }

  /** The content of the basic edition's QR code, or false for none. */
  getQrcodeForBasicApp(): string | false {
    const content = this.getEntry('qrcodeForBasicApp');
    const isEnabled = this.getEntry('enableQrcodeForBasicApp');
    return (isMissing(isEnabled) || readJsonFlag(isEnabled)) && typeof content === 'string' ? content : false;
  }

  getWeightUnit(): string {
    const entry = this.getEntry('weight_unit');
    if (entry) return String(entry);
    return this.havConfig() && UserInfoManager.getInstance().getMarketType() === 1 ? '公斤' : '斤';
  }

  // Fees and finance items.

  /** The record of an entry such as "tradeFee"; empty when there is none. */
  customFreeConfigWithKey(key: string): CustomFreeConfig {
    return readJsonRecord<CustomFreeConfig>(this.getEntry(key));
  }

  getEnableTradeFee(): boolean {
    return Boolean(this.customFreeConfigWithKey('tradeFee').enable);
  }

  /** The fee on a whole order, and whether the buyer pays it. */
  getChargeOrderFreeName() {
    const hasEntry = Boolean(this.getEntry('chargeOrderFree'));
    const { showName, enable, attribute } = this.customFreeConfigWithKey('chargeOrderFree');
    return {
      chargeOrderFeeTitle: showName || DEFAULT_ORDER_FEE_NAME,
      enableChargeOrderFee: Boolean(enable),
      chargeOrderFeeProvideByBuyer: !hasEntry || attribute === '0',
    };
  }

  getEnableChargeOrderFree(): boolean {
    return this.getChargeOrderFreeName().enableChargeOrderFee;
  }

  // Pay methods and messages.

  getPayMethodConfigList(): PayMethodConfig[] {
    return (this.roleGroup.payMethodConfigList ?? []).sort((a, b) => a.sort - b.sort);
  }

  /** The stall's own choice while that method is enabled, else the first enabled one. */
  getDefaultPayMethod(): number {
    if (!this.havConfig()) return CASH_PAY_METHOD;
    const enabled = this.getPayMethodConfigList().filter(({ enable }) => enable === true);
    const choice = this.getEntry('defaultPayMethod');
    const chosen = enabled.find(({ payMethod }) => isSameKey(payMethod, String(choice))) ?? enabled[0];
    return chosen ? Number(chosen.payMethod) : CASH_PAY_METHOD;
  }

  /** The kind of a message of the message centre, by the backend's code. */
  getMessageType(code: Key | null | undefined): (typeof messageTypeEntries)[number][1] | undefined {
    // A message without a code is of no kind, not of one that the stall has no code for.
    if (!this.havConfig() || (code ?? '') === '') return undefined;
    return messageTypeEntries.find(([key]) => isSameKey(this.customFreeConfigWithKey(key).code, code))?.[1];
  }

  // The stall's printers.

  getPrinterList(): StallPrinter[] {
    return this.havConfig() ? (this.roleGroup.stallPrinterVOS ?? []) : [];
  }

  selectedPrinter(id: Key): void {
    for (const printer of this.getPrinterList()) printer.selected = isSameKey(printer.id, id);
  }

  getCurrentNetPrinter(): StallPrinter | undefined {
    return this.getPrinterList()
      .filter(({ selected }) => selected)
      .at(-1);
  }

  /** The stall's choice of a printer takes the place of an earlier one, but not of the device's own printer. */
  setDefaultPrinter(): void {
    const savedType = getPrinter()?.printerType;
    if (savedType && !stallPrinterTypes.includes(savedType)) return;
    for (const printer of this.roleGroup.stallPrinterVOS ?? []) {
      if (printer.selected) updatePrinter(toPrinterEntry(printer));
    }
  }

  // Switches that a person has on this device, for all stalls.

  setEnableTruckWeight(on: boolean): void {
    setLocalFlag(truckWeightKey(), on);
  }

  async getLocalEnableTruckWeight(): Promise<boolean> {
    return this.havConfig() && hasLocalFlag(truckWeightKey());
  }

  async setLocalNonFixedProductSupportPackWeight(on: boolean): Promise<void> {
    setLocalFlag(packWeightKey(), on);
  }

  async getLocalNonFixedProductSupportPackWeight(packKind?: Key): Promise<boolean> {
    return hasLocalFlag(packWeightKey()) && this.getNonFixedProductSupportPackWeight(packKind);
  }

  // Sale rules and the fields of goods and cart lines.

  getRules(packKind: Key): RuleEntry[] {
    return getRules(this.roleGroup, packKind);
  }

  /** The rule of a new line whose goods name none. */
  getCalculateId(packKind: Key): Key {
    return this.getRules(packKind)[0]?.id ?? '';
  }

  /** The cells of a cart line. The list is the held one: copy it before changing it. */
  getPackItemKeyLst(packKind: Key, ruleId?: Key | null): InputItemConfig[] {
    const items = getRuleItems(this.roleGroup, packKind, ruleId);
    return this.getIsShouJiJiJianBan() && !this.getEnableTradeFee()
      ? items.filter(({ key }) => key !== 'unitTradeFee')
      : items;
  }

  /** The extra fields of goods of a pack kind. */
  getBatchConfigItemKeyList(packKind: Key): InputItemConfig[] {
    const { enable, showName } = this.customFreeConfigWithKey('iceWeight');
    // The number alone: callers that give the text want the fields as the stall has set them up.
    const hasIceWeight = packKind === PACK_KIND.fei_ding_zhuang && enable;
    const iceItem = hasIceWeight
      ? {
          desc: showName || '去皮',
          key: 'iceWeight',
          order: 6,
          showDesc: true,
          unit: `${this.getWeightUnit()}/件`,
        }
      : undefined;
    return getGoodsItems(this.roleGroup, packKind, iceItem);
  }

  /** The pack kinds that the stall offers in the goods editor. */
  getSaleTypeData(): { groupName: string; key: number; order: number }[] {
    return (this.roleGroup.stallConfigGroupLst ?? []).map(({ groupName = '', key = 1, order = 0 }) => ({
      groupName,
      key: Number(key),
      order,
    }));
  }

  // Units and quantities. Without a configuration there is nothing to tell.

  getUnitWithData(goods: SoldGoods): Partial<UnitDescription> {
    return this.havConfig() ? describeUnits(goods, this.getWeightUnit()) : {};
  }

  getSaleWithData(line: SoldGoods): Partial<SaleDescription> {
    return this.havConfig() ? describeSale(line, this.getEnablePrintGoodsWeight()) : {};
  }

  getUiRenderListWithKey(packKind: Key) {
    return getUiRenderList(this.roleGroup, packKind);
  }

  getUnitKeyValueListWithKey(packKind: Key) {
    return getUnitList(this.roleGroup, packKind);
  }

  getPackWeightKeyValueListWithKeyAndIndex(packKind: Key, index: number) {
    return getPackWeightList(this.roleGroup, packKind, index);
  }

  getPackProductWeightUnitKeyValueList() {
    return getWeightUnitList(this.roleGroup);
  }

  getUnitPriceKeyValueListWithKeyAndIndex(packKind: Key, index: number) {
    return getUnitPrice(this.roleGroup, packKind, index);
  }
}

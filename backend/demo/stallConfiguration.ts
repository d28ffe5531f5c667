import { messageCodes } from '../messages/Message';
import { MINIMAL_EDITION, type Stall } from './people';
import { type InputItem, type SaleRule, saleRules, unitOf } from './saleRules';

export interface StallPrinter {
  id: number;
  name: string;
  /** 3 on the cloud service, 7 HuangSheng, 8 JiaBo. */
  type: 3 | 7 | 8;
  machineCode: string;
  selected: boolean;
}

export interface StallConfiguration {
  config: Record<string, string>;
  payMethodConfigList: ReturnType<typeof createPayMethod>[];
  stallPrinterVOS: StallPrinter[];
  unitMap: { productWeightUnit: string[]; productNumberUnit: string[] };
  stallConfigGroupLst: { groupName: string; key: number; order: number }[];
  calcuStallConfigGroupLst: {
    key: number;
    rules: { id: string; order: number; showFlag: boolean }[];
    ruleMap: Record<string, string>;
    goodsSaleTypeMap: Record<string, string>;
  }[];
  orderInterfaceConfigVoList: { ruleKey: string; itemKeyLst: InputItem[] }[];
  batchItemConfigVoLst: { ruleGroupKey: number; itemKeyLst: InputItem[] }[];
}

const fee = (showName: string, enable: boolean) => JSON.stringify({ showName, enable });

const messageType = (code: number) => JSON.stringify({ code });

/** By stall: accounts are handed over by hand (1), at a fixed time (2) or not at all (3). */
const handOverTypes: Readonly<Record<number, string>> = { 102: '1', 106: '2', 107: '1', 108: '3' };

const createPayMethod = (payMethod: number, description: string, icon: string) => ({
  payMethod,
  description,
  enable: true,
  sort: payMethod,
  selectedImg: `/pay/${icon}_chosen.png`,
  unselectedImg: `/pay/${icon}.png`,
});

const perPiece = { unitRule: unitOf.pricePerCount, showDesc: true };

/** What the stall charges beside the price of goods, each with the cell in which the counter does. */
const feeItems: (InputItem & { cell: string })[] = [
  { key: 'tradeFee', cell: 'unitTradeFee', desc: '交易费', order: 2, ...perPiece },
  { key: 'packFee', cell: 'unitPackPrice', desc: '包装费', order: 3, ...perPiece },
  {
    key: 'is_include_trade',
    cell: 'isIncludeTrade',
    desc: '包出门',
    order: 4,
    type: 'java.lang.Boolean',
    showDesc: true,
  },
];

/** A fee that the counter has no cell for would be set for nothing. */
const feesOf = (rules: readonly SaleRule[]): InputItem[] =>
  feeItems
    .filter(({ cell }) => rules.some(({ items }) => items.some(({ key }) => key === cell)))
    .map(({ cell, ...item }) => item);

const minimalCells = ['saleNumber', 'saleWeight', 'unitPrice'];

/** What the backend tells the app about a stall. */
export function createStallConfiguration(stall: Stall): StallConfiguration {
  const weighsInKilograms = stall.marketType === 1;
  const groups = [
    { groupName: '定装', key: 1, order: 1 },
    { groupName: '非定装', key: 2, order: 2 },
    { groupName: '散装', key: 3, order: 3 },
    { groupName: '郊菜', key: 5, order: 4 },
    { groupName: '拆包', key: 7, order: 5 },
  ];
  // Nothing but numbers, weights and prices.
  const isMinimal = stall.type === MINIMAL_EDITION;
  const rulesOf = (packKind: number) => saleRules.filter((rule) => rule.packKind === packKind);

  return {
    config: {
      weight_unit: weighsInKilograms ? '公斤' : '斤',
      tradeFee: fee('交易费', !isMinimal),
      packFee: fee('包装费', !isMinimal),
      billFee: fee('票据费', false),
      iceWeight: fee('去皮', !isMinimal),
      // This stall pays the fee on whole orders itself.
      chargeOrderFree: JSON.stringify({
        showName: '三轮车费',
        enable: true,
        attribute: stall.id === 107 ? '1' : '0',
      }),
      orderTransientType: '2',
      memoPack: 'true',
      enableMemoReplenish: 'true',
      enableMergeProcess: 'true',
      enableMultipleShoppingCart: 'true',
      enableOrderAddition: '1',
      enableOrderByAsr: 'true',
      // The two exclude each other: a stall weighs whole trucks, or enters the average weight of its packs.
      enableTruckWeight: String(!weighsInKilograms && !isMinimal),
      nonFixedProductSupportPackWeight: weighsInKilograms ? '1' : '0',
      salesManagerIsMust: String(stall.type === 7),
      cashierBatchGroupType: stall.type === 7 ? '4' : '0',
      enableCashierShowBatchDesc: String(stall.type === 7),
      enableBasket: String(!isMinimal),
      enableMoreLevel: 'true',
      enableReceiveBasket: String(!isMinimal),
      orderItemRemark: 'true',
      orderDeliveryTime: 'true',
      autoSetBuyerLastPrice: 'true',
      enableAppVoice: 'true',
      enableBroadcastVoice: 'true',
      defaultPayMethod: '1',
      ...(stall.id in handOverTypes && { handAccType: handOverTypes[stall.id] }),
      // This stall enters stock-ins with what was left of the last one, at the time that was chosen last.
      ...(stall.id === 108 && { lastBatchStock: 'true', bringLastSelectTime: 'true' }),
      // They name the dictionaries of fees, expenses and income.
      financeInComeCode: JSON.stringify({ code: 1 }),
      financeOutComeCode: JSON.stringify({ code: 2 }),
      posPrintA4: 'true',
      openOnlineShop: 'true',
      openTraceability: 'true',
      dailyProductPrice: 'true',
      messageTypeBind: messageType(messageCodes.bind),
      messageTypeRepay: messageType(messageCodes.repay),
      messageTypeReserveOrder: messageType(messageCodes.reserveOrder),
      messageTypeOnlineRepay: messageType(messageCodes.onlineRepay),
      messageTypeSign: messageType(messageCodes.sign),
      messageTypeServiceRecord: messageType(messageCodes.serviceRecord),
      messageTypeReport: messageType(messageCodes.report),
      // The phone minimal edition shares cards of a mini program instead.
      orderShareImg: String(!isMinimal),
    },
    payMethodConfigList: [
      createPayMethod(1, '现金', 'cash'),
      createPayMethod(2, '微信', 'wechat'),
      createPayMethod(3, '支付宝', 'alipay'),
      createPayMethod(4, '银行卡', 'card'),
      // Nobody chooses these: they name what else has settled an order.
      { ...createPayMethod(9, '抵扣', 'cash'), enable: false },
      { ...createPayMethod(10, '微信线上还款', 'wechat'), enable: false },
      { ...createPayMethod(11, '支付宝线上还款', 'alipay'), enable: false },
      { ...createPayMethod(12, '预存', 'cash'), enable: false },
    ],
    stallPrinterVOS: [
      { id: 1, name: '云打印机', type: 3, machineCode: `YUN${stall.id}`, selected: false },
      { id: 2, name: '仓库打印机', type: 7, machineCode: `HS${stall.id}`, selected: false },
      { id: 3, name: '佳博打印机', type: 8, machineCode: `JB${stall.id}`, selected: false },
    ],
    unitMap: {
      productWeightUnit: ['斤', '公斤'],
      productNumberUnit: ['件', '箱', '筐', '袋', '把', '盒'],
    },
    stallConfigGroupLst: groups,
    calcuStallConfigGroupLst: groups.map(({ key }) => ({
      key,
      rules: rulesOf(key).map(({ id }, order) => ({ id, order, showFlag: true })),
      ruleMap: Object.fromEntries(rulesOf(key).map(({ id, desc }) => [id, desc])),
      goodsSaleTypeMap: Object.fromEntries(rulesOf(key).map(({ id, goodsSaleType }) => [id, goodsSaleType])),
    })),
    orderInterfaceConfigVoList: saleRules.map(({ id, items }) => ({
      ruleKey: id,
      itemKeyLst: isMinimal ? items.filter(({ key }) => minimalCells.includes(key)) : items,
    })),
    batchItemConfigVoLst: groups.map(({ key }) => ({
      ruleGroupKey: key,
      itemKeyLst: [
        { key: 'numberUnit', desc: '单位', order: 1, unit: '件', showDesc: true },
        ...feesOf(rulesOf(key)),
      ],
    })),
  };
}

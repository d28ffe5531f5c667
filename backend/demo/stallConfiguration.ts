import type { Stall } from './people';

export interface InputItem {
  key: string;
  desc: string;
  order: number;
  type: number;
  unit: string;
  showDesc?: boolean;
}

export interface StallConfiguration {
  config: Record<string, string>;
  payMethodConfigList: { payMethod: number; description: string; enable: boolean; sort: number }[];
  stallPrinterVOS: { id: number; name: string; type: number; selected: boolean }[];
  unitMap: { productWeightUnit: string[]; productNumberUnit: string[] };
  stallConfigGroupLst: { groupName: string; key: number; order: number }[];
  calcuStallConfigGroupLst: {
    key: number;
    rules: { id: number; order: number; showFlag: boolean }[];
    ruleMap: Record<string, string>;
    goodsSaleTypeMap: Record<string, string>;
  }[];
  orderInterfaceConfigVoList: { ruleKey: number; itemKeyLst: InputItem[] }[];
  batchItemConfigVoLst: { ruleGroupKey: number; itemKeyLst: InputItem[] }[];
}

const fee = (showName: string, enable: boolean) => JSON.stringify({ showName, enable });

/** How the demo stalls sell: one rule group per pack kind, each with the cells that a cashier fills. */
export function createStallConfiguration(stall: Stall): StallConfiguration {
  const weightUnit = stall.marketType === 1 ? '公斤' : '斤';
  const item = (key: string, desc: string, order: number, unit: string): InputItem => ({
    key,
    desc,
    order,
    type: 1,
    unit,
    showDesc: true,
  });
  const number = item('saleNumber', '数量', 1, '件');
  const weight = item('saleWeight', '重量', 2, weightUnit);
  const gross = item('grossWeight', '毛重', 2, weightUnit);
  const tare = item('tareWeight', '皮重', 3, weightUnit);
  const price = (unit: string) => item('unitPrice', '单价', 5, `元/${unit}`);
  const tradeFee = item('unitTradeFee', '交易费', 6, '元/件');
  const rules = [
    { group: 1, id: 11, desc: '按件', saleType: '2', items: [number, price('件'), tradeFee] },
    { group: 1, id: 12, desc: '按重量', saleType: '1', items: [number, weight, price(weightUnit), tradeFee] },
    {
      group: 2,
      id: 21,
      desc: '按重量',
      saleType: '1',
      items: [number, gross, tare, price(weightUnit), tradeFee],
    },
    { group: 3, id: 31, desc: '按重量', saleType: '1', items: [weight, price(weightUnit)] },
    { group: 5, id: 51, desc: '按重量', saleType: '1', items: [number, weight, price(weightUnit)] },
    { group: 7, id: 71, desc: '按件', saleType: '2', items: [number, price('件')] },
  ];
  const groups = [
    { groupName: '定装', key: 1, order: 1 },
    { groupName: '非定装', key: 2, order: 2 },
    { groupName: '散装', key: 3, order: 3 },
    { groupName: '郊菜', key: 5, order: 4 },
    { groupName: '拆包', key: 7, order: 5 },
  ];
  const mapOf = (group: number, field: 'desc' | 'saleType') =>
    Object.fromEntries(rules.filter((rule) => rule.group === group).map((rule) => [rule.id, rule[field]]));

  return {
    config: {
      weight_unit: weightUnit,
      tradeFee: fee('交易费', true),
      packFee: fee('包装费', true),
      billFee: fee('票据费', false),
      iceWeight: fee('去皮', true),
      chargeOrderFree: JSON.stringify({ showName: '三轮车费', enable: true, attribute: '0' }),
      orderTransientType: '2',
      enableMultipleShoppingCart: 'true',
      enableOrderAddition: '1',
      enableOrderByAsr: 'true',
      enableBasket: 'true',
      enableReceiveBasket: 'true',
      orderItemRemark: 'true',
      orderDeliveryTime: 'true',
      autoSetBuyerLastPrice: 'true',
      enableAppVoice: 'true',
      enableBroadcastVoice: 'true',
      defaultPayMethod: '1',
    },
    payMethodConfigList: [
      { payMethod: 1, description: '现金', enable: true, sort: 1 },
      { payMethod: 2, description: '微信', enable: true, sort: 2 },
      { payMethod: 3, description: '支付宝', enable: true, sort: 3 },
      { payMethod: 4, description: '银行卡', enable: true, sort: 4 },
    ],
    stallPrinterVOS: [],
    unitMap: {
      productWeightUnit: ['斤', '公斤'],
      productNumberUnit: ['件', '箱', '筐', '袋', '把', '盒'],
    },
    stallConfigGroupLst: groups,
    calcuStallConfigGroupLst: groups.map(({ key }) => ({
      key,
      rules: rules
        .filter((rule) => rule.group === key)
        .map((rule, order) => ({ id: rule.id, order, showFlag: true })),
      ruleMap: mapOf(key, 'desc'),
      goodsSaleTypeMap: mapOf(key, 'saleType'),
    })),
    orderInterfaceConfigVoList: rules.map((rule) => ({ ruleKey: rule.id, itemKeyLst: rule.items })),
    batchItemConfigVoLst: groups.map(({ key }) => ({
      ruleGroupKey: key,
      itemKeyLst: [item('numberUnit', '单位', 1, '件')],
    })),
  };
}

import { configManager } from '@/login/config/configManager';
import { UserInfoManager } from '@/login/UserInfoManager';
import { type GoodsField, getCustomBatchItemConfigObj } from '../fields/goodsFields';
import { getExtraUnit, getInitUnits } from '../units/splitUnits';
import { cleanGoods, getSaleTypeData } from './goodsEditModel';

const library = ['斤', '件', '箱'].map((unitName, index) => ({
  unitKey: `U${index}`,
  unitName,
  unitType: index ? 1 : 3,
}));

function setUp(config: Record<string, string> = {}, type = 2): void {
  UserInfoManager.getInstance().setUserInfo({ type, stallId: 1, personId: 1 });
  configManager.init({
    config: { enableBasket: '1', weight_unit: '斤', ...config },
    stallConfigGroupLst: [
      { groupName: '散装', key: '3', order: 10 },
      { groupName: '定装', key: 1, order: 9 },
      { groupName: '非定装', key: 2, order: 2 },
    ],
    batchItemConfigVoLst: [
      {
        ruleGroupKey: 1,
        itemKeyLst: [
          { key: 'is_include_trade', desc: '包出门', type: 'java.lang.Boolean', order: 1 },
          { key: 'remark', order: 2 },
          { key: 'tradeFee', desc: '交易费', order: 3 },
        ],
      },
    ],
  });
}

const nameOf = ({ key, desc }: GoodsField) =>
  key.endsWith('Fee') || key === 'iceWeight' ? `${key} ${desc}` : key;

function keysOf(packKind: number) {
  const fields = getCustomBatchItemConfigObj()[packKind];
  return [
    fields?.mainConfigKeyList,
    fields?.additionConfigKeyList,
    fields?.stockConfigKeyList,
    fields?.basketConfigKeyList,
  ].map((list) => list?.map(nameOf));
}

test('the fields of goods come from the configuration of the stall', () => {
  setUp({ tradeFee: '{"showName":"上车费"}', iceWeight: '{"enable":true}' });
  expect(getSaleTypeData().map(({ key }) => key)).toEqual([2, 1, 3]);
  const stock = [['storageType', 'warningNum'], ['basketType']];
  expect(keysOf(1)).toEqual([
    ['level', 'packWeight', 'unitPrice'],
    ['tradeFee 上车费', 'isIncludeTrade'],
    ...stock,
  ]);
  expect(keysOf(2)).toEqual([
    ['level', 'numberUnit', 'packWeight', 'unitPrice'],
    ['iceWeight 去皮'],
    ...stock,
  ]);
  // The stall doesn't offer it any more, but may have goods of it.
  expect(keysOf(7)).toEqual([['level', 'unitList'], [], ...stock]);
});

test('goods of the smallest edition have neither fees nor stock', () => {
  setUp({}, 1);
  expect(keysOf(1)).toEqual([['level', 'packWeight', 'unitPrice'], [], [], []]);
});

test('a split pack begins with the units of the library', () => {
  expect(getInitUnits(library)).toEqual([
    { level: 1, key: 'U0', type: 3, unitName: '斤', factor: 1, price: 0 },
    { level: 2, key: 'U1', type: 1, unitName: '件', factor: 0, price: 0 },
  ]);
  expect([getInitUnits([]), getInitUnits(library.slice(0, 1)).length]).toEqual([[], 1]);
});

test.each([
  ['U1', 3, 'U2'],
  ['U2', 3, 'U0'],
  ['gone', 3, 'U0'],
  ['U1', 2, undefined],
])('after %s in a library of %i the third unit is %s', (unitKey, size, expected) => {
  expect(getExtraUnit(library.slice(0, size), unitKey)?.key).toBe(expected);
});

test('empty figures go out as 0, and what is missing not at all', () => {
  const level = {
    productName: '番茄',
    unitPrice: '',
    categoryId: undefined,
    tradeFee: null,
    iceWeight: '0.5',
  };
  const missing = { calculateId: undefined, storageType: null };
  expect(
    cleanGoods({
      existLevel: false,
      uniteStock: false,
      productLevelCmdList: [{ ...level, ...missing, goodsImgList: [], showStore: false }],
    }).productLevelCmdList,
  ).toStrictEqual([
    {
      productName: '番茄',
      unitPrice: 0,
      categoryId: 0,
      tradeFee: 0,
      iceWeight: '0.5',
      goodsImgList: [],
      showStore: false,
    },
  ]);
});

/*
 * Pins the exact texts that the summaries give for fees, stock, baskets and sale rules, separators
 * and spaces included. Each case names just the values that matter and lets the levels helper fill
 * in the rest.
 */
import { configManager } from '@/login/config/configManager';
import { setUpStall } from '@/testing/setUpStall';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';
import type { GoodsFieldConfig } from '../fields/goodsFields';
import { describeAllFees, describeBaskets, describeRules, describeStock } from './summaries';

/**
 * The place in the list becomes the formId, and the given values are spread last so that they win
 * over the defaults.
 */
const levels = (...values: Partial<GoodsFormLevel>[]): GoodsFormLevel[] =>
  values.map((value, formId) => ({
    formId,
    packKind: 1,
    level: '',
    unitList: [],
    hasUnits: false,
    numberUnit: { unitKey: 'P', unitName: '件' },
    ...value,
  }));

const fields = {
  mainConfigKeyList: [],
  additionConfigKeyList: [
    { key: 'tradeFee', desc: '上车费' },
    { key: 'isIncludeTrade', desc: '包出门' },
  ],
  stockConfigKeyList: [],
  basketConfigKeyList: [],
} as const;
/**
 * Pack kind 1 has two fees to show and kind 3 has none, which the last fee case relies on.
 */
const config: GoodsFieldConfig = { 1: fields, 3: { ...fields, additionConfigKeyList: [] } };

beforeEach(() => setUpStall());

// A fee of 0 as a number counts as not set, but '0' as a text is shown. Once one level has a fee,
// a named level without one still shows its name, as 小- does.
test.each<[Partial<GoodsFormLevel>[], string]>([
  [[{ level: '大', tradeFee: 0 }, { level: '小' }], ''],
  [[{ level: '大', tradeFee: 1, isIncludeTrade: true }, { level: '小' }], '大-上车费:1 包出门｜小-'],
  [[{ isIncludeTrade: true }], '包出门'],
  [
    [
      { level: '散', packKind: 3 },
      { level: '小', tradeFee: '0' },
    ],
    '｜小-上车费:0 ',
  ],
])('fees of %j', (values, expected) => {
  expect(describeAllFees(levels(...values), config)).toBe(expected);
});

// A warning left over from before overselling was allowed isn't told. With shared stock the two
// equal warnings shrink to one without a level name.
test.each<[Partial<GoodsFormLevel>[], boolean, string]>([
  [[{}], false, '允许库存超卖'],
  [[{ storageType: 1, warningNum: 10 }], false, '允许库存超卖'],
  [
    [
      { level: 'A', storageType: '2', warningNum: 10 },
      { level: 'B', storageType: 2, warningNum: '5', numberUnit: { unitKey: 'B', unitName: '箱' } },
    ],
    false,
    '不允许库存超卖 | A-库存预警:10件 | B-库存预警:5箱',
  ],
  [
    [
      { level: 'A', storageType: 2, warningNum: 10 },
      { level: 'B', storageType: 2, warningNum: 10 },
    ],
    true,
    '不允许库存超卖 | 库存预警:10件',
  ],
])('stock of %j, shared: %s', (values, sharesStock, expected) => {
  expect(describeStock(levels(...values), sharesStock)).toBe(expected);
});

test('baskets and sale rules of each level', () => {
  const baskets = [
    { basketName: '无筐', basketType: 0 },
    { basketName: '蓝筐', basketType: '3', basketUnitPrice: 15 },
  ];
  // Basket type 3 matches the text '3'; type 0 and the unknown type 9 both read 不押筐. Of the rules
  // only 101 is found, so the other two levels add neither text nor bar.
  const graded = levels(
    { level: '大', basketType: 3, calculateId: 101 },
    { level: '小', basketType: 0, calculateId: 'gone' },
    { basketType: 9 },
  );
  expect(describeBaskets(graded, baskets)).toBe('大 蓝筐 15元/个｜小 不押筐｜不押筐');
  jest.spyOn(configManager, 'getRules').mockReturnValue([{ id: '101', desc: '按件' }]);
  expect(describeRules(graded)).toBe('大 按件');
});

import type { Operand } from '@/core/num';
import { setUpStall } from '@/testing/setUpStall';
import type { GoodsFormLevel } from '../fields/GoodsFormLevel';
import { toText } from '../fields/goodsChecks';
import { getCustomBatchItemConfigObj } from '../fields/goodsFields';
import type { ProductVO, StallUnit } from '../models';
import { describeStock } from '../settings/summaries';
import { getInitUnits } from '../units/splitUnits';
import {
  addLevel,
  changePackKind,
  copyForm,
  createForm,
  type GoodsForm,
  gradeGoods,
  openForm,
  presetStock,
  removeLevel,
  type Step,
  shareStock,
  sortLevels,
  switchLevelStatus,
  withLevel,
} from './goodsForm';
import { canBeSaved, createSaveBody } from './saveBody';

const units: StallUnit[] = [
  { unitKey: 'J', unitName: '斤', unitType: 3 },
  { unitKey: 'P', unitName: '件', unitType: 1 },
  { unitKey: 'B', unitName: '箱', unitType: 1 },
];

const open = (rows: Partial<ProductVO>[], more: object = {}, library = units): GoodsForm =>
  openForm(
    {
      existLevel: rows.length > 1,
      productVOList: rows.map((row) => ({ productName: '番茄', packKind: 1, packWeight: 20, ...row })),
      ...more,
    },
    library,
  );

const done = (step: Step): GoodsForm => {
  if (typeof step === 'string') throw new Error(step);
  return step;
};
const change = (form: GoodsForm, index: number, values: Partial<GoodsFormLevel>) =>
  withLevel(form, form.levels[index].formId, values);
const outcome = (step: Step) => (typeof step === 'string' ? step : 'done');
const levelsOf = (form: GoodsForm) => createSaveBody(form, getCustomBatchItemConfigObj()).productLevelCmdList;

beforeEach(() => setUpStall({ enableBasket: '1' }));

test('each way to grade goods keeps its levels', () => {
  const form = createForm({ productName: '番茄', saleType: 1, packKind: 1 }, units);
  let graded = gradeGoods(form, true);
  graded = change(done(addLevel(change(graded, 0, { level: '大' }))), 1, { level: '小' });
  const single = gradeGoods({ ...graded, productName: '红番茄' }, false);
  expect(levelsOf(single).map(({ productName, level }) => [productName, level])).toEqual([
    ['红番茄', undefined],
  ]);
  expect(levelsOf(gradeGoods(single, true)).map(({ productName, level }) => [productName, level])).toEqual([
    ['红番茄', '大'],
    ['红番茄', '小'],
  ]);
});

test('a further level takes over units and pack kind, and how the first one is stocked', () => {
  const sold = { level: '大', unitPrice: 5, tradeFee: 1, productId: 7, sellFlag: 2, storageType: '2' };
  const form = open([{ ...sold, numberUnitKey: 'B', numberUnit: '箱' }], { existLevel: true });
  expect(levelsOf(done(addLevel(form)))[1]).toMatchObject({
    packKind: 1,
    numberUnitKey: 'B',
    packWeight: 0,
    unitPrice: undefined,
    level: '',
    productId: undefined,
    storageType: '2',
  });
  const shared = { ...done(addLevel(change(form, 0, { warningNum: '10' }))), uniteStock: true };
  expect(levelsOf(shared)[1].warningNum).toBe('10');
  const full = Array(34)
    .fill(0)
    .reduce((grown: GoodsForm) => done(addLevel(grown)), form);
  expect(outcome(addLevel(full))).toBe('最多添加35条');
});

test.each<[string, Partial<ProductVO>[], string]>([
  ['the only level', [{}], '至少需要保留一个货品等级'],
  ['one that was sold', [{ sellFlag: 2, saleType: 2 }, {}], '该货品等级已产生数据,无法删除'],
  ['one of a stock-in on consignment', [{ sellFlag: 1, saleType: 1 }, {}], '该货品等级已产生数据,无法删除'],
  ['one of a stock-in of own goods', [{ sellFlag: 1, saleType: 2 }, {}], 'done'],
])('removes %s', (_, rows, expected) => {
  const form = open(rows);
  expect(outcome(removeLevel(form, form.levels[0]))).toBe(expected);
});

test.each([
  ['one kind', [1, 1], 'done'],
  ['two kinds', [1, 2], '共用库存不支持多种包装类型'],
  ['split packs', [7, 7], '拆包货品不能共用库存'],
])('levels of %s share a stock', (_, kinds, expected) => {
  expect(outcome(shareStock(open(kinds.map((packKind) => ({ packKind }))), true))).toBe(expected);
});

test('levels that can’t share a stock don’t do so because the last goods did', () => {
  const sharesStock = (packKind: number) =>
    gradeGoods(presetStock(createForm({ saleType: 1, packKind }, units), true), true).uniteStock;
  expect([sharesStock(1), sharesStock(7)]).toEqual([true, undefined]);
});

test('levels with one stock are packed alike', () => {
  const form = open([{ mainStock: true }, {}, {}], { uniteStock: true });
  const [first, second] = form.levels;
  expect(done(changePackKind(form, first.formId, 3)).levels.map(({ packKind }) => packKind)).toEqual([
    3, 3, 3,
  ]);
  expect(changePackKind(form, second.formId, 3)).toBe('共用库存不支持多种包装类型');
  expect(changePackKind(form, first.formId, 7)).toBe('拆包货品不能共用库存');
  expect(outcome(switchLevelStatus(form, first))).toBe('共用库存货品的主等级不可单独启用、停用');
  expect(done(switchLevelStatus(form, second)).levels[1].productStatus).toBe(1);
});

test('levels that were sold keep their pack when the first one, which was not, gets another', () => {
  const form = open([{ mainStock: true }, { sellFlag: 2 }], { uniteStock: true });
  const [first] = form.levels;
  expect(outcome(changePackKind(form, first.formId, 3))).toBe('共用库存不支持多种包装类型');
  expect(outcome(changePackKind(form, first.formId, 1))).toBe('done');
});

test('sorts levels, and makes a copy new', () => {
  const form = open([{ productId: 1 }, { productId: 2 }, { productId: 3 }]);
  expect(levelsOf(sortLevels(form, [2, 0, 1])).map(({ productId }) => productId)).toEqual([3, 1, 2]);
  expect(levelsOf(copyForm(form)).map(({ productId }) => productId)).toEqual(Array(3).fill(undefined));
});

test('figures that the catalogue has as a text of 0 are as empty as those of 0', () => {
  const form = open([
    { packKind: 3, packWeight: '0', unitPrice: '0.00', tradeFee: '0', storageType: 2, warningNum: '0' },
  ]);
  const [level] = form.levels;
  expect([level.unitPrice, level.tradeFee].map(toText)).toEqual(['', '']);
  expect(describeStock(form.levels, false)).toBe('不允许库存超卖');
  expect(canBeSaved(done(changePackKind(form, level.formId, 1)), getCustomBatchItemConfigObj())).toBe(false);
});

test('goods that nobody has put into the online shop stay out of it', () => {
  expect(levelsOf(open([{ showStore: null }]))).toMatchObject([{ showStore: false }]);
});

test.each<[string, Partial<ProductVO>, object]>([
  ['a fixed pack', { packKind: 1 }, { packWeight: 20, numberUnitKey: 'B' }],
  ['a non-fixed pack', { packKind: 2 }, { packWeight: 20, numberUnitKey: 'B' }],
  ['a split pack', { packKind: 7, unitList: [] }, { unitList: [] }],
])('goods keep their units without the library: %s', (_, row, expected) => {
  const form = open([{ ...row, numberUnitKey: 'B', numberUnit: '箱' }], {}, []);
  expect(levelsOf(form)[0]).toMatchObject(expected);
});

test('whatever the catalogue has is valid until somebody touches it', () => {
  const config = getCustomBatchItemConfigObj();
  const form = open([{ productName: '番茄 A·级', packWeight: 6.125, unitPrice: '1.234' }]);
  expect(canBeSaved(form, config)).toBe(true);
  expect(canBeSaved(change(form, 0, { unitPrice: '5' }), config)).toBe(true);
  expect(canBeSaved(change(form, 0, { packWeight: '6.126' }), config)).toBe(false);
  expect(canBeSaved({ ...form, productName: '番茄 B·级' }, config)).toBe(false);
  const unitList = [
    { key: 'B', unitName: '箱', type: 1, level: 1, factor: 1, price: 1.234 },
    { key: 'J', unitName: '斤', type: 3, level: 2, factor: 0, price: '12345' },
  ];
  expect(canBeSaved(open([{ packKind: 7, unitList }]), config)).toBe(true);
});

test('goods that become a fixed pack are asked what it weighs, and those without a weight stay without', () => {
  const config = getCustomBatchItemConfigObj();
  for (const packWeight of [0, null]) {
    expect(canBeSaved(open([{ packKind: 1, packWeight }]), config)).toBe(true);
    const bulk = open([{ packKind: 3, packWeight }]);
    expect(canBeSaved(done(changePackKind(bulk, bulk.levels[0].formId, 1)), config)).toBe(false);
  }
});

const splitPack = (factor: Operand, price: Operand): Partial<GoodsFormLevel> => ({
  packKind: 7,
  hasUnits: true,
  unitList: getInitUnits(units).map((unit, place) => (place > 0 ? { ...unit, factor, price } : unit)),
});

test.each<[string, object, Partial<GoodsFormLevel>, boolean]>([
  ['as loaded', {}, {}, true],
  ['without a name, which the backend refuses', { productName: '' }, {}, true],
  ['with a wrong name', { productName: '番茄*' }, {}, false],
  ['with an empty weight', {}, { packWeight: '' }, false],
  ['with an empty weight that was sold', {}, { packWeight: '', sellFlag: 2 }, true],
  ['with a wrong price', {}, { unitPrice: '1.234' }, false],
  ['with an empty average weight', {}, { packKind: 2, packWeight: '' }, true],
  ['with a wrong average weight', {}, { packKind: 2, packWeight: '-1' }, false],
  ['as a split pack whose units nobody has touched', {}, { packKind: 7 }, false],
  ['as a split pack', {}, splitPack(20, 5.5), true],
  ['as a split pack that says not how many', {}, splitPack('', 5.5), false],
  ['as a split pack with a wrong price', {}, splitPack(20, '1.234'), false],
  ['graded, with a nameless level', { existLevel: true }, {}, false],
])('whether goods can be saved %s', (_, values, levelValues, expected) => {
  const form = { ...change(open([{ unitPrice: 3 }]), 0, levelValues), ...values };
  expect(canBeSaved(form, getCustomBatchItemConfigObj())).toBe(expected);
});

/*
 * Checks how the shared `configManager` turns one sample stall configuration into sale rules,
 * input fields, pack kinds, units and quantities. Each test starts from the same sample and a type
 * 2 login, and loads a variant when an extra entry matters. The sample is deliberately uneven,
 * with unsorted orders, a hidden rule, a rule without description and an empty pack kind, so that
 * filtering, sorting and defaults show in the results.
 */
import { UserInfoManager } from '../UserInfoManager';
import { configManager } from './configManager';
import type { RoleGroup } from './roleGroup';

// Sale rules, input items and units.

const roleGroup = (config: Record<string, string> = {}): RoleGroup => ({
  config,
  calcuStallConfigGroupLst: [
    {
      key: 1,
      rules: [
        { id: 13, order: 3, showFlag: true },
        { id: 14, order: 0, showFlag: false },
        { id: 11, order: 1, showFlag: true },
        { id: 12, order: 2, showFlag: true },
      ],
      ruleMap: { 11: '按件', 13: '按重', 14: '按箱' },
      goodsSaleTypeMap: { 11: '2' },
    },
  ],
  orderInterfaceConfigVoList: [
    { ruleKey: '11', itemKeyLst: [{ key: 'saleNumber' }, { key: 'unitTradeFee' }] },
    { ruleKey: '13', itemKeyLst: [{ key: 'saleWeight' }] },
  ],
  batchItemConfigVoLst: [
    { ruleGroupKey: 1, itemKeyLst: [] },
    {
      ruleGroupKey: 2,
      itemKeyLst: [
        { key: 'late', order: 7 },
        { key: 'early', order: 1 },
      ],
    },
    { ruleGroupKey: 3, itemKeyLst: [] },
  ],
  stallConfigGroupLst: [{ groupName: '散装', key: '3', order: 2 }, {}],
  unitMap: { productWeightUnit: ['斤', '公斤'], productNumberUnit: ['件', '箱'] },
});

const logIn = (type: number) => UserInfoManager.getInstance().setUserInfo({ type, permissionCodeList: [] });
// Loads the sample again for each test, since some tests replace the configuration or log in to
// another edition.
beforeEach(() => {
  logIn(2);
  configManager.init(roleGroup());
});

it('offers the shown and described rules in their order', () => {
  // Rule 14 is described but hidden and rule 12 is shown but has no description, so both drop out.
  // Rule 13 is listed first, yet its order 3 puts it after 11. The text '1' finds the group with
  // the numeric key 1.
  expect(configManager.getRules('1')).toEqual([
    { id: 11, desc: '按件', goodsSaleType: '2' },
    { id: 13, desc: '按重', goodsSaleType: undefined },
  ]);
  // The default is the first rule offered, here 11; kind 2 has no rule group and gets an empty
  // text.
  expect([configManager.getCalculateId(1), configManager.getCalculateId(2)]).toEqual([11, '']);
});

it('gives the cells of the rule, or of the first one', () => {
  const keys = (packKind: number, ruleId?: string | number) =>
    configManager.getPackItemKeyLst(packKind, ruleId).map(({ key }) => key);
  // An empty rule id falls back to the first offered rule, 11. An unknown id such as 99 does not,
  // and kind 2 gets nothing even for rule 11 because it has no rules.
  expect(keys(1, '')).toEqual(['saleNumber', 'unitTradeFee']);
  expect(keys(1, 13)).toEqual(['saleWeight']);
  expect(keys(1, 99)).toEqual([]);
  expect(keys(2, 11)).toEqual([]);
});

it('leaves the trade fee out in the phone minimal edition while it is off', () => {
  // The type 2 edition keeps `unitTradeFee` without a `tradeFee` entry, as the test above shows;
  // type 1 needs the fee enabled.
  logIn(1);
  expect(configManager.getPackItemKeyLst(1).map(({ key }) => key)).toEqual(['saleNumber']);
  configManager.init(roleGroup({ tradeFee: '{"enable":true}' }));
  expect(configManager.getPackItemKeyLst(1).map(({ key }) => key)).toEqual(['saleNumber', 'unitTradeFee']);
});

describe('fields of non-fixed packs', () => {
  const keys = (packKind: number | string) =>
    configManager.getBatchConfigItemKeyList(packKind).map(({ key }) => key);

  it('hold the weight deduction once, when the stall has one', () => {
    expect(keys(2)).toEqual(['early', 'late']);
    configManager.init(roleGroup({ iceWeight: '{"enable":true,"showName":""}' }));
    expect(keys('2')).toEqual(['early', 'late']);
    // Order 6 places the deduction between 1 and 7. Asking twice shows that the field isn't added
    // to the stored list, where it would pile up.
    expect(keys(2)).toEqual(['early', 'iceWeight', 'late']);
    expect(keys(2)).toEqual(['early', 'iceWeight', 'late']);
    expect(configManager.getBatchConfigItemKeyList(2)[1]).toEqual({
      key: 'iceWeight',
      desc: '去皮',
      order: 6,
      showDesc: true,
      unit: '斤/件',
    });
  });

  it('are the caller’s own', () => {
    // Changes a field and not just the list, so a copy of the list alone would fail here.
    configManager.getBatchConfigItemKeyList(2)[0].key = 'changed';
    expect(keys(2)).toEqual(['early', 'late']);
  });
});

it('lists the pack kinds in the order of the backend', () => {
  // Order 2 stays ahead of order 0, so the list isn't sorted. Keys become numbers, and an empty
  // record gets key 1, order 0 and an empty name.
  expect(configManager.getSaleTypeData()).toEqual([
    { groupName: '散装', key: 3, order: 2 },
    { groupName: '', key: 1, order: 0 },
  ]);
});

it.each([
  [{ packKind: 1, numberUnit: '件' }, '件', '件'],
  [{ packKind: 2, numberUnit: '件' }, '斤', '件'],
  [{ goodsKindType: '3', packKind: 1, productNumberUnit: '箱' }, '斤', '箱'],
  [{ goodsPackId: 5 }, '斤', ''],
  [{ packKind: 7, numberUnit: '袋' }, '袋', '袋'],
  [{ packKind: 3, extend3: '元/件/大' }, '件', ''],
  [{ packKind: 3, extend3: '元' }, undefined, ''],
])('tells the units of %j', (goods, saleUnit, numberUnit) => {
  // `goodsKindType` '3' outranks `packKind` 1, so those goods sell by weight. A price text wins
  // over the kind: '元/件/大' gives its second part, 件, and '元' has none, so the sale unit is
  // undefined.
  expect(configManager.getUnitWithData(goods)).toEqual({ saleUnit, weightUnit: '斤', numberUnit });
});

it.each([
  [{ packKind: 1, saleNumber: 2, saleWeight: 30 }, 2, undefined, '定装'],
  [{ packKind: 2, saleNumber: 2, saleWeight: 30 }, 2, 30, '非定装'],
  [{ packKind: 3, saleNumber: 2, saleWeight: 0 }, 0, 0, '散装'],
  [{ packKind: '5', saleWeight: 30 }, 30, 30, '郊菜'],
  [{ packKind: 7, saleNumber: 2, saleWeight: 30 }, 2, undefined, '多单位'],
  [{ saleWeight: 30 }, 0, undefined, '定装'],
])('tells how %j is sold', (line, number, weight, type) => {
  // A weight of 0 is reported as undefined in `saleWeight`, which only holds figures above 0,
  // while `weight` keeps the 0.
  expect(configManager.getSaleWithData(line)).toMatchObject({
    number,
    type,
    saleWeight: line.saleWeight || undefined,
  });
  // Read on its own because some kinds, such as 7, have no `weight` property at all, and here that
  // equals undefined.
  expect(configManager.getSaleWithData(line).weight).toBe(weight);
});

it('tells the weight of fixed packs when receipts show it', () => {
  // Without this entry the same kind has no weight, as in the first row above.
  configManager.init(roleGroup({ enable_print_goods_weight: 'true' }));
  expect(configManager.getSaleWithData({ packKind: 1, saleWeight: 30 }).weight).toBe(30);
});

it('combines the stall’s units by pack kind', () => {
  const values = (list: { value: string }[]) => list.map(({ value }) => value);
  expect(configManager.getUnitKeyValueListWithKey(1)).toEqual([
    { key: 0, value: '件' },
    { key: 1, value: '箱' },
  ]);
  // Index 1 picks 箱, and each weight unit is then put over it.
  expect(values(configManager.getPackWeightKeyValueListWithKeyAndIndex(1, 1))).toEqual(['斤/箱', '公斤/箱']);
  expect(values(configManager.getUnitKeyValueListWithKey(3))).toEqual(['斤', '公斤']);
  // The sample has no field group for kind 5, so there are no units to list.
  expect(values(configManager.getUnitKeyValueListWithKey(5))).toEqual([]);
  const price = (kind: number, index: number) =>
    configManager.getUnitPriceKeyValueListWithKeyAndIndex(kind, index).value;
  // For kind 2 the index counts weight units, so 1 gives 公斤 although the goods are counted in 件 or
  // 箱. An index past the end gives an empty text.
  expect([price(1, 0), price(2, 1), price(2, 5), price(3, 1), price(3, 5)]).toEqual([
    '元/件',
    '元/公斤',
    '',
    '元/公斤',
    '',
  ]);
});

it('has nothing to tell before a configuration is loaded', () => {
  // Replaces the sample with nothing; accessors must then answer with empty lists, texts or
  // objects instead of throwing.
  configManager.init({});
  expect([
    configManager.getRules(1),
    configManager.getCalculateId(1),
    configManager.getPackItemKeyLst(1),
    configManager.getBatchConfigItemKeyList(2),
    configManager.getSaleTypeData(),
    configManager.getUnitWithData({ packKind: 1 }),
    configManager.getSaleWithData({ packKind: 1 }),
    configManager.getUiRenderListWithKey(1),
    configManager.getUnitKeyValueListWithKey(1),
  ]).toEqual([[], '', [], [], [], {}, {}, [], []]);
});

/*
 * Runs the rules for completing a memo order as plain functions, without drawing a screen: typing
 * into the table and into the popup, the texts, the order of touch, batches, and the way of a
 * record in and out. Which weights a line asks for comes from configManager, so setRules fills it
 * before each test, and tests about units fill it again. The rows name a line, the modes and what
 * must come out.
 */
import type { MemoReplenishItem } from '@/core/api/memoApi';
import { PACK_KIND } from '@/core/enums';
import { configManager } from '@/login/config/configManager';
import { checkIfSelectBatch, getBatchText } from './batches';
import { changeFigure, type FigureKey, type TypingModes } from './changeFigure';
import { prepareDetail } from './prepareDetail';
import { emptyDetail, readDetail } from './readDetail';
import { getTouchList, getWeighingCells, getWeightDescription, type WeighingModes } from './weighing';
import { changeWeight, findWeightFault, finishWeights, getWeightFields, type WeightKey } from './weightEntry';

const { ding_zhuang, fei_ding_zhuang, san_zhuang, jiao_cai, chai_bao } = PACK_KIND;
/**
 * The average modes set isAverageOn and keepsAverage together, as a stall that offers averages
 * would; one row below sets keepsAverage alone.
 */
const off: TypingModes = { isTruckOn: false, isAverageOn: false, keepsAverage: false };
const truck: TypingModes = { ...off, isTruckOn: true };
const average: TypingModes = { ...off, isAverageOn: true, keepsAverage: true };

/**
 * The scale's unit is given on its own, because it may differ from the weight unit of the stall.
 */
const scaleIn = (unit: string) => [
  { key: 'grossWeight', desc: '毛重', order: 2, unit },
  { key: 'tareWeight', desc: '皮重', order: 3, unit },
];
const weight = { key: 'saleWeight', desc: '重量', order: 5, unitRule: 2 };
const ice = { key: 'ice_exclude', desc: '去皮', order: 9, unitRule: 5 };

/** Non-fixed packs lose ice, and one of their rules knows no scale. */
function setRules(scaleUnit = '斤', weight_unit = '斤'): void {
  // The first digit of a rule's id ties it to a pack kind, since setRules picks the rules of a
  // kind by that prefix.
  const rules: Record<string, object[]> = {
    '201': [...scaleIn(scaleUnit), weight, ice],
    '202': [weight, ice],
    '301': [...scaleIn(scaleUnit), weight],
    '501': [...scaleIn(scaleUnit), weight],
  };
  // The same ids appear in the groups and in the list of cells, and the lines below name one of
  // them as their calculationKey. All three have to agree.
  configManager.init({
    config: { weight_unit },
    calcuStallConfigGroupLst: [fei_ding_zhuang, san_zhuang, jiao_cai].map((key) => ({
      key,
      rules: Object.keys(rules)
        .filter((id) => id.startsWith(String(key)))
        .map((id, order) => ({ id, order, showFlag: true })),
      ruleMap: Object.fromEntries(Object.keys(rules).map((id) => [id, '按重量'])),
    })),
    orderInterfaceConfigVoList: Object.entries(rules).map(([ruleKey, itemKeyLst]) => ({
      ruleKey,
      itemKeyLst,
    })),
  });
}
// configManager is shared, so units set by one test would otherwise reach the next.
beforeEach(() => setRules());

const packs: MemoReplenishItem = { packKind: fei_ding_zhuang, calculationKey: '201', numberUnit: '筐' };

describe('a figure that is typed into the table', () => {
  // Holds remains of an earlier weighing, so that the rows show which of them typing sets to 0 and
  // which survive.
  const weighed = { ...packs, grossWeight: 90, tareWeight: 10, realPackWeight: 12.5 };
  // Ice is counted per pack: 10 packs at 0.5 take 5 off 100 and leave 95. With a known average the
  // count makes the weight, so 4 packs of 12.5 are 50, and half a pack of 12.35 is 6.175, expected
  // as 6.18. With the truck switch on, gross and tare stay, and 80 less 8 packs at 1 gives 72.
  test.each<[string, MemoReplenishItem, FigureKey, string, TypingModes, MemoReplenishItem]>([
    [
      'the count of fixed packs',
      { packKind: '1', packWeight: '20' },
      'saleNumber',
      '3',
      off,
      { saleNumber: '3', saleWeight: 60, originSaleWeight: 60 },
    ],
    [
      'the count of other packs',
      { ...weighed, originSaleWeight: 100, iceExclude: 0.5 },
      'saleNumber',
      '10',
      off,
      { saleWeight: 95, originSaleWeight: 100, grossWeight: 0, tareWeight: 0, realPackWeight: 0 },
    ],
    [
      'the count before anything was weighed: ice alone is no weight',
      { ...packs, originSaleWeight: 0, iceExclude: 0.5 },
      'saleNumber',
      '4',
      off,
      { saleWeight: 0, originSaleWeight: 0, grossWeight: 0, tareWeight: 0, realPackWeight: 0 },
    ],
    [
      'the count while the average is known',
      { ...weighed, originSaleWeight: 100, iceExclude: 0 },
      'saleNumber',
      '4',
      average,
      { saleWeight: 50, originSaleWeight: 50, grossWeight: 0, tareWeight: 0, realPackWeight: 12.5 },
    ],
    [
      'half a pack, which weighs what it does at the counter',
      { ...packs, realPackWeight: 12.35, iceExclude: 0 },
      'saleNumber',
      '0.5',
      average,
      { saleWeight: 6.18, originSaleWeight: 6.18, grossWeight: 0, tareWeight: 0 },
    ],
    [
      'the count while there is no average: the weight stays',
      { ...packs, originSaleWeight: 100, iceExclude: 0.5 },
      'saleNumber',
      '4',
      average,
      { saleWeight: 98, originSaleWeight: 100, grossWeight: 0, tareWeight: 0, realPackWeight: 0 },
    ],
    [
      'the count of what was on the scale',
      { ...weighed, originSaleWeight: 80, iceExclude: 1 },
      'saleNumber',
      '8',
      truck,
      { saleWeight: 72, originSaleWeight: 80, grossWeight: 90, tareWeight: 10, realPackWeight: 12.5 },
    ],
    [
      'a weight',
      { ...weighed, packKind: san_zhuang, iceExclude: 0 },
      'saleWeight',
      '30.1',
      off,
      { saleWeight: '30.1', originSaleWeight: 30.1, grossWeight: 0, tareWeight: 0, realPackWeight: 0 },
    ],
    [
      'a weight while the switch for averages is left on',
      { ...weighed, iceExclude: '0.1', saleNumber: '3' },
      'saleWeight',
      '0.2',
      { ...off, keepsAverage: true },
      { originSaleWeight: 0.5, grossWeight: 0, tareWeight: 0, realPackWeight: 12.5 },
    ],
    [
      'a price',
      { ...weighed, saleWeight: 80 },
      'unitPrice',
      '2.5',
      off,
      { unitPrice: '2.5', saleWeight: 80 },
    ],
  ])('%s', (_, item, key, text, modes, expected) => {
    // Line and typed text are spread in before the expected fields, so whatever a row doesn't list
    // has to come back unchanged.
    expect(changeFigure(item, key, text, modes)).toEqual({ ...item, [key]: text, ...expected });
  });
});

describe('a weight that is typed into the popup', () => {
  // Hands the line from one entry to the next, so the order of the pairs matters. The cells are
  // worked out again from the line at each step.
  const type = (
    item: MemoReplenishItem,
    modes: WeighingModes,
    weightUnit: string,
    ...typed: [WeightKey, string][]
  ) =>
    typed.reduce(
      (good, [key, text]) => changeWeight(good, key, text, getWeighingCells(good), modes, weightUnit),
      item,
    );

  // One 公斤 is two 斤: 25 斤 are 12.5 公斤, 30 less 2 are 28 斤 or 14 公斤, and 10 less 1 are 9 公斤 or 18
  // 斤.
  test.each<[string, string, string, string, string, number]>([
    ['the scale in 斤, the stall in 公斤', '斤', '公斤', '25', '0', 12.5],
    ['the same with a tare', '斤', '公斤', '30', '2', 14],
    ['the scale in 公斤, the stall in 斤', '公斤', '斤', '10', '1', 18],
  ])('%s', (_, scaleUnit, weightUnit, gross, tare, net) => {
    // Has to come before the typing, which looks up the scale's unit through the cells.
    setRules(scaleUnit, weightUnit);
    const good = type(packs, truck, weightUnit, ['grossWeight', gross], ['tareWeight', tare]);
    // Both weights are equal because no ice was entered.
    expect(good).toMatchObject({ originSaleWeight: net, saleWeight: net });
  });

  test('more tare than gross weighs nothing, and is refused', () => {
    const good = type(packs, truck, '斤', ['grossWeight', '3'], ['tareWeight', '5']);
    // The net weight stops at 0 instead of becoming -2.
    expect(good).toMatchObject({ originSaleWeight: 3, saleWeight: 0 });
    // No fields are passed, so this fault has to be found from the weights of the line itself.
    expect(findWeightFault(finishWeights(good), [])).toBe('皮重不能大于毛重');
  });

  test('ice comes off the weight', () => {
    // Gross and tare are left from an earlier weighing. Typing the weight by hand must clear them,
    // or they would contradict the 100.
    const line = { ...packs, saleNumber: '10', grossWeight: 9, tareWeight: 1 };
    const typed = type(line, off, '斤', ['originSaleWeight', '100'], ['iceExclude', '0.5']);
    expect(typed).toMatchObject({ saleWeight: 95, grossWeight: 0, tareWeight: 0 });
    // Nothing has been on the scale: what was typed before holds.
    const onTruck = type({ ...packs, saleNumber: 10, originSaleWeight: 100 }, truck, '斤', [
      'iceExclude',
      '0.5',
    ]);
    expect(onTruck).toMatchObject({ originSaleWeight: 100, saleWeight: 95 });
    // Nor has anybody entered an average.
    const withoutAverage = type({ ...packs, originSaleWeight: 100 }, average, '斤', ['iceExclude', '0']);
    // Counting the missing average as 0 would wipe out the 100.
    expect(withoutAverage).toMatchObject({ originSaleWeight: 100, saleWeight: 100 });
  });

  test('the average counts for each piece, and can’t be less than the ice', () => {
    const good = type(
      { ...packs, saleNumber: 4 },
      average,
      '斤',
      ['realPackWeight', '12.5'],
      ['iceExclude', '13'],
    );
    // 4 packs of 12.5 weigh 50, and 4 times 13 of ice is 52, so nothing is left and the net weight
    // is held at 0.
    expect(good).toMatchObject({ originSaleWeight: 50, saleWeight: 0 });
    const fields = getWeightFields(good, getWeighingCells(good), average, '斤');
    expect(findWeightFault(finishWeights(good), fields)).toBe('去皮不能大于均重');
    // Clearing the ice removes the fault: an empty entry passes once finishWeights has run.
    expect(findWeightFault(finishWeights({ ...good, iceExclude: '' }), fields)).toBeUndefined();
  });

  // Rule 202 has no gross or tare cell, so with the truck switch on only the ice is left to type.
  // For rule 201 the average takes the place of gross and tare.
  test.each<[string, WeighingModes, string, string[]]>([
    ['201', truck, '斤', ['毛重 斤', '皮重 斤', '去皮 斤/筐']],
    ['201', average, '斤', ['均重 斤/筐', '去皮 斤/筐']],
    ['202', off, '斤', ['重量 斤', '去皮 斤/筐']],
    ['202', truck, '斤', ['去皮 斤/筐']],
  ])('rule %s asks for %j', (calculationKey, modes, weightUnit, expected) => {
    const good = { ...packs, calculationKey };
    const fields = getWeightFields(good, getWeighingCells(good), modes, weightUnit);
    expect(fields.map(({ title, unit }) => `${title} ${unit}`)).toEqual(expected);
  });
});

// When no gross weight was entered, originSaleWeight stands in for it, so 10 packs at 0.5 read as
// 100 gross and 5 of ice. A text that isn't empty ends in a space, and fixed packs give none even
// with a gross weight.
test.each<[string, MemoReplenishItem, string]>([
  ['gross and tare', { grossWeight: '32.0', tareWeight: 2 }, '毛32斤 皮2斤 '],
  ['ice', { iceExclude: 0.5, saleNumber: 10, originSaleWeight: 100 }, '毛100斤 去皮5斤 '],
  ['all', { grossWeight: 32, iceExclude: '0.5', saleNumber: '2' }, '毛32斤 皮0斤 去皮1斤 '],
  ['a plain weight', { originSaleWeight: 100, saleWeight: 100 }, ''],
  ['fixed packs', { packKind: ding_zhuang, grossWeight: 32 }, ''],
])('what tells of %s', (_, fields, text) => {
  const item = { ...packs, ...fields };
  expect(getWeightDescription(item, getWeighingCells(item), '斤')).toBe(text);
});

test('下一项 skips what isn’t typed into the table', () => {
  // Only the non-fixed packs get a rule, and it is the one without scale cells.
  const items = [ding_zhuang, fei_ding_zhuang, san_zhuang, jiao_cai, chai_bao].map((packKind) => ({
    packKind,
    calculationKey: packKind === fei_ding_zhuang ? '202' : null,
  }));
  // The last three characters of a level are its row and column, such as 2-1. A level ending in
  // "ble" stands for a place that isn't typed into, and is written as a dash.
  const typed = (modes: WeighingModes) =>
    getTouchList(items, items.map(getWeighingCells), modes).map((level) =>
      level.slice(-3).replace('ble', '-'),
    );
  expect(typed(off).join(' ')).toBe('0-0 - 0-2 1-0 - 1-2 - 2-1 2-2 - 3-1 3-2 4-0 - 4-2');
  expect(typed(truck).join(' ')).toBe('0-0 - 0-2 1-0 - 1-2 - - 2-2 - - 3-2 4-0 - 4-2');
});

// Goods of productSaleType 1 need a batch even in stall type 3. Those of type 2 need none in stall
// types 2 and 3, but do in type 5.
test.each<[MemoReplenishItem, number, boolean, string]>([
  [{ batchId: '7', supplierName: '李老板', carNo: 12, productSaleType: 1 }, 1, false, '李老板 0012'],
  [{ batchId: 0, supplierName: '李老板', productSaleType: '1' }, 3, true, ''],
  [{ batchId: null, productSaleType: 2 }, 3, false, ''],
  [{ productSaleType: 2 }, 2, false, ''],
  [{ productSaleType: 2 }, 5, true, ''],
])('batch of %j in a stall of type %i', (item, stallSaleType, isMissing, text) => {
  // The second row has a supplier but no batch, and its text must still be empty.
  expect([checkIfSelectBatch(item, stallSaleType), getBatchText(item)]).toEqual([isMissing, text]);
});

test('a record goes back as it came, with the weights before the ice and the scale’s unit', () => {
  // 95 net and 10 packs at 0.5 of ice make 100 before the ice. The unit 公斤 gives way to the 斤 of
  // the gross cell.
  const item = { ...packs, saleWeight: '95', iceExclude: 0.5, saleNumber: '10', weightUnit: '公斤', id: 5 };
  // No rule is set up for this kind, so there is no scale unit to send, and its own weightUnit is
  // dropped.
  const loose = { packKind: 7, saleWeight: '', weightUnit: '公斤' };
  const detail = readDetail({ orderNo: '1', packStatus: null, itemList: [item, loose] });
  expect(prepareDetail(detail).itemList).toEqual([
    {
      ...item,
      originSaleWeight: 100,
      grossWeight: 0,
      tareWeight: 0,
      grossWeightUnit: '斤',
      weightUnit: '斤',
    },
    expect.not.objectContaining({ weightUnit: '公斤' }),
  ]);
  expect(readDetail(null)).toEqual(emptyDetail);
  // Adding the ice regardless would send 3 times 0.5, so 1.5, for goods that were never weighed.
  const unweighed = { ...packs, saleNumber: 3, iceExclude: 0.5, saleWeight: 0, originSaleWeight: 0 };
  const { itemList } = prepareDetail(readDetail({ itemList: [unweighed] }));
  expect(itemList).toMatchObject([{ originSaleWeight: 0 }]);
});

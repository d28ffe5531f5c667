/*
 * The tests follow a cart line's cells from creation to correction. One builder makes cells for
 * goods being added, another for a line that the backend returns, and a change function then
 * writes one cell and, in place, those that depend on it. The remaining tests cover the input
 * limits, the conversion of weight units and the wording of stock. Units, rules and fee names come
 * from the stall's settings, so the stall has to be set up before cells are built.
 */
import { getUnitByRule } from '@/business/goods/units/packUnits';
import { setUpStall } from '@/testing/setUpStall';
import {
  changeGoodsEditItemModelListItemValue,
  changeSaleWeightValue,
  fetchItemWithKey,
} from './goodsEditItemUtil';
import {
  checkInputListValidate,
  createAddGoodsInputItemList,
  createInputItemListWithData,
  getStockDescModel,
  getStockDiff,
} from './goodsInputItems';
import { getWeightUnitExChange4BtScale } from './goodsPackUtil';
import { type GoodsEditItemModel, GoodsEditItemType } from './state';

// The tables of `it.each` are evaluated before this runs, so they hold plain data and the cells
// are built inside the test bodies.
beforeEach(() => setUpStall());

/**
 * Turns type values back into names for `written`. A cell without a unit leaves two spaces in its
 * text, and one without a value either leaves three, as in "remark   remark".
 */
const typeNames = Object.fromEntries(Object.entries(GoodsEditItemType).map(([name, type]) => [type, name]));
/** Each cell as "key value unit type". */
const written = (cells: GoodsEditItemModel[]) =>
  cells.map(({ key, value, unit, type }) => `${key} ${value} ${unit} ${typeNames[type ?? 0]}`);

describe('the cells of goods being added', () => {
  const ding = { packKind: 1, numberUnit: '箱', unitPrice: 85.5, tradeFee: 0.5, isIncludeTrade: 1 };

  // The third column holds the chosen unit, the rule id, `hideScaleWeights` and `averageWeightOn`.
  // The net weight is a label when scale cells are present or the average is on, and an input
  // otherwise. A chosen unit brings its own price: the split packs show 8, not the 40 of the
  // goods.
  it.each([
    [
      'fixed packs without baskets',
      { ...ding, basketType: 0 },
      [null, '', true, false],
      [
        'saleNumber 0 箱 input',
        'unitPrice 85.5 元/箱 input',
        'unitTradeFee 0.5 元/箱 input',
        'isIncludeTrade true  switch',
        'remark   remark',
      ],
    ],
    [
      'fixed packs in baskets',
      { ...ding, basketType: 3, basketUnitPrice: 15, isIncludeTrade: undefined },
      [null, '101', true, false],
      [
        'saleNumber 0 箱 input',
        'unitPrice 85.5 元/箱 input',
        'unitTradeFee 0.5 元/箱 input',
        'isIncludeTrade false  switch',
        'basketCount 0 个 input',
        'basketType 3  none',
        'basketUnitPrice 15  none',
        'remark   remark',
      ],
    ],
    [
      'non-fixed packs by their average weight',
      { packKind: 2, numberUnit: '筐', iceWeight: 0.5 },
      [null, '', true, true],
      [
        'saleNumber 0 筐 input',
        'realPackWeight 0 斤/筐 input',
        'saleWeight 0 斤 label',
        'unitPrice 0 元/斤 input',
        'ice_exclude 0.5 斤/筐 input',
        'unitPackPrice 0 元/筐 input',
        'remark   remark',
      ],
    ],
    [
      'bulk on the truck scale',
      { packKind: 3, unitPrice: 1.15 },
      [null, '', false, false],
      [
        'tareWeight 0 公斤 input',
        'grossWeight 0 公斤 input',
        'saleWeight 0 斤 label',
        'unitPrice 1.15 元/斤 input',
        'remark   remark',
      ],
    ],
    [
      'greens without a scale',
      { packKind: 5, unitPrice: 2 },
      [null, '', true, false],
      ['saleWeight 0 斤 input', 'unitPrice 2 元/斤 input', 'remark   remark'],
    ],
    [
      'split packs by the chosen unit',
      { packKind: 7, numberUnit: '箱', unitPrice: 40 },
      [{ key: 'K2', unitName: '盒', price: 8, type: 2 }, '', true, false],
      ['saleNumber 0 盒 input', 'unitPrice 8 元/盒 input', 'unitKey K2  none', 'remark   remark'],
    ],
  ] as const)('%s', (_, goods, [unit, rule, hideScale, average], cells) => {
    // The builder writes units onto the goods it gets, so it is given a copy and the row stays as
    // written.
    expect(written(createAddGoodsInputItemList({ ...goods }, unit, rule, hideScale, average))).toEqual(cells);
  });

  // `extend3` is taken from the price cell and `grossWeightUnit` from the gross cell. With a
  // chosen unit, `numberUnit` is replaced as well, here 箱 by 盒.
  it('leave their units on the goods, for the line to carry on', () => {
    const bulk = { packKind: 3 };
    createAddGoodsInputItemList(bulk);
    expect(bulk).toEqual({ packKind: 3, extend3: '元/斤', grossWeightUnit: '公斤' });
    const split = { packKind: 7, numberUnit: '箱' };
    const cells = createAddGoodsInputItemList(split, { key: 'K2', unitName: '盒', price: 8, type: 2 });
    expect(split).toEqual({ packKind: 7, numberUnit: '盒', extend3: '元/盒' });
    expect(fetchItemWithKey(cells, 'saleNumber').unitType).toBe(2);
  });

  it('put gross before tare where the stall weighs so, each time anew', () => {
    setUpStall({ enableGrossFirst: 'true' });
    const keys = () => createAddGoodsInputItemList({ packKind: 3 }).map(({ key }) => key);
    expect(keys().slice(0, 2)).toEqual(['grossWeight', 'tareWeight']);
    // Two more calls must agree: swapping shared templates in place would flip the order with
    // every call.
    expect(keys()).toEqual(keys());
  });

  it('are named as the stall names its fees', () => {
    setUpStall({ iceWeight: '{"showName":"去冰"}' });
    const cells = createAddGoodsInputItemList({ packKind: 2 });
    expect(fetchItemWithKey(cells, 'ice_exclude').desc).toBe('去冰');
  });
});

describe('the cells of a line of the backend', () => {
  // `originSaleWeight` wins over `saleWeight`: 10 baskets at 0.5 account for the 5 between 455.5
  // and 450.5, and pricing would deduct them again. The net weight stays an input because the line
  // has no gross or tare weight, although cells for both are there.
  it('hold what was entered, not what is left after deductions', () => {
    const cells = createInputItemListWithData({
      packKind: 2,
      calculationKey: '201',
      numberUnit: '筐',
      originSaleWeight: 455.5,
      expression: { saleNumberExpression: '4+6', saleWeightExpression: '400+55.5' },
      saleNumber: 10,
      saleWeight: 450.5,
      unitPrice: 2.35,
      ice_exclude: 0.5,
      remark: '不要烂叶',
    });
    expect(written(cells)).toEqual([
      'saleNumber 10 筐 input',
      'tareWeight 0 公斤 input',
      'grossWeight 0 公斤 input',
      'realPackWeight 0 斤/筐 input',
      'saleWeight 455.5 斤 input',
      'unitPrice 2.35 元/斤 input',
      'ice_exclude 0.5 斤/筐 input',
      'unitPackPrice 0 元/筐 input',
      'remark 不要烂叶  remark',
    ]);
    expect(cells.map(({ expression }) => expression).filter(Boolean)).toEqual(['4+6', '400+55.5']);
  });

  // Without a `calculationKey` the rule comes from `extend2`. Entries of `goodsFieldsList` replace
  // the line's own fields even when empty, so the price becomes 0 and not 9.
  it('take the rule of an order record and the values of its list', () => {
    const cells = createInputItemListWithData({
      packKind: 7,
      extend2: '701',
      unitKey: 'K2',
      unitType: 2,
      numberUnit: '盒',
      goodsFieldsList: [
        { key: 'saleNumber', value: '2' },
        { key: 'unitPrice', value: '' },
      ],
      saleNumber: 9,
      unitPrice: 9,
    });
    expect(written(cells)).toEqual([
      'saleNumber 2 盒 input',
      'unitPrice 0 元/盒 input',
      'unitKey K2  none',
      'remark   remark',
    ]);
  });

  it('hold what was entered also when the stall has dropped the rule since', () => {
    const cells = createInputItemListWithData({
      packKind: 1,
      calculationKey: '109',
      saleNumber: 3,
      unitPrice: 85.5,
    });
    // A missing cell would give undefined here, as `fetchItemWithKey` returns an empty object for
    // it.
    expect(['saleNumber', 'unitPrice'].map((key) => fetchItemWithKey(cells, key).value)).toEqual([3, 85.5]);
  });

  it('show the net weight as computed when the line was weighed', () => {
    const line = { packKind: 3, grossWeight: 150.25, saleWeight: 240.5 };
    expect(fetchItemWithKey(createInputItemListWithData(line), 'saleWeight').type).toBe(
      GoodsEditItemType.label,
    );
  });

  // Otherwise no line that was priced once equals a new one.
  it('keep a switch that is off', () => {
    const cells = createInputItemListWithData({ packKind: 1, isIncludeTrade: false });
    expect(fetchItemWithKey(cells, 'isIncludeTrade').value).toBe(false);
    // The text '0' is truthy, so a plain truth test would turn the switch on.
    const asText = createInputItemListWithData({
      packKind: 1,
      goodsFieldsList: [{ key: 'isIncludeTrade', value: '0' }],
    });
    expect(fetchItemWithKey(asText, 'isIncludeTrade').value).toBe(false);
  });
});

describe('a changed cell', () => {
  const cell = (key: string, value: number | string = 0, unit = ''): GoodsEditItemModel => ({
    key,
    value,
    unit,
  });
  // The tests address these cells by position: gross 0, tare 1, net 2. The net starts at 99, which
  // no row expects, so a weight that wasn't recomputed shows up.
  const weighed = (gross: number | string, tare: number | string, grossUnit: string, netUnit: string) => [
    cell('grossWeight', gross, grossUnit),
    cell('tareWeight', tare, grossUnit),
    cell('saleWeight', 99, netUnit),
  ];

  // 150.25 less 30 is 120.25 公斤, or 240.5 斤. Going the other way, 0.03 斤 halves to 0.015 and is
  // raised to 0.02, while 0.14 gives exactly 0.07. A tare above the gross ends at 0, and an empty
  // gross counts as 0. 0.3 less 0.1 must be exactly 0.2, which plain floating point misses.
  it.each([
    ['10', 1, '公斤', '斤', 18],
    ['150.25', '30', '公斤', '斤', 240.5],
    ['0.3', '0.1', '斤', '斤', 0.2],
    ['3', 0, '斤', '公斤', 1.5],
    ['0.03', 0, '斤', '公斤', 0.02],
    ['0.14', 0, '斤', '公斤', 0.07],
    ['5', 6, '公斤', '斤', 0],
    ['', 0, '公斤', '斤', 0],
  ])('gross %s less tare %s in %s is in %s %d', (gross, tare, grossUnit, netUnit, net) => {
    const cells = weighed(0, tare, grossUnit, netUnit);
    changeGoodsEditItemModelListItemValue(cells, 0, { newValue: gross }, {}, true, false);
    expect(cells[2]).toMatchObject({ value: net, expression: String(net) });
    // The same weights entered in the other order: a changed tare must lead to the same net as a
    // changed gross.
    const again = weighed(gross, 0, grossUnit, netUnit);
    changeGoodsEditItemModelListItemValue(again, 1, { newValue: tare }, {}, true, false);
    expect(again[2].value).toBe(net);
  });

  // The average takes precedence over the pack weight: 3 times 20.1 is 60.3, not 7.5. 2.5 times
  // 0.41 is 1.025 and rounds to 1.03. Where 99 is expected, the count must leave the weight alone.
  it.each([
    ['fixed by pack weight', { goodsKindType: 2, packWeight: 2.5 }, '3', false, false, 7.5],
    ['to the hundredth, halves up', { goodsKindType: 2, packWeight: 0.41 }, '2.5', false, false, 1.03],
    ['by 均重', { goodsKindType: 2, packWeight: 2.5 }, '3', false, true, 60.3],
    ['not with the truck scale', { goodsKindType: 2, packWeight: 2.5 }, '3', true, false, 99],
    ['not without a pack weight', { goodsKindType: 2, packWeight: 0 }, '3', false, false, 99],
    ['not for fixed packs', { goodsKindType: 1, packWeight: 2.5 }, '3', false, false, 99],
  ])('the count sets the weight: %s', (_, goods, count, truck, average, weight) => {
    const cells = [cell('saleNumber'), cell('realPackWeight', '20.1'), cell('saleWeight', 99)];
    // The expression is only stored next to the count, never evaluated, so it needn't match the
    // row's number.
    const change = { newValue: count, expression: '1+2' };
    changeGoodsEditItemModelListItemValue(cells, 0, change, goods, truck, average);
    expect(cells[2].value).toBe(weight);
    expect(cells[0]).toMatchObject({ value: count, expression: '1+2' });
  });

  // The same goods and count give 7.5 in the ordinary edition.
  it('leaves the weight alone in the phone minimal edition', () => {
    setUpStall({}, { type: 1 });
    const cells = [cell('saleNumber'), cell('saleWeight', 99)];
    const goods = { goodsKindType: 2, packWeight: 2.5 };
    changeGoodsEditItemModelListItemValue(cells, 0, { newValue: '3' }, goods, false, false);
    expect(cells[1].value).toBe(99);
  });

  // 2.7 is cut to 2 baskets, not rounded to 3. At level 3 the earlier 7 stays.
  it.each([
    [0, 2],
    [3, 7],
  ])('the count sets whole baskets, unless in the smallest unit (level %i)', (unitType, baskets) => {
    const cells = [{ ...cell('saleNumber'), unitType }, cell('basketCount', 7)];
    changeGoodsEditItemModelListItemValue(cells, 0, { newValue: '2.7' }, {}, false, false);
    expect(cells[1].value).toBe(baskets);
  });

  // An index past the end is ignored. For an unknown key `fetchItemWithKey` hands out a new object
  // each time, so the 'x' written to one doesn't turn up in the next.
  it('writes nowhere when there is no such cell', () => {
    const cells = [cell('saleNumber')];
    changeGoodsEditItemModelListItemValue(cells, 5, { newValue: '1' }, {}, false, false);
    fetchItemWithKey(cells, 'remark').value = 'x';
    expect([cells, fetchItemWithKey(cells, 'remark')]).toEqual([[cell('saleNumber')], {}]);
  });
});

// The limits themselves are allowed. When both values are too high, only the count is reported,
// because it is checked first.
it.each([
  [{ saleNumber: 99999.99 }, null],
  [{ saleNumber: 100000, returnGood: 10000000 }, '数量不能大于99999.99'],
  [{ saleNumber: '1', returnGood: '9999999.01' }, '成本单价不能大于9999999'],
])('checks %j', (values, msg) => {
  const cells = Object.entries(values).map(([key, value]) => ({ key, value }));
  expect(checkInputListValidate(cells).error).toEqual(msg && { msg });
});

// The results are factors to multiply a reading by; a unit that isn't known leaves the reading as
// it is.
it('converts what a scale says', () => {
  expect([
    getWeightUnitExChange4BtScale('KG', '斤'),
    getWeightUnitExChange4BtScale('sj', '公斤'),
    getWeightUnitExChange4BtScale('kg', '公斤'),
    getWeightUnitExChange4BtScale('lb', '斤'),
  ]).toEqual([2, 0.5, 1, 1]);
  // Half of 0.01 is 0.005, which is raised to 0.01 and doesn't vanish.
  expect(changeSaleWeightValue('斤', '公斤', 0.01)).toBe(0.01);
});

// Rules 2, 4 and 5 use the stall's weight unit, and 1, 3 and 5 the count unit passed in.
it('writes units in the stall’s weight unit', () => {
  setUpStall({ weight_unit: '公斤' });
  expect([0, 1, 2, 3, 4, 5, 6, 7].map((rule) => getUnitByRule(rule, '件'))).toEqual([
    '',
    '件',
    '公斤',
    '元/件',
    '元/公斤',
    '公斤/件',
    '元',
    '',
  ]);
});

const stock = { stockNumber: 12.5, stockWeight: 30, numberUnit: '件' };

// A warning appears once stock is at or below `warningNum`, with storage type 2 as number or text.
// Bulk compares its weight, so 30 against 12.5 gives none.
it.each([
  [{ packKind: 1, stockNumber: 0, numberUnit: '件' }, '0件', false],
  [{ ...stock, packKind: 2, storageType: 2, warningNum: 12.5 }, '12.5件(30斤)', true],
  [{ ...stock, packKind: 3, storageType: 2, warningNum: 12.5 }, '30斤', false],
  [{ ...stock, packKind: 3, storageType: '2', warningNum: '30' }, '30斤', true],
  [{ ...stock, packKind: 7, stockDesc: '3箱2盒', storageType: 1, warningNum: 99 }, '3箱2盒', false],
  [{}, '0斤', false],
])('tells the stock of %j', (record, desc, warning) => {
  expect(getStockDescModel(record)).toEqual({ desc, warning });
});

const levels = [
  { stock: 3, unitName: '箱' },
  { stock: undefined, unitName: '盒' },
];

// The difference is the count less the stock: 12.4 less 12.5 is -0.1. For split packs each level
// is compared by itself, and a level without stock counts as 0, hence -2箱2盒. An unlisted pack kind
// or no count gives an empty text.
it.each([
  [1, [{ value: '12.4' }], '-0.1件'],
  [2, [{ value: 13 }, { value: '29.9' }], '0.5件(-0.1斤)'],
  [5, [{ value: 31 }], '1斤'],
  [7, [{ value: 1 }, { value: 2 }], '-2箱2盒'],
  [9, [{ value: 1 }], ''],
  [1, undefined, ''],
])('tells how a count of pack kind %i differs', (packKind, counted, text) => {
  expect(getStockDiff({ ...stock, packKind, unitList: levels }, counted)).toBe(text);
});

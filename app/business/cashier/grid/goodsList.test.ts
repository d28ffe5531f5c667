/*
 * Checks how goods travel from a reply to the counter's grid, without drawing anything.
 * createGridGoods turns the records into sorted goods, and its result goes on to the search, the
 * ranking, the options and the origin line, which count on names that are never null and on
 * compared fields already turned into numbers. The expected lists are in order, so a changed order
 * fails as surely as a missing item.
 */
import type { CashGoods } from '@/core/api/cashierApi';
import { PACK_KIND } from '@/core/enums';
import { createGridGoods, filterGoods, rankGoods } from './goodsList';
import { createGoodsOptions } from './goodsOptions';
import { recommendedKeys } from './recommendedKeys';
import { tileKindOf } from './tileKinds';

/**
 * `more` is spread last, so it can replace the name and the batch item as well.
 */
const goods = (productName: string, more: Partial<CashGoods> = {}): CashGoods => ({
  productName,
  batchItemId: 1,
  ...more,
});
const namesOf = (list: readonly { productName: string }[]) => list.map(({ productName }) => productName);

// Type 1 runs down from 7 to 3, type 5 up from 2 to 9. Type 0 and a missing type both land in the
// middle, where time 200 comes before 100.
test('pinned goods frame the others, of which the newest come first', () => {
  const shown = createGridGoods([
    goods('bottom 9', { orderNumberType: 5, orderNumber: 9 }),
    goods('older', { createTime: 100, orderNumberType: 0 }),
    goods('top 3', { orderNumberType: 1, orderNumber: 3 }),
    goods('newer', { createTime: 200 }),
    goods('top 7', { orderNumberType: 1, orderNumber: 7 }),
    goods('bottom 2', { orderNumberType: 5, orderNumber: 2 }),
  ]);
  expect(namesOf(shown)).toEqual(['top 7', 'top 3', 'newer', 'older', 'bottom 2', 'bottom 9']);
});

// Missing times give NaN, which the comparison turns into 0; the stable sort then leaves b, a, c
// alone.
test('goods without comparable times keep the order in which they came', () => {
  const shown = createGridGoods([goods('b'), goods('a'), goods('c')]);
  expect(namesOf(shown)).toEqual(['b', 'a', 'c']);
});

test('goods whose name is missing leave the counter usable', () => {
  const shown = createGridGoods([goods('白菜'), { productName: null, batchItemId: 2 }]);
  expect(namesOf(shown)).toEqual(['白菜', '']);
  // An empty name has neither letters to find nor a first character to count.
  expect([namesOf(filterGoods(shown, 'bc', true)), recommendedKeys(namesOf(shown))]).toEqual([
    ['白菜'],
    ['白'],
  ]);
});

describe('search', () => {
  // Shared by both tables: the first search by letters stores pinyinStr on these goods, and later
  // rows reuse it.
  const list = createGridGoods([
    goods('白菜', { supplierName: '王建军' }),
    goods('大葱'),
    goods('Q果'),
    goods('红薯', { headId: 9, productResultVOList: [goods('红薯大', { level: '大' })] }),
  ]);

  // 红薯 is found through its level: name and level joined give 红薯大, which holds 薯大, and their
  // letters joined give hsd. The supplier counts only while isAll is true, hence the two results
  // for 王.
  test.each([
    ['bc', true, ['白菜']],
    ['BC', true, ['白菜']],
    // As pinyin keyboards write them until a word is chosen.
    ["b'c", true, ['白菜']],
    ['b\u2006c', true, ['白菜']],
    ["b'", true, ['白菜']],
    [' ', true, []],
    ['q果', true, ['Q果']],
    ['王', true, ['白菜']],
    ['王', false, []],
    ['薯大', true, ['红薯']],
    ['hsd', true, ['红薯']],
    ['大', true, ['大葱', '红薯']],
    ['', false, ['白菜', '大葱', 'Q果', '红薯']],
  ])('%j, among all goods: %s', (text, isAll, found) => {
    expect(namesOf(filterGoods(list, text, isAll))).toEqual(found);
  });

  // 大白菜 shares two characters with 白菜 and one with 大葱. Ranking looks at the goods' own name, so
  // neither the level 大 of 红薯 nor pinyin letters count.
  test.each([
    ['大白菜', ['白菜', '大葱']],
    ['bc', []],
    ['', ['白菜', '大葱', 'Q果', '红薯']],
  ])('goods that resemble %j', (text, found) => {
    expect(namesOf(rankGoods(list, text))).toEqual(found);
  });
});

test('replies may hold null, empty texts, and numbers as texts', () => {
  const [shown, pinned] = createGridGoods([
    goods('白菜', { level: '', supplierName: null, carNo: '12', headId: null, productResultVOList: null }),
    goods('豆腐', { orderNumberType: '5', saleType: '2', packKind: '7', categoryId: '0', batchId: '8' }),
  ]);
  // The empty level gives way to the name, or there would be no letters to find.
  expect(namesOf(filterGoods([shown, pinned], 'bc', true))).toEqual(['白菜']);
  expect(tileKindOf(shown).originOf(shown)).toBe(' 0012');
  // Category '0' becomes the number 0, so mapId falls back to batch 8; left as a text it would be
  // truthy and win.
  expect(pinned).toMatchObject({ productName: '豆腐', saleType: 2, packKind: 7, mapId: 8 });
});

test('the keys are the commonest first characters', () => {
  const names = ['白菜', '大葱', '白萝卜', '', '大蒜', '白玉菇', '香菇'];
  expect(recommendedKeys(names)).toEqual(['白', '大', '香']);
});

test('levels and units become choices in their order', () => {
  const unitList = [
    { key: 'a', unitName: '箱', price: 30 },
    { key: 'b', unitName: '斤', price: 2 },
  ];
  const [split, levelled, plain] = createGridGoods([
    goods('香菇', { packKind: PACK_KIND.chai_bao, unitList }),
    goods('红薯', {
      headId: 9,
      productResultVOList: [
        goods('红薯带皮', { level: '带皮', packKind: PACK_KIND.chai_bao, unitList }),
        goods('红薯去皮', { level: '去皮', packKind: PACK_KIND.san_zhuang }),
      ],
    }),
    goods('白菜', { packKind: PACK_KIND.san_zhuang, unitList }),
  ]);
  expect(createGoodsOptions(split).map(({ title, unit }) => [title, unit?.key])).toEqual([
    ['箱', 'a'],
    ['斤', 'b'],
  ]);
  // Only the first level is split into units; the other is a single choice without one.
  expect(
    createGoodsOptions(levelled).map(({ title, level, unit }) => [title, level?.productName, unit?.key]),
  ).toEqual([
    ['带皮-箱', '红薯带皮', 'a'],
    ['带皮-斤', '红薯带皮', 'b'],
    ['去皮', '红薯去皮', undefined],
  ]);
  // A unitList alone offers nothing: the pack kind has to be chai_bao.
  expect(createGoodsOptions(plain)).toEqual([]);
});

// The number is padded to four digits but never cut, and an empty one leaves the space behind the
// name. With sale type 2, a batch above 0 gives the supplier line; without a batch it is the
// category, or 未分类 if that is empty.
test.each([
  [{ carNo: 12 }, '王建军 0012'],
  [{ carNo: 12, supplierName: '寿光市绿源蔬菜合作社' }, '寿光市绿源蔬… 0012'],
  [{ carNo: '' }, '王建军 '],
  [{ carNo: 12345 }, '王建军 12345'],
  [{ saleType: 2, batchId: 5, carNo: 12 }, '王建军 0012'],
  [{ saleType: 2, categoryName: '叶菜' }, '叶菜'],
  [{ saleType: 2, categoryName: '' }, '未分类'],
])('where goods come from: %j', (more, line) => {
  const [shown] = createGridGoods([goods('白菜', { supplierName: '王建军', ...more })]);
  expect(tileKindOf(shown).originOf(shown)).toBe(line);
});

/*
 * Covers the way from an order's text to lines tied to goods. The first tests call parse alone and
 * check names, figures and units; the later ones pass its lines on to matchGoods with a small
 * made-up stall. Both depend on shared state that is set up beforehand: the stall's weight unit,
 * which parse reads on every call, and the pinyin data, without which names are compared by their
 * writing alone.
 */
import { PACK_KIND } from '@/core/enums';
import { loadPinyin } from '@/core/pinyin';
import { configManager } from '@/login/config/configManager';
import { audioOrderParser } from './audioOrderParser';
import type { SpokenGoods } from './matchGoods';

const { parse, matchGoods } = audioOrderParser;

/**
 * Has to be called before parse, which converts weights into this unit while it reads.
 */
const weighIn = (unit: string) => jest.spyOn(configManager, 'getWeightUnit').mockReturnValue(unit);
beforeAll(loadPinyin);
// Tests that need 公斤 override this for themselves; the next test starts from 斤 again.
beforeEach(() => weighIn('斤'));

/** A line in short: the name, then what was said of it. */
const read = (text: string): string[] =>
  parse(text).map(({ productName, saleNumber, saleWeight, numberUnit, speakUnit }) =>
    speakUnit === '斤' || speakUnit === '公斤'
      ? `${productName} | ${saleWeight}重`
      : `${productName} | ${saleNumber}${numberUnit}`,
  );

// Weights with 两 or a half are rewritten first: 土豆三斤二两半 becomes 土豆三.二5斤 and is read as 3.25. Then
// the last number that has a name before it counts, so 5斤白菜 has none and stays a name as a whole.
// In the last row the name is cut after 20 characters, which drops 子丑.
it.each<[text: string, ...lines: string[]]>([
  ['小白菜5斤，娃娃菜10包，黄心土豆10斤', '小白菜 | 5重', '娃娃菜 | 10包', '黄心土豆 | 10重'],
  ['苹果3.5公斤', '苹果 | 7重'],
  ['苹果１２．５斤', '苹果 | 12.5重'],
  ['青椒十二箱', '青椒 | 12箱'],
  ['香菇(大)5斤【甲】', '香菇大 | 5斤甲'],

  // Halves and 两.
  ['白菜一斤半', '白菜 | 1.5重'],
  ['茄子两斤半', '茄子 | 2.5重'],
  ['冬瓜十五斤半', '冬瓜 | 15.5重'],
  ['土豆3斤2两', '土豆 | 3.2重'],
  ['土豆十斤二两', '土豆 | 10.2重'],
  ['土豆三斤二两半', '土豆 | 3.25重'],
  ['西红柿半斤', '西红柿 | 0.5重'],
  ['花椒三两', '花椒 | 0.3重'],
  ['茶叶八两', '茶叶 | 0.8重'],
  ['茶叶12两', '茶叶 | 1.2重'],
  ['茶叶二两半', '茶叶 | 0.25重'],
  ['茶叶2.5两', '茶叶 | 0.25重'],
  ['大蒜两', '大蒜 | 2'],

  // Numbers in words.
  ['土豆三点五斤', '土豆 | 3.5重'],
  ['土豆三点儿五斤', '土豆 | 3.5重'],
  ['土豆零点二五斤', '土豆 | 0.25重'],
  ['冬瓜十斤', '冬瓜 | 10重'],
  ['冬瓜十五斤', '冬瓜 | 15重'],
  ['冬瓜二十斤', '冬瓜 | 20重'],
  ['冬瓜二十五斤', '冬瓜 | 25重'],
  ['冬瓜两百斤', '冬瓜 | 200重'],
  ['冬瓜一百零五斤', '冬瓜 | 105重'],
  ['冬瓜一百五斤', '冬瓜 | 150重'],
  ['冬瓜一百十斤', '冬瓜 | 110重'],
  ['冬瓜一百十五斤', '冬瓜 | 115重'],
  ['冬瓜一百二十斤', '冬瓜 | 120重'],
  ['冬瓜一百二十三斤', '冬瓜 | 123重'],
  ['冬瓜三百二十点五斤', '冬瓜 | 320.5重'],
  ['冬瓜1千斤', '冬瓜 | 0重'],
  ['冬瓜百斤', '冬瓜 | 0重'],
  ['冬瓜百五百三斤', '冬瓜 | 0重'],
  ['冬瓜05斤', '冬瓜 | 0重'],

  // Where one line ends.
  ['白菜5斤\n萝卜6斤\r\n\r\n葱1把', '白菜 | 5重', '萝卜 | 6重', '葱 | 1把'],
  ['白菜 5 斤\t', '白菜 | 5重'],
  ['葱 姜 蒜', '葱姜蒜 | 0'],
  ['白菜5斤　萝卜6斤。；、', '白菜 | 5重', '萝卜 | 6重'],
  ['白菜,5斤', '白菜 | 0', '5斤 | 0'],
  [' \n，[]'],
  [''],

  // Which number counts.
  ['白菜5斤3元', '白菜5斤 | 3元'],
  ['5斤白菜', '5斤白菜 | 0'],
  ['三七5斤', '三七5斤 | 0'],
  ['8424西瓜10斤', '8424西瓜 | 10重'],
  ['红富士80果3箱', '红富士80果 | 3箱'],
  ['四季豆2斤', '四季豆 | 2重'],
  ['白菜5斤多', '白菜 | 5斤多'],
  ['二两', '二两 | 0'],
  ['一二三四五六七八九十甲乙丙丁戊己庚辛壬癸子丑5斤', '一二三四五六七八九十甲乙丙丁戊己庚辛壬癸 | 5重'],
])('reads %j', (text, ...lines) => {
  expect(read(text)).toEqual(lines);
});

// The name has 22 characters, more than the 20 that are kept before a number; without a number
// nothing is cut.
it('keeps the whole name of goods without a number, and marks lines that are counted', () => {
  const name = '甲乙丙丁戊己庚辛壬癸子丑寅卯辰巳午未申酉戌亥';
  expect(parse(`${name}，娃娃菜10包，白菜5斤`)).toMatchObject([
    { productName: name, speakUnit: '', weightUnit: '斤' },
    { ruleByNumber: true, speakUnit: '包' },
    { ruleByNumber: false, speakUnit: '斤' },
  ]);
});

// Two 斤 make one 公斤, rounded to two decimals: 0.25 gives 0.125 and so 0.13, and 3斤2两 is 3.2,
// halved to 1.6.
it.each([
  ['白菜1斤', 0.5],
  ['白菜0.25斤', 0.13],
  ['白菜一斤半', 0.75],
  ['土豆3斤2两', 1.6],
  ['苹果3公斤', 3],
])('turns %s into the unit of a stall that weighs in 公斤', (text, saleWeight) => {
  weighIn('公斤');
  expect(parse(text)).toMatchObject([{ saleWeight, weightUnit: '公斤' }]);
});

/**
 * This default pack kind lets a line match whatever its unit; fitUnit asks for a known unit only
 * with chai_bao.
 */
const goods = (productName: string, batchItemId: number, more: Partial<SpokenGoods> = {}) => ({
  productName,
  batchItemId,
  packKind: PACK_KIND.san_zhuang,
  ...more,
});

const mushrooms = goods('香菇', 7, {
  packKind: PACK_KIND.chai_bao,
  unitList: [
    { key: 'U1', unitName: '箱', price: 90 },
    { key: 'U2', unitName: '斤', price: 8 },
    { key: 'U3', unitName: '公斤', price: 16 },
  ],
});
/**
 * The headId makes the matcher offer the levels instead of the goods themselves. A level with a
 * headId is called by the head's name plus its level, 脐橙大果; one without keeps its own name, 赣南橙,
 * though its sound is still taken from 脐橙小果.
 */
const graded = goods('脐橙', 20, {
  headId: 5,
  productResultVOList: [
    goods('脐橙大果', 21, { headId: 5, level: '大果' }),
    goods('脐橙中果', 22, { headId: 5, level: '中果' }),
    goods('赣南橙', 23, { level: '小果' }),
  ],
});
/**
 * Matching stores readings on the goods and their units, so each call hands out a fresh copy.
 */
const stall = () =>
  structuredClone([
    goods('小白菜', 1),
    goods('白菜', 2),
    goods('娃娃菜', 3),
    goods('蒜苗', 4),
    goods('算苗', 5),
    goods('青椒', 6),
    goods('青椒', 8),
    goods('重庆辣椒', 9),
    mushrooms,
    graded,
  ]);

const match = (text: string, goodsList: SpokenGoods[] = stall()) => {
  const lines = parse(text);
  matchGoods(lines, goodsList);
  return lines;
};

// A match needs exactly one candidate: 蒜庙 sounds like both 蒜苗 and 算苗 and is tied to neither. 虫 has
// the sound of 重 in 重庆, 种 the one that 重 has in other words.
it.each<[text: string, why: string, batchItemId: number | undefined]>([
  ['白菜5斤', 'the whole name, not a part of it', 2],
  ['小百菜5斤', 'another spelling of the same sound', 1],
  ['蒜苗5斤', 'the equal name before one that sounds the same', 4],
  ['蒜庙5斤', 'two names of that sound', undefined],
  ['青椒5斤', 'two goods of that name', undefined],
  ['虫庆辣椒5斤', 'the reading that a character has in its word', 9],
  ['种庆辣椒5斤', 'a reading that it only has elsewhere', undefined],
  ['菜5斤', 'no such goods', undefined],
  ['脐橙5斤', 'goods with levels, without the level', undefined],
  ['脐橙中果5斤', 'a level', 22],
  ['齐橙中果5斤', 'the sound of a level', 22],
  ['赣南橙5斤', 'a level with a name of its own', 23],
  ['香菇2箱', 'a unit of a split pack', 7],
  ['香菇2袋', 'a unit that a split pack lacks', undefined],
  ['香菇', 'a split pack without a unit', undefined],
])('%s: %s', (text, _why, batchItemId) => {
  expect(match(text)[0].batchItemId).toBe(batchItemId);
});

// Units of a split pack take the figure as it was said: 0.25斤 stays 0.25 here, where the stall's
// 公斤 would have made it 0.13. 相 finds 箱 by its sound.
it.each([
  ['斤', '香菇5斤', 5, 'U2'],
  ['斤', '香菇3公斤', 3, 'U3'],
  ['公斤', '香菇5斤', 5, 'U2'],
  ['公斤', '香菇0.25斤', 0.25, 'U2'],
  ['公斤', '香菇3公斤', 3, 'U3'],
  ['斤', '香菇2相', 2, 'U1'],
])('in a stall that weighs in %s, %s is counted in the unit that was said', (unit, text, saleNumber, key) => {
  weighIn(unit);
  expect(match(text)).toMatchObject([{ saleNumber, unit: { key } }]);
});

it('keeps what was said beside the fields of the goods, in the order of the text', () => {
  expect(match('萝卜2斤，娃娃菜10包，小白菜3斤')).toMatchObject([
    { productName: '萝卜', saleWeight: 2 },
    { productName: '娃娃菜', saleNumber: 10, numberUnit: '包', batchItemId: 3 },
    { productName: '小白菜', saleWeight: 3, batchItemId: 1 },
  ]);
});

// 盒 isn't in the library, so 乙 falls back to the first entry, 件. 白菜 is tied to goods and keeps its
// unit without a key.
it('gives unmatched lines a unit of the library, if there is one', () => {
  const lines = parse('甲10箱，乙10盒，白菜3箱');
  matchGoods(lines, stall(), [
    { unitName: '件', unitKey: 'a' },
    { unitName: '箱', unitKey: 'b' },
  ]);
  expect(lines.map(({ numberUnit, numberUnitKey }) => [numberUnit, numberUnitKey])).toEqual([
    ['箱', 'b'],
    ['件', 'a'],
    ['箱', undefined],
  ]);
});

/*
 * Checks the rules for stock-in figures without drawing anything: which inputs each pack kind has,
 * and which of price and amount follows from an entry. Goods are built by goodsOf, passed through
 * enterFigure or setPurchasePriceType, and compared with the result.
 */
import { PACK_KIND } from '@/core/enums';
import type { StockInGoodsItem } from '../models';
import { enterFigure, setPurchasePriceType } from './enterFigure';
import { getInputByGoodsKindType, type InputKey } from './inputType';

const { ding_zhuang, fei_ding_zhuang, san_zhuang, jiao_cai, chai_bao } = PACK_KIND;

/**
 * The type decides the label: 1 is asked for as a count, the other as a weight.
 */
const units = [
  { level: 1, key: 'box', type: 1, unitName: '箱' },
  { level: 2, key: 'jin', type: 3, unitName: '斤', factor: 10 },
];
/**
 * One pack weighs 10, so pricing by weight and by the piece differ tenfold. Whatever is in others
 * wins, the pack kind included.
 */
const goodsOf = (packKind: number, others: Partial<StockInGoodsItem> = {}): StockInGoodsItem => ({
  productName: '番茄',
  packKind,
  packWeight: 10,
  numberUnit: '件',
  weightUnit: '公斤',
  unitList: units,
  ...others,
});

// Inputs are parted by blanks and lines by a bar. Kind 9 stands for one the switch doesn't know:
// it has an amount at most.
test.each([
  [ding_zhuang, '进货数量(件)', '进货数量(件) 采购单价(元/件) | 采购金额(元)'],
  [
    fei_ding_zhuang,
    '进货数量(件) 进货重量(公斤)',
    '进货数量(件) 进货重量(公斤) 采购单价(元/公斤) | 采购金额(元)',
  ],
  [san_zhuang, '进货重量(公斤)', '进货重量(公斤) 采购单价(元/公斤) | 采购金额(元)'],
  [jiao_cai, '进货重量(公斤)', '进货重量(公斤) 采购单价(元/公斤) | 采购金额(元)'],
  [
    chai_bao,
    '进货数量(箱) | 进货重量(斤)',
    '进货数量(箱) 采购单价(元/箱) 采购金额(元) | 进货重量(斤) 采购单价(元/斤) 采购金额(元)',
  ],
  [9, '', '采购金额(元)'],
])('pack kind %i asks for %s, with costs for %s', (packKind, without, withCosts) => {
  const read = (showCost: boolean) =>
    getInputByGoodsKindType(showCost, goodsOf(packKind))
      .map((line) => line.map(({ desc, unit }) => `${desc}(${unit})`).join(' '))
      .join(' | ');
  expect([read(false), read(true)]).toEqual([without, withCosts]);
});

// Name, starting goods, key, typed value, and the fields that must follow. The first prices 3
// packs by weight: 3 × 10 × 2.5 = 75.00. Half a cent rounds up, as 0.25 × 0.5 = 0.125 gives 0.13,
// and dividing by no quantity gives a price of 0.00.
test.each<[string, Partial<StockInGoodsItem>, InputKey, string, Partial<StockInGoodsItem>]>([
  [
    'a price for the weight of fixed packs',
    { packKind: ding_zhuang, purchaseNumber: '3', purchaseUnitType: 2 },
    ...(['purchaseUnitPrice', '2.5', { purchaseAmount: '75.00' }] as const),
  ],
  [
    'an amount for nothing',
    { packKind: ding_zhuang, purchaseNumber: 0 },
    ...(['purchaseAmount', '100', { purchaseUnitPrice: '0.00' }] as const),
  ],
  [
    'a count of what is priced by weight',
    { packKind: fei_ding_zhuang, purchaseWeight: 3, purchaseUnitPrice: '3.33', purchaseAmount: '10' },
    ...(['purchaseNumber', '7', { purchaseAmount: '10' }] as const),
  ],
  [
    'a weight',
    { packKind: fei_ding_zhuang, purchaseUnitPrice: 3 },
    ...(['purchaseWeight', '12.5', { purchaseAmount: '37.50' }] as const),
  ],
  [
    'an amount',
    { purchaseWeight: '3' },
    ...(['purchaseAmount', '10', { purchaseAmount: '10', purchaseUnitPrice: '3.33' }] as const),
  ],
  [
    'half a cent',
    { purchaseWeight: 0.25 },
    ...(['purchaseUnitPrice', '0.5', { purchaseAmount: '0.13' }] as const),
  ],
  [
    'an emptied weight',
    { purchaseWeight: 3, purchaseUnitPrice: 2 },
    ...(['purchaseWeight', '', { purchaseWeight: '', purchaseAmount: '0.00' }] as const),
  ],
])('%s', (_, start, type, value, result) => {
  const goods = goodsOf(san_zhuang, start);
  expect(enterFigure(goods, { line: 0, type }, { value }, true)).toMatchObject(result);
});

test('each unit of a split pack has a price and an amount of its own', () => {
  let goods = goodsOf(chai_bao, { unitList: [{ ...units[0], price: 2.5 }, units[1]] });
  // Keeps the goods between calls, so the steps below build on each other and their order matters.
  const enter = (line: number, type: InputKey, value: string) => {
    goods = enterFigure(goods, { line, type }, { value }, true);
    const { stock, price, purchaseAmount } = goods.unitList?.[line] ?? {};
    return [stock, price, purchaseAmount];
  };
  expect(enter(0, 'stock', '4')).toEqual(['4', 2.5, '10.00']);
  // The typed amount stays, and the price becomes 9 / 4 = 2.25.
  expect(enter(0, 'purchaseAmount', '9')).toEqual(['4', '2.25', '9']);
  // No stock yet, so the amount is marked as first and the price waits at 0.00.
  expect(enter(1, 'purchaseAmount', '5')).toEqual([undefined, '0.00', '5']);
  expect(enter(1, 'stock', '3.5').at(0)).toBe('3.5');
  // A typed price overrules the earlier amount of 5: 3.5 × 1.15 = 4.025, rounded to 4.03.
  expect(enter(1, 'price', '1.15')).toEqual(['3.5', '1.15', '4.03']);
});

test('the price stays when it is meant for the piece again', () => {
  const goods = goodsOf(ding_zhuang, { purchaseNumber: 3, purchaseUnitPrice: 2.5, purchaseUnitType: 2 });
  // Back from weight to pieces, the amount is 3 × 2.5 = 7.50.
  expect(setPurchasePriceType(goods, 0)).toMatchObject({ purchaseUnitPrice: 2.5, purchaseAmount: '7.50' });
});

test('costs that nobody sees stay as they are', () => {
  // The amount is deliberately not 3 × 2, and 7 × 2 would give 14.00, so any recalculation would
  // show.
  const stored = { purchaseNumber: 3, purchaseUnitPrice: 2, purchaseAmount: 5.5 };
  const goods = enterFigure(
    goodsOf(ding_zhuang, stored),
    { line: 0, type: 'purchaseNumber' },
    { value: 7, expression: '3+4' },
    false,
  );
  expect(goods).toMatchObject({ ...stored, purchaseNumber: 7, numberExpression: '3+4' });
});

/*
 * Checks the grid of a goods line as plain strings, label and value joined, so that order, units
 * and row filling are compared at once. The fee names and the name of the ice weight come from the
 * configuration that beforeEach sets up.
 */
import type { MemoGoodsLine } from '@/core/api/memoApi';
import { configManager } from '@/login/config/configManager';
import { getProduceVoLstData } from './getProduceVoLstData';

/**
 * Each fee setting is itself JSON text inside the configuration, not an object.
 */
const fee = (showName: string, enable = true) => JSON.stringify({ showName, enable });

beforeEach(() => {
  configManager.init({
    config: {
      tradeFee: fee('交易费'),
      billFee: fee('票据费', false),
      packFee: fee('包装费'),
      iceWeight: fee('冰重'),
      nonFixedProductSupportPackWeight: '1',
    },
  });
});

/**
 * Filler cells have no label and turn into '', so the expected lists also show how many were
 * added.
 */
const texts = (line: MemoGoodsLine, packKind = 1) =>
  getProduceVoLstData(line, packKind, { numberUnit: '件', weightUnit: '斤' }).map(({ label, value }) =>
    label ? `${label}${value}` : '',
  );

const priced = { saleWeight: 78, unitPrice: 0.65, extend3: '元/斤', goodsAmount: 50.7 };
const weighed = { ...priced, saleNumber: 4, grossWeight: '90', weightUnit: '公斤' };

// Every list is a multiple of three long: with everything there are ten figures, hence two
// fillers. A count of 0 reads '-', a count of null '--'. The switched-off 票据费 still appears
// because the line carries an amount for it.
test.each<[string, MemoGoodsLine, string[]]>([
  [
    'without deductions',
    { ...priced, saleNumber: 0 },
    ['数量-', '重量78斤', '单价0.65元/斤', '货款50.7元', '', ''],
  ],
  [
    'with a tare alone',
    { ...weighed, tareWeight: 10, iceWeight: '0' },
    ['数量4件', '毛重90公斤', '皮重10公斤', '净重78斤', '单价0.65元/斤', '货款50.7元'],
  ],
  [
    'with ice alone and no gross weight',
    { ...priced, saleNumber: '4', iceWeight: 2, grossWeight: null },
    ['数量4件', '毛重-', '冰重2斤', '净重78斤', '单价0.65元/斤', '货款50.7元'],
  ],
  [
    'with everything, also a fee that the stall has given up since',
    { ...weighed, tareWeight: 10, iceWeight: 2, tradeFee: 1, billFee: 2, packFee: '4.00' },
    [
      '数量4件',
      '毛重90公斤',
      '皮重10公斤',
      '冰重2斤',
      '净重78斤',
      '单价0.65元/斤',
      '货款50.7元',
      '交易费1元',
      '票据费2元',
      '包装费4.00元',
      '',
      '',
    ],
  ],
  [
    'without any figure',
    { saleNumber: null, saleWeight: '' },
    ['数量--', '重量-', '单价0', '货款0元', '', ''],
  ],
])('a line %s', (_, line, cells) => {
  expect(texts(line)).toEqual(cells);
});

test('the average weight is told where the stall sells by it', () => {
  const line = { ...priced, saleNumber: 4, realPackWeight: 19.5 };
  // Index 1 is the place right after the count. Pack kind 1, or a missing average, leaves the
  // plain weight there.
  expect(texts(line, 2)[1]).toBe('均重19.5斤/件');
  expect(texts(line, 1)[1]).toBe('重量78斤');
  expect(texts({ ...line, realPackWeight: null }, 2)[1]).toBe('重量78斤');
});

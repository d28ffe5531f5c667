/*
 * Checks the texts and marks of a cart row against lines that carry just the fields a case is
 * about. Names and units come partly from the stall's settings, so these are set before each test,
 * and single tests replace them before they build their texts.
 */
import { setUpStall } from '@/testing/setUpStall';
import type { ShopGoodsModel } from '../cart/state';
import { createCartColumns, showsTradeFee } from './cartColumns';
import { batchOf, flagsOf, looksLike, saleDescOf, textOf, weightTextOf } from './lineTexts';

/**
 * The cast lets a case leave fields out or give them as texts, such as '' or '0.00', which the
 * type might refuse.
 */
const line = (fields: object) =>
  ({
    productName: '苹果',
    productInputInfoList: [],
    calculationKey: '1',
    mapId: 1,
    batchItemId: 1,
    ...fields,
  }) as ShopGoodsModel;

beforeEach(() => setUpStall({ weight_unit: '斤', iceWeight: '{"enable":true,"showName":"去冰"}' }));

// A count without a weight keeps its trailing space. A weight gets the stall's unit only where no
// count stands before it, and '0.00' counts as nothing.
it.each([
  [{ saleNumber: 3, saleWeight: 45.5 }, '3件 (45.5)'],
  [{ saleNumber: 3, saleWeight: 0, unitName: '筐' }, '3筐 '],
  [{ saleNumber: 3, productInputInfoList: [{ key: 'saleNumber', value: 3, unit: '袋' }] }, '3袋 '],
  [{ saleNumber: 0, saleWeight: 12 }, '12斤'],
  [{ saleNumber: '', saleWeight: '0.00' }, '0'],
])('%j sells %s', (fields, text) => {
  expect(saleDescOf(line(fields))).toBe(text);
});

// Ice is the original weight less the sold one: 10.3 - 8.8 = 1.5. Where gross weight and tare are
// given, they take the place of the original weight, so that '毛' appears once.
it.each([
  [{ grossWeight: 50, tareWeight: 2, grossWeightUnit: '公斤' }, '毛:50公斤 皮:2公斤'],
  [{ grossWeight: 50, grossWeightUnit: '公斤' }, '毛:50公斤 皮:0公斤'],
  [{ originSaleWeight: 10.3, saleWeight: 8.8 }, '毛:10.3斤 去冰:1.5斤'],
  [
    { grossWeight: 50, tareWeight: 2, grossWeightUnit: '公斤', originSaleWeight: 96, saleWeight: 95 },
    '毛:50公斤 皮:2公斤 去冰:1斤',
  ],
  [{ originSaleWeight: 8.8, saleWeight: 8.8 }, ''],
])('%j weighs %s', (fields, text) => {
  expect(weightTextOf(line(fields))).toBe(text);
});

it('a line that costs nothing says so, also without a figure', () => {
  expect(textOf(line({ goodsAmount: null }), 'goodsAmount')).toBe('0');
});

const BOOKING = 9;
const from = { supplierName: '王建军', carNo: 3 };

// For saleType 2 the stall's own type decides: 3 shows no batch even on a booking, 4 does. The car
// number 3 is padded to 0003.
it.each([
  ['goods on consignment', 2, { saleType: 1, ...from }, undefined, '王建军 0003'],
  ['goods on consignment without a batch', 2, { saleType: 1 }, undefined, undefined],
  ['own goods', 3, { saleType: 2, ...from }, BOOKING, undefined],
  ['own batches', 4, { saleType: 2, ...from }, BOOKING, '王建军 0003'],
  ['booked goods without a batch', 1, { saleType: 1, supplierName: '王建军' }, BOOKING, '选择批次'],
])('%s', (_, stallSaleType, fields, orderType, text) => {
  setUpStall({}, { saleType: stallSaleType });
  expect(batchOf(line(fields), orderType)?.text).toBe(text);
});

// The fee is switched off here, so the column depends on the lines: 0 keeps it hidden, a single
// 0.5 brings it back.
it('a fee that is in the total shows, also when the stall has given it up since', () => {
  setUpStall({ tradeFee: '{"enable":false}' });
  expect(showsTradeFee([line({ tradeFee: 0 })])).toBe(false);
  expect(showsTradeFee([line({}), line({ tradeFee: 0.5 })])).toBe(true);
});

// A null showName falls back to the built-in words; the fee column is expected last.
it('fees that the stall has given no name have their usual one', () => {
  setUpStall({ tradeFee: '{"enable":true,"showName":null}', iceWeight: '{"enable":true,"showName":null}' });
  expect(createCartColumns(true).at(-1)?.caption).toBe('交易费');
  expect(weightTextOf(line({ originSaleWeight: 10.3, saleWeight: 8.8 }))).toContain('去皮:1.5');
});

// The text '0' is truthy in JavaScript, so a plain truth test would mark both lines.
it('a line is marked by what is on, not by a 0 that comes as a text', () => {
  const [off, on] = ['0', '1'].map((flag) => flagsOf(line({ isIncludeTrade: flag, replenishFlag: flag })));
  expect(off).toMatchObject({ includesTrade: false, isReplenished: false });
  expect(on).toMatchObject({ includesTrade: true, isReplenished: true });
});

// Missing, 0 and '' read alike, whereas a fee of 1 is a visible change.
it('a pasted line looks the same once the backend has priced it with 0 for what it lacks', () => {
  const pasted = line({ saleNumber: 3, goodsAmount: 12 });
  expect(looksLike(pasted, { ...pasted, tradeFee: 0, basketCount: 0, remark: '' })).toBe(true);
  expect(looksLike(pasted, { ...pasted, tradeFee: 1 })).toBe(false);
});

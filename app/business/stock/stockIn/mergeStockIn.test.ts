/*
 * Checks what becomes of a stock-in that two people have changed at once. Each case gives the
 * goods as loaded, as entered here and as stored by the other person. They are named, merged field
 * by field and settled, in that order. The cases then look at the resulting goods and at the
 * clashes put into words for the user.
 */
import { mergeChanges } from '@/core/mergeChanges';
import type { StockInGoodsItem } from '../models';
import { enterFigure } from '../quantities/enterFigure';
import { inputType } from '../quantities/inputType';
import { nameRows, rowKey, settleMerged } from './mergeStockIn';
import { takeRows } from './stockInRows';
import { tellStockInChange } from './tellStockInChange';

const wang = { personId: 801, name: '王建军' };
const li = { personId: 803, name: '李国强' };
/**
 * The next two rows share these goods and differ in supplier, weight and price, so the goods' id
 * alone can't tell them apart.
 */
const pears: StockInGoodsItem = { id: 2, productName: '梨', packKind: 3, weightUnit: '斤' };
const fromWang = { ...pears, purchaseWeight: 100, purchaseUnitPrice: 2, selectedSupplier: wang };
const fromLi = { ...pears, purchaseWeight: 400, purchaseUnitPrice: 3, selectedSupplier: li };
const boxes: StockInGoodsItem = {
  id: 7,
  productName: '小米辣',
  packKind: 7,
  unitList: [
    { key: 'U1', level: 1, type: 1, unitName: '箱', stock: 2, price: 10, purchaseAmount: 20 },
    { key: 'U2', level: 2, type: 1, unitName: '袋', factor: 10, stock: 5, price: 1, purchaseAmount: 5 },
  ],
};

type Rows = readonly StockInGoodsItem[];

/** What is saved, and what the user is asked about. */
function merge(before: Rows, mine: Rows, theirs: Rows) {
  const read = (goods: Rows) => ({
    goods: takeRows(goods),
    fees: [],
    capitationWay: 1 as const,
    remark: '',
  });
  const loaded = nameRows(read(before));
  // Both sides borrow their row names from `loaded`, which therefore has to be named first. The
  // merge pairs rows by these names.
  const [entered, stored] = [mine, theirs].map((rows) => nameRows(read(rows), loaded));
  const { record, clashes } = mergeChanges({ loaded, entered, stored }, rowKey);
  return {
    goods: settleMerged(record, entered, loaded).goods,
    asked: clashes.flatMap((clash) => tellStockInChange(clash, stored, entered) ?? []),
  };
}

/**
 * The figure goes in as text, which is why the cases expect '4' and '12' beside plain numbers.
 */
const typed = (row: StockInGoodsItem, type: 'purchaseUnitPrice' | 'price', value: string, line = 0) =>
  enterFigure(row, { line, type }, { value }, true);

test('the same goods of two suppliers aren’t taken for each other when one of them has gone', () => {
  // The new price spoils the match by goods, supplier and price, but goods and supplier still find
  // the loaded row.
  const mine = [fromWang, typed(fromLi, inputType.purchaseUnitPrice, '4')];
  const { goods, asked } = merge([fromWang, fromLi], mine, [{ ...fromLi, purchaseWeight: 1400 }]);
  // The weight is theirs and the price mine, so neither side's amount fits: 1400 × 4 gives
  // 5600.00.
  expect(goods).toMatchObject([
    { selectedSupplier: li, purchaseWeight: 1400, purchaseUnitPrice: '4', purchaseAmount: '5600.00' },
  ]);
  // Nothing is asked, as no figure was changed by both. The row from 王建军 was untouched here, so
  // its removal there stands.
  expect([goods.length, asked]).toEqual([1, []]);
});

test('what one has added stays beside what another one has added, unless it is the same', () => {
  const plums = { ...pears, id: 3, productName: '李子', purchaseWeight: 9 };
  const mine = { ...pears, id: undefined, productId: 4, productName: '桃', purchaseWeight: 5 };
  expect(merge([fromLi], [fromLi, mine], [fromLi, plums]).goods).toMatchObject([
    { productName: '梨' },
    { productName: '李子' },
    { productName: '桃' },
  ]);
  // Added rows are named by goods, supplier and a count, so both 桃 get one name although only
  // theirs has an `id`. They become one row, and the weights 5 and 6 clash.
  const { goods, asked } = merge([fromLi], [fromLi, mine], [fromLi, { ...mine, id: 4, purchaseWeight: 6 }]);
  expect([goods.length, asked]).toEqual([2, ['桃进货重量：6斤']]);
});

test('split packs are merged unit by unit', () => {
  const [box, bag] = boxes.unitList ?? [];
  const mine = typed(boxes, inputType.price, '12');
  const theirs = {
    ...boxes,
    unitList: [
      { ...box, stock: 3, purchaseAmount: 30 },
      { ...bag, stock: 6 },
    ],
  };
  // Units are paired by `key`. The box mixes their stock with my price, so 3 × 12 is worked out
  // anew; the bag was changed by them alone and stays as they stored it.
  expect(merge([boxes], [mine], [theirs]).goods[0].unitList).toMatchObject([
    { stock: 3, price: '12', purchaseAmount: '36.00' },
    { stock: 6, price: 1 },
  ]);
});

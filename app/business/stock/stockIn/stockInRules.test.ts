/*
 * Checks the rules by which the goods and fees of a stock-in are filled in, sorted, summed,
 * compared and turned into what is saved. The rows and fees below are shared by the tests, which
 * spread them into new objects instead of changing them. Where weights matter, rows go through
 * `takeRows` or `takeLastGoods` first, since fixed packs get theirs there. `toMatchObject` looks
 * at the named fields alone, so what must be absent has a check of its own.
 */
import { type BatchFeeEntry, NO_SUPPLIER, type StockInGoodsItem } from '../models';
import { createStorageSaveParams, type StockInEntry } from './createStorageSaveParams';
import { getMultipleNumber, getMultiUnitMainUnitNumber } from './splitPacks';
import { replaceFee, shareAnew, takeFees } from './stockInFees';
import { findRepeated, sortRows, takeLastGoods, takeRows } from './stockInRows';
import { showTotal, stockInTotals } from './stockInTotals';

/**
 * Up to three unit levels, one for each stock given. A factor tells how many of a unit make one of
 * the level above: 10 袋 are a 箱 and 5 个 a 袋, so 50 个 are a 箱.
 */
const units = (...stocks: (string | number | undefined)[]) =>
  stocks.map((stock, place) => ({
    key: `U${place + 1}`,
    level: place + 1,
    type: 1,
    stock,
    ...[
      { unitName: '箱', factor: 1 },
      { unitName: '袋', factor: 10 },
      { unitName: '个', factor: 5 },
    ][place],
  }));

// The number counts in 箱: 2 + 3/10 + 4/50 = 2.38. The text carries upwards, so 15 袋 become 1 箱 and
// 5 袋, and it drops the half of 1.5 个. Empty stocks count as 0, a factor of 0 or none as 1, and
// the level decides, not the order of the list.
it.each([
  [units(2, 3, 4), 2.38, '2箱3袋4个'],
  [units(1, 15, 0), 2.5, '2箱5袋0个'],
  [units(0, 25), 2.5, '2箱5袋'],
  [units('', undefined, '1.5'), 0.03, '0箱0袋1个'],
  [[...units(2, 3, 4)].reverse(), 2.38, '2箱3袋4个'],
  [
    [
      { ...units(1)[0], factor: 0 },
      { ...units(0, 3)[1], factor: undefined },
    ],
    4,
    '4箱0袋',
  ],
  [undefined, 0, ''],
])('split packs %# come to main units and whole ones', (list, number, text) => {
  expect([getMultiUnitMainUnitNumber(list), getMultipleNumber(list)]).toEqual([number, text]);
});

const apples: StockInGoodsItem = { productId: 1, productName: '苹果', packKind: 1, packWeight: 10 };
const peppers: StockInGoodsItem = {
  productId: 7,
  productName: '小米辣',
  packKind: 7,
  unitList: units(1, 2, 3),
};
const wang = { personId: 801, name: '王建军' };
const entry: StockInEntry = { goods: [], fees: [], capitationWay: 2, remark: '' };
const fee: BatchFeeEntry = {
  amount: '5',
  categoryId: 1,
  value: '运费',
  financeType: 2,
  imgs: [],
  supplierPersonIdList: [],
  supplierNameList: [],
};
const truck = { supplierId: 801, carNo: 12, plateNumber: '', isConsignment: false };

const goodsOf = (row: StockInGoodsItem, batch?: typeof truck) =>
  createStorageSaveParams({ ...entry, goods: takeRows([row]) }, { batch }).productList;

test('goods are named by their own id, or by the heap that they share with others', () => {
  const graded = { ...apples, headId: 88 };
  const names = [
    apples,
    { ...apples, productId: undefined, id: 5 },
    graded,
    { ...graded, uniteStock: true },
  ].map((row) =>
    [truck, undefined]
      .map((batch) => goodsOf(row, batch)[0])
      .map(({ productId, headId }) => [productId, headId]),
  );
  // In each group the first pair is with a truck, the second without. A graded row names its heap
  // only in a batch, while united stock goes by the heap alone in both cases.
  expect(names).toEqual([
    [
      [1, undefined],
      [1, undefined],
    ],
    [
      [5, undefined],
      [5, undefined],
    ],
    [
      [1, 88],
      [1, undefined],
    ],
    [
      [undefined, 88],
      [undefined, 88],
    ],
  ]);
});

// Each unit becomes an entry of its own, with typed texts turned into numbers and an empty stock
// into 0.
test('split packs go out unit by unit, with their remark once', () => {
  const bought = units('1', 2, '').map((unit) => ({ ...unit, price: '3.5', purchaseAmount: '7.00' }));
  const entries = goodsOf({ ...peppers, unitList: bought, remark: '先卖', selectedSupplier: wang });
  expect(entries).toMatchObject([
    {
      unitKey: 'U1',
      purchaseNumber: 1,
      purchaseUnitPrice: 3.5,
      purchaseAmount: 7,
      remark: '先卖',
      supplierId: 801,
    },
    { unitKey: 'U2', purchaseNumber: 2, purchaseWeight: 0, purchaseUnitType: 0, remark: '' },
    { unitKey: 'U3', purchaseNumber: 0, remark: '' },
  ]);
});

test('nothing was bought on consignment, and no fee goes out that the form has stopped showing', () => {
  const goods = takeRows([{ ...apples, purchaseNumber: '3', purchaseUnitPrice: 3, purchaseAmount: '9.00' }]);
  const saved = (isConsignment: boolean, uuid?: string) =>
    createStorageSaveParams({ ...entry, goods, fees: [fee] }, { batch: { ...truck, isConsignment }, uuid });
  const [consigned, own] = [saved(true), saved(false)];
  const feesOf = [consigned, own, saved(true, 'R1')].map(({ financeList }) => financeList.length);
  // A stored batch would lose its own.
  expect(feesOf).toEqual([0, 1, 1]);
  expect(consigned).toMatchObject({ capitationWay: 4, managerType: 1, carNo: 12, supplierId: 801 });
  // The weight stays 3 × 10 = 30, but the price of 3 and the amount of 9.00 that were entered go
  // out as 0.
  expect(consigned.productList).toMatchObject([
    { purchaseWeight: 30, purchaseUnitPrice: 0, purchaseAmount: 0 },
  ]);
  expect(own.capitationWay).toBe(2);
  expect(own.productList).toMatchObject([{ purchaseUnitPrice: 3, purchaseAmount: 9 }]);
});

test('a change names the stock-in, its stored fees and what has become of them', () => {
  const filled = {
    ...entry,
    fees: [fee, { ...fee, id: 3, updateFlag: true }],
    createTime: 1_709_618_400_000,
  };
  const stored = createStorageSaveParams(filled, { uuid: 'R1' });
  // A fee that isn't stored yet goes out with id 0; a stored one keeps its id and its flag.
  expect(stored).toMatchObject({ uuid: 'R1', financeList: [{ id: 0 }, { id: 3, updateFlag: true }] });
  const fresh = createStorageSaveParams({ ...filled, createTime: undefined }, {});
  expect(fresh.financeList[1]).not.toHaveProperty('updateFlag');
  expect(fresh).not.toHaveProperty('createTime');
  expect(fresh).not.toHaveProperty('uuid');
});

test('what is left of the last goods comes along at its own cost, but never less than nothing', () => {
  const last = [
    { ...apples, stockNumber: '4', stockWeight: '40', purchaseUnitPrice: 2.5, purchaseAmount: 100 },
    { ...apples, productId: 2, packKind: 2, stockNumber: -3, stockWeight: null },
    { ...peppers, unitList: units(2, -1).map((unit) => ({ ...unit, price: 96, purchaseAmount: 192 })) },
  ];
  // 4 packs at 2.5 cost 10.00, not the 100 of last time, and their weight is worked out anew as 10
  // × 4. Both -3 and null come to 0.
  const [first, second, third] = takeLastGoods(last, true);
  expect([first, second]).toMatchObject([
    { purchaseNumber: '4', purchaseWeight: 40, purchaseAmount: '10.00' },
    { purchaseNumber: 0, purchaseWeight: 0 },
  ]);
  expect(third.unitList).toMatchObject([
    { stock: 2, price: 0, purchaseAmount: 0 },
    { stock: 0, price: 0 },
  ]);
  // Without stock the row brings no number, so `takeRows` fills in 0 and the weight becomes 10 ×
  // 0.
  expect(takeLastGoods(last, false)[0]).toMatchObject({ purchaseNumber: 0, purchaseWeight: 0 });
});

test('totals take split packs in main units', () => {
  const costs = units(1, 5).map((unit) => ({ ...unit, purchaseAmount: '2.25' }));
  const rows = takeRows([
    { ...apples, purchaseNumber: '2', purchaseAmount: '1.50' },
    { ...peppers, unitList: costs },
    { ...apples, purchaseNumber: '', purchaseAmount: undefined },
  ]);
  // Number: 2 + (1 + 5/10) + 0 = 3.5. Weight: 2 × 10 = 20, as the split packs bring none. Cost:
  // 1.50 + 2 × 2.25 = 6, and a whole total is shown without decimals.
  const { number, weight, cost } = stockInTotals(rows);
  expect([number, weight, cost].map(showTotal)).toEqual(['3.50', '20', '6']);
});

test('rows that are stopped or disabled stay behind those that are sorted', () => {
  const [a, b, c, d] = [{}, { status: 6 }, {}, { productStatus: 0 }].map((fields) => ({
    ...apples,
    ...fields,
  }));
  // The order counts the sortable rows alone, here a and c, so place 1 is c and not b. The others
  // follow in their former order.
  expect(sortRows([a, b, c, d], [1, 0])).toEqual([c, a, b, d]);
});

test('the same goods of one supplier are repeated at the same price, split packs at any', () => {
  const row = { ...apples, purchaseUnitPrice: 5, selectedSupplier: wang };
  const rows = [
    row,
    { ...row, purchaseUnitPrice: '5.00' },
    { ...row, purchaseUnitPrice: 6 },
    { ...row, selectedSupplier: NO_SUPPLIER },
    { ...peppers, purchaseUnitPrice: 1 },
    { ...peppers, productId: undefined, id: 7, purchaseUnitPrice: 2 },
  ];
  // Prices are compared as numbers, so 5 and '5.00' are one. The split packs match though one
  // names its goods by `productId` and the other by `id`. The set holds the row objects
  // themselves, so `has` needs the very same ones.
  const repeated = findRepeated(rows, true);
  expect(rows.map((one) => repeated.has(one))).toEqual([true, true, false, false, true, true]);

  // Who sees no prices isn't told to mend what came at two of them.
  const stored = [7, 7].map((id) => ({ ...row, id, purchaseUnitPrice: 0 }));
  expect(findRepeated(stored, false).size).toBe(0);
  // The new row clashes with the first stored one, which makes two. The second stored row is
  // compared with the first alone and stays out.
  expect(findRepeated([...stored, { ...row, purchaseUnitPrice: 0 }], false).size).toBe(2);
});

test('a fee is shared by all again once the suppliers are others, and stays changed once it was', () => {
  const li = { personId: 803, name: '李国强' };
  const [fee] = takeFees([
    { amount: 5, categoryId: 1, value: '运费', financeType: 2, supplierPersonIdList: [801] },
  ]);
  expect(shareAnew([fee], [wang], [wang])).toBeUndefined();
  expect(shareAnew([], [wang], [li])).toBeUndefined();
  expect(shareAnew([fee], [wang], [li])).toMatchObject([{ supplierPersonIdList: [803] }]);
  const both = { supplierPersonIdList: [801, 803], supplierNameList: ['王建军', '李国强'] };
  expect(shareAnew([fee], [wang], [wang, li])).toMatchObject([both]);

  // Sharing alone leaves the flag false, a changed amount sets it, and sharing again keeps it
  // because the fee before had it.
  const [shared] = replaceFee([fee], 0, { ...fee, ...both }, true);
  const [changed] = replaceFee([shared], 0, { ...shared, amount: 9 });
  const [sharedAgain] = replaceFee([changed], 0, { ...changed, ...both }, true);
  expect([shared, changed, sharedAgain].map(({ updateFlag }) => updateFlag)).toEqual([false, true, true]);
});

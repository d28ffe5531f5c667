/*
 * Checks the search, the sum of debts and the age of the last order on rows made by toManagedRows,
 * just as the page gets them. That function puts the temporary buyer with id 0 in front, which is
 * why 0 turns up among the expected ids.
 */
import type { ManagedBuyer } from '@/core/api/buyerApi';
import { findBuyers, getOrderAge, sumOwed, toManagedRows } from './managedRows';

const HOUR = 3_600_000;

/**
 * The buyers differ in what they lack: fields are null or absent, and the category comes as a
 * text, null or 0.
 */
const buyers: ManagedBuyer[] = [
  { buyerId: 1, buyerName: 'A王建军', buyerPhone: '13900001001', allFirstSpell: 'awjj', categoryId: '2' },
  { buyerId: 2, buyerName: '吕伟民', buyerPhone: null, allFirstSpell: null, categoryId: null },
  {
    buyerId: 3,
    buyerName: '彭志勇',
    categoryId: 0,
    nicknameVOList: [{ name: '司机老马', allFirstSpell: 'sjlm' }, { name: null }],
  },
];
const rows = toManagedRows(buyers);

// A missing field must not become the word "null" in the searched text. Category 0 also finds
// buyer 2, whose category is null.
test.each([
  { text: '', categoryId: null, ids: [0, 1, 2, 3] },
  { text: 'a王', categoryId: null, ids: [1] },
  { text: 'WJ', categoryId: null, ids: [1] },
  { text: '001', categoryId: null, ids: [1] },
  { text: '老马', categoryId: null, ids: [3] },
  { text: 'SJ', categoryId: null, ids: [3] },
  { text: "s'j", categoryId: null, ids: [3] },
  { text: '1390 0001', categoryId: null, ids: [] },
  { text: 'null', categoryId: null, ids: [] },
  { text: '', categoryId: 2, ids: [1] },
  { text: '', categoryId: 0, ids: [0, 2, 3] },
  { text: '临时', categoryId: 2, ids: [] },
])('"$text" in category $categoryId finds $ids', ({ ids, ...condition }) => {
  expect(findBuyers(rows, condition).map(({ buyerId }) => buyerId)).toEqual(ids);
});

// Added as plain floating-point numbers, 0.1 and 0.2 would give 0.30000000000000004.
test.each([
  { amounts: [12.5, undefined, '7.25'], owed: '19.75' },
  { amounts: [0.1, 0.2, null], owed: '0.3' },
  { amounts: ['', '0.00', 0], owed: '0' },
])('debts of $amounts are $owed together', ({ amounts, owed }) => {
  const owing = amounts.map((creditAmount, buyerId) => ({ buyerId, buyerName: '', creditAmount }));
  expect(sumOwed(toManagedRows(owing))).toBe(owed);
});

// The present is fixed at hour 100. An order 23 hours old makes 0 full days, one of 25 hours makes
// 1.
test.each([
  { buyer: { lastPurchaseTime: 100 * HOUR - 23 * HOUR }, age: '今日已开单' },
  { buyer: { lastPurchaseTime: String(100 * HOUR - 25 * HOUR) }, age: '1日未开单' },
  { buyer: { lastPurchaseTime: 0 }, age: '' },
  { buyer: { lastPurchaseTime: 50 * HOUR, enable: false }, age: '' },
])('the last order of $buyer was "$age"', ({ buyer, age }) => {
  // The first row is the temporary buyer, so it is skipped.
  const [, row] = toManagedRows([{ buyerId: 1, buyerName: '王', ...buyer }]);
  expect(getOrderAge(row, 100 * HOUR)).toBe(age);
});

/*
 * Checks the pure functions behind the picker on one small set of buyers: what a text finds, what
 * a category holds, and how opened buyers unfold into rows. All tests share the same entries and
 * change none of them.
 */
import type { ListedBuyer } from '@/core/api/buyerApi';
import { createEntries, filterByCategory, listRows, search } from './pickerRows';

const none: ReadonlySet<string> = new Set();

/** As real replies have them: with ids as texts, and fields that are null or missing. */
const buyers = [
  { personId: 1, name: 'Anna菜铺', phone: '13900001111', categoryId: '3', alias: null },
  {
    personId: '2',
    name: '王建军',
    phone: null,
    alias: [
      { personId: 21, name: '司机老马', phone: '13755556666' },
      { personId: '22', name: 'Chen', phone: '' },
    ],
  },
  { personId: 3, name: '王芳', phone: '', categoryId: 0, alias: [] },
  { personId: 4, name: null, phone: '13700004444', alias: [{ personId: 41, name: null }] },
] as ListedBuyer[];
const entries = createEntries(buyers);
/**
 * A name of null comes out as an empty text, which is how the fourth buyer appears in the expected
 * lists.
 */
const namesOf = (text: string) => search(entries, text).map(({ row }) => row.buyer.name);

// Blank text finds all, but a space after a letter counts. Sub-buyers are searched too and yield
// their main buyer. "11113" would match if the phones of Anna and the next number were run
// together.
test.each([
  ['', ['Anna菜铺', '王建军', '王芳', '']],
  ['  ', ['Anna菜铺', '王建军', '王芳', '']],
  ['aNNa', ['Anna菜铺']],
  ['王', ['王建军', '王芳']],
  ['老马', ['王建军']],
  ['CHEN', ['王建军']],
  ['5555', ['王建军']],
  ['11113', []],
  ['4444', ['']],
  ['null', []],
  ['王 ', []],
])('"%s" finds %j', (text, found) => expect(namesOf(text)).toEqual(found));

test('buyers without a category have one of their own', () => {
  const idsIn = (category: number) =>
    filterByCategory(entries, category).map(({ row }) => row.buyer.personId);
  // The ids stand for all, none, 3 and an unused one. A category of "3" as text matches the number
  // 3, and a missing category counts like 0.
  expect([-1, 0, 3, 4].map(idsIn)).toEqual([[1, 2, 3, 4], [2, 3, 4], [1], []]);
});

test('sub-buyers follow their opened buyer and tell his name', () => {
  expect(listRows(entries, none, true).map(({ buyer }) => buyer.personId)).toEqual([0, 1, 2, 3, 4]);
  // Opened buyers are named by text keys, though ids come out as numbers. Buyer 4 has a sub-buyer
  // and stays closed, hence false; buyers 1 and 3 have none, hence undefined.
  const rows = listRows(entries, new Set(['2']), false);
  expect(rows.map(({ buyer, isOpen }) => [buyer.personId, buyer.mainBuyerName, isOpen])).toEqual([
    [1, undefined, undefined],
    [2, undefined, true],
    [21, '王建军', undefined],
    [22, '王建军', undefined],
    [3, undefined, undefined],
    [4, undefined, false],
  ]);
});

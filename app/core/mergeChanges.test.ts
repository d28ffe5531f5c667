/*
 * Merges three versions of small records, as loaded, as entered and as stored, and checks both the
 * saved record and the reported clashes. The first table covers fields, lists and keyed rows, the
 * second entries that were sent before without hearing of the result.
 */
import { mergeChanges } from './mergeChanges';

/**
 * Only lists whose rows all have an `id`, each a different one, are merged row by row.
 */
const rowKey = ({ id }: Readonly<Record<string, unknown>>) => id as number;
const apple = { id: 1, count: 5, price: '3' };
const pear = { id: 2, count: 8 };

it.each<
  [string, versions: [loaded: object, entered: object, stored: object], record: object, clashes: unknown[]]
>([
  [
    'what only others have changed',
    [
      { a: 1, b: 1 },
      { a: 1, b: 2 },
      { a: 3, b: 1 },
    ],
    { a: 3, b: 2 },
    [],
  ],
  ['what both have changed alike', [{ a: 1 }, { a: '2' }, { a: 2 }], { a: '2' }, []],
  [
    'a figure, however it is written',
    [{ a: ['3'] }, { a: ['12.50'] }, { a: ['12.5'] }],
    { a: ['12.50'] },
    [],
  ],
  ['a switch that was absent and is off', [{}, { a: false }, { a: true }], { a: true }, []],
  ['what both have changed', [{ a: 1 }, { a: 2 }, { a: 3 }], { a: 2 }, [[['a'], 2, 3]]],
  ['what backends leave out', [{ a: '' }, { a: undefined, b: 1 }, { a: null }], { a: null, b: 1 }, []],
  [
    'lists without keys as a whole',
    [{ names: ['a'] }, { names: ['a', 'b'] }, { names: ['a', 'c'] }],
    { names: ['a', 'b'] },
    [[['names'], ['a', 'b'], ['a', 'c']]],
  ],
  [
    'rows one by one',
    [{ rows: [apple, pear] }, { rows: [{ ...apple, count: 6 }, pear] }, { rows: [{ ...apple, price: 4 }] }],
    { rows: [{ ...apple, count: 6, price: 4 }] },
    [],
  ],
  [
    'rows that each has added',
    [{ rows: [] }, { rows: [apple] }, { rows: [pear] }],
    { rows: [pear, apple] },
    [],
  ],
  [
    'rows that others have sorted',
    [{ rows: [apple, pear] }, { rows: [{ ...apple, count: 6 }, pear] }, { rows: [pear, apple] }],
    { rows: [pear, { ...apple, count: 6 }] },
    [],
  ],
  [
    'rows that the user has sorted',
    [{ rows: [apple, pear] }, { rows: [pear, apple] }, { rows: [{ ...apple, count: 6 }, pear] }],
    { rows: [pear, { ...apple, count: 6 }] },
    [],
  ],
  [
    'a row that one has removed and the other has changed',
    [{ rows: [apple, pear] }, { rows: [pear] }, { rows: [{ ...apple, count: 9 }, pear] }],
    { rows: [pear] },
    [[['rows', '1'], undefined, { ...apple, count: 9 }]],
  ],
])('%s', (_name, [loaded, entered, stored], record, clashes) => {
  const merged = mergeChanges({ loaded, entered, stored }, rowKey);
  expect(merged.record).toEqual(record);
  // Takes three members of each clash, in the order of the table: path, the user's value, the
  // stored one. Row keys appear in the path as texts, so `id` 1 is "1".
  expect(merged.clashes.map(({ path, entered: mine, stored: theirs }) => [path, mine, theirs])).toEqual(
    clashes,
  );
});

// The user tried 2 and went back to 1. A stored 2 may be his own, so 1 wins silently; a stored 3
// matches nothing he knows and clashes.
it.each<[string, stored: object, record: object, clashes: number]>([
  ['arrived', { a: 2, b: 9 }, { a: 1, b: 9 }, 0],
  ['didn’t arrive', { a: 1, b: 9 }, { a: 1, b: 9 }, 0],
  ['was changed by somebody else', { a: 3 }, { a: 1 }, 1],
])('what the user has put back after a try that %s', (_what, stored, record, clashes) => {
  const [loaded, tried] = [{ a: 1 }, [{ a: 2 }]];
  // Without `tried` the field would seem untouched, as 1 was loaded and 1 is entered, and the
  // stored 2 would stay.
  const merged = mergeChanges<object>({ loaded, entered: { a: 1 }, stored, tried });
  expect([merged.record, merged.clashes.length]).toEqual([record, clashes]);
});

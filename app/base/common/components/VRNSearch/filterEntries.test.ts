/*
 * Pins down what the search finds in a flat list and in sections, with three buyers whose names,
 * phones and nicknames overlap on purpose.
 */
import { filterEntries } from './filterEntries';

const wang = {
  buyerName: '王建国',
  phone: '13812345678',
  nicknameVOList: [{ name: '老王', allFirstSpell: 'lw' }],
};
const li = { buyerName: '李138', phone: '13800001380', nicknameVOList: [{ allFirstSpell: 'zs' }, {}] };
const zhou = { buyerName: 'Zhou', owed: 0 };
const entries = [wang, li, zhou];
const searchKeys = ['buyerName', 'phone', 'owed'];

// Matching is literal: case counts and a trailing space isn't trimmed. "0" finds li by phone and
// zhou by an owed of 0, and a missing field never matches "undefined".
test.each([
  ['', undefined, entries],
  ['138', undefined, [wang, li]],
  ['zhou', undefined, []],
  ['Zhou ', undefined, []],
  ['undefined', undefined, []],
  ['0', undefined, [li, zhou]],
  ['zs', undefined, []],
  ['zs', 'buyerManageFilter', [li]],
  ['ZS', 'buyerManageFilter', []],
  ['老王', 'buyerManageFilter', [wang]],
])('"%s" with the filter %s', (text, filterType, found) => {
  expect(filterEntries(entries, text, { searchKeys, filterType })).toEqual(found);
});

test('sections keep the entries that match, once each, and go when none is left', () => {
  // The phone of li contains 1380 twice, yet li is listed once. The section "#" has no data at
  // all.
  const sections = [{ title: 'L', data: [li, wang] }, { title: 'Z', data: [zhou] }, { title: '#' }];
  const options = { searchKeys, isSectionData: true };
  expect(filterEntries(sections, '1380', options)).toEqual([{ title: 'L', data: [li] }]);
  // An amount of 0 is none here.
  expect(filterEntries([sections[1]], '0', options)).toEqual([]);
});

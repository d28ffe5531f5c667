/*
 * Checks how a phone contact becomes an entry: a display name wins unless it is empty, and the
 * phone is the first number's digits without an international 86 prefix.
 */
import type { PhoneContact } from '@/platform/contacts/types';
import { createContactEntry } from './contactEntries';

const named = (familyName: string | null, givenName?: string | null): PhoneContact => ({
  familyName,
  givenName,
});
const numbered = (number: string): PhoneContact => ({ displayName: '王', phoneNumbers: [{ number }] });

// 王建 given twice joins to four characters and shrinks to 王建. 王 given twice joins to just two and
// stays 王王, since a family name and a given name may be the same character.
test.each([
  [named('王', '建军'), '王建军'],
  [named('王建', '王建'), '王建'],
  [named('王', '王'), '王王'],
  [named(null), ''],
  [{ ...named('王', '建军'), displayName: '老王' }, '老王'],
  [{ ...named('王', '建军'), displayName: '' }, '王建军'],
])('%j is named %s', (contact, name) => expect(createContactEntry(contact).name).toBe(name));

// The prefix goes only after a plus sign with at most two zeros, so 008613900001111 keeps all its
// digits.
test.each([
  ['+86 139-0000-1111', '13900001111'],
  ['+0086 13900001111', '13900001111'],
  ['+08613900001111', '13900001111'],
  ['008613900001111', '008613900001111'],
  ['', ''],
])('the number %s is kept as %s', (number, phone) =>
  expect(createContactEntry(numbered(number)).phone).toBe(phone),
);

test('a contact may lack its numbers', () => {
  expect(createContactEntry({ displayName: '王', phoneNumbers: null }).phone).toBe('');
  expect(createContactEntry({ displayName: '王', phoneNumbers: [] }).phone).toBe('');
});

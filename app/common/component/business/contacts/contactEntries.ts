import type { PhoneContact } from '@/platform/contacts/types';

/** A contact of the phone that can be taken into the stall's books. */
export interface ContactEntry {
  name: string;
  phone: string;
}

/** Some phones keep a whole name as the family name and once more as the given name. */
export function getJoinedName({ familyName, givenName }: PhoneContact): string {
  const family = familyName ?? '';
  const joined = family + (givenName ?? '');
  return family === givenName && joined.length >= 4 ? family : joined;
}

/** The digits of the first number, without the country's prefix. */
const getContactPhone = ({ phoneNumbers }: PhoneContact): string =>
  (phoneNumbers?.[0]?.number ?? '').replace(/^\+0{0,2}86/, '').replace(/\D/g, '');

export const createContactEntry = (contact: PhoneContact): ContactEntry => ({
  name: contact.displayName || getJoinedName(contact),
  phone: getContactPhone(contact),
});

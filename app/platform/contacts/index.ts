/*
 * Reads the phone's address book through expo-contacts and reshapes its people into
 * `PhoneContact`. `readAll` checks the permission but never asks for it, so `ask` has to come
 * first where the answer isn't known yet.
 */
import { isiOS } from '../flags';
import type { PhoneContacts } from './types';

export type { PhoneContact } from './types';

// Its native half is looked up as it loads, which few need.
const loadLibrary = () => import('expo-contacts');

export const phoneContacts: PhoneContacts = {
  async isAllowed() {
    const { getPermissionsAsync } = await loadLibrary();
    return (await getPermissionsAsync()).granted;
  },

  async ask() {
    const { requestPermissionsAsync } = await loadLibrary();
    return (await requestPermissionsAsync()).granted;
  },

  async readAll() {
    // Undefined means that reading isn't allowed; an empty list means that nobody was found.
    if (!(await phoneContacts.isAllowed())) return undefined;
    const { Contact, ContactField } = await loadLibrary();
    const { FULL_NAME, FAMILY_NAME, GIVEN_NAME, PHONES } = ContactField;
    try {
      // Only these four fields are requested, so the others can't be relied on below.
      const people = await Contact.getAllDetails([FULL_NAME, FAMILY_NAME, GIVEN_NAME, PHONES]);
      return people.map(({ fullName, familyName, givenName, phones }) => ({
        displayName: fullName,
        familyName,
        givenName,
        phoneNumbers: phones,
      }));
    } catch (error) {
      console.warn('The contacts were not read', error);
      // iOS doesn't tell a refusal from other failures.
      return isiOS ? undefined : [];
    }
  },
};

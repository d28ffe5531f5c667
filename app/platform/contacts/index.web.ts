import { readVCards } from './readVCards';
import type { PhoneContact, PhoneContacts } from './types';

export type { PhoneContact } from './types';

/** A browser has no address book, but address books export their contacts to a file. */
function chooseFile(): Promise<File | undefined> {
  // The browser opens no choice long after a tap, and tells nobody.
  if (navigator.userActivation?.isActive === false) return Promise.resolve(undefined);
  return new Promise((resolve) => {
    const input = document.createElement('input');
    input.type = 'file';
    input.accept = '.vcf,text/vcard,text/x-vcard';
    input.addEventListener('change', () => resolve(input.files?.[0]));
    input.addEventListener('cancel', () => resolve(undefined));
    input.click();
  });
}

async function readAll(): Promise<PhoneContact[]> {
  const file = await chooseFile();
  try {
    return file ? readVCards(await file.text()) : [];
  } catch (error) {
    console.warn('The file of contacts was not read', error);
    return [];
  }
}

export const phoneContacts: PhoneContacts = {
  isAllowed: async () => true,
  ask: async () => true,
  readAll,
};

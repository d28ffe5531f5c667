import { useEffect, useState } from 'react';
import { loadPinyin } from '@/core/pinyin';
import { type PhoneContact, phoneContacts } from '@/platform/contacts';

/** The phone's contacts, or why there are none. */
export type ContactsReading = 'reading' | 'refused' | readonly PhoneContact[];

async function readContacts(): Promise<ContactsReading> {
  // They are shown in sections by letter. Without the conversion these still come out nearly right.
  const pinyin = loadPinyin().catch((error) => console.warn('The pinyin conversion is missing', error));
  const [contacts] = await Promise.all([phoneContacts.readAll(), pinyin]);
  return contacts ?? 'refused';
}

/** Reads the address book once, when the screen comes. */
export function useContacts(): ContactsReading {
  const [reading, setReading] = useState<ContactsReading>('reading');
  useEffect(() => {
    let isWanted = true;
    void readContacts().then((read) => {
      if (isWanted) setReading(read);
    });
    return () => {
      isWanted = false;
    };
  }, []);
  return reading;
}

/*
 * Puts a check for duplicates between the tap on a contact and its adding. The known contacts are
 * loaded as soon as the address book has been read, and a ref remembers whether a load has ever
 * succeeded. A tap that comes earlier waits for one more try, then refuses a known contact, adds a
 * new one, or asks the user if the check still wasn't possible.
 */
import { useCallback, useEffect, useRef } from 'react';
import { Toast } from '@/base/common/components/VRNToast/Toast';
import { useSending } from '@/common/component/loading.screen/useSending';
import type { ApiResult } from '@/core/http/ApiResult';
import { answerInTime } from '@/core/http/answerInTime';
import { askOnPage } from '@/core/navigation/askOnPage';
import { watchPage } from '@/core/navigation/pageEntries';
import { useSteady } from '@/core/useSteady';
import type { ContactsReading } from './useContacts';

interface ContactImport<Contact> {
  contacts: ContactsReading;
  /** Learns whom the stall has already. */
  loadKnown: () => Promise<ApiResult<unknown>>;
  isKnown: (contact: Contact) => boolean;
  add: (contact: Contact) => Promise<void>;
}

/** Adds the phone's contacts one at a time, and nobody twice without a question. */
export function useContactImport<Contact extends { name: string }>({
  contacts,
  loadKnown,
  isKnown,
  add,
}: ContactImport<Contact>) {
  const { send, isSending } = useSending();
  const areKnown = useRef(false);
  const learn = useSteady(async () => {
    const reply = await loadKnown();
    // A later failure doesn't take back an earlier success.
    areKnown.current ||= reply.code === 200;
    return reply;
  });
  useEffect(() => {
    // 'reading' and 'refused' are strings, so only a list that was read starts the load.
    if (typeof contacts === 'object') void learn();
  }, [contacts, learn]);

  const addUnlessKnown = useSteady(async (contact: Contact) => {
    // The rows have told of those who were known when they were tapped.
    if (areKnown.current) return add(contact);
    // Has to come before the wait, so that it starts from the page of the tap.
    const isOnShow = watchPage();
    await answerInTime(learn);
    // A hit counts even if this load failed. Only a miss needs `areKnown` to mean anything.
    if (isKnown(contact)) Toast.show('该联系人已添加过');
    else if (areKnown.current) await add(contact);
    else {
      askOnPage({
        isOnShow,
        undone: `联系人“${contact.name}”还没有添加`,
        message: '未能核对是否已添加过，仍要添加吗？',
        confirmTitle: '添加',
        // The question isn't awaited, so the send of the tap doesn't cover this add and it gets
        // its own.
        pressConfirm: () => void send(() => add(contact)),
      });
    }
  });
  const importContact = useCallback(
    (contact: Contact) => void send(() => addUnlessKnown(contact)),
    [addUnlessKnown, send],
  );
  return { importContact, isSending };
}
